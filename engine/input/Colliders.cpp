/*
 * Finds what lies under a ray or a flat point. Colliders enter a list when they are enabled and
 * leave it when disabled, one list for solid ones and one for flat ones. Raycast and PointHit walk
 * through their list, skip the layers outside the mask and keep the nearest hit. Each shape does
 * its test in its own object's space, so position, rotation and scale need no handling of their
 * own.
 */
#include "engine/input/Colliders.h"

DESCRIBE(Collider)
DESCRIBE(BoxCollider, center, size)
DESCRIBE(SphereCollider, center, radius)
DESCRIBE(Collider2D)
DESCRIBE(BoxCollider2D, offset, size)
DESCRIBE(CircleCollider2D, offset, radius)

template <class T> static std::vector<T*>& Enabled() {
    // Each T has its own list, made on first use. It holds bare pointers, so a collider has to be
    // taken out before it is destroyed.
    static std::vector<T*> colliders;
    return colliders;
}

void Collider::OnEnabled() { Enabled<Collider>().push_back(this); }
void Collider::OnDisabled() { std::erase(Enabled<Collider>(), this); }
void Collider2D::OnEnabled() { Enabled<Collider2D>().push_back(this); }
void Collider2D::OnDisabled() { std::erase(Enabled<Collider2D>(), this); }

// Directions keep their length on the way into an object, so a distance along the ray means the same everywhere.
static Ray ToLocal(const Ray& ray, const Transform& transform) {
    Matrix4 toLocal = transform.WorldToLocal();
    return {toLocal.Point(ray.origin), toLocal.Direction(ray.direction)};
}

std::optional<float> BoxCollider::Hit(const Ray& ray) const {
    Ray local = ToLocal(ray, GetTransform());
    // The box is cut by three pairs of planes, given relative to the ray's origin. The ray is
    // inside between the last entry and the first exit; starting enter at 0 leaves out what lies
    // behind and gives 0 for an origin inside.
    Vector3 from = center - size * 0.5f - local.origin, to = center + size * 0.5f - local.origin;
    float enter = 0, leave = INFINITY;
    auto cut = [&](float low, float high, float direction) {
        // A ray parallel to the planes never crosses them, and 0 / 0 would be no number.
        if (direction == 0) return low <= 0 && high >= 0;
        // Planes at 2 and 4 with a direction of 2 are met at 1 and 2; a negative direction swaps
        // the two.
        float a = low / direction, b = high / direction;
        enter = std::max(enter, std::min(a, b));
        leave = std::min(leave, std::max(a, b));
        return enter <= leave;
    };
    bool isHit = cut(from.x, to.x, local.direction.x) && cut(from.y, to.y, local.direction.y) &&
                 cut(from.z, to.z, local.direction.z);
    return isHit ? std::optional(enter) : std::nullopt;
}

std::optional<float> SphereCollider::Hit(const Ray& ray) const {
    Ray local = ToLocal(ray, GetTransform());
    Vector3 way = center - local.origin;
    float length = Dot(local.direction, local.direction), along = Dot(way, local.direction);
    // The root of a quadratic equation: centre 5 ahead, radius 1 and direction 2 give length 4,
    // along 10, outside 24 and root 4, so the hit is at (10 - 2) / 4 = 2. A negative root means a
    // miss.
    float outside = Dot(way, way) - radius * radius, root = along * along - length * outside;
    if (length == 0 || root < 0 || (outside > 0 && along < 0)) return std::nullopt;
    return std::max((along - std::sqrt(root)) / length, 0.0f);
}

// The point of the object's own plane that lies under a point of the world, seen along the world's z axis.
static Vector2 FlatPoint(Vector2 world, const Transform& transform) {
    Ray ray = ToLocal({Vector3(world), {0, 0, 1}}, transform);
    // A plane seen edge-on has no such point; infinity fails both Contains tests.
    return ray.direction.z != 0 ? (ray.origin - ray.direction * (ray.origin.z / ray.direction.z)).XY()
                                : Vector2{INFINITY, INFINITY};
}

bool BoxCollider2D::Contains(Vector2 world) const {
    Vector2 place = FlatPoint(world, GetTransform()) - offset;
    return std::abs(place.x) <= size.x / 2 && std::abs(place.y) <= size.y / 2;
}

bool CircleCollider2D::Contains(Vector2 world) const {
    return (FlatPoint(world, GetTransform()) - offset).Length() <= radius;
}

static bool IsIn(const Component& collider, uint32_t layerMask) {
    // The shift binds first: a mask of 4 lets only layer 2 through.
    return layerMask >> collider.GetObject().Layer() & 1;
}

std::optional<Colliders::RayHit> Colliders::Raycast(const Ray& ray, uint32_t layerMask) {
    std::optional<float> nearest;
    Collider* found = nullptr;
    for (Collider* collider : Enabled<Collider>()) {
        if (!IsIn(*collider, layerMask)) continue;
        std::optional<float> distance = collider->Hit(ray);
        // At equal distances the one enabled earlier stays.
        if (distance && (!nearest || *distance < *nearest)) {
            nearest = distance;
            found = collider;
        }
    }
    if (!found) return std::nullopt;
    return RayHit{&found->GetObject(), ray.origin + ray.direction * *nearest};
}

Ref<SceneObject> Colliders::PointHit(Vector2 world, uint32_t layerMask) {
    Collider2D* found = nullptr;
    for (Collider2D* collider : Enabled<Collider2D>())
        if (IsIn(*collider, layerMask) && collider->Contains(world))
            if (!found || collider->GetTransform().Position().z < found->GetTransform().Position().z) found = collider;
    return found ? &found->GetObject() : nullptr;
}
