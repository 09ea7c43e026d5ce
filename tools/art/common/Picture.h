#pragma once

#include "engine/core/Vector.h"

#include <string>
#include <vector>

// Pixels as a PNG file has them: the top row first, colours not multiplied by their alpha.
struct Picture {
    Picture() = default;
    Picture(int width, int height, Color32 color = {0, 0, 0, 0});

    int width = 0, height = 0;
    std::vector<Color32> pixels;

    Color32& At(int x, int y) { return pixels[static_cast<size_t>(y) * width + x]; }
    const Color32& At(int x, int y) const { return pixels[static_cast<size_t>(y) * width + x]; }
    // Between its pixels, with (0, 0) the upper left corner and (1, 1) the lower right. Multiplied by its alpha.
    Color Sample(Vector2 place) const;

    static Picture FromSvg(const std::string& svg);
    std::string EncodePng() const;
};
