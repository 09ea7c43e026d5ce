/*
 * Builds the rows of the full ranking from the stored ranks and fills the player's own row apart
 * from them. Places that nobody holds are added up to the table's RankCount, so a ranking with few
 * players still shows them.
 */
#include "client/events/ranking/RankEventAwardScrollController.h"

#include "client/events/EventNetData.h"
#include "client/events/ranking/EventRankingUtility.h"
#include "client/events/ranking/RankEventAwardScrollItem.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"

DESCRIBE(RankEventAwardScrollController, _myRankItem)

static RankEventAwardScrollItemData RankPlace(const Messages::RankingInfo& info, const Messages::UserSimple& user) {
    // Marks the player's place within the list too, not just the separate row.
    const bool isMe = user.UserSeq == NetDataManager::PlayerData().UserSeq;
    return {info.Rank, info.Value, info.RankMarker, user, isMe};
}

void RankEventAwardScrollController::LoadData(int eventIndex) {
    const EventNetData& events = NetDataManager::EventData();
    if (const Messages::MyRankingInfo* mine = events.MyRankDic.Find(eventIndex))
        _myRankItem->UpdateContent(RankPlace(*mine, NetDataManager::PlayerData().UserSimpleNetData()));
    std::vector<RankEventAwardScrollItemData> places;
    if (const auto* rankers = events.UserRankDic.Find(eventIndex))
        for (const Messages::UserRankingInfo& ranker : *rankers) places.push_back(RankPlace(ranker, ranker.User));
    // With 7 rankers and a RankCount of 10, empty places 8, 9 and 10 are added. Without a table
    // row nothing is added, and a list that is already longer isn't cut.
    const auto row = EventRankingUtility::GetEventRankingInfo(eventIndex);
    while (row && std::ssize(places) < row->RankCount) places.push_back({.Rank = static_cast<int>(places.size()) + 1});
    TableViewController::LoadData(std::move(places));
}
