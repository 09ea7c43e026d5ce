#pragma once

#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"

class Canvas;
struct UINode;

// Finds what a finger touches on canvases, topmost first.
class TouchFinder {
public:
    explicit TouchFinder(Vector2 screen) : _screen(screen) {}
    void Search(const Canvas& canvas);
    std::vector<Ref<SceneObject>> TakeHits() { return std::move(_hits); }

private:
    // The way through the screen in an object's own coordinates; it starts on the plane of the canvas.
    void Visit(const SceneObject& object, const UINode& node, const Ray& ray);
    bool IsReachable(const SceneObject& object) const;

    Vector2 _screen;
    std::vector<Ref<SceneObject>> _hits;
};
