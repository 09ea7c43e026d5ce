#pragma once

#include "client/app/CommonBehaviour.h"
#include "engine/tween/Tween.h"

class Image;
class Renderer;

// Something that moves by itself for as long as it is enabled: one step after the other, each with a length and an ease
// of its own.
class RandomMotion : public CommonBehaviour {
    COMPONENT(RandomMotion, CommonBehaviour)
protected:
    void OnEnabled() override;
    void OnDisabled() override;
    virtual TweenHandle Step(float seconds, TweenOptions options) = 0;

private:
    void Next();

    float _minAniTime = 1, _maxAniTime = 2;    // seconds
    std::vector<TweenEaseType> _tweenTypeList; // without any, linear
    TweenHandle _tween;
};

// Fades images; with `_isPingpong` in and out within a step.
class RandomAlpha : public RandomMotion {
    COMPONENT(RandomAlpha, RandomMotion)
protected:
    TweenHandle Step(float seconds, TweenOptions options) override;
    virtual void SetAlpha(float alpha);

private:
    std::vector<Ref<Image>> _alphaImageList;
    float _minAlpha = 0, _maxAlpha = 1;
    bool _isPingpong = true;
};

class RandomAlphaObject : public RandomAlpha { // the same for what stands in the scene
    COMPONENT(RandomAlphaObject, RandomAlpha)
protected:
    void SetAlpha(float alpha) override;

private:
    std::vector<Ref<Renderer>> _alphaObjectList;
};

class RandomColorObject : public RandomMotion {
    COMPONENT(RandomColorObject, RandomMotion)
protected:
    TweenHandle Step(float seconds, TweenOptions options) override;

private:
    Color _minColor{0, 0, 0, 1}, _maxColor;
};

// Wanders within a box around the place where it woke, straight or in curves.
class RandomMoveObject : public RandomMotion {
    COMPONENT(RandomMoveObject, RandomMotion)
protected:
    void Wake() override;
    TweenHandle Step(float seconds, TweenOptions options) override;

private:
    Vector3 PickPlace() const;

    Vector2 _moveDistance; // the size of the box
    bool _isSpline = false;
    Vector2 _home;
};

class RandomRotate : public RandomMotion {
    COMPONENT(RandomRotate, RandomMotion)
protected:
    TweenHandle Step(float seconds, TweenOptions options) override;

private:
    Vector3 _minRotate, _maxRotate; // degrees
};

class RandomScaleObject : public RandomMotion { // keeps the proportions between the two
    COMPONENT(RandomScaleObject, RandomMotion)
protected:
    TweenHandle Step(float seconds, TweenOptions options) override;

private:
    Vector3 _minScale{1, 1, 1}, _maxScale{1, 1, 1};
};
