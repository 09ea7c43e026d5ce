#pragma once

#include "client/base/CommonBehaviour.h"

class Image;
class Sprite;
class TextLabel;

// How long the room is open, who is there, and what a support costs.
class SponsorChanceInGameInformationUI : public CommonBehaviour {
    COMPONENT(SponsorChanceInGameInformationUI, CommonBehaviour)
public:
    void OpenUI();
    void RefreshUI(); // who is there

private:
    Ref<TextLabel> _endTimeText, _enterUserCountText, _waitUserCountText, _sponsorConsumeText;
    Ref<Image> _sponsorConsumeIconImage;
    Shared<Sprite> _denSprite, _rubySprite;
};
