/*
 * Ties the records of PveWaiting.h to their field lists, and each request to a service and a path.
 * The DESCRIBE lines come first, one for each record, and the table after them has one entry for
 * each request: its minor code, the StaticType of its record, the service and the path. Answers
 * are described but have no entry, since the table is keyed by what is asked. A new request
 * therefore touches three places: its record in the header, its DESCRIBE line and its entry in the
 * table.
 */
#include "protocol/PveWaiting.h"

#include "protocol/PacketHeaderTable.h"

namespace Messages {

// A list names the fields that the record itself declares, in the order of the header. What comes
// from a base is not repeated: LordOfStarFriendUserData lists AvailableTime and AvatarInfo, but
// nothing of UserSimple. A record with no fields of its own, such as PveWaitingEnterShowDancerReq,
// still has its line, with the name alone. LastUsedDt stands in brackets with NotStored because it
// belongs to this client and must stay out of what travels.
DESCRIBE(ShowDancerFamUserInfo, FamUserInfo, CurrentAvatarInfo, (LastUsedDt, NotStored))
DESCRIBE(PveWaitingEnterShowDancerReq)
DESCRIBE(PveWaitingEnterShowDancerRes, FamUsers)
DESCRIBE(ShowDancerInfo, TargetType, Value)
DESCRIBE(PveConnectInfo, Host, Port)
DESCRIBE(PveWaitingPrepareStartShowDancerReq, StageId, SupporterInfo)
DESCRIBE(PveWaitingPrepareStartShowDancerRes, PveConnectInfo, Ap, ApRemainSec, SupporterInfo)
DESCRIBE(LordOfStarFriendUserData, AvailableTime, AvatarInfo)
DESCRIBE(PveWaitingEnterLordOfStarStageReq)
DESCRIBE(PveWaitingEnterLordOfStarStageRes, FriendList)
DESCRIBE(PveWaitingResetLordOfStarCoolTimeReq, TargetUserSeq)
DESCRIBE(PveWaitingResetLordOfStarCoolTimeRes, TargetUserSeq, ItemInfo)
DESCRIBE(PveWaitingPrepareStartLordOfStarReq, LordOfStarId, FriendUserSeqArray, SupporterIndexArray)
DESCRIBE(PveWaitingPrepareStartLordOfStarRes, PveConnectInfo, Ap, ApRemainSec)
DESCRIBE(PveWaitingGetLordOfStarEpisodeRewardReq, Season, Difficulty, EpisodeId)
DESCRIBE(PveWaitingGetLordOfStarEpisodeRewardRes, Season, Difficulty, EpisodeId, EpisodeRewardStep, ObtainList)
DESCRIBE(PveWaitingGetLordOfStarStageRewardReq, LordOfStarId)
DESCRIBE(PveWaitingGetLordOfStarStageRewardRes, LordOfStarId, LordOfStarStageState, ObtainList)
DESCRIBE(PveWaitingEnterStarAcademyReq)
DESCRIBE(PveWaitingEnterStarAcademyRes, NextResetStageTimeTicks, LastRoundId, AlreadyBuffIds, DressBuffIds,
         RandomBuffIds, RoundMission, StarMission, RandomBuffRetry, ResetStageRetry)
DESCRIBE(PveWaitingPrepareStartStarAcademyRoundReq, RoundIndex, SupporterNpcIds, EnemyNpcIds)
DESCRIBE(PveWaitingPrepareStartStarAcademyRoundRes, PveConnectInfo, Ap, ApRemainSec)
DESCRIBE(PveWaitingPrepareStartStarAcademyStageReq, StageIndex)
DESCRIBE(PveWaitingPrepareStartStarAcademyStageRes, MissionState, AlreadyBuffIds, DressBuffIds)
DESCRIBE(PveWaitingResetStarAcademyStageReq, StageIndex)
DESCRIBE(PveWaitingResetStarAcademyStageRes, NextResetTimeTicks, Monetaries)
DESCRIBE(PveWaitingChooseStarAcademyStageRandomBuffReq, PveBuffId)
DESCRIBE(PveWaitingChooseStarAcademyStageRandomBuffRes, AlreadyBuffIds, DressBuffIds)
DESCRIBE(PveWaitingRefreshStarAcademyStageRandomBuffReq, RoundIndex)
DESCRIBE(PveWaitingRefreshStarAcademyStageRandomBuffRes, RandomBuffIds, Monetaries)
DESCRIBE(PveWaitingGetStarAcademyStarMissionRewardReq, StageIndex, Indexs)
DESCRIBE(PveWaitingGetStarAcademyStarMissionRewardRes, Indexs, States, ObtainList)
DESCRIBE(PveWaitingPrepareStartDancerPromotionStageReq, StageId)
DESCRIBE(PveWaitingPrepareStartDancerPromotionStageRes, PveConnectInfo)

using enum NetServiceType;
// Nothing in this file uses the table by name, so what it does happens while it is constructed, at
// static initialisation. Statics of one source file are constructed from top to bottom, so keep it
// below the DESCRIBE lines. The code and the type in an entry have to belong together, and their
// names are no sure guide: PrepareStartDancerPromotion goes with
// PveWaitingPrepareStartDancerPromotionStageReq, which has "Stage" in its name where the code has
// not.
static const MessageList messages{
    {PVE_WAITING_MINOR::EnterShowDancer, PveWaitingEnterShowDancerReq::StaticType, Api,
     "/api/pve-waiting/show-dance/enter"},
    {PVE_WAITING_MINOR::PrepareStartShowDancer, PveWaitingPrepareStartShowDancerReq::StaticType, Api,
     "/api/pve-waiting/show-dancer/prepare-start"},
    {PVE_WAITING_MINOR::EnterLordOfStarStage, PveWaitingEnterLordOfStarStageReq::StaticType, Api,
     "/api/pve-waiting/lord-of-star/enter-stage"},
    {PVE_WAITING_MINOR::ResetLordOfStarCoolTime, PveWaitingResetLordOfStarCoolTimeReq::StaticType, Api,
     "/api/pve-waiting/lord-of-star/reset-cool-time"},
    {PVE_WAITING_MINOR::PrepareStartLordOfStar, PveWaitingPrepareStartLordOfStarReq::StaticType, Api,
     "/api/pve-waiting/lord-of-star/prepare-start"},
    {PVE_WAITING_MINOR::GetLordOfStarEpisodeReward, PveWaitingGetLordOfStarEpisodeRewardReq::StaticType, Api,
     "/api/pve-waiting/lord-of-star/get-episode-reward"},
    {PVE_WAITING_MINOR::GetLordOfStarStageReward, PveWaitingGetLordOfStarStageRewardReq::StaticType, Api,
     "/api/pve-waiting/lord-of-star/get-stage-reward"},
    {PVE_WAITING_MINOR::EnterStarAcademy, PveWaitingEnterStarAcademyReq::StaticType, Api,
     "/api/pve-waiting/star-academy/enter"},
    {PVE_WAITING_MINOR::PrepareStartStarAcademyRound, PveWaitingPrepareStartStarAcademyRoundReq::StaticType, Api,
     "/api/pve-waiting/star-academy/prepare-start-round"},
    {PVE_WAITING_MINOR::PrepareStartStarAcademyStage, PveWaitingPrepareStartStarAcademyStageReq::StaticType, Api,
     "/api/pve-waiting/star-academy/prepare-start-stage"},
    {PVE_WAITING_MINOR::ResetStarAcademyStage, PveWaitingResetStarAcademyStageReq::StaticType, Api,
     "/api/pve-waiting/star-academy/reset-stage"},
    {PVE_WAITING_MINOR::ChooseStarAcademyStageRandomBuff, PveWaitingChooseStarAcademyStageRandomBuffReq::StaticType,
     Api, "/api/pve-waiting/star-academy/choose-random-buff"},
    {PVE_WAITING_MINOR::RefreshStarAcademyStageRandomBuff, PveWaitingRefreshStarAcademyStageRandomBuffReq::StaticType,
     Api, "/api/pve-waiting/star-academy/refresh-random-buff"},
    {PVE_WAITING_MINOR::GetStarAcademyStarMissionReward, PveWaitingGetStarAcademyStarMissionRewardReq::StaticType, Api,
     "/api/pve-waiting/star-academy/get-star-mission-reward"},
    {PVE_WAITING_MINOR::PrepareStartDancerPromotion, PveWaitingPrepareStartDancerPromotionStageReq::StaticType, Api,
     "/api/pve-waiting/dancer-promotion/prepare-start-stage"},
};

} // namespace Messages
