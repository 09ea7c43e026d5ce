#pragma once

#include "engine/core/Vector.h"
#include "engine/render/Texture.h"

#include <map>
#include <string>
#include <string_view>

// How a surface is drawn: a shader by name and its values by name. Setting one that the shader doesn't know does
// nothing. "Color" tints everything; "MainTexture" stands in for the one of the sprite or mesh.
class Material : public Asset {
public:
    explicit Material(std::string shader = "Plain") : _shader(std::move(shader)) {}

    const std::string& Shader() const { return _shader; }
    Color GetColor(std::string_view name = "Color") const; // white when it isn't set
    void SetColor(std::string_view name, Color color);
    Shared<Texture> GetTexture(std::string_view name = "MainTexture") const;
    void SetTexture(std::string_view name, Shared<Texture> texture);
    float GetFloat(std::string_view name) const; // 0 when it isn't set
    void SetFloat(std::string_view name, float value);

    const std::map<std::string, Color, std::less<>>& Colors() const { return _colors; }
    const std::map<std::string, Shared<Texture>, std::less<>>& Textures() const { return _textures; }
    const std::map<std::string, float, std::less<>>& Floats() const { return _floats; }

private:
    std::string _shader;
    std::map<std::string, Color, std::less<>> _colors;
    std::map<std::string, Shared<Texture>, std::less<>> _textures;
    std::map<std::string, float, std::less<>> _floats;
};
