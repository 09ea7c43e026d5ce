#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/tween/Ease.h"
#include "engine/tween/TweenHandle.h"
#include "protocol/Models.h"

class Animator;
class BaseItemSlotUI;
class RectTransform;
class TextLabel;

// One thing of a draw, behind its door. The light in the gap grows while the door shakes; behind a costume it turns to
// gold, and behind a rare one a second light joins it.
class CostumeGachaObtainItem_ItemUI : public CommonBehaviour {
    COMPONENT(CostumeGachaObtainItem_ItemUI, CommonBehaviour)
public:
    enum class DoorState { Idle, Action, Finish }; // closed, opening, open

    void SetData(const Messages::GiftItemInfo& itemInfo, bool isRare);
    void SetDoor(DoorState state);
    void ShowItem();
    void AppearAction(float actionTime, TweenEaseType tweenType); // a bar of light runs over it

private:
    Ref<BaseItemSlotUI> _baseItemSlotUI;
    Ref<Animator> _doorAnimator;
    std::vector<Ref<SceneObject>> _costumeLight;
    Ref<SceneObject> _rareLight;
    Ref<RectTransform> _flashbarTransform;
    Vector2 _flashbarStartPosition, _flashbarEndPosition;
    TweenHandle _flashbarTween;
};
DESCRIBED_ENUM(CostumeGachaObtainItem_ItemUI::DoorState)
