#pragma once

#include "engine/render/ShaderProgram.h"

namespace ToonShader {

// Takes places and normals in the space of the camera, to which its light is fixed: from every side a figure looks as
// it was drawn.
ShaderSource Surface();
// A piece of an outline. In place of a texture's, a vertex has its distances from both sides, in pixels.
ShaderSource Stroke();

} // namespace ToonShader
