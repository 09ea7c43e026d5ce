/*
 * Keeps a reference to the game, which Game() hands out without a null check.
 */
#include "client/stages/story/games/PveContent.h"

#include "client/rhythm/GameSystemBase.h"

DESCRIBE(PveContent)

void PveContent::Initialize(GameSystemBase& game) { _game = &game; }
