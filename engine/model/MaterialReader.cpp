/*
 * Turns the materials of a .glb into the engine's own, with the textures they name. A request goes
 * from MaterialAt through Read to TextureAt and ImageAt, and two maps keep what was made, so that
 * asking again gives the same object. ModelReader relies on that when it compares materials by
 * pointer.
 */
#include "engine/model/MaterialReader.h"

#include "engine/render/ShaderProgram.h"

Shared<Material> MaterialReader::MaterialAt(int place, const std::string& usualShader) {
    // The usual shader is part of the key because a material that names none becomes a different
    // one for "Lit" than for "Toon".
    Shared<Material>& material = _materials[{place, usualShader}];
    if (material) return material;
    if (place < 0) return material = std::make_shared<Material>(usualShader);
    return material = Read(_file.At(_file.Lists().materials, place, "material"), usualShader);
}

Shared<Material> MaterialReader::Read(const tinygltf::Material& source, const std::string& usualShader) {
    std::string shader = GltfFile::Extra(source.extras, "shader");
    if (shader.empty()) shader = usualShader;
    if (!ShaderProgram::Exists(shader)) _file.Fail("there is no shader \"" + shader + "\"");
    auto material = std::make_shared<Material>(shader);
    material->SetBlended(source.alphaMode == "BLEND");
    material->SetDoubleSided(source.doubleSided);

    const tinygltf::PbrMetallicRoughness& surface = source.pbrMetallicRoughness;
    // At fails on a factor with fewer than four numbers, and Clamp01 brings 1.5 down to 1.
    auto channel = [&](int i) { return Clamp01(_file.Finite(_file.At(surface.baseColorFactor, i, "colour channel"))); };
    material->SetColor("_Color", {channel(0), channel(1), channel(2), channel(3)});
    if (surface.baseColorTexture.index >= 0)
        material->SetTexture("_MainTex", TextureAt(surface.baseColorTexture.index));
    // An extra that is a number sets the float of that name, and one with an index sets the
    // texture. The shader's name is a text, so it passes by.
    for (const std::string& name : source.extras.Keys()) {
        const tinygltf::Value& value = source.extras.Get(name);
        if (value.IsNumber()) material->SetFloat(name, _file.Finite(value.GetNumberAsDouble()));
        if (value.Has("index")) material->SetTexture(name, TextureAt(value.Get("index").Get<int>()));
    }
    return material;
}

Shared<Texture> MaterialReader::TextureAt(int place) {
    const tinygltf::Model& lists = _file.Lists();
    const tinygltf::Texture& source = _file.At(lists.textures, place, "texture");
    Shared<Texture> texture = ImageAt(source.source);
    texture->SetRepeated(source.sampler < 0 || _file.At(lists.samplers, source.sampler, "sampler").wrapS !=
                                                   TINYGLTF_TEXTURE_WRAP_CLAMP_TO_EDGE);
    return texture;
}

Shared<Texture> MaterialReader::ImageAt(int place) {
    Shared<Texture>& texture = _images[place];
    if (texture) return texture;
    std::string_view bytes = _file.View(_file.At(_file.Lists().images, place, "image").bufferView);
    try {
        texture = Texture::Read(bytes);
    } catch (const std::exception& error) {
        _file.Fail(error.what());
    }
    // What counts is the decoded size, however small the packed image was. The cast comes first so
    // that the product isn't computed in int.
    _file.Spend(static_cast<size_t>(texture->Width()) * texture->Height() * sizeof(Color32));
    texture->MarkAsSheet();
    return texture;
}
