/*
 * Lists the objects below a root level by level and searches that list by name, so a find meets
 * higher objects first.
 */
#include "engine/figure/Bones.h"

std::vector<SceneObject*> Bones::Below(const SceneObject& root) {
    std::vector<SceneObject*> all = root.Children();
    // The list grows while it is walked, hence an index: insert may move the elements and would
    // break an iterator.
    for (size_t i = 0; i < all.size(); ++i) {
        const std::vector<SceneObject*>& children = all[i]->Children();
        all.insert(all.end(), children.begin(), children.end());
    }
    return all;
}

SceneObject* Bones::Find(const SceneObject& root, std::string_view name) {
    std::vector<SceneObject*> all = Below(root);
    auto found = std::ranges::find(all, name, &SceneObject::Name);
    return found == all.end() ? nullptr : *found;
}
