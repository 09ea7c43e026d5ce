#pragma once

#include "engine/core/Describe.h"
#include "engine/core/Vector.h"
#include "engine/render/Texture.h"

#include <map>
#include <string>
#include <string_view>

// How a surface is drawn: a shader by name and its values by name. Setting one that the shader doesn't know does
// nothing. "_Color" tints everything; "_MainTex" stands in for the one of the sprite or mesh. The shaders are
// "Plain", "Lit", which gives 3D objects their shade, "Glow", which adds light to what lies behind, and "Toon", which
// is for skinned meshes.
class Material : public Asset {
public:
    RECORD(Material)
    explicit Material(std::string shader = "Plain") : _shader(std::move(shader)) {}

    const std::string& Shader() const { return _shader; }
    // A blended 3D surface is drawn after the solid ones and hides nothing.
    bool IsBlended() const { return _isBlended; }
    void SetBlended(bool isBlended) { _isBlended = isBlended; }
    bool IsDoubleSided() const { return _isDoubleSided; }
    void SetDoubleSided(bool isDoubleSided) { _isDoubleSided = isDoubleSided; }

    Color GetColor(std::string_view name = "_Color") const; // white when it isn't set
    void SetColor(std::string_view name, Color color);
    Shared<Texture> GetTexture(std::string_view name = "_MainTex") const;
    void SetTexture(std::string_view name, Shared<Texture> texture);
    float GetFloat(std::string_view name) const; // 0 when it isn't set
    void SetFloat(std::string_view name, float value);

    template <class T> using Values = std::map<std::string, T, std::less<>>;
    const Values<Shared<Texture>>& Textures() const { return _textures; }
    const Values<float>& Floats() const { return _floats; }

private:
    friend class Renderer;
    std::string _shader;
    bool _isBlended = false, _isDoubleSided = true;
    Values<Color> _colors;
    Values<Shared<Texture>> _textures;
    Values<float> _floats;
    Ref<Object> _owner; // the only renderer that uses it, if any
};
