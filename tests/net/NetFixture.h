#pragma once

#include "client/net/IPacketCallbackBase.h"
#include "protocol/Enums.h"
#include "server/GameServers.h"
#include "tests/app/FrameFixture.h"

// The client's frame with local game servers.
class NetFixture : public FrameFixture {
protected:
    void SetUp() override;
    void TearDown() override;

    // Lets frames pass, in real time, until it holds; false when it doesn't within a minute.
    static bool Until(const std::function<bool()>& condition);
    void SignIn();          // at the gate
    void ConnectFrontEnd(); // after the sign-in

    GameServers servers{{.isStepped = true}};
};

// As if a server had sent it.
void Receive(PacketHeader header, int result, std::string_view body);

// Notes what it hears of the servers.
class PacketLog : public Object, public IPacketCallbackBase {
public:
    explicit PacketLog(std::vector<PacketHeader> wanted);
    ~PacketLog() override;
    std::vector<PacketHeader> WantedPackets() const override { return _wanted; }
    void PacketResultCallback(PacketHeader header, int result) override {
        Add(header.ToString() + " " + std::to_string(result));
    }
    void PacketErrorCallback(PacketHeader header, const std::string& errorMsg) override {
        Add(header.ToString() + " " + errorMsg);
    }
    std::string Take() { return std::exchange(_text, ""); } // since the last time

private:
    void Add(const std::string& line) { _text += (_text.empty() ? "" : ", ") + line; }
    std::vector<PacketHeader> _wanted;
    std::string _text;
};
