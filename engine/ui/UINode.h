#pragma once

#include "engine/scene/SceneObject.h"

class Canvas;
class CanvasGroup;
class ContentFitter;
class Graphic;
class LayoutElement;
class LayoutGroup;
class Mask;
class RectMask;
class Shadow;

// The active components of an object that the interface itself knows, found in one go: canvases and layouts walk whole
// trees, and a search for each type would cost more than everything else they do.
struct UINode {
    explicit UINode(const SceneObject& object);

    Canvas* canvas = nullptr;
    CanvasGroup* group = nullptr;
    Graphic* graphic = nullptr;
    Mask* mask = nullptr;
    RectMask* rectMask = nullptr;
    Shadow* shadow = nullptr; // the first one
    LayoutGroup* layout = nullptr;
    LayoutElement* element = nullptr;
    ContentFitter* fitter = nullptr;
};
