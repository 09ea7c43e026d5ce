/*
 * Samples the keys of a bone at a time and holds the first and last value outside of them; At
 * needs at least one key.
 */
#include "engine/animation/BoneTrack.h"

static Vector3 Between(Vector3 from, Vector3 to, float part) { return Lerp(from, to, part); }
static Quaternion Between(const Quaternion& from, const Quaternion& to, float part) { return Slerp(from, to, part); }

template <class T> T BoneTrack::Keys<T>::At(float time) const {
    // The first key that is later. For keys at 0, 1 and 3, time 2 lies (2 - 1) / (3 - 1) = 0.5 of
    // the way.
    size_t next = std::ranges::upper_bound(times, time) - times.begin();
    if (next == 0) return values.front();
    if (next == times.size() || isStepped) return values[next - 1];
    return Between(values[next - 1], values[next], (time - times[next - 1]) / (times[next] - times[next - 1]));
}

template struct BoneTrack::Keys<Quaternion>;
template struct BoneTrack::Keys<Vector3>;

float BoneTrack::Length() const {
    auto end = [](const auto& keys) { return keys.IsEmpty() ? 0 : keys.times.back(); };
    return std::max({end(rotations), end(shifts), end(scales)});
}
