#pragma once

#include "client/app/sound/FXSound.h"
#include "client/base/ObjectPool.h"
#include "engine/audio/AudioSource.h"
#include "engine/core/Vector.h"

#include <map>

// Everything that is heard in the same way wherever the player looks: music, the song of a dance and the shared
// effects.
class SoundManager {
public:
    static SoundManager& Instance();

    void Initialize();
    void LoadDefaultSound();
    void LoadBundleSound();                        // when the packages are there
    Shared<AudioClip> GetAudioClip(FXSound sound); // none while its package isn't there
    void UnLoadFxSound(FXSound sound) { _clips.erase(sound); }

    const Ref<AudioSource>& GlobalBGM() const { return _globalBGMAudioSource; }
    const Ref<AudioSource>& DancingHallBGM() const { return _dancingHallBGMAudioSource; }
    void ClearBGMSound();
    float BGMVolume() const { return _bgmVolume; }

    // The option of the player times a factor of the game.
    void ChangeBGMVolume(float masterValue, float value);
    void ChangeSFXVolume(float masterValue, float value);

    // An effect by its id is heard at the square of the player's volume, a clip at the volume itself: players know
    // their sliders so.
    void Play(FXSound entry, float volume = 1);
    void Play(const Shared<AudioClip>& clip, float volume = 1, bool ignoreOptionValume = false);
    void Stop();
    void PlayPos(FXSound entry, Vector3 position, float volume = 1);
    void PlayPos(const Shared<AudioClip>& clip, Vector3 position, float volume = 1);

    // On a source of its own, until whoever took it gives it back with Release, or until the owner's object is
    // deactivated or destroyed: no loop outlives what it belongs to. None for FXSound::None.
    ObjectPoolWrapper<AudioSource> TakePlay(Component& owner, FXSound entry, float volume, float speed, float delay,
                                            bool repeat);
    ObjectPoolWrapper<AudioSource> TakePlay(Component& owner, const Shared<AudioClip>& clip, float volume, float speed,
                                            float delay, bool repeat, bool ignoreOptionValume = false);

private:
    void LoadSounds(bool isDefaultResource);

    Ref<SceneObject> _globalAudioObj; // has all sources, those of the pool as well
    Ref<AudioSource> _globalAudioSource, _globalBGMAudioSource, _dancingHallBGMAudioSource;
    std::unique_ptr<ObjectPool<AudioSource>> _audio2DPool;
    float _bgmVolume = 0, _sfxVolume = 0; // until the options are loaded
    std::map<FXSound, Shared<AudioClip>> _clips;
};
