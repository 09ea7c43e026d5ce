/*
 * Turns a shader's name into a linked program on the graphics card. FindSource picks the text,
 * from here or from the toon and scenery shaders; the constructor puts a macro made of the name in
 * front, so that one text serves several variants, then links it and looks up the uniforms. A
 * program belongs to the device session that made it.
 */
#include "engine/render/ShaderProgram.h"

#include "engine/core/Text.h"
#include "engine/render/GraphicsDevice.h"
#include "engine/render/SceneryShader.h"
#include "engine/render/ToonShader.h"

#include <GLES3/gl3.h>

namespace {

// With LIT, a normal towards the light gives about 0.55 + 0.45 * 1 = 1, one straight away from it
// 0.55. Alpha is multiplied into the colour last, so the fragment shader can fade all four
// channels by one factor.
constexpr const char* VertexSource = R"(
layout(location = 0) in vec3 position;
layout(location = 1) in vec2 textureplace;
layout(location = 2) in vec4 vertexcolor;
layout(location = 3) in vec3 normal;
uniform mat4 transform; // to the screen
uniform mat4 world;
uniform vec4 tint;
out vec2 uv;
out vec2 place;
out vec4 color;

void main() {
    gl_Position = transform * vec4(position, 1.0);
    uv = textureplace;
    place = position.xy;
    color = vertexcolor * tint;
#ifdef LIT
    // Soft all the way round: the side away from the light is shaded, not black.
    const vec3 light = vec3(-0.35, 0.75, -0.56);
    color.rgb *= 0.55 + 0.45 * (0.5 + 0.5 * dot(normalize(mat3(world) * normal), light));
#endif
    color.rgb *= color.a;
}
)";

// Sharpness is a bias on the mip level. With steps of 1 texel across and 4 up, the squares are 1
// and 16, and 0.5 * log2(1 / 16) = -2 takes back the two levels that the longer step costs. When
// clipping without a fade, a pixel centred on the edge has depth 0 and counts as half inside.
constexpr const char* FragmentSource = R"(
precision highp float;
in vec2 uv;
in vec2 place;
in vec4 color;
uniform sampler2D picture;
uniform vec4 clip; // left, bottom, right, top
uniform vec2 clipfade;
uniform bool ismask;
out vec4 result;

// How much sharper a picture is read than the graphics card would: the middle of a stretched sprite may be squeezed on one
// axis, which shall not blur it on the other.
float Sharpness() {
    vec2 size = vec2(textureSize(picture, 0)), x = dFdx(uv) * size, y = dFdy(uv) * size;
    float across = dot(x, x), up = dot(y, y);
    return 0.5 * log2(max(min(across, up), 0.01) / max(max(across, up), 0.01));
}

void main() {
#ifdef LIT
    result = texture(picture, uv);
#else
    result = texture(picture, uv, Sharpness());
#endif
    result *= color;
#ifdef CLIPS
    vec2 pixel = fwidth(place), depth = min(place - clip.xy, clip.zw - place);
    vec2 inside = clamp((depth + 0.5 * pixel) / max(clipfade, pixel), 0.0, 1.0); // how much of the pixel
    result *= inside.x * inside.y;
#endif
    // A mask is cut where its shape is half covered, however large it is drawn: its blurred edge would be seen otherwise.
    if (ismask) result.a = clamp((result.a - 0.5) / max(fwidth(result.a), 0.001) + 0.5, 0.0, 1.0);
    if (result.a == 0.0) discard; // so that it neither hides nor masks
#ifdef GLOW
    result.a = 0.0; // adds its light to what lies behind
#endif
}
)";

// Doesn't ask whether compiling worked: a shader that failed makes the link fail, and the
// constructor checks that.
unsigned Compile(GLenum kind, const std::string& source) {
    unsigned shader = glCreateShader(kind);
    const char* text = source.c_str();
    glShaderSource(shader, 1, &text, nullptr);
    glCompileShader(shader);
    return shader;
}

std::optional<ShaderSource> FindSource(std::string_view name) {
    if (name == "Plain" || name == "Lit" || name == "Glow") return ShaderSource{VertexSource, FragmentSource};
    if (name == "Toon") return ToonShader::Surface();
    if (name == "Stroke") return ToonShader::Stroke();
    // The last resort, which gives nothing for an unknown name; Exists and the constructor both
    // build on that.
    return SceneryShader::Find(name);
}

} // namespace

bool ShaderProgram::Exists(std::string_view name) { return FindSource(name).has_value(); }

ShaderProgram::ShaderProgram(const std::string& name, bool clips) : _session(GraphicsDevice::Instance().Session()) {
    std::optional<ShaderSource> source = FindSource(name);
    if (!source) throw std::runtime_error("there is no shader \"" + name + "\"");
    _isOpaque = source->isOpaque;
    // The version has to be the very first line, so the sources carry none themselves.
    // "Scenery_Mapped" gives "#define SCENERY_MAPPED".
    std::string head = "#version 300 es\n#define " + Text::ToUpper(name) + "\n" + (clips ? "#define CLIPS\n" : "");
    _handle = glCreateProgram();
    for (unsigned shader :
         {Compile(GL_VERTEX_SHADER, head + source->vertex), Compile(GL_FRAGMENT_SHADER, head + source->fragment)}) {
        glAttachShader(_handle, shader);
        glDeleteShader(shader); // with the program
    }
    glLinkProgram(_handle);
    GLint isLinked = 0;
    glGetProgramiv(_handle, GL_LINK_STATUS, &isLinked);
    if (!isLinked) {
        char log[1024] = "";
        glGetProgramInfoLog(_handle, sizeof log, nullptr, log);
        throw std::runtime_error("the graphics card refuses the shader \"" + name + "\": " + log);
    }
    // A uniform that this variant lacks or doesn't use gets -1, and OpenGL silently ignores values
    // set there.
    transform = glGetUniformLocation(_handle, "transform");
    world = glGetUniformLocation(_handle, "world");
    tint = glGetUniformLocation(_handle, "tint");
    clip = glGetUniformLocation(_handle, "clip");
    clipFade = glGetUniformLocation(_handle, "clipfade");
    isMask = glGetUniformLocation(_handle, "ismask");
    skin = glGetUniformLocation(_handle, "skin");
    textureFit = glGetUniformLocation(_handle, "texturefit");
    mapFit = glGetUniformLocation(_handle, "mapfit");
    lightMap = glGetUniformLocation(_handle, "lightmap");
}

ShaderProgram::~ShaderProgram() {
    // Handles are only numbers: in a later session the same one could stand for another program,
    // which must not be deleted.
    if (_session == GraphicsDevice::Instance().Session()) glDeleteProgram(_handle);
}
