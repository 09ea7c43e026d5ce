/*
 * Declares the messages by which two players become a couple, name and describe it, and part
 * again. An action has a request and an answer, and several also have a notice, told apart by the
 * bases RequestBase, ResponseBase and NtfBase. The structs hold data only; Couple.cpp lists their
 * fields and assigns the requests and notices to services. Players are identified by UserSeq until
 * a couple exists, and the couple by CoupleSeq from then on.
 */
#pragma once

#include "protocol/Message.h"
#include "protocol/Models.h"

namespace Messages {

struct UserCoupleRequestInfo : UserSimple {
    // RECORD names the type and its base a second time, so a change of the base has to be made in
    // both places.
    RECORD(UserCoupleRequestInfo, UserSimple)
    int64_t RemainTicks = 0; // for as long as the request stands
};

struct GetCoupleInitInfoReq : RequestBase {
    RECORD(GetCoupleInitInfoReq, RequestBase)
};
// The whole state in one answer: the couple with both partners, and the list of requests.
// HasCoupleData starts as false, so an answer that was never filled in does not claim a couple.
struct GetCoupleInitInfoRes : ResponseBase {
    RECORD(GetCoupleInitInfoRes, ResponseBase)
    bool HasCoupleData = false;
    // The field has the same name as its type. Without the namespace in front, the name would
    // change its meaning inside the struct, which compilers may refuse.
    Messages::CoupleInfo CoupleInfo;
    UserCoupleInfo MaleInfo;
    UserCoupleInfo FemaleInfo;
    std::vector<UserCoupleRequestInfo> Requests;
};

struct CoupleDetailInfoReq : RequestBase {
    RECORD(CoupleDetailInfoReq, RequestBase)
    int64_t CoupleSeq = 0;
};
// The same three parts about the couple as in GetCoupleInitInfoRes, but asked for by CoupleSeq and
// without the flag and the requests.
struct CoupleDetailInfoRes : ResponseBase {
    RECORD(CoupleDetailInfoRes, ResponseBase)
    Messages::CoupleInfo CoupleInfo;
    UserCoupleInfo MaleInfo;
    UserCoupleInfo FemaleInfo;
};

struct CoupleRequestListReq : RequestBase {
    RECORD(CoupleRequestListReq, RequestBase)
};
struct CoupleRequestListRes : ResponseBase {
    RECORD(CoupleRequestListRes, ResponseBase)
    std::vector<UserCoupleRequestInfo> Requests;
};

// The numbers follow from the order: Success is 0, HasCouple 1 and IsTaken 2. A value put in
// between would shift those behind it.
enum class AddCoupleRequestResult : int { Success, HasCouple, IsTaken }; // the player, or whom he asks
struct AddCoupleRequestReq : RequestBase {
    RECORD(AddCoupleRequestReq, RequestBase)
    int64_t UserSeq = 0;
};
// Carries the other player as a full UserCoupleRequestInfo, the type used in the lists of
// requests, so it brings its own RemainTicks.
struct AddCoupleRequestRes : ResponseBase {
    RECORD(AddCoupleRequestRes, ResponseBase)
    int64_t UserSeq = 0;
    UserCoupleRequestInfo OtherUser;
};
// The same fields as the answer, but derived from NtfBase; the two are separate types and each has
// its own DESCRIBE line.
struct AddCoupleRequestNtf : NtfBase {
    RECORD(AddCoupleRequestNtf, NtfBase)
    int64_t UserSeq = 0;
    UserCoupleRequestInfo OtherUser;
};

struct RejectCoupleRequestReq : RequestBase {
    RECORD(RejectCoupleRequestReq, RequestBase)
    int64_t UserSeq = 0;
};
// The request names the player by number, while the answer and the notice give only a nickname.
// Whoever needs the number must keep it from the request.
struct RejectCoupleRequestRes : ResponseBase {
    RECORD(RejectCoupleRequestRes, ResponseBase)
    std::string RejectedUserNick;
};
struct RejectCoupleRequestNtf : NtfBase {
    RECORD(RejectCoupleRequestNtf, NtfBase)
    std::string RejectedUserNick;
};

struct AcceptCoupleRequestReq : RequestBase {
    RECORD(AcceptCoupleRequestReq, RequestBase)
    int64_t UserSeq = 0;
};
// The answer and the notice both bring the couple and its two partners complete, so the receiver
// needs no further CoupleDetailInfoReq to learn them.
struct AcceptCoupleRequestRes : ResponseBase {
    RECORD(AcceptCoupleRequestRes, ResponseBase)
    Messages::CoupleInfo CoupleInfo;
    UserCoupleInfo MaleInfo;
    UserCoupleInfo FemaleInfo;
};
struct AcceptCoupleRequestNtf : NtfBase {
    RECORD(AcceptCoupleRequestNtf, NtfBase)
    Messages::CoupleInfo CoupleInfo;
    UserCoupleInfo MaleInfo;
    UserCoupleInfo FemaleInfo;
};

// Has the same field as AcceptCoupleRequestReq but is a type of its own, because the table in
// Couple.cpp sends this one to Battle and the other to Api.
struct AcceptCoupleRequestInRoomReq : RequestBase {
    RECORD(AcceptCoupleRequestInRoomReq, RequestBase)
    int64_t UserSeq = 0;
};
struct AcceptCoupleRequestInRoomRes : ResponseBase {
    RECORD(AcceptCoupleRequestInRoomRes, ResponseBase)
    Messages::CoupleInfo CoupleInfo;
    UserCoupleInfo MaleInfo;
    UserCoupleInfo FemaleInfo;
};
struct AcceptCoupleRequestInRoomNtf : NtfBase {
    RECORD(AcceptCoupleRequestInRoomNtf, NtfBase)
    Messages::CoupleInfo CoupleInfo;
    UserCoupleInfo MaleInfo;
    UserCoupleInfo FemaleInfo;
};

struct RemoveCoupleRequestReq : RequestBase {
    RECORD(RemoveCoupleRequestReq, RequestBase)
    int64_t UserSeq = 0;
};
// The number comes back as OtherUserSeq, although the request calls its field UserSeq.
struct RemoveCoupleRequestRes : ResponseBase {
    RECORD(RemoveCoupleRequestRes, ResponseBase)
    int64_t OtherUserSeq = 0;
};

struct DeleteCoupleReq : RequestBase {
    RECORD(DeleteCoupleReq, RequestBase)
    int64_t CoupleSeq = 0;
};
struct DeleteCoupleRes : ResponseBase {
    RECORD(DeleteCoupleRes, ResponseBase)
    int64_t CoupleSeq = 0;
};
// Only the number of the couple is given, so a receiver has to compare it with the couples it
// knows.
struct DeleteCoupleNtf : NtfBase {
    RECORD(DeleteCoupleNtf, NtfBase)
    int64_t CoupleSeq = 0;
};

struct VerifyCoupleNickNameReq : RequestBase {
    RECORD(VerifyCoupleNickNameReq, RequestBase)
    int64_t CoupleSeq = 0;
    std::string CoupleNick;
};
// Adds nothing to ResponseBase, so whatever the check found must be told by the base.
struct VerifyCoupleNickNameRes : ResponseBase {
    RECORD(VerifyCoupleNickNameRes, ResponseBase)
};

struct UpdateCoupleNickNameReq : RequestBase {
    RECORD(UpdateCoupleNickNameReq, RequestBase)
    int64_t CoupleSeq = 0;
    std::string CoupleNick;
};
// Unlike the answer about the comments, this one also has an ItemInfo beside the new name.
struct UpdateCoupleNickNameRes : ResponseBase {
    RECORD(UpdateCoupleNickNameRes, ResponseBase)
    std::string CoupleNick;
    Messages::ItemInfo ItemInfo; // what the change has used up
};

struct ChangedCoupleNickNtf : NtfBase {
    RECORD(ChangedCoupleNickNtf, NtfBase)
    int64_t CoupleSeq = 0;
    std::string CoupleNick;
};

struct UpdateCoupleCommentsReq : RequestBase {
    RECORD(UpdateCoupleCommentsReq, RequestBase)
    int64_t CoupleSeq = 0;
    std::string CoupleComments;
};
struct UpdateCoupleCommentsRes : ResponseBase {
    RECORD(UpdateCoupleCommentsRes, ResponseBase)
    std::string CoupleComments;
};

struct ChangedCoupleCommentsNtf : NtfBase {
    RECORD(ChangedCoupleCommentsNtf, NtfBase)
    int64_t CoupleSeq = 0;
    std::string CoupleComments;
};

// IsConnected starts as false, so a notice that was not filled in reads as a lost connection.
struct ChangedCoupleConnectionNtf : NtfBase {
    RECORD(ChangedCoupleConnectionNtf, NtfBase)
    int64_t CoupleSeq = 0;
    bool IsConnected = false;
};

} // namespace Messages
