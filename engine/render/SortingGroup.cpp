/*
 * Keeps a map from each object to its enabled group and finds the group of an object by walking up
 * its parents. The map holds bare pointers, so OnDisabled has to run before either is gone.
 */
#include "engine/render/SortingGroup.h"

#include "engine/scene/SceneObject.h"

#include <unordered_map>

DESCRIBE(SortingGroup, (_sortingLayer, Key("sortingLayer")), (_sortingOrder, Key("sortingOrder")))

static std::unordered_map<const SceneObject*, const SortingGroup*> enabled;

void SortingGroup::OnEnabled() {
    Base::OnEnabled();
    enabled[&GetObject()] = this;
}

void SortingGroup::OnDisabled() {
    Base::OnDisabled();
    enabled.erase(&GetObject());
}

static const SortingGroup* FindFrom(const SceneObject* object) {
    for (; object; object = object->Parent())
        if (auto found = enabled.find(object); found != enabled.end()) return found->second;
    return nullptr;
}

const SortingGroup* SortingGroup::Of(const SceneObject& object) { return FindFrom(&object); }
// Starts at the parent, as the group's own object would lead back to the group.
const SortingGroup* SortingGroup::Above(const SortingGroup& group) { return FindFrom(group.GetObject().Parent()); }
bool SortingGroup::IsAny() { return !enabled.empty(); }
