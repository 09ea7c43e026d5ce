// How every stage for one player begins and ends at its server.
#include "protocol/PveIngame.h"
#include "server/Answers.h"
#include "server/Listeners.h"
#include "server/StageGame.h"

using namespace Messages;

static void Start(Caller& caller, const PveIngameStartReq& request, PveIngameStartRes& answer) {
    answer.EncryptKey = caller.Connect(request.UserSeq);
    StageGame& game = caller.Own<StageGame>();
    const PveType type = game.Prepared.Type;
    Require(type != PveType::None && type == request.PveType, ResultCode::NotFound);
    Require(!game.HasStarted(), ResultCode::Fail);
    game.SongStart = caller.Now();
}

// Whoever leaves has danced for nothing. He may have prepared the next stage already.
static void Leave(Caller& caller, const ConnectionEnded& end) {
    if (end.Service != NetServiceType::Pve) return;
    StageGame& game = caller.Own<StageGame>();
    if (game.HasStarted()) game = {};
}

static const Answers answers(&Start);
static const Listeners listeners(&Leave);
