/*
 * Takes a camera's place, rotation and scale of pixels once, so a later move of the camera needs a
 * new Lens.
 */
#include "engine/figure/Lens.h"

#include "engine/scene/Transform.h"

Lens::Lens(const Camera& camera) : _pixels(camera.PixelSize()), _isFlat(camera.IsOrthographic()), _near(camera.Near()) {
    Vector3 position = camera.GetTransform().Position();
    Quaternion rotation = camera.GetTransform().Rotation();
    _toWorld = Matrix4::Transform(position, rotation, {1, 1, 1});
    _fromWorld = Matrix4::Transform(rotation.Inverse() * -position, rotation.Inverse(), {1, 1, 1});
    float half = _isFlat ? camera.OrthographicSize() : std::tan(camera.FieldOfView() * DegreesToRadians / 2);
    // For a perspective camera this is the size at depth 1: 90 degrees over 1000 pixels give
    // 0.002, so 0.01 at depth 5.
    _pixelSize = 2 * half / std::max(_pixels.y, 1.0f);
}

bool Lens::Sees(Vector3 centre, float radius) const {
    if (centre.z + radius < _near) return false;
    // Measured at the far side of the sphere, where the view is widest, so a sphere that is partly
    // in view is not missed.
    Vector2 half = _pixels * (PixelSize(centre.z + radius) / 2);
    return std::abs(centre.x) - radius < half.x && std::abs(centre.y) - radius < half.y;
}
