/*
 * Fills a fixed set of line items with the tail of the store's feed and sets the heart's speed
 * from the stock that is left. Opening and refreshing share the same load; a refresh also slides
 * the lines in by the height of the new ones. _shownCount keeps the feed's length from one load to
 * the next, so a line at or past it counts as new.
 */
#include "client/minigames/sponsor/room/SponsorChanceInGameContextUI.h"

#include "client/minigames/sponsor/SponsorChanceNetData.h"
#include "client/minigames/sponsor/room/SponsorObtainRewardContextScrollItem.h"
#include "client/net/NetDataManager.h"
#include "engine/animation/Animator.h"
#include "engine/tween/Tween.h"

DESCRIBE(SponsorChanceInGameContextUI, _obtainRewardContextScrollItemList, _lines, _emptyObject, _heart, _arriveTime)

static SponsorChanceNetData& Store() { return NetDataManager::SponsorChanceNetData(); }

void SponsorChanceInGameContextUI::OpenUI() {
    LoadObtainRewardContextScrollList();
    SetHeart();
}

void SponsorChanceInGameContextUI::RefreshUI() {
    const float height = LoadObtainRewardContextScrollList();
    _arriving.Cancel();
    _arriving = Tween::AnchoredMove(*_lines, {{0, -height}, {}}, _arriveTime, {.ease = TweenEaseType::easeOutCubic});
    SetHeart();
}

float SponsorChanceInGameContextUI::LoadObtainRewardContextScrollList() {
    const std::vector<RewardContextData>& feed = Store().RewardContextList;
    const size_t places = _obtainRewardContextScrollItemList.size(),
                 first = feed.size() - std::min(feed.size(), places);
    float newHeight = 0;
    for (size_t i = 0; i < places; ++i) {
        SponsorObtainRewardContextScrollItem& item = *_obtainRewardContextScrollItemList[i];
        const bool isShown = first + i < feed.size(), isNew = first + i >= _shownCount;
        item.GetObject().SetActive(isShown);
        if (!isShown) continue;
        item.SetData(feed[first + i], isNew);
        if (isNew) newHeight += item.GetRect().Size().y;
    }
    _emptyObject->SetActive(feed.empty());
    _shownCount = feed.size();
    return newHeight;
}

void SponsorChanceInGameContextUI::SetHeart() {
    constexpr float Calm = 1, Excited = 2.5f;
    const SponsorChanceInGameData& room = *Store().InGameData;
    const int64_t total = SponsorChanceUtility::GetRewardTotalCount(room.TableData.RewardGroupId);
    const float left = total > 0 ? static_cast<float>(room.GetRewardTotalCount()) / static_cast<float>(total) : 1;
    // Full stock gives 1, half gives 1.75 and none gives 2.5. A total of 0 counts as full.
    _heart->SetSpeed(Excited + (Calm - Excited) * std::clamp(left, 0.0f, 1.0f));
}
