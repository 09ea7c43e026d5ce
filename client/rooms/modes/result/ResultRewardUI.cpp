/*
 * Counts up one reward, shows its bonus and runs a flash over it. Initialize comes first, since it
 * stores the bonus that Count shows later.
 */
#include "client/rooms/modes/result/ResultRewardUI.h"

#include "client/ui/motion/TextCountAnimation.h"
#include "engine/core/Format.h"
#include "engine/tween/Tween.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(ResultRewardUI, _countText, _bonusText, _bonusObject, _flashMoveObject, _flashMoveStartObject,
         _flashMoveEndObject, _flashMoveAnimationTime, _bonusFormat, _countsBonus)

void ResultRewardUI::Initialize(int bonus) {
    _countText->Initialize(0);
    _bonus = bonus;
    // A bonus that is counted stays hidden until Count; any other is shown at once and in full.
    _bonusObject->SetActive(bonus > 0 && !_countsBonus);
    ShowBonus(1);
}

void ResultRewardUI::Count(int reward) {
    constexpr float BonusTime = 0.5f;
    _countText->SetCount(reward);
    if (!_countsBonus) return;
    _bonusObject->SetActive(_bonus > 0);
    Tween::Value(this, {0, 1}, BonusTime, &ResultRewardUI::ShowBonus);
}

void ResultRewardUI::ShowBonus(float part) {
    // The cast cuts off fractions: a bonus of 25 at half the time reads 12. Multiplying as double
    // keeps large bonuses exact, where a float would round them above 2^24.
    _bonusText->SetText(FormatList(_bonusFormat, {static_cast<int>(_bonus * double{part})}));
}

void ResultRewardUI::Flash() {
    if (!_flashMoveObject) return;
    SceneObject& light = _flashMoveObject->GetObject();
    light.SetActive(true);
    Tween::Move(*_flashMoveObject, {_flashMoveStartObject->Position(), _flashMoveEndObject->Position()},
                _flashMoveAnimationTime, {.onEnd = {&light, [&light] { light.SetActive(false); }}});
}
