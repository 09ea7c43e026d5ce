/*
 * Makes an object template from a model in two steps. Describe writes the nodes and their
 * components as XML, which TemplateReader turns into a tree of objects. Make then pairs objects
 * with nodes again and has Fill set what the text leaves out: transforms and meshes. The pairing
 * rests on order, so both steps must go through the nodes alike.
 */
#include "engine/model/ModelTemplate.h"

#include "engine/figure/SkinnedMeshRenderer.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/TemplateReader.h"

#include <filesystem>
#include <pugixml.hpp>
#include <sstream>

namespace {

void AddComponents(pugi::xml_node element, const Model::Node& node, const std::string& path) {
    // As a fragment, the text may have several elements side by side, or be empty.
    if (!element.append_buffer(node.components.data(), node.components.size(),
                               pugi::parse_default | pugi::parse_fragment))
        throw TemplateError(path + ": the components of \"" + node.name + "\" are no XML");
    // Fill takes the renderer for granted, so one is added unless the components already describe
    // it.
    if (node.mesh && !element.child("MeshRenderer")) element.append_child("MeshRenderer");
    if (node.skinnedMesh && !element.child("SkinnedMeshRenderer")) element.append_child("SkinnedMeshRenderer");
}

// The reader of templates knows how to make components and to bind their references.
std::string Describe(const Model& model, const std::string& path) {
    pugi::xml_document document;
    pugi::xml_node root = document.append_child("Object");
    root.append_attribute("name") = std::filesystem::path(path).stem().c_str();
    std::vector<pugi::xml_node> elements;
    for (const Model::Node& node : model.nodes) {
        // A parent's element is already there, because each node comes after its parent and the
        // elements have the same places as the nodes.
        elements.push_back((node.parent == Model::NoParent ? root : elements[node.parent]).append_child("Object"));
        elements.back().append_attribute("name") = node.name.c_str();
    }
    // After the nodes, so that objects among the components don't change their places.
    for (size_t i = 0; i < elements.size(); ++i) AddComponents(elements[i], model.nodes[i], path);
    std::ostringstream text;
    document.save(text, "", pugi::format_raw);
    return text.str();
}

void Fill(SceneObject& object, const Model::Node& node, const SceneObject& root) {
    object.GetTransform().SetLocalPosition(node.position);
    object.GetTransform().SetLocalRotation(node.rotation);
    object.GetTransform().SetLocalScale(node.scale);
    if (node.mesh) object.GetComponent<MeshRenderer>()->SetMesh(node.mesh);
    if (!node.skinnedMesh) return;
    Ref<SkinnedMeshRenderer> renderer = object.GetComponent<SkinnedMeshRenderer>();
    renderer->SetMesh(node.skinnedMesh);
    // The whole tree exists by now, so names can also refer to objects whose nodes come later.
    renderer->BindByName(root);
}

} // namespace

Shared<ObjectTemplate> ModelTemplate::Make(const Model& model, const std::string& path) {
    auto made = std::make_shared<ObjectTemplate>(TemplateReader(Describe(model, path), path).ReadTree());
    std::vector<SceneObject*> objects;
    // Counts the children of each object that have been paired. For A, its child B, and then C
    // beside A, A is child 0 of the root, B child 0 of A, and C child 1 of the root. Objects from
    // the components come after these and are left over.
    std::map<const SceneObject*, size_t> takenChildren;
    for (const Model::Node& node : model.nodes) {
        const SceneObject& parent = node.parent == Model::NoParent ? made->Root() : *objects[node.parent];
        objects.push_back(parent.Children().at(takenChildren[&parent]++));
        Fill(*objects.back(), node, made->Root());
    }
    return made;
}
