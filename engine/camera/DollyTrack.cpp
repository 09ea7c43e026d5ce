/*
 * Turns a place on the track, in one of three units, into a position and a rotation in the world.
 * PartAt brings the place to a part from 0 to 1, Along evaluates the curve there in the track's
 * own space, and the transform is applied last. Distances come from a table that Ways fills on
 * first use and OnFieldsSet discards.
 */
#include "engine/camera/DollyTrack.h"

DESCRIBE_ENUM(TrackUnits, PathUnits, Distance, Normalized)
DESCRIBE(DollyTrack, (_points, Key("points")), (_aims, Key("aims")), (_isLooped, Key("looped")))

void DollyTrack::OnFieldsSet() {
    Base::OnFieldsSet();
    _ways.clear();
}

int DollyTrack::PieceCount(const std::vector<float>& numbers) const {
    // Three numbers make a point. Four points have 3 pieces, or 4 when looped, the last leading
    // back to the first.
    int count = static_cast<int>(numbers.size() / 3);
    return _isLooped ? count : std::max(count - 1, 0);
}

// A Catmull-Rom curve. An open one goes straight on beyond its ends.
Vector3 DollyTrack::Along(const std::vector<float>& numbers, float part) const {
    int count = static_cast<int>(numbers.size() / 3), pieces = PieceCount(numbers);
    auto point = [&](int index) {
        const float* first = &numbers[static_cast<size_t>((index + count) % count) * 3];
        return Vector3(first[0], first[1], first[2]);
    };
    if (count < 2) return count ? point(0) : Vector3();
    // The clamp puts part 1 at the end of the last piece, with t at 1, instead of at the start of
    // one that doesn't exist.
    int piece = std::clamp(static_cast<int>(part * static_cast<float>(pieces)), 0, pieces - 1);
    float t = part * static_cast<float>(pieces) - static_cast<float>(piece);
    Vector3 from = point(piece), to = point(piece + 1), step = to - from;
    Vector3 leaving = _isLooped || piece > 0 ? (to - point(piece - 1)) / 2 : step;
    Vector3 arriving = _isLooped || piece + 2 < count ? (point(piece + 2) - from) / 2 : step;
    return from + step * (t * t * (3 - 2 * t)) + (leaving * (1 - t) - arriving * t) * (t * (1 - t));
}

const std::vector<float>& DollyTrack::Ways() const {
    constexpr int StepsOfPiece = 64;
    if (!_ways.empty()) return _ways;
    int steps = PieceCount(_points) * StepsOfPiece;
    _ways.push_back(0);
    Vector3 last = Along(_points, 0);
    for (int step = 1; step <= steps; ++step) {
        Vector3 next = Along(_points, static_cast<float>(step) / static_cast<float>(steps));
        _ways.push_back(_ways.back() + (next - last).Length());
        last = next;
    }
    return _ways;
}

float DollyTrack::End(TrackUnits units) const {
    if (units == TrackUnits::PathUnits) return static_cast<float>(PieceCount(_points));
    return units == TrackUnits::Distance ? Ways().back() : 1;
}

// From 0 to 1, with an equal share for each piece between two points.
float DollyTrack::PartAt(float place, TrackUnits units) const {
    float part = End(units) > 0 ? Clamp01(place / End(units)) : 0;
    if (units == TrackUnits::PathUnits || Length() == 0) return part;
    const std::vector<float>& ways = Ways();
    float way = part * Length();
    // The first entry beyond the way is greater than the one before it, so the division below is
    // never by 0. With ways of 0, 1 and 3 and a way of 2, steps is 2 - 1/2 = 1.5, and the part is
    // 0.75.
    auto next = std::upper_bound(ways.begin(), ways.end(), way);
    if (next == ways.end()) return 1;
    float steps = static_cast<float>(next - ways.begin()) - (*next - way) / (*next - next[-1]);
    return steps / static_cast<float>(ways.size() - 1);
}

Vector3 DollyTrack::PositionAt(float place, TrackUnits units) const {
    return GetTransform().ToWorld(Along(_points, PartAt(place, units)));
}

Quaternion DollyTrack::RotationAt(float place, TrackUnits units) const {
    constexpr float Near = 1e-3f;
    float part = PartAt(place, units);
    // Without aims, the view follows the curve; with them, it goes to a second curve at the same
    // part, whatever the number of points in each. A view of zero has no direction, so the track's
    // own rotation remains.
    Vector3 view = _aims.empty() ? Along(_points, part + Near) - Along(_points, part - Near)
                                 : Along(_aims, part) - Along(_points, part);
    return GetTransform().Rotation() * (view == Vector3() ? Quaternion() : Quaternion::LookRotation(view));
}
