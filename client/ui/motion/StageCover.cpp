/*
 * Tells whether covers hide a good part of a screen rectangle. Covers are in a shared list while
 * they are enabled; each stores its screen area in LateUpdate, and Hides reads the stored areas
 * without measuring them anew.
 */
#include "client/ui/motion/StageCover.h"

#include "engine/scene/RectTransform.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"

DESCRIBE(StageCover, _group)

namespace {

constexpr float MostHidden = 0.15f, Faint = 0.1f;

std::vector<const StageCover*> all;

float CommonLength(float low, float high, float otherLow, float otherHigh) {
    // Stretches from 0 to 10 and from 6 to 20 share 4; two that lie apart would give a negative
    // length, hence the 0.
    return std::max(0.0f, std::min(high, otherHigh) - std::max(low, otherLow));
}

} // namespace

Rect StageCover::OnScreen(const RectTransform& rect) {
    // Turned inside out, so that the first corner replaces all four values.
    Vector2 low{1e9f, 1e9f}, high{-1e9f, -1e9f};
    for (Vector3 corner : rect.WorldCorners()) {
        const Vector2 point = Canvas::WorldToScreen(rect, corner);
        low = {std::min(low.x, point.x), std::min(low.y, point.y)};
        high = {std::max(high.x, point.x), std::max(high.y, point.y)};
    }
    return {low.x, low.y, high.x - low.x, high.y - low.y};
}

bool StageCover::Hides(Rect onScreen) {
    float hidden = 0;
    for (const StageCover* cover : all) {
        const Rect& area = cover->_area;
        hidden += CommonLength(onScreen.x, onScreen.XMax(), area.x, area.XMax()) *
                  CommonLength(onScreen.y, onScreen.YMax(), area.y, area.YMax());
    }
    // Of a rectangle of 100 by 40, more than 600 of the 4000 must be covered. Where two covers
    // overlap, their common part counts twice.
    return hidden > MostHidden * onScreen.width * onScreen.height;
}

void StageCover::OnEnabled() {
    CommonBehaviour::OnEnabled();
    all.push_back(this);
}

void StageCover::OnDisabled() {
    CommonBehaviour::OnDisabled();
    std::erase(all, this);
}

// Once a frame, since all that floats over the heads asks for it.
void StageCover::LateUpdate() {
    CommonBehaviour::LateUpdate();
    const bool isSeen = !_group || _group->Alpha() > Faint;
    // An empty area overlaps nothing, so a faded cover hides nothing.
    _area = isSeen ? OnScreen(GetRect()) : Rect();
}
