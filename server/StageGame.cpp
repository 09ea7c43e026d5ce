/*
 * Sets up a solo stage with the caller as its one dancer, then guards what follows: Of refuses a
 * stage of another type or one that hasn't started, and End lets one result through.
 */
#include "server/StageGame.h"

using namespace Messages;

DESCRIBE(StageGame)

StageGame::StageGame(Caller& caller, const Stage& stage) : Prepared(stage), PreparedAt(caller.Now()) {
    Options.Category = stage.Category;
    Options.GameMode = stage.Mode;
    Start.MusicIndex = stage.MusicIndex;
    Dancers.push_back(
        {.User = caller.Account().Simple(), .SlotIndex = 1, .Skills = DancerSkills::Of(caller, stage.Type)});
}

bool StageGame::IsPaid(Caller& caller, const Stage& stage) {
    const StageGame& last = caller.Own<StageGame>();
    // Once the dance has started, preparing the same stage again costs points again.
    return last.Prepared == stage && !last.HasStarted();
}

StageGame& StageGame::Of(Caller& caller, PveType type) {
    StageGame& game = caller.Own<StageGame>();
    Require(game.Prepared.Type == type && game.HasStarted(), ResultCode::NotFound);
    return game;
}

void StageGame::End() {
    Require(!HasEnded, ResultCode::Fail);
    HasEnded = true;
}
