/*
 * Plays sounds through sources on one object that survives scene changes: one for effects played
 * once, two for music, and a pool for sounds with their own pitch, delay or loop. Initialize
 * creates them all and must run before anything is played or a music volume is set. The overloads
 * for ids get their clip from GetAudioClip, which keeps what it has loaded, and hand it to the
 * overloads for clips.
 */
#include "client/app/sound/SoundManager.h"

#include "client/storage/packages/ResourceLoad.h"
#include "engine/scene/SceneObject.h"

SoundManager& SoundManager::Instance() {
    static SoundManager instance;
    return instance;
}

void SoundManager::Initialize() {
    SceneObject& object = SceneObject::Create("GlobalAudio");
    object.SurviveSceneChanges();
    _globalAudioObj = &object;
    _globalAudioSource = object.AddComponent<AudioSource>();
    _globalBGMAudioSource = object.AddComponent<AudioSource>();
    _dancingHallBGMAudioSource = object.AddComponent<AudioSource>();

    _audio2DPool = std::make_unique<ObjectPool<AudioSource>>();
    _audio2DPool->InitializeCreateCount = 7;
    _audio2DPool->ExpandCreateCount = 2;
    // A source that waits in the pool must be silent and hold no clip, or it would keep one alive
    // after UnLoadFxSound.
    _audio2DPool->OnRelease = [](Ref<AudioSource> source) {
        if (!source) return;
        source->Stop();
        source->SetClip(nullptr);
    };
    _audio2DPool->SetOnCreate({&object, [this] { return _globalAudioObj->AddComponent<AudioSource>(); }});
}

void SoundManager::LoadDefaultSound() { LoadSounds(/*isDefaultResource=*/true); }
void SoundManager::LoadBundleSound() { LoadSounds(/*isDefaultResource=*/false); }

void SoundManager::LoadSounds(bool isDefaultResource) {
    for (int id = 1; id < static_cast<int>(FXSound::Max); ++id) {
        auto sound = static_cast<FXSound>(id);
        if (SoundPath(sound)->isDefaultResource == isDefaultResource) GetAudioClip(sound);
    }
}

// Loads at the first request. A failed load isn't stored, so a clip asked for before its package
// is there can still be had later.
Shared<AudioClip> SoundManager::GetAudioClip(FXSound sound) {
    if (auto known = _clips.find(sound); known != _clips.end()) return known->second;
    const FxSoundInfo* info = SoundPath(sound);
    if (!info) return nullptr;
    Shared<AudioClip> clip = info->isDefaultResource ? ResourceLoad::Load<AudioClip>(info->soundPath)
                                                     : ResourceLoad::Load<AudioClip>("Sound", info->soundPath);
    if (clip) _clips[sound] = clip;
    return clip;
}

void SoundManager::ClearBGMSound() {
    for (const Ref<AudioSource>& source : {_globalBGMAudioSource, _dancingHallBGMAudioSource}) {
        source->SetLooping(false);
        source->Stop();
        source->SetClip(nullptr);
    }
}

void SoundManager::ChangeBGMVolume(float masterValue, float value) {
    _bgmVolume = masterValue * value;
    _globalBGMAudioSource->SetVolume(_bgmVolume);
    _dancingHallBGMAudioSource->SetVolume(_bgmVolume);
}

// Reaches only sounds started from now on; those of the pool keep the volume that they were given.
void SoundManager::ChangeSFXVolume(float masterValue, float value) { _sfxVolume = masterValue * value; }

// With a player's volume of 0.5 and a factor of 1, this hands on 0.5, and the overload for clips
// multiplies by 0.5 again: 0.25.
void SoundManager::Play(FXSound entry, float volume) { Play(GetAudioClip(entry), _sfxVolume * volume); }

void SoundManager::Play(const Shared<AudioClip>& clip, float volume, bool ignoreOptionValume) {
    if (clip && _globalAudioSource) _globalAudioSource->PlayOneShot(clip, ignoreOptionValume ? 1 : _sfxVolume * volume);
}

// Ends the effects on the shared source; those with a position or a source of the pool go on.
void SoundManager::Stop() { _globalAudioSource->Stop(); }

void SoundManager::PlayPos(FXSound entry, Vector3 position, float volume) {
    PlayPos(GetAudioClip(entry), position, _sfxVolume * volume);
}

void SoundManager::PlayPos(const Shared<AudioClip>& clip, Vector3 position, float volume) {
    if (clip) AudioSource::PlayAt(clip, position, _sfxVolume * volume);
}

// Its frame ends with the task, however that ends.
static Task<> HoldWhileOwned(ObjectPoolWrapper<AudioSource> taken) {
    // The destructor covers both ends: the wait is over, or the task is destroyed with its owner
    // while it still waits.
    const struct Hold {
        ObjectPoolWrapper<AudioSource> source;
        ~Hold() { source.Release(); }
    } hold{taken};
    co_await Wait::Until([taken] { return !taken.IsOnLoan(); });
}

ObjectPoolWrapper<AudioSource> SoundManager::TakePlay(Component& owner, FXSound entry, float volume, float speed,
                                                      float delay, bool repeat) {
    // Without this, None would borrow a source only to play nothing.
    if (entry == FXSound::None) return nullptr;
    return TakePlay(owner, GetAudioClip(entry), _sfxVolume * volume, speed, delay, repeat);
}

ObjectPoolWrapper<AudioSource> SoundManager::TakePlay(Component& owner, const Shared<AudioClip>& clip, float volume,
                                                      float speed, float delay, bool repeat, bool ignoreOptionValume) {
    ObjectPoolWrapper<AudioSource> taken = _audio2DPool->Take();
    Ref<AudioSource> source = taken.Value();
    // Loop, volume and pitch are set each time, since a source from the pool still has those of
    // its last use: OnRelease clears only the clip.
    source->SetClip(clip);
    source->SetLooping(repeat);
    source->SetVolume(ignoreOptionValume ? 1 : _sfxVolume * volume);
    source->SetPitch(speed);
    source->Play(delay);
    // The task holds a copy of the wrapper, so the source can come back through the caller or
    // through the owner's end.
    owner.StartTask(HoldWhileOwned(taken));
    return taken;
}
