#include "client/ui/motion/TweenAnimationCurveUtility.h"

// Samples the ease at steps of 0.005; key 199, the last, therefore lies at 0.995 and not at 1.
AnimationCurve TweenAnimationCurveUtility::GetCurve(TweenEaseType type) {
    AnimationCurve curve;
    if (type >= TweenEaseType::easeShake && type <= TweenEaseType::pingPong) return curve;
    for (int i = 0; i < 200; ++i) {
        float time = static_cast<float>(i) * 0.005f;
        curve.keys.push_back({time, Ease(type, time)});
    }
    return curve;
}
