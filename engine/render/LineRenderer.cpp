/*
 * Builds a band of triangles anew for every draw, since its sides depend on where the camera is.
 * Draw first calls FindCorners, which puts the points into the world and sums up the length, then
 * Fill, which asks SideAt for the direction across the line and writes two vertices for each
 * corner. Both _corners and _geometry hold only the latest draw's result.
 */
#include "engine/render/LineRenderer.h"

#include "engine/render/Camera.h"
#include "engine/render/GraphicsDevice.h"
#include "engine/scene/SceneObject.h"

DESCRIBE(LineRenderer, (_points, Key("points")), (_isInWorld, Key("inWorld")), (_startWidth, Key("startWidth")),
         (_endWidth, Key("endWidth")), (_widthCurve, Key("widthCurve")), (_startColor, Key("startColor")),
         (_endColor, Key("endColor")), (_isTiled, Key("tiled")))

float LineRenderer::WidthAt(float part) const {
    return Lerp(_startWidth, _endWidth, part) * (_widthCurve.IsEmpty() ? 1 : _widthCurve.Evaluate(part));
}

void LineRenderer::SetColors(Color start, Color end) {
    _startColor = start;
    _endColor = end;
}

Vector3 LineRenderer::InWorld(Vector3 point) const { return _isInWorld ? point : GetTransform().ToWorld(point); }

Bounds LineRenderer::WorldBounds() const {
    Vector3 low = _points.empty() ? GetTransform().Position() : InWorld(_points[0]), high = low;
    for (Vector3 point : _points) {
        Vector3 p = InWorld(point);
        low = {std::min(low.x, p.x), std::min(low.y, p.y), std::min(low.z, p.z)};
        high = {std::max(high.x, p.x), std::max(high.y, p.y), std::max(high.z, p.z)};
    }
    return {(low + high) * 0.5f, high - low};
}

// A point that lies on the one before it has no direction, and is left out.
void LineRenderer::FindCorners() {
    constexpr float Shortest = 1e-5f;
    _corners.clear();
    for (Vector3 point : _points) {
        Vector3 place = InWorld(point);
        // Steps are measured from the last corner kept, so many tiny ones still make a corner once
        // they add up to more than Shortest.
        if (_corners.empty())
            _corners.push_back({place, 0});
        else if (float step = (place - _corners.back().place).Length(); step > Shortest)
            _corners.push_back({place, _corners.back().way + step});
    }
}

// From the middle to the edge of a line that is 2 wide. In a bend that is farther, so that it keeps its width.
Vector3 LineRenderer::SideAt(size_t corner, const Camera& camera) const {
    constexpr float SharpestBend = 0.5f;
    const Transform& eye = camera.GetTransform();
    Vector3 view = camera.IsOrthographic() ? eye.Forward() : _corners[corner].place - eye.Position();
    auto sideOf = [&](size_t piece) {
        return Cross(view, _corners[piece + 1].place - _corners[piece].place).Normalized();
    };
    // An end has only one piece and uses it twice: of 3 corners, the first takes piece 0 and the
    // last piece 1 for both. With fewer than 2 corners the subtraction would wrap.
    Vector3 before = sideOf(std::max<size_t>(corner, 1) - 1), after = sideOf(std::min(corner, _corners.size() - 2));
    Vector3 side = (before + after).Normalized();
    // In a right-angled bend the product is 0.71 and the side 1.41 long. The limit stops it at 2,
    // which a turn of 120 degrees reaches.
    return side / std::max(Dot(side, after), SharpestBend);
}

void LineRenderer::Fill(const Camera& camera) {
    _geometry.Clear();
    for (size_t i = 0; i < _corners.size(); ++i) {
        const Corner& corner = _corners[i];
        // The whole length isn't 0, because Draw leaves early with fewer than 2 corners and these
        // lie apart.
        float part = corner.way / _corners.back().way, along = _isTiled ? corner.way : part;
        Vector3 side = SideAt(i, camera) * (WidthAt(part) / 2);
        Color32 color(Lerp(_startColor, _endColor, part));
        _geometry.vertices.push_back(
            {corner.place - side, Vector2{along, 0} * TextureScale() + TextureOffset(), color});
        _geometry.vertices.push_back(
            {corner.place + side, Vector2{along, 1} * TextureScale() + TextureOffset(), color});
        if (i == 0) continue;
        // For i = 1 the last corner has vertices 0 and 1 and this one 2 and 3, which gives
        // triangles 0 1 3 and 0 3 2.
        for (size_t vertex : {0, 1, 3, 0, 3, 2}) _geometry.indices.push_back(static_cast<uint32_t>(2 * i - 2 + vertex));
    }
    _geometry.MarkChanged();
}

void LineRenderer::Draw(GraphicsDevice& device, const Camera& camera) {
    FindCorners();
    if (_corners.size() < 2) return;
    Fill(camera);
    Shared<Material> material = SharedMaterial();
    // Tiled coordinates run past 1. This changes the texture itself, and so everything else that
    // uses it.
    if (Shared<Texture> texture = material ? material->GetTexture() : nullptr;
        texture && _isTiled && !texture->IsRepeated())
        texture->SetRepeated(true);
    device.Draw(_geometry, 0, static_cast<uint32_t>(_geometry.indices.size()), {.material = material.get()});
}
