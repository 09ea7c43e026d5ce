/*
 * Keeps a music source and its widgets in step by polling. Update reads the source in each frame
 * and writes what it finds to the slider, the clock, the icon, the level display and the record.
 * The handlers for play, seek, pitch and volume change only the source, so their effect shows at
 * the next Update. Start must have set the clip before that, since Update asks it for its length.
 */
#include "tests/showcase/SoundPage.h"

#include "engine/audio/AudioSource.h"
#include "engine/core/Clock.h"
#include "engine/core/Format.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Image.h"
#include "engine/ui/Slider.h"
#include "engine/ui/TextLabel.h"
#include "tests/showcase/Drums.h"
#include "tests/showcase/Equalizer.h"

DESCRIBE(SoundPage, _music, _drums, _levels, _record, _time, _clock, _count, _playIcon, _playSprite, _pauseSprite,
         OnPlay, OnSeek, OnPitch, OnVolume, OnDrum, OnCount)

void SoundPage::Start() {
    Component::Start();
    _music->SetClip(Drums::MakeLoop());
    _time->SetRange(0, _music->Clip()->Length());
}

void SoundPage::Update() {
    bool isPlaying = _music->IsPlaying();
    float time = _music->PlaybackTime();
    // Set silently, so that following the music isn't taken for a seek by the player.
    _time->SetValueWithoutNotify(time);
    _clock->SetText(Format("{0:0.00} / {1:0.00}", time, _music->Clip()->Length()));
    _playIcon->SetSprite(isPlaying ? _pauseSprite : _playSprite);
    _levels->SetStrength(isPlaying ? _music->Volume() : 0);
    // Scaled by the frame time, so the speed doesn't depend on the frame rate: 200 a second at
    // pitch 1, 100 at pitch 0.5.
    if (isPlaying) _record->Rotate(-200 * _music->Pitch() * Clock::DeltaTime(), {0, 0, 1});
}

void SoundPage::OnPlay() { _music->IsPlaying() ? _music->Pause() : _music->Play(); }
void SoundPage::OnSeek(float seconds) { _music->SetPlaybackTime(seconds); }
void SoundPage::OnPitch(float pitch) { _music->SetPitch(pitch); }
void SoundPage::OnVolume(float volume) { _music->SetVolume(volume); }
void SoundPage::OnDrum(int kind) { _drums->PlayOneShot(Drums::Make(static_cast<Drums::Kind>(kind))); }

void SoundPage::OnCount() {
    // Ends a count that is still running, or two would write to the same label in turn.
    _counting.Stop();
    _counting = StartTask(Count());
}

Task<> SoundPage::Count() {
    for (const char* word : {"3", "2", "1", "Dance!"}) {
        _count->SetText(word);
        Tween::Scale(_count->GetTransform(), {Vector3(1.6f, 1.6f, 1), Vector3(1, 1, 1)}, 0.3f,
                     {.ease = TweenEaseType::easeOutBack});
        // The first letter tells the last word from the numbers.
        OnDrum(*word == 'D' ? Drums::Bell : Drums::Snare);
        co_await Wait::Seconds(0.5f);
    }
}
