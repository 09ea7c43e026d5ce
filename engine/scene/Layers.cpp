/*
 * Reads the layer names from XML once, on first use, and translates between names, places in the
 * lists and mask bits. The parse and format functions are registered as value types, so that
 * described fields can hold layers by name. Place 0 doubles as the answer for unknown names, which
 * is why the parsers compare the name at the found place with the text.
 */
#include "engine/scene/Layers.h"

#include "engine/content/Content.h"

#include <pugixml.hpp>

namespace {

struct LayerNames {
    std::vector<std::string> objects, sorting;

    LayerNames() {
        pugi::xml_document file;
        std::string text = Content::ReadBytes("Engine/Layers.xml");
        file.load_buffer(text.data(), text.size());
        for (pugi::xml_node node : file.document_element().children("Layer"))
            objects.push_back(node.attribute("name").value());
        for (pugi::xml_node node : file.document_element().children("Sorting"))
            sorting.push_back(node.attribute("name").value());
        // Neither list may stay empty, since Place and Layers::Name fall back to entry 0.
        if (objects.empty()) objects.push_back("Default");
        if (sorting.empty()) sorting.push_back("Default");
    }
};

const LayerNames& Names() {
    static const LayerNames names;
    return names;
}

int Place(const std::vector<std::string>& names, std::string_view name) {
    auto found = std::find(names.begin(), names.end(), name);
    return found == names.end() ? 0 : static_cast<int>(found - names.begin());
}

} // namespace

int Layers::Index(std::string_view name) { return Place(Names().objects, name); }
const std::string& Layers::Name(int layer) {
    const std::vector<std::string>& names = Names().objects;
    return names[layer >= 0 && layer < static_cast<int>(names.size()) ? layer : 0];
}
const std::vector<std::string>& Layers::SortingLayers() { return Names().sorting; }
int Layers::SortingLayerId(std::string_view name) { return Place(Names().sorting, name); }

// An unknown name leaves id at 0 and returns false; the comparison tells it from the real first
// layer.
static bool ParseSortingLayer(std::string_view text, void* value) {
    int id = Layers::SortingLayerId(text);
    static_cast<SortingLayer*>(value)->id = id;
    return Layers::SortingLayers()[id] == text;
}

static std::string FormatSortingLayer(const void* value) {
    return Layers::SortingLayers().at(static_cast<const SortingLayer*>(value)->id);
}

// With "UI" at place 5, "Default UI" becomes 1 | 32 = 33. Repeated spaces are skipped and an empty
// text gives 0, no layers. On an unknown name the mask keeps its old value.
static bool ParseLayerMask(std::string_view text, void* value) {
    uint32_t bits = 0;
    while (!text.empty()) {
        std::string_view name = text.substr(0, text.find(' '));
        text.remove_prefix(std::min(name.size() + 1, text.size()));
        if (name.empty()) continue;
        int layer = Layers::Index(name);
        if (Layers::Name(layer) != name) return false;
        bits |= 1u << layer;
    }
    static_cast<LayerMask*>(value)->bits = bits;
    return true;
}

// Writes only bits that have a listed layer, so the default of all ones becomes the names of the
// whole list.
static std::string FormatLayerMask(const void* value) {
    std::string text;
    for (int layer = 0; layer < static_cast<int>(Names().objects.size()); ++layer)
        if (static_cast<const LayerMask*>(value)->bits >> layer & 1)
            text += (text.empty() ? "" : " ") + Layers::Name(layer);
    return text;
}

template <> const TypeInfo& TypeOf<SortingLayer>() {
    static const TypeInfo type =
        Describing::MakeValueType<SortingLayer>("SortingLayer", ParseSortingLayer, FormatSortingLayer);
    return type;
}

template <> const TypeInfo& TypeOf<LayerMask>() {
    static const TypeInfo type = Describing::MakeValueType<LayerMask>("LayerMask", ParseLayerMask, FormatLayerMask);
    return type;
}
