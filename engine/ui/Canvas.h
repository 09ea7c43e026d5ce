#pragma once

#include "engine/render/Drawable.h"
#include "engine/render/Geometry.h"
#include "engine/scene/Component.h"

class CanvasScaler;
class Graphic;

// Draws the graphics below it, in the order of the tree. It fills the view of its camera, or stands in the world. A canvas
// below another one has its place, but may have an order of its own.
class Canvas : public Component, public IDrawable {
    COMPONENT(Canvas, Component)
public:
    enum class Mode { Camera, World };

    Ref<Camera> GetCamera() const; // of the outermost canvas
    void SetCamera(const Ref<Camera>& camera);
    Mode GetMode() const { return _mode; }
    void SetMode(Mode mode);
    int SortingLayerId() const override;
    void SetSortingLayerId(int id);
    const std::string& SortingLayerName() const;
    void SetSortingLayerName(std::string_view name);
    int SortingOrder() const override; // any 32-bit number
    void SetSortingOrder(int order);
    // A canvas below another one is drawn in that one's order unless it overrides it.
    bool OverridesSorting() const { return _overridesSorting; }
    void SetOverridesSorting(bool overrides);
    float PlaneDistance() const { return _planeDistance; }
    void SetPlaneDistance(float distance);

    float ScaleFactor() const { return _scaleFactor; } // pixels for a unit
    void SetScaleFactor(float factor);
    Canvas& Outermost() const;
    // From a point of the screen to one of the rectangle's own coordinates; none when the ray misses its plane.
    static std::optional<Vector2> ScreenToLocal(const RectTransform& rect, Vector2 screen);
    static Vector2 WorldToScreen(const RectTransform& rect, Vector3 world);
    static Ref<Canvas> Of(const SceneObject& object); // the nearest one upwards

    // Brings places, layouts and geometry up to date. Called for all canvases once a frame, and at any time on demand.
    void Refresh();
    static void RefreshAll();

    DrawKind Kind() const override { return DrawKind::Canvas; }
    bool IsSeenBy(const Camera& camera) const override;
    float Distance(const Camera& camera) const override;
    void Draw(GraphicsDevice& device, const Camera& camera) override;

protected:
    void OnEnabled() override;
    void OnDisabled() override;
    void OnFieldsSet() override;

private:
    struct Part; // a range of triangles with its texture, material, clip and mask
    void FillView();
    void Collect();

    Mode _mode = Mode::Camera;
    Ref<Camera> _camera;
    std::string _sortingLayerName;
    int _sortingLayer = 0, _sortingOrder = 0;
    bool _overridesSorting = false;
    float _planeDistance = 100, _scaleFactor = 1;
    Geometry _geometry;
    std::vector<Part> _parts;
    uint32_t _collected = ~0u; // the change count of the tree when its geometry was made
};
DESCRIBED_ENUM(Canvas::Mode)
