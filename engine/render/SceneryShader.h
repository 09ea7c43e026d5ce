#pragma once

#include "engine/render/ShaderProgram.h"

#include <optional>

struct DrawState;

// The shader of stages and props: the colours of the vertices, the texture and the light map, multiplied. A material
// with "_Bright" = 1 takes no notice of lights; a blended one with "_Glow" = 1 adds its light to what lies behind.
//
// A stage fills every pixel, so each mix of these has a variant that does no more than it must.
namespace SceneryShader {

inline constexpr std::string_view Name = "Scenery";

std::string_view VariantFor(const DrawState& state);
std::optional<ShaderSource> Find(std::string_view variant);

} // namespace SceneryShader
