#pragma once

#include "engine/figure/SkinnedMesh.h"
#include "engine/render/Mesh.h"

// What a .glb holds, except for its clip. It is seldom asked for itself: its objects are an ObjectTemplate of the same
// path, and its meshes and textures are found below that, by name. docs/art.md describes the file.
class Model : public Asset {
public:
    static constexpr int NoParent = -1;

    struct Node {
        std::string name;
        int parent = NoParent;
        Vector3 position;
        Quaternion rotation;
        Vector3 scale;
        std::string components; // as in a template
        Shared<Mesh> mesh;
        Shared<SkinnedMesh> skinnedMesh;
    };

    std::vector<Node> nodes; // each after its parent
    std::map<std::string, Shared<Texture>, std::less<>> textures;

    const Node* FindNode(std::string_view name) const;
};
