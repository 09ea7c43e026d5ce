#include "client/net/NetWebHttp.h"

#include "client/net/NetHeader.h"
#include "client/net/NetPacketChecker.h"
#include "engine/core/Clock.h"
#include "engine/core/Text.h"
#include "engine/task/TaskRunner.h"
#include "protocol/PacketHeaderTable.h"

#include <charconv>

static int ReadResult(const std::string& text) {
    constexpr int Unreadable = -1; // a failure like any other
    int result = 0;
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), result);
    return error == std::errc() && end == text.data() + text.size() ? result : Unreadable;
}

// The account's token goes with each request, so nobody on the way may read it. On this machine nobody is on the way.
static bool IsPrivate(std::string_view url) {
    const size_t scheme = url.find("://");
    if (scheme == url.npos) return false;
    const std::string_view rest = url.substr(scheme + 3), server = rest.substr(0, rest.find_first_of("/?#"));
    const std::string_view hostAndPort = server.substr(server.rfind('@') + 1); // a name may stand before the host
    const std::string_view host = hostAndPort.substr(0, hostAndPort.find(':'));
    return Text::EqualsIgnoreCase(url.substr(0, scheme), "https") || host == "127.0.0.1" || host == "localhost";
}

// It doesn't need its service any more, so an answer counts even if the service has been replaced. After the end of the
// session it doesn't: it would bring the data of the last account to the next one.
static Task<> Exchange(PacketHeader header, HttpRequest request, bool isDefaultExtHeader) {
    auto isOver = [session = NetPacketChecker::Instance().Session()] {
        return session != NetPacketChecker::Instance().Session();
    };
    co_await Wait::NextFrame();
    if (isOver()) co_return;
    if (!IsPrivate(request.url))
        co_return NetPacketChecker::Instance().PacketError(header, "The server's address isn't secure.");
    if (isDefaultExtHeader) request.headers = NetHeader::WebHttpDefaultHeader.HeaderList();
    request.headers.push_back({"Content-Type", "application/json"});
    HttpCall call = HttpCall::Start(std::move(request));

    double latest = Clock::RealTime() + NetPacketChecker::Timeout;
    co_await Wait::Until([=] { return call.IsDone() || isOver() || Clock::RealTime() > latest; });
    if (!call.IsDone() || isOver()) { // the NetPacketChecker tells
        call.Abort();
    } else if (!call.IsSuccess()) {
        NetPacketChecker::Instance().PacketError(header, call.Error());
    } else {
        NetResponseData data{.Header = header, .Result = ReadResult(call.Header("ret"))};
        data.ReadBody(call.Body());
        NetPacketChecker::Instance().RecvPacket(data);
    }
}

void NetWebHttp::SendPacket(const PacketHeaderData& packet, const std::string& body, bool isDefaultExtHeader) {
    HttpRequest request{.method = "POST", .url = Resolve(_serverUri, packet.RequestUri), .body = body};
    StartGlobalTask(Exchange(packet.Header, std::move(request), isDefaultExtHeader));
}

std::string NetWebHttp::Resolve(const std::string& serverUri, const std::string& path) {
    size_t host = serverUri.find("://");
    size_t root = serverUri.find('/', host == serverUri.npos ? 0 : host + 3);
    if (root == serverUri.npos) return serverUri + (path.starts_with('/') ? "" : "/") + path;
    return serverUri.substr(0, path.starts_with('/') ? root : serverUri.rfind('/') + 1) + path;
}
