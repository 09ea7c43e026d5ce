/*
 * Plays the server for a request: the request goes to NetPacketChecker as after a real send, and a
 * delayed task hands the same checker the prepared response.
 */
#include "client/net/AutoPacketUtility.h"

#include "client/net/NetPacketChecker.h"
#include "engine/core/Json.h"
#include "engine/task/TaskRunner.h"
#include "protocol/PacketHeaderTable.h"

// Takes the body by value, because it is read after the wait, when the caller's string is gone.
static Task<> AnswerLater(PacketHeader header, std::string body) {
    NetPacketChecker& checker = NetPacketChecker::Instance();
    const int session = checker.Session();
    co_await Wait::Seconds(0.5f);
    NetResponseData data{.Header = header};
    data.ReadBody(body);
    if (session == checker.Session()) checker.RecvPacket(data); // or it would reach the next account
}

PendingRequest AutoPacketUtility::Answer(const TypeInfo& request, const TypeInfo& responseType, const void* response,
                                         bool useLoading) {
    const PacketHeaderData* packet = PacketHeaderTable::GetHeaderData(request);
    if (!packet) return PendingRequest::NotSent();
    // Written to JSON before the wait, since the response belongs to the caller and may not
    // outlive this call.
    StartGlobalTask(AnswerLater(packet->Header, Json::Write(responseType, response)));
    return NetPacketChecker::Instance().SendPacket(packet->ServiceType, packet->Protocol(), packet->Header,
                                                   {.useLoading = useLoading});
}
