#pragma once

#include "client/base/CommonBehaviour.h"
#include "protocol/Event.h"

class AvatarHud;
class AvatarWindow;

// One of the best of a ranking, as he is dressed. A touch opens his profile.
class MissionDetailUI_Ranking_RankerUI : public CommonBehaviour {
    COMPONENT(MissionDetailUI_Ranking_RankerUI, CommonBehaviour)
public:
    void SetRankerInfo(const Messages::UserRankingInfo& userRankerInfo);
    void InitRankerInfo(); // nobody

private:
    void OnClickUserProfile();

    Ref<AvatarWindow> _avatarRootObject;
    Ref<AvatarHud> _avatarHud;
    Ref<SceneObject> _userProfileBtnObject;
    int64_t _userSeq = 0;
};
