#pragma once

#include "engine/core/Vector.h"

#include <tiny_gltf.h>

// A .glb that may be damaged or hostile. Whatever is asked of it here has been tested, and is in the engine's axes; all
// that is wrong with it is an error that names the file. It opens no other file.
class GltfFile {
public:
    GltfFile(std::string_view bytes, std::string path);

    const tinygltf::Model& Lists() const { return _model; } // untested: take from them with At
    const std::string& Path() const { return _path; }
    [[noreturn]] void Fail(const std::string& what) const;

    template <class T> const T& At(const std::vector<T>& list, int place, const char* what) const {
        if (place < 0 || place >= std::ssize(list))
            Fail("there is no " + std::string(what) + " " + std::to_string(place));
        return list[place];
    }

    std::string_view View(int place) const;
    // Of each element in turn; all are finite.
    std::vector<float> Numbers(int accessor, int width);
    int Width(int accessor) const;
    std::vector<Vector3> Vectors(int accessor);
    std::vector<Quaternion> Rotations(int accessor);
    std::vector<Matrix4> Matrices(int accessor);
    // A small file can name the same data again and again: all that is made of it counts against one allowance.
    void Spend(size_t bytes);

    struct Place {
        Vector3 position;
        Quaternion rotation;
        Vector3 scale{1, 1, 1};
    };
    Place PlaceOf(const tinygltf::Node& node) const;
    std::string NameOf(int node) const;
    float Finite(double number) const;

    static std::string Extra(const tinygltf::Value& extras, const std::string& name); // empty unless it is a text

private:
    void CheckFrame(std::string_view bytes) const;
    void CheckJson(std::string_view json) const;

    std::string _path;
    tinygltf::Model _model;
    size_t _allowance = 256 << 20;
};
