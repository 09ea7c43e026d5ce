/*
 * Gives each surface with a map density a patch in one shared picture, and remembers for each
 * pixel which point of a surface it lights. Patches are measured, then packed, then filled,
 * because the map coordinates need the final height. Others write the light into the spots; Blur
 * and Encode turn it into the map. Spots point into the scenery, so its surfaces must stay where
 * they are while the sheet is used.
 */
#include "tools/art/stages/LightSheet.h"

namespace {

constexpr float BrightestLight = 4;

// The weights of the point of a triangle that lies about nearest to the place; a little inside, away from neighbours.
Vector2 WeightsNear(Vector2 place, Vector2 a, Vector2 b, Vector2 c) {
    constexpr float Least = 0.002f;
    // Both areas carry the same sign as this one, so the winding of the triangle cancels out.
    float area = Cross(b - a, c - a).z;
    float second = Cross(place - a, c - a).z / area, third = Cross(b - a, place - a).z / area;
    // Outside the triangle some weights are negative; raising them and dividing by the sum brings
    // the point back in.
    Vector3 weights(std::max(1 - second - third, Least), std::max(second, Least), std::max(third, Least));
    return Vector2{weights.y, weights.z} / (weights.x + weights.y + weights.z);
}

} // namespace

LightSheet::LightSheet(Scenery& scenery) {
    std::vector<Patch> patches;
    for (Surface& surface : scenery.surfaces) {
        if (surface.mapDensity <= 0) continue;
        auto pixels = [&](float metres) {
            // The upper limit lets a patch with its margins fit into an empty row, which Pack
            // counts on.
            return std::clamp(static_cast<int>(metres * surface.mapDensity) + 1, 2, Width - 2 * Margin) + 2 * Margin;
        };
        patches.push_back({.surface = &surface, .width = pixels(surface.size.x), .height = pixels(surface.size.y)});
    }
    Pack(patches);
    _spots.resize(static_cast<size_t>(Width) * _height);
    for (const Patch& patch : patches) Fill(patch);
}

// In rows, the highest first.
void LightSheet::Pack(std::vector<Patch>& patches) {
    // The first patch of a row is its highest, so the others fit under it. Equal heights keep
    // their order, and so the layout is repeatable.
    std::ranges::stable_sort(patches, std::greater(), &Patch::height);
    int x = 0, y = 0;
    for (Patch& patch : patches) {
        if (x + patch.width > Width) {
            x = 0;
            y = _height;
        }
        patch.x = std::exchange(x, x + patch.width);
        patch.y = y;
        _height = std::max(_height, y + patch.height);
    }
}

void LightSheet::Fill(const Patch& patch) {
    Surface& surface = *patch.surface;
    Vector2 origin(patch.x + Margin, patch.y + Margin), inner(patch.width - 2 * Margin, patch.height - 2 * Margin);
    // Taken from the whole pixels, as rounding and limits have changed the density asked for.
    Vector2 density{inner.x / surface.size.x, inner.y / surface.size.y};
    for (Corner& corner : surface.corners)
        corner.mapUv = (origin + corner.place * density) * Vector2{1.0f / Width, 1 / static_cast<float>(_height)};

    for (int y = patch.y; y < patch.y + patch.height; ++y)
        for (int x = patch.x; x < patch.x + patch.width; ++x) {
            Vector2 pixel = Vector2(x + 0.5f, y + 0.5f) - origin;
            // Pixels farther from a triangle stay without a surface. Those in the margin take the
            // nearest point, so that filtering at an edge finds fitting light.
            float nearest = 2 * Margin;
            for (int i = 0; i < std::ssize(surface.triangles); ++i) {
                auto at = [&](int corner) { return surface.corners[surface.triangles[i][corner]].place * density; };
                Vector2 weights = WeightsNear(pixel, at(0), at(1), at(2));
                float distance = (at(0) + (at(1) - at(0)) * weights.x + (at(2) - at(0)) * weights.y - pixel).Length();
                // Written this way round, it also skips the NaN that a triangle without area can
                // give.
                if (!(distance < nearest)) continue;
                nearest = distance;
                _spots[static_cast<size_t>(y) * Width + x] = {&surface, surface.At(i, weights)};
            }
        }
}

void LightSheet::Blur() {
    // First along the rows, then, a whole Width apart, along the columns.
    for (int step : {1, Width}) {
        // Collected apart, so that neighbours are read as they were before this pass.
        std::vector<Color> lights;
        for (int i = 0; i < std::ssize(_spots); ++i) {
            auto beside = [&](int other) {
                // A neighbour on another surface is replaced by the pixel itself, so the weights
                // still make 1 and light does not leak across.
                bool belongs = other >= 0 && other < std::ssize(_spots) && _spots[other].surface == _spots[i].surface;
                return _spots[belongs ? other : i].light;
            };
            lights.push_back(_spots[i].light * 0.4f + (beside(i - step) + beside(i + step)) * 0.3f);
        }
        for (size_t i = 0; i < lights.size(); ++i) _spots[i].light = lights[i];
    }
}

Picture LightSheet::Encode() const {
    Picture picture(Width, _height);
    // The root leaves more steps for dark light. Light 1 is stored as 0.5, and Decode makes 0.25 *
    // 4 = 1 of it; beyond 4 it is cut off.
    auto root = [](float light) { return std::sqrt(Clamp01(light / BrightestLight)); };
    for (size_t i = 0; i < _spots.size(); ++i)
        picture.pixels[i] = Color32(Color{root(_spots[i].light.r), root(_spots[i].light.g), root(_spots[i].light.b)});
    return picture;
}

Color LightSheet::Decode(Color pixel) { return (pixel * pixel * BrightestLight).WithAlpha(1); }
