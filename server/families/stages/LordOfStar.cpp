// The star episodes outside their dances: the way to a stage, the friends who help, and the rewards.
#include "client/data/ItemDefine.h"
#include "protocol/LordOfStarDataExtensions.h"
#include "server/Accounts.h"
#include "server/Answers.h"
#include "server/Bag.h"
#include "server/Buffs.h"
#include "server/Calendar.h"
#include "server/Friends.h"
#include "server/LordOfStarRun.h"
#include "server/StageGame.h"

using namespace Messages;
using namespace LordOfStarDataExtensions;

// Guards the way into a star stage and pays out what has been won there. Preparing a start checks
// the stage, stores the chosen team as the caller's LordOfStarRun and checks that team; the dance
// later reads the stage and friends from that record. End then puts the friends to rest, merges
// the stars into the progress and reports both. Rewards are claimed separately, against the
// progress that End has saved.
DESCRIBE(LordOfStarRun)

namespace {

constexpr int RestHours = 6; // of a friend who has helped
using enum LordOfStarStageRewardState;

// Kept for each caller, so a friend who rests for one player can still help another.
struct LordOfStarRests {
    RECORD(LordOfStarRests)
    std::map<int64_t, DateTime> Ends; // by friend
};
DESCRIBE(LordOfStarRests, Ends)

int64_t EndOfRest(Caller& caller, int64_t user) { // 0: he can help
    auto& ends = caller.Own<LordOfStarRests>().Ends;
    auto end = ends.find(user);
    if (end == ends.end()) return 0;
    // A rest can't properly end later than six hours from now, and this bound is handed over
    // before the end is compared with the clock.
    Calendar::SetBack(end->second, caller.Now().AddHours(RestHours));
    // An end equal to the present moment counts as over. Finished entries stay in the map and
    // simply give 0.
    return end->second > caller.Now() ? end->second.ticks : 0;
}

LordOfStarData& Progress(Caller& caller) { return caller.Account().Player.LordOfStarData; }

// Takes the highest episode number over all seasons and difficulties, not the number of rows; an
// empty table gives 0.
int EpisodeCount(Caller& caller) {
    int count = 0;
    for (TableRow<LordOfStarCSVData> row : caller.Tables.Rows<LordOfStarCSVData>())
        count = std::max(count, row->Episode);
    return count;
}

// A closed episode above Normal is blamed on the lower difficulty. A closed Normal episode passes
// that first check and is refused by the second, as is a closed stage in an open episode.
void CheckIsOpen(Caller& caller, int id) {
    using enum PrepareStartLordOfStarResult;
    const LordOfStarEpisodeKey episode = GetEpisodeKey(id);
    const bool isEpisodeOpen = GetEpisodeState(Progress(caller), episode, EpisodeCount(caller)).isOpen;
    Require(isEpisodeOpen || episode.Difficulty == LordOfStarDifficulty::Normal, LowerDifficultyFirst);
    Require(isEpisodeOpen && IsStageOpen(Progress(caller), id), PreviousStageNotCleared);
}

void CheckTeam(Caller& caller, const LordOfStarCSVData& stage, const LordOfStarRun& run) {
    using enum PrepareStartLordOfStarResult;
    for (int64_t user : run.Friends) {
        // The account is looked up before the friendship is asked about, and an unknown user gets
        // the same answer as a stranger.
        Require(caller.World.Accounts().contains(user) && Friends::Are(caller.World, caller.UserSeq, user),
                WrongFriend);
        Require(EndOfRest(caller, user) == 0, FriendIsTired);
    }
    for (int npc : run.Supporters) Require(std::ranges::count(stage.SupprotNpcIndex, npc) > 0, WrongSupporter);
    const std::set<int64_t> friends(run.Friends.begin(), run.Friends.end());
    const std::set<int> supporters(run.Supporters.begin(), run.Supporters.end());
    // The player fills one place himself: a team of 3 needs two helpers, such as one friend and
    // one supporter. The sets reveal duplicates, as the friends 7 and 7 make a list of two but a
    // set of one.
    Require(std::ssize(run.Friends) + std::ssize(run.Supporters) == stage.PlayerTeamCount() - 1 &&
                friends.size() == run.Friends.size() && supporters.size() == run.Supporters.size(),
            WrongSupporter);
}

// Goes through all accounts to find the friends. Those who rest are listed too, with the end of
// their rest, while 0 marks one who can help now.
void EnterStage(Caller& caller, const PveWaitingEnterLordOfStarStageReq&, PveWaitingEnterLordOfStarStageRes& answer) {
    for (const auto& [userSeq, account] : caller.World.Accounts()) {
        if (userSeq == caller.UserSeq || !Friends::Are(caller.World, caller.UserSeq, userSeq)) continue;
        LordOfStarFriendUserData& user = answer.FriendList.emplace_back();
        // Fills only the part inherited from UserSimple; the other fields follow.
        static_cast<UserSimple&>(user) = account.Simple();
        user.AvailableTime = EndOfRest(caller, userSeq);
        user.AvatarInfo = account.Avatar();
    }
}

void ResetCoolTime(Caller& caller, const PveWaitingResetLordOfStarCoolTimeReq& request,
                   PveWaitingResetLordOfStarCoolTimeRes& answer) {
    using enum ResetLordOfStarCoolTimeResult;
    Require(caller.World.Accounts().contains(request.TargetUserSeq), NoSuchUser);
    Require(Friends::Are(caller.World, caller.UserSeq, request.TargetUserSeq), NoFriend);
    // Refuses before anything is taken, so no item is spent on a friend who is already available.
    Require(EndOfRest(caller, request.TargetUserSeq) != 0, IsAvailable);
    const ItemDefine::Item& item = ItemDefine::LORDOFSTAR_COOLTIME_RESET;
    Bag bag(caller);
    // The rest is erased only after the item has been taken, so a caller without one gets NoItem
    // and the friend goes on resting.
    bag.Take(item.ObtainType, item.Index, 1, NoItem);
    caller.Own<LordOfStarRests>().Ends.erase(request.TargetUserSeq);
    answer.TargetUserSeq = request.TargetUserSeq;
    // Taking the item is the bag's only change here, so its first entry is the one to show.
    answer.ItemInfo = bag.TakeChanges().ItemList.front();
}

void PrepareStart(Caller& caller, const PveWaitingPrepareStartLordOfStarReq& request,
                  PveWaitingPrepareStartLordOfStarRes& answer) {
    using enum PrepareStartLordOfStarResult;
    auto stage = caller.Tables.Find<LordOfStarCSVData>(request.LordOfStarId);
    Require(stage, NoSuchStage);
    CheckIsOpen(caller, stage->Index);
    // Replaces the caller's former choice. CheckTeam reads it through this reference, and Stage
    // and End find it again after the dance.
    LordOfStarRun& run =
        caller.Own<LordOfStarRun>() = {stage->Index, request.FriendUserSeqArray, request.SupporterIndexArray};
    CheckTeam(caller, *stage, run);
    const StageGame::Stage dance{PveType::LordOfStar, stage->Index, stage->GameCategory, stage->GameModeType,
                                 stage->MusicIndex};
    // The condition points matter only if the dance isn't paid for yet and no buff makes it free.
    const bool isFree = StageGame::IsPaid(caller, dance) || Buffs(caller).IsConditionFree();
    Require(isFree || Condition(caller).Points() > 0, NoCondition);
    StageGame::Prepare(caller, dance, stage->Condition, answer);
}

// ---- Rewards

void GetEpisodeReward(Caller& caller, const PveWaitingGetLordOfStarEpisodeRewardReq& request,
                      PveWaitingGetLordOfStarEpisodeRewardRes& answer) {
    using enum GetLordOfStarEpisodeRewardResult;
    const LordOfStarEpisodeKey episode{request.Season, request.Difficulty, request.EpisodeId};
    const auto rewards = caller.Tables.Rows<LordOfStar_StarMissionCSVData>().Where(
        [&](const auto& row) { return LordOfStarEpisodeKey{row.Season, row.Difficulty, row.Episode} == episode; });
    // The step is both the number of rewards already taken and the index of the next: at step 1
    // the second row is granted and 2 is saved. This ties the progress to the order of the rows in
    // the table.
    const int step = GetEpisodeRewardStep(Progress(caller), episode);
    Require(!rewards.empty(), NoSuchEpisode);
    // The bound on the step protects the access below once all rewards of the episode are taken.
    Require(IsEpisodeRewardWaiting(Progress(caller), episode) && step < std::ssize(rewards), NothingToReceive);
    const LordOfStar_StarMissionCSVData& reward = *rewards[step];
    answer = {
        .Season = request.Season,
        .Difficulty = request.Difficulty,
        .EpisodeId = request.EpisodeId,
        .EpisodeRewardStep = static_cast<uint8_t>(step + 1),
        .ObtainList = {Bag(caller).Grant(reward.ObtainType, reward.RewardId, reward.RewardQty, reward.RewardPeriod)}};
    // Without saving the new step the same reward could be claimed again.
    SetEpisodeRewardStep(Progress(caller), episode, answer.EpisodeRewardStep);
}

void GetStageReward(Caller& caller, const PveWaitingGetLordOfStarStageRewardReq& request,
                    PveWaitingGetLordOfStarStageRewardRes& answer) {
    using enum GetLordOfStarStageRewardResult;
    auto stage = caller.Tables.Find<LordOfStarCSVData>(request.LordOfStarId);
    Require(stage, NoSuchStage);
    const LordOfStarStageRewardState state = GetStageState(Progress(caller), stage->Index);
    // An uncleared stage is told apart first, since it has no reward waiting either and would be
    // reported as already received.
    Require(IsClear(state), NotCleared);
    Require(IsRewardWaiting(state), AlreadyReceived);
    answer.LordOfStarId = stage->Index;
    // The flag is added to the stars, so a stage with Star1 and Star2 keeps both when its reward
    // is received.
    answer.LordOfStarStageState = state | ReceiveState;
    answer.ObtainList = {
        Bag(caller).Grant(stage->FirstClearRewardType, stage->RewardId, stage->Qty, stage->RewardPeriod)};
    SetStageState(Progress(caller), stage->Index, answer.LordOfStarStageState);
}

const Answers answers(&EnterStage, &ResetCoolTime, &PrepareStart, &GetEpisodeReward, &GetStageReward);

// The veteran stands in the second episode, and has rewards to claim.
void AddProgress(Caller& caller) {
    LordOfStarData& progress = Progress(caller);
    // All stages but the last have three stars and a received reward; the last has two stars and
    // its reward still waiting.
    for (int stage = 1; stage <= LastStage; ++stage)
        SetStageState(progress, 110100 + stage,
                      stage < LastStage ? Star1 | Star2 | Star3 | ReceiveState : Star1 | Star2);
    SetEpisodeRewardStep(progress, GetEpisodeKey(110100), 3);
    SetStageState(progress, 110201, Star1 | Star3);
    progress.LastId = 110201;
    Bag(caller).Grant(ItemDefine::LORDOFSTAR_COOLTIME_RESET.ObtainType, ItemDefine::LORDOFSTAR_COOLTIME_RESET.Index, 2);
}
const Given veteran("Veteran", &AddProgress);

} // namespace

// The stage comes from the stored choice, not from the request of the moment, so PrepareStart has
// to come first.
TableRow<LordOfStarCSVData> LordOfStarRun::Stage(Caller& caller) {
    auto stage = caller.Tables.Find<LordOfStarCSVData>(caller.Own<LordOfStarRun>().StageId);
    Require(stage, ResultCode::NotFound);
    return stage;
}

// Completes the result that the dance hands in and saves it. MissionState stays that of this
// dance, while the last stage state is read back from the progress and can hold more stars.
LordOfStarResultData LordOfStarRun::End(Caller& caller, LordOfStarResultData result) {
    const int id = Stage(caller)->Index;
    LordOfStarData& progress = Progress(caller);
    // The friends rest after a defeat too, and their six hours count from the end of the dance,
    // not from its start.
    for (int64_t user : caller.Own<LordOfStarRun>().Friends)
        caller.Own<LordOfStarRests>().Ends[user] = caller.Now().AddHours(RestHours);
    result.LordOfStarId = id;
    // Must be read before the progress is changed: the first clear, the comparison of stars and
    // the received flag all depend on the old state.
    const LordOfStarStageRewardState before = GetStageState(progress, id);
    if (result.IsClear && GetStarCount(result.MissionState) == 0) // a victory is worth a star
        result.MissionState |= Star1;
    result.IsFirstClear = result.IsClear && !IsClear(before);
    // Only more stars replace the old ones; an equal number leaves them as they are. The received
    // flag is carried over, as the first-clear reward could otherwise be claimed again after a
    // better dance.
    if (result.IsClear && GetStarCount(result.MissionState) > GetStarCount(before))
        SetStageState(progress, id, result.MissionState | (before & ReceiveState));
    // Repeating an earlier stage doesn't move the last one back.
    if (result.IsClear) progress.LastId = std::max(progress.LastId, id);
    result.LastLordOfStarId = progress.LastId;
    result.LastLordOfStarStageRewardState = GetStageState(progress, id);
    return result;
}
