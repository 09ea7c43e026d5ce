/*
 * Keeps a sorted list of the enabled cameras and converts between the world, the view and pixels.
 * The conversions share ViewSize, the half extent of the view at a distance, and the pixel
 * rectangle that the viewport cuts out of the target or the screen. Begin hands target, viewport
 * and matrix to the device and clears before anything is drawn.
 */
#include "engine/render/Camera.h"

#include "engine/app/Screen.h"
#include "engine/render/Drawable.h"
#include "engine/render/GraphicsDevice.h"
#include "engine/scene/SceneObject.h"

DESCRIBE_ENUM(Camera::ClearKind, Nothing, Depth, Color)
DESCRIBE(Camera, (_isOrthographic, Key("isOrthographic")), (_orthographicSize, Key("orthographicSize")),
         (_fieldOfView, Key("fieldOfView")), (_near, Key("near")), (_far, Key("far")), (_depth, Key("depth")),
         (_layers, Key("layers")), (_clears, Key("clears")), (_background, Key("background")),
         (_viewport, Key("viewport")), (_target, Key("target")))

static std::vector<Camera*>& Enabled() {
    static std::vector<Camera*> cameras;
    return cameras;
}

static void SortByDepth() {
    // Stable, so that cameras of equal depth keep the order in which they stood.
    std::stable_sort(Enabled().begin(), Enabled().end(),
                     [](const Camera* a, const Camera* b) { return a->Depth() < b->Depth(); });
}

const std::vector<Camera*>& Camera::All() { return Enabled(); }

void Camera::OnEnabled() {
    Base::OnEnabled();
    Enabled().push_back(this);
    SortByDepth();
}

void Camera::OnDisabled() {
    Base::OnDisabled();
    std::erase(Enabled(), this);
}

void Camera::OnFieldsSet() {
    Base::OnFieldsSet();
    SortByDepth();
}

void Camera::SetDepth(int depth) {
    _depth = depth;
    SortByDepth();
}

Ref<Camera> Camera::Main() {
    for (Camera* camera : Enabled())
        if (camera->GetObject().Tag() == "MainCamera") return camera;
    return nullptr;
}

static Vector2 WholeSize(const RenderTexture* target) {
    return target ? Vector2(target->Width(), target->Height()) : Screen::Size();
}

Vector2 Camera::PixelSize() const { return WholeSize(_target.get()) * _viewport.Size(); }

float Camera::Aspect() const {
    Vector2 size = PixelSize();
    return size.y > 0 ? size.x / size.y : 1;
}

Vector2 Camera::ViewSize(float distance) const {
    // An orthographic view is equally large at any distance. With 60 degrees at distance 10 the
    // half height is 10 * tan(30 degrees), about 5.77, and with an aspect of 2 the half width is
    // about 11.5.
    float height = _isOrthographic ? _orthographicSize : distance * std::tan(_fieldOfView * DegreesToRadians / 2);
    return {height * Aspect(), height};
}

Matrix4 Camera::ViewProjection(float near, float far) const {
    Vector2 half = ViewSize(1);
    Matrix4 projection = _isOrthographic ? Matrix4::Orthographic(-half.x, half.x, -half.y, half.y, near, far)
                                         : Matrix4::Perspective(_fieldOfView, Aspect(), near, far);
    // The inverse of the camera's place takes the world into its view; scale 1 keeps the scale of
    // the object out of it.
    return projection * Matrix4::Transform(GetTransform().Position(), GetTransform().Rotation(), {1, 1, 1}).Inverse();
}

float Camera::Distance(Vector3 world) const { return Dot(world - GetTransform().Position(), GetTransform().Forward()); }

Vector3 Camera::WorldToScreen(Vector3 world) const {
    Vector3 seen = GetTransform().Rotation().Inverse() * (world - GetTransform().Position());
    Vector2 half = ViewSize(seen.z), size = PixelSize(), corner = _viewport.Position() * WholeSize(_target.get());
    // In perspective the view has no size at distance 0; the middle of the viewport is the answer
    // there instead of a division by zero.
    if (half.x == 0 || half.y == 0) return {corner.x + size.x / 2, corner.y + size.y / 2, seen.z};
    // With half.x 4 and a width of 800 pixels, seen.x 2 gives (0.5 + 1) / 2 * 800 = 600 pixels
    // from the corner.
    return {corner.x + (seen.x / half.x + 1) / 2 * size.x, corner.y + (seen.y / half.y + 1) / 2 * size.y, seen.z};
}

Vector3 Camera::ScreenToWorld(Vector3 screen) const {
    Vector2 half = ViewSize(screen.z), size = PixelSize(), corner = _viewport.Position() * WholeSize(_target.get());
    // Undoes WorldToScreen: 600 pixels doubled are 1200, 1200 / 800 - 1 is 0.5, and times 4 that
    // is 2 again.
    Vector2 place = (screen.XY() - corner) * 2;
    Vector3 seen{(place.x / size.x - 1) * half.x, (place.y / size.y - 1) * half.y, screen.z};
    return GetTransform().Position() + GetTransform().Rotation() * seen;
}

Ray Camera::ScreenRay(Vector2 screen) const {
    Vector3 near = ScreenToWorld({screen.x, screen.y, _near});
    if (_isOrthographic) return {near, GetTransform().Forward()};
    // In perspective the rays spread, so the direction comes from a second point of the same
    // pixel, one unit deeper.
    return {near, (ScreenToWorld({screen.x, screen.y, _near + 1}) - near).Normalized()};
}

void Camera::Begin(GraphicsDevice& device) const {
    device.BeginCamera(_target.get(), Screen::Size(), _viewport, ViewProjection());
    if (_clears == ClearKind::Color)
        device.Clear(_background);
    else if (_clears == ClearKind::Depth)
        device.ClearDepth();
}

void Camera::DrawNow() { Drawing::Draw(*this); }
