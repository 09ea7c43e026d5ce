#pragma once

#include "engine/render/Drawable.h"
#include "engine/scene/Component.h"

class Canvas;

// What a canvas showed last, on its way out: a window that is destroyed needn't vanish from one frame to the next.
//
//     Afterimage::Leave(window);
//     DestroyNow(window);
//
// It is only a picture. It takes no touches, and goes with the scene.
class Afterimage : public Component, public IDrawable {
    COMPONENT(Afterimage, Component)
public:
    // Of all canvases from this object downwards. It fades in real time, also while the game is paused.
    static void Leave(const SceneObject& object, float seconds = 0.12f);

    Afterimage();
    ~Afterimage() override;

    int SortingLayerId() const override { return _sortingLayer; }
    int SortingOrder() const override { return _sortingOrder; }
    DrawKind Kind() const override { return DrawKind::Canvas; }
    bool IsSeenBy(const Camera& camera) const override { return _camera.Get() == &camera; }
    float Distance(const Camera& camera) const override { return 0; }
    void Draw(GraphicsDevice& device, const Camera& camera) override;

protected:
    void OnEnabled() override;
    void OnDisabled() override;
    void Update() override;

private:
    struct Part;

    void Take(const Canvas& canvas); // with those that it draws itself

    std::vector<Part> _parts;
    Ref<Camera> _camera;
    int _sortingLayer = 0, _sortingOrder = 0;
    float _duration = 0, _left = 0; // seconds
};
