/*
 * Keeps a material's values in one map for each type, and reads and writes them by name through
 * two shared templates.
 */
#include "engine/render/Material.h"

#include "engine/content/Content.h"
#include "engine/scene/TemplateReader.h"

DESCRIBE_ASSET(Material, (_shader, Key("shader")), (_colors, Key("colors")), (_textures, Key("textures")),
               (_floats, Key("floats")), (_isBlended, Key("blended")), (_isDoubleSided, Key("doubleSided")))

template <class T> static T Find(const Material::Values<T>& values, std::string_view name) {
    // The maps compare with std::less<>, so a string_view is looked up without building a string.
    auto found = values.find(name);
    // A missing name gives T(): white for a colour, null for a texture, 0 for a number.
    return found == values.end() ? T() : found->second;
}

template <class T> static void Set(Material::Values<T>& values, std::string_view name, T value) {
    auto found = values.find(name);
    // Only a new name costs a string for its key.
    if (found == values.end())
        values.emplace(name, std::move(value));
    else
        found->second = std::move(value);
}

Color Material::GetColor(std::string_view name) const { return Find(_colors, name); }
void Material::SetColor(std::string_view name, Color color) { Set(_colors, name, color); }
Shared<Texture> Material::GetTexture(std::string_view name) const { return Find(_textures, name); }
void Material::SetTexture(std::string_view name, Shared<Texture> texture) { Set(_textures, name, std::move(texture)); }
float Material::GetFloat(std::string_view name) const { return Find(_floats, name); }
void Material::SetFloat(std::string_view name, float value) { Set(_floats, name, value); }
