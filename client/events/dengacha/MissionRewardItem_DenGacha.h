#pragma once

#include "client/base/CommonBehaviour.h"

class BaseItemSlotUI;
struct EventRewardInfo;

// One of the amounts that can be drawn, with a light that runs over it and another for when it is drawn.
class MissionRewardItem_DenGacha : public CommonBehaviour {
    COMPONENT(MissionRewardItem_DenGacha, CommonBehaviour)
public:
    void SetRewardItem(const EventRewardInfo& reward);
    void SetSlotActive(bool isOn);
    const Ref<SceneObject>& ActiveFinishImg() const { return _activeFinishImg; }

private:
    Ref<BaseItemSlotUI> _baseItemSlotUI;
    Ref<SceneObject> _activeAcionImg, _activeFinishImg;
};
