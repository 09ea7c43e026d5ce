/*
 * Measures a figure and says how its surface follows the skeleton. The constructor loads the
 * sections of the figure's recipe, and RingAround grows one of them to leave room for clothes.
 * PointOf and DirectionOf turn the measures of a place into those of the figure. Weigh starts from
 * one bone and blends further ones over it, so the order of the blends decides which bone wins.
 */
#include "tools/art/wardrobe/Body.h"

#include <stdexcept>

namespace {

const std::map<std::string, Place> PlaceNames = {
    {"torso", Place::Torso},   {"skirt", Place::Skirt}, {"leg", Place::Leg},      {"foot", Place::Foot},
    {"head", Place::Head},     {"arm", Place::Arm},     {"thumb", Place::Thumb},  {"index", Place::Index},
    {"middle", Place::Middle}, {"ring", Place::Ring},   {"little", Place::Little}};

constexpr int Joint(Bone bone, Side side = Side::Left) { return Skeleton::IndexOf(bone, side); }

JointWeights WeighFoot(Vector3 point) {
    JointWeights weights{{Joint(Bone::Foot), 1}};
    weights.Blend(Joint(Bone::Toe), SmoothStep(5, 11, point.z));
    weights.Blend(Joint(Bone::Shin), SmoothStep(7, 13, point.y) * SmoothStep(10, 6, point.z));
    return weights;
}

// Going up, each blend takes its share from what is there. Near the middle line, at y = 90, the
// spine and the hips have half each; at 106 the chest has it all.
JointWeights WeighTrunk(Vector3 point) {
    JointWeights weights{{Joint(Bone::Hips), 1}};
    weights.Blend(Joint(Bone::Spine), SmoothStep(84, 96, point.y));
    weights.Blend(Joint(Bone::Chest), SmoothStep(94, 106, point.y));
    weights.Blend(Joint(Bone::Collar, point.x < 0 ? Side::Right : Side::Left),
                  SmoothStep(3, 11, std::abs(point.x)) * SmoothStep(102, 112, point.y));
    float onNeck = SmoothStep(7, 4.5f, std::hypot(point.x, point.z + 1));
    weights.Blend(Joint(Bone::Neck), SmoothStep(115, 120, point.y) * onNeck);
    weights.Blend(Joint(Bone::Head), SmoothStep(120, 126, point.y) * onNeck);
    return weights;
}

JointWeights Thighs(float leftShare) {
    return {{Joint(Bone::Thigh), leftShare}, {Joint(Bone::Thigh, Side::Right), 1 - leftShare}};
}

} // namespace

Place ReadPlace(const RecipeLine& line, const std::string& word) {
    auto found = PlaceNames.find(word);
    // Fail must not return, since the entry is read right after it.
    if (found == PlaceNames.end()) line.Fail("there is no place \"" + word + "\"");
    return found->second;
}

void JointWeights::Blend(const JointWeights& other, float share) {
    if (share <= 0) return;
    // Weights that add up to 1 still do so after this and the next step. What falls under 0.002 is
    // then dropped, a bone with weight 0 among them.
    for (auto& [joint, weight] : *this) weight *= 1 - share;
    for (auto [joint, weight] : other) (*this)[joint] += weight * share;
    std::erase_if(*this, [](const auto& entry) { return entry.second < 0.002f; });
}

Body::Body(Figure figure, const RecipeBook& book) : _figure(figure), _skeleton(figure) {
    for (const RecipeLine& line : book.Get(RecipeOf(figure)).lines)
        if (line.words[0] == "section") _sections[ReadPlace(line, line.Word(1, "the place"))] = Loft(line);
}

const Loft& Body::Section(Place place) const {
    // A skirt has no section of its own and is measured on the torso.
    auto found = _sections.find(place == Place::Skirt ? Place::Torso : place);
    if (found == _sections.end()) throw std::runtime_error("a shell lies on the torso, a leg, an arm or the head");
    return found->second;
}

Ring Body::RingAround(Place place, float y, float ease) const {
    Ring ring = Section(place).RingAtHeight(y);
    ring.y = y;
    ring.Grow(ease);
    return ring;
}

Vector3 Body::PointOf(Place place, Vector3 local) const {
    if (place == Place::Head) return local + Skeleton::HeadCentre;
    // Only x and z of the ankle count, for a foot is measured up from the floor.
    if (place == Place::Foot) return local + _skeleton.Place(Bone::Foot) * Vector3(1, 0, 1);
    return IsOnArm(place) ? _skeleton.OnArm(local) : local;
}

Vector3 Body::DirectionOf(Place place, Vector3 local) const { return PointOf(place, local) - PointOf(place, {}); }

JointWeights Body::Weigh(Place place, Vector3 point) const {
    if (place == Place::Head) return {{Joint(Bone::Head), 1}};
    if (place == Place::Foot) return WeighFoot(point);
    if (IsOnArm(place)) return WeighArm(place, point);
    JointWeights weights = WeighTrunk(point);
    if (place == Place::Skirt) return weights; // its springs give way to the thighs
    // Below 70 a leg belongs wholly to the left thigh, however near the middle it comes. At 74 and
    // above the side of x decides, with half for each thigh at x = 0.
    float belowCrotch = place == Place::Leg ? SmoothStep(74, 70, point.y) : 0;
    weights.Blend(Thighs(std::max(SmoothStep(-4, 4, point.x), belowCrotch)), SmoothStep(85, 69, point.y));
    weights.Blend(Joint(Bone::Shin), SmoothStep(52, 38, point.y));
    weights.Blend(Joint(Bone::Foot), SmoothStep(13, 7, point.y));
    return weights;
}

JointWeights Body::WeighArm(Place place, Vector3 point) const {
    JointWeights weights{{Joint(Bone::Collar), 1}};
    weights.Blend(Joint(Bone::Shoulder), SmoothStep(7, -3, point.y));
    weights.Blend(Joint(Bone::Arm), SmoothStep(0, -17, point.y));
    weights.Blend(Joint(Bone::Forearm), SmoothStep(-15, -26, point.y));
    weights.Blend(Joint(Bone::Wrist), Clamp01((-22 - point.y) / 16));
    weights.Blend(Joint(Bone::Hand), SmoothStep(-37.5f, -41, point.y));
    if (place == Place::Arm) return weights;
    // Counts on the order of Place: the thumb gives 0, the index finger 1.
    int finger = static_cast<int>(place) - static_cast<int>(Place::Thumb);
    Bone base = Skeleton::FingerBone(finger, 0), middle = Skeleton::FingerBone(finger, 1);
    Vector3 along = (_skeleton.Place(middle) - _skeleton.Place(base)).Normalized();
    // A bone takes over from 1 before its joint to 1 behind it, measured along the finger in the
    // figure's space.
    for (Bone bone : {base, middle})
        weights.Blend(Joint(bone), SmoothStep(-1, 1, Dot(PointOf(place, point) - _skeleton.Place(bone), along)));
    return weights;
}
