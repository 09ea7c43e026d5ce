#pragma once

#include "client/base/CommonBehaviour.h"

class BaseItemSlotUI;
class Button;
struct SeasonPassRewardData;

// One of the two rewards of a level.
class SeasonPassRewardSlot : public CommonBehaviour {
    COMPONENT(SeasonPassRewardSlot, CommonBehaviour)
public:
    // One that isn't open is locked whatever its state.
    void SetUI(const SeasonPassRewardData& reward, bool isOpen);

private:
    Ref<Button> _button;
    Ref<BaseItemSlotUI> _slot;
    Ref<SceneObject> _complete, _effect, _lock;
};
