#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/tween/TweenHandle.h"

class MissionRewardItem_DenGacha;
struct EventRewardInfo;

// All amounts that can be drawn, in a row. A light runs over them, becomes slower, and stops:
//
//     _slots->SetRewardUI(row->RewardInfoList());
//     co_await _slots->Draw(index);
//     co_await _slots->ShowResult(index);
class MissionRewardUI_DenGacha : public CommonBehaviour {
    COMPONENT(MissionRewardUI_DenGacha, CommonBehaviour)
public:
    void SetRewardUI(const std::vector<EventRewardInfo>& rewards);
    int Count() const { return _count; }
    Task<> Draw(int goal); // one of them
    Task<> ShowResult(int slot);
    void ReleaseActive(); // puts out all lights

private:
    Task<> Step(int slot, float seconds);

    Ref<MissionRewardItem_DenGacha> _InstantiateRewardItemObject; // hidden; the others are its copies
    std::vector<Ref<MissionRewardItem_DenGacha>> _userewardItemUI;
    int _count = 0; // of these are in use

    float _slotMoveTime = 0.1f, _slotMoveSlowWeight = 0.01f; // the time of a step, and how much each slower one adds
    float _slotMoveDuration = 3;
    int _lastLoopTime = 2; // so often it begins anew while it becomes slower
    float _slotFinishScaleEnd = 1.2f, _slotFinishDuration = 0.5f;
    TweenHandle _slotFinishAlphaTween, _slotFinishScaleTween;
};
