/*
 * Copies what canvases showed last into objects of their own, which redraw it with falling opacity
 * and then destroy themselves. Leave makes one object for each canvas that isn't drawn by its
 * parent, and Take fills it with parts. Update counts the time down, and Draw turns the rest into
 * an alpha. The canvas must still be enabled when this happens, since disabling it drops its
 * batches.
 */
#include "engine/ui/Afterimage.h"

#include "engine/core/Clock.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/CanvasPainter.h"

DESCRIBE(Afterimage)

// A piece of a canvas: its triangles, and where it stood.
struct Afterimage::Part {
    Matrix4 transform;
    std::shared_ptr<Geometry> geometry;
    CanvasBatch batch;
};

Afterimage::Afterimage() = default;
Afterimage::~Afterimage() = default;

void Afterimage::Leave(const SceneObject& object, float seconds) {
    if (!GraphicsDevice::Instance().IsRunning()) return; // nobody has seen it
    for (const Ref<Canvas>& canvas : object.GetComponentsInChildren<Canvas>()) {
        if (canvas->IsDrawnByParent() || canvas->_batches.empty()) continue;
        Ref<Afterimage> image = SceneObject::Create("Afterimage").AddComponent<Afterimage>();
        image->_camera = canvas->GetCamera();
        image->_sortingLayer = canvas->SortingLayerId();
        image->_sortingOrder = canvas->SortingOrder();
        image->_duration = image->_left = seconds;
        image->Take(*canvas);
    }
}

void Afterimage::Take(const Canvas& canvas) {
    auto geometry = std::make_shared<Geometry>();
    geometry->vertices = canvas._geometry.vertices;
    geometry->indices = canvas._geometry.indices;
    const Matrix4 transform = canvas.GetRect().LocalToWorld();
    for (const CanvasBatch& batch : canvas._batches) {
        // This batch only holds the place of a nested canvas, whose parts go in right here to keep
        // the drawing order.
        if (batch.canvas)
            Take(*batch.canvas);
        else
            _parts.push_back({transform, geometry, batch});
    }
}

void Afterimage::OnEnabled() { Drawing::Add(*this); }
void Afterimage::OnDisabled() { Drawing::Remove(*this); }

void Afterimage::Update() {
    _left -= Clock::UnscaledDeltaTime();
    if (_left <= 0) Destroy(GetObject());
}

void Afterimage::Draw(GraphicsDevice& device, const Camera&) {
    // With 0.03 of 0.12 seconds left the alpha is 0.25.
    const float alpha = std::clamp(_left / _duration, 0.0f, 1.0f);
    for (const Part& part : _parts) part.batch.Draw(device, *part.geometry, part.transform, alpha);
}
