/*
 * Declares the player's side of the talk with the server as pairs: a public Request method sends a
 * message, and the private Recv method of the same name takes its answer. The caller holds the
 * PendingRequest, while the handler updates the shared data on its own. RecvNTFUseAp and
 * RecvNTFVipUp have no request, since the server sends those unasked.
 */
#pragma once

#include "client/net/BasePacket.h"
#include "protocol/Player.h"

// The player: everything owned and set, what other players may see, and what he does to them.
class PlayerPacket : public BasePacket {
public:
    // Names every Recv method below to the base class. A new handler must be added there as well,
    // or it is never called.
    PlayerPacket();
    PendingRequest RequestGetData(); // at the login
    // The answer lands in NetDataManager::AnotherUserInfo and replaces the user held there.
    PendingRequest RequestTargetUserData(int64_t userSeq);
    PendingRequest RequestSetComment(const std::string& comment);
    // A built-in picture has an index and no bytes, one of the player's own -1 and a PNG file in Base64.
    PendingRequest RequestSetProfileImage(SharedDefine_Store::ProfileChangeType changeType, int imageIndex,
                                          const std::string& base64ImageBytes, int64_t frameIndex);
    // Sets all three at once; there is no way to leave one unchanged except to pass its present
    // value.
    PendingRequest RequestSetPlayerOptions(LanguageType languageType,
                                           SharedDefine_Option::GameReceiveOptionType chatInvite,
                                           SharedDefine_Option::GameReceiveOptionType mail);
    PendingRequest RequestUnregisterUserReserve();
    PendingRequest RequestUnregisterUserCancel(Provider provider, const std::string& providerID);
    PendingRequest RequestUseCoupon(const std::string& coupon);

    // The block list and the friend list change only when the server agrees, not on this call.
    PendingRequest RequestAddBlockUser(int64_t userSeq);
    PendingRequest RequestRemoveBlockUser(int64_t userSeq);
    // With the message that is reported, if it is about one.
    PendingRequest RequestReportUser(int64_t userSeq, UserReportGroupType reportGroupType, UserReportType reportType,
                                     const std::string& reason, int64_t chatRoomSeq, int64_t chatMessageSeq);
    PendingRequest RequestFollowUser(int64_t userSeq); // nobody follows himself
    // As with following, the player's own number gives a request that was not sent.
    PendingRequest RequestUnFollowUser(int64_t userSeq);

    PendingRequest RequestUseAp(ApUsedType type, int usedAp);
    PendingRequest RequestChargeAp(); // all of it, for rubies
    PendingRequest RequestGetUserBuffInfo();
    PendingRequest RequestVipEnter();
    // Here vip is the grade whose reward is claimed, which need not be the player's present one.
    PendingRequest RequestVipReward(int vip);
    PendingRequest RequestTrainingLevelUp(const Messages::TrainingInfo& trainingInfo);

private:
    void RecvGetData(const Messages::GetPlayerDataRes& data);
    void RecvTargetUserData(Messages::TargetUserResult result, const Messages::GetTargetUserDataRes& data);
    void RecvSetComment(Messages::SetCommentResult result, const Messages::SetCommentRes& data);
    void RecvSetProfileImage(Messages::SetProfileImageResult result, const Messages::SetProfileImageRes& data);
    void RecvSetPlayerOptions(const Messages::SetPlayerOptionsRes& data);
    // Who asked goes on with the result.
    void RecvUnregisterUserReserve(const Messages::UnregisterUserReseveRes&) {}
    void RecvUnregisterUserCancel(const Messages::UnregisterUserCancelRes&) {}
    void RecvUseCoupon(ResultCode result, const Messages::UseCouponRes& data);
    void RecvAddBlockUser(Messages::AddBlockUserResult result, const Messages::AddBlockUserRes& data);
    void RecvRemoveBlockUser(const Messages::RemoveBlockUserRes& data);
    void RecvReportUser(Messages::ReportUserResult result, const Messages::ReportUserRes& data);
    void RecvFollowUser(const Messages::FollowUserRes& data);
    void RecvUnFollowUser(const Messages::UnFollowUserRes& data);
    void RecvUseAp(const Messages::UseApPacketRes& data);
    // Takes the same two values as RecvUseAp, but from a message that answers no request.
    void RecvNTFUseAp(const Messages::UseApPacketNtf& data);
    void RecvChargeAp(Messages::ChargeApResult result, const Messages::ChargeApRes& data);
    void RecvGetUserBuffInfo(const Messages::GetUserBuffInfoRes& data);
    void RecvVipEnter(const Messages::VipEnterRes& data);
    void RecvVipReward(Messages::VipRewardResult result, const Messages::VipRewardRes& data);
    // Adds to the claimable rewards, whereas RecvVipReward replaces the whole list.
    void RecvNTFVipUp(const Messages::VipUpNtf& data);
    void RecvTrainingLevelUp(Messages::TrainingLevelUpResult result, const Messages::TrainingLevelUpRes& data);
};
