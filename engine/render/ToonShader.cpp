/*
 * Supplies the GLSL for flat-shaded figures and their outlines. Each vertex text hands values to
 * its fragment text by name, so an out and its in must keep the same name and type, and the
 * attribute locations must agree with the vertex layout of the meshes.
 */
#include "engine/render/ToonShader.h"

static constexpr const char* SurfaceVertex = R"(
layout(location = 0) in vec3 position;
layout(location = 1) in vec2 textureplace;
layout(location = 3) in vec3 normal;
layout(location = 5) in vec4 toon; // shade, gloss, line, rim
uniform mat4 transform;
out vec2 uv;
out vec4 light; // of the lamp, on the rim, which side that is, of the gloss

const vec3 Lamp = vec3(-0.56, 0.5, 0.66), Highlight = vec3(-0.33, 0.36, 0.873);

void main() {
    gl_Position = transform * vec4(position, 1.0);
    uv = textureplace;
    vec3 n = normalize(vec3(normal.xy, -normal.z)); // z towards the camera
    // As if the figure stood in the middle of the picture. To a flat camera it always does.
    vec2 aside = transform[2][3] > 0.5 ? position.xy / max(abs(position.z), length(position.xy)) : vec2(0.0);
    n += vec3(aside * n.z, -dot(n.xy, aside));
    float rim = min(abs(n.x) * 0.82 + n.y * 0.12 - abs(n.z) * 0.8, 0.9);
    rim -= (1.0 - toon.w) * 0.8 + max(toon.x - 0.3, 0.0) * 0.5;
    light = vec4(dot(n, Lamp) - toon.x, rim, n.x, dot(n, Highlight) * toon.y);
}
)";

// The 0.02 in Beyond keeps the divisor above zero where neighbouring pixels have equal values.
// paint.rgb is added unscaled to the skin, so the picture's colour must already be multiplied by
// its alpha.
static constexpr const char* SurfaceFragment = R"(
precision highp float;
in vec2 uv;
in vec4 light;
uniform sampler2D picture;
uniform vec4 tint;
uniform vec3 skin;
out vec4 result;

const vec3 SkinShade = vec3(0.92, 0.73, 0.76), ClothShade = vec3(0.555, 0.52, 0.72), Warmth = vec3(0.24, 0.05, -0.1);
const vec3 LeftRim = vec3(1.0, 0.42, 0.6), RightRim = vec3(0.25, 0.75, 1.0);

// A step that is a pixel wide at any size.
float Beyond(float edge, float value) { return clamp((value - edge) / (fwidth(value) + 0.02) + 0.5, 0.0, 1.0); }

void main() {
    vec4 paint = texture(picture, uv);
    vec3 base = paint.rgb + skin * (1.0 - paint.a);
    vec3 cloth = ClothShade + base * 0.16 + Warmth * max(base.r - base.b, 0.0);
    vec3 shade = base * mix(SkinShade, cloth, paint.a);
    vec3 color = mix(shade, base, Beyond(0.33, light.x)) * (0.955 + 0.06 * min(light.x, 1.0));
    color += (base * 0.4 + 0.22) * Beyond(0.9, light.w);
    color = mix(color, (light.z < 0.0 ? LeftRim : RightRim) + base * 0.35, Beyond(0.4, light.y) * 0.72);
    result = vec4(color * tint.rgb, 1.0);
}
)";

static constexpr const char* StrokeVertex = R"(
layout(location = 0) in vec3 position;
layout(location = 1) in vec2 sides;
layout(location = 2) in vec4 vertexcolor;
uniform mat4 transform;
uniform vec4 tint;
out vec2 inside;
out vec3 ink;

void main() {
    gl_Position = transform * vec4(position, 1.0);
    inside = sides;
    ink = vertexcolor.rgb * tint.rgb;
}
)";

// Ink and alpha are scaled alike, by the distance to the nearer side: 0.25 pixels inside gives a
// quarter of both. Blending must therefore take the colour as already multiplied.
static constexpr const char* StrokeFragment = R"(
precision highp float;
in vec2 inside;
in vec3 ink;
out vec4 result;

void main() { result = vec4(ink, 1.0) * clamp(min(inside.x, inside.y), 0.0, 1.0); }
)";

ShaderSource ToonShader::Surface() { return {.vertex = SurfaceVertex, .fragment = SurfaceFragment, .isOpaque = true}; }
ShaderSource ToonShader::Stroke() { return {.vertex = StrokeVertex, .fragment = StrokeFragment}; }
