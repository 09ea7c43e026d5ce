#include "protocol/Board.h"

#include "protocol/PacketHeaderTable.h"

namespace Messages {

DESCRIBE(MagazineUserInfo, AvatarInfo)
DESCRIBE(MagazineInfo, MagazineType, Seq, AvatarInfos, InterviewTextIndex)
DESCRIBE(MagazineEnterReq)
DESCRIBE(MagazineEnterRes, MagazineDate, MagazineInfos)
DESCRIBE(EnterBbsReq, Type)
DESCRIBE(EnterBbsRes, RemainWriteDoc, BlockStartTicks, BlockEndTicks)
DESCRIBE(BbsDocContentData, Value1, Value2, Value3, Msg)
DESCRIBE(WriteBbsDocReq, Type, DocType, Content, ObtainType, ItemId)
DESCRIBE(WriteBbsDocRes, Seq, ItemInfo, RemainWriteDoc)
DESCRIBE(FamDetail, FamInfo, Lev)
DESCRIBE(DocAuthorData, User, Fam)
DESCRIBE(BbsDoc, Seq, Type, DocType, Author, Content, Like)
DESCRIBE(GetLastBbsDocByAuthorReq, AuthorSeq)
DESCRIBE(GetLastBbsDocByAuthorRes, Document)
DESCRIBE(GetRangeBbsDocReq, Type, Order, Filter, Page, Count)
DESCRIBE(GetRangeBbsDocRes, Documents, HasNext)
DESCRIBE(AuthorDocContentData, User, Avatar)
DESCRIBE(AuthorDoc, Content, Like)
DESCRIBE(GetRangeRecommendDocReq, Type, OrderType, Count)
DESCRIBE(GetRangeRecommendDocRes, Documents, ExprTicks)
DESCRIBE(UpdateBbsDocReq, Type, DocType, Seq, Content)
DESCRIBE(UpdateBbsDocRes)
DESCRIBE(DeleteBbsDocReq, Type, Seq)
DESCRIBE(DeleteBbsDocRes)
DESCRIBE(LikeBbsDocReq, Type, Seq)
DESCRIBE(LikeBbsDocRes)
DESCRIBE(SearchBbsDocByAuthorReq, Type, Order, Filter, Page, Count, Text)
DESCRIBE(SearchBbsDocByAuthorRes, Documents, HasNext)
DESCRIBE(ReportDocumentReq, ReportGroupType, ReportType, DocType, DocSeq, AuthorSeq, Reason)
DESCRIBE(ReportDocumentRes)

using enum NetServiceType;
static const MessageList messages{
    {MAGAZINE_MINOR::MagazineEnter, MagazineEnterReq::StaticType, Api, "/api/magazine/enter"},
    {BOARD_MINOR::EnterBbs, EnterBbsReq::StaticType, Api, "/api/bbs/enter"},
    {BOARD_MINOR::WriteBbsDocument, WriteBbsDocReq::StaticType, FrontEnd},
    {BOARD_MINOR::GetLastBbsDocument, GetLastBbsDocByAuthorReq::StaticType, Api, "/api/bbs/get-last-doc-by-author"},
    {BOARD_MINOR::GetRangeBbsDocument, GetRangeBbsDocReq::StaticType, Api, "/api/bbs/get-docs"},
    {BOARD_MINOR::GetRangeRecommendDocument, GetRangeRecommendDocReq::StaticType, Api, "/api/bbs/get-recommend-docs"},
    {BOARD_MINOR::UpdateBbsDocument, UpdateBbsDocReq::StaticType, Api, "/api/bbs/update-doc"},
    {BOARD_MINOR::DeleteBbsDocument, DeleteBbsDocReq::StaticType, Api, "/api/bbs/del-doc"},
    {BOARD_MINOR::LikeBbsDocument, LikeBbsDocReq::StaticType, Api, "/api/bbs/like-doc"},
    {BOARD_MINOR::SearchBbsDocumentByAuthor, SearchBbsDocByAuthorReq::StaticType, Api, "/api/bbs/search-by-author"},
    {BOARD_MINOR::ReportBbsDocument, ReportDocumentReq::StaticType, Api, "/api/bbs/report-doc"},
};

} // namespace Messages
