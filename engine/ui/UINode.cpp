/*
 * Sorts an object's active components into the typed fields of a node in a single pass. SetterOf
 * finds out once for each component type which field takes it and remembers the answer, so later
 * nodes cost a table lookup instead of casts. An object without a rectangle gives an empty node.
 */
#include "engine/ui/UINode.h"

#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/ContentFitter.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/LayoutElement.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Mask.h"
#include "engine/ui/RectMask.h"
#include "engine/ui/Shadow.h"

namespace {

// Puts a component into its place in the node.
using Setter = void (*)(UINode& node, Component& component);

template <auto Field> struct FieldOf;
template <class T, T* UINode::* Field> struct FieldOf<Field> {
    static void Set(UINode& node, Component& component) {
        // The first component of a kind keeps the field; later ones are passed over.
        if (!(node.*Field)) node.*Field = static_cast<T*>(&component);
    }
    static bool Takes(const Component& component) { return dynamic_cast<const T*>(&component); }
};

// Stops at the first field that takes the component, so the order of Fields decides for a type
// that fits two. A subclass goes with its base: Outline lands in shadow.
template <auto... Fields> Setter FindSetter(const Component& component) {
    Setter found = nullptr;
    ((FieldOf<Fields>::Takes(component) && (found = &FieldOf<Fields>::Set)) || ...);
    return found;
}

Setter SetterOf(const Component& component) {
    static std::unordered_map<const TypeInfo*, Setter> known;
    auto [place, isNew] = known.try_emplace(&component.GetType());
    // A type that fits no field is remembered too, as nullptr, and isn't tried again.
    if (isNew)
        place->second = FindSetter<&UINode::canvas, &UINode::group, &UINode::graphic, &UINode::mask, &UINode::rectMask,
                                   &UINode::shadow, &UINode::layout, &UINode::element, &UINode::fitter>(component);
    return place->second;
}

} // namespace

UINode::UINode(const SceneObject& object) {
    if (!object.HasRect()) return;
    for (Component* component : object.Components())
        if (component->IsActiveAndEnabled())
            if (Setter set = SetterOf(*component)) set(*this, *component);
}
