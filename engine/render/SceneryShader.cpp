/*
 * Chooses the cheapest variant of one shader for a draw state and supplies its source. All
 * variants share the same two texts; the name alone decides which branches are compiled in.
 */
#include "engine/render/SceneryShader.h"

#include "engine/render/GraphicsDevice.h"

namespace {

// In upper case each name is the macro that ShaderProgram defines, so these must match the #if
// lines below. A name that matches none gets the last branch, as plain "Scenery" does.
constexpr std::string_view Bare = "Scenery_Bare", Mapped = "Scenery_Mapped", Blended = "Scenery_Blended",
                           Glowing = "Scenery_Glowing";

constexpr const char* VertexSource = R"(
layout(location = 0) in vec3 position;
layout(location = 1) in vec2 textureplace;
layout(location = 2) in vec4 vertexcolor;
layout(location = 4) in vec2 mapplace;
uniform mat4 transform;
uniform vec4 tint;
uniform vec4 texturefit, mapfit; // scale and offset
out vec2 uv, mapuv;
out vec4 color;

void main() {
    gl_Position = transform * vec4(position, 1.0);
    uv = textureplace * texturefit.xy + texturefit.zw;
    mapuv = mapplace * mapfit.xy + mapfit.zw;
    color = vertexcolor * tint;
    color.rgb *= color.a;
#ifdef SCENERY_MAPPED
    color.rgb *= 4.0;
#endif
}
)";

// The light map holds square roots: 0.5 is squared to 0.25, and the factor 4 of the vertex shader
// makes that full brightness.
constexpr const char* FragmentSource = R"(
precision highp float;
in vec2 uv, mapuv;
in vec4 color;
uniform sampler2D picture, lightmap;
out vec4 result;

void main() {
#if defined(SCENERY_BLENDED)
    result = texture(picture, uv) * color;
#elif defined(SCENERY_GLOWING)
    result = vec4(texture(picture, uv).rgb * color.rgb, 0.0);
#elif defined(SCENERY_MAPPED)
    vec3 root = texture(lightmap, mapuv).rgb;
    result = vec4(texture(picture, uv).rgb * color.rgb * root * root, 1.0);
#elif defined(SCENERY_BARE)
    result = vec4(color.rgb, 1.0);
#else
    result = vec4(texture(picture, uv).rgb * color.rgb, 1.0);
#endif
}
)";

} // namespace

std::string_view SceneryShader::VariantFor(const DrawState& state) {
    // Blending is decided first, so a blended material ignores a light map.
    if (state.material->IsBlended()) return state.material->GetFloat("_Glow") > 0 ? Glowing : Blended;
    if (state.lightMap) return Mapped;
    return state.texture || state.material->GetTexture() ? Name : Bare;
}

std::optional<ShaderSource> SceneryShader::Find(std::string_view variant) {
    // These three write an alpha of 1, whatever the picture's own is.
    bool isOpaque = variant == Name || variant == Bare || variant == Mapped;
    if (!isOpaque && variant != Blended && variant != Glowing) return std::nullopt;
    return ShaderSource{VertexSource, FragmentSource, isOpaque};
}
