#pragma once

#include "engine/model/GltfFile.h"
#include "engine/render/Material.h"

// The materials and textures of a .glb, each made once.
class MaterialReader {
public:
    explicit MaterialReader(GltfFile& file) : _file(file) {}

    // Below 0: a white one. The usual shader counts where the material names none.
    Shared<Material> MaterialAt(int place, const std::string& usualShader);
    Shared<Texture> ImageAt(int place);

private:
    Shared<Material> Read(const tinygltf::Material& source, const std::string& usualShader);
    Shared<Texture> TextureAt(int place);

    GltfFile& _file;
    std::map<std::pair<int, std::string>, Shared<Material>> _materials;
    std::map<int, Shared<Texture>> _images;
};
