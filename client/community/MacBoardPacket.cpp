/*
 * Sends the requests of the bulletin board and puts the answers into MacBoardNetData, from which
 * the screens read. An answer doesn't repeat which board, list or post was meant, so the Request
 * method stores it in a member and the matching Recv method reads it back; there is room for one
 * request of a kind at a time. Plain pages and searches by author share _readBoard and both end in
 * AddPage. Edits, deletions and likes reach the held posts only in the Recv methods, after the
 * servers have agreed.
 */
#include "client/community/MacBoardPacket.h"

#include "client/app/language/LanguageUtility.h"
#include "client/community/MacBoardNetData.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/net/ServerDay.h"
#include "client/player/PlayerInfo.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"

using namespace Messages;
using NetworkUtility::ShowRefusal;

MacBoardPacket::MacBoardPacket() : BasePacket(MAJOR::Board) {
    Receive(&MacBoardPacket::RecvEnterBbs, &MacBoardPacket::RecvWriteBbsDocument,
            &MacBoardPacket::RecvGetLastBbsDocument, &MacBoardPacket::RecvGetRangeBbsDocument,
            &MacBoardPacket::RecvGetRangeRecommendDocument, &MacBoardPacket::RecvUpdateBbsDocument,
            &MacBoardPacket::RecvDeleteBbsDocument, &MacBoardPacket::RecvLikeBbsDocument,
            &MacBoardPacket::RecvSearchBbsDocumentByAuthor, &MacBoardPacket::RecvReportBbsDocument);
}

PendingRequest MacBoardPacket::RequestEnterBbs(BbsType type) { return RequestPacket(EnterBbsReq{.Type = type}); }

// The number of posts left is stored together with the servers' day, without which IsCountedToday
// would go on saying no and the write popup would ask again before each new attempt.
void MacBoardPacket::RecvEnterBbs(const EnterBbsRes& data) {
    MacBoardNetData& board = NetDataManager::MacBoardNetData();
    board.RemainWriteDocCount = data.RemainWriteDoc;
    board.CountedOn = ServerDay::Today();
    board.BlockStartTicks = data.BlockStartTicks;
    board.BlockEndTicks = data.BlockEndTicks;
}

PendingRequest MacBoardPacket::RequestWriteBbsDocument(BbsType type, DocumentType documentType,
                                                       const BbsDocContentData& content, ObtainType obtainType,
                                                       int64_t itemId) {
    // Kept for the answer, which tells how many posts are left but not whose list has to be
    // emptied.
    _writtenBoard = type;
    return RequestChange(
        WriteBbsDocReq{
            .Type = type, .DocType = documentType, .Content = content, .ObtainType = obtainType, .ItemId = itemId},
        {.keepsScreens = true});
}

void MacBoardPacket::RecvWriteBbsDocument(WriteBbsDocResult result, const WriteBbsDocRes& data) {
    if (result == WriteBbsDocResult::Blocked) { // until when isn't known here, so its line is left out
        const std::string text = LanguageUtility::GetDescription("board_pop_post_write_msg_fail1");
        // Shows the first line alone. In a text without a line break find gives npos, and substr
        // then keeps all of it.
        return MessageBoxUtility::MessageBoxConfirm(text.substr(0, text.find('\n')));
    }
    if (result != WriteBbsDocResult::Success)
        return NetworkUtility::RecvPacketResultError(BOARD_MINOR::WriteBbsDocument, result);
    MacBoardNetData& board = NetDataManager::MacBoardNetData();
    // The new post isn't put into the list here. The held posts of its board are emptied instead,
    // so the pages have to be read again to show it in its right place.
    board.ClearBbsDic(_writtenBoard);
    board.RemainWriteDocCount = data.RemainWriteDoc;
    // An item id of 0 means that the answer brings no item, and the inventory stays as it is.
    if (data.ItemInfo.ItemId != 0) NetDataManager::PlayerData().UpdateItemInventoryInfo(data.ItemInfo);
}

// Whoever has no post must not be shown with somebody else's.
PendingRequest MacBoardPacket::RequestGetLastBbsDocument(int64_t authorSeq) {
    NetDataManager::MacBoardNetData().LastBbsDoc.reset();
    return RequestPacket(GetLastBbsDocByAuthorReq{.AuthorSeq = authorSeq});
}

void MacBoardPacket::RecvGetLastBbsDocument(const GetLastBbsDocByAuthorRes& data) {
    // Without a post the number isn't above 0, and LastBbsDoc stays empty, as the request left it.
    if (data.Document.Seq > 0) NetDataManager::MacBoardNetData().LastBbsDoc = data.Document;
}

PendingRequest MacBoardPacket::RequestGetRangeBbsDocument(BbsType type, SortType order, FilterType filterType, int page,
                                                          int count) {
    // AddPage files the answer under this board, so it has to be set before each read.
    _readBoard = type;
    return RequestPacket(
        GetRangeBbsDocReq{.Type = type, .Order = order, .Filter = filterType, .Page = page, .Count = count});
}

// A page that fails leaves ClearDic as it is: when the first one of another order is asked for again, it still takes
// the place of what was there.
void MacBoardPacket::AddPage(const std::vector<BbsDoc>& documents, bool hasNext) {
    MacBoardNetData& board = NetDataManager::MacBoardNetData();
    // ClearDic is set from outside before the first page of another order or search. Without it
    // the page is added behind the posts that are held.
    board.UpdateBbsDocumentList(_readBoard, documents, board.ClearDic);
    board.HasNext = hasNext;
    // Used up by one page, so that the second page is added to the first instead of taking its
    // place.
    board.ClearDic = false;
}

void MacBoardPacket::RecvGetRangeBbsDocument(const GetRangeBbsDocRes& data) { AddPage(data.Documents, data.HasNext); }

PendingRequest MacBoardPacket::RequestSearchBbsDocumentByAuthor(BbsType type, SortType orderType, FilterType filterType,
                                                                int page, int count, const std::string& text) {
    // The same member as for plain pages, because what is found goes into the same list. Unless
    // ClearDic is set when a search begins, its posts are mixed with those read before.
    _readBoard = type;
    return RequestPacket(SearchBbsDocByAuthorReq{
        .Type = type, .Order = orderType, .Filter = filterType, .Page = page, .Count = count, .Text = text});
}

void MacBoardPacket::RecvSearchBbsDocumentByAuthor(const SearchBbsDocByAuthorRes& data) {
    AddPage(data.Documents, data.HasNext);
}

PendingRequest MacBoardPacket::RequestGetRangeRecommendDocument(RecommendType type, SortType orderType, int count) {
    _recommendType = type;
    return RequestPacket(GetRangeRecommendDocReq{.Type = type, .OrderType = orderType, .Count = count});
}

void MacBoardPacket::RecvGetRangeRecommendDocument(const GetRangeRecommendDocRes& data) {
    MacBoardNetData& board = NetDataManager::MacBoardNetData();
    // The list and its tick go in together, as IsVaildUpdate looks at both: an empty list stays
    // due however late its tick is.
    board.SetExprTick(_recommendType, data.ExprTicks);
    board.SetRecommendMacDic(_recommendType, data.Documents);
}

PendingRequest MacBoardPacket::RequestUpdateBbsDocument(BbsType type, DocumentType docType, int64_t seq,
                                                        const BbsDocContentData& content) {
    // The whole request is kept, with the content: on success it is copied from here into the held
    // post, as nothing is read from the answer.
    _update = {.Type = type, .DocType = docType, .Seq = seq, .Content = content};
    return RequestChange(_update, {.keepsScreens = true});
}

void MacBoardPacket::RecvUpdateBbsDocument(const UpdateBbsDocRes&) {
    NetDataManager::MacBoardNetData().ModifyBbsDocument(_update.Type, _update.Seq, _update.Content);
}

PendingRequest MacBoardPacket::RequestDeleteBbsDocument(BbsType type, int64_t seq) {
    _delete = {.Type = type, .Seq = seq};
    return RequestChange(_delete);
}

void MacBoardPacket::RecvDeleteBbsDocument(DeleteBbsDocResult result, const DeleteBbsDocRes&) {
    using enum DeleteBbsDocResult;
    // Any refusal ends here, so the held list loses a post only after the servers have deleted it.
    // A post that they don't know has a text of its own.
    if (result != Success)
        return ShowRefusal(BOARD_MINOR::DeleteBbsDocument, result, {{NoSuchPost, "board_notice_error1"}});
    NetDataManager::MacBoardNetData().DeleteBbsDocument(_delete.Type, _delete.Seq);
    SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription("msg_snack_board_post_delete_success"));
}

PendingRequest MacBoardPacket::RequestLikeBbsDocument(BbsType type, int64_t seq, std::string author) {
    _like = {.Type = type, .Seq = seq};
    // The name is for the message of success alone; the post itself is found by its board and
    // number.
    _likedAuthor = std::move(author);
    return RequestChange(_like);
}

void MacBoardPacket::RecvLikeBbsDocument(LikeBbsDocResult result, const LikeBbsDocRes&) {
    // Has to end before the count is raised, or a second like would make the number shown run
    // ahead of the servers'.
    if (result == LikeBbsDocResult::AlreadyLiked)
        return SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription("msg_snack_board_post_like_fail1"));
    if (result != LikeBbsDocResult::Success)
        return NetworkUtility::RecvPacketResultError(BOARD_MINOR::LikeBbsDocument, result);
    SnackMessageUtility::SetSnackMessage(
        LanguageUtility::GetDescriptionFormat("msg_snack_board_post_like_success", _likedAuthor));
    // Adds one to the held copies, so that the new number shows without reading the page again.
    NetDataManager::MacBoardNetData().LikeBbsDocument(_like.Type, _like.Seq);
}

PendingRequest MacBoardPacket::RequestReportBbsDocument(UserReportGroupType reportGroupType, UserReportType reportType,
                                                        BbsType docType, int64_t docSeq, int64_t authorSeq,
                                                        std::string reason) {
    return RequestPacket(ReportDocumentReq{.ReportGroupType = reportGroupType,
                                           .ReportType = reportType,
                                           .DocType = static_cast<uint8_t>(docType),
                                           .DocSeq = docSeq,
                                           .AuthorSeq = authorSeq,
                                           .Reason = std::move(reason)});
}

// An empty text means that the result has no message of its own here, and the caller then takes
// the general one.
static std::string TextOf(ReportDocumentResult result) {
    using enum ReportDocumentResult;
    switch (result) {
    case UserNotFound: return LanguageUtility::GetDescription("error_user_not_found");
    case ReasonTooLong: return LanguageUtility::GetDescription("error_report_length_max");
    case TooManyToday: return LanguageUtility::GetDescriptionFormat("error_report_day_max", 1);
    case AlreadyReported: return LanguageUtility::GetDescription("msg_snack_board_prohibited_fail1");
    case NoSuchPost: return LanguageUtility::GetDescription("board_notice_error1");
    default: return "";
    }
}

void MacBoardPacket::RecvReportBbsDocument(ReportDocumentResult result, const ReportDocumentRes&) {
    if (result == ReportDocumentResult::Success) return; // who reports goes on with it
    // The text lives through the test and the box. A result that TextOf doesn't name skips this
    // line and reaches the common error below.
    if (std::string failure = TextOf(result); !failure.empty()) return MessageBoxUtility::MessageBoxConfirm(failure);
    NetworkUtility::RecvPacketResultError(BOARD_MINOR::ReportBbsDocument, result);
}
