/*
 * Reads stage rows from the SHOWDANCER table, turns the server's answer after a dance into the
 * flat data of a result, and leads back to the ready scene after an error. Nothing is kept between
 * calls, so they may come in any order once the table is there.
 */
#include "client/stages/broadcast/show/ShowDancerUtility.h"

#include "client/app/scenes/SceneLoader.h"
#include "client/data/CSVDataManager.h"
#include "client/data/tables/BroadcastTables.h"
#include "client/stages/broadcast/show/ShowDancerResultData.h"
#include "protocol/PveIngame.h"

TableRow<ShowDancerCSVData> ShowDancerUtility::GetShowDancerInfo(int stageId) {
    return CSVDataManager::SHOWDANCER.Find(stageId);
}

// The number of rows stands for the highest stage number: 20 rows mean that stage 20 is the last.
// A gap in the numbering would make the real last stage look as if it were beyond the end.
int ShowDancerUtility::GetShowdacerLastStage() { return CSVDataManager::SHOWDANCER.Count(); }

ShowDancerResultData ShowDancerUtility::GetShowDancerResultInfo(int showDancerNum,
                                                                const Messages::PveIngameShowDancerResultRes& result) {
    const Messages::ShowDancerResultData& data = result.ResultData;
    const Messages::Judgements& judgements = result.JudgementData;
    // Combo carries the number of XPerfect judgements, not the length of a run.
    return {.ShowDancerNum = showDancerNum,
            .Combo = judgements.XPerfectCount,
            .Perfect = judgements.PerfectCount,
            .Great = judgements.GreatCount,
            .Cool = judgements.CoolCount,
            .Bad = judgements.BadCount,
            .Miss = judgements.MissCount,
            .AddExp = data.AddExp,
            .AddExpBonus = data.AddBonusExp,
            .AddGold = data.AddGold,
            .AddBonusGold = data.AddBonusGold};
}

void ShowDancerUtility::OnClickResultErrorConfirm() { SceneLoader::SceneLoad(SceneType::ShowDancerReady); }
