#pragma once

#include "client/net/PendingRequest.h"
#include "engine/core/TypeOf.h"

// Spare: no screen uses it yet.
// Answers a request without a server, half a second later and with success, so that a screen can be tried before its
// server exists:
//
//     AutoPacketUtility::Request(AccountLoginReq(), AccountLoginRes{.HasAvatar = true}, /*useLoading=*/true);
namespace AutoPacketUtility {

PendingRequest Answer(const TypeInfo& request, const TypeInfo& responseType, const void* response, bool useLoading);

// A record that is no request is not sent.
template <class Req, class Res> PendingRequest Request(const Req&, const Res& response, bool useLoading) {
    return Answer(TypeOf<Req>(), TypeOf<Res>(), &response, useLoading);
}

} // namespace AutoPacketUtility
