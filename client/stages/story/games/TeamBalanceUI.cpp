/*
 * Turns two scores into one border position and tweens the band to it, starting from the place
 * shown last.
 */
#include "client/stages/story/games/TeamBalanceUI.h"

#include "engine/animation/Animator.h"
#include "engine/scene/RectTransform.h"
#include "engine/tween/Tween.h"

DESCRIBE(TeamBalanceUI, _redPart, _meeting, _animator)

void TeamBalanceUI::Show(int64_t red, int64_t blue) {
    constexpr float MoveTime = 0.4f, Emphasis = 2.5f, Least = 0.08f, Close = 0.04f;
    // Without points the lead is 0 and the border goes to the middle.
    const float lead = red + blue > 0 ? static_cast<float>(red) / static_cast<float>(red + blue) - 0.5f : 0;
    _animator->SetBool("IsClose", std::abs(lead) < Close);
    _animator->SetBool("IsBehind", lead < 0);
    _move.Cancel();
    // At 60 to 40 the lead of 0.1 puts the border at 0.75. At 70 to 30 it would reach 1.0, but is
    // held at 0.92.
    _move = Tween::Value(this, {_part, std::clamp(0.5f + lead * Emphasis, Least, 1 - Least)}, MoveTime,
                         &TeamBalanceUI::ShowPart, {.ease = TweenEaseType::easeOutCubic});
}

void TeamBalanceUI::ShowPart(float red) {
    _part = red;
    _redPart->SetAnchorMax({red, _redPart->AnchorMax().y});
    _meeting->SetAnchorMin({red, _meeting->AnchorMin().y});
    _meeting->SetAnchorMax({red, _meeting->AnchorMax().y});
}
