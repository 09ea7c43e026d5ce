#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/tutorial/TutorialTargetObjectInfo.h"

class RectTransform;

// How the hand taps at a target: within a large one; at a small one from below, or from above where the screen ends,
// since it would cover the words there.
enum class TutorialHandPlace { Within, Below, Above };
TutorialHandPlace HandPlaceOf(const Transform& target, Vector2 size, const RectTransform& screen);

// The light around what the player shall touch. It lies above the real button and takes the touch in its place.
class TutorialTouchPointUI : public CommonBehaviour {
    COMPONENT(TutorialTouchPointUI, CommonBehaviour)
public:
    struct PointImageInfo {
        RECORD(PointImageInfo)
        TutorialTargetObjectType _type{};
        Ref<SceneObject> _pointObject;
    };

    void SetData(const TutorialTargetObjectInfo& target, Action<void()> onClickCallback);
    void Clear();
    bool HasLostTarget() const; // what it points at was there, and has gone with its screen

protected:
    void LateUpdate() override;

private:
    void OnClickPoint() { _onClickCallback(); }
    void ShowSize();
    void PlaceHand();

    Ref<Transform> _positionObject;
    Ref<RectTransform> _sizeRectTransform, _hand;
    std::vector<PointImageInfo> _pointImageInfo;
    Action<void()> _onClickCallback;
    std::optional<TutorialTargetObjectInfo> _target;
    Ref<Transform> _targetTransform;
    bool _hasSeenTarget = false;
};
