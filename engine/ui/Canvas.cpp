/*
 * Places canvases, keeps their layouts and geometry up to date, and finds what lies under a point
 * of the screen. RefreshAll is the path of a frame: text resolution, layouts, scroll reports, and
 * then a Refresh of each outermost canvas, which lays out again and paints. Paint runs
 * CanvasPainter only when something it shows has changed, and Draw sends the batches to the
 * device. Nested canvases take camera and scale from the outermost one, found through Above, whose
 * kept answer relies on OnEnabled and OnDisabled raising a shared counter.
 */
#include "engine/ui/Canvas.h"

#include "engine/app/Screen.h"
#include "engine/render/Camera.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/TextLayout.h"
#include "engine/ui/CanvasPainter.h"
#include "engine/ui/CanvasScaler.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/TouchFinder.h"

DESCRIBE_ENUM(Canvas::Mode, Camera, World)
DESCRIBE(Canvas, (_mode, Key("mode")), (_camera, Key("camera")), (_sortingLayer, Key("sortingLayer")),
         (_sortingOrder, Key("sortingOrder")), (_overridesSorting, Key("overrideSorting")),
         (_planeDistance, Key("planeDistance")), (_scaleFactor, Key("scaleFactor")))

static std::vector<Canvas*>& Enabled() {
    // Holds plain pointers, so OnDisabled must take a canvas out before it is destroyed.
    static std::vector<Canvas*> canvases;
    return canvases;
}

// Grows when a canvas comes or goes, which may change the one above any other.
static uint32_t changesOfCanvases = 0;

Canvas::Canvas() = default;
Canvas::~Canvas() = default;

void Canvas::OnEnabled() {
    // Comes first, because FillView below asks Above, which must not answer from before this
    // canvas came.
    ++changesOfCanvases;
    Enabled().push_back(this);
    Drawing::Add(*this);
    MarkParentChanged();
    FillView(); // screens ask for sizes while they wake
}

void Canvas::OnDisabled() {
    ++changesOfCanvases;
    std::erase(Enabled(), this);
    Drawing::Remove(*this);
    MarkParentChanged();
    // Makes the next Paint build everything anew, even if the key still matches.
    _isPainted = false;
    _batches.clear();
}

void Canvas::OnFieldsSet() {
    GetObject().MarkChanged();
    MarkParentChanged();
}

// A canvas above doesn't look at what changes within this one.
void Canvas::MarkParentChanged() {
    if (SceneObject* parent = GetObject().Parent()) parent->MarkChanged();
}

// The object's own canvas counts as well, and disabled ones are passed over.
Ref<Canvas> Canvas::Of(const SceneObject& object) {
    for (const SceneObject* above = &object; above; above = above->Parent())
        if (Ref<Canvas> canvas = above->GetComponent<Canvas>(); canvas && canvas->IsEnabled()) return canvas;
    return nullptr;
}

// Asked many times a frame, so that the answer is kept until a canvas comes or goes, or this one gets another parent.
Canvas* Canvas::Above() const {
    uint32_t version = GetTransform().Version();
    if (_aboveVersion != version || _aboveChanges != changesOfCanvases) {
        _above = GetObject().Parent() ? Of(*GetObject().Parent()) : nullptr;
        _aboveVersion = version;
        _aboveChanges = changesOfCanvases;
    }
    return _above.Get();
}

Canvas& Canvas::Outermost() const {
    Canvas* above = Above();
    return above ? above->Outermost() : const_cast<Canvas&>(*this);
}

Ref<Camera> Canvas::GetCamera() const {
    const Canvas& outermost = Outermost();
    return outermost._camera ? outermost._camera : Camera::Main();
}

// An equal value changes nothing, so setting it in every frame causes no repaint. The view is
// filled at once so that sizes are right after the call; an inactive canvas gets that in
// OnEnabled.
template <class T> void Canvas::Change(T& field, const T& value) {
    if (field == value) return;
    field = value;
    OnFieldsSet();
    if (GetObject().IsActive()) FillView();
}

void Canvas::SetCamera(const Ref<Camera>& camera) { Change(_camera, camera); }
void Canvas::SetMode(Mode mode) { Change(_mode, mode); }
// Layer and order don't go into the painted geometry, so these two setters mark nothing as
// changed.
void Canvas::SetSortingLayerId(int id) { _sortingLayer.id = id; }
void Canvas::SetSortingOrder(int order) { _sortingOrder = order; }
void Canvas::SetOverridesSorting(bool overrides) { Change(_overridesSorting, overrides); }
void Canvas::SetPlaneDistance(float distance) { Change(_planeDistance, distance); }

// Climbs until a canvas overrides the sorting or has none above it. A canvas of order 3 without an
// override, below one of order 5, reports 5.
const Canvas& Canvas::Sorting() const {
    const Canvas* above = _overridesSorting ? nullptr : Above();
    return above ? above->Sorting() : *this;
}
int Canvas::SortingLayerId() const { return Sorting()._sortingLayer.id; }
int Canvas::SortingOrder() const { return Sorting()._sortingOrder; }
const std::string& Canvas::SortingLayerName() const { return Layers::SortingLayers().at(SortingLayerId()); }

float Canvas::ScaleFactor() const {
    const Canvas& outermost = Outermost();
    Ref<CanvasScaler> scaler = outermost.GetComponent<CanvasScaler>();
    if (!scaler || !scaler->IsEnabled()) return outermost._scaleFactor;
    Ref<Camera> camera = GetCamera();
    return scaler->ScaleFor(camera ? camera->PixelSize() : Screen::Size());
}

Canvas::View Canvas::FindView() const {
    Ref<Camera> camera = GetCamera();
    Vector2 pixels = camera ? camera->PixelSize() : Screen::Size();
    // Keeps the divisions below finite when the factor is zero.
    float factor = std::max(ScaleFactor(), 1e-4f);
    // Without a camera, world units are pixels: 1920 x 1080 at factor 2 gives the centre (960,
    // 540), a size of 960 x 540 and a scale of 2.
    if (!camera) return {Vector3(pixels / 2), {}, factor, pixels / factor};
    const Transform& eye = camera->GetTransform();
    // Half of what the camera sees from top to bottom at the plane's distance, in world units.
    // With an orthographic size of 5, 1080 pixels and factor 2, the canvas is 540 units high and
    // each is 10 / 1080 * 2 of the world, which makes 10 again.
    float halfHeight = camera->IsOrthographic()
                           ? camera->OrthographicSize()
                           : _planeDistance * std::tan(camera->FieldOfView() * DegreesToRadians / 2);
    return {eye.Position() + eye.Forward() * _planeDistance, eye.Rotation(),
            2 * halfHeight / std::max(pixels.y, 1.0f) * factor, pixels / factor};
}

void Canvas::FillView() {
    if (_mode == Mode::World || Above()) return;
    View view = FindView();
    RectTransform& rect = GetRect();
    // The version is compared too, so that the rectangle is put back when something else has moved
    // it.
    if (view == _view && rect.Version() == _viewVersion) return;
    rect.SetAnchorMin({0.5f, 0.5f});
    rect.SetAnchorMax({0.5f, 0.5f});
    rect.SetPivot({0.5f, 0.5f});
    rect.SetSizeDelta(view.size);
    rect.SetPosition(view.position);
    rect.SetRotation(view.rotation);
    // The scale of the parents is divided out, as the view is measured in the world: below a
    // parent of scale 2 the local scale is halved. A parent of scale zero can't be made up for,
    // and is left out.
    float outer = GetObject().Parent() ? GetObject().Parent()->GetTransform().LossyScale().x : 1;
    float scale = outer != 0 ? view.scale / outer : view.scale;
    rect.SetLocalScale({scale, scale, scale});
    _view = view;
    // Read after the setters, which change the version themselves; an earlier one would never
    // match in the next call.
    _viewVersion = rect.Version();
}

// The way through a point of the screen. It begins near the canvas: the cameras of the interface see so far back that a
// ray from there would miss by whole units.
static Ray RayThrough(const Canvas* canvas, Vector2 screen) {
    Ref<Camera> camera = canvas ? canvas->GetCamera() : Camera::Main();
    // Fits FindView, where a canvas without a camera has pixels as its world coordinates.
    if (!camera) return {{screen.x, screen.y, -1}, {0, 0, 1}};
    if (!canvas || canvas->Outermost().GetMode() == Canvas::Mode::World) return camera->ScreenRay(screen);
    Vector3 place = camera->ScreenToWorld({screen.x, screen.y, canvas->Outermost().PlaneDistance()});
    const Transform& eye = camera->GetTransform();
    return {place, camera->IsOrthographic() ? eye.Forward() : (place - eye.Position()).Normalized()};
}

std::optional<Vector2> Canvas::ScreenToLocal(const RectTransform& rect, Vector2 screen) {
    Ray ray = RayThrough(Of(rect.GetObject()).Get(), screen);
    Matrix4 toLocal = rect.WorldToLocal();
    Vector3 origin = toLocal.Point(ray.origin), direction = toLocal.Direction(ray.direction);
    // Nearly parallel to the plane. The limit is relative to the length, so that the scale of the
    // rectangle doesn't matter.
    if (std::abs(direction.z) < 1e-6f * direction.Length()) return std::nullopt;
    // Goes along the ray to z = 0: from z = -4 with a direction of z = 2 that is two steps ahead.
    // Steps backwards count as well, as a ray that begins near the canvas may start just behind
    // it.
    return (origin - direction * (origin.z / direction.z)).XY();
}

Vector2 Canvas::WorldToScreen(const RectTransform& rect, Vector3 world) {
    Ref<Canvas> canvas = Of(rect.GetObject());
    Ref<Camera> camera = canvas ? canvas->GetCamera() : Camera::Main();
    return camera ? camera->WorldToScreen(world).XY() : world.XY();
}

// It begins where it meets the canvas, because far away coordinates are coarse.
std::optional<Ray> Canvas::LocalRay(Vector2 screen) const {
    std::optional<Vector2> place = ScreenToLocal(GetRect(), screen);
    if (!place) return std::nullopt;
    return Ray{*place, GetRect().WorldToLocal().Direction(RayThrough(this, screen).direction).Normalized()};
}

std::vector<Ref<SceneObject>> Canvas::HitTest(Vector2 screen) {
    LayOutAll();
    TouchFinder finder(screen);
    const std::vector<Camera*>& cameras = Camera::All();
    // Both lists are walked from their ends, because what is drawn last lies on top and must be
    // found first.
    for (size_t i = cameras.size(); i-- > 0;) {
        if (cameras[i]->Target()) continue; // not on the screen
        const std::vector<IDrawable*>& drawn = Drawing::Sorted(*cameras[i]);
        for (size_t j = drawn.size(); j-- > 0;)
            if (auto* canvas = dynamic_cast<Canvas*>(drawn[j]); canvas && canvas->GetCamera().Get() == cameras[i])
                finder.Search(*canvas);
    }
    return finder.TakeHits();
}

void Canvas::LayOut() {
    // The view comes before the layouts, which share out the size it sets.
    FillView();
    Layouts::Refresh(GetObject());
}

void Canvas::LayOutAll() {
    for (Canvas* canvas : Enabled())
        if (!canvas->Above()) Errors::Guard("a layout", [&] { canvas->LayOut(); });
}

void Canvas::Refresh() {
    // A nested canvas can't be painted alone: its opacity, clip and masks come down from above.
    Canvas& outermost = Outermost();
    outermost.LayOut();
    outermost.Paint({});
}

void Canvas::RefreshAll() {
    float pixelsPerUnit = 0;
    for (Canvas* canvas : Enabled())
        if (!canvas->Above() && canvas->_mode == Mode::Camera)
            pixelsPerUnit = std::max(pixelsPerUnit, canvas->ScaleFactor());
    // Of scales 1 and 2.5 the texts get 2.5. When no outermost canvas follows a camera, the last
    // setting stays.
    if (pixelsPerUnit > 0) TextSetting::SetPixelsPerUnit(pixelsPerUnit);
    LayOutAll(); // it may move the content of scroll views, and those who hear that may change everything again
    ScrollView::ReportMoves();
    // Refresh lays out once more, which takes in what the listeners of ReportMoves have changed.
    for (Canvas* canvas : Enabled())
        if (!canvas->Above()) Errors::Guard("a canvas", [&] { canvas->Refresh(); });
}

bool Canvas::IsDrawnByParent() const { return !_overridesSorting && Above(); }

bool Canvas::IsSeenBy(const Camera& camera) const {
    // Its batches come with those of the parent, and would be drawn twice.
    if (IsDrawnByParent()) return false;
    if (Outermost()._mode == Mode::World) return camera.SeesLayer(GetObject().Layer());
    return GetCamera().Get() == &camera;
}

float Canvas::Distance(const Camera& camera) const { return 0; }

// Texts stand on whole pixels, and lose their sharpness when the canvas moves by a part of one.
uint32_t Canvas::PartOfPixel() const {
    const Canvas& outermost = Outermost();
    if (&outermost == this || outermost._mode != Mode::Camera) return 0;
    // The corner of the outermost canvas in pixels, seen from this one. Only the fraction counts,
    // in sixteenths: 3.5 gives 8, -0.25 gives 12, and 0.99 rounds up to 16, which wraps to 0.
    // Moves by whole pixels therefore cause no repaint.
    Vector2 corner = GetRect().ToLocal(outermost.GetRect().WorldCorners()[0]).XY() * outermost.ScaleFactor();
    auto sixteenths = [](float place) {
        return static_cast<uint32_t>(std::lround((place - std::floor(place)) * 16)) % 16;
    };
    return sixteenths(corner.x) + 16 * sixteenths(corner.y);
}

// What of the tree this canvas itself shows: not what changes within canvases below it, but where they are.
uint32_t Canvas::PaintKey() const {
    Vector2 size = GetRect().Size(); // may follow from the parent, which doesn't count as a change of this object
    uint32_t key =
        GetObject().ChangeCount() + 31 * std::bit_cast<uint32_t>(size.x) + 37 * std::bit_cast<uint32_t>(size.y);
    key += 41 * PartOfPixel();
    for (const Ref<Canvas>& canvas : _below)
        if (canvas) key += 31 * canvas->GetRect().Version() - canvas->GetObject().ChangeCount();
    return key;
}

void Canvas::Paint(const Surroundings& around) {
    if (_isPainted && around == _surroundings && _paintKey == PaintKey() && _glyphVersion == TextSetting::Version()) {
        // Canvases below may have changed on their own, so they are asked even when this one stays
        // as it is. What was handed down to them last time still holds.
        for (const Ref<Canvas>& canvas : _below)
            if (canvas) canvas->Paint(canvas->_surroundings);
        return;
    }
    _isPainted = true;
    _surroundings = around;
    CanvasPainter(*this).Run();
    // Taken after the run, which fills _below anew, and the key depends on that list.
    _paintKey = PaintKey();
    _glyphVersion = TextSetting::Version();
}

size_t Canvas::CountDrawCalls() const { return _batches.size(); }

void Canvas::Draw(GraphicsDevice& device, const Camera& camera) {
    Refresh(); // a picture may be taken in the middle of a frame
    DrawBatches(device);
}

void Canvas::DrawBatches(GraphicsDevice& device) {
    const Matrix4 transform = GetRect().LocalToWorld();
    for (const CanvasBatch& batch : _batches) {
        // A nested canvas is drawn in the middle of this one's batches, with its own geometry and
        // transform, so that the order of the tree holds.
        if (batch.canvas)
            batch.canvas->DrawBatches(device);
        else
            batch.Draw(device, _geometry, transform);
    }
}
