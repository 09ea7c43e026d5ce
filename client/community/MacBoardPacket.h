/*
 * Declares the requests of the bulletin board, which callers await, and the private handlers that
 * take the answers. What a caller wants to see is not returned but lies in MacBoardNetData once
 * the answer has been handled. Between the two, the members at the end remember what was asked.
 */
#pragma once

#include "client/net/BasePacket.h"
#include "protocol/Board.h"

// The bulletin board.
class MacBoardPacket : public BasePacket {
public:
    MacBoardPacket();
    PendingRequest RequestEnterBbs(BbsType type);
    // With the item that pays for it, if any.
    PendingRequest RequestWriteBbsDocument(BbsType type, DocumentType documentType,
                                           const Messages::BbsDocContentData& content, ObtainType obtainType,
                                           int64_t itemId);
    PendingRequest RequestGetLastBbsDocument(int64_t authorSeq); // forgets the last one
    // Adds to the posts that are held unless ClearDic was set beforehand; the search by author
    // does the same.
    PendingRequest RequestGetRangeBbsDocument(BbsType type, SortType order, FilterType filterType, int page, int count);
    PendingRequest RequestGetRangeRecommendDocument(RecommendType type, SortType orderType, int count);
    // The content replaces the old one as a whole, so it has to bring the tags, too, even if only
    // the text was changed.
    PendingRequest RequestUpdateBbsDocument(BbsType type, DocumentType docType, int64_t seq,
                                            const Messages::BbsDocContentData& content);
    PendingRequest RequestDeleteBbsDocument(BbsType type, int64_t seq);
    PendingRequest RequestLikeBbsDocument(BbsType type, int64_t seq, std::string author); // as the player knows him
    PendingRequest RequestSearchBbsDocumentByAuthor(BbsType type, SortType orderType, FilterType filterType, int page,
                                                    int count, const std::string& text);
    PendingRequest RequestReportBbsDocument(UserReportGroupType reportGroupType, UserReportType reportType,
                                            BbsType docType, int64_t docSeq, int64_t authorSeq, std::string reason);

private:
    void RecvEnterBbs(const Messages::EnterBbsRes& data);
    // A handler that takes a result sees refusals as well, and changes the store only on success.
    void RecvWriteBbsDocument(Messages::WriteBbsDocResult result, const Messages::WriteBbsDocRes& data);
    void RecvGetLastBbsDocument(const Messages::GetLastBbsDocByAuthorRes& data);
    void RecvGetRangeBbsDocument(const Messages::GetRangeBbsDocRes& data);
    void RecvGetRangeRecommendDocument(const Messages::GetRangeRecommendDocRes& data);
    void RecvUpdateBbsDocument(const Messages::UpdateBbsDocRes& data);
    void RecvDeleteBbsDocument(Messages::DeleteBbsDocResult result, const Messages::DeleteBbsDocRes& data);
    void RecvLikeBbsDocument(Messages::LikeBbsDocResult result, const Messages::LikeBbsDocRes& data);
    void RecvSearchBbsDocumentByAuthor(const Messages::SearchBbsDocByAuthorRes& data);
    void RecvReportBbsDocument(Messages::ReportDocumentResult result, const Messages::ReportDocumentRes& data);
    // The common end of plain pages and searches, for the board in _readBoard.
    void AddPage(const std::vector<Messages::BbsDoc>& documents, bool hasNext);

    // What was asked for last. The answers don't say it.
    BbsType _readBoard{}, _writtenBoard{};
    // The type under which the fetched list and its tick are stored.
    RecommendType _recommendType{};
    // Holds the new content until the servers have accepted it.
    Messages::UpdateBbsDocReq _update;
    Messages::DeleteBbsDocReq _delete;
    Messages::LikeBbsDocReq _like;
    std::string _likedAuthor;
};
