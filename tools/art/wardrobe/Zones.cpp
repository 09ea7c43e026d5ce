/*
 * Links clothes to what they hide through the names of bands. CoveredBy tests points around the
 * body against the layers and returns the tags of enclosed bands; MarkHidden turns the heights of
 * triangles into tags of the same kind. Both count bands downwards from the top of a region, so a
 * change to the table shifts both.
 */
#include "tools/art/wardrobe/Zones.h"

namespace {

struct Region {
    const char* name;
    Place place;
    float top, bottom, ease;
};
// Bands are numbered from 0 at the top: the trunk has (122 - 84) / 2 = 19 of them.
constexpr float BandHeight = 2;
constexpr Region Trunk = {"torso", Place::Torso, 122, 84, 0}, Arms = {"arm", Place::Arm, 0, -40, 0},
                 Legs = {"leg", Place::Leg, 82, 4, 0}, Waistband = {"hem", Place::Torso, 96, 76, 1.15f};

std::string TagOf(const Region& region, int band) { return region.name + std::to_string(band); }
int BandCount(const Region& region) { return static_cast<int>((region.top - region.bottom) / BandHeight); }

// The two halves of a pair of trousers enclose the trunk.
bool IsEnclosed(const std::vector<Layer>& layers, const Region& region, Vector3 point) {
    return std::ranges::any_of(layers, [&](const Layer& layer) {
        bool isAroundTrunk = layer.place == Place::Skirt || layer.place == Place::Leg;
        // An ease of 0 tells the trunk from the waistband, which has the same place but may only
        // be covered by layers of the torso. The sign of x is dropped because a leg's layer
        // describes one side.
        if (region.place == Place::Torso && region.ease == 0 && isAroundTrunk)
            return layer.Encloses({std::abs(point.x), point.y, point.z});
        return layer.place == region.place && layer.Encloses(point);
    });
}

bool IsCovered(const std::vector<Layer>& layers, const Body& body, const Region& region, int band) {
    // Both edges and the middle are tested at 12 points each. One open point leaves the band
    // uncovered, though different layers may enclose different points.
    for (float share : {0.0f, 0.5f, 1.0f}) {
        Ring ring =
            body.RingAround(region.place, region.top - (static_cast<float>(band) + share) * BandHeight, region.ease);
        for (float degrees = 0; degrees < 360; degrees += 30)
            if (!IsEnclosed(layers, region, body.Section(region.place).PointOn(ring, degrees))) return false;
    }
    return true;
}

// None when it reaches out of the region. The round top of an arm counts as its first band.
Tags BandsOf(const Region& region, float top, float bottom) {
    if (region.place == Place::Arm) top = std::min(top, region.top);
    if (top > region.top || bottom <= region.bottom) return {};
    int first = static_cast<int>((region.top - top) / BandHeight);
    // On the trunk, a triangle from 100 to 97 gets bands 11 and 12. The 0.01 keeps one that ends
    // exactly at 98 out of band 12, and the maximum gives a flat one at that height its single
    // band.
    int last = std::max(first, static_cast<int>((region.top - bottom - 0.01f) / BandHeight));
    Tags tags;
    for (int band = first; band <= last; ++band) tags.insert(TagOf(region, band));
    return tags;
}

const Region* RegionOf(const CutTriangle& triangle, Place place) {
    // What isn't "under" can only be hidden at the waist, and only on trousers and skirts.
    if (!triangle.isUnder) return place == Place::Leg || place == Place::Skirt ? &Waistband : nullptr;
    for (const Region* region : {&Trunk, &Arms, &Legs})
        if (region->place == place) return region;
    return nullptr;
}

} // namespace

Tags Zones::CoveredBy(const std::vector<Layer>& layers, const Body& body) {
    Tags tags;
    for (const Region& region : {Trunk, Arms, Legs, Waistband})
        for (int band = 0; band < BandCount(region); ++band)
            if (IsCovered(layers, body, region, band)) tags.insert(TagOf(region, band));
    return tags;
}

void Zones::MarkHidden(Cut& cut) {
    for (CutTriangle& triangle : cut.triangles) {
        const Region* region = RegionOf(triangle, cut.vertices[triangle.corners[0]].place);
        // Tags from the recipe's "unless" win over those worked out here.
        if (!region || !triangle.hiddenBy.empty()) continue;
        // Heights are local to the place, as are the tops and bottoms of the regions: an arm runs
        // from 0 down to -40.
        auto heightOf = [&](int corner) { return cut.vertices[triangle.corners[corner]].local.y; };
        auto [bottom, top] = std::minmax({heightOf(0), heightOf(1), heightOf(2)});
        triangle.hiddenBy = BandsOf(*region, top, bottom);
    }
}
