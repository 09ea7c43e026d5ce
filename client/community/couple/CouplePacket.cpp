#include "client/community/couple/CouplePacket.h"

#include "client/app/language/LanguageUtility.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/player/PlayerInfo.h"
#include "client/ui/messages/SnackMessageUtility.h"

using namespace Messages;

CouplePacket::CouplePacket() : BasePacket(MAJOR::Couple) {
    Receive(&CouplePacket::RecvAddCoupleRequest);
    Receive(&CouplePacket::RecvNTFChangedCoupleConnection);
}

PendingRequest CouplePacket::RequestAddCoupleRequest(int64_t userSeq) {
    return RequestPacket(AddCoupleRequestReq{.UserSeq = userSeq});
}

void CouplePacket::RecvAddCoupleRequest(AddCoupleRequestResult result, const AddCoupleRequestRes& data) {
    using enum AddCoupleRequestResult;
    if (result != Success)
        return NetworkUtility::ShowRefusal(COUPLE_MINOR::AddCoupleRequest, result,
                                           {{HasCouple, "error_msg_couple_01"}, {IsTaken, "error_msg_couple_02"}});
    SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescriptionFormat(
        "msg_snack_couple_request_result_success", data.OtherUser.UserNick));
}

void CouplePacket::RecvNTFChangedCoupleConnection(const ChangedCoupleConnectionNtf& data) {
    NetDataManager::PlayerData().Couple.IsConnectCoupleUser = data.IsConnected;
}
