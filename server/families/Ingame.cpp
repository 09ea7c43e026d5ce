// The dances of rooms, from their loading to the results. What a bar is worth, each mode says: server/families/modes/.
#include "protocol/Player.h"
#include "server/Accounts.h"
#include "server/Answers.h"
#include "server/Bag.h"
#include "server/Condition.h"
#include "server/DancerGrades.h"
#include "server/Fams.h"
#include "server/GameRooms.h"
#include "server/GameStart.h"
#include "server/Listeners.h"
#include "server/Missions.h"
#include "server/Rates.h"
#include "server/RoomGame.h"

using namespace Messages;

namespace {

// StartWhenLoaded adds this to the present time, so song times are negative until the intro is
// over.
constexpr double IntroTime = 6; // seconds from the start to the song
// In seconds as well: for loading, for the others once somebody is through, and for a whole game
// counted from its start.
constexpr double PatienceWithLoading = 60, PatienceWithEnd = 10, LongestGame = 600;

// Shared by the whole world, with at most one game for a room. An entry lives from Begin until
// EndWhenDanced or BreakOff erases it.
struct RoomGames {
    RECORD(RoomGames)
    std::map<int, RoomGame> Games; // by room
};
DESCRIBE(RoomGames)

RoomGame* FindGame(Caller& caller, int room) {
    std::map<int, RoomGame>& games = caller.World.Common<RoomGames>().Games;
    auto found = games.find(room);
    return found == games.end() ? nullptr : &found->second;
}

// For a timer: none if another one runs there by now.
RoomGame* FindGame(Caller& caller, int room, int randomSeed) {
    RoomGame* game = FindGame(caller, room);
    return game && game->Start.RandomSeed == randomSeed ? game : nullptr;
}

// For requests that make sense only during a game: a caller whose room has none is refused with
// NotFound.
RoomGame& GameOf(Caller& caller) {
    RoomGame* game = FindGame(caller, GameRooms::Of(caller).Id);
    Require(game, ResultCode::NotFound);
    return *game;
}

// The others don't wait for a client that hangs. Those who leave start the game by it.
void PutOutWhoStillLoads(Caller& caller, int roomId, int randomSeed) {
    const RoomGame* game = FindGame(caller, roomId, randomSeed);
    if (!game || game->HasStarted()) return;
    // Loops over a copy, since a kicked user leaves the room and Leave then erases him from
    // Loading.
    for (int64_t user : std::vector(game->Loading))
        GameRooms::Kick(caller, roomId, user, GameRoomKickReason::IngameStartTimeout);
}

// Copies options, start data and dancers out of the room, so the game goes by what was set when it
// began. Empty slots are skipped.
void Begin(Caller& caller, const GameStarted& started) {
    const GameRoom& room = *GameRooms::Find(caller.World, started.RoomId);
    RoomGame game{.RoomId = room.Id, .Options = room.Options, .Start = room.Game, .Loading = room.Users()};
    const PveType content = room.IsLegendCrew() ? PveType::LegendCrew : PveType::None;
    for (const RoomUserDancer& dancer : room.Dancers) {
        if (!dancer.HasUser()) continue;
        // Skills belong to the dancer, so they are read on his behalf and not for the one who
        // pressed start.
        Caller user = caller.For(dancer.UserInfo.UserSeq);
        game.Dancers.push_back({.User = dancer.UserInfo,
                                .SlotIndex = dancer.SlotIndex,
                                .TeamColor = dancer.UserSlotData.TeamColor,
                                .ReverseNoteLevel = dancer.UserSlotData.ReverseNoteLevel,
                                .Skills = DancerSkills::Of(user, content)});
    }
    // Replaces a former game of the same room, if one is still there.
    caller.World.Common<RoomGames>().Games[room.Id] = game;
    // The timer keeps the room number and the seed, not a reference: by then the game may be over
    // and another may run in that room, which FindGame tells by its seed.
    caller.For(0).After(PatienceWithLoading, [id = room.Id, seed = room.Game.RandomSeed](Caller& later) {
        PutOutWhoStillLoads(later, id, seed);
    });
}

// Takes the cost of one dance from the dancer's condition and tells him what is left, and when it
// recovers.
void Tire(Caller dancer) {
    constexpr int ConditionCost = 5;
    Condition condition(dancer);
    condition.Spend(ConditionCost);
    dancer.Notify(dancer.UserSeq, UseApPacketNtf{.CurrentAp = condition.Points(), .RemainSec = condition.RemainSec()});
}

// All begin together.
void StartWhenLoaded(Caller& caller, RoomGame& game) {
    // Runs after each loaded client and each one who leaves early. The first test makes sure that
    // cost and ticket are taken once for a game.
    if (game.HasStarted() || !game.Loading.empty()) return;
    // Must be set before the notice goes out, as Dance reckons its waiting times from it.
    game.SongStart = caller.Now().AddSeconds(IntroTime);
    GameRoom& room = *GameRooms::Find(caller, game.RoomId);
    // The room gets the time too, because JoinGame looks for it there.
    room.SongStart = game.SongStart;
    GameRooms::Notify(caller, room, RidUvevIngameStartNtf());
    for (const GameDancer& dancer : game.Dancers) {
        Tire(caller.For(dancer.User.UserSeq));
        GameStart::TakeTicket(caller.For(dancer.User.UserSeq), room);
    }
}

void Loaded(Caller& caller, const RidUvevIngameStartReq&, RidUvevIngameStartRes&) {
    RoomGame& game = GameOf(caller);
    // Erasing also tests: who isn't on the list, or reports a second time, is refused.
    Require(std::erase(game.Loading, caller.UserSeq) > 0, ResultCode::Fail);
    StartWhenLoaded(caller, game);
}

void ReportMadi(Caller& caller, const RidUvevIngamePerMadiReq& request, RidUvevIngamePerMadiRes&) {
    RoomGame& game = GameOf(caller);
    GameDancer* dancer = game.Find(caller.UserSeq);
    // Only a dancer of this game may report, and only between the common start and his own end.
    // What the report is worth is left to the rules of the mode.
    Require(dancer && game.HasStarted() && !dancer->HasEnded, ResultCode::NotAuthorized);
    RoomGameMode::Of(game.Options.Category).ScoreMadi(caller, game, *dancer, request.ExtData);
}

void JoinLate(Caller& caller, const RidUvevIngameParticipateInPlayReq&, RidUvevIngameParticipateInPlayRes& answer) {
    RoomGame& game = GameOf(caller);
    // Meant for those who watch; a dancer of the game already has all this.
    Require(game.HasStarted() && !game.Find(caller.UserSeq), ResultCode::Fail);
    answer.ElapsedTimeSec = game.SongTime(caller); // negative during the intro
    for (const GameDancer& dancer : game.Dancers)
        answer.CurrentScores.push_back({dancer.SlotIndex, dancer.User.UserSeq, dancer.TotalScore});
    answer.ModeData.Mode = game.Options.Category;
    // A mode needn't have data for latecomers; without it they get the mode alone.
    if (auto lateData = RoomGameMode::Of(game.Options.Category).LateData)
        answer.ModeData.ExtData = lateData(caller, game);
}

// The best first; in teams all of a team have its place.
std::vector<GameResultPerPlayer> Rank(const RoomGame& game) {
    bool isTeam = game.Options.TeamSetting == TeamSetting::Team;
    // The sum a dancer is ranked by: in teams that of everybody with his colour, otherwise his own
    // score.
    auto totalOf = [&](const GameDancer& dancer) {
        int64_t total = 0;
        for (const GameDancer& other : game.Dancers)
            if (isTeam ? other.TeamColor == dancer.TeamColor : &other == &dancer) total += other.TotalScore;
        return total;
    };
    std::vector<GameResultPerPlayer> results;
    for (const GameDancer& dancer : game.Dancers) {
        // A set, so that a better team counts once, however many dancers it has. Two teams of two
        // give the places 1, 1, 2, 2. Alone, the scores 500, 500 and 300 give 1, 1, 3.
        std::set<int64_t> better;
        for (const GameDancer& other : game.Dancers)
            if (totalOf(other) > totalOf(dancer))
                better.insert(isTeam ? static_cast<int64_t>(other.TeamColor) : other.User.UserSeq);
        results.push_back({.Rank = static_cast<int>(better.size()) + 1,
                           .UserSeq = dancer.User.UserSeq,
                           .NickName = dancer.User.UserNick,
                           .TotalScore = dancer.TotalScore,
                           .TeamColor = dancer.TeamColor,
                           .JudgementResults = dancer.Judgements});
    }
    // Stable, so those with the same place stay in the order of the game's dancers.
    std::ranges::stable_sort(results, {}, &GameResultPerPlayer::Rank);
    return results;
}

// The reward of modes without one of their own. With 12 perfect rows the base is 2 + 12 / 4 = 5,
// and the first place adds 2, before the rates are applied. Unlike the bonus in Reward, this one
// also goes to somebody who danced alone.
std::string GiveStarCoins(Caller& dancer, const RoomGame& game, const GameResultPerPlayer& result) {
    StarCoinResultRewardExtData coins{.DefaultStarCoin = 2 + game.RowsOf(result.JudgementResults.PerfectCount) / 4,
                                      .BonusStarCoin = result.Rank == 1 ? 2 : 0};
    ApplyRates(dancer, ItemGlobalBuffType::StarCoin_Add, coins.DefaultStarCoin, coins.BonusStarCoin);
    Bag(dancer).Grant(ObtainType::Monetary_Point, static_cast<int64_t>(MonetaryPointType::StarCoin),
                      coins.DefaultStarCoin + coins.BonusStarCoin);
    return Json::Write(coins);
}

// The client adds these by itself, so its bag mustn't hear of them in a notice as well.
GameResultRewardInfo Reward(Caller& dancer, const RoomGame& game, const GameResultPerPlayer& result) {
    const Judgements& judgements = result.JudgementResults;
    // Judgements are turned into rows first, so the experience follows rows and not single notes.
    const int danced = game.RowsOf(judgements.TotalCount()), perfect = game.RowsOf(judgements.PerfectCount);
    // A score of 12000 gives 50 + 120 = 170 Den. With 40 rows danced, 25 of them perfect, the
    // experience is 20 + 80 + 25 = 125.
    GameResultRewardInfo reward{.UserSeq = dancer.UserSeq,
                                .DefaultDen = 50 + static_cast<int>(result.TotalScore / 100),
                                .DefaultExp = 20 + 2 * danced + perfect};
    // Who dances alone is first as well, but hasn't beaten anybody. A win adds a fifth: 34 to 170
    // Den, 25 to 125 experience.
    bool hasWon = result.Rank == 1 && game.Dancers.size() > 1;
    reward.BonusDen = hasWon ? reward.DefaultDen / 5 : 0;
    reward.BonusExp = hasWon ? reward.DefaultExp / 5 : 0;
    ApplyRates(dancer, ItemGlobalBuffType::Den_Add, reward.DefaultDen, reward.BonusDen);
    ApplyRates(dancer, ItemGlobalBuffType::Exp_Add, reward.DefaultExp, reward.BonusExp);
    Accounts::AddLevelExp(dancer, reward.DefaultExp + reward.BonusExp);
    Bag(dancer).Grant(MonetaryType::Den, reward.DefaultDen + reward.BonusDen);
    auto special = RoomGameMode::Of(game.Options.Category).Reward;
    if (!special) reward.ExtData = GiveStarCoins(dancer, game, result);
    // Has to follow the grants above, which the client already learns from the results. The
    // special reward of a mode comes after it and so isn't covered by it.
    Bag(dancer).TakeChanges();
    if (special) reward.ExtData = special(dancer, game);
    reward.UserGradeInfo = DancerGrades::Update(dancer);
    return reward;
}

// The room must still exist, since its observers are told too. EndWhenDanced makes sure of that.
void TellResults(Caller& caller, const RoomGame& game) {
    const RoomGameMode::Rules& mode = RoomGameMode::Of(game.Options.Category);
    RidUvevIngameResultsNtf results{.SimpleOptions = game.Options, .PlayResults = Rank(game)};
    results.SimpleOptions.MusicIndex = game.Start.MusicIndex;
    if (mode.AddResults) mode.AddResults(caller, game, results.PlayResults);
    // One results object serves everybody, so the reward is set anew for each person. Otherwise an
    // observer would be sent the reward of the dancer before him.
    auto tell = [&](int64_t userSeq) {
        Caller user = caller.For(userSeq);
        results.RewardInfo = {.UserSeq = userSeq};
        auto own = std::ranges::find(results.PlayResults, userSeq, &GameResultPerPlayer::UserSeq);
        // A mode that writes its own result also has to see to the reward, as Reward isn't called
        // for it here.
        if (!mode.Result && own != results.PlayResults.end()) results.RewardInfo = Reward(user, game, *own);
        if (own != results.PlayResults.end()) {
            // Fam points and missions count for dancers in every mode; observers have no entry in
            // the results and get neither.
            Fams::AddPoints(user, own->Rank == 1 ? 15 : 10);
            Missions::Count(user, {.Type = MissionType::PlayRidUvev,
                                   .Category = game.Options.Category,
                                   .Team = game.Options.TeamSetting});
        }
        caller.Notify(userSeq,
                      IngameResultsNtf{.Category = game.Options.Category,
                                       .ExtData = mode.Result ? mode.Result(user, game) : Json::Write(results)});
    };
    for (const GameDancer& dancer : game.Dancers) tell(dancer.User.UserSeq);
    for (const RoomUserObserver& observer : GameRooms::Find(caller.World, game.RoomId)->Observers)
        tell(observer.UserSeq);
}

// Called whenever a dancer ends or leaves, and does nothing until all who are left have ended.
// Afterwards the game may be erased, so a caller must not use its reference any more.
void EndWhenDanced(Caller& caller, RoomGame& game) {
    if (!game.HasStarted() || !std::ranges::all_of(game.Dancers, &GameDancer::HasEnded)) return;
    // Kept apart because the erasing below destroys the game, and the number is still needed for
    // EndGame.
    int room = game.RoomId;
    bool isRoomLeft = GameRooms::Find(caller.World, room);
    // The results need both the game and the room, so they go out before either is ended.
    if (isRoomLeft) TellResults(caller, game);
    caller.World.Common<RoomGames>().Games.erase(room);
    if (isRoomLeft) GameRooms::EndGame(caller, room);
}

// Whether who is through is a player and still there, or another one watches.
bool IsPlayerWaiting(const World& world, const RoomGame& game, int64_t through) {
    const auto isPlayer = [&](int64_t user) { return world.Account(user).IsPlayer(); };
    // A player who is through but has left the game no longer counts; a player among the observers
    // always does.
    return (isPlayer(through) && game.Find(through)) ||
           std::ranges::any_of(GameRooms::Find(world, game.RoomId)->Observers, isPlayer, &RoomUserObserver::UserSeq);
}

void EndNow(Caller& caller, RoomGame& game) {
    for (GameDancer& dancer : game.Dancers)
        if (!std::exchange(dancer.HasEnded, true)) dancer.Count(Judgement::Miss, 0); // the rest of the song
    EndWhenDanced(caller, game);
}

// Whose client hangs gets the results with what he has danced. Where only the other people wait for him, he has time:
// who was away for a while dances his song to its end.
void EndSoon(Caller& caller, int roomId, int randomSeed, int64_t through) {
    caller.For(0).After(PatienceWithEnd, [=](Caller& later) {
        RoomGame* game = FindGame(later, roomId, randomSeed);
        if (!game) return;
        if (!IsPlayerWaiting(later.World, *game, through)) return EndSoon(later, roomId, randomSeed, through);
        EndNow(later, *game);
    });
}

// The other people would wait for ever for a player whose end hasn't counted.
void EndAtTheLatest(Caller& caller, const GameStarted& started) {
    // The seed is read from the room and not from RoomGames, so this listener doesn't depend on
    // Begin having run before it.
    const int seed = GameRooms::Find(caller.World, started.RoomId)->Game.RandomSeed;
    caller.For(0).After(LongestGame, [id = started.RoomId, seed](Caller& later) {
        if (RoomGame* game = FindGame(later, id, seed)) EndNow(later, *game);
    });
}

void End(Caller& caller, const RidUvevIngameEndReq& request, RidUvevIngameEndRes&) {
    RoomGame& game = GameOf(caller);
    GameDancer* dancer = game.Find(caller.UserSeq);
    Require(dancer && game.HasStarted() && request.RoomId == game.RoomId, ResultCode::InvalidParameter);
    // Stands before the flag, so that an end refused here doesn't mark the dancer as through.
    game.CheckSongIsOver(caller);
    dancer->HasEnded = true;
    // Must come before EndWhenDanced, which may erase the game whose number and seed are read
    // here. If the game does end at once, the timer finds nothing and stops.
    EndSoon(caller, game.RoomId, game.Start.RandomSeed, caller.UserSeq);
    EndWhenDanced(caller, game);
}

// The others don't wait for who has left. Without any dancer the room closes.
void Leave(Caller& caller, const GameRoomLeft& left) {
    RoomGame* game = FindGame(caller, left.RoomId);
    if (!game) return;
    // Who has left is out of the ranking as well, and his score no longer counts for his team.
    std::erase_if(game->Dancers, [&](const GameDancer& dancer) { return dancer.User.UserSeq == left.UserSeq; });
    std::erase(game->Loading, left.UserSeq);
    if (game->Dancers.empty()) return;
    // He may have been the last one the others waited for, either in the song or while loading, so
    // both are tried again.
    if (game->HasStarted())
        EndWhenDanced(caller, *game);
    else
        StartWhenLoaded(caller, *game);
}

// Ends without results or rewards. Timers still running find no game for their seed and do
// nothing.
void BreakOff(Caller& caller, const GameBrokenOff& end) { caller.World.Common<RoomGames>().Games.erase(end.RoomId); }

const Answers answers(&Loaded, &ReportMadi, &JoinLate, &End);
const Listeners listeners(&Begin, &EndAtTheLatest, &Leave, &BreakOff);

// The other people. They load for a while, and dance to the end of the song.

void DanceOn(Person& me, const std::shared_ptr<const std::vector<RoomGameMode::Report>>& reports, size_t next,
             DateTime songStart) {
    if (next == reports->size()) return;
    const RoomGameMode::Report& report = (*reports)[next];
    // Reckoned from the start of the song and not from the last report, so small delays don't add
    // up. A report due at second 8 waits 6 seconds at second 2; an overdue one goes out at once.
    double wait = (songStart.AddSeconds(report.songTime) - me.Now()).TotalSeconds();
    // The step sends one report and sets the timer for the next. The shared pointer keeps the list
    // alive in between, after Dance has long returned.
    me.After(std::max(wait, 0.0), [=](Person& me) {
        me.Send(RidUvevIngamePerMadiReq{.ExtData = (*reports)[next].extData});
        DanceOn(me, reports, next + 1, songStart);
    });
}

void LoadGame(Person& me, const PreStartGameRoomNtf&) {
    // The random part keeps them from all being loaded at the same moment. The request goes the
    // same way as a player's and ends in Loaded.
    me.After(1 + me.Random(3), [](Person& me) { me.Send(RidUvevIngameStartReq()); });
}

void Dance(Person& me, const RidUvevIngameStartNtf&) {
    const auto& games = me.World.Common<RoomGames>().Games;
    const auto place = games.find(DanceHall::PlaceOf(me.World, me.UserSeq).Room);
    if (place == games.end()) return; // he has left meanwhile
    const RoomGame& game = place->second;
    const GameDancer* dancer = game.Find(me.UserSeq);
    if (!dancer) return; // he watches
    // The mode works out all reports of the dance in advance; DanceOn merely sends them in time.
    auto reports = RoomGameMode::Of(game.Options.Category).Dance(me, game, *dancer);
    DanceOn(me, std::make_shared<const std::vector<RoomGameMode::Report>>(std::move(reports)), 0, game.SongStart);
    auto song = me.Tables.Find<MusicCSVData>(game.Start.MusicIndex);
    // The rest of the intro plus the song: 6 seconds and a song of 120 give 126. Without a row for
    // the music, the end comes when the song would start.
    const double length = (game.SongStart - me.Now()).TotalSeconds() + (song ? song->MusicTime : 0);
    // Takes just the room number along, as the game may be gone by then. End compares it with the
    // room of the game he is in.
    me.After(length, [room = game.RoomId](Person& me) { me.Send(RidUvevIngameEndReq{.RoomId = room}); });
}

// Ties both steps to the notices a client gets too: the first makes them load, the second, sent
// when all have loaded, makes them dance.
const Behaviour behaviour(&LoadGame, &Dance);

} // namespace
