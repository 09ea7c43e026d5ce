/*
 * Names the fields of the fam messages and ties requests and notifications to their message
 * numbers and routes. The first part has a DESCRIBE line for each struct of the header; the second
 * is a table that pairs a FAM_MINOR number with a struct's StaticType, a service and, for
 * requests, a path. A new message therefore needs work in three places: the struct in the header,
 * its DESCRIBE line here and, unless it is an answer or a nested record, a row in the table. The
 * language will not derive one from another.
 */
#include "protocol/Fam.h"

#include "protocol/PacketHeaderTable.h"

namespace Messages {

// Each line gives the struct's name and then its own members in the order in which they are
// declared. A struct without members still gets a line, with the name alone. Inherited members are
// not listed: FamRankingBoardSlotInfo names Ranking to MaxUser but nothing of FamSimple. A member
// that is added to a struct does not appear here by itself, while one that is renamed or removed
// there has to be changed here too. The spelling must match the header exactly, as in
// ChageMonetary.
DESCRIBE(RecommandFamReq)
DESCRIBE(RecommandFamRes, RecommandFams, FreeTypeFams, JoinRequestFams)
DESCRIBE(CreateFamReq, FamName, JoinType, Comment)
DESCRIBE(CreateFamRes, FamInfo, ChangeMonetary)
DESCRIBE(JoinFamReq, FamSeq, JoinType)
DESCRIBE(JoinFamRes, Immediately, FamSeq)
DESCRIBE(FamEnterReq)
DESCRIBE(FamEnterRes, IsJoined, RecommandFams, FreeTypeFams, JoinRequestFams, FamInfo, FamUserInfos, WaitUsers,
         IsOpenSeasonStore)
DESCRIBE(FamInfoReq, FamSeq)
DESCRIBE(FamInfoRes, FamInfo)
DESCRIBE(FamUserInfoReq)
DESCRIBE(FamUserInfoRes, FamUsers)
DESCRIBE(FamRankingBoardSlotInfo, Ranking, Level, DailyFp, WeeklyFp, CurrUser, MaxUser)
DESCRIBE(FamRankingBoardReq)
DESCRIBE(FamRankingBoardRes, AllFamRankers)
DESCRIBE(ChangeFamSettingReq, FamName, JoinType, ChangeFamName, ChangeJoinType)
DESCRIBE(ChangeFamSettingRes, FamName, JoinType, ChangeFamName, ChangeJoinType, ChageMonetary)
DESCRIBE(ChangeFamMarkReq, FamMark)
DESCRIBE(ChangeFamMarkRes, FamMark)
DESCRIBE(FamJoinWaitUserReq)
DESCRIBE(FamJoinWaitUserRes, WaitUsers)
DESCRIBE(FamJoinAcceptReq, UserSeq)
DESCRIBE(FamJoinAcceptRes, UserSeq, AcceptUserInfo)
DESCRIBE(FamJoinRejectReq, UserSeq)
DESCRIBE(FamJoinRejectRes, UserSeq)
DESCRIBE(LeaveFamReq)
DESCRIBE(LeaveFamRes)
DESCRIBE(FamKickUserReq, KickUserSeq)
DESCRIBE(FamKickUserRes, KickUserSeq)
DESCRIBE(ChangeFamPositionReq, ChangeUserSeq, ChangePosition)
DESCRIBE(ChangeFamPositionRes, ChangeUserSeq, ChangePosition)
DESCRIBE(CheckFamNameReq, FamName)
DESCRIBE(CheckFamNameRes)
DESCRIBE(ChangeFamCommentReq, Comment)
DESCRIBE(ChangeFamCommentRes, Comment)
DESCRIBE(SearchFamReq, SearchFamName)
DESCRIBE(SearchFamRes, SearchFam)
DESCRIBE(FamStorageReq)
DESCRIBE(FamStorageRes, RefreshInfo)
DESCRIBE(FamCoinTimeLineData, TimeLineType, FamContentsType, Nick, ItemQty, TimeStampTick)
DESCRIBE(FamCoinTimeLineReq, FamSeq)
DESCRIBE(FamCoinTimeLineRes, TimeLineContainer)
DESCRIBE(EnterFamBoardReq)
DESCRIBE(EnterFamBoardRes, RemainCount)
DESCRIBE(FamDocData, DocSeq, Author, Content, IsAlarm)
DESCRIBE(GetFamDocRangeReq, FilterType, Page, Count)
DESCRIBE(GetFamDocRangeRes, Documents, HasNext)
DESCRIBE(WriteFamDocumentReq, Content)
DESCRIBE(WriteFamDocumentRes, RemainCount)
DESCRIBE(UpdateFamDocumentReq, DocSeq, Content)
DESCRIBE(UpdateFamDocumentRes, DocSeq, Content)
DESCRIBE(DeleteFamDocumentReq, DocSeq)
DESCRIBE(DeleteFamDocumentRes, DocSeq)
DESCRIBE(SearchFamDocumentReq, AvatarNick, Page, Count, FilterType)
DESCRIBE(SearchFamDocumentRes, Documents, HasNext)
DESCRIBE(AlarmDocumentReq, DocSeq, SetOnAlarm)
DESCRIBE(AlarmDocumentRes, DocSeq, SetOnAlarm, AlarmType)
DESCRIBE(JoinFamCompleteNtf, FamInfo)
DESCRIBE(FamKickOutNtf)
DESCRIBE(ChangeFamPositionNtf, FamSeq, UserSeq, NickName, FamPosition)
DESCRIBE(ChangeFamCommentNtf, Comment)
DESCRIBE(ChangeFamSettingNtf, FamName, JoinType, ChangeFamName, ChangeJoinType)
DESCRIBE(ChangeFamMarkNtf, FamMark)
DESCRIBE(FamNoticeNtf, NoticeInfo)
DESCRIBE(FamInventoryUpdateNtf, FamInfo, FamUserInfo, RefreshInfo)

using enum NetServiceType;
// Requests go to Api with a path, notifications to FrontEnd without one. Answers have no row; for
// example, CreateFamRes is described above but does not appear here. Take the number from the row,
// not from the struct's name, as the two can differ: EnterFamBoardReq goes with EnterFamDocument,
// and AlarmDocumentReq with SetDocumentAlarm. The paths follow no strict rule either, so they
// can't be built from the names. The table is local to this file and not used again below, so
// whatever it does happens when it is constructed, during static initialisation.
static const MessageList messages{
    {FAM_MINOR::RecommandList, RecommandFamReq::StaticType, Api, "/api/fam/recommand"},
    {FAM_MINOR::CreateFam, CreateFamReq::StaticType, Api, "/api/fam/create"},
    {FAM_MINOR::JoinFam, JoinFamReq::StaticType, Api, "/api/fam/join"},
    {FAM_MINOR::FamEnter, FamEnterReq::StaticType, Api, "/api/fam/fam-enter"},
    {FAM_MINOR::FamInfo, FamInfoReq::StaticType, Api, "/api/fam/faminfo"},
    {FAM_MINOR::FamUserInfo, FamUserInfoReq::StaticType, Api, "/api/fam/famuserinfo"},
    {FAM_MINOR::FamRankingBoard, FamRankingBoardReq::StaticType, Api, "/api/fam/ranking"},
    {FAM_MINOR::ChangeFamSetting, ChangeFamSettingReq::StaticType, Api, "/api/fam/change-setting"},
    {FAM_MINOR::ChangeFamMark, ChangeFamMarkReq::StaticType, Api, "/api/fam/change-mark"},
    {FAM_MINOR::FamJoinWaitUser, FamJoinWaitUserReq::StaticType, Api, "/api/fam/join-waituser"},
    {FAM_MINOR::FamJoinAccept, FamJoinAcceptReq::StaticType, Api, "/api/fam/join-accept"},
    {FAM_MINOR::FamJoinReject, FamJoinRejectReq::StaticType, Api, "/api/fam/join-reject"},
    {FAM_MINOR::LeaveFam, LeaveFamReq::StaticType, Api, "/api/fam/leave"},
    {FAM_MINOR::KickUser, FamKickUserReq::StaticType, Api, "/api/fam/kick"},
    {FAM_MINOR::ChangeFamPosition, ChangeFamPositionReq::StaticType, Api, "/api/fam/change-position"},
    {FAM_MINOR::CheckFamName, CheckFamNameReq::StaticType, Api, "/api/fam/check-name"},
    {FAM_MINOR::ChangeFamComment, ChangeFamCommentReq::StaticType, Api, "/api/fam/change-comment"},
    {FAM_MINOR::SearchFam, SearchFamReq::StaticType, Api, "/api/fam/search"},
    {FAM_MINOR::FamStorage, FamStorageReq::StaticType, Api, "/api/fam/storage"},
    {FAM_MINOR::OpenFamCoinTimeLine, FamCoinTimeLineReq::StaticType, Api, "/api/fam/famcoin_timeline"},
    {FAM_MINOR::EnterFamDocument, EnterFamBoardReq::StaticType, Api, "/api/fam/enter-board"},
    {FAM_MINOR::GetFamDocumentRange, GetFamDocRangeReq::StaticType, Api, "/api/fam/doc-page"},
    {FAM_MINOR::WriteFamDocument, WriteFamDocumentReq::StaticType, Api, "/api/fam/write"},
    {FAM_MINOR::UpdateFamDocument, UpdateFamDocumentReq::StaticType, Api, "/api/fam/update"},
    {FAM_MINOR::DeleteFamDocument, DeleteFamDocumentReq::StaticType, Api, "/api/fam/delete"},
    {FAM_MINOR::SearchFamDocument, SearchFamDocumentReq::StaticType, Api, "/api/fam/search-document"},
    {FAM_MINOR::SetDocumentAlarm, AlarmDocumentReq::StaticType, Api, "/api/fam/alarm"},
    {FAM_MINOR::NTFJoinFamComplete, JoinFamCompleteNtf::StaticType, FrontEnd},
    {FAM_MINOR::NTFFamKickOut, FamKickOutNtf::StaticType, FrontEnd},
    {FAM_MINOR::NTFChangeFamPosition, ChangeFamPositionNtf::StaticType, FrontEnd},
    {FAM_MINOR::NTFChangeFamComment, ChangeFamCommentNtf::StaticType, FrontEnd},
    {FAM_MINOR::NTFChangeFamSetting, ChangeFamSettingNtf::StaticType, FrontEnd},
    {FAM_MINOR::NTFChangeFamMark, ChangeFamMarkNtf::StaticType, FrontEnd},
    {FAM_MINOR::NTFFamNotice, FamNoticeNtf::StaticType, FrontEnd},
    {FAM_MINOR::NTFUpdateFamInventory, FamInventoryUpdateNtf::StaticType, FrontEnd},
};

} // namespace Messages
