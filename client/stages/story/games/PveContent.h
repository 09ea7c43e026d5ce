#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/net/PendingRequest.h"

class GameSystemBase;

// What a dance for one player belongs to: a campaign, a broadcast or a promotion. It lies beside the game (PveGame) and
// has all that is the same in each kind of dance: what shows over the stage, and how it ends.
class PveContent : public CommonBehaviour {
    COMPONENT(PveContent, CommonBehaviour)
public:
    virtual void Initialize(GameSystemBase& game); // it has its song
    virtual void SetController() {}                // and now its stage and dancers
    virtual void SetStartEnableUI() {}             // the first bar comes
    virtual void GameMusicEnd() {}

    virtual PendingRequest RequestResult() = 0;
    virtual bool IsClear() const = 0; // the result has come
    virtual void ShowResult() = 0;

protected:
    GameSystemBase& Game() const { return *_game; }

private:
    Ref<GameSystemBase> _game;
};
