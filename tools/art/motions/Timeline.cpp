/*
 * Weighs the keys of a track for a given beat, from moves kept sorted by beat. SharesAt adds up
 * how far each move has come, lets AddMomentum carry speed through flowing keys, and takes the
 * differences of neighbours as weights. Add keeps the order that the binary searches and Travel
 * rely on.
 */
#include "tools/art/motions/Timeline.h"

#include "tools/art/motions/Space.h"

#include <algorithm>

namespace {

constexpr float SameBeat = 1e-3f;
constexpr float Overshoot = 0.09f, DrawBack = 0.06f;
constexpr float Settled = 2.2f; // times the travel

// Both branches give 1.09 at t = 1, so the curve does not jump there; the swing then fades out
// towards 2.2.
float Snapped(float t) {
    if (t < 1)
        return SmoothStep(0.1f, 1, t) * (1 + Overshoot) - DrawBack * SmoothStep(0, 0.2f, t) * SmoothStep(0.5f, 0.2f, t);
    return 1 + Overshoot * SmoothStep(Settled, 1, t) * std::cos((t - 1) * 3.4f);
}

// How far a move has come; it is due at 1.
float Progress(const Move& move, float t) {
    if (t <= 0) return 0;
    if (t >= Settled) return 1;
    return move.manner == Move::Manner::Steady ? Clamp01(t) : Lerp(SmoothStep(0, 1, t), Snapped(t), move.snap);
}

} // namespace

// With moves at 1 and 2, one at 2.0005 replaces the second and gives {1, false}. Two keys on one
// beat would leave no travel, by which SharesAt divides.
std::pair<int, bool> Timeline::Add(const Move& move) {
    auto place = std::ranges::lower_bound(_moves, move.beat - SameBeat, {}, &Move::beat);
    int key = static_cast<int>(place - _moves.begin());
    bool isNew = place == _moves.end() || place->beat > move.beat + SameBeat;
    if (isNew)
        _moves.insert(place, move);
    else
        *place = move;
    return {key, isNew};
}

float Timeline::Travel(int key) const { return std::min(_moves[key].travel, BeatOf(key) - BeatOf(key - 1)); }

bool Timeline::FlowsThrough(int key) const {
    return key > 0 && key + 1 < Count() && _moves[key].manner == Move::Manner::Flow &&
           BeatOf(key + 1) - Travel(key + 1) < BeatOf(key) + SameBeat;
}

// A key is passed at the mean speed of the moves on both of its sides.
void Timeline::AddMomentum(int key, float amount, std::vector<float>& done) const {
    if (!FlowsThrough(key)) return;
    // Equal shares leave the weight of this key as it is, and shift weight from the key before to
    // the one after.
    float share = amount / (Travel(key) + Travel(key + 1));
    done[key] += share;
    done[key + 1] += share;
}

std::vector<Timeline::Share> Timeline::SharesAt(float beat) const {
    std::vector<float> done(Count() + 1);
    done[0] = 1;
    for (int key = 1; key < Count(); ++key) {
        float travel = Travel(key), t = (beat - BeatOf(key)) / travel + 1;
        done[key] += Progress(_moves[key], t);
        if (t <= 0 || t >= 1) continue;
        // The slope terms of a cubic Hermite curve: zero at both ends of the move, so its keys are
        // still met exactly.
        AddMomentum(key - 1, travel * t * (1 - t) * (1 - t), done);
        AddMomentum(key, -travel * t * t * (1 - t), done);
    }
    std::vector<Share> shares;
    // Halfway through a single smooth move `done` is 1, 0.5, 0, so both keys weigh 0.5.
    for (int key = 0; key < Count(); ++key)
        if (done[key] != done[key + 1]) shares.push_back({key, done[key] - done[key + 1]});
    return shares;
}

std::optional<Timeline::Passage> Timeline::PassageAt(float beat) const {
    int key = static_cast<int>(std::ranges::upper_bound(_moves, beat, {}, &Move::beat) - _moves.begin());
    if (key == 0 || key == Count()) return {};
    float start = BeatOf(key) - Travel(key);
    if (beat <= start) return {};
    return Passage{key, start, (beat - start) / Travel(key)};
}
