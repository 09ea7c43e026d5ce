/*
 * Lists the fields of the couple messages and ties the requests and notices to the service that
 * handles them. The DESCRIBE lines name each message of Couple.h with its own fields. The table
 * below then gives a message its minor number, its type and a service, and for the Api service a
 * path as well. A new message needs its struct in the header and a DESCRIBE line here, and a
 * request or notice also a row in the table.
 */
#include "protocol/Couple.h"

#include "protocol/PacketHeaderTable.h"

namespace Messages {

// Only the fields a type adds are listed; UserCoupleRequestInfo names RemainTicks and not what it
// has from UserSimple. A type with no fields of its own is listed by its name alone. When a field
// is added to a struct or renamed there, its line here has to follow.
DESCRIBE(UserCoupleRequestInfo, RemainTicks)
DESCRIBE(GetCoupleInitInfoReq)
DESCRIBE(GetCoupleInitInfoRes, HasCoupleData, CoupleInfo, MaleInfo, FemaleInfo, Requests)
DESCRIBE(CoupleDetailInfoReq, CoupleSeq)
DESCRIBE(CoupleDetailInfoRes, CoupleInfo, MaleInfo, FemaleInfo)
DESCRIBE(CoupleRequestListReq)
DESCRIBE(CoupleRequestListRes, Requests)
DESCRIBE(AddCoupleRequestReq, UserSeq)
DESCRIBE(AddCoupleRequestRes, UserSeq, OtherUser)
DESCRIBE(AddCoupleRequestNtf, UserSeq, OtherUser)
DESCRIBE(RejectCoupleRequestReq, UserSeq)
DESCRIBE(RejectCoupleRequestRes, RejectedUserNick)
DESCRIBE(RejectCoupleRequestNtf, RejectedUserNick)
DESCRIBE(AcceptCoupleRequestReq, UserSeq)
DESCRIBE(AcceptCoupleRequestRes, CoupleInfo, MaleInfo, FemaleInfo)
DESCRIBE(AcceptCoupleRequestNtf, CoupleInfo, MaleInfo, FemaleInfo)
DESCRIBE(AcceptCoupleRequestInRoomReq, UserSeq)
DESCRIBE(AcceptCoupleRequestInRoomRes, CoupleInfo, MaleInfo, FemaleInfo)
DESCRIBE(AcceptCoupleRequestInRoomNtf, CoupleInfo, MaleInfo, FemaleInfo)
DESCRIBE(RemoveCoupleRequestReq, UserSeq)
DESCRIBE(RemoveCoupleRequestRes, OtherUserSeq)
DESCRIBE(DeleteCoupleReq, CoupleSeq)
DESCRIBE(DeleteCoupleRes, CoupleSeq)
DESCRIBE(DeleteCoupleNtf, CoupleSeq)
DESCRIBE(VerifyCoupleNickNameReq, CoupleSeq, CoupleNick)
DESCRIBE(VerifyCoupleNickNameRes)
DESCRIBE(UpdateCoupleNickNameReq, CoupleSeq, CoupleNick)
DESCRIBE(UpdateCoupleNickNameRes, CoupleNick, ItemInfo)
DESCRIBE(ChangedCoupleNickNtf, CoupleSeq, CoupleNick)
DESCRIBE(UpdateCoupleCommentsReq, CoupleSeq, CoupleComments)
DESCRIBE(UpdateCoupleCommentsRes, CoupleComments)
DESCRIBE(ChangedCoupleCommentsNtf, CoupleSeq, CoupleComments)
DESCRIBE(ChangedCoupleConnectionNtf, CoupleSeq, IsConnected)

using enum NetServiceType;
// Answers have no rows: only the Req and Ntf types appear. The nine Api rows carry a path, the
// Battle, FrontEnd and None rows do not. Accepting a request has two pairs of rows: the plain
// request goes to Api and its notice is under FrontEnd, while the pair for use in a room is under
// Battle. Nothing else here names the table, so its work is done when it is constructed; it must
// not be removed as an idle variable.
static const MessageList messages{
    {COUPLE_MINOR::GetInitCoupleData, GetCoupleInitInfoReq::StaticType, Api, "/api/couple/info"},
    {COUPLE_MINOR::DetailInfo, CoupleDetailInfoReq::StaticType, Api, "/api/couple/detail-info"},
    {COUPLE_MINOR::CoupleRequestList, CoupleRequestListReq::StaticType, Api, "/api/couple/request-list"},
    {COUPLE_MINOR::AddCoupleRequest, AddCoupleRequestReq::StaticType, Battle},
    {COUPLE_MINOR::NTFAddCoupleRequest, AddCoupleRequestNtf::StaticType, None},
    {COUPLE_MINOR::RejectCoupleRequest, RejectCoupleRequestReq::StaticType, Battle},
    {COUPLE_MINOR::NTFRejectCoupleRequest, RejectCoupleRequestNtf::StaticType, Battle},
    {COUPLE_MINOR::AcceptCoupleRequest, AcceptCoupleRequestReq::StaticType, Api, "/api/couple/accept-request"},
    {COUPLE_MINOR::NTFAcceptCoupleRequest, AcceptCoupleRequestNtf::StaticType, FrontEnd},
    {COUPLE_MINOR::AcceptCoupleRequestInRoom, AcceptCoupleRequestInRoomReq::StaticType, Battle},
    {COUPLE_MINOR::NTFAcceptCoupleRequestInRoom, AcceptCoupleRequestInRoomNtf::StaticType, Battle},
    {COUPLE_MINOR::RemoveCoupleRequest, RemoveCoupleRequestReq::StaticType, Api, "/api/couple/remove-request"},
    {COUPLE_MINOR::DeleteCouple, DeleteCoupleReq::StaticType, Api, "/api/couple/delete"},
    {COUPLE_MINOR::NTFDeleteCouple, DeleteCoupleNtf::StaticType, FrontEnd},
    {COUPLE_MINOR::VerifyCoupleNickName, VerifyCoupleNickNameReq::StaticType, Api, "/api/couple/verify-nick"},
    {COUPLE_MINOR::UpdateCoupleNickName, UpdateCoupleNickNameReq::StaticType, Api, "/api/couple/update-nick"},
    {COUPLE_MINOR::NTFChangedCoupleNick, ChangedCoupleNickNtf::StaticType, FrontEnd},
    {COUPLE_MINOR::UpdateCoupleComments, UpdateCoupleCommentsReq::StaticType, Api, "/api/couple/update-comments"},
    {COUPLE_MINOR::NTFChangedCoupleComments, ChangedCoupleCommentsNtf::StaticType, FrontEnd},
    {COUPLE_MINOR::NTFChangedCoupleConnection, ChangedCoupleConnectionNtf::StaticType, FrontEnd},
};

} // namespace Messages
