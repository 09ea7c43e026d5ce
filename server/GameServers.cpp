#include "server/GameServers.h"

#include "engine/content/Files.h"
#include "engine/core/Json.h"
#include "protocol/EncryptProvider.h"
#include "protocol/Session.h"
#include "server/Answers.h"

#include <iostream>
#include <sstream>

using enum NetServiceType;

constexpr float PingInterval = 30, SaveInterval = 2; // seconds
constexpr float PatienceOfClients = 62;              // nobody waits for an answer any longer

// A damaged world is kept beside the new one.
static World LoadWorld(const std::string& file) {
    std::optional<std::string> saved = Files::Read(file);
    try {
        return saved ? Json::Read<World>(*saved) : World();
    } catch (const Json::Error& error) {
        Files::Write(file + ".damaged", *saved);
        std::cerr << "The local servers begin anew, since " << file << " is damaged: " << error.what() << "\n";
        return {};
    }
}

GameServers::GameServers(Settings settings)
    : _settings(std::move(settings)),
      _defaultKey(EncryptProvider::CreateKey()),
      _content(_settings.contentFolder),
      _world(LoadWorld(_settings.worldFile)),
      _clock(_server, _settings.isStepped) {
    for (NetServiceType service : {Gate, Auth, Api}) _ports[service] = ListenHttp(service);
    for (NetServiceType service : {Mail, FrontEnd, Battle, Chatting, Sponsorship, Pve})
        _ports[service] = ListenTcp(service);
    _ports[None] = _server.ListenHttp([this](const LocalServer::Request& request) {
        return _world.Operation.IsContentGone ? LocalServer::Answer{.status = 503} : _content.Answer(request);
    });
    _server.Post([this] { KeepPinging(); });
}

GameServers::~GameServers() {
    Errors::Guard("the local servers", [this] { _server.Run([this] { SaveWorld(); }); });
}

std::string GameServers::Address(NetServiceType service) const {
    return "http://127.0.0.1:" + std::to_string(Port(service)) + "/";
}

int GameServers::ListenHttp(NetServiceType service) {
    return _server.ListenHttp(
        [this, service](const LocalServer::Request& request) { return AnswerHttp(service, request); });
}

int GameServers::ListenTcp(NetServiceType service) {
    LocalServer::PeerEvents events{
        .connected =
            [this, service](Peer peer) {
                _connections[peer] = {service, {_defaultKey, _defaultKey}};
            },
        .received = [this](Peer peer, std::span<const uint8_t> frame) { AnswerFrame(peer, frame); },
        .closed =
            [this](Peer peer) {
                _connections.erase(peer);
                _waiting.erase(peer);
                _heldBack = static_cast<int>(_waiting.size());
            }};
    return _server.ListenTcp(PacketFrame::Rule(), events);
}

std::optional<LocalServer::Answer> GameServers::AnswerHttp(NetServiceType service,
                                                           const LocalServer::Request& request) {
    const TypeInfo* type = PacketHeaderTable::GetReqType(request.path);
    if (!type) return LocalServer::Answer{.status = 404};
    const PacketHeaderData* packet = PacketHeaderTable::GetHeaderData(*type);

    Caller caller{*this, _world};
    constexpr std::string_view scheme = "Bearer ";
    std::string authorization = request.Header("Authorization");
    if (authorization.starts_with(scheme))
        if (UserAccount* account = _world.FindByToken(authorization.substr(scheme.size())))
            caller.UserSeq = account->UserSeq();

    LocalServer::Answer answer{.body = Answer(packet, service, request.body, caller)};
    answer.headers.push_back({"ret", std::to_string(caller.Result)});
    Deliver(request.peer, packet->Header, [this, peer = request.peer, answer] { _server.Reply(peer, answer); });
    return std::nullopt;
}

void GameServers::AnswerFrame(Peer peer, std::span<const uint8_t> bytes) {
    Connection& connection = _connections.at(peer);
    PacketFrame request = PacketFrame::Read(PacketKind::Request, bytes, connection.keys);
    const TypeInfo* type = PacketHeaderTable::GetReqType(request.Header);
    Caller caller{*this, _world, connection.userSeq};

    PacketFrame answer{.Kind = PacketKind::Response, .Header = request.Header, .RequestId = request.RequestId};
    answer.Body =
        Answer(type ? PacketHeaderTable::GetHeaderData(*type) : nullptr, connection.service, request.Body, caller);
    answer.Result = caller.Result;
    connection.userSeq = caller.UserSeq;
    Deliver(peer, request.Header, [this, peer, answer, newKey = caller.NewKey] {
        auto connection = _connections.find(peer);
        if (connection == _connections.end()) return;
        _server.Send(peer, answer.Write(connection->second.keys));
        if (!newKey.empty()) connection->second.keys.Session = newKey;
    });
}

static std::string Change(PacketHeader header, const std::string& answer, const std::string& says) {
    AnyValue record(*PacketHeaderTable::GetTotalResType(header));
    try {
        for (const std::string& text : {answer, says}) Json::Read(*record.Type(), text, record.Data());
        return Json::Write(*record.Type(), record.Data());
    } catch (const Json::Error&) {
        return says;
    }
}

std::string GameServers::Answer(const PacketHeaderData* request, NetServiceType service, std::string_view body,
                                Caller& caller) {
    bool isForThisServer = request && (request->ServiceType == service || request->ServiceType == None);
    auto trouble = request ? _troubles.find(request->Header.Key()) : _troubles.end();
    if (trouble != _troubles.end()) caller.Result = trouble->second.result;
    if (!isForThisServer) caller.Result = static_cast<int>(ResultCode::NotSupportedPacket);
    if (caller.Result != 0) return "";
    std::string answer = Answers::Give(request->DataType(), body, caller);
    if (trouble != _troubles.end() && !trouble->second.says.empty())
        answer = Change(request->Header, answer, trouble->second.says);
    if (!std::exchange(_isSaving, true)) _clock.After(SaveInterval, [this] { SaveWorld(); });
    return answer;
}

void GameServers::Deliver(Peer peer, PacketHeader header, std::function<void()> send) {
    auto trouble = _troubles.find(header.Key());
    Trouble now = trouble == _troubles.end() ? Trouble() : trouble->second;
    if (!now.isDropped && now.delay == 0) return send();
    _waiting.insert(peer);
    _heldBack = static_cast<int>(_waiting.size());
    _clock.After(now.isDropped ? PatienceOfClients : now.delay, [this, peer, now, send = std::move(send)] {
        auto place = _waiting.find(peer);
        if (place == _waiting.end()) return; // it has gone
        _waiting.erase(place);
        _heldBack = static_cast<int>(_waiting.size());
        if (!now.isDropped) send();
    });
}

void GameServers::Notify(int64_t userSeq, NetServiceType service, const TypeInfo& type, const void* notice) {
    PacketFrame frame{.Kind = PacketKind::Ntf,
                      .Header = PacketHeaderTable::GetHeaderData(type)->Header,
                      .Body = Json::Write(type, notice)};
    for (auto& [peer, connection] : _connections) {
        if (connection.userSeq != userSeq || connection.service != service) continue;
        _server.Send(peer, frame.Write(connection.keys));
        ++_notices;
    }
}

void GameServers::SaveWorld() {
    _isSaving = false;
    if (!_settings.worldFile.empty()) Files::Write(_settings.worldFile, Json::Write(_world));
}

void GameServers::Tell(const std::string& command) {
    _server.Run([&] { Do(command); });
}

void GameServers::Do(const std::string& command) {
    std::istringstream words(command);
    std::string verb, name;
    float number = 0;
    words >> verb;
    if (verb == "kick" && words >> number) return Kick(static_cast<int>(number));
    if (verb == "ping") return Ping();
    words >> name;
    if (std::string value; verb == "set" && words >> value) return Set(name, value);
    if (verb == "cut")
        if (std::optional<NetServiceType> service = ParseEnum<NetServiceType>(name)) return Cut(*service);
    if (std::string record; verb == "notify" && std::getline(words, record)) return NotifyAll(name, record);
    if (verb == "drop") return SetTrouble(name, {.isDropped = true});
    if (verb == "answer") return SetTrouble(name, {});
    if (std::string says; verb == "say" && std::getline(words, says)) return SetTrouble(name, {.says = says});
    if (verb == "refuse" && words >> number) return SetTrouble(name, {.result = static_cast<int>(number)});
    if (verb == "delay" && words >> number) return SetTrouble(name, {.delay = number});
    throw std::runtime_error("The servers don't know \"" + command + "\".");
}

void GameServers::Set(const std::string& name, const std::string& value) {
    const Member* member = Operation::StaticType().Find(name);
    if (!member || !ParseText(member->type(), value, member->In(&_world.Operation)))
        throw std::runtime_error("The servers can't set " + name + " to " + value + ".");
}

static const PacketHeaderData& FindMessage(const std::string& name) {
    for (const PacketHeaderData& packet : PacketHeaderTable::All())
        if (packet.Header.ToString() == name) return packet;
    throw std::runtime_error("There is no message " + name + ".");
}

void GameServers::SetTrouble(const std::string& message, const Trouble& trouble) {
    _troubles[FindMessage(message).Header.Key()] = trouble;
}

void GameServers::NotifyAll(const std::string& message, const std::string& record) {
    const PacketHeaderData& packet = FindMessage(message);
    AnyValue notice(packet.DataType());
    Json::Read(packet.DataType(), record, notice.Data());
    for (auto& [userSeq, account] : _world.Accounts)
        Notify(userSeq, packet.ServiceType == None ? FrontEnd : packet.ServiceType, packet.DataType(), notice.Data());
}

void GameServers::KeepPinging() {
    _clock.After(PingInterval, [this] {
        Ping();
        KeepPinging();
    });
}

void GameServers::Ping() {
    for (auto& [peer, connection] : _connections)
        if (connection.userSeq != 0)
            Notify(connection.userSeq, connection.service,
                   Messages::PingCheckNtf{.NetServiceType = static_cast<uint8_t>(connection.service)});
}

void GameServers::Kick(int reason) {
    for (auto& [userSeq, account] : _world.Accounts)
        Notify(userSeq, FrontEnd,
               Messages::KickNtf{.NetServiceType = static_cast<uint8_t>(FrontEnd), .KickReason = reason});
}

void GameServers::Cut(NetServiceType service) {
    for (auto& [peer, connection] : _connections)
        if (connection.service == service) {
            _server.Close(peer);
            ++_notices;
        }
}
