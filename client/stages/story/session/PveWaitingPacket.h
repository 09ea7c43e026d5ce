/*
 * Pairs each public Request method with a private Recv method for the same exchange, so callers
 * send from outside while the answers are handled within the class. A request returns a
 * PendingRequest; its answer is a typed Messages struct, in most cases with a result code beside
 * it. Stage, round and buff indexes are all plain ints, so the compiler won't notice when one is
 * passed for another.
 */
#pragma once

#include "client/net/BasePacket.h"
#include "client/stages/story/episode/LordOfStarNetData.h"

// Declaring the key ahead is enough here because it is only passed by reference; code that builds
// one to ask for a reward needs the full definition.
struct LordOfStarEpisodeKey;

// The contents for one player, outside their dances: entering, preparing a stage (see PveStart), rewards, buffs.
class PveWaitingPacket : public BasePacket {
public:
    PveWaitingPacket();

    // Broadcasts
    PendingRequest RequestEnterShowDancer();
    // The list is taken by value, so a caller that is done with it can move it in instead of
    // copying.
    PendingRequest RequestPrepareStartShowDancer(int stageIndex, std::vector<Messages::ShowDancerInfo> supporterInfo);

    // Star episodes
    PendingRequest RequestEnterLordOfStarStage();
    // The user is given in 64 bits, unlike the int ids around it; keeping it in an int on the way
    // would cut off large values.
    PendingRequest RequestResetLordOfStarCoolTime(int64_t targetUserSeq);
    // SlotDta is nested in LordOfStarNetData and can't be declared ahead, hence the include above.
    PendingRequest RequestPrepareStartLordOfStar(int lordOfStarId,
                                                 const std::vector<LordOfStarNetData::SlotDta>& supporters);
    PendingRequest RequestGetLordOfStarEpisodeReward(const LordOfStarEpisodeKey& episode);
    PendingRequest RequestGetLordOfStarStageReward(int lordOfStarStageId);

    // Academy
    PendingRequest RequestEnterStarAcademy();
    // Both lists have the same type, so swapped supporters and enemies still compile; only their
    // order tells them apart.
    PendingRequest RequestPrepareStartStarAcademyRoundy(int roundIndex, std::vector<int> supporterNpcIds,
                                                        std::vector<int> enemyNpcIds);
    PendingRequest RequestPrepareStartStarAcademyStage(int stageIndex);
    PendingRequest RequestResetStarAcademyStage(int stageIndex);
    PendingRequest RequestChooseStarAcademyStageRandomBuff(int buffIndex);
    // Takes the round, whereas choosing a buff takes the buff's index.
    PendingRequest RequestRefreshStarAcademyStageRandomBuff(int roundIndex);
    PendingRequest RequestGetStarAcademyStarMissionReward(int stageIndex, std::vector<int> indexes);

    // Grade promotion
    PendingRequest RequestPrepareStartDancerPromotion(int stageIndex);

private:
    void RecvEnterShowDancer(const Messages::PveWaitingEnterShowDancerRes& data);
    void RecvPrepareStartShowDancer(Messages::PrepareStartShowDancerResult result,
                                    const Messages::PveWaitingPrepareStartShowDancerRes& data);

    // The result is a bare int here, not an enum of its own as in the other handlers that take
    // one.
    void RecvEnterLordOfStarStage(int result, const Messages::PveWaitingEnterLordOfStarStageRes& data);
    void RecvResetLordOfStarCoolTime(Messages::ResetLordOfStarCoolTimeResult result,
                                     const Messages::PveWaitingResetLordOfStarCoolTimeRes& data);
    void RecvPrepareStartLordOfStar(Messages::PrepareStartLordOfStarResult result,
                                    const Messages::PveWaitingPrepareStartLordOfStarRes& data);
    void RecvGetLordOfStarEpisodeReward(Messages::GetLordOfStarEpisodeRewardResult result,
                                        const Messages::PveWaitingGetLordOfStarEpisodeRewardRes& data);
    void RecvGetLordOfStarStageReward(Messages::GetLordOfStarStageRewardResult result,
                                      const Messages::PveWaitingGetLordOfStarStageRewardRes& data);

    void RecvEnterStarAcademy(const Messages::PveWaitingEnterStarAcademyRes& data);
    void RecvPrepareStartStarAcademyRound(Messages::PrepareStartStarAcademyRoundResult result,
                                          const Messages::PveWaitingPrepareStartStarAcademyRoundRes& data);
    void RecvPrepareStartStarAcademyStage(Messages::PrepareStartStarAcademyStageResult result,
                                          const Messages::PveWaitingPrepareStartStarAcademyStageRes& data);
    void RecvResetStarAcademyStage(Messages::ResetStarAcademyStageResult result,
                                   const Messages::PveWaitingResetStarAcademyStageRes& data);
    void RecvChooseStarAcademyStageRandomBuff(const Messages::PveWaitingChooseStarAcademyStageRandomBuffRes& data);
    void RecvRefreshStarAcademyStageRandomBuff(Messages::RefreshStarAcademyStageRandomBuffResult result,
                                               const Messages::PveWaitingRefreshStarAcademyStageRandomBuffRes& data);
    void RecvGetStarAcademyStarMissionReward(const Messages::PveWaitingGetStarAcademyStarMissionRewardRes& data);

    void RecvPrepareStartDancerPromotion(Messages::PrepareStartDancerPromotionStageResult result,
                                         const Messages::PveWaitingPrepareStartDancerPromotionStageRes& data);
};
