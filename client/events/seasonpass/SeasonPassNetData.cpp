/*
 * Holds the player's season pass and changes it piece by piece as messages arrive.
 * AddProgressSeasonPass decides which entry is the season and which are the mission sets, and
 * takes the points per level from the table. The level is not stored but worked out from
 * TotalExpPoint, so LimitExp and SeasonMaxLevel must be set before it means anything. Reward
 * states are tied to table lines by position alone, so each reader has to walk
 * GetSeasonPassRewardList in the same order.
 */
#include "client/events/seasonpass/SeasonPassNetData.h"

#include "client/base/NumberExtensions.h"
#include "client/events/seasonpass/SeasonPassUtility.h"
#include "client/player/PlayerChanges.h"

#include <algorithm>

using Messages::SeasonPassInfo;

static void CountNotice() { PlayerChanges::Count(&PlayerChanges::Notices); }

DESCRIBE_ENUM(SeasonPassTab, Reward, DailyMission, SeasonMission)

// ---- Missions

void SeasonPassNetData::MissionSets::Set(const Messages::SeasonPassMission& mission) {
    // Drops the sets of earlier indexes, so that a lookup by an old index finds nothing.
    _sets.Clear();
    _sets[mission.SeasonIndex] = mission.Items;
}

// Replaces the whole item, value and state alike. An unknown set or mission is ignored, not added.
void SeasonPassNetData::MissionSets::Change(int seasonPassIndex, const Item& item) {
    std::vector<Item>* items = _sets.Find(seasonPassIndex);
    if (!items) return;
    auto found = std::ranges::find(*items, item.Index, &Item::Index);
    if (found != items->end()) *found = item;
}

std::vector<SeasonPassNetData::MissionSets::Item> SeasonPassNetData::MissionSets::Sorted(int seasonPassIndex) const {
    const std::vector<Item>* items = _sets.Find(seasonPassIndex);
    if (!items) return {};
    std::vector<Item> sorted = *items;
    // Orders by the number of the state, then by Index: (state 1, index 7), (0, 9), (0, 3) become
    // 3, 9, 7. Reordering the enum's values would reorder the list.
    std::ranges::stable_sort(sorted, {}, [](const Item& item) { return std::pair(item.State, item.Index); });
    return sorted;
}

// ---- The season

int SeasonPassNetData::CurrentSeasonLevel() const {
    // With a LimitExp of 100, 250 points give level 2. The test keeps a season not yet loaded from
    // dividing by zero.
    return LimitExp > 0 ? std::min(TotalExpPoint / LimitExp, SeasonMaxLevel) : 0;
}
// The 50 left over from those 250 points. It isn't capped at the last level, where the remainder
// goes on turning over.
int SeasonPassNetData::CurrentSeasonExp() const { return LimitExp > 0 ? TotalExpPoint % LimitExp : TotalExpPoint; }

// The result points into ProgressSeasonPassInfo. Adding an entry or calling Clear can leave it
// dangling, so it must not be kept.
const SeasonPassInfo* SeasonPassNetData::GetSeasonPassInfo(SeasonPassTab tab) const {
    const int index = tab == SeasonPassTab::Reward         ? CurrentSeasonIndex
                      : tab == SeasonPassTab::DailyMission ? CurrentDaliyMissionIndex
                                                           : CurrentSeasonMissionIndex;
    if (!SeasonPassUtility::GetSeasonPassData(index)) return nullptr;
    auto found = std::ranges::find(ProgressSeasonPassInfo, index, &SeasonPassInfo::Index);
    return found == ProgressSeasonPassInfo.end() ? nullptr : &*found;
}

void SeasonPassNetData::AddProgressSeasonPass(const SeasonPassInfo& info) {
    ProgressSeasonPassInfo.push_back(info);
    CountNotice();
    const TableRow<SeasonPassCSVData> row = SeasonPassUtility::GetSeasonPassData(info.Index);
    // An entry without a table row stays in the list, but no current index or limit changes.
    if (!row) return;
    // Only the master row sets the level rules; the other rows are mission sets, told apart by
    // their cycle.
    if (row->IsMasterTable()) {
        CurrentSeasonIndex = info.Index;
        LimitExp = row->MaxExp;
        SeasonMaxLevel = row->MaxLevel;
    } else if (row->MissionCycleType == EventCycleType::NoCycle) {
        CurrentSeasonMissionIndex = info.Index;
    } else if (row->MissionCycleType == EventCycleType::Daily) {
        CurrentDaliyMissionIndex = info.Index;
    }
}

void SeasonPassNetData::UpdateProgressSeasonPass(const std::vector<Messages::SeasonPassNotificationInfo>& marks) {
    UpdataIndexList.clear();
    for (const auto& [index, isReward] : marks) {
        auto info = std::ranges::find(ProgressSeasonPassInfo, index, &SeasonPassInfo::Index);
        // Marks for entries that aren't held are skipped, so UpdataIndexList names only known
        // ones.
        if (info == ProgressSeasonPassInfo.end()) continue;
        UpdataIndexList.push_back(index);
        info->IsReward = isReward;
    }
    CountNotice();
}

// The total and each entry's own Point grow by the same amount. The level follows by itself, but
// no reward state is touched here.
void SeasonPassNetData::AddExpPoint(int point) {
    TotalExpPoint = NumberExtensions::Sum(TotalExpPoint, point);
    for (SeasonPassInfo& info : ProgressSeasonPassInfo) info.Point = NumberExtensions::Sum(info.Point, point);
}

// The temporary is built from the old values before it is assigned, so SeasonMaxLevel and
// IsBuyPass survive while the rest goes back to its defaults.
void SeasonPassNetData::Clear() {
    *this = {.SeasonMaxLevel = SeasonMaxLevel, .IsBuyPass = IsBuyPass};
    CountNotice();
}

// ---- Its rewards

static EventItemState StateOf(char digit) {
    // One hexadecimal digit, capitals only: '2' gives 2 and 'B' gives 11. Other characters count
    // as 0.
    const int number = digit >= '0' && digit <= '9' ? digit - '0' : digit >= 'A' && digit <= 'F' ? digit - 'A' + 10 : 0;
    return static_cast<EventItemState>(number);
}

// What the text lacks can't be claimed yet.
static std::vector<EventItemState> StatesOf(std::string_view digits, int seasonPassIndex, SeasonPassRewardType type) {
    std::vector<EventItemState> states;
    std::ranges::transform(digits, std::back_inserter(states), StateOf);
    const size_t lines = SeasonPassUtility::GetSeasonPassRewardList(seasonPassIndex, type).size();
    // Only ever lengthens: two digits for four lines gain two NotCleared, while surplus digits are
    // kept.
    states.resize(std::max(states.size(), lines), EventItemState::NotCleared);
    return states;
}

void SeasonPassNetData::AddSeasonPassDetail(int seasonPassIndex, std::string_view states, int point) {
    // "120,01" splits at 3 into "120" and "01". Without a comma find gives npos, which is cut to
    // the length: all is free and paid is empty. The second min matters because substr throws when
    // it starts past the end.
    const size_t comma = std::min(states.find(','), states.size());
    const std::string_view free = states.substr(0, comma), paid = states.substr(std::min(comma + 1, states.size()));
    SeasonPassDetail = {.FreeState = StatesOf(free, seasonPassIndex, SeasonPassRewardType::Free),
                        .PaidState = StatesOf(paid, seasonPassIndex, SeasonPassRewardType::Paid)};
    // Sets the total, where AddExpPoint adds to it.
    TotalExpPoint = point;
}

// Tells each line of the detail with its state.
static void ForLines(SeasonPassNetData& data, int seasonPassIndex, auto change) {
    if (!data.SeasonPassDetail) return;
    for (auto [type, states] : {std::pair(SeasonPassRewardType::Free, &data.SeasonPassDetail->FreeState),
                                std::pair(SeasonPassRewardType::Paid, &data.SeasonPassDetail->PaidState)}) {
        const auto lines = SeasonPassUtility::GetSeasonPassRewardList(seasonPassIndex, type);
        // Stops at the shorter of the two, since the table may have fewer lines than the text had
        // digits.
        for (size_t i = 0; i < std::min(lines.size(), states->size()); ++i) change(*lines[i], (*states)[i]);
    }
}

void SeasonPassNetData::UpdateSeasonPassState(int seasonPassIndex, const std::vector<int>& lines,
                                              EventItemState state) {
    ForLines(*this, seasonPassIndex, [&](const SeasonPassRewardCSVData& line, EventItemState& stateOfLine) {
        // The list holds Index values of table lines, not positions, and is matched against free
        // and paid lines alike.
        if (std::ranges::count(lines, line.Index) > 0) stateOfLine = state;
    });
}

void SeasonPassNetData::UpdateSeasonPassBuy() {
    IsBuyPass = true;
    const int level = CurrentSeasonLevel();
    ForLines(*this, CurrentSeasonIndex, [level](const SeasonPassRewardCSVData& line, EventItemState& state) {
        // Only NotCleared is raised, so a reward already received can't be claimed again. At level
        // 3 the lines for levels 1 to 3 open and that of level 4 stays.
        if (line.ConditionLevel <= level && state == EventItemState::NotCleared) state = EventItemState::Cleared;
    });
}
