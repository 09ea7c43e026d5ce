/*
 * Leads a client to the servers: it gives the time, the versions and content address, and a place
 * in a server group. Joining and asking again both end in Queue, which either reports how many
 * wait or enters the group in the account and lists the servers.
 */
#include "protocol/Session.h"
#include "server/Answers.h"
#include "server/GameServers.h"

#include <charconv>

using namespace Messages;

static void Time(Caller& caller, const ServerTimeReq&, ServerTimeRes& answer) {
    answer.ServerTime = caller.Now().ticks;
}

static void GetServers(Caller& caller, const GetServerInfosReq&, GetServerInfosRes& answer) {
    answer.IsInvalidAppVersion = caller.World.Operation.IsClientTooOld;
    answer.MarketUrl = "http://127.0.0.1/shop";
    answer.BundleVersion = GameServers::ContentVersion;
    answer.BundleUrl = caller.Servers.ContentAddress();
}

// Auth and Api are given by address for HTTP, the other three by host and port for TCP.
static std::vector<ServiceServerInfo> Services(const GameServers& servers) {
    std::vector<ServiceServerInfo> services;
    for (NetServiceType type : {NetServiceType::Auth, NetServiceType::Api})
        services.push_back({.protocolType = ProtocolType::Http, .type = type, .host = servers.Address(type)});
    for (NetServiceType type : {NetServiceType::FrontEnd, NetServiceType::Mail, NetServiceType::Chatting})
        services.push_back(
            {.protocolType = ProtocolType::Tcp, .type = type, .host = "127.0.0.1", .port = servers.Port(type)});
    return services;
}

// Who isn't let in at once takes a ticket to that group and asks again; it is good for a minute.
template <class Answer> static void Queue(Caller& caller, int group, Answer& answer) {
    UserAccount& account = caller.Account();
    answer.WaitQueueTicket = std::to_string(group);
    answer.TicketExpireTicks = caller.Now().AddMinutes(1).ticks;
    answer.WaitCount = caller.World.Operation.WaitCount;
    // While people wait, the answer has a ticket and a count but no servers, and the account keeps
    // its group.
    if (answer.WaitCount > 0) return;
    account.ServerGroupId = group;
    answer.ServiceServers = Services(caller.Servers);
}

static void JoinWaitQueueTicket(Caller& caller, const JoinWaitQueueTicketReq& request, JoinWaitQueueTicketRes& answer) {
    const Operation& operation = caller.World.Operation;
    Require(request.AppGroupId >= 1 && request.AppGroupId <= operation.Groups, ResultCode::NotFound);
    Require(!operation.IsMaintenance || request.AppGroupId != 1, ResultCode::Fail); // the first is being repaired
    Queue(caller, request.AppGroupId, answer);
}

static void ValidateWaitQueueTicket(Caller& caller, const ValidateWaitQueueTicketReq& request,
                                    ValidateWaitQueueTicketRes& answer) {
    int group = 0;
    const std::string& ticket = request.WaitQueueTicket;
    // A ticket is the group as text: "2" gives 2. Text without a leading number leaves 0, which
    // the range test refuses.
    std::from_chars(ticket.data(), ticket.data() + ticket.size(), group);
    Require(group >= 1 && group <= caller.World.Operation.Groups, WaitQueueTicketResult::Unknown);
    int& waiting = caller.World.Operation.WaitCount;
    // Each valid question moves the queue on by one, before Queue reads it: 3 becomes 2 and he
    // still waits, 1 becomes 0 and he gets the servers.
    waiting = std::max(waiting - 1, 0);
    Queue(caller, group, answer);
    // Set by hand rather than with Require, because the filled answer has to go along with this
    // result.
    if (waiting > 0) caller.Result = ResultNumber(WaitQueueTicketResult::StillWaiting);
}

static const Answers answers(&Time, &GetServers, &JoinWaitQueueTicket, &ValidateWaitQueueTicket);
