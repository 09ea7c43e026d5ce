#pragma once

#include "engine/scene/SceneObject.h"

// Bones are plain objects, known by their names.
namespace Bones {

// Everything below the object, the highest first.
std::vector<SceneObject*> Below(const SceneObject& root);
// The highest with that name: a figure's own bone comes before the copy in a part that it wears.
SceneObject* Find(const SceneObject& root, std::string_view name);

} // namespace Bones
