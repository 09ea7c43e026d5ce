#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/rhythm/GameType.h"
#include "protocol/Enums.h"

class GameSystemBase;

// Puts the game of a kind of dance into the scene. Its template is "GameMode/OneSide/RidUvevO_DanceBattle".
class GameModeLoader : public CommonBehaviour {
    COMPONENT(GameModeLoader, CommonBehaviour)
public:
    Ref<GameSystemBase> LoadGameMode(GameType gameType, GameCategory gameCategory, bool isClassic); // none without one
    static std::string GameCategoryName(GameCategory gameCategory); // the end of the names of its games

private:
    Ref<Transform> _parentTransform;
};
