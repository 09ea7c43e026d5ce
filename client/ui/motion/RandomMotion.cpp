#include "client/ui/motion/RandomMotion.h"

#include "client/app/CommonUtility.h"
#include "engine/core/Random.h"
#include "engine/render/Renderer.h"
#include "engine/ui/Image.h"

DESCRIBE(RandomMotion, _minAniTime, _maxAniTime, _tweenTypeList)
DESCRIBE(RandomAlpha, _alphaImageList, _minAlpha, _maxAlpha, _isPingpong)
DESCRIBE(RandomAlphaObject, _alphaObjectList)
DESCRIBE(RandomColorObject, _minColor, _maxColor)
DESCRIBE(RandomMoveObject, _moveDistance, _isSpline)
DESCRIBE(RandomRotate, _minRotate, _maxRotate)
DESCRIBE(RandomScaleObject, _minScale, _maxScale)

void RandomMotion::OnEnabled() {
    CommonBehaviour::OnEnabled();
    Next();
}

void RandomMotion::OnDisabled() {
    CommonBehaviour::OnDisabled();
    _tween.Cancel();
}

void RandomMotion::Next() {
    TweenEaseType ease = _tweenTypeList.empty() ? TweenEaseType::linear : Random::Pick(_tweenTypeList);
    _tween = Step(Random::Range(_minAniTime, _maxAniTime), {.ease = ease, .onEnd = {this, &RandomMotion::Next}});
}

TweenHandle RandomAlpha::Step(float seconds, TweenOptions options) {
    auto fade = [this](float alpha) { SetAlpha(_isPingpong ? std::sin(alpha * Pi) : alpha); };
    return Tween::Value(this, {_minAlpha, _maxAlpha}, seconds, fade, std::move(options));
}

void RandomAlpha::SetAlpha(float alpha) {
    for (const Ref<Image>& image : _alphaImageList)
        if (image) image->SetAlpha(alpha);
}

void RandomAlphaObject::SetAlpha(float alpha) {
    for (const Ref<Renderer>& renderer : _alphaObjectList) {
        if (!renderer) continue;
        Material& material = renderer->GetMaterial();
        material.SetColor("_Color", material.GetColor().WithAlpha(alpha));
    }
}

TweenHandle RandomColorObject::Step(float seconds, TweenOptions options) {
    auto pick = [](float min, float max) { return Random::Range(min, max); };
    Color color{pick(_minColor.r, _maxColor.r), pick(_minColor.g, _maxColor.g), pick(_minColor.b, _maxColor.b),
                pick(_minColor.a, _maxColor.a)};
    return Tween::Tint(GetObject(), color, seconds, std::move(options));
}

void RandomMoveObject::Wake() {
    RandomMotion::Wake();
    _home = GetTransform().LocalPosition().XY();
}

static Vector3 PickBetween(Vector3 min, Vector3 max) {
    return {Random::Range(min.x, max.x), Random::Range(min.y, max.y), Random::Range(min.z, max.z)};
}

Vector3 RandomMoveObject::PickPlace() const {
    return PickBetween(_home - _moveDistance / 2, _home + _moveDistance / 2);
}

TweenHandle RandomMoveObject::Step(float seconds, TweenOptions options) {
    if (!_isSpline) return Tween::LocalMove(GetTransform(), PickPlace(), seconds, std::move(options));
    auto move = [this, p0 = GetTransform().LocalPosition(), p1 = PickPlace(), p2 = PickPlace()](float part) {
        GetTransform().SetLocalPosition(CommonUtility::BezierCurve(part, p0, p1, p2));
    };
    return Tween::Value(this, {0, 1}, 2 * seconds, move, std::move(options));
}

TweenHandle RandomRotate::Step(float seconds, TweenOptions options) {
    Quaternion from = GetTransform().LocalRotation(), to = Quaternion::FromEuler(PickBetween(_minRotate, _maxRotate));
    auto turn = [=, this](float part) { GetTransform().SetLocalRotation(Slerp(from, to, part)); };
    return Tween::Value(this, {0, 1}, seconds, turn, std::move(options));
}

TweenHandle RandomScaleObject::Step(float seconds, TweenOptions options) {
    Vector3 scale = Lerp(_minScale, _maxScale, Random::Value());
    return Tween::Scale(GetTransform(), scale, seconds, std::move(options));
}
