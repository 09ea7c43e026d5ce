/*
 * Makes one short sound from a recipe block. MakeEffect reads the settings of the head, plays the
 * notes of every line into one buffer, adds reverb and echo, and masters the result. Whether the
 * sound loops decides the handling of the buffer: a loop has its length from the start and what
 * passes its end wraps round, while other sounds grow with their notes, get room for the tail and
 * are trimmed.
 */
#include "tools/sounds/Effect.h"

#include "tools/sounds/Harmony.h"
#include "tools/sounds/Master.h"
#include "tools/sounds/Room.h"

#include <algorithm>

namespace {

// Times are in seconds and levels in decibels. A reverb or echo of 0 is left out, and loops at 0
// means a sound that ends.
struct EffectSettings {
    float level = 0; // against the usual loudness
    float reverb = 0, reverbLevel = -12;
    float echo = 0, echoLevel = -10, echoFeedback = 0.4f;
    float loops = 0; // seconds after which it begins anew
};

const SettingFields<EffectSettings> effectFields = {
    {"level", {&EffectSettings::level}},
    {"reverb", {&EffectSettings::reverb, &EffectSettings::reverbLevel}},
    {"echo", {&EffectSettings::echo, &EffectSettings::echoLevel, &EffectSettings::echoFeedback}},
    {"loops", {&EffectSettings::loops}}};

struct PlayedNote : Note {
    float start = 0;
};

// The marks may come in any order, and of a repeated one the last counts. "B6@.12/.3*.8" gives
// pitch 95, start 0.12, length 0.3 and velocity 0.8; what isn't written keeps its default.
PlayedNote ParseNote(const RecipeLine& line, const std::string& text) {
    size_t nameEnd = std::min(text.find_first_of("@/*"), text.size());
    PlayedNote note;
    try {
        note.pitch = ParsePitch(text.substr(0, nameEnd));
    } catch (const std::exception& error) {
        line.Fail("\"" + text + "\": " + error.what());
    }
    for (size_t at = nameEnd; at < text.size();) {
        size_t end = std::min(text.find_first_of("@/*", at + 1), text.size());
        float number = ParseNumber(line, std::string_view(text).substr(at + 1, end - at - 1));
        (text[at] == '@' ? note.start : text[at] == '/' ? note.length : note.velocity) = number;
        at = end;
    }
    return note;
}

// Ends a sound where nothing more is heard.
void Trim(Sound& sound) {
    float peak = 0;
    for (Frame frame : sound) peak = std::max({peak, std::abs(frame.left), std::abs(frame.right)});
    // One frame stays at least, unless the sound was empty. In pure silence the peak is 0 and
    // nothing is below it, so the length stays.
    size_t end = sound.size();
    while (end > 1 && std::max(std::abs(sound[end - 1].left), std::abs(sound[end - 1].right)) < peak / 1000) --end;
    sound.resize(end);
    FadeOut(sound, 0.01);
}

} // namespace

Sound MakeEffect(const Instruments& instruments, const RecipeBlock& block, float step) {
    constexpr float Loudness = -20, Ceiling = 0.7f;
    EffectSettings settings;
    // The steps are no setting of the sound itself: the caller hands over one of them as `step`.
    for (const auto& [name, value] : block.head.settings)
        if (name != "steps") ApplySetting(block.head, name, value, effectFields, settings);

    bool loops = settings.loops > 0;
    Sound sound(ToFrames(settings.loops));
    for (const RecipeLine& line : block.lines) {
        Instrument instrument = FindInstrument(instruments, line);
        // The second condition lets a line without notes enter once, so that Word is asked for the
        // missing one.
        for (size_t i = 1; i < line.words.size() || i == 1; ++i) {
            PlayedNote note = ParseNote(line, line.Word(i, "a note"));
            note.pitch += step;
            Sound played = PlayNote(instrument, note);
            size_t start = ToFrames(note.start);
            // AddSound drops what lies past the end of a sound that doesn't loop, so there must be
            // room before the call.
            if (!loops) sound.resize(std::max(sound.size(), start + played.size()));
            AddSound(played, sound, start, loops);
        }
    }

    // Five echoes have room: at the default feedback of 0.4 the fifth power is about 0.01.
    float tail = std::max(settings.reverb, settings.echo * 5);
    if (!loops) sound.resize(sound.size() + ToFrames(tail));
    // Reverb and echo both answer this copy, so the echo doesn't repeat the reverb.
    Sound dry = sound;
    if (settings.reverb > 0) {
        Sound answer = MakeReverb(dry, settings.reverb, loops);
        for (size_t i = 0; i < sound.size(); ++i) sound[i] += answer[i] * FromDecibels(settings.reverbLevel);
    }
    if (settings.echo > 0) {
        Sound answer = MakeEcho(dry, settings.echo, settings.echoFeedback, loops);
        for (size_t i = 0; i < sound.size(); ++i) sound[i] += answer[i] * FromDecibels(settings.echoLevel);
    }
    if (!loops) Trim(sound);
    Master(sound, Loudness + settings.level, Ceiling, 0.2, loops);
    return sound;
}
