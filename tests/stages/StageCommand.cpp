// "stage 110104": straight into that dance of the star episodes, with helpers of the computer's; "given Champion" may
// go anywhere. "stage 2007": straight into that round of the academy, for who stands before it, as "Academy2007" does.
#include "client/data/CSVDataManager.h"
#include "client/data/tables/CampaignTables.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/NpcUtility.h"
#include "client/player/PlayerInfo.h"
#include "client/rhythm/GameType.h"
#include "client/stages/story/academy/StarAcademyNetData.h"
#include "client/stages/story/episode/LordOfStarNetData.h"
#include "client/stages/story/session/PveStart.h"
#include "client/stages/story/session/PveWaitingPacket.h"
#include "engine/task/TaskRunner.h"
#include "protocol/LordOfStarDataExtensions.h"
#include "server/Accounts.h"
#include "server/CampaignDance.h"
#include "server/GameServers.h"
#include "server/StarAcademyRun.h"
#include "tests/playing/Command.h"
#include "tests/playing/Pace.h"

// Takes the way into an episode without its menus: it gathers the helpers, begins the download of
// the music, has the server prepare the dance, connects and enters the game. Each step needs the
// one before, and if the server refuses or the connection fails, the task ends quietly and no game
// is entered.
static Task<> StartEpisode(int id) {
    auto row = CSVDataManager::LORDOFSTAR.First([=](const auto& line) { return line.Index == id; });
    std::vector<LordOfStarNetData::SlotDta> helpers;
    // The player counts as one of the team and the helpers' slots begin at 2. For a team of three,
    // i runs over 0 and 1 and fills slots 2 and 3.
    for (int i = 0; i < row->PlayerTeamCount() - 1; ++i) {
        const int npc = row->SupprotNpcIndex.at(i);
        helpers.push_back({.Slot = i + 2, .Index = npc});
        helpers.back().UserData.supportType = LordOfStarSupportType::NPC;
        helpers.back().UserData.NpcData = NpcUtility::GetNpcTableData(npc);
    }
    PveStart::DownloadMusic(row->MusicIndex, "{0} {1}");
    auto& waiting = PacketManager::GetPacketProc<PveWaitingPacket>();
    if (!co_await waiting.RequestPrepareStartLordOfStar(id, helpers).Succeeds()) co_return;
    if (co_await PveStart::Connect(PveType::LordOfStar)) PveStart::EnterGame(GameType::LordOfStar);
}

// A round takes one request more than an episode: the academy is entered first, and only then is
// the round prepared. Its helpers needn't be built here, since the row's two arrays go into the
// request as they are.
static Task<> StartRound(int id) {
    auto row = CSVDataManager::STARACADEMY_ROUND.First([=](const auto& line) { return line.Index == id; });
    PveStart::DownloadMusic(row->MusicIndex, "{0} {1}");
    auto& waiting = PacketManager::GetPacketProc<PveWaitingPacket>();
    if (!co_await waiting.RequestEnterStarAcademy().Succeeds()) co_return;
    // The client's own data has to name the round too; the request below tells only the server.
    NetDataManager::StarAcademyNetData().StageInfo.SelectEventRoundIndex = id;
    if (!co_await waiting.RequestPrepareStartStarAcademyRoundy(id, row->SupporterIndexArray, row->NpcIndexArray)
             .Succeeds())
        co_return;
    if (co_await PveStart::Connect(PveType::StarAcademy)) PveStart::EnterGame(GameType::StarAcademy);
}

static const Command stage("stage", [](Player&, Words& words) {
    const int id = static_cast<int>(words.TakeNumber());
    // The size of the number tells the two kinds apart: 110104 is above 100000 and goes to
    // StartEpisode, 2007 goes to StartRound.
    StartGlobalTask(id > 100'000 ? StartEpisode(id) : StartRound(id));
});

// "win": the servers count a victory for who dances alone, however little he has hit so far, or before he begins.
static void Win(GameDancer& dancer) {
    dancer.TotalScore = 100'000'000;
    dancer.Judgements.PerfectCount = dancer.Judgements.GreatCount = 100;
}
static const Command win("win", [](Player& player, Words&) {
    // Runs an action on the servers as the signed-in player. If a Require in it isn't met, that
    // comes back as a failed result and so as false, which lets the wait below simply ask again.
    const auto act = [&](const auto& action) {
        return Succeeded(player.GetPace().Servers().Act(NetDataManager::PlayerData().UserSeq, action));
    };
    // The command "stage" returns while its task is still under way, so "win" may come before the
    // servers have a game that has started. It waits for that first, because the victory is
    // written into that game.
    player.WaitUntil(
        [&] {
            return act([](Caller& caller) { Require(caller.Own<StageGame>().HasStarted(), ResultCode::NotFound); });
        },
        "he isn't dancing alone");
    // The victory goes into two records, the dancer of the stage game and the campaign team with
    // its own dancer and points.
    act([](Caller& caller) {
        StageGame& game = caller.Own<StageGame>();
        Win(game.Player());
        CampaignTeam& team = CampaignDance::Of(caller, game, [] { return CampaignDance(); }).Player;
        Win(team.Dancer);
        team.TotalPoint = 1000;
    });
});

static void GoToRound(Caller& caller, int round) {
    StarAcademyProgress& progress = StarAcademyRun(caller).Progress();
    // Rounds count as passed up to the last one, so standing before 1009 means that 1008 is
    // stored. The reset is put a day ahead so that it doesn't fall into the test.
    progress.LastRoundId = round - 1;
    progress.NextReset = caller.Now().AddDays(1);
}
// A Given takes a function that gets only the Caller, so the round is a template argument and each
// round has a function of its own. Veteran is applied first and the progress is laid on top of it.
template <int Round> static void StandBefore(Caller& caller) {
    Given::Apply(caller, "Veteran");
    GoToRound(caller, Round);
}
static const Given round1001("Round1001", &StandBefore<1001>), round1003("Round1003", &StandBefore<1003>),
    round1009("Round1009", &StandBefore<1009>);

// Has passed the first class before, and stands before its last round again.
static const Given repeater("Repeater", [](Caller& caller) {
    StandBefore<1010>(caller);
    // These rewards make him a repeater; with StandBefore alone he would be there for the first
    // time.
    StarAcademyRun(caller).Progress().RewardedIds = {1, 1010};
});

// On his way everywhere: through the academy, and to the next grade.
static const Given traveller("Traveller", [](Caller& caller) {
    Given::Apply(caller, "Challenger");
    GoToRound(caller, 1009);
});

// Gives all three stars to every stage in the table, on top of what Veteran has.
static void ClearAll(Caller& caller) {
    using namespace LordOfStarDataExtensions;
    using enum LordOfStarStageRewardState;
    Given::Apply(caller, "Veteran");
    Messages::LordOfStarData& progress = caller.Account().Player.LordOfStarData;
    for (TableRow<LordOfStarCSVData> row : caller.Tables.Rows<LordOfStarCSVData>()) {
        SetStageState(progress, row->Index, Star1 | Star2 | Star3);
        // The greatest index wins, so the order of the rows in the table doesn't matter.
        progress.LastId = std::max(progress.LastId, row->Index);
    }
}
static const Given champion("Champion", &ClearAll);
