#pragma once

#include <string>

// A compiled shader and the places of the values that the engine gives it.
class ShaderProgram {
public:
    // An error when there is no shader of that name. One that cuts nothing off is faster.
    ShaderProgram(const std::string& name, bool clips);
    ~ShaderProgram();
    ShaderProgram(const ShaderProgram&) = delete;
    ShaderProgram& operator=(const ShaderProgram&) = delete;

    unsigned Handle() const { return _handle; }
    int transform, world, tint, clip, clipFade, isMask;

private:
    unsigned _handle, _session;
};
