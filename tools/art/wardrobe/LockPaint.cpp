/*
 * Writes the paint of one lock as SVG text: the root colour with the tip colour fading in, then
 * tone, edges and strands, then the shine. Later pieces cover earlier ones. The root is at y = 0
 * and the tip at minus the length. One Luck, started from the number of the lock, runs through
 * Strands and Shine, so a draw added in the middle changes those that follow.
 */
#include "tools/art/wardrobe/LockPaint.h"

#include "tools/art/common/Sheet.h"

namespace {

constexpr float Steps = 30, ShineHeight = 8.2f;

struct HairColours {
    std::string root, tip, light, dark;
};

// The roots lie in the shade of the crown, so that a parting shows.
std::string Fade(const RecipeLine& line, const Sweep& lock, const HairColours& colours, unsigned number) {
    Vector3 fade = line.Vector("fade", {6, -16});
    std::string stops;
    // The fade goes by the height of the lock, not by the way along it: by default none at 6, half
    // at -5, full at -16.
    for (float i = 0; i <= Steps; ++i)
        stops += Filled("<stop offset='{}' stop-color='{}' stop-opacity='{}'/>", i / Steps, colours.tip,
                        SmoothStep(fade.x, fade.y, lock.At(i / Steps).centre.y));
    // Ids count for a whole SVG document, so the number keeps those of several locks apart.
    return Filled("<linearGradient id='fade{}' gradientUnits='userSpaceOnUse' x2='0' y2='{}'>{}</linearGradient>"
                  "<path d='M-9 9H9V-199H-9z' fill='{}'/><path d='M-9 9H9V-199H-9z' fill='url(#fade{})'/>",
                  number, -lock.Length(), stops, colours.root, number);
}

std::string Strands(float length, const HairColours& colours, Luck& luck) {
    float tone = luck.Next();
    std::string paint = Filled("<path d='M-9 9H9V-199H-9z' fill='{}' opacity='{}'/>",
                               tone > 0 ? colours.light : colours.dark, std::abs(tone) * 0.1f);
    for (float side : {-1.0f, 1.0f})
        paint += Filled("<path fill='{}' opacity='.5' d='M{} {}Q{} {} {} {}H{}z'/>", colours.dark, 1.9f * side,
                        -length * 0.08f, (1.25f + 0.2f * luck.Next()) * side, -length * 0.5f, side * 1.15f, -length - 1,
                        3 * side);
    // A thin diamond, 0.2 wide and twice `half` long: from 0.46 with half 0.24 it reaches to 0.94
    // of the length.
    auto strand = [&](const std::string& colour, float opacity, float x, float from, float half) {
        paint += Filled("<path fill='{}' opacity='{}' d='M{} {}l.1 {} -.1 {} -.1 {}z'/>", colour, opacity, x,
                        -length * from, -length * half, -length * half, length * half);
    };
    float x = 0.55f * luck.Next();
    strand(colours.dark, 0.55f, x, 0.46f + 0.1f * luck.Next(), 0.24f);
    // The light strand keeps 0.7 from the dark one, toward the other side.
    strand(colours.light, 0.3f, x > 0 ? x - 0.7f : x + 0.7f, 0.4f + 0.1f * luck.Next(), 0.24f);
    return paint;
}

// Where along the lock the band of light lies; 0 when it has none.
float ShineAlong(const RecipeLine& line, const Sweep& lock) {
    if (line.Has("shine")) return line.Number("shine");
    for (float i = 1; i <= Steps; ++i) {
        float above = lock.At((i - 1) / Steps).centre.y, below = lock.At(i / Steps).centre.y;
        // Interpolates between two samples: with 9 at step 3 and 7 at step 4, the band lies 3.4 of
        // the 30 steps down.
        if (above >= ShineHeight && below < ShineHeight) return (i - (ShineHeight - below) / (above - below)) / Steps;
    }
    return 0;
}

std::string Shine(float y, const HairColours& colours, Luck& luck) {
    std::string paint;
    for (float reach : {3.4f, 2.4f})
        paint += Filled("<ellipse cy='{}' rx='2.3' ry='{}' fill='{}' opacity='.1'/>", y - 0.4f, reach, colours.light);
    for (float x : {-1.2f, -0.6f, 0.0f, 0.6f, 1.2f}) {
        // Streaks get shorter toward the edges: before the draw, 1.35 in the middle and 0.75 at
        // 1.2.
        float half = 1.35f + 0.6f * luck.Next() - 0.5f * std::abs(x);
        paint += Filled("<path fill='{}' opacity='.85' d='M{} {}q.8 {} 0 {}q-.8 {} 0 {}'/>", colours.light, x,
                        y + half * 0.8f, -half * 0.7f, -2 * half, half * 1.3f, 2 * half);
    }
    return paint;
}

} // namespace

std::string PaintLock(const RecipeLine& line, const Sweep& lock, unsigned number) {
    std::vector<std::string> given = line.List("hair");
    if (given.size() != 4) line.Fail("hair has four colours: root, tip, light, dark");
    HairColours colours{given[0], given[1], given[2], given[3]};
    Luck luck(number);
    std::string paint = Fade(line, lock, colours, number) + Strands(lock.Length(), colours, luck);
    float shine = ShineAlong(line, lock);
    // A recipe can thus switch the band off with a shine of 0.
    return shine > 0 ? paint + Shine(-shine * lock.Length(), colours, luck) : paint;
}
