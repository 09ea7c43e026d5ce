#pragma once

#include <string>

struct ShaderSource {
    const char *vertex, *fragment;
    bool isOpaque = false; // nothing shows through, so that nothing has to be blended
};

// A compiled shader and the places of the values that the engine gives it.
class ShaderProgram {
public:
    // An error when there is no shader of that name. One that cuts nothing off is faster.
    ShaderProgram(const std::string& name, bool clips);
    ~ShaderProgram();
    ShaderProgram(const ShaderProgram&) = delete;
    ShaderProgram& operator=(const ShaderProgram&) = delete;

    unsigned Handle() const { return _handle; }
    bool IsOpaque() const { return _isOpaque; }
    static bool Exists(std::string_view name);
    int transform, world, tint, clip, clipFade, isMask, skin, textureFit, mapFit, lightMap;

private:
    unsigned _handle, _session;
    bool _isOpaque;
};
