#pragma once

#include "engine/core/TypeOf.h"

// Answers a request without a server, half a second later and with success, so that a screen can be tried before its
// server exists:
//
//     AutoPacketUtility::Request(AccountLoginReq(), AccountLoginRes{.HasAvatar = true}, /*useLoading=*/true);
namespace AutoPacketUtility {

void Answer(const TypeInfo& request, const TypeInfo& responseType, const void* response, bool useLoading);

// Nothing happens for a record that is no request.
template <class Req, class Res> void Request(const Req&, const Res& response, bool useLoading) {
    Answer(TypeOf<Req>(), TypeOf<Res>(), &response, useLoading);
}

} // namespace AutoPacketUtility
