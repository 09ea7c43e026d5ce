/*
 * Lists what the places of an event ranking win and marks the row that the player's present place
 * falls into. LoadData joins the reward rows of the event with the player's own ranking and hands
 * them to the list; UpdateContent then draws one row. Ranks up to LastRank are matched by number,
 * anything else by the share of all players.
 */
#include "client/events/ranking/RankEventRewardScrollController.h"

#include "client/app/language/LanguageUtility.h"
#include "client/events/EventNetData.h"
#include "client/events/ranking/EventRankingUtility.h"
#include "client/items/slots/ObtainItemListUI.h"
#include "client/net/NetDataManager.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(RankEventRewardScrollController)
DESCRIBE(RankEventRewardScrollItem, _rankImg, _rankText, _rankSprites, _ownRow, _missionRewardUI)

static constexpr int LastRank = 100; // beyond it only the share of all players counts

// Rows for a share are told apart only by having 0 in both ranks.
static bool IsForShare(const EventRankingRewardCSVData& row) { return row.RankStart == 0 && row.RankEnd == 0; }

// Rank 2 takes the row that starts at 2, rank 37 one such as 11 to 50. Rank 0 or 101 goes by
// share: 0.95 fits a row with RankEndPercent 0.9 and RankStartPercent 1. A negative share fits no
// row.
static bool IsMine(const EventRankingRewardCSVData& row, const Messages::MyRankingInfo& mine) {
    if (mine.Rank >= 1 && mine.Rank <= 3) return row.RankStart == mine.Rank;
    if (mine.Rank > 3 && mine.Rank <= LastRank) return row.RankStart <= mine.Rank && mine.Rank <= row.RankEnd;
    return IsForShare(row) && mine.RankPercent >= 0 && row.RankEndPercent <= mine.RankPercent &&
           mine.RankPercent <= row.RankStartPercent;
}

void RankEventRewardScrollController::LoadData(int eventIndex) {
    // Without a ranking in the store the rows are still listed, but none is marked.
    const Messages::EventRanking* ranking = NetDataManager::EventData().EventRanking.Find(eventIndex);
    std::vector<RankEventRewardScrollItemData> rows;
    for (const auto& reward : EventRankingUtility::GetEventRankingTableDatas(eventIndex))
        rows.push_back({reward, ranking && IsMine(*reward, ranking->MyRank)});
    TableViewController::LoadData(std::move(rows));
}

void RankEventRewardScrollItem::UpdateContent(const RankEventRewardScrollItemData& data) {
    const EventRankingRewardCSVData& row = *data.Reward;
    const bool hasMedal = row.RankStart >= 1 && row.RankStart <= std::ssize(_rankSprites);
    _rankImg->GetObject().SetActive(hasMedal);
    _rankText->GetObject().SetActive(!hasMedal);
    // RankStart 3 takes sprite 2, counted from 0. A share is turned round for the text:
    // RankEndPercent 0.9 is shown as 10.
    if (hasMedal)
        _rankImg->SetSprite(_rankSprites[row.RankStart - 1]);
    else if (IsForShare(row))
        _rankText->SetText(
            LanguageUtility::GetDescriptionFormat("event_ranking_count_3", (1 - row.RankEndPercent) * 100));
    else
        _rankText->SetText(LanguageUtility::GetDescriptionFormat("event_ranking_count_2", row.RankStart, row.RankEnd));
    _ownRow->SetActive(data.IsMine);
    _missionRewardUI->SetItemList(ObtainItemInfo::ListOf(row.RewardInfoList()));
}
