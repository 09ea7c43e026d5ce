/*
 * Moves a row of bars by the clock alone, without listening to any sound. Start copies the first
 * bar until there are _count, and Update sets their heights from two waves and a beat.
 */
#include "tests/showcase/Equalizer.h"

#include "engine/core/Clock.h"
#include "engine/scene/SceneObject.h"

DESCRIBE(Equalizer, _bar, (_count, Key("count")), (_strength, Key("strength")))

void Equalizer::Start() {
    Component::Start();
    _bars = {_bar};
    while (static_cast<int>(_bars.size()) < _count) _bars.push_back(Instantiate(_bar, &GetObject()));
}

void Equalizer::Update() {
    auto time = static_cast<float>(Clock::Time());
    float beat = std::exp(-4 * std::fmod(time * 2, 1.0f)), height = GetRect().GetRectangle().height;
    for (size_t i = 0; i < _bars.size(); ++i) {
        float place = static_cast<float>(i) / static_cast<float>(_bars.size());
        float wave = std::abs(std::sin(time * 3 + place * 9) * std::cos(time * 1.7f - place * 23));
        // The beat weakens towards the last bar. At strength 1 the level stays below 0.97, so only
        // a greater strength meets the cap.
        float level = 0.12f + _strength * (0.55f * wave + 0.3f * beat * (1 - place));
        _bars[i]->SetHeight(height * std::min(level, 1.0f));
    }
}
