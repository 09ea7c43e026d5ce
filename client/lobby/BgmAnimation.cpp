/*
 * Sets the animation on every frame to the point that fits the playback time of the song, as long
 * as music plays.
 */
#include "client/lobby/BgmAnimation.h"

#include "client/app/sound/SoundManager.h"
#include "client/lobby/BGMPlayer.h"
#include "client/rhythm/GameModeUtility.h"
#include "engine/animation/Animator.h"

DESCRIBE(BgmAnimation, _animationStateName, _madiCount)

void BgmAnimation::Update() {
    CommonBehaviour::Update();
    const BGMPlayer& player = *BGMPlayer::Instance();
    Ref<Animator> animator = GetComponentInChildren<Animator>();
    if (!animator || !player.IsPlay()) return;
    const float bar = GameModeUtility::BPM2BeatTime(player.CurrentSusicInfo()->BPM);
    // If a bar lasts 2 seconds and a round has 4, then 18 seconds are 2.25 rounds and the
    // animation stands at 0.25.
    const float rounds = SoundManager::Instance().GlobalBGM()->PlaybackTime() / (bar * _madiCount);
    animator->Play(_animationStateName, rounds - std::floor(rounds));
}
