/*
 * Plays a short animation from a pool wherever a touch begins. OnAwake sets up the pool, Update
 * looks for new touches, and StartEffect takes an effect, places it and hands it back when its
 * animation is over. Effects are hidden while they lie in the pool.
 */
#include "client/ui/TouchParticle.h"

#include "client/app/GameManager.h"
#include "engine/animation/SkeletonGraphic.h"
#include "engine/core/Random.h"
#include "engine/input/Input.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Canvas.h"

DESCRIBE(TouchParticle, _skeletonGraphic, _poolCount, _poolParent, _rectTransform)

void TouchParticle::OnAwake() {
    _pool.InitializeCreateCount = _poolCount;
    _pool.ExpandCreateCount = 1;
    _pool.OnTake = [](Ref<SkeletonGraphic> effect) { effect->GetObject().SetActive(true); };
    _pool.OnRelease = [](Ref<SkeletonGraphic> effect) { effect->GetObject().SetActive(false); };
    // New copies start hidden, like released ones; OnTake shows them.
    _pool.SetOnCreate({this, [this] {
                           Ref<SkeletonGraphic> effect = Instantiate(_skeletonGraphic, &_poolParent->GetObject());
                           effect->GetObject().SetActive(false);
                           return effect;
                       }});
}

void TouchParticle::Update() {
    DontDestroyOnLoadObject::Update();
    if (!_active || GameManager::Instance().IsPause()) return;
    for (const Touch& touch : Input::Touches())
        if (touch.phase == TouchPhase::Began) StartEffect(touch.position);
}

void TouchParticle::StartEffect(Vector2 screen) {
    std::optional<Vector2> place = Canvas::ScreenToLocal(*_rectTransform, screen);
    // Leaves before an effect is taken, since nothing would release it.
    if (!place) return;
    ObjectPoolWrapper<SkeletonGraphic> effect = _pool.Take();
    effect.Value()->GetRect().SetAnchoredPosition(*place);
    const SkeletonAnimation& variant = Random::Pick(effect.Value()->Data()->animations);
    effect.Value()->SetAnimation(variant.name, /*isLooping=*/false, 0);
    // The lambda holds its own copy of the wrapper. The wait is as long as the picked animation,
    // in real time.
    Tween::DelayedCall(this, variant.duration, [effect] { effect.Release(); }, /*isRealTime=*/true);
}
