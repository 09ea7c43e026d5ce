/*
 * Lays rewards out in reused slots and plays a draw whose result the caller has already chosen.
 * SetRewardUI comes first, because Draw wraps at the _count it sets. Draw leaves its last slot lit
 * until ShowResult or ReleaseActive puts that light out.
 */
#include "client/events/dengacha/MissionRewardUI_DenGacha.h"

#include "client/app/sound/SoundManager.h"
#include "client/data/tables/RewardLine.h"
#include "client/events/dengacha/MissionRewardItem_DenGacha.h"
#include "engine/tween/Tween.h"

DESCRIBE(MissionRewardUI_DenGacha, _InstantiateRewardItemObject, _slotMoveTime, _slotMoveSlowWeight, _slotMoveDuration,
         _lastLoopTime, _slotFinishScaleEnd, _slotFinishDuration)

void MissionRewardUI_DenGacha::SetRewardUI(const std::vector<EventRewardInfo>& rewards) {
    SceneObject& form = _InstantiateRewardItemObject->GetObject();
    form.SetActive(false);
    _count = static_cast<int>(rewards.size());
    // Copies are kept for reuse: after 8 rewards, a row of 5 creates nothing and hides the last
    // three.
    while (std::ssize(_userewardItemUI) < _count)
        _userewardItemUI.push_back(Instantiate(_InstantiateRewardItemObject, form.Parent()));
    for (int i = 0; i < std::ssize(_userewardItemUI); ++i) {
        _userewardItemUI[i]->GetObject().SetActive(i < _count);
        if (i < _count) _userewardItemUI[i]->SetRewardItem(rewards[i]);
    }
}

void MissionRewardUI_DenGacha::ReleaseActive() {
    _slotFinishAlphaTween.Cancel();
    _slotFinishScaleTween.Cancel();
    for (const auto& slot : _userewardItemUI) {
        slot->SetSlotActive(false);
        slot->ActiveFinishImg()->SetActive(false);
    }
}

// Needs _count above 0 and goal from 0 to _count - 1, since the second loop ends only on reaching
// goal. With 8 slots, goal 3 and a slow phase that starts at slot 6, it finishes that round, runs
// one whole round and stops in the next: 14 slower steps, the last 0.23 seconds long.
Task<> MissionRewardUI_DenGacha::Draw(int goal) {
    int slot = 0;
    for (float time = 0; time <= _slotMoveDuration; time += _slotMoveTime) {
        co_await Step(slot, _slotMoveTime);
        slot = (slot + 1) % _count;
    }
    float seconds = _slotMoveTime;
    for (int loops = _lastLoopTime;; seconds += _slotMoveSlowWeight) {
        co_await Step(slot, seconds);
        if (slot == goal && loops <= 0) break;
        slot = (slot + 1) % _count;
        if (slot == 0) --loops;
    }
}

Task<> MissionRewardUI_DenGacha::Step(int slot, float seconds) {
    for (int i = 0; i < std::ssize(_userewardItemUI); ++i) _userewardItemUI[i]->SetSlotActive(i == slot);
    SoundManager::Instance().Play(FXSound::Den_Gacha_Roll);
    co_await Wait::Seconds(seconds);
}

// Its light grows and fades.
Task<> MissionRewardUI_DenGacha::ShowResult(int slot) {
    // Also ends the tweens of an earlier result before their handles are replaced.
    ReleaseActive();
    SoundManager::Instance().Play(FXSound::Den_Gacha_Stop);
    SceneObject& light = *_userewardItemUI[slot]->ActiveFinishImg();
    light.SetActive(true);
    const TweenOptions options{.ease = TweenEaseType::easeInOutCubic};
    _slotFinishAlphaTween = Tween::Fade(light, {1, 0}, _slotFinishDuration, options);
    _slotFinishScaleTween =
        Tween::Scale(light.GetTransform(), {Vector3(1, 1, 1), Vector3(_slotFinishScaleEnd, _slotFinishScaleEnd, 1)},
                     _slotFinishDuration, options);
    co_await Wait::Seconds(_slotFinishDuration);
    ReleaseActive();
}
