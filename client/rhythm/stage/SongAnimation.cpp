/*
 * Sets the animation's place anew in each frame from the bars played so far, so it follows the
 * song and doesn't drift from it. While nothing plays, the animator is left alone.
 */
#include "client/rhythm/stage/SongAnimation.h"

#include "client/app/sound/SoundManager.h"
#include "client/lobby/BGMPlayer.h"
#include "client/rhythm/GameModeUtility.h"
#include "client/rhythm/GameSongBase.h"
#include "engine/animation/Animator.h"

DESCRIBE(SongAnimation, _game, _animator, _animationStateName, _madiCount)

void SongAnimation::Start() {
    Base::Start();
    // A game given before Start is kept.
    if (!_game) _game = GetComponentInParent<GameSongBase>();
    if (!_animator) _animator = GetComponent<Animator>();
}

void SongAnimation::Update() {
    Base::Update();
    std::optional<float> madis = PlayedMadis();
    if (!madis) return;
    float rounds = *madis / _madiCount;
    // Only the fraction counts: 5 bars at 2 bars a round are 2.5 rounds, so the state stands at
    // 0.5.
    _animator->Play(_animationStateName, rounds - std::floor(rounds));
}

std::optional<float> SongAnimation::PlayedMadis() const {
    if (_game) {
        // With a game the music player is never asked, even while the game's song isn't playing.
        bool isPlaying = _game->GetMusicState() == BGMState::State_Play;
        return isPlaying ? std::optional(_game->CurrentMadi() + _game->CurrentBeat()) : std::nullopt;
    }
    const Ref<BGMPlayer>& player = BGMPlayer::Instance();
    if (!player || !player->IsPlay()) return std::nullopt;
    return SoundManager::Instance().GlobalBGM()->PlaybackTime() /
           GameModeUtility::BPM2BeatTime(player->CurrentSusicInfo()->BPM);
}
