#pragma once

#include "tools/art/wardrobe/Part.h"

// Draws parts as the game does, but by itself: the build has no display, and thumbnails needn't wait for the engine.
class Portrait {
public:
    struct View {
        float turn = 0, tilt = 0; // degrees: the figure turns to its left, and is seen from above
        float armDrop = 0;        // degrees by which the arms are lower than at rest
        Color skin;
        float stride = 0; // how far the feet stand apart, for each centimetre of the legs
    };

    Portrait(Figure figure, const View& view, const std::vector<const Part*>& parts);

    // Where a part lies on the picture, without its socks, in centimetres with y up.
    Rect Around(const Part& part, const std::function<bool(const CutVertex&)>& counts) const;
    Picture Draw(const Rect& frame, int width, int height) const;

private:
    struct Corner {
        Vector3 position, normal;
        Vector2 place;
        Gltf::Toon toon;
    };
    struct Dot {
        Color color{0, 0, 0, 0}, ink;
        float depth = -1e9f, line = 0; // the greater, the nearer
    };
    struct Dots {
        int width, height;
        std::vector<Dot> dots;
        Dot& At(int x, int y) { return dots[static_cast<size_t>(y) * width + x]; }
    };

    Corner See(const Part& part, const CutVertex& vertex) const;
    Tags HoldingFor(const Part& part) const;
    void Fill(std::array<Corner, 3> corners, const Picture& sheet, bool isShadow, Dots& dots) const;
    void Light(const Corner& point, Color paint, Dot& dot) const;
    static Color Outlined(Dots& dots, int x, int y, float dotsPerCm);

    Figure _figure;
    View _view;
    Skeleton _skeleton;
    std::vector<const Part*> _parts;
};
