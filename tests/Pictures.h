#pragma once

#include "engine/render/Image.h"

#include <string>

// Keeps a picture that a test has drawn, to be looked at: build/pictures/<name>.png.
void SavePicture(const ImageData& picture, const std::string& name);
