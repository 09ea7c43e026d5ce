#pragma once

#include "engine/core/Vector.h"
#include "engine/scene/SceneObject.h"

class Canvas;
class Graphic;
class Selectable;
class TextLabel;

// What is wrong with a screen at rest, as far as that can be told without eyes: each fault with its place.
class ScreenFaults {
public:
    explicit ScreenFaults(const std::vector<Ref<SceneObject>>& roots);

    const std::vector<std::string>& Found() const { return _found; }

private:
    // What the objects above leave of one. Rectangles are in pixels of the screen.
    struct View {
        const SceneObject* root;
        Rect area;
        float alpha = 1;
        const SceneObject* surface = nullptr; // the nearest one on which texts are written
        Rect surfaceArea;
    };
    struct Writing {
        const SceneObject* root;
        const Canvas* sign;
        const SceneObject* object;
        std::string text;
        Rect ink;
    };

    void Check(const SceneObject& object, View view);
    void CheckCamera(const SceneObject& object);
    void CheckText(const TextLabel& label, const View& view);
    void CheckPicture(const Graphic& graphic);
    void CheckTouch(const Selectable& widget, Rect whole, const View& view);
    void CheckOverlaps();
    void Add(const SceneObject& object, const std::string& fault);

    std::vector<Writing> _writings;
    std::vector<std::string> _found;
};
