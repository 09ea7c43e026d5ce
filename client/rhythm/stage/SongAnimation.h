#pragma once

#include "client/base/CommonBehaviour.h"

class Animator;
class GameSongBase;

// Keeps an animation in step with the song of the game around it, or of the one that it is given; elsewhere with that
// of the music player. Without a song its animator goes on by itself.
class SongAnimation : public CommonBehaviour {
    COMPONENT(SongAnimation, CommonBehaviour)
public:
    void SetGame(const Ref<GameSongBase>& game) { _game = game; }

protected:
    void Start() override;
    void Update() override;

private:
    std::optional<float> PlayedMadis() const;

    Ref<GameSongBase> _game;
    Ref<Animator> _animator; // by default that of the object
    std::string _animationStateName;
    float _madiCount = 1; // bars for one round of it
};
