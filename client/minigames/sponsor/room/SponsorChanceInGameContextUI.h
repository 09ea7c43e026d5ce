#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/tween/TweenHandle.h"

class Animator;
class SponsorObtainRewardContextScrollItem;

// The live feed of a room: who has just won what, the newest last. A heart beats beside it, the faster the less there
// is left to win.
class SponsorChanceInGameContextUI : public CommonBehaviour {
    COMPONENT(SponsorChanceInGameContextUI, CommonBehaviour)
public:
    void OpenUI();
    void RefreshUI(); // after new wins
    size_t ShownCount() const { return _shownCount; }

private:
    float LoadObtainRewardContextScrollList(); // how high the lines are that are new
    void SetHeart();

    std::vector<Ref<SponsorObtainRewardContextScrollItem>> _obtainRewardContextScrollItemList;
    Ref<RectTransform> _lines;
    Ref<SceneObject> _emptyObject;
    Ref<Animator> _heart;
    float _arriveTime = 0.3f; // seconds
    size_t _shownCount = 0;   // of the store's lines
    TweenHandle _arriving;
};
