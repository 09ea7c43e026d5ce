#pragma once

#include "engine/core/Vector.h"
#include "engine/scene/Component.h"

// A part of the body that spring bones stay out of: everything within a radius of the line from its object to its end.
class SpringCollider : public Component {
    COMPONENT(SpringCollider, Component)
public:
    float Radius() const { return _radius; }
    virtual Vector3 End() const { return {}; }

private:
    float _radius = 0.1f;
};

class SpringSphereCollider : public SpringCollider {
    COMPONENT(SpringSphereCollider, SpringCollider)
};

class SpringCapsuleCollider : public SpringCollider {
    COMPONENT(SpringCapsuleCollider, SpringCollider)
public:
    Vector3 End() const override { return _end; }

private:
    Vector3 _end;
};
