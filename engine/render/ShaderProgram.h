#pragma once

#include <string>

// A compiled shader and the places of the values that the engine gives it.
class ShaderProgram {
public:
    explicit ShaderProgram(const std::string& name); // an error when there is no shader of that name
    ~ShaderProgram();
    ShaderProgram(const ShaderProgram&) = delete;
    ShaderProgram& operator=(const ShaderProgram&) = delete;

    unsigned Handle() const { return _handle; }
    int transform, world, tint, clip, clipFade, isMask;

private:
    unsigned _handle, _session;
};
