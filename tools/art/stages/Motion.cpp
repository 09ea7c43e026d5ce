/*
 * Reads from a recipe line how a part moves, and writes that as the tracks of a clip. Read changes
 * the fields that the line names and leaves the others, so a motion can be handed down and added
 * to. Tracks then samples a function of the beat for each kind of change in use, and Track turns
 * the samples into text.
 */
#include "tools/art/stages/Motion.h"

#include "tools/art/common/Sheet.h"

#include <algorithm>
#include <cstdio>

namespace {

constexpr int KeysOfBeat = 6;

// `value` gives the text for a time in beats.
std::string Track(const std::string& target, const char* field, int keyCount, auto value) {
    std::string keys;
    // One key more than keyCount, as both ends of the round get one. Of 96, key 6 is at beat 1, or
    // 0.5 seconds.
    for (int key = 0; key <= keyCount; ++key) {
        float beat = static_cast<float>(key * Motion::Beats) / static_cast<float>(keyCount);
        keys += Filled("{}: {}; ", beat * Motion::BeatSeconds, value(beat));
    }
    return Filled(R"(<Item target="{}" field="{}" keys="{}"/>)", target, field, keys);
}

// 1 on the beat, and nearly 0 before the next.
float Kick(float beat) {
    float left = 1 - (beat - std::floor(beat));
    return left * left;
}

} // namespace

std::string ToText(Vector3 vector) { return Filled("{} {} {}", vector.x, vector.y, vector.z); }

std::string ToText(Color color) {
    Color32 bytes(color);
    char text[10];
    std::snprintf(text, sizeof text, "#%02X%02X%02X%02X", bytes.r, bytes.g, bytes.b, bytes.a);
    return text;
}

bool Motion::Read(const RecipeLine& line, int copy, bool isMirrored) {
    float side = isMirrored ? -1 : 1;
    bool moves = false;
    // A mirror across x turns round what moves along x, but what turns around y and z.
    auto read = [&](const char* name, Vector3& value, Vector3 inMirror) {
        if (!line.Has(name)) return;
        value = line.Vector(name) * inMirror;
        moves = true;
    };
    read("sway", sway, {1, side, side});
    read("spin", spin, {1, side, side});
    read("bob", bob, {side, 1, 1});
    read("hop", hop, {side, 1, 1});
    read("swell", swell, {1, 1, 1});
    bars = line.Number("bars", bars);
    phase = line.Number("phase", phase);
    scroll = line.Vector("scroll", scroll);
    low = line.Number("low", low);
    pulse = line.Text("pulse", pulse);
    // A length that divides the 16 beats lets the pulse end with the round.
    if (!pulse.empty() && Beats % pulse.size() != 0) line.Fail("a pulse has 1, 2, 4, 8 or 16 beats");
    // Each copy is a beat later than the one before: "x..." is ".x.." for copy 1.
    if (line.Has("chase") && !pulse.empty()) std::ranges::rotate(pulse, pulse.end() - copy % std::ssize(pulse));
    return moves;
}

std::string Motion::Tracks(const std::string& target, Vector3 home) const {
    constexpr int Fine = Beats * KeysOfBeat;
    const Vector3 none;
    // With bars at 4 and no phase, one wave fills the 16 beats and is highest at beat 4.
    auto wave = [&](float beat) { return std::sin((beat / (4 * bars) + phase) * 2 * Pi); };
    auto turn = [&](float beat) { return ToText(sway * wave(beat) + spin * (beat / Beats)); };
    auto place = [&](float beat) {
        // With no phase a hop is back home on each beat and highest halfway.
        return ToText(home + bob * wave(beat) + hop * std::abs(std::sin((beat + phase) * Pi)));
    };
    auto size = [&](float beat) { return ToText(Vector3(1, 1, 1) + swell * Kick(beat + phase)); };
    auto shift = [&](float beat) { return Filled("{} {}", scroll.x * beat / Beats, -scroll.y * beat / Beats); };
    auto light = [&](float beat) {
        // The last key, at beat 16, wraps to the first letter. With low at 0.3, an "o" starts its
        // beat at 0.3 + 0.7 * 0.45 = 0.615.
        char letter = pulse[static_cast<size_t>(beat) % pulse.size()];
        float level = Lerp(low, 1.0f, Kick(beat) * (letter == 'x' ? 1 : letter == 'o' ? 0.45f : 0));
        return ToText(Color{level, level, level});
    };
    std::string tracks;
    if (sway != none || spin != none) tracks += Track(target, "Transform.rotation", Fine, turn);
    if (bob != none || hop != none) tracks += Track(target, "Transform.position", Fine, place);
    if (swell != none) tracks += Track(target, "Transform.scale", Fine, size);
    if (scroll != none) tracks += Track(target, "MeshRenderer.textureOffset", 1, shift);
    if (!pulse.empty()) tracks += Track(target, "MeshRenderer.color", Fine, light);
    return tracks;
}
