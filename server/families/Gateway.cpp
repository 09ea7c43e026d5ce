#include "client/net/messages/Session.h"
#include "server/Answers.h"
#include "server/GameServers.h"

using namespace Messages;

static void Time(Caller& caller, const ServerTimeReq&, ServerTimeRes& answer) {
    answer.ServerTime = caller.Servers.Clock().Now().ticks;
}

static void GetServers(Caller& caller, const GetServerInfosReq&, GetServerInfosRes& answer) {
    answer.BundleVersion = GameServers::ContentVersion;
    answer.BundleUrl = caller.Servers.ContentAddress();
}

// Nobody has to wait here.
static void JoinWaitQueueTicket(Caller& caller, const JoinWaitQueueTicketReq&, JoinWaitQueueTicketRes& answer) {
    caller.Account();
    answer.WaitQueueTicket = "no queue";
    answer.TicketExpireTicks = caller.Servers.Clock().Now().AddMinutes(1).ticks;
    for (NetServiceType type : {NetServiceType::Auth, NetServiceType::Api})
        answer.ServiceServers.push_back(
            {.protocolType = ProtocolType::Http, .type = type, .host = caller.Servers.Address(type)});
    for (NetServiceType type : {NetServiceType::FrontEnd, NetServiceType::Mail, NetServiceType::Chatting})
        answer.ServiceServers.push_back(
            {.protocolType = ProtocolType::Tcp, .type = type, .host = "127.0.0.1", .port = caller.Servers.Port(type)});
}

static const Answers answers(&Time, &GetServers, &JoinWaitQueueTicket);
