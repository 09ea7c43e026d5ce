/*
 * Tells Content how to get models, and what is made from them, out of .glb files. Whole files go
 * through the Read functions, while meshes and textures inside a file go through FindPart, which
 * loads the model and looks in it by name. The registration runs while static variables are
 * initialised.
 */
#include "engine/model/Model.h"

#include "engine/content/Content.h"
#include "engine/model/ClipReader.h"
#include "engine/model/ModelReader.h"
#include "engine/model/ModelTemplate.h"

// Gives the first of several nodes with that name. The pointer holds until the list of nodes
// changes.
const Model::Node* Model::FindNode(std::string_view name) const {
    auto found = std::ranges::find(nodes, name, &Node::name);
    return found == nodes.end() ? nullptr : &*found;
}

namespace {

Shared<Asset> ReadModel(const std::string& bytes, const std::string& path) { return ModelReader(bytes, path).Read(); }
Shared<Asset> ReadClip(const std::string& bytes, const std::string& path) { return ClipReader(bytes, path).Read(); }

// With the very meshes and textures that are found by name, wherever the file can be found by its path.
Shared<Asset> ReadTemplate(const std::string& bytes, const std::string& path) {
    Shared<Model> model = Content::Load<Model>(path);
    // A model read here on the spot lives until Make returns.
    return ModelTemplate::Make(model ? *model : *ModelReader(bytes, path).Read(), path);
}

template <class T> Shared<Asset> FindPart(ContentPackage& package, std::string_view path) {
    // The last slash divides file from part: "props/shed.glb/Door" is "Door" in "props/shed.glb".
    // A name that contains a slash can't be found this way.
    size_t slash = path.rfind('/');
    Shared<Model> model = slash == path.npos ? nullptr : Content::LoadFrom<Model>(package, path.substr(0, slash));
    if (!model) return nullptr;
    std::string_view name = path.substr(slash + 1);
    if constexpr (std::same_as<T, Texture>) {
        auto found = model->textures.find(name);
        return found == model->textures.end() ? nullptr : found->second;
    } else if (const Model::Node* node = model->FindNode(name); !node) {
        return nullptr;
    } else if constexpr (std::same_as<T, Mesh>) {
        return node->mesh;
    } else {
        return node->skinnedMesh;
    }
}

// It returns a value so that initialising a variable can call it.
bool RegisterAll() {
    Content::RegisterLoader(typeid(Model), {".glb"}, ReadModel);
    Content::RegisterLoader(typeid(Mesh), {}, nullptr, FindPart<Mesh>);
    Content::RegisterLoader(typeid(SkinnedMesh), {}, nullptr, FindPart<SkinnedMesh>);
    Content::RegisterSecondLoader(typeid(Texture), {}, nullptr, FindPart<Texture>);
    Content::RegisterSecondLoader(typeid(ObjectTemplate), {".glb"}, ReadTemplate);
    return Content::RegisterSecondLoader(typeid(AnimationClip), {".glb", ".anim"}, ReadClip);
}

[[maybe_unused]] const bool isRegistered = RegisterAll();

} // namespace
