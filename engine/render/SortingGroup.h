#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/Layers.h"

// Puts everything below its object into one place among what is drawn: the group as a whole has this layer and order,
// and those of its parts only count among each other. So a note made of many sprites lies above or below another one,
// never between its parts. Groups may hold groups.
class SortingGroup : public Component {
    COMPONENT(SortingGroup, Component)
public:
    int SortingLayerId() const { return _sortingLayer.id; }
    void SetSortingLayerId(int id) { _sortingLayer.id = id; }
    int SortingOrder() const { return _sortingOrder; }
    void SetSortingOrder(int order) { _sortingOrder = order; }

    static const SortingGroup* Of(const SceneObject& object); // the nearest enabled one, from the object itself upwards
    static const SortingGroup* Above(const SortingGroup& group);
    static bool IsAny(); // whether one is enabled at all

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    SortingLayer _sortingLayer;
    int _sortingOrder = 0;
};
