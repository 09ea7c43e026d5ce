#pragma once

#include "engine/render/Geometry.h"
#include "engine/render/Renderer.h"
#include "engine/tween/AnimationCurve.h"

// A band through some points that always faces the camera. The texture of its material lies along it from left to
// right, with the renderer's scale and offset.
class LineRenderer : public Renderer {
    COMPONENT(LineRenderer, Renderer)
public:
    void SetPointCount(int count) { _points.resize(std::max(count, 0)); } // new ones lie at the origin
    Vector3 Point(int index) const { return _points.at(index); }
    void SetPoint(int index, Vector3 point) { _points.at(index) = point; }

    // The width goes evenly from the start's to the end's, and is multiplied by the curve where there is one. That runs
    // from 0 to 1 along the line, and is read at its points.
    void SetStartWidth(float width) { _startWidth = width; }
    void SetEndWidth(float width) { _endWidth = width; }
    float WidthAt(float part) const;

    void SetColors(Color start, Color end);

    Bounds WorldBounds() const override;
    DrawKind Kind() const override { return DrawKind::Flat; }
    void Draw(GraphicsDevice& device, const Camera& camera) override;

private:
    void FindCorners();
    Vector3 SideAt(size_t corner, const Camera& camera) const;
    void Fill(const Camera& camera);
    Vector3 InWorld(Vector3 point) const;

    std::vector<Vector3> _points;
    bool _isInWorld = true; // otherwise the points belong to the object
    float _startWidth = 1, _endWidth = 1;
    AnimationCurve _widthCurve;
    Color _startColor, _endColor;
    bool _isTiled = false; // the texture comes once for each unit of length, not once for the whole line

    struct Corner {
        Vector3 place;
        float way; // from the start
    };
    std::vector<Corner> _corners;
    Geometry _geometry;
};
