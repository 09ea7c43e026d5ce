/*
 * Holds the data that goes back and forth before a stage against computer dancers begins, for show
 * dancer, lord of star, star academy and dancer promotion. A request derives from RequestBase and
 * its answer, just below, from ResponseBase; where an answer has results of its own, their
 * enumeration stands between the two. The flow is to enter, then to choose, reset or refresh where
 * the kind of stage allows it, and then to prepare the start, which yields a host and port. The
 * records have no logic, and their numbers start at zero.
 */
#pragma once

#include "engine/core/DateTime.h"
#include "protocol/Message.h"
#include "protocol/Models.h"
#include "protocol/Result.h"

namespace Messages {

struct ShowDancerFamUserInfo {
    RECORD(ShowDancerFamUserInfo)
    Messages::FamUserInfo FamUserInfo;
    AvatarInfo CurrentAvatarInfo;
    DateTime LastUsedDt; // this client's own, never sent
};

struct PveWaitingEnterShowDancerReq : RequestBase {
    // The second name given to RECORD is the base, and has to agree with the base in the line that
    // opens the struct. A record without a base gives only its own name.
    RECORD(PveWaitingEnterShowDancerReq, RequestBase)
};
struct PveWaitingEnterShowDancerRes : ResponseBase {
    RECORD(PveWaitingEnterShowDancerRes, ResponseBase)
    std::vector<ShowDancerFamUserInfo> FamUsers;
};

// A pair that can't be read by halves: TargetType tells what kind of number Value is. The same
// record goes out in the request to prepare a start and comes back in its answer.
struct ShowDancerInfo {
    RECORD(ShowDancerInfo)
    ShowDancerTargetType TargetType{};
    int64_t Value = 0; // a user or a supporter
};

struct PveConnectInfo {
    RECORD(PveConnectInfo)
    std::string Host;
    int Port = 0;
};

struct PveWaitingPrepareStartShowDancerReq : RequestBase {
    RECORD(PveWaitingPrepareStartShowDancerReq, RequestBase)
    int StageId = 0;
    std::vector<ShowDancerInfo> SupporterInfo;
};
// Results are compared as numbers, so the position of a name counts: from Success at 0, NotOpenYet
// is 5. A name put in between moves those after it, up to the next explicit number.
enum class PrepareStartShowDancerResult : int {
    Success,
    WrongSupporterCount,
    TooManySupportItems,
    WrongSupporter,
    AlreadyCleared,
    NotOpenYet,
    NoSupportItem,
    NoSuchSupportItem,
    // 8 has no name here. Without the explicit 9 this would become 8 and SupporterIsTired 9
    // instead of 10, and both would be taken for the wrong result.
    SupporterNotInFam = 9,
    SupporterIsTired
};
struct PveWaitingPrepareStartShowDancerRes : ResponseBase {
    RECORD(PveWaitingPrepareStartShowDancerRes, ResponseBase)
    Messages::PveConnectInfo PveConnectInfo;
    int Ap = 0;
    int ApRemainSec = 0;
    std::vector<ShowDancerInfo> SupporterInfo;
};

struct LordOfStarFriendUserData : UserSimple {
    RECORD(LordOfStarFriendUserData, UserSimple)
    int64_t AvailableTime = 0; // when the friend can help again
    // The field has the name of its type, so the type is written with its namespace; the bare name
    // would change its meaning inside the struct.
    Messages::AvatarInfo AvatarInfo;
};

struct PveWaitingEnterLordOfStarStageReq : RequestBase {
    RECORD(PveWaitingEnterLordOfStarStageReq, RequestBase)
};
struct PveWaitingEnterLordOfStarStageRes : ResponseBase {
    RECORD(PveWaitingEnterLordOfStarStageRes, ResponseBase)
    std::vector<LordOfStarFriendUserData> FriendList;
};

struct PveWaitingResetLordOfStarCoolTimeReq : RequestBase {
    RECORD(PveWaitingResetLordOfStarCoolTimeReq, RequestBase)
    int64_t TargetUserSeq = 0;
};
// A number means something only together with its request: 3 is IsAvailable here, WrongSupporter
// for show dancer and LowerDifficultyFirst for lord of star. IsResult takes any of these
// enumerations, so it can't notice when the wrong one is used.
enum class ResetLordOfStarCoolTimeResult : int { Success, NoSuchUser, NoFriend, IsAvailable, NoItem };
struct PveWaitingResetLordOfStarCoolTimeRes : ResponseBase {
    RECORD(PveWaitingResetLordOfStarCoolTimeRes, ResponseBase)
    int64_t TargetUserSeq = 0;
    Messages::ItemInfo ItemInfo;
};

struct PveWaitingPrepareStartLordOfStarReq : RequestBase {
    RECORD(PveWaitingPrepareStartLordOfStarReq, RequestBase)
    int LordOfStarId = 0;
    std::vector<int64_t> FriendUserSeqArray;
    std::vector<int> SupporterIndexArray;
};
enum class PrepareStartLordOfStarResult : int {
    Success,
    NoSuchStage,
    PreviousStageNotCleared,
    LowerDifficultyFirst,
    WrongSupporter,
    WrongFriend,
    FriendIsTired,
    NoCondition
};
struct PveWaitingPrepareStartLordOfStarRes : ResponseBase {
    RECORD(PveWaitingPrepareStartLordOfStarRes, ResponseBase)
    Messages::PveConnectInfo PveConnectInfo;
    int Ap = 0;
    int ApRemainSec = 0;
};

struct PveWaitingGetLordOfStarEpisodeRewardReq : RequestBase {
    RECORD(PveWaitingGetLordOfStarEpisodeRewardReq, RequestBase)
    int Season = 0;
    LordOfStarDifficulty Difficulty{};
    int EpisodeId = 0;
};
enum class GetLordOfStarEpisodeRewardResult : int { Success, NoSuchEpisode, NothingToReceive };
// Season, Difficulty and EpisodeId come back as in the request, so whoever handles the answer can
// find the episode without having kept the request.
struct PveWaitingGetLordOfStarEpisodeRewardRes : ResponseBase {
    RECORD(PveWaitingGetLordOfStarEpisodeRewardRes, ResponseBase)
    int Season = 0;
    LordOfStarDifficulty Difficulty{};
    int EpisodeId = 0;
    // One byte, so 0 to 255.
    uint8_t EpisodeRewardStep = 0;
    std::vector<GiftItemInfo> ObtainList;
};

struct PveWaitingGetLordOfStarStageRewardReq : RequestBase {
    RECORD(PveWaitingGetLordOfStarStageRewardReq, RequestBase)
    int LordOfStarId = 0;
};
enum class GetLordOfStarStageRewardResult : int { Success, NoSuchStage, NotCleared, AlreadyReceived };
struct PveWaitingGetLordOfStarStageRewardRes : ResponseBase {
    RECORD(PveWaitingGetLordOfStarStageRewardRes, ResponseBase)
    int LordOfStarId = 0;
    LordOfStarStageRewardState LordOfStarStageState{};
    std::vector<GiftItemInfo> ObtainList;
};

struct PveWaitingEnterStarAcademyReq : RequestBase {
    RECORD(PveWaitingEnterStarAcademyReq, RequestBase)
};
struct PveWaitingEnterStarAcademyRes : ResponseBase {
    RECORD(PveWaitingEnterStarAcademyRes, ResponseBase)
    int64_t NextResetStageTimeTicks = 0;
    int LastRoundId = 0;
    std::vector<int> AlreadyBuffIds;
    std::vector<int> DressBuffIds;
    std::vector<int> RandomBuffIds;
    std::vector<PveMissionState> RoundMission;
    std::vector<PveMissionState> StarMission;
    int RandomBuffRetry = 0;
    int ResetStageRetry = 0;
};

struct PveWaitingPrepareStartStarAcademyRoundReq : RequestBase {
    RECORD(PveWaitingPrepareStartStarAcademyRoundReq, RequestBase)
    int RoundIndex = 0;
    std::vector<int> SupporterNpcIds;
    std::vector<int> EnemyNpcIds;
};
enum class PrepareStartStarAcademyRoundResult : int { Success, RoundNotOpen, NoSuchStage };
struct PveWaitingPrepareStartStarAcademyRoundRes : ResponseBase {
    RECORD(PveWaitingPrepareStartStarAcademyRoundRes, ResponseBase)
    Messages::PveConnectInfo PveConnectInfo;
    int Ap = 0;
    int ApRemainSec = 0;
};

struct PveWaitingPrepareStartStarAcademyStageReq : RequestBase {
    RECORD(PveWaitingPrepareStartStarAcademyStageReq, RequestBase)
    int StageIndex = 0;
};
enum class PrepareStartStarAcademyStageResult : int { Success, StageNotOpen, NoSuchStage };
// Preparing a stage gives no host or port, unlike the other answers to a prepare-start. In the
// star academy these come with the round, so a stage alone is not enough to connect.
struct PveWaitingPrepareStartStarAcademyStageRes : ResponseBase {
    RECORD(PveWaitingPrepareStartStarAcademyStageRes, ResponseBase)
    std::vector<PveMissionState> MissionState;
    std::vector<int> AlreadyBuffIds;
    std::vector<int> DressBuffIds;
};

struct PveWaitingResetStarAcademyStageReq : RequestBase {
    RECORD(PveWaitingResetStarAcademyStageReq, RequestBase)
    int StageIndex = 0;
};
// 1 has no name. The explicit 2 is what makes IsResult(2, NoResetLeft) true; counted on from
// Success, the name would stand for 1.
enum class ResetStarAcademyStageResult : int { Success, NoResetLeft = 2 };
struct PveWaitingResetStarAcademyStageRes : ResponseBase {
    RECORD(PveWaitingResetStarAcademyStageRes, ResponseBase)
    int64_t NextResetTimeTicks = 0;
    std::vector<MonetaryInfo> Monetaries;
};

struct PveWaitingChooseStarAcademyStageRandomBuffReq : RequestBase {
    RECORD(PveWaitingChooseStarAcademyStageRandomBuffReq, RequestBase)
    int PveBuffId = 0;
};
// No enumeration stands above this answer, so a failure can only be one of the common ResultCode
// values. The two lists are the same pair that entering and preparing a stage bring.
struct PveWaitingChooseStarAcademyStageRandomBuffRes : ResponseBase {
    RECORD(PveWaitingChooseStarAcademyStageRandomBuffRes, ResponseBase)
    std::vector<int> AlreadyBuffIds;
    std::vector<int> DressBuffIds;
};

struct PveWaitingRefreshStarAcademyStageRandomBuffReq : RequestBase {
    RECORD(PveWaitingRefreshStarAcademyStageRandomBuffReq, RequestBase)
    int RoundIndex = 0;
};
enum class RefreshStarAcademyStageRandomBuffResult : int { Success, NoRefreshLeft, NotEnoughRuby };
struct PveWaitingRefreshStarAcademyStageRandomBuffRes : ResponseBase {
    RECORD(PveWaitingRefreshStarAcademyStageRandomBuffRes, ResponseBase)
    std::vector<int> RandomBuffIds;
    std::vector<MonetaryInfo> Monetaries;
};

struct PveWaitingGetStarAcademyStarMissionRewardReq : RequestBase {
    RECORD(PveWaitingGetStarAcademyStarMissionRewardReq, RequestBase)
    int StageIndex = 0;
    std::vector<int> Indexs;
};
struct PveWaitingGetStarAcademyStarMissionRewardRes : ResponseBase {
    RECORD(PveWaitingGetStarAcademyStarMissionRewardRes, ResponseBase)
    std::vector<int> Indexs;
    // A vector apart from Indexs. The record doesn't tie their lengths together, so compare the
    // sizes before reading them side by side.
    std::vector<PveMissionState> States;
    std::vector<GiftItemInfo> ObtainList;
};

struct PveWaitingPrepareStartDancerPromotionStageReq : RequestBase {
    RECORD(PveWaitingPrepareStartDancerPromotionStageReq, RequestBase)
    int StageId = 0;
};
// The explicit 3 makes StageNotOpen 4 and AlreadyCleared 5. 1 and 2 have no name, yet they are
// failures as well, since Succeeded holds for 0 alone.
enum class PrepareStartDancerPromotionStageResult : int { Success, NoPromotion = 3, StageNotOpen, AlreadyCleared };
// Only the connection comes back: no Ap and no ApRemainSec, so what is shown of them can't be
// refreshed from this answer.
struct PveWaitingPrepareStartDancerPromotionStageRes : ResponseBase {
    RECORD(PveWaitingPrepareStartDancerPromotionStageRes, ResponseBase)
    Messages::PveConnectInfo PveConnectInfo;
};

} // namespace Messages
