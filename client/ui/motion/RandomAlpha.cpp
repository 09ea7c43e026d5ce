/*
 * Each step tweens a value from `_minAlpha` to `_maxAlpha` and hands it to the virtual SetAlpha,
 * so a subclass can fade something else.
 */
#include "client/ui/motion/RandomAlpha.h"

#include "engine/ui/Image.h"

DESCRIBE(RandomAlpha, _alphaImageList, _minAlpha, _maxAlpha, _isPingpong)

TweenHandle RandomAlpha::Step(float seconds, TweenOptions options) {
    // With limits of 0 and 1, half way gives sin(Pi / 2) = 1 and both ends give 0.
    auto fade = [this](float alpha) { SetAlpha(_isPingpong ? std::sin(alpha * Pi) : alpha); };
    return Tween::Value(this, {_minAlpha, _maxAlpha}, seconds, fade, std::move(options));
}

void RandomAlpha::SetAlpha(float alpha) {
    for (const Ref<Image>& image : _alphaImageList)
        if (image) image->SetAlpha(alpha);
}
