/*
 * Pairs what the client can ask about fams with the handlers for what comes back. A caller gets
 * the object through PacketManager::GetPacketProc and calls a Request method, which returns a
 * PendingRequest; the answer has its own Recv method with the same ending, often with a result
 * beside the data. The RecvNTF handlers have no request of their own. Since the handlers are
 * private and no friend is declared, they can be named only from within the class, so a new
 * message needs its handler tied in there.
 */
#pragma once

#include "client/net/BasePacket.h"
#include "protocol/Fam.h"

// The player's fam, fams to join, and the fam's board, rank, storage and coins.
class FamPacket : public BasePacket {
public:
    using FamJoinType = SharedDefine_Fam::FamJoinType;

    FamPacket();

    // To find one, to join or to found one
    PendingRequest RequestRecommandList();
    // FamJoinType settles how others get in: FamUtility words Free as joining at once and Approval
    // as joining once accepted.
    PendingRequest RequestCreateFam(const std::string& famName, FamJoinType joinType);
    // Wants the join type beside the number, so a caller needs more of the fam's data at hand than
    // its FamSeq.
    PendingRequest RequestJoinFam(int64_t famSeq, FamJoinType joinType);
    PendingRequest RequestFamEnter(); // all that the scene shows
    PendingRequest RequestFamInfo(int64_t famSeq);
    PendingRequest RequestCheckFamName(const std::string& famName);
    PendingRequest RequestSearchFam(std::string famName);

    // The player's own
    PendingRequest RequestFamUserInfo();
    PendingRequest RequestFamRankingBoard();
    PendingRequest RequestChangeFamSetting(const std::string& famName, FamJoinType joinType); // what has changed of it
    PendingRequest RequestChangeFamComment(const std::string& famMessage);
    PendingRequest RequestFamJoinWaitUser();
    PendingRequest RequestFamJoinAccept(int64_t userSeq);
    PendingRequest RequestFamJoinReject(int64_t userSeq);
    PendingRequest RequestLeaveFam();
    PendingRequest RequestKickUser(int64_t userSeq);
    // FamUtility::CheckPermission grants MemberPosition to the Master alone, while MemberKick is
    // open from SubMaster upwards.
    PendingRequest RequestChangeFamPosition(int64_t userSeq, SharedDefine_Fam::FamPosition position);
    PendingRequest RequestFamStorage();
    PendingRequest RequestOpenFamCoinTimeLine();

    // Its board
    using FamBoardFilter = SharedDefine_Fam::FamBoardFilter;
    PendingRequest RequestEnterFamBoard();
    PendingRequest RequestGetFamDocRange(int page, int count, FamBoardFilter type);
    // The text is taken by value, so the caller's own string stays as it is, and a caller who is
    // done with it can move it in.
    PendingRequest RequestWriteFamDocument(std::string content);
    PendingRequest RequestUpdateFamDocument(int64_t docSeq, std::string content);
    PendingRequest RequestDeleteFamDocument(int64_t docSeq);
    PendingRequest RequestSearchFamDocument(std::string avaterNick, int page, int count, FamBoardFilter type);
    // True pins the post, false takes the pin off. The board item asks the player before a new pin
    // when one is already set; a caller that comes here directly skips that question.
    PendingRequest RequesetSetDocumentAlarm(int64_t docSeq, bool setOnAlarm);

    // Returns nothing, so unlike with the requests above the caller has no PendingRequest to
    // follow.
    void RefreshMembers(); // behind the player's back

private:
    void RecvRecommandList(const Messages::RecommandFamRes& data);
    void RecvCreateFam(Messages::CreateFamResult result, const Messages::CreateFamRes& data);
    void RecvJoinFam(Messages::JoinFamResult result, const Messages::JoinFamRes& data);
    void RecvFamEnter(const Messages::FamEnterRes& data);
    void RecvFamInfo(ResultCode result, const Messages::FamInfoRes& data);
    void RecvCheckFamName(Messages::CheckFamNameResult result, const Messages::CheckFamNameRes& data);
    void RecvSearchFam(Messages::SearchFamResult result, const Messages::SearchFamRes& data);

    void RecvFamUserInfo(const Messages::FamUserInfoRes& data);
    void RecvFamRankingBoard(const Messages::FamRankingBoardRes& data);
    void RecvChangeFamSetting(Messages::ChangeFamSettingResult result, const Messages::ChangeFamSettingRes& data);
    // FamRightResult is shared with the handlers of the waiting list and of a rejection, so a
    // change to its values touches all three.
    void RecvChangeFamComment(Messages::FamRightResult result, const Messages::ChangeFamCommentRes& data);
    void RecvFamJoinWaitUser(Messages::FamRightResult result, const Messages::FamJoinWaitUserRes& data);
    void RecvFamJoinAccept(Messages::FamJoinAcceptResult result, const Messages::FamJoinAcceptRes& data);
    void RecvFamJoinReject(Messages::FamRightResult result, const Messages::FamJoinRejectRes& data);
    void RecvLeaveFam(const Messages::LeaveFamRes& data);
    void RecvKickUser(Messages::FamKickUserResult result, const Messages::FamKickUserRes& data);
    void RecvChangeFamPosition(Messages::ChangeFamPositionResult result, const Messages::ChangeFamPositionRes& data);
    void RecvFamStorage(Messages::FamMemberResult result, const Messages::FamStorageRes& data);
    void RecvOpenFamCoinTimeLine(Messages::FamMemberResult result, const Messages::FamCoinTimeLineRes& data);

    // The result is a plain int here and in RecvSearchFamDocument, so the compiler can't tell when
    // it is compared with the wrong set of codes.
    void RecvEnterFamBoard(int result, const Messages::EnterFamBoardRes& data);
    void RecvGetFamDocRange(const Messages::GetFamDocRangeRes& data);
    void RecvWriteFamDocument(Messages::WriteFamDocumentResult result, const Messages::WriteFamDocumentRes& data);
    void RecvUpdateFamDocument(const Messages::UpdateFamDocumentRes& data);
    void RecvDeleteFamDocument(const Messages::DeleteFamDocumentRes& data);
    void RecvSearchFamDocument(int result, const Messages::SearchFamDocumentRes& data);
    void RecvSetDocumentAlarm(const Messages::AlarmDocumentRes& data);

    void RecvNTFJoinFamComplete(const Messages::JoinFamCompleteNtf& data);
    void RecvNTFFamKickOut(const Messages::FamKickOutNtf& data);
    // Position, comment and setting each have both an answer handler and a notice handler. Whoever
    // changes how one of them is taken over should look at both.
    void RecvNTFChangeFamPosition(const Messages::ChangeFamPositionNtf& data);
    void RecvNTFChangeFamComment(const Messages::ChangeFamCommentNtf& data);
    void RecvNTFChangeFamSetting(const Messages::ChangeFamSettingNtf& data);
    void RecvNTFFamNotice(const Messages::FamNoticeNtf& data);
    void RecvNTFUpdateFamInventory(const Messages::FamInventoryUpdateNtf& data);
};
