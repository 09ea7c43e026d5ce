#pragma once

#include "engine/render/Image.h"
#include "engine/scene/SceneObject.h"
#include "tools/art/preview/Shot.h"

// Takes pictures of templates with the real engine, and lays them side by side.
class Studio {
public:
    // Templates, joined by "+": the first wears the others if it has a rig. "Sparkle@HeadTop" hangs one on an object.
    void Take(const std::string& subject, const Shot& shot);
    void Save(const std::string& file, int columns); // and begins a new picture

private:
    static SceneObject& Build(const std::string& subject, const Shot& shot);
    static void Play(SceneObject& subject, const Shot& shot);
    static SceneObject& AddCamera(const Shot& shot);

    std::vector<ImageData> _cells;
    std::vector<Ref<SceneObject>> _kept;
};
