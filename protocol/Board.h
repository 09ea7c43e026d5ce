#pragma once

#include "protocol/Message.h"
#include "protocol/Models.h"

namespace Messages {

// Magazine

struct MagazineUserInfo : UserDetail {
    RECORD(MagazineUserInfo, UserDetail)
    Messages::AvatarInfo AvatarInfo;
};

// A page: the best users of one kind, and an interview.
struct MagazineInfo {
    RECORD(MagazineInfo)
    ::MagazineType MagazineType{};
    int64_t Seq = 0;
    std::vector<MagazineUserInfo> AvatarInfos;
    int InterviewTextIndex = 0;
};

struct MagazineEnterReq : RequestBase {
    RECORD(MagazineEnterReq, RequestBase)
};
struct MagazineEnterRes : ResponseBase {
    RECORD(MagazineEnterRes, ResponseBase)
    int64_t MagazineDate = 0; // of this issue
    std::vector<MagazineInfo> MagazineInfos;
};

// Board

struct EnterBbsReq : RequestBase {
    RECORD(EnterBbsReq, RequestBase)
    BbsType Type{};
};
struct EnterBbsRes : ResponseBase {
    RECORD(EnterBbsRes, ResponseBase)
    int RemainWriteDoc = 0;      // how many more the player may write
    int64_t BlockStartTicks = 0; // the player may not write until the next one
    int64_t BlockEndTicks = 0;
};

struct BbsDocContentData {
    RECORD(BbsDocContentData)
    int Value1 = 0;
    int Value2 = 0;
    int Value3 = 0;
    std::string Msg;
};

struct WriteBbsDocReq : RequestBase {
    RECORD(WriteBbsDocReq, RequestBase)
    BbsType Type{};
    DocumentType DocType{};
    BbsDocContentData Content;
    ::ObtainType ObtainType{}; // with the next one: the item that pays for it
    int64_t ItemId = 0;
};
enum class WriteBbsDocResult : int { Success, Blocked };
struct WriteBbsDocRes : ResponseBase {
    RECORD(WriteBbsDocRes, ResponseBase)
    int64_t Seq = 0;
    Messages::ItemInfo ItemInfo;
    int RemainWriteDoc = 0; // how many more the player may write
};

struct FamDetail {
    RECORD(FamDetail)
    FamSimple FamInfo;
    int Lev = 0;
};

struct DocAuthorData {
    RECORD(DocAuthorData)
    UserSimple User;
    FamDetail Fam;
};

struct BbsDoc {
    RECORD(BbsDoc)
    int64_t Seq = 0;
    uint8_t Type = 0;    // BbsType
    uint8_t DocType = 0; // DocumentType
    DocAuthorData Author;
    BbsDocContentData Content;
    int64_t Like = 0;
};

struct GetLastBbsDocByAuthorReq : RequestBase {
    RECORD(GetLastBbsDocByAuthorReq, RequestBase)
    int64_t AuthorSeq = 0;
};
struct GetLastBbsDocByAuthorRes : ResponseBase {
    RECORD(GetLastBbsDocByAuthorRes, ResponseBase)
    BbsDoc Document;
};

struct GetRangeBbsDocReq : RequestBase {
    RECORD(GetRangeBbsDocReq, RequestBase)
    BbsType Type{};
    SortType Order{};
    FilterType Filter{};
    int Page = 0;
    int Count = 0;
};
struct GetRangeBbsDocRes : ResponseBase {
    RECORD(GetRangeBbsDocRes, ResponseBase)
    std::vector<BbsDoc> Documents;
    bool HasNext = false;
};

struct AuthorDocContentData {
    RECORD(AuthorDocContentData)
    UserSimple User;
    AvatarInfo Avatar;
};

struct AuthorDoc {
    RECORD(AuthorDoc)
    AuthorDocContentData Content;
    int64_t Like = 0;
};

struct GetRangeRecommendDocReq : RequestBase {
    RECORD(GetRangeRecommendDocReq, RequestBase)
    RecommendType Type{};
    SortType OrderType{};
    int Count = 0;
};
struct GetRangeRecommendDocRes : ResponseBase {
    RECORD(GetRangeRecommendDocRes, ResponseBase)
    std::vector<AuthorDoc> Documents;
    int64_t ExprTicks = 0; // when the list changes
};

struct UpdateBbsDocReq : RequestBase {
    RECORD(UpdateBbsDocReq, RequestBase)
    BbsType Type{};
    DocumentType DocType{};
    int64_t Seq = 0;
    BbsDocContentData Content;
};
struct UpdateBbsDocRes : ResponseBase {
    RECORD(UpdateBbsDocRes, ResponseBase)
};

struct DeleteBbsDocReq : RequestBase {
    RECORD(DeleteBbsDocReq, RequestBase)
    BbsType Type{};
    int64_t Seq = 0;
};
enum class DeleteBbsDocResult : int { Success, NoSuchPost };
struct DeleteBbsDocRes : ResponseBase {
    RECORD(DeleteBbsDocRes, ResponseBase)
};

struct LikeBbsDocReq : RequestBase {
    RECORD(LikeBbsDocReq, RequestBase)
    BbsType Type{};
    int64_t Seq = 0;
};
enum class LikeBbsDocResult : int { Success, AlreadyLiked };
struct LikeBbsDocRes : ResponseBase {
    RECORD(LikeBbsDocRes, ResponseBase)
};

struct SearchBbsDocByAuthorReq : RequestBase {
    RECORD(SearchBbsDocByAuthorReq, RequestBase)
    BbsType Type{};
    SortType Order{};
    FilterType Filter{};
    int Page = 0;
    int Count = 0;
    std::string Text;
};
struct SearchBbsDocByAuthorRes : ResponseBase {
    RECORD(SearchBbsDocByAuthorRes, ResponseBase)
    std::vector<BbsDoc> Documents;
    bool HasNext = false;
};

struct ReportDocumentReq : RequestBase {
    RECORD(ReportDocumentReq, RequestBase)
    UserReportGroupType ReportGroupType{};
    UserReportType ReportType{};
    uint8_t DocType = 0; // DocumentType
    int64_t DocSeq = 0;
    int64_t AuthorSeq = 0;
    std::string Reason;
};
enum class ReportDocumentResult : int {
    Success,
    UserNotFound,
    ReasonTooLong,
    TooManyToday,
    AlreadyReported = 5,
    NoSuchPost
};
struct ReportDocumentRes : ResponseBase {
    RECORD(ReportDocumentRes, ResponseBase)
};

} // namespace Messages
