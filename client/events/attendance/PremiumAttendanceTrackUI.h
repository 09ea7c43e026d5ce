#pragma once

#include "client/base/CommonBehaviour.h"
#include "protocol/Enums.h"

class Button;
class Image;
class ObtainItemListUI;
class Sprite;
struct EventRewardInfo;

// One of the two rewards of a day.
class PremiumAttendanceTrackUI : public CommonBehaviour {
    COMPONENT(PremiumAttendanceTrackUI, CommonBehaviour)
public:
    void UpdateUI(EventItemState state, const std::vector<EventRewardInfo>& rewards); // none: the day has no such one

private:
    Ref<Image> _bgImage;
    std::vector<Shared<Sprite>> _bgSprites; // taken, to be taken, not yet
    Ref<SceneObject> _rewardGroup, _completeObject;
    Ref<ObtainItemListUI> _rewardUI;
    Ref<Button> _rewardBtn;
};
