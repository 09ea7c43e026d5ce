/*
 * Sends the requests about couples and takes in the answers and notices. The Request methods only
 * send; the Recv methods write what comes back into the player's data or tell him about it, so a
 * screen sees a change only once the server has spoken. Every way of accepting a proposal ends in
 * BecomeCouple and both ways of parting end in BreakUp, which keeps the start and the end of a
 * couple in one place each. Notices about name and comment are taken only if they carry the number
 * of the present couple.
 */
#include "client/community/couple/CouplePacket.h"

#include "client/app/GameManager.h"
#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/SceneControllManager.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/community/CoupleCartNetData.h"
#include "client/community/CoupleCostumeInventoryInfo.h"
#include "client/community/CoupleStoreUtility.h"
#include "client/community/couple/CoupleAcceptPopUp.h"
#include "client/community/couple/CoupleNetData.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/player/PlayerInfo.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/social/chat/ChatNetData.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/task/TaskRunner.h"

using namespace Messages;

static PlayerInfo& Player() { return NetDataManager::PlayerData(); }
static void ShowBox(std::string_view key) {
    MessageBoxUtility::MessageBoxConfirm(LanguageUtility::GetDescription(key));
}
static void ShowSnack(std::string_view key, const std::string& value) {
    SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescriptionFormat(key, value));
}

// A notice of the couple before this one may come late.
static bool IsOwnCouple(int64_t coupleSeq) { return Player().Couple.CoupleUserSeq() == coupleSeq; }

CouplePacket::CouplePacket() : BasePacket(MAJOR::Couple) {
    // Some handlers take the result along with the data, to word a refusal themselves; the others
    // take the data alone.
    Receive(&CouplePacket::RecvGetInitCoupleData, &CouplePacket::RecvDetailInfo, &CouplePacket::RecvCoupleRequestList,
            &CouplePacket::RecvAddCoupleRequest, &CouplePacket::RecvNTFAddCoupleRequest,
            &CouplePacket::RecvRejectCoupleRequest, &CouplePacket::RecvNTFRejectCoupleRequest,
            &CouplePacket::RecvAcceptCoupleRequest, &CouplePacket::RecvNTFAcceptCoupleRequest,
            &CouplePacket::RecvAcceptCoupleRequestInRoom, &CouplePacket::RecvNTFAcceptCoupleRequestInRoom,
            &CouplePacket::RecvRemoveCoupleRequest, &CouplePacket::RecvDeleteCouple, &CouplePacket::RecvNTFDeleteCouple,
            &CouplePacket::RecvVerifyCoupleNickName, &CouplePacket::RecvUpdateCoupleNickName,
            &CouplePacket::RecvNTFChangedCoupleNick, &CouplePacket::RecvUpdateCoupleComments,
            &CouplePacket::RecvNTFChangedCoupleComments, &CouplePacket::RecvNTFChangedCoupleConnection);
}

// ---- What is known of couples

PendingRequest CouplePacket::RequestGetInitCoupleData() { return RequestPacket(GetCoupleInitInfoReq()); }

void CouplePacket::RecvGetInitCoupleData(const GetCoupleInitInfoRes& data) {
    // Both are emptied first because the costumes below are put on one by one: a piece taken off
    // since the last time would otherwise stay on. If the answer holds no couple, the old one is
    // gone as well.
    Player().Couple.Clear();
    Player().EquipCoupleAvatar.Clear();
    for (int64_t costume : data.CoupleInfo.Equips) Player().EquipCoupleAvatar.EquipCostume(costume);
    if (data.HasCoupleData) Player().Couple.SetCoupleInfo(data.CoupleInfo, data.MaleInfo, data.FemaleInfo);
    // Outside the condition above, as proposals come to players without a couple.
    Player().Couple.SetReceiveCoupleRequestInfo(NetDataManager::ServerTime(), data.Requests);
}

PendingRequest CouplePacket::RequestDetailInfo(int64_t coupleSeq) {
    return RequestPacket(CoupleDetailInfoReq{.CoupleSeq = coupleSeq});
}
// Who names it may have been read before it ended.
void CouplePacket::RecvDetailInfo(ResultCode result, const CoupleDetailInfoRes& data) {
    // A refusal leaves OtherCoupleInfo as it was, with the couple looked at before. Whoever asked
    // has to look at the result before reading it.
    if (result != ResultCode::Success)
        return NetworkUtility::ShowRefusal(COUPLE_MINOR::DetailInfo, result,
                                           {{ResultCode::NotFound, "couple_info_parted"}});
    NetDataManager::CoupleData().SetOtherCoupleInfo(data.CoupleInfo, data.MaleInfo, data.FemaleInfo);
}

PendingRequest CouplePacket::RequestCoupleRequestList() {
    return RequestPacket(CoupleRequestListReq(), {.useLoading = false}); // the player hasn't asked for it
}
void CouplePacket::RecvCoupleRequestList(const CoupleRequestListRes& data) {
    Player().Couple.SetReceiveCoupleRequestInfo(NetDataManager::ServerTime(), data.Requests);
}

// ---- Proposals

PendingRequest CouplePacket::RequestAddCoupleRequest(int64_t userSeq) {
    return RequestChange(AddCoupleRequestReq{.UserSeq = userSeq});
}
void CouplePacket::RecvAddCoupleRequest(AddCoupleRequestResult result, const AddCoupleRequestRes& data) {
    using enum AddCoupleRequestResult;
    if (result != Success)
        return NetworkUtility::ShowRefusal(COUPLE_MINOR::AddCoupleRequest, result,
                                           {{HasCouple, "error_msg_couple_01"}, {IsTaken, "error_msg_couple_02"}});
    ShowSnack("msg_snack_couple_request_result_success", data.OtherUser.UserNick);
}
void CouplePacket::RecvNTFAddCoupleRequest(const AddCoupleRequestNtf& data) {
    // There is room for one proposal only, so a later one replaces it. It isn't shown from here,
    // and BecomeCouple empties it.
    NetDataManager::GameRoomNetData().ReceiveCoupleRequestInfo = data.OtherUser;
}

PendingRequest CouplePacket::RequestRejectCoupleRequest(int64_t userSeq) {
    return RequestChange(RejectCoupleRequestReq{.UserSeq = userSeq});
}
void CouplePacket::RecvNTFRejectCoupleRequest(const RejectCoupleRequestNtf& data) {
    SnackMessageUtility::SetSnackMessageLater(
        LanguageUtility::GetDescriptionFormat("msg_snack_couple_request_result_reject", data.RejectedUserNick));
}

PendingRequest CouplePacket::RequestRemoveCoupleRequest(int64_t userSeq) {
    return RequestChange(RemoveCoupleRequestReq{.UserSeq = userSeq});
}
void CouplePacket::RecvRemoveCoupleRequest(const RemoveCoupleRequestRes& data) {
    // The proposal leaves the list with the answer, not when the request is sent, so it is still
    // there after a request that fails.
    Player().Couple.RemoveReceiveCoupleRequestInfo(data.OtherUserSeq);
}

// Both ways of accepting can be refused for the same two reasons; only the header tells them
// apart.
static void ShowRefusal(PacketHeader header, AcceptCoupleRequestResult result) {
    using enum AcceptCoupleRequestResult;
    NetworkUtility::ShowRefusal(header, result, {{HasCouple, "error_msg_couple_01"}, {IsTaken, "error_msg_couple_02"}});
}

static SceneType CurrentScene() { return GameManager::SceneCtr().CurrentScene(); }

// Who has asked may be anywhere by now. He hears of it once he sees a scene where he neither dances nor plays.
static Task<> Celebrate() {
    // In a song or a puzzle this goes on waiting even though the scene is lit, and elsewhere it
    // waits until the scene is lit. The title scene ends the wait at once, so the task doesn't
    // linger there for a later login.
    co_await Wait::Until([] {
        const SceneType scene = CurrentScene();
        const bool isPlaying = scene == SceneType::InGame || scene == SceneType::ShowPuzzleInGame;
        return scene == SceneType::Title || (SceneLoader::IsSceneLit() && !isPlaying);
    });
    // The wait doesn't say which of its conditions ended it, so the scene is asked again. On the
    // title scene there is nobody left to celebrate.
    if (CurrentScene() != SceneType::Title) CoupleAcceptPopUp::OpenForPlayer();
}

// Who says yes at the same time as the other one hears of it twice.
template <class Data> static void BecomeCouple(const Data& data) {
    NetDataManager::GameRoomNetData().ReceiveCoupleRequestInfo.reset();
    // Must be asked before SetCoupleInfo, after which the number would match every time. If couple
    // 70 is reported twice, the first report finds another number and celebrates; the second finds
    // 70 and only refreshes the data.
    const bool isNew = !IsOwnCouple(data.CoupleInfo.CoupleSeq);
    Player().Couple.SetCoupleInfo(data.CoupleInfo, data.MaleInfo, data.FemaleInfo);
    // A global task, because the wait may last through several scenes.
    if (isNew) StartGlobalTask(Celebrate());
}

PendingRequest CouplePacket::RequestAcceptCoupleRequest(int64_t userSeq) {
    return RequestChange(AcceptCoupleRequestReq{.UserSeq = userSeq});
}
void CouplePacket::RecvAcceptCoupleRequest(AcceptCoupleRequestResult result, const AcceptCoupleRequestRes& data) {
    // After a refusal neither the couple nor the waiting proposal is touched.
    if (result != AcceptCoupleRequestResult::Success) return ShowRefusal(COUPLE_MINOR::AcceptCoupleRequest, result);
    BecomeCouple(data);
}
void CouplePacket::RecvNTFAcceptCoupleRequest(const AcceptCoupleRequestNtf& data) { BecomeCouple(data); }

PendingRequest CouplePacket::RequestAcceptCoupleRequestInRoom(int64_t userSeq) {
    return RequestChange(AcceptCoupleRequestInRoomReq{.UserSeq = userSeq});
}
void CouplePacket::RecvAcceptCoupleRequestInRoom(AcceptCoupleRequestResult result,
                                                 const AcceptCoupleRequestInRoomRes& data) {
    if (result != AcceptCoupleRequestResult::Success)
        return ShowRefusal(COUPLE_MINOR::AcceptCoupleRequestInRoom, result);
    BecomeCouple(data);
}
void CouplePacket::RecvNTFAcceptCoupleRequestInRoom(const AcceptCoupleRequestInRoomNtf& data) { BecomeCouple(data); }

// ---- What couples say of themselves

PendingRequest CouplePacket::RequestVerifyCoupleNickName(int64_t coupleSeq, const std::string& coupleNick) {
    return RequestPacket(VerifyCoupleNickNameReq{.CoupleSeq = coupleSeq, .CoupleNick = coupleNick}, WhileTyping);
}
// The popup in which he types the name says what is wrong with it.
void CouplePacket::RecvVerifyCoupleNickName(VerifyCoupleNickNameResult result, const VerifyCoupleNickNameRes&) {
    using enum VerifyCoupleNickNameResult;
    // The values from Success to Used are left to OnNicknameChecked in the popup, and only what
    // lies outside them is reported here. This rests on the order of the enum: a new value after
    // Used would be reported here as an error, too.
    if (result < Success || result > Used)
        NetworkUtility::RecvPacketResultError(COUPLE_MINOR::VerifyCoupleNickName, result);
}

PendingRequest CouplePacket::RequestUpdateCoupleNickName(int64_t coupleSeq, const std::string& coupleNick) {
    return RequestChange(UpdateCoupleNickNameReq{.CoupleSeq = coupleSeq, .CoupleNick = coupleNick},
                         {.keepsScreens = true});
}
void CouplePacket::RecvUpdateCoupleNickName(UpdateCoupleNickNameResult result, const UpdateCoupleNickNameRes& data) {
    using enum UpdateCoupleNickNameResult;
    // A name that isn't allowed gets the same text as one that is taken. After TooLate the popup
    // closes itself; with the other reasons listed here it stays open.
    if (result != Success)
        return NetworkUtility::ShowRefusal(COUPLE_MINOR::UpdateCoupleNickName, result,
                                           {{TooLate, "error_msg_nickname_timeover"},
                                            {Used, "couple_nickname_change_notable2"},
                                            {NoItem, "item_need_ticket"},
                                            {Invalid, "couple_nickname_change_notable2"}});
    // The change uses up an item, and the popup reads the inventory to decide whether another
    // change is possible, so the new state of the item is stored along with the name.
    Player().UpdateItemInventoryInfo(data.ItemInfo);
    Player().Couple.ChangeCoupleNickname(data.CoupleNick);
    SnackMessageUtility::SetSnackMessage(
        LanguageUtility::GetDescription("msg_snack_item_use_success_Item_Couple_Nickname"));
}
void CouplePacket::RecvNTFChangedCoupleNick(const ChangedCoupleNickNtf& data) {
    if (IsOwnCouple(data.CoupleSeq)) Player().Couple.ChangeCoupleNickname(data.CoupleNick);
}

PendingRequest CouplePacket::RequestUpdateCoupleComments(int64_t coupleSeq, const std::string& coupleComment) {
    return RequestChange(UpdateCoupleCommentsReq{.CoupleSeq = coupleSeq, .CoupleComments = coupleComment},
                         {.keepsScreens = true});
}
void CouplePacket::RecvUpdateCoupleComments(const UpdateCoupleCommentsRes& data) {
    // Stores the comment as the server returns it, which need not be the text that was sent.
    Player().Couple.ChangeCoupleCommenet(data.CoupleComments);
    ShowBox("couple_profile_change_success");
}
void CouplePacket::RecvNTFChangedCoupleComments(const ChangedCoupleCommentsNtf& data) {
    if (IsOwnCouple(data.CoupleSeq)) Player().Couple.ChangeCoupleCommenet(data.CoupleComments);
}

void CouplePacket::RecvNTFChangedCoupleConnection(const ChangedCoupleConnectionNtf& data) {
    ::CoupleInfo& couple = Player().Couple;
    couple.IsConnectCoupleUser = data.IsConnected;
    const SceneType scene = CurrentScene();
    // Only the partner's arrival is announced, not his leaving. OtherUserInfo() is tested because
    // the message reads the name through it, and the title and loading scenes show no such
    // message.
    if (data.IsConnected && couple.IsCouple() && IsOwnCouple(data.CoupleSeq) && couple.OtherUserInfo() &&
        scene != SceneType::Title && scene != SceneType::Loading)
        ShowSnack("msg_snack_couple_on", couple.OtherUserInfo()->UserInfo.UserNick);
}

// ---- The end

static void BreakUp() {
    // Whatever belongs to the couple has to be emptied here, as both ways of parting rely on it.
    // Anything left out, such as costumes in the cart, would still be there when the player finds
    // a new partner.
    Player().Couple.Clear();
    Player().EquipCoupleAvatar.Clear();
    Player().CoupleCostumeInventoryInfo().Clear();
    NetDataManager::CoupleCartNetData().Clear();
    ChatNetData& chats = NetDataManager::ChatNetData();
    chats.RemoveChatRoom(chats.CoupleChatRoomSeq(), /*isSendRemoveEvent=*/true);
}

PendingRequest CouplePacket::RequestDeleteCouple(int64_t coupleSeq) {
    return RequestChange(DeleteCoupleReq{.CoupleSeq = coupleSeq});
}
void CouplePacket::RecvDeleteCouple(const DeleteCoupleRes&) {
    // Has to be asked before BreakUp, which clears the couple. If the partner's notice came first,
    // RecvNTFDeleteCouple has already told the player, and a second box is avoided.
    if (Player().Couple.IsCouple()) ShowBox("msg_couple_break"); // or the partner has left, too, and was faster
    BreakUp();
}
void CouplePacket::RecvNTFDeleteCouple(const DeleteCoupleNtf& data) {
    // While couple 70 stands, a late notice about couple 65 is dropped. If no couple is left, the
    // notice goes on, so the player is still told why.
    if (Player().Couple.IsCouple() && !IsOwnCouple(data.CoupleSeq)) return; // his room may have told of the end before
    if (CurrentScene() == SceneType::CoupleStore)
        CoupleStoreUtility::ShowCoupleParted();
    else
        MessageBoxUtility::MessageBoxConfirmLater(LanguageUtility::GetDescription("msg_couple_break"));
    // Comes last on both paths, so the couple's data is still there while the message is being set
    // up.
    BreakUp();
}
