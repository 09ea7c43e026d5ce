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
        for (pugi::xml_node node : file.document_element().children("Layer")) objects.push_back(node.attribute("name").value());
        for (pugi::xml_node node : file.document_element().children("Sorting")) sorting.push_back(node.attribute("name").value());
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
