#pragma once

#include "engine/scene/SceneObject.h"

#include <unordered_map>

// Copies a tree: described fields as they are now, references inside the tree pointing into the copy, all others
// unchanged. The copy belongs to no scene yet.
class ObjectCopier {
public:
    SceneObject& Copy(SceneObject& original);

private:
    SceneObject& CopyTree(SceneObject& original);
    void Retarget(const TypeInfo& type, void* value);

    std::unordered_map<const Object*, Object*> _copies;
    std::vector<Component*> _components;
};
