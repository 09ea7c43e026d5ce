#pragma once

#include "protocol/PacketFrame.h"
#include "protocol/PacketHeaderTable.h"
#include "server/ContentServer.h"
#include "server/Realm.h"

// All servers that the game talks to, in one process on this machine. docs/servers.md says how they work.
class GameServers {
public:
    static constexpr int ContentVersion = 1;

    static std::string BuiltDownloads(); // the folder that the build has filled
    struct Settings {
        std::string worldFile;                        // keeps what lasts; without one it ends with the servers
        std::string contentFolder = BuiltDownloads(); // what the client can download
        bool isStepped = false;  // time only passes with PassTime: tests play faster than real time
        Outbox::Sender overhear; // for tests: hears every notice to a player, also to one without a connection
    };
    explicit GameServers(Settings settings);
    ~GameServers();

    std::string GateAddress() const { return Address(NetServiceType::Gate); } // the client hears of the others there
    void PassTime(float seconds) { _clock.Pass(seconds); }

    // Has them do what real servers do now and then. MESSAGE is the name of a message, such as Player.GetData:
    //
    //     refuse MESSAGE RESULT    delay MESSAGE SECONDS    drop MESSAGE    answer MESSAGE (as usual again)
    //     say MESSAGE JSON         answers as usual, but with these values; what isn't JSON is the whole answer
    //     set NAME VALUE           how they are run; World.h has the names
    //     notify MESSAGE RECORD    tells all players something: notify Common.NTFKick {"KickReason": 3}
    //     ping                     asks every client whether it is still there
    //     kick REASON              throws all players out; the reasons are those of KickReasonResult
    //     cut SERVER               ends all connections to a socket server, such as FrontEnd
    //     cut MESSAGE              breaks the connection off where it would answer
    //     as NICK MESSAGE RECORD   somebody sends a request: as Mina Player.FollowUser {"TargetUser": @me}
    //     skip TIME                moves their clock on, for good: 90s, 5m, 12h, 2d
    //     remember                 how the world is now; `go back` makes it so again, but for the time. Either may be
    //                              followed by a name, where there is more than one such moment
    //
    // `drop` and `say` also take a notice. In a RECORD, @Jun is the number of that user, @RoomOf(Jun) that of the dance
    // room where he is, and "me" the last one who connected. An error says what is wrong with the command, or that the
    // request of `as` was refused.
    void Tell(const std::string& command);
    static const PacketHeaderData& FindMessage(const std::string& name); // an error when there is none
    // For tests: does it on the servers' thread as one request of that user, and gives the result.
    int Act(int64_t userSeq, const std::function<void(Caller&)>& work);
    int CountHeldBack() const { return _heldBack; }   // web answers that are late or will never come
    int CountTroubled() const { return _troubled; }   // requests that met one of these troubles
    std::vector<std::string> TakeAsked();             // the messages of all requests since the last call, each once
    Traffic CountTraffic() const { return _traffic; } // on the sockets; a request counts once it is dealt with

    ServerClock& Clock() { return _clock; }
    int Port(NetServiceType service) const { return _ports.at(service); }
    std::string Address(NetServiceType service) const;
    std::string ContentAddress() const { return GateAddress(); } // so a second game needs only one address
    const std::string& DefaultKey() const { return _defaultKey; }
    bool IsConnected(int64_t userSeq, NetServiceType service) const; // on the servers' thread

private:
    using Peer = LocalServer::Peer;
    struct Connection {
        NetServiceType service;
        PacketKeys keys;
        std::string lastKey;
        int64_t userSeq = 0; // 0 before its first request
        Traffic traffic;
    };
    struct Trouble { // with one kind of message
        int result = 0;
        float delay = 0;
        bool isDropped = false, isCut = false;
        std::string says;

        bool IsAny() const { return !Succeeded(result) || delay != 0 || isDropped || isCut || !says.empty(); }
    };

    int ListenHttp(NetServiceType service, int port = 0); // 0: any that is free
    int ListenAtLastGate();
    int ListenTcp(NetServiceType service);
    std::optional<LocalServer::Answer> AnswerHttp(NetServiceType service, const LocalServer::Request& request);
    LocalServer::Answer AnswerDownload(const LocalServer::Request& request);
    void AnswerFrame(Peer peer, std::span<const uint8_t> bytes);
    Realm::Reply Answer(const PacketHeaderData* request, NetServiceType service, std::string_view body, int64_t userSeq,
                        const std::function<void(int64_t userSeq)>& identified = {});
    // Now, later or never.
    void Deliver(int64_t userSeq, const PacketHeaderData* request, Peer peer, std::function<void()> send);
    void EndConnection(Peer peer);
    void Notify(int64_t userSeq, const AnyValue& notice);
    void Send(Peer peer, const AnyValue& notice);
    void Send(Peer peer, const PacketFrame& frame);
    void PublishTraffic();

    void Do(const std::string& command);
    void Set(const std::string& name, const std::string& value);
    void SetTrouble(const std::string& name, const Trouble& trouble);
    void NotifyAll(const std::string& message, const std::string& record);
    void SendAs(const std::string& nick, const std::string& message, const std::string& record);
    void Skip(const std::string& time);
    const UserAccount& FindUser(const std::string& nick) const;
    int FindRoomOf(const std::string& nick) const;
    AnyValue ReadRecord(const PacketHeaderData& message, const std::string& record) const;
    void KeepPinging();
    void Ping();
    void Kick(KickReasonResult reason);
    void Cut(NetServiceType service);
    void Cut(Peer peer);

    const std::string _defaultKey;
    const ContentServer _content;
    std::map<NetServiceType, int> _ports;
    std::atomic<int> _heldBack = 0, _troubled = 0;
    std::atomic<Traffic> _traffic;

    // The servers' thread's own.
    std::map<Peer, Connection> _connections;
    std::map<int, Trouble> _troubles; // by message
    std::vector<std::string> _asked;
    int64_t _lastConnected = 0;
    ServerClock _clock;
    Outbox _outbox;
    Realm _realm;

    LocalServer _server; // ends before what it uses
};
