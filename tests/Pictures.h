#pragma once

#include "engine/render/Image.h"

#include <string>

// Keeps a picture that a test has drawn, to be looked at: build/pictures/<name>.png, or
// build/pictures/Thai/<name>.png when KIVENDO_PHONE=Thai.
void SavePicture(const ImageData& picture, const std::string& name);
