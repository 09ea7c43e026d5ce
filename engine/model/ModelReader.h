/*
 * Holds what is needed while one .glb is read: the file, the materials and meshes made so far, and
 * the nodes already visited.
 */
#pragma once

#include "engine/model/MaterialReader.h"
#include "engine/model/Model.h"

// Makes a model of the scene of a .glb.
class ModelReader {
public:
    ModelReader(std::string_view bytes, std::string path) : _file(bytes, std::move(path)) {}
    Shared<Model> Read();

private:
    void ReadNode(int place, int parent, int depth);
    bool IsToon(int mesh) const;
    Shared<Mesh> MeshAt(int place);
    void AddVariant(const tinygltf::Node& node, SkinnedMesh& mesh);
    std::vector<Matrix4> ReadBones(const tinygltf::Node& node, SkinnedMesh& mesh);

    GltfFile _file;
    // Keeps a reference to _file, so a copy of this reader would still use the file of the first.
    MaterialReader _materials{_file};
    Shared<Model> _model = std::make_shared<Model>();
    std::set<int> _seenNodes;
    std::map<int, Shared<Mesh>> _meshes;
};
