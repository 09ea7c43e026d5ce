/*
 * Declares the couple requests that the client sends and the handlers for what comes back. A
 * Request method returns a PendingRequest, which a caller may await, as CoupleScene and the
 * proposal pop-up do, or drop, as the list of proposals does. The handlers with NTF in their names
 * take Ntf messages, for which there is no Request method here.
 */
#pragma once

#include "client/net/BasePacket.h"
#include "protocol/Couple.h"
#include "protocol/CoupleResults.h"

// Couples, from the proposal to the end.
class CouplePacket : public BasePacket {
public:
    CouplePacket();

    // CoupleScene awaits this before it draws, and draws even if it fails.
    PendingRequest RequestGetInitCoupleData();
    PendingRequest RequestDetailInfo(int64_t coupleSeq); // of any couple
    // CoupleSceneSoloUI sends this when a proposal is announced, and redraws its list once the
    // answer has come.
    PendingRequest RequestCoupleRequestList();

    // Proposals. One that isn't answered in the dance room waits in the player's couple scene.
    PendingRequest RequestAddCoupleRequest(int64_t userSeq);
    // In this and the next three, userSeq is the number of the one who proposed, not the player's
    // own. The pop-up rejects with this one, a row of the waiting list with
    // RequestRemoveCoupleRequest.
    PendingRequest RequestRejectCoupleRequest(int64_t userSeq);
    // Its result has a header of its own, so a listener that also wants the other way of accepting
    // must register for both.
    PendingRequest RequestAcceptCoupleRequestInRoom(int64_t userSeq);
    PendingRequest RequestAcceptCoupleRequest(int64_t userSeq);
    PendingRequest RequestRemoveCoupleRequest(int64_t userSeq);

    // The update below reports its own result, so a name that passed here still needs that result
    // looked at.
    PendingRequest RequestVerifyCoupleNickName(int64_t coupleSeq, const std::string& coupleNick);
    PendingRequest RequestUpdateCoupleNickName(int64_t coupleSeq, const std::string& coupleNick);
    PendingRequest RequestUpdateCoupleComments(int64_t coupleSeq, const std::string& coupleComment);
    PendingRequest RequestDeleteCouple(int64_t coupleSeq);

private:
    void RecvGetInitCoupleData(const Messages::GetCoupleInitInfoRes& data);
    void RecvDetailInfo(ResultCode result, const Messages::CoupleDetailInfoRes& data);
    void RecvCoupleRequestList(const Messages::CoupleRequestListRes& data);
    void RecvAddCoupleRequest(Messages::AddCoupleRequestResult result, const Messages::AddCoupleRequestRes& data);
    void RecvNTFAddCoupleRequest(const Messages::AddCoupleRequestNtf& data);
    // Empty because the pop-up awaits its rejection and changes its own texts.
    void RecvRejectCoupleRequest(const Messages::RejectCoupleRequestRes&) {}
    void RecvNTFRejectCoupleRequest(const Messages::RejectCoupleRequestNtf& data);
    void RecvAcceptCoupleRequest(Messages::AcceptCoupleRequestResult result,
                                 const Messages::AcceptCoupleRequestRes& data);
    void RecvNTFAcceptCoupleRequest(const Messages::AcceptCoupleRequestNtf& data);
    void RecvAcceptCoupleRequestInRoom(Messages::AcceptCoupleRequestResult result,
                                       const Messages::AcceptCoupleRequestInRoomRes& data);
    void RecvNTFAcceptCoupleRequestInRoom(const Messages::AcceptCoupleRequestInRoomNtf& data);
    void RecvRemoveCoupleRequest(const Messages::RemoveCoupleRequestRes& data);
    void RecvDeleteCouple(const Messages::DeleteCoupleRes& data);
    void RecvNTFDeleteCouple(const Messages::DeleteCoupleNtf& data);
    void RecvVerifyCoupleNickName(Messages::VerifyCoupleNickNameResult result,
                                  const Messages::VerifyCoupleNickNameRes& data);
    void RecvUpdateCoupleNickName(Messages::UpdateCoupleNickNameResult result,
                                  const Messages::UpdateCoupleNickNameRes& data);
    void RecvNTFChangedCoupleNick(const Messages::ChangedCoupleNickNtf& data);
    void RecvUpdateCoupleComments(const Messages::UpdateCoupleCommentsRes& data);
    void RecvNTFChangedCoupleComments(const Messages::ChangedCoupleCommentsNtf& data);
    void RecvNTFChangedCoupleConnection(const Messages::ChangedCoupleConnectionNtf& data);
};
