#pragma once

#include "tools/art/stages/Scenery.h"

// The light map in the making: each mapped surface has a patch of its own on it.
class LightSheet {
public:
    struct Spot {
        const Surface* surface = nullptr; // none: between the patches
        Corner corner;
        Color light{0, 0, 0};
    };

    explicit LightSheet(Scenery& scenery); // tells the corners their places on it

    std::vector<Spot>& Spots() { return _spots; }
    void Blur(); // against the grain of few rays
    Picture Encode() const;
    static Color Decode(Color pixel); // as the engine's light maps say

private:
    static constexpr int Width = 512;
    static constexpr int Margin = 2; // pixels around each patch that go on with its edge

    struct Patch {
        Surface* surface;
        int x = 0, y = 0, width, height;
    };
    void Pack(std::vector<Patch>& patches);
    void Fill(const Patch& patch);

    int _height = 1;
    std::vector<Spot> _spots;
};
