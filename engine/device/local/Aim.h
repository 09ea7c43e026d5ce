#pragma once

#include "engine/core/Vector.h"
#include "engine/scene/SceneObject.h"

// Where a finger has to go to touch an object. For whoever plays without seeing the screen: keys, and scripts.
//
//     for (const Ref<SceneObject>& key : Aim::FindActive("Pads/Left"))
//         if (Aim aim = Aim::At(*key); aim.IsFree()) Input::Feed({.kind = TouchDown, .position = aim.place});
struct Aim {
    Vector2 place;        // in pixels of the screen
    std::string obstacle; // why a touch there doesn't reach the object: "is covered by Shade"

    bool IsFree() const { return obstacle.empty(); }

    // A finger may land beside the middle of a widget, by such a part of its size.
    static Aim At(SceneObject& object, Vector2 aside = {});
    // In the order of the tree. As in templates, a path may leave out objects in between. An empty one gives all.
    static std::vector<Ref<SceneObject>> FindActive(std::string_view path);
};
