/*
 * Mixes the poses of several clips for the bones below an object and writes the result to their
 * transforms. Begin puts each bone to rest, Blend and BlendOthersToRest then change `now` clip by
 * clip, so their order matters, and Write adds what is left of a bridge and hands the pose on.
 * Bindings keep places in `_bones`, not pointers, so entries are only added and a place stays
 * valid while the list grows.
 */
#include "engine/animation/BonePoses.h"

#include "engine/core/Clock.h"
#include "engine/figure/Bones.h"
#include "engine/render/Matrices.h"

static constexpr float BridgeSeconds = 0.25f;

// Unlike Slerp, this goes the long way round when the turn says so.
static Quaternion PartOf(const Quaternion& turn, float part) {
    // atan2 gives half the angle from 0 to 180 degrees, so a negative w means a turn of more than
    // 180. A third of a turn by 270 degrees is thus 90 degrees the same way round.
    Vector3 axis(turn.x, turn.y, turn.z);
    float half = std::atan2(axis.Length(), turn.w) * part;
    axis = Unit(axis) * std::sin(half);
    return Unit(Quaternion{axis.x, axis.y, axis.z, std::cos(half)});
}

BonePoses::Binding BonePoses::Bind(SceneObject& root, const std::vector<BoneTrack>& tracks) {
    Binding binding;
    for (const BoneTrack& track : tracks) binding.places.push_back(FindPlace(root, track.name));
    binding.ways.resize(tracks.size());
    return binding;
}

int BonePoses::FindPlace(SceneObject& root, const std::string& name) {
    // An entry whose transform is gone doesn't match, and the bone gets a new one; the old entry
    // stays so that no place shifts.
    auto known = std::ranges::find_if(_bones, [&](const Bone& bone) { return bone.transform && bone.name == name; });
    if (known != _bones.end()) return static_cast<int>(known - _bones.begin());
    SceneObject* object = Bones::Find(root, name);
    if (!object) return -1;
    Transform& transform = object->GetTransform();
    Pose rest{transform.LocalPosition(), transform.LocalRotation(), transform.LocalScale()};
    _bones.push_back({name, &transform, rest, rest, rest, rest});
    return static_cast<int>(_bones.size()) - 1;
}

void BonePoses::Begin() {
    ++_pass;
    for (Bone& bone : _bones) bone.now = bone.rest;
}

void BonePoses::BlendOthersToRest(const Binding& binding, float weight) {
    float part = SmoothStep(0, 1, weight);
    for (int place = 0; place < std::ssize(_bones); ++place) {
        Bone& bone = _bones[place];
        if (bone.now == bone.rest || std::ranges::find(binding.places, place) != binding.places.end()) continue;
        bone.now = {Lerp(bone.now.position, bone.rest.position, part),
                    Slerp(bone.now.rotation, bone.rest.rotation, part), Lerp(bone.now.scale, bone.rest.scale, part)};
    }
}

void BonePoses::Blend(const std::vector<BoneTrack>& tracks, const Binding& binding, float time, float weight) {
    float part = SmoothStep(0, 1, weight);
    // The kept ways count only if this binding was blended in the pass right before; after a pause
    // or at full weight the next blend starts with the shortest way.
    bool goesOn = binding.blendedIn == _pass - 1;
    if (part < 1) binding.blendedIn = _pass;
    for (size_t i = 0; i < tracks.size(); ++i) {
        if (binding.places[i] < 0) continue;
        const BoneTrack& track = tracks[i];
        Bone& bone = _bones[binding.places[i]];
        Pose next = bone.rest;
        if (!track.shifts.IsEmpty()) next.position += track.shifts.At(time);
        if (!track.rotations.IsEmpty()) next.rotation = track.rotations.At(time);
        if (!track.scales.IsEmpty()) next.scale = track.scales.At(time);
        if (part >= 1) {
            bone.now = next;
            continue;
        }
        // The shortest way would change sides in the middle of a spin.
        Quaternion way = bone.now.rotation.Inverse() * next.rotation;
        // A quaternion and its negative are the same rotation, but PartOf goes opposite ways for
        // them. The sign that is nearer to the last way is taken.
        if (Dot(way, goesOn ? binding.ways[i] : Quaternion()) < 0) way = Negated(way);
        binding.ways[i] = way;
        bone.now = {Lerp(bone.now.position, next.position, part), bone.now.rotation * PartOf(way, part),
                    Lerp(bone.now.scale, next.scale, part)};
    }
}

void BonePoses::MeasureGaps() {
    for (Bone& bone : _bones) {
        const Pose &last = bone.shown, &before = bone.shownBefore;
        // Where the bone would be next if it kept its pace, less where the clips put it. From 1 to
        // 3 it would go on to 5; if the clips say 10, the gap is -5.
        bone.gapShift = last.position * 2 - before.position - bone.now.position;
        bone.gapTurn = last.rotation * before.rotation.Inverse() * last.rotation * bone.now.rotation.Inverse();
    }
    _bridgeEnd = Clock::Time() + BridgeSeconds;
}

void BonePoses::Write() {
    // The gaps are measured first, since this needs the last two shown poses and sets the end of
    // the bridge that the next line reads.
    if (std::exchange(_isJumping, false)) MeasureGaps();
    float gap = SmoothStep(0, BridgeSeconds, static_cast<float>(_bridgeEnd - Clock::Time()));
    for (Bone& bone : _bones) {
        Pose pose = bone.now;
        if (gap > 0) {
            pose.position += bone.gapShift * gap;
            pose.rotation = Slerp({}, bone.gapTurn, gap) * pose.rotation;
        }
        // The history moves on even for bones that aren't written, as the next gap is measured
        // from it. It also lets a bone that returns to rest be written there once before it is
        // left alone.
        bone.shownBefore = std::exchange(bone.shown, pose);
        if (!bone.transform || (pose == bone.rest && bone.shownBefore == bone.rest)) continue; // the game may use it
        bone.transform->SetLocalPosition(pose.position);
        bone.transform->SetLocalRotation(pose.rotation);
        bone.transform->SetLocalScale(pose.scale);
    }
}
