#pragma once

#include "engine/core/Describe.h"

#include <string>
#include <string_view>
#include <vector>

// Object layers say which cameras and touches reach an object; sorting layers say what is drawn over what. Both are
// listed once, in "Engine/Layers.xml".
namespace Layers {

int Index(std::string_view name); // 0, "Default", for an unknown name
const std::string& Name(int layer);

// Drawn in this order. The id of a sorting layer is its place in the list.
const std::vector<std::string>& SortingLayers();
int SortingLayerId(std::string_view name); // 0 for an unknown name

} // namespace Layers

// As fields of components, which files set by name.
struct SortingLayer {
    int id = 0;
};
struct LayerMask { // "Default UI": a bit for each object layer
    uint32_t bits = ~0u;
};
template <> const TypeInfo& TypeOf<SortingLayer>();
template <> const TypeInfo& TypeOf<LayerMask>();
