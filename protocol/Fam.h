/*
 * Defines the messages about fams: finding, founding and joining one, managing its members and
 * settings, and using its storage and document board. A request is followed by its answer, with an
 * enum of result codes between them where the refusals need telling apart. The notifications at
 * the end carry changes that the receiver did not ask for, often with the same fields as the
 * matching answer. Requests about one's own fam mostly carry no fam number, so the answering side
 * has to know the player's fam; those that can concern another fam carry FamSeq.
 */
#pragma once

#include "protocol/Message.h"
#include "protocol/Models.h"

namespace Messages {

// What refuses most requests about one's own fam: who has none, and who lacks the right.
enum class FamMemberResult : int { Success, NotInFam };
// This code is not the same everywhere: NoRight is 2 here and in ChangeFamSettingResult, but 3
// when accepting or kicking a user or changing a position. Use the enum that belongs to the
// message.
enum class FamRightResult : int { Success, NoRight = 2 };

struct RecommandFamReq : RequestBase {
    RECORD(RecommandFamReq, RequestBase)
};
struct RecommandFamRes : ResponseBase {
    RECORD(RecommandFamRes, ResponseBase)
    std::vector<FamInfo> RecommandFams;
    std::vector<FamInfo> FreeTypeFams;    // that anyone may join
    // These are bare numbers, unlike the two lists above, and serve to mark fams that are already
    // asked.
    std::vector<int64_t> JoinRequestFams; // that the player has asked to join
};

struct CreateFamReq : RequestBase {
    RECORD(CreateFamReq, RequestBase)
    std::string FamName;
    SharedDefine_Fam::FamJoinType JoinType{};
    std::string Comment;
};
// NameTaken is 4 and AlreadyInFam 5, counted on from TooSoon. A name put in between would shift
// them, so give new codes an explicit number.
enum class CreateFamResult : int { Success, TooSoon = 3, NameTaken, AlreadyInFam, NotEnoughMoney = 7 };
struct CreateFamRes : ResponseBase {
    RECORD(CreateFamRes, ResponseBase)
    Messages::FamInfo FamInfo;
    MonetaryInfo ChangeMonetary; // what is left of it
};

// The join type is sent along as the player last saw it. If the fam has another by now, the answer
// can be JoinTypeChanged instead of a join under different terms.
struct JoinFamReq : RequestBase {
    RECORD(JoinFamReq, RequestBase)
    int64_t FamSeq = 0;
    SharedDefine_Fam::FamJoinType JoinType{};
};
enum class JoinFamResult : int { Success, TooSoon, AlreadyInFam, NoSuchFam, Full, JoinTypeChanged, TooManyRequests };
// Carries no fam data even when the join is immediate. The FamInfo comes with JoinFamCompleteNtf
// or has to be requested.
struct JoinFamRes : ResponseBase {
    RECORD(JoinFamRes, ResponseBase)
    bool Immediately = false; // not after an approval
    int64_t FamSeq = 0;
};

struct FamEnterReq : RequestBase {
    RECORD(FamEnterReq, RequestBase)
};
// One answer serves players with and without a fam, so read IsJoined first. The part that does not
// apply is not marked in any other way: an unfilled FamInfo is just a default-made value.
struct FamEnterRes : ResponseBase {
    RECORD(FamEnterRes, ResponseBase)
    bool IsJoined = false;
    std::vector<Messages::FamInfo> RecommandFams;
    std::vector<Messages::FamInfo> FreeTypeFams; // that anyone may join
    std::vector<int64_t> JoinRequestFams;        // that the player has asked to join
    Messages::FamInfo FamInfo;
    std::vector<FamUserInfo> FamUserInfos;
    std::vector<UserSimple> WaitUsers;
    bool IsOpenSeasonStore = false;
};

struct FamInfoReq : RequestBase {
    RECORD(FamInfoReq, RequestBase)
    int64_t FamSeq = 0;
};
struct FamInfoRes : ResponseBase {
    RECORD(FamInfoRes, ResponseBase)
    Messages::FamInfo FamInfo;
};

struct FamUserInfoReq : RequestBase {
    RECORD(FamUserInfoReq, RequestBase)
};
struct FamUserInfoRes : ResponseBase {
    RECORD(FamUserInfoRes, ResponseBase)
    std::vector<FamUserInfo> FamUsers;
};

struct FamRankingBoardSlotInfo : FamSimple {
    RECORD(FamRankingBoardSlotInfo, FamSimple)
    int Ranking = 0;
    int Level = 0;
    int DailyFp = 0;
    int WeeklyFp = 0;
    int CurrUser = 0;
    int MaxUser = 0;
};

struct FamRankingBoardReq : RequestBase {
    RECORD(FamRankingBoardReq, RequestBase)
};
struct FamRankingBoardRes : ResponseBase {
    RECORD(FamRankingBoardRes, ResponseBase)
    std::vector<FamRankingBoardSlotInfo> AllFamRankers;
};

// The two flags tell which values are meant, since an empty name or a zero join type can't say so.
// To change only the join type, set ChangeJoinType and leave ChangeFamName false; FamName then
// does not count.
struct ChangeFamSettingReq : RequestBase {
    RECORD(ChangeFamSettingReq, RequestBase)
    std::string FamName;
    SharedDefine_Fam::FamJoinType JoinType{};
    bool ChangeFamName = false;
    bool ChangeJoinType = false;
};
enum class ChangeFamSettingResult : int { Success, NoRight = 2, NameTaken = 4 };
struct ChangeFamSettingRes : ResponseBase {
    RECORD(ChangeFamSettingRes, ResponseBase)
    std::string FamName;
    SharedDefine_Fam::FamJoinType JoinType{};
    bool ChangeFamName = false;
    bool ChangeJoinType = false;
    MonetaryInfo ChageMonetary; // what is left of it
};

struct ChangeFamMarkReq : RequestBase {
    RECORD(ChangeFamMarkReq, RequestBase)
    Messages::FamMark FamMark;
};
struct ChangeFamMarkRes : ResponseBase {
    RECORD(ChangeFamMarkRes, ResponseBase)
    Messages::FamMark FamMark;
};

struct FamJoinWaitUserReq : RequestBase {
    RECORD(FamJoinWaitUserReq, RequestBase)
};
struct FamJoinWaitUserRes : ResponseBase {
    RECORD(FamJoinWaitUserRes, ResponseBase)
    std::vector<UserSimple> WaitUsers;
};

struct FamJoinAcceptReq : RequestBase {
    RECORD(FamJoinAcceptReq, RequestBase)
    int64_t UserSeq = 0;
};
// The values run 0 to 3 and then 5 and 6, as Full counts on from JoinTypeChanged. With the user
// number in the first two refusals, the receiver can find the entry in its waiting list that is
// out of date.
enum class FamJoinAcceptResult : int {
    Success,
    InOtherFam,
    NotWaiting, // these two carry the user as well
    NoRight,
    JoinTypeChanged = 5,
    Full
};
struct FamJoinAcceptRes : ResponseBase {
    RECORD(FamJoinAcceptRes, ResponseBase)
    int64_t UserSeq = 0;
    FamUserInfo AcceptUserInfo;
};

struct FamJoinRejectReq : RequestBase {
    RECORD(FamJoinRejectReq, RequestBase)
    int64_t UserSeq = 0;
};
struct FamJoinRejectRes : ResponseBase {
    RECORD(FamJoinRejectRes, ResponseBase)
    int64_t UserSeq = 0;
};

struct LeaveFamReq : RequestBase {
    RECORD(LeaveFamReq, RequestBase)
};
struct LeaveFamRes : ResponseBase {
    RECORD(LeaveFamRes, ResponseBase)
};

struct FamKickUserReq : RequestBase {
    RECORD(FamKickUserReq, RequestBase)
    int64_t KickUserSeq = 0;
};
enum class FamKickUserResult : int { Success, NotInFam = 2, NoRight }; // the first refusal carries the user as well
struct FamKickUserRes : ResponseBase {
    RECORD(FamKickUserRes, ResponseBase)
    int64_t KickUserSeq = 0;
};

struct ChangeFamPositionReq : RequestBase {
    RECORD(ChangeFamPositionReq, RequestBase)
    int64_t ChangeUserSeq = 0;
    SharedDefine_Fam::FamPosition ChangePosition{};
};
// NoRight is 3, counted on from NotInFam, so it moves if that number is changed.
enum class ChangeFamPositionResult : int {
    Success,
    NotInFam = 2, // carries the user as well
    NoRight,
    UserNotFound = 5,
    TooManySubMasters = 7
};
struct ChangeFamPositionRes : ResponseBase {
    RECORD(ChangeFamPositionRes, ResponseBase)
    int64_t ChangeUserSeq = 0;
    SharedDefine_Fam::FamPosition ChangePosition{};
};

struct CheckFamNameReq : RequestBase {
    RECORD(CheckFamNameReq, RequestBase)
    std::string FamName;
};
// A free name is not reserved by this check. Another player can take it before the fam is created,
// which is why CreateFamResult has a NameTaken too, there as 4 and here as 1.
enum class CheckFamNameResult : int { Success, NameTaken };
struct CheckFamNameRes : ResponseBase {
    RECORD(CheckFamNameRes, ResponseBase)
};

struct ChangeFamCommentReq : RequestBase {
    RECORD(ChangeFamCommentReq, RequestBase)
    std::string Comment;
};
struct ChangeFamCommentRes : ResponseBase {
    RECORD(ChangeFamCommentRes, ResponseBase)
    std::string Comment;
};

struct SearchFamReq : RequestBase {
    RECORD(SearchFamReq, RequestBase)
    std::string SearchFamName;
};
enum class SearchFamResult : int { Success, NotFound };
struct SearchFamRes : ResponseBase {
    RECORD(SearchFamRes, ResponseBase)
    FamInfo SearchFam;
};

struct FamStorageReq : RequestBase {
    RECORD(FamStorageReq, RequestBase)
};
struct FamStorageRes : ResponseBase {
    RECORD(FamStorageRes, ResponseBase)
    RefreshInventoryInfo RefreshInfo;
};

struct FamCoinTimeLineData {
    RECORD(FamCoinTimeLineData)
    SharedDefine_Fam::FamCoinTimeLineType TimeLineType{};
    SharedDefine_Fam::FamContentsType FamContentsType{};
    std::string Nick;
    int ItemQty = 0;
    int64_t TimeStampTick = 0;
};

struct FamCoinTimeLineReq : RequestBase {
    RECORD(FamCoinTimeLineReq, RequestBase)
    int64_t FamSeq = 0;
};
struct FamCoinTimeLineRes : ResponseBase {
    RECORD(FamCoinTimeLineRes, ResponseBase)
    std::vector<FamCoinTimeLineData> TimeLineContainer;
};

struct EnterFamBoardReq : RequestBase {
    RECORD(EnterFamBoardReq, RequestBase)
};
// The count is renewed by the answer to each written document. The answer to a deletion has none,
// so enter the board again to learn it.
struct EnterFamBoardRes : ResponseBase {
    RECORD(EnterFamBoardRes, ResponseBase)
    int RemainCount = 0; // how many more the player may write
};

struct FamDocData {
    RECORD(FamDocData)
    int64_t DocSeq = 0;
    UserSimple Author;
    std::string Content;
    bool IsAlarm = false; // the player follows it
};

struct GetFamDocRangeReq : RequestBase {
    RECORD(GetFamDocRangeReq, RequestBase)
    SharedDefine_Fam::FamBoardFilter FilterType{};
    int Page = 0;
    int Count = 0;
};
// HasNext tells whether to ask for another page. There is no total, and the page number is not
// repeated, so the caller has to remember it.
struct GetFamDocRangeRes : ResponseBase {
    RECORD(GetFamDocRangeRes, ResponseBase)
    std::vector<FamDocData> Documents;
    bool HasNext = false;
};

struct WriteFamDocumentReq : RequestBase {
    RECORD(WriteFamDocumentReq, RequestBase)
    std::string Content;
};
// First and Last are the bounds of a range, not two single cases. Codes 2 and 3 are refusals as
// well, so test for 1 to 4 instead of comparing with the two names.
enum class WriteFamDocumentResult : int { Success, First, Last = 4 }; // each has a text of its own
struct WriteFamDocumentRes : ResponseBase {
    RECORD(WriteFamDocumentRes, ResponseBase)
    int RemainCount = 0; // how many more the player may write
};

struct UpdateFamDocumentReq : RequestBase {
    RECORD(UpdateFamDocumentReq, RequestBase)
    int64_t DocSeq = 0;
    std::string Content;
};
struct UpdateFamDocumentRes : ResponseBase {
    RECORD(UpdateFamDocumentRes, ResponseBase)
    int64_t DocSeq = 0;
    std::string Content;
};

struct DeleteFamDocumentReq : RequestBase {
    RECORD(DeleteFamDocumentReq, RequestBase)
    int64_t DocSeq = 0;
};
struct DeleteFamDocumentRes : ResponseBase {
    RECORD(DeleteFamDocumentRes, ResponseBase)
    int64_t DocSeq = 0;
};

struct SearchFamDocumentReq : RequestBase {
    RECORD(SearchFamDocumentReq, RequestBase)
    std::string AvatarNick;
    int Page = 0;
    int Count = 0;
    SharedDefine_Fam::FamBoardFilter FilterType{};
};
struct SearchFamDocumentRes : ResponseBase {
    RECORD(SearchFamDocumentRes, ResponseBase)
    std::vector<FamDocData> Documents;
    bool HasNext = false;
};

// SetOnAlarm gives the wanted state, not a switch-over, so sending the same request twice asks for
// the same thing.
struct AlarmDocumentReq : RequestBase {
    RECORD(AlarmDocumentReq, RequestBase)
    int64_t DocSeq = 0;
    bool SetOnAlarm = false;
};
struct AlarmDocumentRes : ResponseBase {
    RECORD(AlarmDocumentRes, ResponseBase)
    int64_t DocSeq = 0;
    bool SetOnAlarm = false;
    SharedDefine_Fam::FamBoardAlarmType AlarmType{};
};

struct JoinFamCompleteNtf : NtfBase {
    RECORD(JoinFamCompleteNtf, NtfBase)
    Messages::FamInfo FamInfo;
};

struct FamKickOutNtf : NtfBase {
    RECORD(FamKickOutNtf, NtfBase)
};

// Names the fam and the user in full, because the receiver need not be the one whose position
// changed.
struct ChangeFamPositionNtf : NtfBase {
    RECORD(ChangeFamPositionNtf, NtfBase)
    int64_t FamSeq = 0;
    int64_t UserSeq = 0;
    std::string NickName;
    SharedDefine_Fam::FamPosition FamPosition{};
};

struct ChangeFamCommentNtf : NtfBase {
    RECORD(ChangeFamCommentNtf, NtfBase)
    std::string Comment;
};

// The flags work as in ChangeFamSettingReq: take over only the value whose flag is set. What is
// left of the money is sent in the answer alone.
struct ChangeFamSettingNtf : NtfBase {
    RECORD(ChangeFamSettingNtf, NtfBase)
    std::string FamName;
    SharedDefine_Fam::FamJoinType JoinType{};
    bool ChangeFamName = false;
    bool ChangeJoinType = false;
};

struct ChangeFamMarkNtf : NtfBase {
    RECORD(ChangeFamMarkNtf, NtfBase)
    Messages::FamMark FamMark;
};

struct FamNoticeNtf : NtfBase {
    RECORD(FamNoticeNtf, NtfBase)
    FamNotice NoticeInfo;
};

// Brings the fam, one member and the inventory together, so that the three can be updated in one
// step and do not disagree in between.
struct FamInventoryUpdateNtf : NtfBase {
    RECORD(FamInventoryUpdateNtf, NtfBase)
    Messages::FamInfo FamInfo;
    Messages::FamUserInfo FamUserInfo;
    RefreshInventoryInfo RefreshInfo;
};

} // namespace Messages
