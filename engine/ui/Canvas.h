#pragma once

#include "engine/render/Drawable.h"
#include "engine/render/Geometry.h"
#include "engine/scene/Component.h"
#include "engine/scene/Layers.h"

class Camera;
struct CanvasBatch;
struct Ray;

// Draws the graphics below it, in the order of the tree. It fills the view of its camera, or stands in the world. A
// canvas below another one has its place, but may have an order of its own.
class Canvas : public Component, public IDrawable {
    COMPONENT(Canvas, Component)
public:
    enum class Mode { Camera, World };

    Canvas();
    ~Canvas() override;

    // That of the outermost canvas; the main camera when it was given none.
    Ref<Camera> GetCamera() const;
    void SetCamera(const Ref<Camera>& camera);
    Mode GetMode() const { return _mode; }
    void SetMode(Mode mode);
    int SortingLayerId() const override;
    void SetSortingLayerId(int id);
    const std::string& SortingLayerName() const;
    int SortingOrder() const override; // any 32-bit number
    void SetSortingOrder(int order);
    // A canvas below another one is drawn in that one's order unless it overrides it.
    void SetOverridesSorting(bool overrides);
    float PlaneDistance() const { return _planeDistance; }
    void SetPlaneDistance(float distance);

    float ScaleFactor() const; // pixels for a unit; a CanvasScaler on the object chooses it
    Canvas& Outermost() const;
    static Ref<Canvas> Of(const SceneObject& object); // the nearest one upwards

    // From a point of the screen to one of the rectangle's own coordinates; none when the ray misses its plane.
    static std::optional<Vector2> ScreenToLocal(const RectTransform& rect, Vector2 screen);
    static Vector2 WorldToScreen(const RectTransform& rect, Vector3 world);

    // Brings places, layouts and geometry up to date: all canvases once a frame, and at any time on demand.
    void Refresh();
    static void RefreshAll();
    // Touchable objects under a point of the screen, topmost first.
    static std::vector<Ref<SceneObject>> HitTest(Vector2 screen);

    size_t CountDrawCalls() const; // of its last picture: few, where things that look alike lie side by side

    DrawKind Kind() const override { return DrawKind::Canvas; }
    bool IsSeenBy(const Camera& camera) const override;
    float Distance(const Camera& camera) const override;
    void Draw(GraphicsDevice& device, const Camera& camera) override;

protected:
    void OnEnabled() override;
    void OnDisabled() override;
    void OnFieldsSet() override;

private:
    friend class Afterimage;
    friend class CanvasPainter;
    friend class TouchFinder;
    // Where a canvas stands so that it fills the view of its camera.
    struct View {
        Vector3 position;
        Quaternion rotation;
        float scale = 0; // of the world, for a unit
        Vector2 size;
        friend bool operator==(const View&, const View&) = default;
    };
    // What a canvas above hands down.
    struct Surroundings {
        float alpha = 1;
        Color tint;
        bool isClipped = false;
        Rect clip; // in this canvas's coordinates
        Vector2 clipFade;
        uint8_t maskLevel = 0;
        friend bool operator==(const Surroundings&, const Surroundings&) = default;
    };

    Canvas* Above() const; // the nearest one above this
    bool IsDrawnByParent() const;
    const Canvas& Sorting() const; // the one whose layer and order count
    template <class T> void Change(T& field, const T& value);
    void MarkParentChanged();
    View FindView() const;
    void FillView();
    void LayOut();
    static void LayOutAll();
    void Paint(const Surroundings& around);
    uint32_t PaintKey() const;
    uint32_t PartOfPixel() const;
    std::optional<Ray> LocalRay(Vector2 screen) const;
    void DrawBatches(GraphicsDevice& device);

    Mode _mode = Mode::Camera;
    Ref<Camera> _camera;
    SortingLayer _sortingLayer;
    int _sortingOrder = 0;
    bool _overridesSorting = false;
    float _planeDistance = 100, _scaleFactor = 1;

    mutable Ref<Canvas> _above;
    mutable uint32_t _aboveVersion = ~0u, _aboveChanges = ~0u;
    View _view;
    uint32_t _viewVersion = 0; // of the transform when the view was filled
    Surroundings _surroundings;

    Geometry _geometry;
    std::vector<CanvasBatch> _batches;
    std::vector<Ref<Canvas>> _below; // canvases met while painting
    uint32_t _paintKey = 0, _glyphVersion = 0;
    bool _isPainted = false;
};
DESCRIBED_ENUM(Canvas::Mode)
