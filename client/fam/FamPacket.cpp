/*
 * Sends the player's fam requests and brings the answers and notices into the data that
 * NetDataManager holds. A Request method turns down what can be judged here and then returns
 * NotSent; otherwise the answer reaches the Recv method of the same name. That one writes to the
 * data of the own fam, the search, the board or the notices, or shows why the server refused. The
 * RecvNTF methods do the same for what happens without a request, and share the setters and
 * LoseFam with the answers.
 */
#include "client/fam/FamPacket.h"

#include "client/app/GameManager.h"
#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/SceneControllManager.h"
#include "client/data/StringFilterUtility.h"
#include "client/fam/FamBoardNetData.h"
#include "client/fam/FamFindNetData.h"
#include "client/fam/FamJoinNetData.h"
#include "client/fam/FamNetData.h"
#include "client/fam/FamNoticeNetData.h"
#include "client/fam/FamStoreProductNetData.h"
#include "client/fam/FamUtility.h"
#include "client/items/InventoryUtility.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/player/PlayerInfo.h"
#include "client/social/chat/ChatNetData.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/task/TaskRunner.h"
#include "protocol/Limits.h"

using namespace Messages;
using FamNoticeType = SharedDefine_Fam::FamNoticeType;
using FamPosition = SharedDefine_Fam::FamPosition;
using TextFilter = StringFilterUtility::FilterType;

// Hands the handlers of this class to Receive; a new Recv method has to be added to the list too.
FamPacket::FamPacket() : BasePacket(MAJOR::Fam) {
    Receive(&FamPacket::RecvRecommandList, &FamPacket::RecvCreateFam, &FamPacket::RecvJoinFam, &FamPacket::RecvFamEnter,
            &FamPacket::RecvFamInfo, &FamPacket::RecvCheckFamName, &FamPacket::RecvSearchFam,
            &FamPacket::RecvFamUserInfo, &FamPacket::RecvFamRankingBoard, &FamPacket::RecvChangeFamSetting,
            &FamPacket::RecvChangeFamComment, &FamPacket::RecvFamJoinWaitUser, &FamPacket::RecvFamJoinAccept,
            &FamPacket::RecvFamJoinReject, &FamPacket::RecvLeaveFam, &FamPacket::RecvKickUser,
            &FamPacket::RecvChangeFamPosition, &FamPacket::RecvFamStorage, &FamPacket::RecvOpenFamCoinTimeLine,
            &FamPacket::RecvEnterFamBoard, &FamPacket::RecvGetFamDocRange, &FamPacket::RecvWriteFamDocument,
            &FamPacket::RecvUpdateFamDocument, &FamPacket::RecvDeleteFamDocument, &FamPacket::RecvSearchFamDocument,
            &FamPacket::RecvSetDocumentAlarm, &FamPacket::RecvNTFJoinFamComplete, &FamPacket::RecvNTFFamKickOut,
            &FamPacket::RecvNTFChangeFamPosition, &FamPacket::RecvNTFChangeFamComment,
            &FamPacket::RecvNTFChangeFamSetting, &FamPacket::RecvNTFFamNotice, &FamPacket::RecvNTFUpdateFamInventory);
}

static void Toast(std::string_view languageKey) {
    SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription(languageKey));
}

// What has a toast of its own; false for the rest.
template <ResultName Result>
static bool ShowToast(Result result, std::initializer_list<std::pair<Result, std::string_view>> texts) {
    // The first pair with this result wins: its toast is shown and the search ends. An empty or
    // unfitting list shows nothing.
    for (const auto& [refusal, key] : texts)
        if (refusal == result) return Toast(key), true;
    return false;
}
template <ResultName Result> static void ShowFailure(FAM_MINOR minor, Result result,
                                                     std::initializer_list<std::pair<Result, std::string_view>> texts) {
    // Results without a text of their own go to the general error report. NameTaken from
    // RecvCreateFam gets its toast, while a result outside that list ends up here.
    if (!ShowToast(result, texts)) NetworkUtility::RecvPacketResultError(minor, result);
}

// The rule for names that are to be given to a fam: founding, renaming and the check while typing
// all pass through it before anything is sent.
static bool IsFamName(const std::string& famName) {
    return StringFilterUtility::IsValidString(TextFilter::Name, famName, {.limitLength = Limits::FamName});
}
// Asks the player's identity, which FamJoinNetData::SetFamInfo and Clear keep in step with the
// card of the fam.
static bool IsInFam() { return NetDataManager::PlayerData().Fam.IsJoined; }

// ---- To find one, to join or to found one

PendingRequest FamPacket::RequestRecommandList() { return RequestPacket(RecommandFamReq()); }
PendingRequest FamPacket::RequestCreateFam(const std::string& famName, FamJoinType joinType) {
    // JoinType None means that nothing was chosen, so it is turned down like a bad name.
    if (!IsFamName(famName) || joinType == FamJoinType::None) return PendingRequest::NotSent();
    // A new fam starts with a greeting in the founder's language as its comment.
    return RequestChange(
        CreateFamReq{.FamName = famName, .JoinType = joinType, .Comment = LanguageUtility::GetDescription("fam_hi")},
        {.keepsScreens = true});
}
PendingRequest FamPacket::RequestJoinFam(int64_t famSeq, FamJoinType joinType) {
    // Lowered before sending, as RecvJoinFam only ever raises it: a success from an earlier
    // attempt would otherwise pass for the answer to this one.
    NetDataManager::FamFindNetData().IsFreeTypeFamJoinSuccess = false;
    return RequestChange(JoinFamReq{.FamSeq = famSeq, .JoinType = joinType});
}
PendingRequest FamPacket::RequestFamEnter() { return RequestPacket(FamEnterReq()); }
PendingRequest FamPacket::RequestFamInfo(int64_t famSeq) { return RequestPacket(FamInfoReq{.FamSeq = famSeq}); }
PendingRequest FamPacket::RequestCheckFamName(const std::string& famName) {
    if (!IsFamName(famName)) return PendingRequest::NotSent();
    return RequestPacket(CheckFamNameReq{.FamName = famName}, WhileTyping);
}
// The name goes out as it was typed, without the rules for new names.
PendingRequest FamPacket::RequestSearchFam(std::string famName) {
    return RequestPacket(SearchFamReq{.SearchFamName = std::move(famName)});
}

// Takes either answer that carries these three lists, from RecvRecommandList or from RecvFamEnter.
// The server's list of requests replaces the local one, including numbers that RecvJoinFam has
// added.
template <class Answer> static void ShowFamsToJoin(const Answer& data) {
    FamFindNetData& find = NetDataManager::FamFindNetData();
    find.SetRecommandFamList(data.RecommandFams);
    find.SetFreeTypeFamList(data.FreeTypeFams);
    find.JoinRequestFamList = data.JoinRequestFams;
}
void FamPacket::RecvRecommandList(const RecommandFamRes& data) {
    // ShowFamsToJoin sets only the lists; the last search result and the mark of an immediate join
    // would stay without this.
    NetDataManager::FamFindNetData().Clear();
    ShowFamsToJoin(data);
}

void FamPacket::RecvCreateFam(CreateFamResult result, const CreateFamRes& data) {
    using enum CreateFamResult;
    if (result != Success)
        return ShowFailure(FAM_MINOR::CreateFam, result,
                           {{TooSoon, "fam_error_24"},
                            {NameTaken, "fam_name_error3"},
                            {AlreadyInFam, "fam_error_join"},
                            {NotEnoughMoney, "packet_error_need_ruby"}});
    // This sets the card, the identity and the coins; MemberList isn't filled by this answer.
    NetDataManager::FamJoinNetData().SetFamInfo(data.FamInfo);
    NetDataManager::PlayerData().UpdateMonetaryInfo(data.ChangeMonetary);
}

void FamPacket::RecvJoinFam(JoinFamResult result, const JoinFamRes& data) {
    using enum JoinFamResult;
    if (result != Success)
        return ShowFailure(FAM_MINOR::JoinFam, result,
                           {{TooSoon, "fam_join_error_24"},
                            {AlreadyInFam, "fam_error_join"},
                            {NoSuchFam, "fam_join_breakup"},
                            {Full, "fam_join_full"},
                            {JoinTypeChanged, "fam_join_change"},
                            {TooManyRequests, "fam_error_join_full"}});
    // Only the outcome is noted here, even if the player is in at once. The fam itself is set by
    // RecvNTFJoinFamComplete or RecvFamEnter.
    if (data.Immediately)
        NetDataManager::FamFindNetData().IsFreeTypeFamJoinSuccess = true;
    else
        NetDataManager::FamFindNetData().AddJoinRequestFam(data.FamSeq);
}

// Starts from nothing, so that a player who has lost his fam in the meantime doesn't keep the old
// one. Who is in no fam gets the lists of fams to join; who is in one gets card, members and
// waiting users.
void FamPacket::RecvFamEnter(const FamEnterRes& data) {
    FamJoinNetData& own = NetDataManager::FamJoinNetData();
    NetDataManager::FamFindNetData().Clear();
    own.Clear();
    // The waiting users come with this very answer, so the flag has done its work. Those still
    // waiting are found by the list itself where checkUserCount is set.
    NetDataManager::FamNoticeNetData().UpdateNotice(FamNoticeType::FamJoinUser, false);
    if (!data.IsJoined) return ShowFamsToJoin(data);
    // The card goes first, because the member list then corrects its head count and its master.
    // The other way round, the card's values would replace those of the list.
    own.SetFamInfo(data.FamInfo);
    own.SetFamMemberList(data.FamUserInfos);
    own.SetWaitUserList(data.WaitUsers);
    NetDataManager::FamStoreProductNetData().SeasonStore.IsOpenSeasonStore = data.IsOpenSeasonStore;
}

// Who names it may have been read before it ended.
void FamPacket::RecvFamInfo(ResultCode result, const FamInfoRes& data) {
    if (result != ResultCode::Success)
        return ShowFailure(FAM_MINOR::FamInfo, result, {{ResultCode::FamNotFound, "fam_join_breakup"}});
    // A fam that is only looked at has its own place, so the player's fam stays untouched.
    NetDataManager::FamInfoPopupNetData().SetFamInfo(data.FamInfo);
}

// The popup says when the name is taken: meanwhile the player may have typed another one.
void FamPacket::RecvCheckFamName(CheckFamNameResult result, const CheckFamNameRes&) {
    if (result != CheckFamNameResult::Success && result != CheckFamNameResult::NameTaken)
        NetworkUtility::RecvPacketResultError(FAM_MINOR::CheckFamName, result);
}

void FamPacket::RecvSearchFam(SearchFamResult result, const SearchFamRes& data) {
    // A search without a hit isn't an error. SetFindFamInfo drops the earlier result in both cases
    // and keeps the new one only if its FamSeq isn't 0.
    if (result == SearchFamResult::Success || result == SearchFamResult::NotFound)
        NetDataManager::FamFindNetData().SetFindFamInfo(data.SearchFam);
    else
        NetworkUtility::RecvPacketResultError(FAM_MINOR::SearchFam, result);
}

// ---- The player's own

PendingRequest FamPacket::RequestFamUserInfo() { return RequestPacket(FamUserInfoReq()); }
PendingRequest FamPacket::RequestFamRankingBoard() {
    // Without a fam there is no board to ask for, and the caller learns it from NotSent.
    return IsInFam() ? RequestPacket(FamRankingBoardReq()) : PendingRequest::NotSent();
}

PendingRequest FamPacket::RequestChangeFamSetting(const std::string& famName, FamJoinType joinType) {
    // The leading colons are needed: Messages has a FamInfo too, and its names are open here.
    const ::FamInfo& fam = NetDataManager::FamJoinNetData().Fam;
    // Compared with the card, so that the request tells the server what really changes. The same
    // name with another join type gives ChangeFamName false and ChangeJoinType true; if both are
    // as before, nothing is sent.
    const bool changesName = famName != fam.FamName, changesJoinType = joinType != fam.FamJoinType;
    if (!IsFamName(famName) || joinType == FamJoinType::None || (!changesName && !changesJoinType))
        return PendingRequest::NotSent();
    return RequestChange(
        ChangeFamSettingReq{
            .FamName = famName, .JoinType = joinType, .ChangeFamName = changesName, .ChangeJoinType = changesJoinType},
        {.keepsScreens = true});
}
PendingRequest FamPacket::RequestChangeFamComment(const std::string& famMessage) {
    std::string comment;
    // The check writes its text to comment, and that text is sent instead of what was typed.
    if (!StringFilterUtility::IsValidString(TextFilter::BoardMessage, famMessage, comment))
        return PendingRequest::NotSent();
    return RequestChange(ChangeFamCommentReq{.Comment = comment}, {.keepsScreens = true});
}

PendingRequest FamPacket::RequestFamJoinWaitUser() {
    // Membership is tested first, so the permission is asked only for somebody who has a fam. The
    // other requests about members are sent without such a test, and the server's refusal is
    // shown.
    const bool isAllowed = NetDataManager::FamJoinNetData().IsJoinedFam() &&
                           FamUtility::CheckPermission(FamUtility::ManagementType::WaitUserAcceptAndRejeck);
    return isAllowed ? RequestPacket(FamJoinWaitUserReq()) : PendingRequest::NotSent();
}
PendingRequest FamPacket::RequestFamJoinAccept(int64_t userSeq) {
    return RequestChange(FamJoinAcceptReq{.UserSeq = userSeq});
}
PendingRequest FamPacket::RequestFamJoinReject(int64_t userSeq) {
    return RequestChange(FamJoinRejectReq{.UserSeq = userSeq});
}
PendingRequest FamPacket::RequestLeaveFam() { return RequestChange(LeaveFamReq()); }
PendingRequest FamPacket::RequestKickUser(int64_t userSeq) {
    return RequestChange(FamKickUserReq{.KickUserSeq = userSeq});
}
PendingRequest FamPacket::RequestChangeFamPosition(int64_t userSeq, FamPosition position) {
    return RequestChange(ChangeFamPositionReq{.ChangeUserSeq = userSeq, .ChangePosition = position});
}
PendingRequest FamPacket::RequestFamStorage() { return RequestPacket(FamStorageReq()); }
PendingRequest FamPacket::RequestOpenFamCoinTimeLine() {
    if (!IsInFam()) return PendingRequest::NotSent();
    // The number comes from the identity, which IsInFam has just found to be in a fam.
    return RequestPacket(FamCoinTimeLineReq{.FamSeq = NetDataManager::PlayerData().Fam.FamSeq});
}

void FamPacket::RecvFamUserInfo(const FamUserInfoRes& data) {
    // This replaces the whole list, and with it goes everything that SetFamMemberList derives:
    // head count, master, and waiting users who are members by now.
    NetDataManager::FamJoinNetData().SetFamMemberList(data.FamUsers);
}
void FamPacket::RecvFamRankingBoard(const FamRankingBoardRes& data) {
    NetDataManager::FamNetData().FamRankingBoard.SetData(data.AllFamRankers);
}

void FamPacket::RecvChangeFamSetting(ChangeFamSettingResult result, const ChangeFamSettingRes& data) {
    using enum ChangeFamSettingResult;
    if (result != Success)
        return ShowFailure(FAM_MINOR::ChangeFamSetting, result,
                           {{NameTaken, "fam_name_error3"}, {NoRight, "fam_join_approval"}});
    FamJoinNetData& own = NetDataManager::FamJoinNetData();
    // The two parts are independent, and a part whose flag is down keeps its present value. Money
    // is updated only with the name.
    if (data.ChangeFamName) {
        own.SetFamName(data.FamName);
        NetDataManager::PlayerData().UpdateMonetaryInfo(data.ChageMonetary);
    }
    if (data.ChangeJoinType) {
        // Requests made under the former join type are dropped before the new type takes effect.
        // Both setters count a notice, so the mark for waiting users is looked at again.
        own.SetWaitUserList({});
        own.SetFamJoinType(data.JoinType);
    }
}

// True means that the result was a refusal and has been shown, so the caller has to stop. Only
// Success lets the caller go on to the data.
static bool ShowLackOfRight(FAM_MINOR minor, FamRightResult result) {
    if (result == FamRightResult::Success) return false;
    ShowFailure(minor, result, {{FamRightResult::NoRight, "fam_join_approval"}});
    return true;
}
void FamPacket::RecvChangeFamComment(FamRightResult result, const ChangeFamCommentRes& data) {
    if (!ShowLackOfRight(FAM_MINOR::ChangeFamComment, result))
        NetDataManager::FamJoinNetData().Fam.Comments = data.Comment;
}
void FamPacket::RecvFamJoinWaitUser(FamRightResult result, const FamJoinWaitUserRes& data) {
    if (ShowLackOfRight(FAM_MINOR::FamJoinWaitUser, result)) return;
    // Lowered only once the list has really come; after a refusal the flag stays for a later try.
    NetDataManager::FamNoticeNetData().UpdateNotice(FamNoticeType::FamJoinUser, false);
    NetDataManager::FamJoinNetData().SetWaitUserList(data.WaitUsers);
}
void FamPacket::RecvFamJoinReject(FamRightResult result, const FamJoinRejectRes& data) {
    if (!ShowLackOfRight(FAM_MINOR::FamJoinReject, result))
        NetDataManager::FamJoinNetData().RemoveWaitUserInfo(data.UserSeq);
}

void FamPacket::RecvFamJoinAccept(FamJoinAcceptResult result, const FamJoinAcceptRes& data) {
    using enum FamJoinAcceptResult;
    FamJoinNetData& own = NetDataManager::FamJoinNetData();
    if (result == Success) {
        // He moves from one list to the other in the same step, so he is never shown as both.
        // AddFamMemberList also raises the head count on the card.
        own.RemoveWaitUserInfo(data.AcceptUserInfo.UserInfo.UserSeq);
        return own.AddFamMemberList(data.AcceptUserInfo);
    }
    // These two say that he can no longer be let in, so he leaves the list although the request
    // failed. With Full, NoRight or JoinTypeChanged he stays in it.
    if (result == InOtherFam || result == NotWaiting) own.RemoveWaitUserInfo(data.UserSeq);
    ShowFailure(FAM_MINOR::FamJoinAccept, result,
                {{InOtherFam, "fam_we_betrayal"},
                 {NotWaiting, "fam_we_betrayal"},
                 {NoRight, "fam_join_approval"},
                 {JoinTypeChanged, "fam_we_change"},
                 {Full, "fam_we_full"}});
}

// The common end of a membership, whether the player leaves or is sent away. The data of the fam,
// its news and its chat room go together; anything new that is kept per fam and must not outlive
// it belongs here as well.
static void LoseFam() {
    NetDataManager::FamJoinNetData().Clear();
    NetDataManager::FamNoticeNetData().Clear(); // nobody could see what they tell of
    ChatNetData& chat = NetDataManager::ChatNetData();
    chat.RemoveChatRoom(chat.FamChatRoomSeq(), /*isSendRemoveEvent=*/true);
}
void FamPacket::RecvLeaveFam(const LeaveFamRes&) { LoseFam(); }

void FamPacket::RecvKickUser(FamKickUserResult result, const FamKickUserRes& data) {
    using enum FamKickUserResult;
    // NotInFam means that he had gone before the request arrived. The wish is fulfilled either
    // way, so the list is brought up to date without a message.
    if (result == Success || result == NotInFam)
        NetDataManager::FamJoinNetData().RemoveFamMemberList(data.KickUserSeq);
    else
        ShowFailure(FAM_MINOR::KickUser, result, {{NoRight, "fam_join_approval"}});
}

void FamPacket::RecvChangeFamPosition(ChangeFamPositionResult result, const ChangeFamPositionRes& data) {
    using enum ChangeFamPositionResult;
    FamJoinNetData& own = NetDataManager::FamJoinNetData();
    if (result == Success) {
        const FamPosition position = data.ChangePosition;
        // The player's own step down comes first, so the list never has two masters. If he hands
        // over to user 42, he becomes Normal, then 42 becomes Master, and only that second call
        // changes the master on the card and with it IsMaster.
        if (position == FamPosition::Master) // the player has handed the fam over
            own.SetFamPosition(NetDataManager::PlayerData().UserSeq, FamPosition::Normal);
        return own.SetFamPosition(data.ChangeUserSeq, position);
    }
    // Only NotInFam removes the member; UserNotFound shows the same text but leaves the list as it
    // is.
    if (result == NotInFam) own.RemoveFamMemberList(data.ChangeUserSeq);
    ShowFailure(FAM_MINOR::ChangeFamPosition, result,
                {{NotInFam, "fam_we_bye"},
                 {UserNotFound, "fam_we_bye"},
                 {NoRight, "fam_join_approval"},
                 {TooManySubMasters, "fam_we_error"}});
}

void FamPacket::RecvFamStorage(FamMemberResult result, const FamStorageRes& data) {
    if (result != FamMemberResult::Success)
        return NetworkUtility::ShowRefusal(FAM_MINOR::FamStorage, result,
                                           {{FamMemberResult::NotInFam, "error_fam_common_1"}});
    // Clearing has to come before the update, or it would wipe what this answer brings.
    InventoryUtility::FamInventory().ClearItem();
    InventoryUtility::Update(data.RefreshInfo);
}
void FamPacket::RecvOpenFamCoinTimeLine(FamMemberResult result, const FamCoinTimeLineRes& data) {
    if (result != FamMemberResult::Success)
        return NetworkUtility::ShowRefusal(FAM_MINOR::OpenFamCoinTimeLine, result,
                                           {{FamMemberResult::NotInFam, "error_fam_common_1"}});
    // The answer is the whole history: SetData replaces the lines instead of adding to them.
    NetDataManager::FamNetData().FamCoinTimeLine.SetData(data.TimeLineContainer);
}

// ---- Its board

PendingRequest FamPacket::RequestEnterFamBoard() { return RequestPacket(EnterFamBoardReq()); }
// Pages of any filter land in the same list and are appended there. A caller who changes the
// filter or starts again has to clear FamBoardNetData before, or the posts mix.
PendingRequest FamPacket::RequestGetFamDocRange(int page, int count, FamBoardFilter type) {
    return RequestPacket(GetFamDocRangeReq{.FilterType = type, .Page = page, .Count = count});
}
PendingRequest FamPacket::RequestWriteFamDocument(std::string content) {
    return RequestChange(WriteFamDocumentReq{.Content = std::move(content)}, {.keepsScreens = true});
}
PendingRequest FamPacket::RequestUpdateFamDocument(int64_t docSeq, std::string content) {
    return RequestChange(UpdateFamDocumentReq{.DocSeq = docSeq, .Content = std::move(content)}, {.keepsScreens = true});
}
PendingRequest FamPacket::RequestDeleteFamDocument(int64_t docSeq) {
    return RequestChange(DeleteFamDocumentReq{.DocSeq = docSeq});
}
// The hits go into the same list as the pages of the board, so the list must be cleared before the
// first page of a search.
PendingRequest FamPacket::RequestSearchFamDocument(std::string avaterNick, int page, int count, FamBoardFilter type) {
    return RequestPacket(
        SearchFamDocumentReq{.AvatarNick = std::move(avaterNick), .Page = page, .Count = count, .FilterType = type});
}
PendingRequest FamPacket::RequesetSetDocumentAlarm(int64_t docSeq, bool setOnAlarm) {
    // The flag tells only what is wished. What became of it comes back as AlarmType, which also
    // tells a first pin from one that replaces another.
    return RequestChange(AlarmDocumentReq{.DocSeq = docSeq, .SetOnAlarm = setOnAlarm});
}

void FamPacket::RecvEnterFamBoard(int result, const EnterFamBoardRes& data) {
    if (Succeeded(result)) NetDataManager::FamBoardNetData().RemainCount = data.RemainCount;
}
void FamPacket::RecvGetFamDocRange(const GetFamDocRangeRes& data) {
    // Reading any page counts as having seen the news, whether or not the new post is on it.
    NetDataManager::FamNoticeNetData().UpdateNotice(FamNoticeType::NewFamDocument, false);
    NetDataManager::FamBoardNetData().SetFamNetData(data.Documents, data.HasNext);
}

void FamPacket::RecvWriteFamDocument(WriteFamDocumentResult result, const WriteFamDocumentRes& data) {
    using enum WriteFamDocumentResult;
    // Results from First to Last have numbered texts: if ResultNumber gives 3, the key is
    // "error_fam_board_sever3". A result added to that range therefore needs a text with its
    // number.
    if (result >= First && result <= Last)
        return NetworkUtility::ShowRefusal("error_fam_board_sever" + std::to_string(ResultNumber(result)));
    if (result != Success) return NetworkUtility::RecvPacketResultError(FAM_MINOR::WriteFamDocument, result);
    // Only the remaining number is taken over. The new post isn't put into the list and shows up
    // when the board is read again.
    NetDataManager::FamBoardNetData().RemainCount = data.RemainCount;
    Toast("fam_board_write_success");
}
void FamPacket::RecvUpdateFamDocument(const UpdateFamDocumentRes& data) {
    // The text comes from the answer, not from what was typed. A post that isn't held is passed
    // over, yet the toast appears.
    NetDataManager::FamBoardNetData().UpdateFamDocument(data.DocSeq, data.Content);
    Toast("fam_board_edit_success");
}
void FamPacket::RecvDeleteFamDocument(const DeleteFamDocumentRes& data) {
    NetDataManager::FamBoardNetData().DeleteFamDocument(data.DocSeq);
    Toast("fam_board_delete_success");
}
void FamPacket::RecvSearchFamDocument(int result, const SearchFamDocumentRes& data) {
    if (Succeeded(result))
        NetDataManager::FamBoardNetData().SetFamNetData(data.Documents, data.HasNext);
    else
        NetDataManager::FamBoardNetData().SetFamNetData({}, /*hasNext=*/false);
}
void FamPacket::RecvSetDocumentAlarm(const AlarmDocumentRes& data) {
    using enum SharedDefine_Fam::FamBoardAlarmType;
    // The pins are set before the toast. A type without a toast can still change them: None takes
    // the pin from every post, while types outside the known range change nothing.
    NetDataManager::FamBoardNetData().UpdateFamDocumentAlarm(data.DocSeq, data.AlarmType);
    switch (data.AlarmType) {
    case SetAlarmDocument: return Toast("fam_board_notice");
    case ChangeAlarmDocument: return Toast("fam_board_notice_change");
    case ReleaseAlarmDocument: return Toast("fam_board_notice_cancell");
    default: return;
    }
}

// ---- What others do

// Wherever the player is, he knows them, to invite them for instance.
void FamPacket::RefreshMembers() { RequestPacket(FamUserInfoReq(), {.useLoading = false}); }

void FamPacket::RecvNTFJoinFamComplete(const JoinFamCompleteNtf& data) {
    NetDataManager::FamJoinNetData().SetFamInfo(data.FamInfo);
    // The notice brings the card but no members, so they are asked for separately; until that
    // answer comes, MyFamUserInfo may find nothing.
    RefreshMembers();
    if (GameManager::SceneCtr().CurrentScene() != SceneType::Fam) // there he sees it
        SnackMessageUtility::SetSnackMessageLater(LanguageUtility::GetDescription("chat_talk_msg_system10"));
}

// The name is taken by value because the task goes on in the next frame. By then LoseFam has
// emptied the card, and a reference would lead to a cleared name.
static Task<> TellOfKick(std::string famName) {
    co_await Wait::NextFrame(); // the fam's scene closes all that is open
    MessageBoxUtility::MessageBoxConfirmLater(LanguageUtility::GetDescriptionFormat("fam_kicked_out", famName));
}
void FamPacket::RecvNTFFamKickOut(const FamKickOutNtf&) {
    const FamJoinNetData& own = NetDataManager::FamJoinNetData();
    // The name has to be read before LoseFam wipes it. A player who is in no fam any more gets no
    // message box, but the clearing runs all the same.
    if (own.IsJoinedFam()) StartGlobalTask(TellOfKick(own.Fam.FamName));
    LoseFam();
}

void FamPacket::RecvNTFChangeFamPosition(const ChangeFamPositionNtf& data) {
    // The same setter serves the answer to the player's own request. A member who isn't in the
    // list is passed over, and a new Master also changes the card.
    NetDataManager::FamJoinNetData().SetFamPosition(data.UserSeq, data.FamPosition);
}
void FamPacket::RecvNTFChangeFamComment(const ChangeFamCommentNtf& data) {
    NetDataManager::FamJoinNetData().Fam.Comments = data.Comment;
}
void FamPacket::RecvNTFChangeFamSetting(const ChangeFamSettingNtf& data) {
    FamJoinNetData& own = NetDataManager::FamJoinNetData();
    // The same flags as in the answer to a change of one's own, so a part that isn't flagged
    // stays. No money is touched here.
    if (data.ChangeFamName) own.SetFamName(data.FamName);
    if (data.ChangeJoinType) own.SetFamJoinType(data.JoinType);
}
void FamPacket::RecvNTFFamNotice(const FamNoticeNtf& data) {
    // A notice can only raise flags; they are lowered when the board or the waiting users have
    // been read.
    NetDataManager::FamNoticeNetData().UpdateNotice(data.NoticeInfo);
}
void FamPacket::RecvNTFUpdateFamInventory(const FamInventoryUpdateNtf& data) {
    FamJoinNetData& own = NetDataManager::FamJoinNetData();
    // Only a known member is updated here. A stranger isn't added from this notice but left to the
    // full list, which the comparison of head counts below asks for.
    if (own.GetMemberInfo(data.FamUserInfo.UserInfo.UserSeq)) own.AddFamMemberList(data.FamUserInfo);
    // This must follow the member's update, because AddFamMemberList sets the head count from the
    // local list and the server's number has to be the one that stands.
    own.SetFamInfo(data.FamInfo);
    InventoryUtility::Update(data.RefreshInfo);
    // If the card says 12 and the list has 11, somebody has come, and the whole list is asked for
    // again; RecvFamUserInfo then makes both equal. As long as the numbers agree, no request is
    // sent.
    if (data.FamInfo.CurrUser != std::ssize(own.MemberList)) RefreshMembers(); // no notice says who has come or left
}
