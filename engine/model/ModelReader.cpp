/*
 * Walks the node tree of a scene and makes a flat list of model nodes, each with its mesh. A node
 * without a skin or toon material gets a plain mesh from MeshAt, while the others get a skinned
 * mesh, to which AddVariant adds their geometry. Siblings with the same name and skinned meshes
 * are merged into one node with several variants. Vertices come from MeshReader and materials from
 * the shared MaterialReader.
 */
#include "engine/model/ModelReader.h"

#include "engine/model/MeshReader.h"

// Roots have depth 0, so a tree may have 65 levels. The limit also bounds the recursion of
// ReadNode.
static constexpr int MostNodes = 4000, DeepestNode = 64;

Shared<Model> ModelReader::Read() {
    const tinygltf::Model& lists = _file.Lists();
    if (lists.nodes.size() > MostNodes) _file.Fail("it has too many nodes");
    // The default scene is below 0 if the file names none, and the first is taken then.
    for (int root : _file.At(lists.scenes, std::max(lists.defaultScene, 0), "scene").nodes)
        ReadNode(root, Model::NoParent, 0);
    // Has to wait for the whole tree, since a later node can still add a variant to an earlier
    // node's mesh.
    for (const Model::Node& node : _model->nodes)
        if (node.skinnedMesh) node.skinnedMesh->MeasureReach();
    // Named images are read even if no material uses them. Of two with the same name, the first
    // keeps it.
    for (int i = 0; i < std::ssize(lists.images); ++i)
        if (!lists.images[i].name.empty()) _model->textures.emplace(lists.images[i].name, _materials.ImageAt(i));
    return _model;
}

void ModelReader::ReadNode(int place, int parent, int depth) {
    const tinygltf::Node& source = _file.At(_file.Lists().nodes, place, "node");
    // Catches a node with two parents as well as a cycle, which would otherwise be walked round
    // and round.
    if (!_seenNodes.insert(place).second) _file.Fail("\"" + _file.NameOf(place) + "\" lies in its tree twice");
    if (depth > DeepestNode) _file.Fail("its tree is too deep");
    auto [position, rotation, scale] = _file.PlaceOf(source);
    Model::Node node{
        _file.NameOf(place), parent, position, rotation, scale, GltfFile::Extra(source.extras, "components")};

    std::vector<Model::Node>& nodes = _model->nodes;
    auto own = nodes.end();
    if (source.mesh >= 0 && (source.skin >= 0 || IsToon(source.mesh))) {
        // Three siblings called "Body" with skins become one node with three variants. It keeps
        // the place of the first, and the first components that aren't empty.
        own = std::ranges::find_if(nodes, [&](const Model::Node& other) {
            return other.skinnedMesh && other.name == node.name && other.parent == parent;
        });
        node.skinnedMesh = own == nodes.end() ? std::make_shared<SkinnedMesh>() : own->skinnedMesh;
        AddVariant(source, *node.skinnedMesh);
    } else if (source.mesh >= 0) {
        node.mesh = MeshAt(source.mesh);
    }
    if (own == nodes.end())
        own = nodes.insert(own, std::move(node));
    else if (own->components.empty())
        own->components = node.components;
    // An index, not the iterator, because reading the children adds to the list and may move it.
    // Children of a later variant hang below the merged node.
    int ownPlace = static_cast<int>(own - nodes.begin());
    for (int child : source.children) ReadNode(child, ownPlace, depth + 1);
}

// It needs an outline then, and so the renderer of skinned meshes.
bool ModelReader::IsToon(int mesh) const {
    const tinygltf::Model& lists = _file.Lists();
    // One such primitive makes the whole mesh toon. A material that names no shader doesn't, and
    // becomes "Lit" in MeshAt.
    return std::ranges::any_of(
        _file.At(lists.meshes, mesh, "mesh").primitives, [&](const tinygltf::Primitive& primitive) {
            if (primitive.material < 0) return false;
            return GltfFile::Extra(_file.At(lists.materials, primitive.material, "material").extras, "shader") ==
                   "Toon";
        });
}

// Nodes that name the same mesh share one object, made for the first of them.
Shared<Mesh> ModelReader::MeshAt(int place) {
    Shared<Mesh>& mesh = _meshes[place];
    if (mesh) return mesh;
    MeshReader reader(_file, place, 0);
    mesh = std::make_shared<Mesh>();
    Geometry& geometry = mesh->geometry;
    for (const SkinVertex& vertex : reader.vertices) {
        geometry.vertices.push_back({vertex.position, vertex.uv, vertex.color});
        geometry.normals.push_back(vertex.normal);
    }
    geometry.lightMapUvs = std::move(reader.lightMapUvs);
    for (const auto& [source, indices] : reader.primitives) {
        // The range has to be noted before its indices are added, as it starts where the list ends
        // now: primitives of 300 and 60 indices give 0 to 299 and 300 to 359.
        mesh->ranges.push_back({static_cast<uint32_t>(geometry.indices.size()), static_cast<uint32_t>(indices.size()),
                                _materials.MaterialAt(source.material, "Lit")});
        geometry.indices.insert(geometry.indices.end(), indices.begin(), indices.end());
    }
    mesh->MeasureBounds();
    return mesh;
}

void ModelReader::AddVariant(const tinygltf::Node& node, SkinnedMesh& mesh) {
    // ReadBones also sets the mesh's bone names, and the reader below needs their number to check
    // the joints.
    SkinnedMesh::Variant variant{.shownBy = Tags(GltfFile::Extra(node.extras, "shownBy")),
                                 .toBones = ReadBones(node, mesh)};
    MeshReader reader(_file, node.mesh, mesh.boneNames.size());
    variant.vertices = std::move(reader.vertices);
    for (auto& [source, indices] : reader.primitives) {
        Shared<Material> material = _materials.MaterialAt(source.material, "Toon");
        // Variants share one list of materials, and a piece holds a place in it.
        auto known = std::ranges::find(mesh.materials, material);
        if (known == mesh.materials.end()) known = mesh.materials.insert(known, material);
        std::string hiddenBy = GltfFile::Extra(source.extras, "hiddenBy"),
                    shownBy = GltfFile::Extra(source.extras, "shownBy");
        // Counts a whole std::string for each character of the two texts, so 10 characters count
        // as 10 strings.
        _file.Spend(sizeof(SkinnedMesh::Piece) + (hiddenBy.size() + shownBy.size()) * sizeof(std::string));
        variant.pieces.push_back(
            {static_cast<int>(known - mesh.materials.begin()), std::move(indices), Tags(hiddenBy), Tags(shownBy)});
    }
    mesh.variants.push_back(std::move(variant));
}

std::vector<Matrix4> ModelReader::ReadBones(const tinygltf::Node& node, SkinnedMesh& mesh) {
    std::vector<std::string> names;
    // A toon mesh without a skin keeps this single matrix and has no bone names.
    std::vector<Matrix4> toBones(1);
    if (node.skin >= 0) {
        const tinygltf::Skin& skin = _file.At(_file.Lists().skins, node.skin, "skin");
        if (skin.joints.empty() || skin.joints.size() > SkinnedMesh::MostBones)
            _file.Fail("a skin has no joints, or too many");
        for (int joint : skin.joints) names.push_back(_file.NameOf(joint));
        toBones = skin.inverseBindMatrices < 0 ? std::vector<Matrix4>(names.size())
                                               : _file.Matrices(skin.inverseBindMatrices);
        if (toBones.size() != names.size()) _file.Fail("a skin hasn't a matrix for each joint");
    }
    // The bone names belong to the mesh, not to the variant, so later variants must list the same
    // joints in the same order. Their matrices may differ. The first has nothing to be compared
    // with.
    if (!mesh.variants.empty() && names != mesh.boneNames)
        _file.Fail("the variants of \"" + node.name + "\" differ in their joints");
    mesh.boneNames = std::move(names);
    return toBones;
}
