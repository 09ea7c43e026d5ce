// "stage 110104": straight into that dance of the star episodes, with helpers of the computer's. "given Champion" may
// go anywhere.
#include "client/data/CSVDataManager.h"
#include "client/data/tables/CampaignTables.h"
#include "client/net/PacketManager.h"
#include "client/player/NpcUtility.h"
#include "client/rhythm/GameType.h"
#include "client/stages/story/episode/LordOfStarNetData.h"
#include "client/stages/story/session/PveStart.h"
#include "client/stages/story/session/PveWaitingPacket.h"
#include "engine/task/TaskRunner.h"
#include "protocol/LordOfStarDataExtensions.h"
#include "server/Accounts.h"
#include "tests/playing/Command.h"

static Task<> StartEpisode(int id) {
    auto row = CSVDataManager::LORDOFSTAR.First([=](const auto& line) { return line.Index == id; });
    std::vector<LordOfStarNetData::SlotDta> helpers;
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

static const Command stage("stage", [](Player& player, Words& words) {
    StartGlobalTask(StartEpisode(static_cast<int>(words.TakeNumber())));
});

static void ClearAll(Caller& caller) {
    using namespace LordOfStarDataExtensions;
    Given::Apply(caller, "Veteran");
    Messages::LordOfStarData& progress = caller.Account().Player.LordOfStarData;
    for (TableRow<LordOfStarCSVData> row : caller.Tables.Rows<LordOfStarCSVData>()) {
        SetStageState(progress, row->Index, 7);
        progress.LastId = std::max(progress.LastId, row->Index);
    }
}
static const Given champion("Champion", &ClearAll);
