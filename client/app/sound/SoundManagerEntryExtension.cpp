/*
 * Forwards calls for the shared effects to the one SoundManager. An object or component given as a
 * place is read once for its position, so the sound doesn't follow it.
 */
#include "client/app/sound/SoundManagerEntryExtension.h"

namespace SoundManagerEntryExtension {

Shared<AudioClip> GetAudioClip(FXSound entry) { return SoundManager::Instance().GetAudioClip(entry); }

void Play(FXSound entry, float volume) { SoundManager::Instance().Play(entry, volume); }

void PlayPos(FXSound entry, Vector3 position, float volume) {
    SoundManager::Instance().PlayPos(entry, position, volume);
}

void PlayPos(FXSound entry, const SceneObject& place, float volume) {
    PlayPos(entry, place.GetTransform().Position(), volume);
}

void PlayPos(FXSound entry, const Component& place, float volume) { PlayPos(entry, place.GetObject(), volume); }

ObjectPoolWrapper<AudioSource> TakePlay(Component& owner, FXSound entry, float volume, float speed, float delay,
                                        bool repeat) {
    if (entry == FXSound::None) return nullptr;
    // Looks up the clip first to reach the overload for clips: a player's volume of 0.5 and a
    // factor of 1 give 0.5, not 0.25.
    return SoundManager::Instance().TakePlay(owner, GetAudioClip(entry), volume, speed, delay, repeat);
}

} // namespace SoundManagerEntryExtension
