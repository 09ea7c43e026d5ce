#pragma once

#include "tools/art/wardrobe/Part.h"

// Makes the glTF file of a part, or of a body with all its bones, anchors and colliders.
class PartModel {
public:
    explicit PartModel(const Part& part);
    const Gltf::File& File() const { return _file; }

    struct Anchor {
        std::string name, direction;
        Bone bone;
        Side side;
        Vector3 place;
    };
    // Where the decorations of such a costume sit.
    static std::vector<Anchor> AnchorsOf(const Costume& costume);

private:
    void AddFigure();
    int NodeOf(int bone);
    int AddBelow(int bone, const std::string& name, Vector3 place, std::string components = "");
    void AddColliders();
    void AddChain(const SpringChain& chain, size_t number);
    void ChooseJoints();
    void AddMaterials();
    void AddCut(const Cut& cut);
    Gltf::Mesh MeshOf(const Cut& cut) const;
    Gltf::Weights WeightsOf(const CutVertex& vertex) const;

    const Part& _part;
    Skeleton _skeleton;
    Gltf::File _file;
    int _top = Gltf::None;      // what the hips hang from
    std::map<int, int> _nodes;  // by joint
    std::map<int, int> _inSkin; // by joint, for those that are used
    std::vector<Vector3> _springPlaces;
    int _solid = Gltf::None, _shadow = Gltf::None;
};
