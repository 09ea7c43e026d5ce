#include "client/ui/motion/FadeBehindCover.h"

#include "client/ui/motion/StageCover.h"
#include "engine/core/Clock.h"
#include "engine/scene/RectTransform.h"
#include "engine/ui/CanvasGroup.h"

DESCRIBE(FadeBehindCover, _group, _area, _seconds)

void FadeBehindCover::OnEnabled() {
    CommonBehaviour::OnEnabled();
    _group->SetAlpha(1);
}

void FadeBehindCover::LateUpdate() {
    CommonBehaviour::LateUpdate();
    const float step = Clock::DeltaTime() / _seconds;
    const bool isHidden = StageCover::Hides(StageCover::OnScreen(*_area));
    _group->SetAlpha(std::clamp(_group->Alpha() + (isHidden ? -step : step), 0.0f, 1.0f));
}
