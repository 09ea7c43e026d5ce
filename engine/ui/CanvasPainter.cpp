/*
 * Turns the tree below a canvas into one geometry and a short list of batches. PaintContent walks
 * the tree and hands opacity, tint, clip and mask level down; graphics become vertices in the
 * canvas's coordinates and pieces of indices. PlaceBatch puts a piece into an earlier batch of the
 * same look if nothing drawn in between touches it. The pieces of a batch may thus come from far
 * apart, and WriteIndices brings them together at the end. Masks and nested canvases close the
 * batches so far, which no later piece may join.
 */
#include "engine/ui/CanvasPainter.h"

#include "engine/scene/SceneObject.h"
#include "engine/text/TextLayout.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Mask.h"
#include "engine/ui/RectMask.h"
#include "engine/ui/Shadow.h"

namespace {

// The smallest rectangle around some points.
class Bounds2D {
public:
    void Add(Vector3 p) {
        // A coordinate that is no number leaves the bounds as they are, because comparisons with
        // it are false.
        _min = {std::min(_min.x, p.x), std::min(_min.y, p.y)};
        _max = {std::max(_max.x, p.x), std::max(_max.y, p.y)};
    }
    Rect Get() const { return {_min.x, _min.y, _max.x - _min.x, _max.y - _min.y}; }

private:
    // Inside out at first, so that the first point sets both ends. Without points the width is
    // minus infinity.
    Vector2 _min{INFINITY, INFINITY}, _max{-INFINITY, -INFINITY};
};

std::array<Vector3, 4> Corners(const Rect& r) {
    return {Vector3(r.x, r.y), {r.x, r.YMax()}, {r.XMax(), r.YMax()}, {r.XMax(), r.y}};
}

// Rectangles that lie apart give a size of zero, not a negative one: 0 to 10 and 15 to 20 share a
// width of 0 at 15.
Rect Common(const Rect& a, const Rect& b) {
    float x = std::max(a.x, b.x), y = std::max(a.y, b.y);
    return {x, y, std::max(std::min(a.XMax(), b.XMax()) - x, 0.0f), std::max(std::min(a.YMax(), b.YMax()) - y, 0.0f)};
}

// Shared edges don't count, so neighbours at 0 to 10 and 10 to 20 don't overlap.
bool Overlap(const Rect& a, const Rect& b) {
    return a.x < b.XMax() && b.x < a.XMax() && a.y < b.YMax() && b.y < a.YMax();
}

// Mask batches join with nothing, because their place in the order matters. Only the first can
// stand for a canvas, as the second comes from a shape.
bool LooksAlike(const CanvasBatch& a, const CanvasBatch& b) {
    return a.texture == b.texture && a.material == b.material && a.isClipped == b.isClipped && a.clip == b.clip &&
           a.clipFade == b.clipFade && a.maskLevel == b.maskLevel && a.mask == DrawState::Mask::None &&
           b.mask == DrawState::Mask::None && !a.canvas;
}

// 255 leaves the other value as it is, and the division rounds down: 128 and 128 give 64.
Color32 Blend(Color32 a, Color32 b) {
    auto part = [](int x, int y) { return static_cast<unsigned char>(x * y / 255); };
    return {part(a.r, b.r), part(a.g, b.g), part(a.b, b.b), part(a.a, b.a)};
}

// How far back a batch is looked for. Farther ones are hardly ever free.
constexpr size_t MostSteps = 32;

} // namespace

void CanvasBatch::Draw(GraphicsDevice& device, Geometry& geometry, const Matrix4& transform, float alpha) const {
    // The alpha goes in as a tint, so a whole batch can fade without new vertices.
    device.Draw(geometry, firstIndex, indexCount,
                {.transform = transform,
                 .texture = texture.get(),
                 .material = material.get(),
                 .tint = Color(1, 1, 1, alpha),
                 .isClipped = isClipped,
                 .clip = clip,
                 .clipFade = clipFade,
                 .mask = mask,
                 .maskLevel = maskLevel});
}

// Gives the space of a child: its origin and axes in the canvas's coordinates, as its transform
// would map them when it scales first, then turns, then moves.
CanvasPainter::Space CanvasPainter::Space::Inner(const Transform& transform) const {
    Vector3 scale = transform.LocalScale();
    const Quaternion& rotation = transform.LocalRotation();
    Space inner{Point(transform.LocalPosition()), x, y, z};
    // Without a turn the axes are taken over exactly, which PaintGraphic relies on when it
    // compares them with straight ones.
    if (rotation != Quaternion()) {
        auto turned = [&](Vector3 axis) {
            Vector3 direction = rotation * axis;
            return x * direction.x + y * direction.y + z * direction.z;
        };
        inner.x = turned({1, 0, 0});
        inner.y = turned({0, 1, 0});
        inner.z = turned({0, 0, 1});
    }
    // Scales along the child's own axes, so this follows the turn. An x axis of (2, 0, 0) and a
    // scale of 3 give (6, 0, 0).
    inner.x *= scale.x;
    inner.y *= scale.y;
    inner.z *= scale.z;
    return inner;
}

void CanvasPainter::Run() {
    _area = _canvas.GetRect().GetRectangle();
    const Canvas& outermost = _canvas.Outermost();
    if (outermost.GetMode() == Canvas::Mode::Camera) {
        _pixelsPerUnit = outermost.ScaleFactor();
        // Whole pixels are counted from this corner of the outermost canvas, in the coordinates of
        // this one.
        _screenCorner = _canvas.GetRect().ToLocal(outermost.GetRect().WorldCorners()[0]).XY();
    }
    _canvas._geometry.Clear();
    _canvas._batches.clear();
    _canvas._below.clear();
    // The canvas's own transform is left out, because drawing applies it; the canvas can move
    // without new vertices.
    PaintContent(_canvas.GetObject(), UINode(_canvas.GetObject()), {}, _canvas._surroundings);
    WriteIndices();
    _canvas._geometry.MarkChanged();
}

void CanvasPainter::PaintContent(const SceneObject& object, const UINode& node, const Space& space,
                                 Surroundings around) {
    // Groups of 0.5 within each other give 0.25, or 0.5 if the inner one ignores its parents.
    if (node.group) around.alpha = node.group->Alpha() * (node.group->IgnoresParents() ? 1 : around.alpha);
    if (node.graphic && (!node.mask || node.mask->ShowsGraphic())) PaintGraphic(object, node, space, around);
    // Follows PaintGraphic, which multiplies by the graphic's tint itself and would otherwise
    // apply it twice.
    if (node.graphic) around.tint = around.tint * node.graphic->Tint();
    // Comes after the graphic, so a rectangular mask clips the children but not the graphic on its
    // own object.
    if (node.rectMask) {
        Clip(node.rectMask->Area(), space, around);
        around.clipFade = node.rectMask->Fade();
    }
    bool isMask = node.mask && node.graphic;
    if (isMask) {
        // The shape is drawn into the mask at the outer level, the children one level higher, and
        // the same shape again at the outer level to leave: 0, 1, 0 for an outermost mask.
        PaintMask(*node.graphic, space, around, DrawState::Mask::Enter);
        ++around.maskLevel;
    }
    for (const SceneObject* child : object.Children()) {
        if (!child->IsActive()) continue;
        UINode childNode(*child);
        Space inner = space.Inner(child->GetTransform());
        if (childNode.canvas)
            PaintCanvas(*childNode.canvas, around);
        else
            PaintContent(*child, childNode, inner, around);
    }
    if (isMask) {
        --around.maskLevel;
        PaintMask(*node.graphic, space, around, DrawState::Mask::Leave);
    }
}

void CanvasPainter::Clip(const Rect& rect, const Space& space, Surroundings& around) {
    Bounds2D bounds;
    // A turned rectangle clips by the upright one around it, which is larger.
    for (Vector3 corner : Corners(rect)) bounds.Add(space.Point(corner));
    around.clip = around.isClipped ? Common(around.clip, bounds.Get()) : bounds.Get();
    around.isClipped = true;
}

void CanvasPainter::PaintCanvas(Canvas& canvas, const Surroundings& around) {
    Surroundings inner = around;
    // The clip is in this canvas's coordinates, and goes through the world into those of the inner
    // one.
    if (inner.isClipped) {
        Matrix4 toInner = canvas.GetRect().WorldToLocal() * _canvas.GetRect().LocalToWorld();
        Bounds2D bounds;
        for (Vector3 corner : Corners(around.clip)) bounds.Add(toInner.Point(corner));
        inner.clip = bounds.Get();
    }
    // A canvas with its own order is drawn at another time, when the masks around it aren't in
    // place. Its clip needs no such state and stays.
    if (!canvas.IsDrawnByParent()) inner.maskLevel = 0;
    canvas.Paint(inner);
    // Noted even when it is drawn separately, because Paint and PaintKey reach the canvases below
    // through this list.
    _canvas._below.push_back(&canvas);
    if (!canvas.IsDrawnByParent()) return;
    _canvas._batches.push_back({.canvas = &canvas});
    CloseBatches();
}

// Nothing that comes later may be drawn before what there is now.
void CanvasPainter::CloseBatches() {
    _firstOpen = _canvas._batches.size();
    // Keeps one coverage for each batch, so that both lists share their indices. PlaceBatch
    // doesn't look at those of closed batches.
    _coverages.resize(_firstOpen, Coverage(_area, _area));
}

const Graphic::Shape& CanvasPainter::ShapeOf(Graphic& graphic) {
    Graphic::Shape& shape = graphic._shape;
    Rect rectangle = graphic.GetRect().GetRectangle();
    // The shape stays with its graphic and is filled again only when it was made invalid, its
    // rectangle differs or the glyphs have changed.
    if (shape.isValid && shape.rectangle == rectangle && shape.glyphVersion == TextSetting::Version()) return shape;
    shape.geometry.Clear();
    shape.textures.clear();
    Errors::Guard("a graphic", [&] {
        graphic.Fill(shape.geometry);
        shape.textures = graphic.Textures();
    });
    Bounds2D bounds;
    for (const Vertex& vertex : shape.geometry.vertices) bounds.Add(vertex.position);
    shape.bounds = bounds.Get();
    shape.rectangle = rectangle;
    shape.glyphVersion = TextSetting::Version();
    shape.isValid = true;
    return shape;
}

Vector2 CanvasPainter::OffsetToPixels(Vector3 point) const {
    // At 2 pixels for a unit, 5.15 units are 10.3 pixels, which must move by -0.3 pixels or -0.15
    // units.
    Vector2 pixel = (point.XY() - _screenCorner) * _pixelsPerUnit;
    return Vector2{std::round(pixel.x) - pixel.x, std::round(pixel.y) - pixel.y} / _pixelsPerUnit;
}

void CanvasPainter::PaintGraphic(const SceneObject& object, const UINode& node, Space space,
                                 const Surroundings& around) {
    Graphic& graphic = *node.graphic;
    Color tint = around.tint * graphic.Tint();
    tint.a *= around.alpha;
    // Invisible graphics add no vertices, and their shadows go with them.
    if (graphic.GetColor().a <= 0 || tint.a <= 0) return;
    const Graphic::Shape& shape = ShapeOf(graphic);
    bool isStraight = space.x == Vector3(1, 0, 0) && space.y == Vector3(0, 1, 0);
    // One corner is put on a pixel and the shape moves along as a whole. The space is a copy, so
    // the children keep their exact place.
    if (graphic.StandsOnPixels() && isStraight && _pixelsPerUnit > 0)
        space.origin += OffsetToPixels(space.Point(object.GetRect().LocalCorners()[1]));
    CanvasBatch batch{.material = graphic.GetMaterial(),
                      .isClipped = around.isClipped,
                      .clip = around.clip,
                      .clipFade = around.clipFade,
                      .maskLevel = around.maskLevel};
    // Shadows go in before the graphic, to lie beneath it.
    if (node.shadow)
        for (Component* component : object.Components())
            if (auto* shadow = dynamic_cast<Shadow*>(component); shadow && shadow->IsEnabled())
                PaintShadow(*shadow, shape, space, tint.a, batch);
    AddShape(shape, space, {.color = Color32(tint)}, batch);
}

void CanvasPainter::PaintShadow(const Shadow& shadow, const Graphic::Shape& shape, const Space& space, float alpha,
                                const CanvasBatch& batch) {
    // The copies of an outline lie on each other. All together they fade a little ahead of what they surround.
    const float copyAlpha = 1 - std::pow(1 - alpha * alpha, 1.0f / static_cast<float>(shadow.CopyCount()));
    // Together the copies reach the square of the alpha: at 0.5, four copies get about 0.07 each,
    // and 1 - 0.93^4 is about 0.25. The shadow's own alpha is multiplied on top.
    Color32 color(shadow.GetColor().WithAlpha(shadow.GetColor().a * copyAlpha));
    for (int i = 0; i < shadow.CopyCount(); ++i) {
        Space shifted = space;
        shifted.origin = space.Point(shadow.CopyOffset(i));
        AddShape(shape, shifted, {.color = color, .isShadow = true}, batch);
    }
}

// The colour of a mask doesn't matter, only where its picture is.
void CanvasPainter::PaintMask(Graphic& graphic, const Space& space, const Surroundings& around, DrawState::Mask mask) {
    CloseBatches();
    AddShape(ShapeOf(graphic), space, {.isMask = true},
             {.isClipped = around.isClipped, .clip = around.clip, .mask = mask, .maskLevel = around.maskLevel});
    // The contents of two masks side by side have the same level. If batches stayed open, those of
    // the second could join a batch of the first and be cut by the wrong picture.
    CloseBatches();
}

void CanvasPainter::AddShape(const Graphic::Shape& shape, const Space& space, Paint paint, CanvasBatch batch) {
    if (shape.geometry.indices.empty()) return;
    Bounds2D bounds;
    for (Vector3 corner : Corners(shape.bounds)) bounds.Add(space.Point(corner));
    bool hasPlace = bounds.Get().width >= 0 && bounds.Get().height >= 0; // not when that is no number
    if (!hasPlace || (batch.isClipped && !Overlap(bounds.Get(), batch.clip))) return;
    Coverage coverage(_area, bounds.Get());
    // Taken before the vertices are added, as the shape's indices count from its own first vertex.
    auto first = static_cast<uint32_t>(_canvas._geometry.vertices.size());
    AddVertices(shape.geometry.vertices, space, paint);
    for (size_t i = 0; i < shape.textures.size(); ++i) {
        uint32_t begin = shape.textures[i].firstIndex;
        // A texture's range ends where the next begins, the last one at the end of the indices:
        // starts of 0 and 6 among 18 indices give 0 to 6 and 6 to 18.
        size_t end = i + 1 < shape.textures.size() ? shape.textures[i + 1].firstIndex : shape.geometry.indices.size();
        if (begin >= end) continue;
        batch.texture = shape.textures[i].texture;
        // The piece points into the graphic's kept shape, which must not be filled again before
        // WriteIndices has read it.
        _pieces.push_back({&shape, begin, static_cast<uint32_t>(end - begin), first, PlaceBatch(batch, coverage)});
    }
}

void CanvasPainter::AddVertices(const std::vector<Vertex>& shape, const Space& space, Paint paint) {
    std::vector<Vertex>& vertices = _canvas._geometry.vertices;
    size_t first = vertices.size();
    vertices.insert(vertices.end(), shape.begin(), shape.end());
    bool keepsColor = paint.color == Color32() && !paint.isShadow && !paint.isMask;
    for (auto vertex = vertices.begin() + first; vertex != vertices.end(); ++vertex) {
        vertex->position = space.Point(vertex->position);
        if (keepsColor) continue;
        // A shadow takes only the opacity of the picture, not its colours.
        Color32 own = paint.isMask     ? Color32()
                      : paint.isShadow ? Color32(255, 255, 255, vertex->color.a)
                                       : vertex->color;
        vertex->color = Blend(own, paint.color);
    }
}

// The earliest batch would do, too, but the last one that fits is found first and keeps its neighbours free.
size_t CanvasPainter::PlaceBatch(const CanvasBatch& batch, const Coverage& coverage) {
    std::vector<CanvasBatch>& batches = _canvas._batches;
    // Goes back from the newest batch. In a row of text, image and text, the second text joins the
    // first unless it touches the image, which would then cover it. Likeness is tested before
    // touching, because pieces within a batch keep their order and may overlap.
    for (size_t i = batches.size(), steps = 0; i-- > _firstOpen && steps < MostSteps; ++steps) {
        if (LooksAlike(batches[i], batch)) {
            _coverages[i].Add(coverage);
            return i;
        }
        if (_coverages[i].Touches(coverage)) break;
    }
    batches.push_back(batch);
    _coverages.push_back(coverage);
    return batches.size() - 1;
}

// Sorts the pieces by batch in two passes. Pieces of 6, 12 and 6 indices in batches 0, 1 and 0
// give starts of 0 and 12, and the third piece lands at 6.
void CanvasPainter::WriteIndices() {
    std::vector<CanvasBatch>& batches = _canvas._batches;
    for (const Piece& piece : _pieces) batches[piece.batch].indexCount += piece.indexCount;
    uint32_t total = 0;
    for (CanvasBatch& batch : batches) {
        batch.firstIndex = total;
        // The count goes back to zero to serve as the place to write at, and has its full value
        // again after the last piece.
        total += std::exchange(batch.indexCount, 0);
    }
    std::vector<uint32_t>& indices = _canvas._geometry.indices;
    indices.resize(total);
    for (const Piece& piece : _pieces) {
        CanvasBatch& batch = batches[piece.batch];
        auto from = piece.shape->geometry.indices.begin() + piece.firstIndex;
        std::transform(from, from + piece.indexCount, indices.begin() + batch.firstIndex + batch.indexCount,
                       [offset = piece.firstVertex](uint32_t index) { return index + offset; });
        batch.indexCount += piece.indexCount;
    }
}
