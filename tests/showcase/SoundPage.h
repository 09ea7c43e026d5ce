/*
 * Declares a page whose Update reads the music source and whose handlers write to it.
 */
#pragma once

#include "engine/scene/Component.h"

class AudioSource;
class Equalizer;
class Image;
class Slider;
class TextLabel;

// A record player, drums to play with, and a countdown.
class SoundPage : public Component {
    COMPONENT(SoundPage, Component)
protected:
    void Start() override;
    void Update() override;

private:
    void OnPlay();
    void OnSeek(float seconds);
    void OnPitch(float pitch);
    void OnVolume(float volume);
    void OnDrum(int kind);
    void OnCount();
    Task<> Count();

    // Pause, seek, pitch and volume go to _music alone; _drums gets the single hits.
    Ref<AudioSource> _music, _drums;
    Ref<Equalizer> _levels;
    Ref<Transform> _record;
    Ref<Slider> _time;
    Ref<TextLabel> _clock, _count;
    Ref<Image> _playIcon;
    Shared<class Sprite> _playSprite, _pauseSprite;
    // The latest countdown, kept so that OnCount can stop it before it starts another.
    TaskHandle _counting;
};
