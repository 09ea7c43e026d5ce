#pragma once

#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"

// Touch targets in the scene. They stop nothing and nothing collides with them; they only answer what lies under a
// finger.
class Collider : public Component {
    COMPONENT(Collider, Component)
public:
    // How far along the ray it is hit, in lengths of its direction.
    virtual std::optional<float> Hit(const Ray& ray) const = 0;

protected:
    void OnEnabled() override;
    void OnDisabled() override;
};

class BoxCollider : public Collider {
    COMPONENT(BoxCollider, Collider)
public:
    Vector3 center, size{1, 1, 1};
    std::optional<float> Hit(const Ray& ray) const override;
};

class SphereCollider : public Collider {
    COMPONENT(SphereCollider, Collider)
public:
    Vector3 center;
    float radius = 0.5f;
    std::optional<float> Hit(const Ray& ray) const override;
};

// Flat ones, seen along the z axis of the world.
class Collider2D : public Component {
    COMPONENT(Collider2D, Component)
public:
    virtual bool Contains(Vector2 world) const = 0;

protected:
    void OnEnabled() override;
    void OnDisabled() override;
};

class BoxCollider2D : public Collider2D {
    COMPONENT(BoxCollider2D, Collider2D)
public:
    Vector2 offset, size{1, 1};
    bool Contains(Vector2 world) const override;
};

class CircleCollider2D : public Collider2D {
    COMPONENT(CircleCollider2D, Collider2D)
public:
    Vector2 offset;
    float radius = 0.5f;
    bool Contains(Vector2 world) const override;
};

namespace Colliders {

struct RayHit {
    Ref<SceneObject> object;
    Vector3 point;
};

// The first one along the ray among the object layers of the mask (a bit for each, see Layers.h).
std::optional<RayHit> Raycast(const Ray& ray, uint32_t layerMask = ~0u);
// The one at the point that lies nearest to the viewer; none when there is none.
Ref<SceneObject> PointHit(Vector2 world, uint32_t layerMask = ~0u);

} // namespace Colliders
