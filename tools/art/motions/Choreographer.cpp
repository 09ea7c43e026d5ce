/*
 * Translates the lines of the cues into the tracks, swings and jumps of a Choreography. Compose
 * takes the jumps first, because the travel of steps and turns is fitted to them, then the swings
 * and keys, and last sums up the turns. A mirrored cue swaps the sides and flips its places and
 * angles while it is read, so the result carries no mark of mirroring. A name that isn't known
 * ends in Fail on its line.
 */
#include "tools/art/motions/Choreographer.h"

#include <algorithm>

namespace {

using Feel = Style::Feel;

constexpr float Gravity = 245; // centimetres a beat, in each beat
constexpr float StepBeats = 0.72f, MoodLead = 0.3f;
constexpr float Endless = 1000;

// Moves of less than a beat look like a slide show, unless they are meant to. The larger a part, the less it snaps.
constexpr float ArmSnap = 0.8f, HeadSnap = 0.65f, TrunkSnap = 0.4f;

struct SidedName {
    const char *left, *right, *both;
};
constexpr SidedName Arms = {"left", "right", "arms"}, Feet = {"lfoot", "rfoot", "feet"},
                    Heels = {"lheel", "rheel", "heels"}, Wrists = {"lwrist", "rwrist", "wrists"},
                    Shoulders = {"lshoulder", "rshoulder", "shoulders"};

const std::map<std::string, ArmKey::Anchor, std::less<>> Anchors = {
    {"shoulder", ArmKey::Anchor::Shoulder}, {"level", ArmKey::Anchor::Level}, {"head", ArmKey::Anchor::Head},
    {"hips", ArmKey::Anchor::Hips},         {"thigh", ArmKey::Anchor::Thigh}, {"room", ArmKey::Anchor::Room}};

// Both the words after the first and the names of settings are checked, so a misspelt one fails
// instead of being passed over.
void RefuseOthers(const RecipeLine& line, std::initializer_list<std::string_view> known,
                  std::initializer_list<SidedName> sided = {}) {
    auto check = [&](std::string_view name) {
        auto isIt = [name](const SidedName& of) { return name == of.left || name == of.right || name == of.both; };
        if (name == "girl" || name == "boy" || std::ranges::count(known, name) || std::ranges::any_of(sided, isIt))
            return;
        line.Fail("\"" + std::string(name) + "\" means nothing here");
    };
    std::for_each(line.words.begin() + 1, line.words.end(), check);
    for (const auto& [name, value] : line.settings) check(name);
}

// Tells each side that the line names, as it is after mirroring, and the name of its setting.
template <class Call> void ForSides(const Cue& cue, const SidedName& names, Call call) {
    for (Side side : BothSides) {
        // In a mirrored cue the right side takes what "left" says. A side's own name goes before
        // the common one, so "left" together with "arms" gives only the other arm the common
        // value.
        const char* own = (side == Side::Left) != cue.isMirrored ? names.left : names.right;
        if (cue.line.Has(own))
            call(side, own);
        else if (cue.line.Has(names.both))
            call(side, names.both);
    }
}

// Those that are missing are 0.
template <size_t Count> std::array<float, Count> NumbersOf(const RecipeLine& line, std::string_view text) {
    std::vector<std::string> pieces = Split(text, ',');
    // Has to come before the transform, which would otherwise write past the array. With a Count
    // of 3, "20,30" gives 20, 30 and 0.
    if (pieces.size() > Count) line.Fail("\"" + std::string(text) + "\" has too many numbers");
    std::array<float, Count> numbers = {};
    std::ranges::transform(pieces, numbers.begin(), [&](const std::string& piece) { return line.Parse(piece); });
    return numbers;
}

Vector3 VectorOf(const RecipeLine& line, std::string_view text) {
    auto [x, y, z] = NumbersOf<3>(line, text);
    return {x, y, z};
}

Vector3 Way(const Cue& cue, const char* name) {
    return VectorOf(cue.line, cue.line.Text(name)) * Vector3(cue.isMirrored ? -1 : 1, 1, 1);
}

// Mirroring keeps the first angle and flips the other two: 10, 20, 5 becomes 10, -20, -5.
Vector3 Angles(const Cue& cue, const char* name) {
    return VectorOf(cue.line, cue.line.Text(name)) * (cue.isMirrored ? Vector3(1, -1, -1) : Vector3(1, 1, 1));
}

Move MoveOf(const Cue& cue, float snap) {
    Move move{.beat = cue.beat, .travel = Endless};
    switch (cue.style.feel.value_or(Feel::Hit)) {
    case Feel::Hit: move = {cue.beat, 0.96f, Move::Manner::Stop, snap}; break;
    case Feel::Sharp: move = {cue.beat, 0.62f, Move::Manner::Stop, snap * 0.8f}; break;
    case Feel::Soft: move.travel = 2; break;
    case Feel::Flow: move.manner = Move::Manner::Flow; break;
    case Feel::Steady: move.manner = Move::Manner::Steady; break;
    }
    // A travel of the cue's own goes before that of its feel, and the pace stretches either: a hit
    // at pace 2 takes 0.96 * 2 = 1.92 beats.
    move.travel = cue.style.travel.value_or(move.travel) * cue.pace;
    return move;
}

} // namespace

Choreography Choreographer::Compose(const RecipeBook& book, const std::vector<Cue>& cues) {
    Choreographer choreographer(book);
    // Stands ahead of the other keys as key 0, which "facing" overwrites.
    choreographer._result.turn.Add({.beat = -Endless}, 0); // each key of it is a turn from the one before
    for (const Cue& cue : cues)
        if (cue.line.Has("jump")) choreographer.AddJump(cue);
    for (const Cue& cue : cues) {
        if (cue.line.Has("swing"))
            choreographer.AddSwing(cue);
        else if (!cue.line.Has("jump"))
            choreographer.AddKeys(cue);
    }
    Choreography& result = choreographer._result;
    // Has to wait until the last key is in. Turns of 90 and 90 after a facing of 30 become 30, 120
    // and 210.
    for (int key = 1; key < result.turn.Count(); ++key) result.turn[key] += result.turn[key - 1];
    // The name is only a reference to a member, so without the move the whole choreography would
    // be copied.
    return std::move(result);
}

void Choreographer::AddJump(const Cue& cue) {
    RefuseOthers(cue.line, {"jump"});
    if (!cue.IsSpan()) cue.line.Fail("a jump needs its two beats, as in 2.2..3");
    float flight = cue.until - cue.beat;
    // The height from which a fall takes half the flight: 0.8 beats give 245 * 0.64 / 8 = 19.6
    // centimetres.
    _result.jumps.push_back({cue.beat, cue.until, Gravity * flight * flight / 8});
}

void Choreographer::AddSwing(const Cue& cue) {
    const RecipeLine& line = cue.line;
    RefuseOthers(line, {"swing", "every", "phase", "at", "hips", "chest", "head"}, {Arms, Wrists, Shoulders});
    if (!cue.IsSpan()) line.Fail("a swing needs its two beats, as in 2..4");
    Swing swing{cue.beat, cue.until, line.Number("every", 1) * cue.pace, line.Number("phase")};
    auto add = [&](Swing::Part part, Side side, Vector3 amplitude) {
        // An amplitude of 0 gets no entry, and SwingAt passes over a part without one.
        if (amplitude != Vector3()) swing.amplitudes[{part, side}] = amplitude;
    };
    add(Swing::Part::Shift, Side::Left, Way(cue, "at"));
    add(Swing::Part::Hips, Side::Left, Angles(cue, "hips"));
    add(Swing::Part::Chest, Side::Left, Angles(cue, "chest"));
    add(Swing::Part::Head, Side::Left, Angles(cue, "head"));
    auto addSided = [&](Swing::Part part, const SidedName& names) {
        // Not flipped for a mirrored cue, as Arm counts these as for a left arm and mirrors them
        // itself.
        ForSides(cue, names, [&](Side side, const char* name) { add(part, side, VectorOf(line, line.Text(name))); });
    };
    addSided(Swing::Part::Hand, Arms);
    addSided(Swing::Part::Wrist, Wrists);
    addSided(Swing::Part::Shoulder, Shoulders);
    _result.swings.push_back(std::move(swing));
}

void Choreographer::AddKeys(const Cue& cue) {
    const RecipeLine& line = cue.line;
    RefuseOthers(line,
                 {"hit", "sharp", "soft", "flow", "steady", "in", "sweep", "glide", "place", "turn", "facing", "bounce",
                  "at", "hips", "chest", "head", "face"},
                 {Arms, Feet, Heels});
    AddTrunk(cue);
    ForSides(cue, Arms, [&](Side side, const char* name) { AddArm(cue, side, line.Text(name)); });
    ForSides(cue, Feet, [&](Side side, const char* name) {
        // Height and kneeOut come last, so a plain step can leave them out: "12,5,20" is x, z and
        // turnOut.
        auto [x, z, turnOut, heel, height, kneeOut] = NumbersOf<6>(line, line.Text(name));
        AddFoot(cue, side,
                {.ball = {x, height, z},
                 .turnOut = turnOut,
                 .heel = heel,
                 .kneeOut = kneeOut,
                 .glides = line.Has("glide")});
    });
    ForSides(cue, Heels, [&](Side side, const char* name) {
        auto [heel, kneeOut] = NumbersOf<2>(line, line.Text(name));
        AddFoot(cue, side, {.heel = heel, .kneeOut = kneeOut, .staysPut = true});
    });
    if (line.Has("face")) _result.mood.Add({.beat = cue.beat - MoodLead}, line.Text("face"));
}

void Choreographer::AddTrunk(const Cue& cue) {
    const RecipeLine& line = cue.line;
    if (line.Has("at")) _result.shift.Add(MoveOf(cue, TrunkSnap), Way(cue, "at"));
    if (line.Has("hips")) _result.hips.Add(MoveOf(cue, TrunkSnap), Angles(cue, "hips"));
    if (line.Has("chest")) _result.chest.Add(MoveOf(cue, TrunkSnap), Angles(cue, "chest"));
    if (line.Has("head")) _result.head.Add(MoveOf(cue, HeadSnap), Angles(cue, "head"));
    if (line.Has("bounce")) _result.bounce.Add({cue.beat}, line.Number("bounce"));

    Move ofFrame = MoveOf(cue, 0);
    // OnTheFloor multiplies by the pace again, so it is taken out first.
    ofFrame.travel = OnTheFloor(cue, ofFrame.travel / cue.pace).travel;
    if (line.Has("turn")) _result.turn.Add(ofFrame, line.Number("turn") * (cue.isMirrored ? -1 : 1));
    // Turns the whole motion, as the later turns are summed up from key 0.
    if (line.Has("facing")) _result.turn[0] = line.Number("facing");
    if (line.Has("place")) {
        Vector3 place = Way(cue, "place");
        // The second number written is the depth on the floor, so "30,20" lands at x 30, z 20.
        _result.place.Add(ofFrame, {place.x, 0, place.y});
    }
}

// What arrives during a jump doesn't begin before it.
Move Choreographer::OnTheFloor(const Cue& cue, float usualTravel) const {
    Move move{.beat = cue.beat, .travel = cue.style.travel.value_or(usualTravel) * cue.pace};
    if (cue.style.travel) return move;
    // For a jump of 2.2..3, a step on 3 travels 0.8 beats. One right on the take-off keeps its
    // usual travel.
    for (const Jump& jump : _result.jumps)
        if (cue.beat > jump.takeOff && cue.beat <= jump.landing) move.travel = cue.beat - jump.takeOff;
    return move;
}

void Choreographer::AddFoot(const Cue& cue, Side side, const FootKey& foot) {
    Move move = OnTheFloor(cue, foot.staysPut ? MoveOf(cue, 0).travel / cue.pace : StepBeats);
    // Flow would otherwise hand a heel its endless travel.
    if (foot.staysPut) move.travel = std::min(move.travel, 2.0f);
    // Replaces all of the above, the fitting to a jump included, by the feel's own travel and
    // manner.
    if (cue.style.feel == Feel::Steady) move = MoveOf(cue, 0);
    _result.feet[side].Add(move, foot);
}

RecipeLine Choreographer::Word(const Cue& cue, const char* kind, const std::string& name) const {
    // The kind is checked too, so the name of a hand can't stand for an arm.
    if (!_book.Has(name) || _book.Get(name).Kind() != kind)
        cue.line.Fail("there is no " + std::string(kind) + " \"" + name + "\"");
    return _book.Get(name).head;
}

// "sky", "sky+fist", "sky+fist@20,30,5".
void Choreographer::AddArm(const Cue& cue, Side side, const std::string& text) {
    std::vector<std::string> pieces = Split(text, '@');
    std::vector<std::string> names = pieces.empty() ? pieces : Split(pieces[0], '+');
    if (names.empty()) cue.line.Fail("an arm needs a name");
    RecipeLine arm = Word(cue, "arm", names[0]);
    // A hand named in the cue goes before the arm's own, and "easy" serves where neither names
    // one.
    RecipeLine hand = Word(cue, "hand", names.size() > 1 ? names[1] : arm.Text("hand", "easy"));
    auto anchor = Anchors.find(arm.Text("on", "shoulder"));
    if (anchor == Anchors.end()) arm.Fail("a wrist can't be on \"" + arm.Text("on") + "\"");

    ArmKey key{.anchor = anchor->second,
               .wrist = pieces.size() > 1 ? VectorOf(cue.line, pieces[1]) : arm.Vector("wrist"),
               .elbow = arm.Vector("elbow"),
               .palm = arm.Vector("palm"),
               .bend = arm.Number("bend"),
               .shrug = arm.Number("shrug"),
               .isSweeping = cue.line.Has("sweep"),
               .hand = {NumbersOf<Skeleton::FingerCount>(hand, hand.Text("curl")), hand.Number("spread")}};
    if (arm.Has("fingers")) key.fingers = arm.Vector("fingers");
    bool isWrittenRight = (side == Side::Right) != cue.isMirrored;
    // Keys count as for the left arm, but a place in the room is written as it stands. For an
    // unmirrored right arm, an x of -20 is kept as 20 and flipped back in Arm.
    if (key.anchor == ArmKey::Anchor::Room && isWrittenRight) key.wrist.x = -key.wrist.x;
    _result.arms[side].Add(MoveOf(cue, arm.Has("touching") ? 0 : ArmSnap), key);
}
