/*
 * Builds the reward track, one column per level and perhaps a bonus column, and sends the claims.
 * LoadData fixes the season and its number of levels; Refresh reuses both, so LoadData has to come
 * first. SetTableData joins table lines with the states in the net data and gathers the claimable
 * lines in two lists, which the claim methods send. The columns change only when Refresh runs
 * again, as the tab makes it do after a successful claim.
 */
#include "client/events/seasonpass/SeasonPassRewardScrollController.h"

#include "client/events/EventPacket.h"
#include "client/events/seasonpass/SeasonPassNetData.h"
#include "client/events/seasonpass/SeasonPassUtility.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Button.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Slider.h"

DESCRIBE(SeasonPassRewardScrollController, _baseWidth, _lastWidth, _slider, _street, _streetWay, _allReciveButton,
         OnClickAll)

static const SeasonPassNetData& Store() { return NetDataManager::SeasonPassNetData(); }

void SeasonPassRewardScrollController::LoadData(int seasonIndex) {
    _seasonIndex = seasonIndex;
    _rewardCount = SeasonPassUtility::GetSeasonRewardCount(seasonIndex);
    // Needs _rewardCount from the line above, and must build the columns before the scroll to one
    // of them below.
    Refresh();
    SliderSetting();
    // Levels count from 1 and columns from 0, so level 5 goes to column 4. Level 0 is held at
    // column 0, and with 30 levels any level above 30 stops at column 30, the bonus.
    SortingCellAtIndex(SortingCellType::Start, std::clamp(Store().CurrentSeasonLevel() - 1, 0, _rewardCount));
}

void SeasonPassRewardScrollController::Refresh() {
    SetTableData();
    UpdateContents();
    // The paid list is already empty without the pass, so paid rewards alone don't enable the
    // button then.
    _allReciveButton->SetInteractable(!_freeRewardList.empty() || !_paidRewardList.empty());
}

float SeasonPassRewardScrollController::CellWidthAtIndex(int index) {
    return HasItem(index) && _tableData[index].Bonus ? _lastWidth : _baseWidth;
}

// ---- The rail. Each level has the width of its column on it.

void SeasonPassRewardScrollController::SliderSetting() {
    constexpr float FillTime = 0.9f;
    RectTransform& rail = _slider->GetRect();
    // One base width for each level and one more, matching the slider's range, so one unit of
    // value is one column.
    rail.SetWidth(_baseWidth * static_cast<float>(_rewardCount + 1));
    rail.SetAnchoredPosition({PlaceAtIndex(0) - _baseWidth / 2, rail.AnchoredPosition().y});
    _slider->SetRange(0, static_cast<float>(_rewardCount + 1));
    const float partOfLevel =
        static_cast<float>(Store().CurrentSeasonExp()) / static_cast<float>(std::max(1, Store().LimitExp));
    // Reaching a level lights the rail to the middle of its column: with a LimitExp of 100, 300
    // points give 3 - 0.5 = 2.5, the middle of the third column, and 350 points give 3.
    const float value = static_cast<float>(Store().CurrentSeasonLevel()) - 0.5f + partOfLevel;
    // An earlier run still under way would go on setting the same slider.
    _railTween.Cancel();
    // Runs over the last two levels at most, and never starts below 0.
    _railTween = Tween::Value(this, {std::max(0.0f, value - 2), value}, FillTime,
                              [this](float v) { _slider->SetValue(v); }, {.ease = TweenEaseType::easeOutCubic});
}

void SeasonPassRewardScrollController::OnScrollPosChanged(Vector2 scrollPos) {
    Base::OnScrollPosChanged(scrollPos);
    const float place = Clamp01(CachedScrollRect().HorizontalNormalizedPosition());
    // Moves against the scroll: with a _streetWay of 60 it goes from 60 at the left end through 0
    // to -60 at the right. The street is optional.
    if (_street) _street->SetAnchoredPosition({_streetWay * (1 - 2 * place), 0});
    // Cells that come back into sight on the left would lie behind the rail.
    if (_slider->GetObject().SiblingIndex() != 0) _slider->GetObject().SetAsFirstSibling();
}

// ---- Columns

// Puts the lines of one kind into the columns of their levels, and notes what can be claimed.
static void AddLines(std::vector<SeasonPassRewardInfo>& columns, int seasonIndex, SeasonPassRewardType type,
                     SeasonPassRewardData SeasonPassRewardInfo::* cell, const std::vector<EventItemState>& states,
                     std::vector<int>& claimable) {
    const auto lines = SeasonPassUtility::GetSeasonPassRewardList(seasonIndex, type);
    for (size_t i = 0; i < lines.size(); ++i) {
        const SeasonPassRewardCSVData& line = *lines[i];
        // Skips lines whose level has no column. The bonus column isn't there yet, so no line can
        // land in it.
        if (line.ConditionLevel < 1 || line.ConditionLevel > std::ssize(columns)) continue;
        const EventItemState state = i < states.size() ? states[i] : EventItemState::NotCleared;
        columns[line.ConditionLevel - 1].*cell = {type, {line.RewardType, line.RewardId, line.RewardQty}, state};
        // Claims name a line by its table Index, not by its place in the list.
        if (state == EventItemState::Cleared) claimable.push_back(static_cast<int>(line.Index));
    }
}

void SeasonPassRewardScrollController::SetTableData() {
    const auto& detail = Store().SeasonPassDetail;
    const std::vector<EventItemState> none;
    _freeRewardList.clear();
    _paidRewardList.clear();
    _tableData.assign(std::max(0, _rewardCount), {});
    for (int i = 0; i < _rewardCount; ++i) _tableData[i].Level = i + 1;
    AddLines(_tableData, _seasonIndex, SeasonPassRewardType::Free, &SeasonPassRewardInfo::Free,
             detail ? detail->FreeState : none, _freeRewardList);
    AddLines(_tableData, _seasonIndex, SeasonPassRewardType::Paid, &SeasonPassRewardInfo::Paid,
             detail ? detail->PaidState : none, _paidRewardList);
    // Only the claim list is emptied. The columns keep their paid states, and the cell shows them
    // locked.
    if (!Store().IsBuyPass) _paidRewardList.clear();
    // Must follow AddLines, which takes the number of columns as the highest level.
    AddBonus(Store().CurrentSeasonLevel());
}

void SeasonPassRewardScrollController::AddBonus(int level) {
    const auto lines = SeasonPassUtility::GetSeasonPassRewardList(_seasonIndex, SeasonPassRewardType::Bonus);
    // A season without a bonus line gets no extra column. Only the first line is used.
    if (lines.empty()) return;
    const SeasonPassRewardCSVData& line = *lines.front();
    // Earned only beyond the last level: of 30 levels, 30 isn't enough and 31 is. The bonus enters
    // neither claim list, so no claim here asks for it.
    const EventItemState state = level > _rewardCount ? EventItemState::Cleared : EventItemState::NotCleared;
    _tableData.push_back(
        {.Level = _rewardCount + 1,
         .Bonus = SeasonPassRewardData{line.SlotType, {line.RewardType, line.RewardId, line.RewardQty}, state}});
}

// ---- Claiming

void SeasonPassRewardScrollController::OnClickAll() {
    std::vector<int> lines = _freeRewardList;
    lines.insert(lines.end(), _paidRewardList.begin(), _paidRewardList.end());
    Receive(std::move(lines));
}

// An empty list sends nothing, so callers needn't check.
void SeasonPassRewardScrollController::Receive(std::vector<int> lines) {
    if (!lines.empty())
        PacketManager::GetPacketProc<EventPacket>().RequestReceiveSeasonPassReward(Store().CurrentSeasonIndex,
                                                                                   std::move(lines));
}
