/*
 * Samples a motion at even steps and turns it, bone by bone, into channels of keys, leaving out
 * frames that a blend of their neighbours can replace. MakeClipFile takes all the poses once;
 * ChannelOf then reads one bone from them, thins its turns and evens out their signs. The index of
 * a bone must mean the same in the skeleton, the poses and the nodes.
 */
#include "tools/art/motions/ClipFile.h"

#include <algorithm>
#include <sstream>

namespace {

constexpr int FramesOfBeat = 30;
constexpr float HipsTolerance = 0.03f; // centimetres

// In degrees. What the feet hang on must be exact, or they would wander on the floor.
float ToleranceOf(int index) {
    // The right side's bones follow the left's in the same order, so taking off one side's count
    // finds the left twin.
    int onTheLeft = index >= Skeleton::IndexOf(Bone::Collar, Side::Right) ? index - Skeleton::BonesOfSide : index;
    auto bone = static_cast<Bone>(onTheLeft);
    if (bone >= Bone::Thumb1) return 4;
    return bone == Bone::Hips || (bone >= Bone::Thigh && bone <= Bone::Foot) ? 0.08f : 0.6f;
}

float Distance(const Quaternion& a, const Quaternion& b) { return AngleBetween(a, b); }
float Distance(Vector3 a, Vector3 b) { return (a - b).Length(); }
Quaternion Mix(const Quaternion& a, const Quaternion& b, float t) { return Slerp(a, b, t); }
Vector3 Mix(Vector3 a, Vector3 b, float t) { return Lerp(a, b, t); }

// Holds each frame against the blend of the keys around it: at stride 4, frame 6 is compared with
// the middle between frames 4 and 8. The stride must divide the number of steps, or key + stride
// runs past the end.
template <class T> bool IsEnough(const std::vector<T>& frames, size_t stride, float tolerance) {
    for (size_t frame = 0; frame + 1 < frames.size(); ++frame) {
        size_t key = frame - frame % stride;
        T mixed = Mix(frames[key], frames[key + stride], static_cast<float>(frame - key) / stride);
        if (Distance(mixed, frames[frame]) > tolerance) return false;
    }
    return true;
}

template <class T> std::vector<T> Thinned(const std::vector<T>& frames, float tolerance) {
    if (std::ranges::all_of(frames, [&](const T& frame) { return Distance(frame, frames[0]) <= tolerance / 4; }))
        return {frames[0]};
    // Strides are tried from 15 down, and the first that divides the steps and stays within the
    // tolerance wins. So the last frame is a key too; stride 1 keeps every frame.
    size_t steps = frames.size() - 1, stride = FramesOfBeat / 2;
    while (stride > 1 && (steps % stride != 0 || !IsEnough(frames, stride, tolerance))) --stride;
    std::vector<T> keys;
    for (size_t frame = 0; frame <= steps; frame += stride) keys.push_back(frames[frame]);
    return keys;
}

// Other programs take the way between two keys by their signs.
void KeepSigns(std::vector<Quaternion>& keys) {
    for (size_t key = 1; key < keys.size(); ++key) {
        const Quaternion &before = keys[key - 1], q = keys[key];
        // q and -q are the same turn, but a negative w here means that a plain blend would go the
        // long way round. The key before has already been flipped if it had to be.
        if ((before.Inverse() * q).w < 0) keys[key] = {-q.x, -q.y, -q.z, -q.w};
    }
}

Gltf::Channel ChannelOf(int bone, const std::vector<Pose>& poses) {
    std::vector<Quaternion> turns;
    std::vector<Vector3> places;
    for (const Pose& pose : poses) {
        turns.push_back(pose.TurnFromParent(bone));
        places.push_back(pose.Of(Bone::Hips).place);
    }
    Gltf::Channel channel{.node = bone, .rotations = Thinned(turns, ToleranceOf(bone))};
    KeepSigns(channel.rotations);
    if (bone == Skeleton::IndexOf(Bone::Hips)) channel.positions = Thinned(places, HipsTolerance);
    return channel;
}

std::string MoodTrack(const Motion& motion) {
    std::ostringstream keys;
    // The first mood lies on beat 0, so only later ones need a separator. Beat 4 is written as
    // second 2.
    for (const Motion::Mood& mood : motion.Moods())
        keys << (mood.beat > 0 ? "; " : "") << mood.beat * Motion::SecondsOfBeat << ": " << mood.name;
    return "<Item field=\"Rig.mood\" keys=\"" + keys.str() + "\"/>";
}

} // namespace

Gltf::File MakeClipFile(const Motion& motion) {
    int steps = static_cast<int>(std::lround(motion.Beats() * FramesOfBeat));
    std::vector<Pose> poses;
    for (int frame = 0; frame <= steps; ++frame) poses.push_back(motion.At(motion.Beats() * frame / steps));

    Gltf::File file;
    file.clip = {motion.Beats() * Motion::SecondsOfBeat, motion.IsLooping(), {}, MoodTrack(motion)};
    const Skeleton& skeleton = motion.GetSkeleton();
    for (const Skeleton::Joint& joint : skeleton.Bones()) {
        int bone = Gltf::Add(file.nodes, {joint.name, joint.parent, skeleton.FromParent(joint)});
        file.clip->channels.push_back(ChannelOf(bone, poses));
    }
    return file;
}
