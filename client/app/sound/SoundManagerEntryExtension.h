#pragma once

#include "client/app/sound/SoundManager.h"

// The shared effects by their ids:
//
//     _holdSound = SoundManagerEntryExtension::TakePlay(*this, FXSound::MaxBeat_Long_note, volume, speed, 0, repeat);
//     _holdSound.Release(); // stops it, as the end of its owner does
//
// FXSound::None does nothing and gives none.
namespace SoundManagerEntryExtension {

Shared<AudioClip> GetAudioClip(FXSound entry);
void Play(FXSound entry, float volume = 1);
void PlayPos(FXSound entry, Vector3 position, float volume = 1);
void PlayPos(FXSound entry, const SceneObject& place, float volume = 1);
void PlayPos(FXSound entry, const Component& place, float volume = 1);
// Louder than the manager's own TakePlay of an id: the player's volume counts once, not twice.
ObjectPoolWrapper<AudioSource> TakePlay(Component& owner, FXSound entry, float volume, float speed, float delay,
                                        bool repeat);

} // namespace SoundManagerEntryExtension
