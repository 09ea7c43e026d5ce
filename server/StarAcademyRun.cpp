/*
 * Keeps a user's way through the academy for one day. Constructing a run first settles the day: if
 * it is over and no dance is under way, unclaimed rewards are mailed and the progress is cleared.
 * The stage and the rounds that come next are then derived from LastRoundId, which End moves
 * forward after a win. End also grants first-win rewards and draws the buffs on offer, while Boost
 * applies those already held and those of the dress code.
 */
#include "server/StarAcademyRun.h"

#include "protocol/StarAcademyDataExtensions.h"
#include "server/Bag.h"
#include "server/Calendar.h"
#include "server/Mail.h"
#include "server/StageGame.h"

using namespace Messages;
using namespace StarAcademyDataExtensions;
using RoundRow = TableRow<StarAcademyRoundCSVData>;

DESCRIBE(StarAcademyProgress, LastRoundId, RoundMission, StarMission, AlreadyBuffIds, RandomBuffIds, RandomBuffRetry,
         ResetStageRetry, NextReset, RewardedIds)

// A round still counts for the day in which it was prepared.
static bool IsDancing(Caller& owner) {
    // A prepared stage that hasn't started holds the old day open for one minute: prepared at
    // 23:59:30, it does so until 00:00:30. A started one does so until its result is in.
    constexpr double MinutesToConnect = 1;
    const StageGame& game = std::as_const(owner.World).Of<StageGame>(owner.UserSeq);
    return game.Prepared.Type == PveType::StarAcademy && !game.HasEnded &&
           (game.HasStarted() || owner.Now() < game.PreparedAt.AddMinutes(MinutesToConnect));
}

StarAcademyRun::StarAcademyRun(Caller owner) : _owner(std::move(owner)) {
    StarAcademyProgress& progress = Progress();
    const DateTime tomorrow = _owner.Now().Date().AddDays(1);
    Calendar::SetBack(progress.NextReset, tomorrow);
    if (_owner.Now() < progress.NextReset || IsDancing(_owner)) return;
    // This must come before the progress is replaced, since it reads the old stars and the old
    // LastRoundId.
    SendUnclaimed();
    // Whatever isn't named here falls back to its default; RewardedIds is carried over because
    // first wins count for good.
    progress = {.NextReset = tomorrow, .RewardedIds = std::move(progress.RewardedIds)};
}

int StarAcademyRun::StageIndex() { return GetStage(Progress().LastRoundId); }

TableRow<StarAcademyStageCSVData> StarAcademyRun::Stage() {
    return _owner.Tables.Find<StarAcademyStageCSVData>(StageIndex());
}

std::vector<RoundRow> StarAcademyRun::Rounds() {
    const int stageIndex = StageIndex();
    return _owner.Tables.Rows<StarAcademyRoundCSVData>().Where(
        [=](const auto& row) { return row.StarAcademyIndex == stageIndex; });
}

std::vector<RoundRow> StarAcademyRun::NextRounds() {
    auto last = _owner.Tables.Find<StarAcademyRoundCSVData>(Progress().LastRoundId);
    // When LastRoundId names no round, the stage is at its begin and round 1 comes next; after
    // round 3 it is round 4. The list is empty once the last round is cleared.
    const int next = last ? last->RoundIndex + 1 : 1;
    std::vector<RoundRow> rounds = Rounds();
    std::erase_if(rounds, [=](const RoundRow& row) { return row->RoundIndex != next; });
    return rounds;
}

// ---- What stars bring

std::vector<TableRow<StarAcademyStarMissionCSVData>> StarAcademyRun::StarMissions() {
    return _owner.Tables.Rows<StarAcademyStarMissionCSVData>().Where(
        [stage = StageIndex()](const auto& row) { return row.StageIndex == stage; });
}

std::vector<GiftItemInfo> StarAcademyRun::TakeStarReward(int place) {
    const auto missions = StarMissions();
    Require(place >= 0 && place < std::ssize(missions), ResultCode::InvalidParameter);
    StarAcademyProgress& progress = Progress();
    int stars = 0;
    // Stars are summed over all cleared rounds and aren't used up by taking a reward.
    for (PveMissionState state : progress.RoundMission) stars += GetStarCount(state);
    // The list may still be empty or short; this gives every mission a state before one is
    // referred to.
    progress.StarMission.resize(missions.size());
    PveMissionState& state = progress.StarMission[place];
    if (state != PveMissionState::None || stars < missions[place]->StarCount) return {};
    // Marked before the gifts are returned, so a second call yields nothing. Handing them over is
    // up to the caller.
    state = PveMissionState::ReceiveState;
    std::vector<GiftItemInfo> gifts;
    for (const EventRewardInfo& reward : missions[place]->RewardInfoList()) gifts.push_back(GiftOf(reward));
    return gifts;
}

void StarAcademyRun::SendUnclaimed() {
    std::vector<GiftItemInfo> gifts;
    for (int place = 0; place < std::ssize(StarMissions()); ++place)
        std::ranges::copy(TakeStarReward(place), std::back_inserter(gifts));
    // A reward round that comes next is mailed too, but LastRoundId stays where it is. A second
    // call without a reset would mail that gift again, whereas the star rewards are marked as
    // taken.
    for (const RoundRow& round : NextRounds())
        if (round->RoundType == StarAcademyRoundType::Reward) // he stands before it
            gifts.push_back({round->FirstClearRewardType, round->FirstClearRewardId, round->FirstClearRewardQty});
    if (!gifts.empty()) SendGifts(_owner, "mail_academy_rewards", std::move(gifts));
}

// ---- Buffs

std::vector<int> StarAcademyRun::DressBuffs() {
    auto stage = Stage();
    if (!stage) return {};
    const GenderType gender = _owner.Account().Gender();
    const std::vector<int64_t> worn = _owner.Account().Avatar().AvatarEquips.ToEquipIds();
    const auto dressCode = _owner.Tables.Rows<StarAcademyDressCodeCSVData>().Where(
        [&](const auto& row) { return row.DressCodeIndex == stage->DressCodeId && row.GenderType == gender; });
    // With no dress code rows for the gender, this is true and the buffs apply.
    const bool wearsAll = std::ranges::all_of(
        dressCode, [&](const auto& row) { return std::ranges::find(worn, row->CostumeIndex) != worn.end(); });
    return wearsAll ? stage->DressCodeBuffIds : std::vector<int>();
}

// Percentages are added up, not compounded, and the division drops the fraction: with 10 and 5
// percent, 400 becomes 460 and 333 becomes 382.
int64_t StarAcademyRun::Boost(Judgement judgement, int64_t score) {
    std::vector<int> buffs = DressBuffs();
    buffs.insert(buffs.end(), Progress().AlreadyBuffIds.begin(), Progress().AlreadyBuffIds.end());
    int percent = 0;
    // The loop goes over the table, so a buff both worn and held counts once, while a buff with
    // several rows counts with each that fits.
    for (TableRow<StarAcademyBuffCSVData> row : _owner.Tables.Rows<StarAcademyBuffCSVData>()) {
        if (std::ranges::find(buffs, row->BuffIndex) == buffs.end() || row->ValueArray.size() < 2) continue;
        if (row->ValueArray[0] == "All" || row->ValueArray[0] == EnumName(judgement))
            percent += std::atoi(row->ValueArray[1].c_str());
    }
    return score * (100 + percent) / 100;
}

// Three that he hasn't got, first of those that aren't on the table yet; those of dress codes are only had by dressing.
void StarAcademyRun::OfferBuffs() {
    constexpr int Most = 3;
    std::vector<int> buffs;
    // Several rows can share one BuffIndex; each buff enters the draw once.
    for (TableRow<StarAcademyBuffCSVData> row : _owner.Tables.Rows<StarAcademyBuffCSVData>())
        if (std::ranges::find(buffs, row->BuffIndex) == buffs.end()) buffs.push_back(row->BuffIndex);
    auto remove = [&](const std::vector<int>& others) {
        std::erase_if(buffs, [&](int buff) { return std::ranges::find(others, buff) != others.end(); });
    };
    remove(Progress().AlreadyBuffIds);
    for (TableRow<StarAcademyStageCSVData> stage : _owner.Tables.Rows<StarAcademyStageCSVData>())
        remove(stage->DressCodeBuffIds);
    std::vector<int>& offered = Progress().RandomBuffIds;
    // The exchange empties the offer and leaves the former one with isNew, which needs it for the
    // whole draw.
    auto isNew = [before = std::exchange(offered, {})](int buff) {
        return std::ranges::find(before, buff) == before.end();
    };
    // New buffs go to the front, so a draw limited to their count can only hit them. With two new
    // and two old ones, the draws choose among 2, then 1, then the 2 old ones. Erasing keeps that
    // order.
    std::ranges::stable_partition(buffs, isNew);
    while (!buffs.empty() && std::ssize(offered) < Most) {
        const auto others = std::ranges::count_if(buffs, isNew);
        auto drawn = buffs.begin() + _owner.Random(static_cast<int>(others > 0 ? others : std::ssize(buffs)));
        offered.push_back(*drawn);
        buffs.erase(drawn);
    }
}

// ---- The end of a round

bool StarAcademyRun::IsFirst(int id) {
    // Rounds and stages share this list, so their ids must not overlap.
    std::vector<int>& rewarded = Progress().RewardedIds;
    if (std::ranges::find(rewarded, id) != rewarded.end()) return false;
    rewarded.push_back(id);
    return true;
}

StarAcademyResultData StarAcademyRun::End(int roundId, bool isClear, PveMissionState missionState) {
    RoundRow round;
    // Only a round that comes next can end, which rules out skipping ahead or winning one twice.
    for (const RoundRow& row : NextRounds())
        if (row->Index == roundId) round = row;
    Require(round, ResultCode::InvalidParameter); // such as after a new day has begun
    StarAcademyProgress& progress = Progress();
    StarAcademyResultData result{.RoundIndex = round->Index, .IsClear = isClear, .MissionState = missionState};
    // A lost round leaves the progress as it was, so it can be tried again.
    if (!isClear) return result;
    // From here on NextRounds looks past this round, which the check for the end of the stage
    // below relies on.
    progress.LastRoundId = round->Index;
    progress.RoundMission.resize(Rounds().size());
    // Rounds count from 1 and places from 0: round 3 is kept at place 2.
    progress.RoundMission[GetRound(round->Index) - 1] = result.MissionState;
    const bool isGift = round->RoundType == StarAcademyRoundType::Reward; // one for every time
    // IsFirst stands on the left so that it also records the id of a gift round; the other way
    // round it would be skipped.
    result.IsFirstClear = IsFirst(round->Index) || isGift;
    if (result.IsFirstClear)
        Bag(_owner).Grant(round->FirstClearRewardType, round->FirstClearRewardId, round->FirstClearRewardQty);
    if (!NextRounds().empty()) {
        // No buffs are offered after the day's end, since that progress is about to be cleared.
        if (!isGift && _owner.Now() < progress.NextReset) OfferBuffs();
    } else if (auto stage = Stage(); IsFirst(stage->Index)) {
        result.IsFirstClearStage = true;
        Bag(_owner).Grant(stage->FirstClearRewardType, stage->FirstClearRewardId, stage->FirstClearRewardQty);
    }
    result.RandomBuff = progress.RandomBuffIds;
    return result;
}
