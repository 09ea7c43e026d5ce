/*
 * Follows a ray to the nearest opaque surface and lays the see-through ones in front over it.
 * Colours come from corners, paint and the light map, already multiplied by alpha, so that See can
 * stack them. Corners must be lit and the map encoded before, as both are read from the scenery at
 * each hit.
 */
#include "tools/art/stages/Eye.h"

#include "tools/art/stages/LightSheet.h"

static auto Taking(Eye::Sees sees, bool (*isOfKind)(const Surface&)) {
    // Captured by value, because the filter is used after this function has returned.
    return [=](const Surface& surface, const Part& part) {
        return isOfKind(surface) && (sees == Eye::Sees::Play ? part.IsSeenInPlay() : part.IsAlwaysThere());
    };
}

Eye::Eye(const Scenery& scenery, Sees sees)
    : _scenery(scenery),
      _solid(scenery, Taking(sees, [](const Surface& surface) { return !surface.IsSeeThrough(); })),
      _seeThrough(scenery, Taking(sees, [](const Surface& surface) { return surface.IsSeeThrough(); })) {}

Color Eye::ColorOf(const Tracer::Hit& hit) const {
    const Surface& surface = *hit.surface;
    Corner at = surface.At(hit.triangle, hit.weights);
    Color color = at.color * (at.color.a * _scenery.parts[surface.part].motion.Brightness());
    // Glow has no alpha, so See adds it and hides nothing behind it.
    color.a = surface.finish == Finish::Glow ? 0 : at.color.a;
    if (surface.paint) color = color * surface.paint->At(at.uv);
    if (surface.mapDensity > 0) color = color * LightSheet::Decode(_scenery.lightMap.Sample(at.mapUv));
    return color;
}

Color Eye::See(Vector3 from, Vector3 direction) const {
    std::optional<Tracer::Hit> solid = _solid.Nearest(from, direction);
    Color seen = solid ? ColorOf(*solid) : Color{0, 0, 0};
    // Needs the hits from far to near, since each is laid over what was gathered so far.
    for (const Tracer::Hit& hit : _seeThrough.All(from, direction, solid ? solid->distance : INFINITY)) {
        Color over = ColorOf(hit);
        // An alpha of 0.25 lets three quarters of what lies behind through.
        seen = over + seen * (1 - over.a);
    }
    return {Clamp01(seen.r), Clamp01(seen.g), Clamp01(seen.b)};
}

Picture Eye::Photograph(Vector3 from, Vector3 aim, float fieldOfView, int width, int height) const {
    static constexpr Vector2 samples[] = {{0.2f, 0.5f}, {0.5f, 0.15f}, {0.8f, 0.8f}};
    Quaternion rotation = Quaternion::LookRotation(aim - from);
    Vector2 middle = Vector2{static_cast<float>(width), static_cast<float>(height)} / 2;
    // In pixels: 200 rows at 90 degrees give 100 / tan 45° = 100.
    float distance = middle.y / std::tan(fieldOfView * DegreesToRadians / 2);
    Picture picture(width, height);
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x) {
            Color sum{0, 0, 0, 0};
            for (Vector2 sample : samples) {
                Vector2 at = Vector2{static_cast<float>(x), static_cast<float>(y)} + sample - middle;
                // Rows count downwards, so y is turned over.
                sum = sum + See(from, rotation * Vector3(at.x, -at.y, distance).Normalized());
            }
            picture.At(x, y) = Color32(sum * (1.0f / std::size(samples)));
        }
    return picture;
}
