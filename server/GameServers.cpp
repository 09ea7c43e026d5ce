/*
 * Answers the game's requests over local HTTP and TCP ports and sends it notices, with a realm
 * behind them that does the actual work. A request is matched to its packet type, goes through
 * Answer to the realm, and its reply goes through Deliver, which may hold it back, drop it or cut
 * the connection, as the troubles kept for each message say. Notices go from the outbox through
 * Notify to the connections of their user. Act, Tell and TakeAsked enter through _server.Run, and
 * so do the start and the last save. The rest works on _connections, _troubles and _realm without
 * a lock and counts on running there or in a server callback.
 */
#include "server/GameServers.h"

#include "engine/content/Files.h"
#include "engine/core/Json.h"
#include "protocol/EncryptProvider.h"
#include "protocol/Session.h"
#include "server/GameRooms.h"
#include "server/Listeners.h"

#include <filesystem>
#include <sstream>

using enum NetServiceType;

namespace {

// Who has met these servers finds them at the same address after a restart.
struct LastGate {
    RECORD(LastGate)
    int Port = 0;
};
DESCRIBE(LastGate, Port)

} // namespace

constexpr float PingInterval = 30;      // seconds
constexpr float PatienceOfClients = 62; // nobody waits for an answer any longer
// 4000 days in seconds, 345,600,000; exactly that much may still be skipped.
constexpr double LongestSkip = 4000 * 86400.0;

// Looks for a "downloads" folder beside each content folder, in the order that Files gives them,
// and takes the first that exists. If there is none, the result is a path relative to the working
// directory, which need not exist.
std::string GameServers::BuiltDownloads() {
    for (const std::string& content : Files::ContentFolders())
        if (std::string folder = std::filesystem::path(content).parent_path() / "downloads"; Files::Exists(folder))
            return folder;
    return "downloads";
}

GameServers::GameServers(Settings settings)
    : _defaultKey(EncryptProvider::CreateKey()),
      _content(settings.contentFolder),
      _clock(_server, settings.isStepped),
      _outbox(_clock,
              [this, overhear = settings.overhear](int64_t userSeq, const AnyValue& notice) {
                  // The listener hears of a notice whether or not its user has a connection, since
                  // only Notify looks for one.
                  if (overhear) overhear(userSeq, notice);
                  Notify(userSeq, notice);
              }),
      _realm(*this, _clock, _outbox, {settings.worldFile, settings.contentFolder, settings.isStepped}) {
    // This reads and writes the realm's world, so it belongs in the body, where all members have
    // been made.
    _ports[Gate] = ListenAtLastGate();
    for (NetServiceType service : {Auth, Api}) _ports[service] = ListenHttp(service);
    for (NetServiceType service : {Mail, FrontEnd, Battle, Chatting, Sponsorship, Pve})
        _ports[service] = ListenTcp(service);
    // The realm and the first ping timer start only after the ports are filled in.
    _server.Run([this] {
        _realm.Start();
        KeepPinging();
    });
}

GameServers::~GameServers() {
    // An exception that leaves a destructor ends the program, hence the guard around the save.
    Errors::Guard("the local servers", [this] { _server.Run([this] { _realm.Save(); }); });
}

std::string GameServers::Address(NetServiceType service) const {
    return "http://127.0.0.1:" + std::to_string(Port(service)) + "/";
}

int GameServers::ListenHttp(NetServiceType service, int port) {
    return _server.ListenHttp(
        [this, service](const LocalServer::Request& request) { return AnswerHttp(service, request); }, port);
}

int GameServers::ListenAtLastGate() {
    // A reference into the world's own record: what is assigned below is the port that the next
    // start tries first. It is 0 in a new record.
    int& port = _realm.World.Common<LastGate>().Port;
    try {
        port = ListenHttp(Gate, port);
    } catch (const std::runtime_error&) { // another program has it by now
        // The failed attempt has left the old number in the record; this one replaces it.
        port = ListenHttp(Gate);
    }
    return port;
}

// A new connection has the default key in all its places, also as its last key, until a reply
// brings a new one. It belongs to no user before a request identifies him.
int GameServers::ListenTcp(NetServiceType service) {
    LocalServer::PeerEvents events{
        .connected = [this,
                      service](Peer peer) { _connections[peer] = {service, {_defaultKey, _defaultKey}, _defaultKey}; },
        .received = [this](Peer peer, std::span<const uint8_t> frame) { AnswerFrame(peer, frame); },
        .closed = [this](Peer peer) { EndConnection(peer); }};
    return _server.ListenTcp(PacketFrame::Rule(), events);
}

// A web page that the player has open could ask for anything, too, and its name may lead here. The game isn't a page.
static bool IsFromPage(const LocalServer::Request& request) {
    // The port is cut off: "localhost:5000" gives "localhost". Without a colon, find returns npos
    // and the whole header stays.
    const std::string host = request.Header("Host");
    const std::string name = host.substr(0, host.find(':'));
    return !request.Header("Origin").empty() || (name != "127.0.0.1" && name != "localhost");
}

std::optional<LocalServer::Answer> GameServers::AnswerHttp(NetServiceType service,
                                                           const LocalServer::Request& request) {
    if (IsFromPage(request)) return LocalServer::Answer{.status = 403};
    const TypeInfo* type = PacketHeaderTable::GetReqType(request.path);
    // Paths that name no request are files, but only at the gate; the other HTTP service knows
    // none.
    if (!type) return service == Gate ? AnswerDownload(request) : LocalServer::Answer{.status = 404};
    const PacketHeaderData* packet = PacketHeaderTable::GetHeaderData(*type);

    constexpr std::string_view scheme = "Bearer ";
    std::string authorization = request.Header("Authorization");
    // A missing or unknown token doesn't end the request: it goes on as user 0, and the realm
    // decides what he may have.
    const UserAccount* account =
        authorization.starts_with(scheme) ? _realm.World.FindByToken(authorization.substr(scheme.size())) : nullptr;
    int64_t userSeq = account ? account->UserSeq() : 0;

    // Each Asked needs its Answered for the same user. Deliver sees to that, even for an answer
    // that is dropped or cut.
    _outbox.Asked(userSeq);
    Realm::Reply reply = Answer(packet, service, request.body, userSeq);
    LocalServer::Answer answer{.headers = {{"ret", std::to_string(reply.result)}}, .body = reply.body};
    Deliver(userSeq, packet, request.peer, [this, peer = request.peer, answer] { _server.Reply(peer, answer); });
    // No answer yet: the function given to Deliver replies to the peer, perhaps much later. It
    // therefore holds copies of the peer and the answer, not the request.
    return std::nullopt;
}

LocalServer::Answer GameServers::AnswerDownload(const LocalServer::Request& request) {
    if (_realm.World.Operation.IsContentGone) return {.status = 503};
    std::optional<std::string> kept;
    // Listeners come first and may fill in the file's content; only if none has done so is the
    // content folder asked.
    _realm.Act(0, [&](Caller& caller) { caller.Announce(FileAsked{request.path, kept}); });
    return kept ? LocalServer::Answer{.body = std::move(*kept)} : _content.Answer(request);
}

// What has left the client before it heard of its new key comes with the last one. A wrong key may seem to fit, but
// what it gives is no record.
static PacketFrame ReadRequest(std::span<const uint8_t> bytes, const PacketKeys& keys, const std::string& lastKey) {
    // The present keys are tried first, then the last one. A frame counts as read only if its body
    // is empty or starts like a JSON object.
    for (const PacketKeys& known : {keys, PacketKeys{"", lastKey}}) {
        try {
            PacketFrame frame = PacketFrame::Read(PacketKind::Request, bytes, known);
            if (frame.Body.empty() || frame.Body.starts_with('{')) return frame;
        } catch (const std::runtime_error&) {
        }
    }
    // Neither has fitted, so it is read once more with the present keys, and the caller gets that
    // frame or its exception.
    return PacketFrame::Read(PacketKind::Request, bytes, keys);
}

void GameServers::AnswerFrame(Peer peer, std::span<const uint8_t> bytes) {
    Connection& connection = _connections.at(peer);
    const PacketFrame request = ReadRequest(bytes, connection.keys, connection.lastKey);
    const TypeInfo* type = PacketHeaderTable::GetReqType(request.Header);
    const PacketHeaderData* packet = type ? PacketHeaderTable::GetHeaderData(*type) : nullptr;

    _outbox.Asked(connection.userSeq);
    Realm::Reply reply = Answer(packet, connection.service, request.Body, connection.userSeq, [&](int64_t userSeq) {
        // The request was counted for whoever the connection belonged to before, mostly user 0. It
        // is closed for him and opened for the new user, because Deliver below reports the answer
        // for the new one. The old number must be used before it is overwritten.
        _outbox.Answered(connection.userSeq, ProtocolType::Tcp);
        _outbox.Asked(userSeq);
        connection.userSeq = _lastConnected = userSeq;
    });
    PacketFrame answer{PacketKind::Response, request.Header, request.RequestId, reply.result, reply.body};
    Deliver(connection.userSeq, packet, peer, [this, peer, answer, newKey = reply.newKey] {
        // Looked up again, as the connection may have ended while the answer was held back.
        auto connection = _connections.find(peer);
        if (connection == _connections.end()) return;
        Send(peer, answer);
        // Only after sending, since the client can read this answer only with the key it already
        // has. With K0 in use and K1 new, Session becomes K1 and lastKey K0, which ReadRequest
        // still accepts.
        if (!newKey.empty()) connection->second.lastKey = std::exchange(connection->second.keys.Session, newKey);
    });
    ++connection.traffic.toServer;
    PublishTraffic();
}

void GameServers::EndConnection(Peer peer) {
    // Taken out first, so that IsConnected sees only the others. Somebody who has already
    // connected again to the same service hasn't gone, and nothing is announced.
    Connection ended = _connections.extract(peer).mapped();
    if (ended.userSeq != 0 && !IsConnected(ended.userSeq, ended.service))
        _realm.Act(ended.userSeq, [&](Caller& caller) { caller.Announce(ConnectionEnded{ended.service}); });
    PublishTraffic();
}

bool GameServers::IsConnected(int64_t userSeq, NetServiceType service) const {
    return std::ranges::any_of(_connections, [&](const auto& connection) {
        return connection.second.userSeq == userSeq && connection.second.service == service;
    });
}

// Reads both texts into one record, first the real answer and then what it shall say, so the
// latter wins where both give a field. If either can't be read, the wanted text goes out just as
// it is.
static std::string Change(PacketHeader header, const std::string& answer, const std::string& says) {
    AnyValue record(*PacketHeaderTable::GetTotalResType(header));
    try {
        for (const std::string& text : {answer, says}) Json::Read(*record.Type(), text, record.Data());
        return Json::Write(*record.Type(), record.Data());
    } catch (const Json::Error&) {
        return says;
    }
}

Realm::Reply GameServers::Answer(const PacketHeaderData* request, NetServiceType service, std::string_view body,
                                 int64_t userSeq, const std::function<void(int64_t userSeq)>& identified) {
    // Packets whose service is None are accepted at each of the services.
    if (!request || (request->ServiceType != service && request->ServiceType != None))
        return {.result = ResultNumber(ResultCode::NotSupportedPacket)};
    // Each name is kept once, in the order of first asking, until TakeAsked fetches the list.
    // Messages that a trouble refuses are in it, too.
    if (std::string name = request->Header.ToString(); !std::ranges::count(_asked, name)) _asked.push_back(name);
    const Trouble& trouble = _troubles[request->Header.Key()];
    if (trouble.IsAny()) ++_troubled;
    // A refusal set by command comes before the realm, so the request changes nothing there.
    if (!Succeeded(trouble.result)) return {.result = trouble.result};
    Realm::Reply reply = _realm.Answer(userSeq, request->DataType(), body, identified);
    if (!trouble.says.empty()) reply.body = Change(request->Header, reply.body, trouble.says);
    return reply;
}

void GameServers::Deliver(int64_t userSeq, const PacketHeaderData* request, Peer peer, std::function<void()> send) {
    // A copy: an answer that is held back keeps the trouble it was asked under, even if a command
    // changes it meanwhile.
    const Trouble trouble = request ? _troubles[request->Header.Key()] : Trouble();
    const ProtocolType protocol = request ? request->Protocol() : ProtocolType::Tcp;
    auto deliver = [=, this, send = std::move(send)] {
        if (trouble.isCut)
            Cut(peer);
        else if (!trouble.isDropped)
            send();
        _outbox.Answered(userSeq, protocol);
    };
    // Without a delay this happens at once, also for a dropped answer: nothing is sent, but the
    // outbox hears that the request is done.
    if (trouble.delay == 0) deliver();
    // A delay of 5 holds the answer back for 5 seconds. A dropped one counts as held back for 62,
    // though nothing is sent at their end. An ordinary or cut answer has 0 and needs no timer.
    const float wait = trouble.isDropped ? PatienceOfClients : trouble.delay;
    if (wait == 0) return;
    // One call for both: as soon as an answer isn't held back any more, no time may pass before it arrives.
    const int heldBack = protocol == ProtocolType::Http ? 1 : 0;
    _clock.After(wait, [=, this] {
        _heldBack -= heldBack;
        if (trouble.delay != 0) deliver();
    });
    _heldBack += heldBack; // last, since time may go on from here
}

void GameServers::Notify(int64_t userSeq, const AnyValue& notice) {
    NetServiceType service = PacketHeaderTable::GetHeaderData(*notice.Type())->ServiceType;
    // Notices that name no service go over the FrontEnd connection. A user without a fitting
    // connection gets nothing, and nothing is kept for later here.
    if (service == None) service = FrontEnd;
    for (auto& [peer, connection] : _connections)
        if (connection.userSeq == userSeq && connection.service == service) Send(peer, notice);
}

void GameServers::Send(Peer peer, const AnyValue& notice) {
    PacketFrame frame{.Kind = PacketKind::Ntf,
                      .Header = PacketHeaderTable::GetHeaderData(*notice.Type())->Header,
                      .Body = Json::Write(*notice.Type(), notice.Data())};
    const Trouble& trouble = _troubles[frame.Header.Key()];
    if (trouble.isDropped) return;
    if (!trouble.says.empty()) frame.Body = Change(frame.Header, frame.Body, trouble.says);
    Send(peer, frame);
}

// The peer must still be in _connections, or at() throws. The frame is written with the keys of
// this moment, so a change of key must come after the last frame meant for the old one.
void GameServers::Send(Peer peer, const PacketFrame& frame) {
    Connection& connection = _connections.at(peer);
    _server.Send(peer, frame.Write(connection.keys));
    ++connection.traffic.toClient;
    PublishTraffic();
}

// Adds up the connections that are open now, so the counts of one that ends leave the total.
void GameServers::PublishTraffic() {
    Traffic all;
    for (const auto& [peer, connection] : _connections) all += connection.traffic;
    _traffic = all;
}

int GameServers::Act(int64_t userSeq, const std::function<void(Caller&)>& work) {
    int result = 0;
    // The result is taken by reference and returned right after, so Run must not come back before
    // the work is done.
    _server.Run([&] { result = _realm.Act(userSeq, work); });
    return result;
}

void GameServers::Tell(const std::string& command) {
    _server.Run([&] { Do(command); });
}

// Tries the commands in turn. Each condition checks the verb before it reads on, so that no other
// command loses its words. One whose arguments are missing or unreadable falls through to the
// exception at the end.
void GameServers::Do(const std::string& command) {
    std::istringstream words(command);
    std::string verb, name;
    float number = 0;
    words >> verb;
    if (verb == "kick" && words >> number) return Kick(static_cast<KickReasonResult>(number));
    if (verb == "ping") return Ping();
    words >> name;
    if (verb == "remember") return _realm.World.Remember(name);
    if (verb == "go" && name == "back") {
        // Reading at the end of the text leaves the string as it was, so without this a plain "go
        // back" would look for something named "back".
        name.clear();
        words >> name;
        return _realm.World.GoBack(name);
    }
    if (std::string value; verb == "set" && words >> value) return Set(name, value);
    // The name of a service cuts its connections now; any other is taken for a message, whose
    // requests get cut from then on.
    if (verb == "cut")
        if (std::optional<NetServiceType> service = ParseEnum<NetServiceType>(name)) return Cut(*service);
    if (verb == "cut") return SetTrouble(name, {.isCut = true});
    if (std::string record; verb == "notify" && std::getline(words, record)) return NotifyAll(name, record);
    if (std::string message, record; verb == "as" && words >> message) {
        // The record may be left out, which means an empty object.
        std::getline(words >> std::ws, record);
        return SendAs(name, message, record.empty() ? "{}" : record);
    }
    if (verb == "skip") return Skip(name);
    if (verb == "drop") return SetTrouble(name, {.isDropped = true});
    // Each of these commands replaces the whole trouble of its message, so "drop" after "delay"
    // leaves no delay, and an empty one restores the normal answer.
    if (verb == "answer") return SetTrouble(name, {});
    if (std::string says; verb == "say" && std::getline(words, says)) return SetTrouble(name, {.says = says});
    if (verb == "refuse" && words >> number) return SetTrouble(name, {.result = static_cast<int>(number)});
    if (verb == "delay" && words >> number) return SetTrouble(name, {.delay = number});
    throw std::runtime_error("The servers don't know \"" + command + "\".");
}

void GameServers::Set(const std::string& name, const std::string& value) {
    const Member* member = Operation::StaticType().Find(name);
    // An unknown name and a value that doesn't fit its type end alike, before any turns are given.
    if (!member || !ParseText(member->type(), value, member->In(&_realm.World.Operation)))
        throw std::runtime_error("The servers can't set " + name + " to " + value + ".");
    _realm.GiveMissedTurns();
}

const PacketHeaderData& GameServers::FindMessage(const std::string& name) {
    for (const PacketHeaderData& packet : PacketHeaderTable::All())
        if (packet.Header.ToString() == name) return packet;
    throw std::runtime_error("There is no message " + name + ".");
}

static bool IsNotice(const PacketHeaderData& message) {
    return message.DataType().DerivesFrom(TypeOf<Messages::NtfBase>());
}

void GameServers::SetTrouble(const std::string& name, const Trouble& trouble) {
    const PacketHeaderData& message = FindMessage(name);
    // Nobody waits for a reply to a notice, so there is nothing to refuse, delay or cut. The
    // exception comes before the assignment and leaves an earlier trouble in place.
    if (IsNotice(message) && (!Succeeded(trouble.result) || trouble.delay != 0 || trouble.isCut))
        throw std::runtime_error(name + " is a notice: only \"drop\" and \"say\" apply to it.");
    _troubles[message.Header.Key()] = trouble;
}

const UserAccount& GameServers::FindUser(const std::string& nick) const {
    // "me" is whoever was last identified over TCP. Before that it is looked up like any other
    // nick.
    if (nick == "me" && _lastConnected != 0) return _realm.World.Account(_lastConnected);
    if (const UserAccount* account = _realm.World.FindByNick(nick)) return *account;
    throw std::runtime_error("There is no user " + nick + ".");
}

int GameServers::FindRoomOf(const std::string& nick) const {
    const int64_t userSeq = FindUser(nick).UserSeq();
    // Users also has the observers, so somebody who only watches is found as well.
    for (const auto& [id, room] : GameRooms::All(_realm.World))
        if (std::vector<int64_t> users = room.Users(); std::ranges::count(users, userSeq)) return id;
    throw std::runtime_error(nick + " is in no room.");
}

// "@Mina" stands for her number and "@RoomOf(Mina)" for that of her room, but not within texts.
AnyValue GameServers::ReadRecord(const PacketHeaderData& message, const std::string& record) const {
    constexpr std::string_view RoomOf = "@RoomOf(";
    std::string json;
    bool isText = false;
    for (size_t i = 0; i < record.size(); ++i) {
        const char c = record[i];
        if (c == '"') isText = !isText;
        // Copies the backslash and steps to the next character, which is copied below unexamined.
        // An escaped quote thus doesn't end the text.
        if (isText && c == '\\') json += record[i++]; // and what it protects
        if (isText || c != '@') {
            // A backslash at the very end has moved i past the last character.
            if (i < record.size()) json += record[i];
            continue;
        }
        const bool isRoom = record.compare(i, RoomOf.size(), RoomOf) == 0;
        const size_t start = i + (isRoom ? RoomOf.size() : 1);
        // A nick ends at a blank, comma or closing bracket, and inside RoomOf at the parenthesis;
        // if none follows, at the end of the record. If Mina's number is 12, {"UserSeq":@Mina}
        // becomes {"UserSeq":12}.
        const size_t end = std::min(record.find_first_of(isRoom ? ")" : " \t,]}", start), record.size());
        const std::string nick = record.substr(start, end - start);
        json += std::to_string(isRoom ? FindRoomOf(nick) : FindUser(nick).UserSeq());
        // The loop still adds one: the closing parenthesis is skipped, while the character after a
        // plain nick is looked at and copied.
        i = isRoom ? end : end - 1;
    }
    AnyValue value(message.DataType());
    Json::Read(message.DataType(), json, value.Data());
    return value;
}

void GameServers::NotifyAll(const std::string& message, const std::string& record) {
    if (!IsNotice(FindMessage(message))) throw std::runtime_error(message + " is no notice.");
    AnyValue notice = ReadRecord(FindMessage(message), record);
    for (const auto& [userSeq, account] : _realm.World.Accounts()) Notify(userSeq, notice);
}

// Goes straight to the realm, past Answer and Deliver, so troubles don't touch it and it isn't
// listed as asked. Any result but 0 becomes an exception.
void GameServers::SendAs(const std::string& nick, const std::string& message, const std::string& record) {
    AnyValue request = ReadRecord(FindMessage(message), record);
    const TypeInfo& type = *request.Type();
    if (int result = _realm.Answer(FindUser(nick).UserSeq(), type, Json::Write(type, request.Data())).result)
        throw std::runtime_error(message + " of " + nick + " had the result " + std::to_string(result) + ".");
}

void GameServers::Skip(const std::string& time) {
    static const std::map<char, double> secondsOf{{'s', 1}, {'m', 60}, {'h', 3600}, {'d', 86400}};
    double number = 0;
    char unit = 0;
    std::istringstream parts(time);
    // Exactly one number and one unit: "2d" gives 172,800 seconds, but "5m30s" fails as something
    // follows the unit. The check of the unit also makes sure that at() below finds it.
    const bool isRead = (parts >> number >> unit) && parts.peek() == EOF && number >= 0 && secondsOf.contains(unit);
    if (!isRead) throw std::runtime_error("Say how much to skip: 90s, 5m, 12h or 2d.");
    const double seconds = number * secondsOf.at(unit);
    if (seconds > LongestSkip) throw std::runtime_error("There is no way back: skip at most 4000d at once.");
    _realm.Skip(TimeSpan::FromSeconds(seconds));
}

// Each timer sets the next one after its pings, so this is to be called once; a second call would
// start a second row of pings.
void GameServers::KeepPinging() {
    _clock.After(PingInterval, [this] {
        Ping();
        KeepPinging();
    });
}

// Each identified connection gets a ping that names its own service. It goes directly to the peer,
// since Notify would choose connections by the notice's service instead.
void GameServers::Ping() {
    for (auto& [peer, connection] : _connections)
        if (connection.userSeq != 0)
            Send(peer,
                 AnyValue::Of(Messages::PingCheckNtf{.NetServiceType = static_cast<uint8_t>(connection.service)}));
}

// Only tells the clients; the connections stay open on this side.
void GameServers::Kick(KickReasonResult reason) {
    Messages::KickNtf notice{.NetServiceType = static_cast<uint8_t>(FrontEnd), .KickReason = reason};
    for (const auto& [userSeq, account] : _realm.World.Accounts()) Notify(userSeq, AnyValue::Of(notice));
}

void GameServers::Cut(NetServiceType service) {
    for (const auto& [peer, connection] : _connections)
        if (connection.service == service) Cut(peer);
}

void GameServers::Cut(Peer peer) {
    _server.Close(peer);
    // HTTP peers are cut here, too, but have no entry in _connections. The entry of a TCP peer
    // isn't removed here but in EndConnection.
    if (auto connection = _connections.find(peer); connection != _connections.end())
        ++connection->second.traffic.toClient; // the end is on its way
    PublishTraffic();
}

std::vector<std::string> GameServers::TakeAsked() {
    std::vector<std::string> asked;
    // The swap hands over the names and empties the list in one step, so a message asked again
    // later is listed again.
    _server.Run([&] { asked.swap(_asked); });
    return asked;
}
