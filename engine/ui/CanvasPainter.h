#pragma once

#include "engine/render/GraphicsDevice.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Coverage.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/UINode.h"

// Triangles that are drawn in one go, or a canvas that is drawn in between.
struct CanvasBatch {
    Shared<Texture> texture;
    Shared<Material> material;
    bool isClipped = false;
    Rect clip;
    Vector2 clipFade;
    DrawState::Mask mask = DrawState::Mask::None;
    uint8_t maskLevel = 0;
    Ref<Canvas> canvas;
    uint32_t firstIndex = 0, indexCount = 0;

    void Draw(GraphicsDevice& device, Geometry& geometry, const Matrix4& transform, float alpha = 1) const;
};

// Makes the triangles of a canvas from what its tree shows. Graphics that look alike to the graphics card are drawn
// together wherever nothing between them is in the way: a list of a hundred rows takes as few steps as one row.
class CanvasPainter {
public:
    explicit CanvasPainter(Canvas& canvas) : _canvas(canvas) {}
    void Run();

private:
    // The coordinates of an object, seen from the canvas.
    struct Space {
        Vector3 origin, x{1, 0, 0}, y{0, 1, 0}, z{0, 0, 1};
        Space Inner(const Transform& transform) const;
        Vector3 Point(Vector3 p) const { return origin + x * p.x + y * p.y + z * p.z; }
    };
    using Surroundings = Canvas::Surroundings;
    // What becomes of the colours of a shape.
    struct Paint {
        Color32 color;
        bool isShadow = false; // its own colours don't count, only how opaque it is
        bool isMask = false;   // nor that
    };
    // A range of a shape's triangles that waits for its place among the batches.
    struct Piece {
        const Graphic::Shape* shape;
        uint32_t firstIndex, indexCount, firstVertex;
        size_t batch;
    };

    void PaintContent(const SceneObject& object, const UINode& node, const Space& space, Surroundings around);
    void PaintCanvas(Canvas& canvas, const Surroundings& around);
    void PaintGraphic(const SceneObject& object, const UINode& node, Space space, const Surroundings& around);
    void PaintShadow(const Shadow& shadow, const Graphic::Shape& shape, const Space& space, float alpha,
                     const CanvasBatch& batch);
    void PaintMask(Graphic& graphic, const Space& space, const Surroundings& around, DrawState::Mask mask);
    Vector2 OffsetToPixels(Vector3 point) const;
    static void Clip(const Rect& rect, const Space& space, Surroundings& around);

    static const Graphic::Shape& ShapeOf(Graphic& graphic);
    void AddShape(const Graphic::Shape& shape, const Space& space, Paint paint, CanvasBatch batch);
    void AddVertices(const std::vector<Vertex>& shape, const Space& space, Paint paint);
    size_t PlaceBatch(const CanvasBatch& batch, const Coverage& coverage);
    void CloseBatches();
    void WriteIndices();

    Canvas& _canvas;
    Rect _area;
    float _pixelsPerUnit = 0; // 0: it isn't seen straight on
    Vector2 _screenCorner;    // in the canvas's coordinates
    size_t _firstOpen = 0;    // earlier batches take nothing more: a mask or another canvas lies between
    std::vector<Coverage> _coverages;
    std::vector<Piece> _pieces;
};
