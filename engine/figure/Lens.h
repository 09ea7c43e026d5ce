#pragma once

#include "engine/render/Camera.h"

// A camera as one figure needs it: its own space, in which it looks along z, and the size of its pixels there.
class Lens {
public:
    explicit Lens(const Camera& camera);

    const Matrix4& ToWorld() const { return _toWorld; }
    const Matrix4& FromWorld() const { return _fromWorld; }
    float HeightInPixels() const { return _pixels.y; }

    Vector3 SightTo(Vector3 place) const { return _isFlat ? Vector3(0, 0, 1) : place; }
    bool IsInFront(Vector3 place) const { return _isFlat || place.z > _near; }
    float PixelSize(float depth) const { return _isFlat ? _pixelSize : _pixelSize * depth; }
    Vector2 ToPixels(Vector3 place) const { return place.XY() / PixelSize(place.z); } // from the middle
    Vector3 FromPixels(Vector2 pixels, float depth) const {
        return {pixels.x * PixelSize(depth), pixels.y * PixelSize(depth), depth};
    }
    bool Sees(Vector3 centre, float radius) const;

private:
    Matrix4 _toWorld, _fromWorld;
    Vector2 _pixels;
    bool _isFlat;
    float _near, _pixelSize;
};
