// "show 3", "promotion 2": straight into the dance of that stage. "given Streamer" is at the first show with falling
// notes, and "given Climber" may dance all stages of the second promotion.
#include "client/data/CSVDataManager.h"
#include "client/data/tables/BroadcastTables.h"
#include "client/data/tables/PlayerTables.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rhythm/GameType.h"
#include "client/stages/broadcast/promotion/DancerGradePromotionUtility.h"
#include "client/stages/broadcast/show/ShowDancerUtility.h"
#include "client/stages/story/session/PveStart.h"
#include "client/stages/story/session/PveWaitingPacket.h"
#include "engine/task/TaskRunner.h"
#include "server/Accounts.h"
#include "server/DancerGrades.h"
#include "tests/playing/Command.h"

static PveWaitingPacket& Waiting() { return PacketManager::GetPacketProc<PveWaitingPacket>(); }

// Begins the music's download, has the server prepare the show with two supporters, then connects
// and enters. If a request or the connection fails, the task ends without a word, and a script
// notices only that the dance doesn't come.
static Task<> StartShow(int stage) {
    PveStart::DownloadMusic(ShowDancerUtility::GetShowDancerInfo(stage)->MusicIndex, "{0} {1}");
    // The request tells only the server which stage it is; the client's data has to know it before
    // the game is entered.
    NetDataManager::PlayerData().ShowDancerStageId = stage;
    std::vector<Messages::ShowDancerInfo> helpers{{ShowDancerTargetType::Supporter, 1},
                                                  {ShowDancerTargetType::Supporter, 2}};
    if (!co_await Waiting().RequestPrepareStartShowDancer(stage, helpers).Succeeds()) co_return;
    if (co_await PveStart::Connect(PveType::ShowDancer)) PveStart::EnterGame(GameType::ShowDancer);
}

// Goes the same way as a show, but a promotion is danced without helpers, so the stage is all that
// the request needs.
static Task<> StartPromotion(int stage) {
    PveStart::DownloadMusic(DancerGradePromotionUtility::GetPromotionStageTableData(stage)->MusicIndex, "{0} {1}");
    if (!co_await Waiting().RequestPrepareStartDancerPromotion(stage).Succeeds()) co_return;
    if (co_await PveStart::Connect(PveType::DancerPromotion)) PveStart::EnterGame(GameType::DancerPromotion);
}

static const Command show("show", [](Player&, Words& words) {
    // The task goes on after the command has returned, so the script's next line can't count on
    // the dance being there yet.
    StartGlobalTask(StartShow(static_cast<int>(words.TakeNumber())));
});
static const Command promotion("promotion", [](Player&, Words& words) {
    StartGlobalTask(StartPromotion(static_cast<int>(words.TakeNumber())));
});

static const Given streamer("Streamer", [](Caller& caller) { caller.Account().Player.StageIndex = 4; });

static void OpenStages(Caller& caller) {
    Given::Apply(caller, "Veteran");
    Messages::UserInfo& user = caller.Account().Player.userInfo;
    user.Level = 20;
    user.DancerGrade = 4;
    // Level and grade are set before this so that the update works with them, and the loop comes
    // after it so that it meets the user as he is then.
    DancerGrades::Update(caller);
    // Goes through the stages of all promotions but touches only those that FindStage has for this
    // user. Each of them gets a day from now until it expires, so none has to be earned by dancing
    // the one before.
    for (TableRow<DancerGradePromotionStageCSVData> row : caller.Tables.Rows<DancerGradePromotionStageCSVData>())
        if (auto stage = DancerGrades::FindStage(caller, row->Index))
            DancerGrades::InfoOf(caller, *stage).StageExpireDtTicks = caller.Now().AddDays(1).ticks;
}
static const Given climber("Climber", &OpenStages);
