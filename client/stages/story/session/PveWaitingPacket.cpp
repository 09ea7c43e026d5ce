/*
 * Handles what happens before a single-player dance and between dances: entering the menus,
 * preparing a stage, resets, buffs and rewards. A Request method sends the player's choice and in
 * two cases also remembers it, where the answer's handler or the game needs it later. The Recv
 * methods check the result first; a refusal changes next to nothing and is mostly told to the
 * player, while a success updates the shared stores. A successful preparation leaves the server's
 * address in PVENetData, from where PveStart::Connect takes over.
 */
#include "client/stages/story/session/PveWaitingPacket.h"

#include "client/app/language/LanguageUtility.h"
#include "client/items/condition/PlayerConditionUtility.h"
#include "client/items/obtain/PopObtainItem.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/player/PlayerInfo.h"
#include "client/shop/PopStore.h"
#include "client/stages/broadcast/promotion/DancerGradePromotionNetData.h"
#include "client/stages/broadcast/show/ShowDancerNetData.h"
#include "client/stages/story/academy/StarAcademyNetData.h"
#include "client/stages/story/episode/LordOfStarUtility.h"
#include "client/stages/story/session/PVENetData.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"

using namespace Messages;
using LanguageUtility::GetDescription;

namespace {

void ShowObtained(const std::vector<GiftItemInfo>& items) {
    // A reward without items shows no empty popup. The popup itself can also be missing, and then
    // the items are simply not shown.
    if (items.empty()) return;
    if (auto popup = PopObtainItem::CreatePopup()) popup->Open(items, PopObtainInfoType::PveReward);
}

// Where the stage is danced, and the condition that it has cost.
void SetPreparedStage(const auto& data) {
    // Without this PveConnectProcess returns false at once and without a message, so each stage
    // must be prepared before it can be connected.
    NetDataManager::PVENetData().SetPVEConnectInfo(data.PveConnectInfo);
    PlayerConditionUtility::SetCondition(data.Ap, data.ApRemainSec);
}

void ShowSnack(std::string_view key) { SnackMessageUtility::SetSnackMessage(GetDescription(key)); }

} // namespace

PveWaitingPacket::PveWaitingPacket() : BasePacket(MAJOR::PveWaiting) {
    // As in PveIngamePacket, some handlers take a result first and decide themselves about
    // refusals, while the others are given the data alone.
    Receive(&PveWaitingPacket::RecvEnterShowDancer, &PveWaitingPacket::RecvPrepareStartShowDancer,
            &PveWaitingPacket::RecvEnterLordOfStarStage, &PveWaitingPacket::RecvResetLordOfStarCoolTime,
            &PveWaitingPacket::RecvPrepareStartLordOfStar, &PveWaitingPacket::RecvGetLordOfStarEpisodeReward,
            &PveWaitingPacket::RecvGetLordOfStarStageReward, &PveWaitingPacket::RecvEnterStarAcademy,
            &PveWaitingPacket::RecvPrepareStartStarAcademyRound, &PveWaitingPacket::RecvPrepareStartStarAcademyStage,
            &PveWaitingPacket::RecvResetStarAcademyStage, &PveWaitingPacket::RecvChooseStarAcademyStageRandomBuff,
            &PveWaitingPacket::RecvRefreshStarAcademyStageRandomBuff,
            &PveWaitingPacket::RecvGetStarAcademyStarMissionReward, &PveWaitingPacket::RecvPrepareStartDancerPromotion);
}

// ---- Broadcasts

PendingRequest PveWaitingPacket::RequestEnterShowDancer() { return RequestPacket(PveWaitingEnterShowDancerReq()); }
// Takes the list by value and moves it into the message, so a caller can give it away without a
// copy.
PendingRequest PveWaitingPacket::RequestPrepareStartShowDancer(int stageIndex,
                                                               std::vector<ShowDancerInfo> supporterInfo) {
    return RequestChange(
        PveWaitingPrepareStartShowDancerReq{.StageId = stageIndex, .SupporterInfo = std::move(supporterInfo)});
}

void PveWaitingPacket::RecvEnterShowDancer(const PveWaitingEnterShowDancerRes& data) {
    // Replaces the list of the last visit, so supporters are chosen from the server's newest
    // answer.
    NetDataManager::ShowDancerNetData().FamUserInfoDataList = data.FamUsers;
}

void PveWaitingPacket::RecvPrepareStartShowDancer(PrepareStartShowDancerResult result,
                                                  const PveWaitingPrepareStartShowDancerRes& data) {
    using enum PrepareStartShowDancerResult;
    // Leaves before anything is stored: a refused start changes neither the server's address nor
    // the condition nor the supporters. A new result value needs its text in this table.
    if (result != Success)
        return NetworkUtility::ShowRefusal(PVE_WAITING_MINOR::PrepareStartShowDancer, result,
                                           {{WrongSupporterCount, "showdancer_error_supporter_number"},
                                            {TooManySupportItems, "showdancer_error_many_item"},
                                            {WrongSupporter, "showdancer_error_worng_user"},
                                            {AlreadyCleared, "showdancer_error_cleared_stage"},
                                            {NotOpenYet, "showdancer_error_inplayable_stage"},
                                            {NoSupportItem, "showdancer_error_item_nonexist"},
                                            {NoSuchSupportItem, "showdancer_error_item_table"},
                                            {SupporterNotInFam, "showdancer_error_supporter_not_fam"},
                                            {SupporterIsTired, "showdancer_error_supporter_time"}});
    SetPreparedStage(data);
    // Taken from the answer and not from the request, so the game uses the supporters that the
    // server has confirmed.
    NetDataManager::ShowDancerNetData().ShowDancerSupporterPlayerInfo = data.SupporterInfo;
}

// ---- Star episodes. What has no text of its own is not shown.

PendingRequest PveWaitingPacket::RequestEnterLordOfStarStage() {
    return RequestPacket(PveWaitingEnterLordOfStarStageReq());
}

// Nothing changes here yet. The friend's waiting time and the item are updated by the handler,
// once the server has agreed.
PendingRequest PveWaitingPacket::RequestResetLordOfStarCoolTime(int64_t targetUserSeq) {
    return RequestChange(PveWaitingResetLordOfStarCoolTimeReq{.TargetUserSeq = targetUserSeq});
}

// Keeps the order of first appearance: 5, 7, 5 becomes 5, 7. It searches the whole list each time,
// which is fine for a handful of supporters but not for long lists.
template <class T> static void AddOnce(std::vector<T>& list, T value) {
    if (!std::ranges::count(list, value)) list.push_back(value);
}

PendingRequest
PveWaitingPacket::RequestPrepareStartLordOfStar(int lordOfStarId,
                                                const std::vector<LordOfStarNetData::SlotDta>& supporters) {
    PveWaitingPrepareStartLordOfStarReq request{.LordOfStarId = lordOfStarId};
    // The slot's Index has two meanings. For an NPC it is the index of a supporter, which fits an
    // int; for the others it is the user number of a friend and keeps its full width. Mixing up
    // the two lists would ask the server for the wrong supporters.
    for (const LordOfStarNetData::SlotDta& slot : supporters)
        if (slot.UserData.supportType == LordOfStarSupportType::NPC)
            AddOnce(request.SupporterIndexArray, static_cast<int>(slot.Index));
        else
            AddOnce(request.FriendUserSeqArray, slot.Index);
    // Stored before the answer comes, because the handler uses both: a refusal clears
    // SupporterList, and LordOfStarIndex names the stage in the message about the lower
    // difficulty. After a success the supporters stay for the game.
    LordOfStarNetData& store = NetDataManager::LordOfStarNetData();
    store.SupporterList = supporters;
    store.LordOfStarIndex = lordOfStarId;
    return RequestChange(request);
}

// An episode is known by its season, difficulty and id together; the id alone is not sent.
PendingRequest PveWaitingPacket::RequestGetLordOfStarEpisodeReward(const LordOfStarEpisodeKey& episode) {
    return RequestChange(PveWaitingGetLordOfStarEpisodeRewardReq{
        .Season = episode.Season, .Difficulty = episode.Difficulty, .EpisodeId = episode.EpisodeId});
}

PendingRequest PveWaitingPacket::RequestGetLordOfStarStageReward(int lordOfStarStageId) {
    return RequestChange(PveWaitingGetLordOfStarStageRewardReq{.LordOfStarId = lordOfStarStageId});
}

void PveWaitingPacket::RecvEnterLordOfStarStage(int result, const PveWaitingEnterLordOfStarStageRes& data) {
    // On a failure the friend list of the last visit stays.
    if (Succeeded(result)) NetDataManager::LordOfStarNetData().SetFriendList(data.FriendList);
}

void PveWaitingPacket::RecvResetLordOfStarCoolTime(ResetLordOfStarCoolTimeResult result,
                                                   const PveWaitingResetLordOfStarCoolTimeRes& data) {
    switch (result) {
    case ResetLordOfStarCoolTimeResult::Success:
        // The answer names the friend, so the right one is freed even if the player has chosen
        // another meanwhile. The item count comes from the server too and is not reduced here.
        NetDataManager::LordOfStarNetData().CoolTimeResetFriendList(data.TargetUserSeq);
        return NetDataManager::PlayerData().UpdateItemInventoryInfo(data.ItemInfo);
    // An unknown user and one who is no longer a friend share one text, as for the player both
    // mean that the friend is gone.
    case ResetLordOfStarCoolTimeResult::NoSuchUser:
    case ResetLordOfStarCoolTimeResult::NoFriend: return NetworkUtility::ShowRefusal("lordofstar_friend_pop3");
    case ResetLordOfStarCoolTimeResult::IsAvailable: return NetworkUtility::ShowRefusal("lordofstar_friend_pop2");
    case ResetLordOfStarCoolTimeResult::NoItem: return NetworkUtility::ShowRefusal("showpuzzle_ingame_need_item");
    }
}

// Names the stage that was asked for, where the table has it.
static void ShowLowerDifficultyFirst() {
    // The answer does not say which stage was refused, so its index is taken from the store, where
    // RequestPrepareStartLordOfStar has left it. The index must therefore survive a refusal,
    // unlike the supporters.
    auto stage = LordOfStarUtility::GetStageInfo(NetDataManager::LordOfStarNetData().LordOfStarIndex);
    if (!stage) return NetworkUtility::ShowRefusal("lordofstar_ep_wrong_stage_snack");
    MessageBoxUtility::MessageBoxConfirm(
        LanguageUtility::GetDescriptionFormat("lordofstar_ep_wrong_level_snack", stage->Episode, stage->Stage));
}

void PveWaitingPacket::RecvPrepareStartLordOfStar(PrepareStartLordOfStarResult result,
                                                  const PveWaitingPrepareStartLordOfStarRes& data) {
    using enum PrepareStartLordOfStarResult;
    if (result == Success) return SetPreparedStage(data);
    // Every refusal passes here, also those without a text, so that supporters of a dance that
    // does not take place are not mistaken for chosen ones.
    NetDataManager::LordOfStarNetData().SupporterList.clear();
    switch (result) {
    case NoSuchStage: return NetworkUtility::ShowRefusal("lordofstar_ep_wrong_stage_snack");
    case PreviousStageNotCleared: return NetworkUtility::ShowRefusal("lordofstar_ep_wrong_previous_snack");
    case LowerDifficultyFirst: return ShowLowerDifficultyFirst();
    case WrongSupporter: return NetworkUtility::ShowRefusal("lordofstar_game_wrong_supporter_snack");
    case WrongFriend: return NetworkUtility::ShowRefusal("lordofstar_game_wrong_friend_snack");
    case FriendIsTired: return NetworkUtility::ShowRefusal("lordofstar_game_wrong_wait_snack");
    case NoCondition: return NetworkUtility::ShowRefusal("lordofstar_friend_condition_snack");
    // The player sees nothing from here for the remaining results; the caller still learns from
    // its request whether to go on.
    default: return;
    }
}

void PveWaitingPacket::RecvGetLordOfStarEpisodeReward(GetLordOfStarEpisodeRewardResult result,
                                                      const PveWaitingGetLordOfStarEpisodeRewardRes& data) {
    // These checks show at most one message, since a result has one value, and everything but
    // Success leaves below them. A result without a text also ends there, in silence.
    if (result == GetLordOfStarEpisodeRewardResult::NoSuchEpisode)
        NetworkUtility::ShowRefusal("lordofstar_ep_wrong_stage_snack");
    if (result == GetLordOfStarEpisodeRewardResult::NothingToReceive) ShowSnack("lordofstar_stage_reward_get");
    if (result != GetLordOfStarEpisodeRewardResult::Success) return;
    // The key is built from the answer, so the step goes to the episode that the server has paid
    // for, whatever is open on the screen. The step is written before the popup opens, so a view
    // behind it can already show the reward as taken.
    LordOfStarDataExtensions::SetEpisodeRewardStep(NetDataManager::PlayerData().LordOfStarData,
                                                   {data.Season, data.Difficulty, data.EpisodeId},
                                                   data.EpisodeRewardStep);
    ShowObtained(data.ObtainList);
}

void PveWaitingPacket::RecvGetLordOfStarStageReward(GetLordOfStarStageRewardResult result,
                                                    const PveWaitingGetLordOfStarStageRewardRes& data) {
    // Same pattern as for the episode reward, with one more case: a stage can also be refused
    // because it is not cleared.
    if (result == GetLordOfStarStageRewardResult::NoSuchStage)
        NetworkUtility::ShowRefusal("lordofstar_ep_wrong_stage_snack");
    if (result == GetLordOfStarStageRewardResult::NotCleared) ShowSnack("lordofstar_stage_reward_error");
    if (result == GetLordOfStarStageRewardResult::AlreadyReceived) ShowSnack("lordofstar_stage_reward_get");
    if (result != GetLordOfStarStageRewardResult::Success) return;
    // The state comes complete from the server. RecvLordOfStarResult later reads from it whether
    // the reward was received, and keeps that mark when more stars are won.
    LordOfStarDataExtensions::SetStageState(NetDataManager::PlayerData().LordOfStarData, data.LordOfStarId,
                                            data.LordOfStarStageState);
    ShowObtained(data.ObtainList);
}

// ---- Academy

PendingRequest PveWaitingPacket::RequestEnterStarAcademy() { return RequestPacket(PveWaitingEnterStarAcademyReq()); }
// Both NPC lists are moved into the request. Of the academy requests here, this is the one whose
// answer brings the server to dance on.
PendingRequest PveWaitingPacket::RequestPrepareStartStarAcademyRoundy(int roundIndex, std::vector<int> supporterNpcIds,
                                                                      std::vector<int> enemyNpcIds) {
    return RequestChange(PveWaitingPrepareStartStarAcademyRoundReq{.RoundIndex = roundIndex,
                                                                   .SupporterNpcIds = std::move(supporterNpcIds),
                                                                   .EnemyNpcIds = std::move(enemyNpcIds)});
}
// Opens a stage, but does not yet lead to a dance: the rounds inside it are prepared one by one
// with the request above.
PendingRequest PveWaitingPacket::RequestPrepareStartStarAcademyStage(int stageIndex) {
    return RequestChange(PveWaitingPrepareStartStarAcademyStageReq{.StageIndex = stageIndex});
}
PendingRequest PveWaitingPacket::RequestResetStarAcademyStage(int stageIndex) {
    return RequestChange(PveWaitingResetStarAcademyStageReq{.StageIndex = stageIndex});
}
PendingRequest PveWaitingPacket::RequestChooseStarAcademyStageRandomBuff(int buffIndex) {
    return RequestChange(PveWaitingChooseStarAcademyStageRandomBuffReq{.PveBuffId = buffIndex});
}
PendingRequest PveWaitingPacket::RequestRefreshStarAcademyStageRandomBuff(int roundIndex) {
    return RequestChange(PveWaitingRefreshStarAcademyStageRandomBuffReq{.RoundIndex = roundIndex});
}
// Can collect several rewards of a stage at once, one for each index in the list.
PendingRequest PveWaitingPacket::RequestGetStarAcademyStarMissionReward(int stageIndex, std::vector<int> indexes) {
    return RequestChange(
        PveWaitingGetStarAcademyStarMissionRewardReq{.StageIndex = stageIndex, .Indexs = std::move(indexes)});
}

// Returns a reference, not a copy: the handlers below change the one StageInfo that the academy's
// screens share.
static StarAcademy_StageInfo& Stage() { return NetDataManager::StarAcademyNetData().StageInfo; }

void PveWaitingPacket::RecvEnterStarAcademy(const PveWaitingEnterStarAcademyRes& data) {
    Stage().UpdateStageInfo(data);
}

void PveWaitingPacket::RecvPrepareStartStarAcademyRound(PrepareStartStarAcademyRoundResult result,
                                                        const PveWaitingPrepareStartStarAcademyRoundRes& data) {
    using enum PrepareStartStarAcademyRoundResult;
    // Neither the address nor the condition changes on a refusal, so a connection prepared earlier
    // is not replaced by half an answer.
    if (result != Success)
        return NetworkUtility::ShowRefusal(
            PVE_WAITING_MINOR::PrepareStartStarAcademyRound, result,
            {{RoundNotOpen, "staracademy_error_msg_03"}, {NoSuchStage, "staracademy_error_msg_02"}});
    SetPreparedStage(data);
}

void PveWaitingPacket::RecvPrepareStartStarAcademyStage(PrepareStartStarAcademyStageResult result,
                                                        const PveWaitingPrepareStartStarAcademyStageRes& data) {
    using enum PrepareStartStarAcademyStageResult;
    if (result != Success)
        return NetworkUtility::ShowRefusal(
            PVE_WAITING_MINOR::PrepareStartStarAcademyStage, result,
            {{StageNotOpen, "staracademy_error_msg_01"}, {NoSuchStage, "staracademy_error_msg_02"}});
    // No SetPreparedStage here, because a stage costs no condition at this point and has no server
    // yet; both come with the round.
    Stage().UpdateStageInfo(data.AlreadyBuffIds, data.MissionState);
}

void PveWaitingPacket::RecvResetStarAcademyStage(ResetStarAcademyStageResult result,
                                                 const PveWaitingResetStarAcademyStageRes& data) {
    // Without a reset left, or after another failure, the stage must keep its progress, so this
    // returns before anything below.
    if (result != ResetStarAcademyStageResult::Success)
        return NetworkUtility::ShowRefusal(PVE_WAITING_MINOR::ResetStarAcademyStage, result,
                                           {{ResetStarAcademyStageResult::NoResetLeft, "staracademy_error_msg_04"}});
    // The server sends ticks, which are converted to a date before they are stored.
    Stage().UpdateStageInfo(NetworkUtility::ToDateTime(data.NextResetTimeTicks));
    NetDataManager::PlayerData().UpdateMonetaryInfo(data.Monetaries);
    // Counted here and not when the request is sent, so a refused reset does not use one up on the
    // client.
    Stage().IncreaseResetStageRetry();
    Stage().ResetStage();
}

void PveWaitingPacket::RecvChooseStarAcademyStageRandomBuff(const PveWaitingChooseStarAcademyStageRandomBuffRes& data) {
    // The server's list is stored instead of adding the chosen buff here, so both sides agree on
    // what is in effect.
    Stage().UpdateStageInfo_AlreadyBuff(data.AlreadyBuffIds);
}

// Opens the shop only if the player agrees; cancelling has no action. The lambda captures nothing,
// so it can run after this function and its caller have returned.
static void OfferRubies() {
    auto openStore = [] { PopStore::CreatePopupAndOpenStore(PopStore::StoreCategory::Goods); };
    MessageBoxUtility::MessageBoxConfirmCancel(GetDescription("error_msg_need_ruby"),
                                               Action<void()>::WithoutOwner(openStore));
}

void PveWaitingPacket::RecvRefreshStarAcademyStageRandomBuff(
    RefreshStarAcademyStageRandomBuffResult result, const PveWaitingRefreshStarAcademyStageRandomBuffRes& data) {
    using enum RefreshStarAcademyStageRandomBuffResult;
    // Has to be asked before the general refusal, which would otherwise take this result too and
    // show an error instead of the way to the shop.
    if (result == NotEnoughRuby) return OfferRubies();
    if (result != Success)
        return NetworkUtility::ShowRefusal(PVE_WAITING_MINOR::RefreshStarAcademyStageRandomBuff, result,
                                           {{NoRefreshLeft, "staracademy_error_msg_04"}});
    // The new offers and the money left come in the same answer and are stored together, so the
    // price shows as paid when the offers change.
    Stage().UpdateStageInfo_RandomBuff(data.RandomBuffIds);
    NetDataManager::PlayerData().UpdateMonetaryInfo(data.Monetaries);
}

void PveWaitingPacket::RecvGetStarAcademyStarMissionReward(const PveWaitingGetStarAcademyStarMissionRewardRes& data) {
    // Both lists belong together: the indexes say which missions are meant, the states what has
    // become of them. They are stored before the popup shows the items.
    Stage().UpdateStageInfo_StarMissionState(data.Indexs, data.States);
    ShowObtained(data.ObtainList);
}

// ---- Grade promotion

PendingRequest PveWaitingPacket::RequestPrepareStartDancerPromotion(int stageIndex) {
    // Set before the request goes out and not taken back after a refusal, so this index alone does
    // not prove that a promotion stage was prepared.
    NetDataManager::DancerGradePromotionNetData().CurrentPlayPromotionStageIndex = stageIndex;
    return RequestChange(PveWaitingPrepareStartDancerPromotionStageReq{.StageId = stageIndex});
}

void PveWaitingPacket::RecvPrepareStartDancerPromotion(PrepareStartDancerPromotionStageResult result,
                                                       const PveWaitingPrepareStartDancerPromotionStageRes& data) {
    using enum PrepareStartDancerPromotionStageResult;
    // A refusal keeps the address that was there before; the caller must stop on a failed request
    // and not go on to connect.
    if (result != Success)
        return NetworkUtility::ShowRefusal(PVE_WAITING_MINOR::PrepareStartDancerPromotion, result,
                                           {{NoPromotion, "dancerdancer_promotionstage_start_error_3"},
                                            {StageNotOpen, "dancerdancer_promotionstage_start_error_1"},
                                            {AlreadyCleared, "dancerdancer_promotionstage_start_error_2"}});
    // Takes just the address, where the other preparations use SetPreparedStage: the player's
    // condition is not touched for a promotion.
    NetDataManager::PVENetData().SetPVEConnectInfo(data.PveConnectInfo);
}
