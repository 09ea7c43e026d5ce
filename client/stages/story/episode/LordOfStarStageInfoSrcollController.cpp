/*
 * Fills the list with the stages of an episode, keeps the selection in step with the surrounding
 * popup, and claims stage rewards.
 */
#include "client/stages/story/episode/LordOfStarStageInfoSrcollController.h"

#include "client/net/PacketManager.h"
#include "client/stages/story/episode/LordOfStarUtility.h"
#include "client/stages/story/episode/PopLordOfStarEpisodeInfo.h"
#include "client/stages/story/session/PveWaitingPacket.h"

DESCRIBE(LordOfStarStageInfoSrcollController, baseHeight)

void LordOfStarStageInfoSrcollController::LoadData(const LordOfStarEpisodeKey& episode) {
    std::vector<int> stages;
    for (const TableRow<LordOfStarCSVData>& row : LordOfStarUtility::GetEpisodeData(episode))
        stages.push_back(row->Index);
    Base::LoadData(std::move(stages));
    // GetStageToPlay gives a number within the episode, which StageId turns into the id that the
    // cells carry. The list must be loaded before a stage in it is selected.
    SelectStageItem(episode.StageId(LordOfStarUtility::GetStageToPlay(episode)));
}

void LordOfStarStageInfoSrcollController::SelectStageItem(int id) {
    SelectContent(id);
    // The popup has to hear of each selection, including the first one made by LoadData.
    GetComponentInParent<PopLordOfStarEpisodeInfo>()->UpdateSelectStage(id);
}

void LordOfStarStageInfoSrcollController::GetStageReward(int id) {
    // One claim runs at a time: a further touch is dropped until the answer to the first has come.
    if (!_claim.IsRunning()) _claim = StartTask(StageReward(id));
}

Task<> LordOfStarStageInfoSrcollController::StageReward(int id) {
    // The cells are redrawn only after a success, and then read the changed progress.
    if (co_await PacketManager::GetPacketProc<PveWaitingPacket>().RequestGetLordOfStarStageReward(id).Succeeds())
        RefreshContentList();
}
