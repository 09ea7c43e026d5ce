/*
 * Runs the client's frames against the fixture's own servers and takes a test up to an open
 * front-end session. SetUp points the client at the gate and clears services and data, SignIn gets
 * a user number and passes the queue, and ConnectFrontEnd opens the session with that number.
 * Receive goes round the network and hands a packet straight to the checker.
 */
#include "tests/net/NetFixture.h"

#include "client/login/account/AccountPacket.h"
#include "client/login/servers/GatePacket.h"
#include "client/login/servers/ServerQueueNetData.h"
#include "client/login/session/FrontEndNetData.h"
#include "client/login/session/FrontEndPacket.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetPacketChecker.h"
#include "client/net/NetworkUtility.h"
#include "client/net/PacketManager.h"
#include "client/player/AccountInfoNetData.h"
#include "engine/app/Engine.h"
#include "protocol/Enums.h"

#include <thread>

void NetFixture::SetUp() {
    FrameFixture::SetUp();
    NetworkUtility::SetGateURI(servers.GateAddress());
    // Services and net data are reached through static calls and outlive the fixture, so what an
    // earlier test left must go first.
    NetworkUtility::ClearAllService();
    NetDataManager::Clear();
}

void NetFixture::TearDown() {
    FrameFixture::TearDown();
    NetworkUtility::ClearAllService();
}

bool NetFixture::Until(const std::function<bool()>& condition) {
    auto latest = std::chrono::steady_clock::now() + std::chrono::seconds(60);
    // A condition that already holds returns without a frame. Otherwise each turn sleeps a real
    // millisecond, which lets the servers work, and steps the engine by 0.001 s.
    while (!condition()) {
        if (std::chrono::steady_clock::now() > latest) return false;
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
        Engine::Step(0.001);
    }
    return true;
}

void NetFixture::SignIn() {
    AccountPacket& account = PacketManager::GetPacketProc<AccountPacket>();
    account.RequestGateAuth(Provider::Guest, "", LanguageType::Thai, "", BuildType::ThaiBuild);
    ASSERT_TRUE(Until([] { return NetDataManager::AccountInfoNetData().UserSeq != 0; }));
    PacketManager::GetPacketProc<GatePacket>().RequestJoinWaitQueueTicket(1);
    ASSERT_TRUE(Until([] { return NetDataManager::ServerQueueNetData().QueueComplete; }));
}

void NetFixture::ConnectFrontEnd() {
    NetDataManager::FrontEndNetData().RecvGateBundleVersion = GameServers::ContentVersion; // as the gate says
    // Success arrives as an empty text, so this must start filled, or the wait would end before
    // the callback has come.
    std::string error = "none yet";
    NetworkUtility::ConnectServiceAsync(
        NetServiceType::FrontEnd, ProtocolType::Tcp,
        INetService::ConnectCallback::WithoutOwner([&](bool, const std::string& text) { error = text; }));
    ASSERT_TRUE(Until([&] { return error.empty(); })) << error;
    // Listens before the request goes out, so that the answer can't be missed.
    PacketLog log({FRONTEND_MINOR::ConnectSession});
    PacketManager::GetPacketProc<FrontEndPacket>().RequestConnectSession(NetDataManager::AccountInfoNetData().UserSeq,
                                                                         LanguageType::Thai, OSType::Android, "1.0");
    std::string heard;
    ASSERT_TRUE(Until([&] { return !(heard = log.Take()).empty(); }));
    EXPECT_EQ(heard, "Frontend.ConnectSession 0");
}

void Receive(PacketHeader header, int result, std::string_view body) {
    NetResponseData data{.Header = header, .Result = result};
    ASSERT_TRUE(data.ReadBody(body));
    NetPacketChecker::Instance().RecvPacket(data);
}

PacketLog::PacketLog(std::vector<PacketHeader> wanted) : _wanted(std::move(wanted)) { AddPacketBaseCallback(); }
PacketLog::~PacketLog() { RemovePacketBaseCallback(); }
