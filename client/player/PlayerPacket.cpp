/*
 * Turns what the player does into messages for the server and writes the answers into the shared
 * data behind NetDataManager. A Request method packs its arguments into a message and returns a
 * PendingRequest; it changes no stored data itself. The state changes in the Recv handler, once
 * the server has answered, and mostly with the values from the answer and not those that were
 * asked for. A handler that gets a result code deals with a refusal first, so a refused request
 * leaves the stored data as it was. Notifications arrive through the same set of handlers.
 */
#include "client/player/PlayerPacket.h"

#include "client/app/language/LanguageUtility.h"
#include "client/items/buff/BuffNetData.h"
#include "client/items/condition/PlayerConditionUtility.h"
#include "client/items/obtain/PopObtainItem.h"
#include "client/items/vip/VipNetData.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/player/PlayerDataReader.h"
#include "client/player/PlayerInfo.h"
#include "client/social/friends/FriendNetData.h"
#include "client/statusbar/StatusBarUI.h"
#include "client/ui/messages/MessageBoxUtility.h"

using namespace Messages;
using NetworkUtility::ShowRefusal;

PlayerPacket::PlayerPacket() : BasePacket(MAJOR::Player) {
    // A handler takes either a result code and the data or the data alone. Those with a code
    // choose the text of a refusal themselves; the others have no refusal to look at and just use
    // the data.
    Receive(&PlayerPacket::RecvGetData, &PlayerPacket::RecvTargetUserData, &PlayerPacket::RecvSetComment,
            &PlayerPacket::RecvSetProfileImage, &PlayerPacket::RecvSetPlayerOptions,
            &PlayerPacket::RecvUnregisterUserReserve, &PlayerPacket::RecvUnregisterUserCancel,
            &PlayerPacket::RecvUseCoupon, &PlayerPacket::RecvAddBlockUser, &PlayerPacket::RecvRemoveBlockUser,
            &PlayerPacket::RecvReportUser, &PlayerPacket::RecvFollowUser, &PlayerPacket::RecvUnFollowUser,
            &PlayerPacket::RecvUseAp, &PlayerPacket::RecvNTFUseAp, &PlayerPacket::RecvChargeAp,
            &PlayerPacket::RecvGetUserBuffInfo, &PlayerPacket::RecvVipEnter, &PlayerPacket::RecvVipReward,
            &PlayerPacket::RecvNTFVipUp, &PlayerPacket::RecvTrainingLevelUp);
}

// Public face and options

PendingRequest PlayerPacket::RequestGetData() { return RequestPacket(GetPlayerDataReq()); }

void PlayerPacket::RecvGetData(const GetPlayerDataRes& data) { PlayerDataReader::Read(data); }

PendingRequest PlayerPacket::RequestTargetUserData(int64_t userSeq) {
    return RequestPacket(GetTargetUserDataReq{.TargetUserSeq = userSeq});
}

void PlayerPacket::RecvTargetUserData(TargetUserResult result, const GetTargetUserDataRes& data) {
    using enum TargetUserResult;
    // The list pairs a result with the key of its text. The return keeps the user who was loaded
    // before, since the answer to a refusal must not replace him.
    if (result != Success)
        return ShowRefusal(PLAYER_MINOR::GetTargetUserData, result, {{NotFound, "error_user_not_found"}});
    // The whole answer takes the place of the last one, so the details of only one other user are
    // held here at a time. SetFollow later changes this same object.
    NetDataManager::AnotherUserInfo() = data;
}

PendingRequest PlayerPacket::RequestSetComment(const std::string& comment) {
    return RequestChange(SetCommentReq{.Comment = comment}, {.keepsScreens = true});
}

// Only a refusal has an effect here. Success writes nothing into the stored player data.
void PlayerPacket::RecvSetComment(SetCommentResult result, const SetCommentRes&) {
    using enum SetCommentResult;
    if (result != Success)
        ShowRefusal(PLAYER_MINOR::SetComment, result,
                    {{TooLong, "error_comment_length_max"}, {TooManyLines, "error_comment_line_max"}});
}

PendingRequest PlayerPacket::RequestSetProfileImage(SharedDefine_Store::ProfileChangeType changeType, int imageIndex,
                                                    const std::string& base64ImageBytes, int64_t frameIndex) {
    // All four values are sent whatever the kind of change is. The answer names the kind again,
    // and RecvSetProfileImage goes by that.
    return RequestChange(SetProfileImageReq{.ChangeType = changeType,
                                            .ImageIndex = imageIndex,
                                            .Base64ImageBytes = base64ImageBytes,
                                            .FrameIndex = frameIndex});
}

void PlayerPacket::RecvSetProfileImage(SetProfileImageResult result, const SetProfileImageRes& data) {
    using enum SetProfileImageResult;
    if (result != Success)
        return ShowRefusal(PLAYER_MINOR::SetProfileImage, result,
                           {{UploadFailed, "error_image_upload_fail"},
                            {WrongFormat, "error_image_format"},
                            {WrongSize, "error_image_size"},
                            {TooLittleMoney, "shopping_pop_fail_msg_09"}});
    PlayerInfo& player = NetDataManager::PlayerData();
    // The picture is taken from the answer, because the request isn't remembered here.
    player.ProfileInfo = data.ProfileInfo;
    using enum SharedDefine_Store::ProfileChangeType; // only a picture of the player's own costs something
    SharedDefine_Store::ProfileChangeType change = data.ChangeType;
    // For the other kinds of change the money in the answer is left unread and the balance stays
    // as it is.
    if (change == CustomImage || change == CaptureImage) player.UpdateMonetaryInfo(data.MonetaryInfo);
}

PendingRequest PlayerPacket::RequestSetPlayerOptions(LanguageType languageType,
                                                     SharedDefine_Option::GameReceiveOptionType chatInvite,
                                                     SharedDefine_Option::GameReceiveOptionType mail) {
    // The three options travel as one set, so whoever changes one must also pass the present
    // values of the other two.
    return RequestChange(
        SetPlayerOptionsReq{.Options = {.Language = languageType, .ChatInvite = chatInvite, .Mail = mail}});
}

void PlayerPacket::RecvSetPlayerOptions(const SetPlayerOptionsRes& data) {
    PlayerDataReader::ReadOptions(data.Options);
}

PendingRequest PlayerPacket::RequestUnregisterUserReserve() { return RequestPacket(UnregisterUserReseveReq()); }

PendingRequest PlayerPacket::RequestUnregisterUserCancel(::Provider provider, const std::string& providerID) {
    return RequestPacket(UnregisterUserCancelReq{.Provider = provider, .Id = providerID});
}

PendingRequest PlayerPacket::RequestUseCoupon(const std::string& coupon) {
    return RequestChange(UseCouponReq{.coupon = coupon}, {.keepsScreens = true});
}

void PlayerPacket::RecvUseCoupon(ResultCode result, const UseCouponRes& data) {
    using enum ResultCode;
    if (result != Success)
        return ShowRefusal(PLAYER_MINOR::UseCoupon, result,
                           {{CouponNotFound, "coupon_receive_couponnotfound"},
                            {CouponUsed, "coupon_receive_couponused"},
                            {CouponExpired, "coupon_receive_couponexpired"}});
    // Without this an empty list would open a popup with nothing in it.
    if (data.ObtainList.empty()) return; // the things themselves come by mail
    // The popup may fail to appear. Nothing needs undoing then, as this handler stores nothing.
    if (Ref<PopObtainItem> popup = PopObtainItem::CreatePopup())
        popup->Open(data.ObtainList, PopObtainInfoType::Coupon);
}

// Other users

PendingRequest PlayerPacket::RequestAddBlockUser(int64_t userSeq) {
    return RequestChange(AddBlockUserReq{.userSeq = userSeq});
}

void PlayerPacket::RecvAddBlockUser(AddBlockUserResult result, const AddBlockUserRes& data) {
    using enum AddBlockUserResult;
    if (result != Success) return ShowRefusal(PLAYER_MINOR::AddBlockUser, result, {{NotFound, "error_user_not_found"}});
    NetDataManager::PlayerData().AddBlockUser(data.UserBlock);
    // A blocked user can't remain a friend: without this step he would stay in the friend list
    // until it is loaded anew. His number comes from the same answer that has just filled the
    // block list.
    NetDataManager::FriendNetData().RemoveFriendList(data.UserBlock.UserSimple.UserSeq);
}

PendingRequest PlayerPacket::RequestRemoveBlockUser(int64_t userSeq) {
    return RequestChange(RemoveBlockUserReq{.userSeq = userSeq});
}

void PlayerPacket::RecvRemoveBlockUser(const RemoveBlockUserRes& data) {
    // This only lifts the block. A friendship that ended in RecvAddBlockUser isn't restored.
    NetDataManager::PlayerData().RemoveBlockUser(data.userSeq);
}

PendingRequest PlayerPacket::RequestReportUser(int64_t userSeq, UserReportGroupType reportGroupType,
                                               UserReportType reportType, const std::string& reason,
                                               int64_t chatRoomSeq, int64_t chatMessageSeq) {
    return RequestPacket(ReportUserReq{.UserSeq = userSeq,
                                       .ReportGroupType = reportGroupType,
                                       .ReportType = reportType,
                                       .Reason = reason,
                                       .ChatRoomSeq = chatRoomSeq,
                                       .ChatMessageSeq = chatMessageSeq});
}

void PlayerPacket::RecvReportUser(ReportUserResult result, const ReportUserRes&) {
    using enum ReportUserResult;
    // The number only fills the text. Nothing is counted here; the server's result tells when the
    // limit is reached, so a new limit there needs a new number here.
    constexpr int ReportsOfADay = 5;
    // This result has a branch of its own because its text takes a number, while the list for
    // ShowRefusal holds plain keys. Success passes both branches and shows nothing.
    if (result == TooManyToday)
        MessageBoxUtility::MessageBoxConfirm(
            LanguageUtility::GetDescriptionFormat("error_report_day_max", ReportsOfADay));
    else if (result != Success)
        ShowRefusal(PLAYER_MINOR::ReportUser, result,
                    {{NotFound, "error_user_not_found"},
                     {TooLong, "error_report_length_max"},
                     {SameUser, "error_report_same_user"}});
}

PendingRequest PlayerPacket::RequestFollowUser(int64_t userSeq) {
    // The caller still gets a PendingRequest, but one that says nothing was sent, so no handler
    // will run for it.
    if (userSeq == NetDataManager::PlayerData().UserSeq) return PendingRequest::NotSent();
    return RequestChange(FollowUserReq{.TargetUser = userSeq});
}

PendingRequest PlayerPacket::RequestUnFollowUser(int64_t userSeq) {
    if (userSeq == NetDataManager::PlayerData().UserSeq) return PendingRequest::NotSent();
    return RequestChange(UnFollowUserReq{.TargetUser = userSeq});
}

// Both follow handlers end here. They pass no user number, so the change lands on whichever user
// RecvTargetUserData stored last; that must be the one who was followed.
static void SetFollow(FollowIconState state, int64_t followCount) {
    GetTargetUserDataRes& user = NetDataManager::AnotherUserInfo();
    user.FollowIconState = state;
    user.FollowCount = followCount;
}

void PlayerPacket::RecvFollowUser(const FollowUserRes& data) {
    // The count is the server's and not the old one plus one, so follows by others in the meantime
    // are included.
    SetFollow(FollowIconState::AlreadyFollow, data.FollowCount);
}
void PlayerPacket::RecvUnFollowUser(const UnFollowUserRes& data) {
    SetFollow(FollowIconState::NotFollow, data.FollowCount);
}

// Condition and buffs

PendingRequest PlayerPacket::RequestUseAp(ApUsedType type, int usedAp) {
    return RequestChange(UseApPacketReq{.Type = type, .UsedAp = usedAp});
}

void PlayerPacket::RecvUseAp(const UseApPacketRes& data) {
    // The points and the seconds until the next one are set together; they belong to the same
    // moment, and one without the other would make the countdown wrong.
    PlayerConditionUtility::SetCondition(data.CurrentAp, data.RemainSec);
}
void PlayerPacket::RecvNTFUseAp(const UseApPacketNtf& data) {
    // The server can also send the condition unasked. It is handled just like an answer, so both
    // ways lead to the same state.
    PlayerConditionUtility::SetCondition(data.CurrentAp, data.RemainSec);
}

PendingRequest PlayerPacket::RequestChargeAp() { return RequestChange(ChargeApReq()); }

void PlayerPacket::RecvChargeAp(ChargeApResult result, const ChargeApRes& data) {
    using enum ChargeApResult;
    if (result != Success)
        return ShowRefusal(PLAYER_MINOR::ChargeAp, result,
                           {{Full, "pop_msg_AP_charge_max"}, {NotEnoughRuby, "packet_error_need_ruby"}});
    // This is the balance after the payment, not the price: with 50 in the answer the player now
    // has 50 rubies, whatever he had before.
    NetDataManager::PlayerData().SetRuby(data.Ruby);
    PlayerConditionUtility::SetCondition(data.Ap, data.ApRemainSec);
}

PendingRequest PlayerPacket::RequestGetUserBuffInfo() { return RequestPacket(GetUserBuffInfoReq()); }

void PlayerPacket::RecvGetUserBuffInfo(const GetUserBuffInfoRes& data) {
    NetDataManager::BuffNetData().InitializeData(data.UserBuffs);
    // The buffs are stored first so that this check runs with the new list in place. There may be
    // no status bar at the moment, hence the test.
    if (StatusBarUI::Instance()) StatusBarUI::Instance()->CheckConditionFreeItem();
}

// Growth

PendingRequest PlayerPacket::RequestVipEnter() { return RequestPacket(VipEnterReq()); }

void PlayerPacket::RecvVipEnter(const VipEnterRes& data) {
    // The braces fill the fields by position, so the grade, the points and the claimable rewards
    // must keep this order.
    NetDataManager::VipData().UpdateVipPopData({data.Vip, data.VipPoint, data.RewardPossibleVips});
}

PendingRequest PlayerPacket::RequestVipReward(int vip) { return RequestChange(VipRewardReq{.Vip = vip}); }

void PlayerPacket::RecvVipReward(VipRewardResult result, const VipRewardRes& data) {
    using enum VipRewardResult;
    // Results from First to Last have numbered texts, with at least two digits: number 7 gives
    // "vip_error_responsecode_07" and 12 gives "vip_error_responsecode_12". This test must come
    // before the next one, which would catch these results too.
    if (result >= First && result <= Last)
        return ShowRefusal(Format("vip_error_responsecode_{0:D2}", ResultNumber(result)));
    if (result != Success) return NetworkUtility::RecvPacketResultError(PLAYER_MINOR::VIpReward, result);
    // The claimable grades are held twice, in VipData and in the player's own data. Both copies
    // are replaced with the full list from the answer, so they agree after a claim.
    NetDataManager::VipData().UpdateRewardPossibleVipsList(data.RewardPossibleVips);
    NetDataManager::PlayerData().RewardPossibleVips = data.RewardPossibleVips;
}

void PlayerPacket::RecvNTFVipUp(const VipUpNtf& data) {
    PlayerInfo& player = NetDataManager::PlayerData();
    player.Vip = data.Vip;
    // The notification brings only additions, so they are merged and not assigned. Each grade is
    // looked up in the growing list, which keeps out duplicates: {2, 3} with {3, 4} added becomes
    // {2, 3, 4}.
    for (int vip : data.AddRewardVips)
        if (!std::ranges::count(player.RewardPossibleVips, vip)) player.RewardPossibleVips.push_back(vip);
}

PendingRequest PlayerPacket::RequestTrainingLevelUp(const TrainingInfo& trainingInfo) {
    return RequestChange(TrainingLevelUpReq{.TrainingInfo = trainingInfo});
}

void PlayerPacket::RecvTrainingLevelUp(TrainingLevelUpResult result, const TrainingLevelUpRes& data) {
    using enum TrainingLevelUpResult;
    if (result != Success)
        return ShowRefusal(PLAYER_MINOR::TrainingLevelUp, result,
                           {{HighestLevel, "training_error_msg_lv_max"},
                            {TooFewMaterials, "training_error_msg_lv_material"},
                            {TooLittleMoney, "training_error_msg_lv_monetary"}});
    PlayerInfo& player = NetDataManager::PlayerData();
    auto skill = std::ranges::find(player.TrainingInfoList, data.TrainingInfo.SkillType, &TrainingInfo::SkillType);
    // Only the level of a skill that is already in the list changes. One that isn't found is
    // passed over and not added.
    if (skill != player.TrainingInfoList.end()) skill->Level = data.TrainingInfo.Level;
    // A training step costs materials and money, so both are brought up to date from the same
    // answer that raised the level.
    player.UpdateItemInventoryInfo(data.RefreshItems);
    player.UpdateMonetaryInfo(data.RefreshMoneys);
}
