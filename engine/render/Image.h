#pragma once

#include "engine/core/Vector.h"

#include <string>
#include <string_view>
#include <vector>

// A picture as plain pixels, the bottom row first, as textures are read from below.
struct ImageData {
    ImageData() = default;
    ImageData(int width, int height, Color32 color = {0, 0, 0, 0});

    int width = 0, height = 0;
    std::vector<Color32> pixels; // width * height

    Color32& At(int x, int y) { return pixels[static_cast<size_t>(y) * width + x]; }
    const Color32& At(int x, int y) const { return pixels[static_cast<size_t>(y) * width + x]; }

    // Reads a PNG or JPEG file. Damaged bytes and a picture that is wider or higher than `largestSide` raise an error.
    static ImageData Decode(std::string_view bytes, int largestSide = 4096);
    static ImageData DecodeSize(std::string_view bytes, int largestSide = 4096); // without its pixels
    std::string EncodePng() const;
    // Each new pixel is the mean of the old ones around its lower left corner.
    ImageData Scaled(int newWidth, int newHeight) const;
};
