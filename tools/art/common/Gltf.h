#pragma once

#include "engine/core/Vector.h"

#include <array>
#include <map>
#include <optional>
#include <string>
#include <vector>

// What a glTF file holds, as far as the engine reads it; docs/art.md tells what it means there. Things name each other
// by their place in the lists of the File.
namespace Gltf {

constexpr int None = -1;

struct Image {
    std::string name, png;
    bool isRepeated = false;
};

struct Material {
    std::string name;
    std::string shader = "Toon";
    int image = None;
    Color color;            // of a toon material: the skin
    bool isBlended = false; // see-through: drawn last, hides nothing and has no outline
    bool isDoubleSided = false;
    std::map<std::string, float> floats; // "_USE_SKIN_COLOR"
    std::map<std::string, int> images;   // "_EyeTex", and one for each mood
};

struct Weights {
    std::array<int, 4> joints = {}; // places in the joints of the skin
    std::array<float, 4> weights = {1, 0, 0, 0};
};

struct Toon {
    float shade = 0; // how much earlier the light ends; from 1 on it is always dark, below 0 it is lit further round
    float gloss = 0, line = 1, rim = 1;
};

struct Primitive {
    std::vector<uint32_t> indices; // Cross(b - a, c - a) points out of each triangle
    int material = None;
    std::vector<std::string> hiddenBy, shownBy;
};

// Each list but the first is as long as that one, or empty. Texture places count from the upper left corner.
struct Mesh {
    std::vector<Vector3> positions, normals;
    std::vector<Vector2> uvs, lightMapUvs;
    std::vector<Color32> colors;
    std::vector<Weights> weights;
    std::vector<Toon> toon;
    std::vector<Primitive> primitives;
};

// The joints are unturned and unscaled where the mesh is bound to them.
struct Skin {
    std::vector<int> joints;     // nodes; the first is the root bone
    std::vector<Vector3> places; // of each, among the vertices of the mesh
};

struct Node {
    std::string name;
    int parent = None; // comes earlier in the list
    Vector3 position;
    Quaternion rotation;
    Vector3 scale{1, 1, 1};
    int mesh = None, skin = None;
    std::vector<std::string> shownBy; // of one of several skinned meshes with the same name: "M", "Fine"
    std::string components;           // as in a template, with the engine's axes and in metres
};

// Keys at equal distances from the start of the clip to its end; a single one holds all the time.
struct Channel {
    int node = None;
    std::vector<Quaternion> rotations;
    std::vector<Vector3> positions;
};

struct Clip {
    float length = 0;
    bool isLooping = false;
    std::vector<Channel> channels;
    std::string tracks; // as in a clip's file: <Item field="Rig.mood" keys="0: calm; 1.5: wink"/>
};

struct File {
    // How places and turns are given. The file itself always has metres and the axes of glTF.
    enum class Axes {
        Recipe, // those of glTF: a figure faces +z
        Engine  // z the other way
    };
    Axes axes = Axes::Recipe;
    float metresPerUnit = 0.01f;

    std::vector<Image> images;
    std::vector<Material> materials;
    std::vector<Mesh> meshes;
    std::vector<Skin> skins;
    std::vector<Node> nodes;
    std::optional<Clip> clip;
};

// The place that it gets in the list.
template <class T> int Add(std::vector<T>& list, T item) {
    list.push_back(std::move(item));
    return static_cast<int>(list.size()) - 1;
}

std::string Encode(const File& file); // the bytes of a .glb

} // namespace Gltf
