#include "client/ui/motion/FadeBehindCover.h"

#include "client/ui/motion/StageCover.h"
#include "engine/core/Clock.h"
#include "engine/scene/RectTransform.h"
#include "engine/ui/CanvasGroup.h"

DESCRIBE(FadeBehindCover, _group, _area, _seconds)

// A dancer at the edge of a cover comes and goes with every beat; what floats over him doesn't.
static constexpr float Calm = 0.6f;

void FadeBehindCover::OnEnabled() {
    CommonBehaviour::OnEnabled();
    _group->SetAlpha(1);
    _freeFor = Calm;
}

void FadeBehindCover::LateUpdate() {
    CommonBehaviour::LateUpdate();
    const float step = Clock::DeltaTime() / _seconds;
    _freeFor = StageCover::Hides(StageCover::OnScreen(*_area)) ? 0 : _freeFor + Clock::DeltaTime();
    _group->SetAlpha(std::clamp(_group->Alpha() + (_freeFor < Calm ? -step : step), 0.0f, 1.0f));
}
