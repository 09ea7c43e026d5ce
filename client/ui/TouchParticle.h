#pragma once

#include "client/base/DontDestroyOnLoadObject.h"
#include "client/base/ObjectPool.h"

class SkeletonGraphic;

// A small burst wherever the player taps. Dances switch it off.
class TouchParticle : public DontDestroyOnLoadObject<TouchParticle> {
    COMPONENT(TouchParticle, DontDestroyOnLoadObject<TouchParticle>)
public:
    void IsVisibleEffect(bool active) { _active = active; }

protected:
    void OnAwake() override;
    void Update() override;

private:
    void StartEffect(Vector2 screen);

    Ref<SkeletonGraphic> _skeletonGraphic; // the template; each of its animations is a variant
    int _poolCount = 5;
    Ref<Transform> _poolParent;
    Ref<RectTransform> _rectTransform; // where the effects are placed
    bool _active = true;
    ObjectPool<SkeletonGraphic> _pool;
};
