/*
 * Sends requests to servers on this machine and checks what the game gets to know of them. A
 * server's handler answers at once, or returns nothing and leaves the request open for a later
 * reply or close. Calls take on their results when the worker delivers them between frames, so the
 * tests pass frames until a call is done. Raw listeners send bytes that no proper server would,
 * and TlsFront puts encryption before a plain port.
 */
#include "engine/net/Http.h"
#include "server/common/LocalServer.h"
#include "tests/engine/NetSupport.h"

#include <gtest/gtest.h>

namespace {

using Answer = LocalServer::Answer;
using Request = LocalServer::Request;

class Http : public testing::Test {
protected:
    static std::string Url(int port, const std::string& path = "/") {
        return "http://127.0.0.1:" + std::to_string(port) + path;
    }
    // A call that isn't done in time is reported and still returned, so the checks after it run
    // too.
    static HttpCall Finish(HttpRequest request) {
        HttpCall call = HttpCall::Start(std::move(request));
        EXPECT_TRUE(PassFramesUntil([&] { return call.IsDone(); }));
        return call;
    }
    // Answers everything with these bytes, and ends the connection.
    int ListenRaw(std::string answer) {
        return server.ListenTcp({}, {.received = [this, answer](LocalServer::Peer peer, auto) {
                                    server.Send(peer, answer);
                                    server.Close(peer);
                                }});
    }

    LocalServer server;
};

TEST_F(Http, ExchangesHeadersAndBodies) {
    int port = server.ListenHttp([](const Request& request) {
        std::string seen = request.method + " " + request.path + " " + request.Header("authorization") + " " +
                           request.Header("Content-Type") + " " + request.Header("X-Empty") + "|" + request.body;
        // An answer without a status counts as 200.
        return Answer{.headers = {{"Ret", "-106"}}, .body = seen};
    });
    HttpCall post =
        Finish({.method = "POST",
                .url = Url(port, "/api/mail?page=2"),
                .headers = {{"Authorization", "Bearer x"}, {"Content-Type", "application/json"}, {"X-Empty", ""}},
                .body = "{\"a\":1}"});
    EXPECT_EQ(post.Body(), "POST /api/mail?page=2 Bearer x application/json |{\"a\":1}");
    // Names of headers are found whatever their case, and a missing one reads as empty.
    EXPECT_EQ(post.Header("ret"), "-106");
    EXPECT_EQ(post.Header("other"), "");
    EXPECT_EQ(post.Status(), 200);
    EXPECT_TRUE(post.IsSuccess());
    EXPECT_EQ(post.Error(), "");
    EXPECT_EQ(post.Progress(), 1);

    // Three megabytes go there and back, more than fits into one piece.
    std::string body(3 << 20, 'x');
    EXPECT_EQ(Finish({.method = "POST", .url = Url(port), .body = body}).Body(), "POST /   |" + body);
    // The three blanks stand around headers that weren't sent, so the client adds no content type
    // of its own, not even to a POST.
    EXPECT_EQ(Finish({.url = Url(port)}).Body(), "GET /   |");
    EXPECT_EQ(Finish({.method = "POST", .url = Url(port)}).Body(), "POST /   |");
}

TEST_F(Http, ChangesOnlyBetweenFrames) {
    std::atomic<LocalServer::Peer> asking = 0;
    int port = server.ListenHttp([&](const Request& request) {
        asking = request.peer;
        // No answer yet: the request stays open until the Reply below.
        return std::nullopt;
    });
    HttpCall call = HttpCall::Start({.url = Url(port)});
    EXPECT_TRUE(PassFramesUntil([&] { return asking != 0; }));
    EXPECT_EQ(HttpCall::CountRunning(), 1);
    server.Reply(asking, {.body = "done"});
    while (HttpCall::CountRunning() > 0) std::this_thread::yield();
    // The transfer is over, but the game must not see a call change in the middle of a frame.
    // Delivering the results is what makes it done.
    EXPECT_FALSE(call.IsDone());
    EXPECT_EQ(call.Status(), 0);
    Worker::DeliverResults();
    EXPECT_TRUE(call.IsDone());
    EXPECT_EQ(call.Body(), "done");
}

// Who breaks off may have done what was asked: a purchase must not be made twice.
TEST_F(Http, SendsNothingTwice) {
    int received = 0;
    int port = server.ListenHttp([&](const Request& request) -> std::optional<Answer> {
        if (++received == 1) return Answer();
        // The second request comes over the connection kept from the first. A client could take
        // its end for a stale connection and send again, which would make the count 3.
        server.Close(request.peer);
        return std::nullopt;
    });
    EXPECT_TRUE(Finish({.method = "POST", .url = Url(port), .body = "buy"}).IsSuccess()); // its connection stays open
    EXPECT_EQ(Finish({.method = "POST", .url = Url(port), .body = "buy"}).Error(),
              "The connection to the server was lost. Try again.");
    EXPECT_EQ(received, 2);
}

TEST_F(Http, TellsWhatWentWrong) {
    int hanging = server.ListenHttp([](const Request&) { return std::nullopt; });
    int failing = server.ListenHttp([](const Request&) { return Answer{.status = 404, .body = "no such page"}; });
    // The status stays 0 unless a whole answer has come, so it is 0 even for the cut one that
    // began with 200. The limit of 11 is one less than the 12 bytes of both long bodies; one of
    // them states no length, so its bytes have to be counted as they come. A line break in a
    // header would start another header.
    struct {
        const char* name;
        HttpRequest request;
        int status;
        std::string error;
    } cases[]{
        {"a status", {.url = Url(failing)}, 404, "The server answered with an error: 404"},
        {"nobody there",
         {.url = Url(FindClosedPort())},
         0,
         "The server cannot be reached. Check the internet connection and try again."},
        {"time-out", {.url = Url(hanging), .timeout = 0.4f}, 0, "The server did not answer in time. Try again."},
        {"too long", {.url = Url(failing), .largestAnswer = 11}, 0, "The server's answer is too long."},
        {"too long, of unknown length",
         {.url = Url(ListenRaw("HTTP/1.1 200 OK\r\n\r\n123456789012")), .largestAnswer = 11},
         0,
         "The server's answer is too long."},
        {"cut",
         {.url = Url(ListenRaw("HTTP/1.1 200 OK\r\nContent-Length: 99\r\n\r\nhalf of it"))},
         0,
         "The connection to the server was lost. Try again."},
        {"no answer", {.url = Url(ListenRaw(""))}, 0, "The connection to the server was lost. Try again."},
        {"a file", {.url = "file:///etc/passwd"}, 0, "The connection failed: Unsupported protocol."},
        {"leads to a file",
         {.url = Url(ListenRaw("HTTP/1.1 302 Found\r\nLocation: file:///etc/passwd\r\n\r\n"))},
         0,
         "The connection failed: Unsupported protocol."},
        {"a header with two lines",
         {.url = Url(failing), .headers = {{"A", "b\r\nC: d"}}},
         0,
         "The request has a line break in its address or a header."},
    };
    for (auto& test : cases) {
        HttpCall call = Finish(test.request);
        EXPECT_EQ(call.Error(), test.error) << test.name;
        EXPECT_EQ(call.Status(), test.status) << test.name;
        EXPECT_FALSE(call.IsSuccess()) << test.name;
        // What came before a failure is dropped, such as the half body of the cut answer. The page
        // that comes with a 404 is kept.
        EXPECT_EQ(call.Body(), test.status == 404 ? "no such page" : "") << test.name;
    }
}

TEST_F(Http, FollowsToAnotherServerWithoutTheToken) {
    // Same host, another port: that is enough to be another server, and the token must stay
    // behind. Headers and body come from the last answer, with nothing left of the one that led
    // here.
    int target = server.ListenHttp([](const Request& request) {
        return Answer{.headers = {{"Place", "target"}}, .body = "token: " + request.Header("Authorization")};
    });
    int first = server.ListenHttp([=](const Request&) {
        return Answer{.status = 302, .headers = {{"Location", Url(target)}, {"Place", "first"}}, .body = "moved"};
    });
    HttpCall call = Finish({.url = Url(first), .headers = {{"Authorization", "Bearer x"}}});
    EXPECT_EQ(call.Body(), "token: ");
    EXPECT_EQ(call.Header("Place"), "target");
}

TEST_F(Http, NeverFollowsOutOfASecureConnection) {
    std::atomic<int> overheard = 0;
    int open = server.ListenHttp([&](const Request&) {
        overheard++;
        return Answer{};
    });
    // Makes a server that leads to the given address, but from /stay to its own /here, which sends
    // the body back. Status 307 has the client repeat the method and the body, so a wrong step
    // would carry the secret along.
    auto leadTo = [&](std::string url) {
        return server.ListenHttp([=](const Request& request) {
            if (request.path == "/here") return Answer{.body = request.body};
            return Answer{.status = 307, .headers = {{"Location", request.path == "/stay" ? "/here" : url}}};
        });
    };
    TlsFront front(leadTo(Url(open)));
    TlsFront::Trust trust(front);
    std::string secure = "https://localhost:" + std::to_string(front.Port());
    // The first address is secure from the start. The second starts in the open, is led to the
    // secure one, and must not be led out again from there.
    for (const std::string& url : {secure, Url(leadTo(secure))})
        EXPECT_EQ(Finish({.method = "POST", .url = url, .body = "secret"}).Error(),
                  "The server leads on to an address that isn't secure.");
    EXPECT_EQ(overheard, 0);
    // A move within the secure server is allowed and takes the body with it.
    EXPECT_EQ(Finish({.method = "POST", .url = secure + "/stay", .body = "secret"}).Body(), "secret");
}

TEST_F(Http, CountsTrailerLinesTowardsTheSize) {
    // A line has 1008 bytes with its name and line end. Two of them exceed the limit of 1000 and
    // still pass, so there is some room for headers; 200 of them, about 200,000 bytes, must not
    // pass, though the body is just 2 bytes.
    auto withTrailer = [&](int lines) {
        std::string answer = "HTTP/1.1 200 OK\r\nTransfer-Encoding: chunked\r\n\r\n2\r\nhi\r\n0\r\n";
        for (int i = 0; i < lines; ++i) answer += "More: " + std::string(1000, 'x') + "\r\n";
        return Finish({.url = Url(ListenRaw(answer + "\r\n")), .largestAnswer = 1000});
    };
    EXPECT_EQ(withTrailer(2).Body(), "hi");
    EXPECT_EQ(withTrailer(200).Error(), "The server's answer is too long.");
}

TEST_F(Http, AbortsAtOnce) {
    std::atomic<int> requests = 0;
    int port = server.ListenHttp([&](const Request&) {
        requests++;
        return std::nullopt;
    });
    HttpCall call = HttpCall::Start({.url = Url(port)});
    HttpCall early = HttpCall::Start({.url = Url(port)});
    // Aborted straight after its start, perhaps before the server has heard of it.
    early.Abort();
    EXPECT_TRUE(PassFramesUntil([&] { return requests > 0; }));
    call.Abort();
    // Aborting takes effect at once, with no frame in between.
    EXPECT_TRUE(call.IsDone());
    EXPECT_EQ(call.Error(), "aborted");
    EXPECT_EQ(HttpCall::CountRunning(), 0);

    int quick = server.ListenHttp([](const Request&) { return Answer{}; });
    HttpCall done = Finish({.url = Url(quick)});
    // A call that is already done keeps its result.
    done.Abort();
    EXPECT_TRUE(done.IsSuccess());
}

TEST_F(Http, StreamsNoFasterThanTheBodyIsTaken) {
    std::string body(6 << 20, ' ');
    // The value rises by one about every 8 bytes, so bytes that shift a little show up, as they
    // would not in a body of blanks.
    for (size_t i = 0; i < body.size(); i++) body[i] = static_cast<char>(i * 31 >> 8);
    int port = server.ListenHttp([&](const Request&) { return Answer{.body = body}; });
    HttpCall call = HttpCall::Start({.url = Url(port), .isStreamed = true});
    EXPECT_TRUE(PassFramesUntil([&] { return call.ReceivedBytes() >= 1 << 20; }));
    // Nobody takes the body here, so after its first megabyte the stream has to pause before the
    // second. Two of six megabytes are a third, hence a progress below 0.4.
    for (int i = 0; i < 20; i++) {
        std::this_thread::sleep_for(std::chrono::milliseconds(2));
        Worker::DeliverResults();
    }
    EXPECT_LT(call.ReceivedBytes(), 2 << 20);
    EXPECT_EQ(call.Status(), 200);
    EXPECT_GT(call.Progress(), 0);
    EXPECT_LT(call.Progress(), 0.4f);
    EXPECT_EQ(HttpCall::CountRunning(), 0) << "now it is the game that has to go on";

    std::string taken;
    EXPECT_TRUE(PassFramesUntil([&] {
        taken += call.TakeBody();
        return call.IsDone();
    }));
    // Picks up what may still be held once the call is done.
    taken += call.TakeBody();
    // Compared outside EXPECT_EQ, which would print megabytes on failure.
    EXPECT_TRUE(taken == body);
    EXPECT_TRUE(call.IsSuccess());
}

TEST_F(Http, EndsAStreamThatNobodyCanTake) {
    std::string body(6 << 20, ' ');
    int port = server.ListenHttp([&](const Request&) { return Answer{.body = body}; });
    std::atomic<int> closed = 0;
    int raw = server.ListenTcp(
        {}, {.received = [&](LocalServer::Peer peer, auto) { server.Send(peer, "HTTP/1.1 200 OK\r\n\r\n" + body); },
             .closed = [&](LocalServer::Peer) { closed++; }});
    HttpCall call = HttpCall::Start({.url = Url(raw), .isStreamed = true});
    EXPECT_TRUE(PassFramesUntil([&] { return call.ReceivedBytes() >= 1 << 20; }));
    // This drops the last handle, so the held stream can't go on by being read. It has to be given
    // up, which the server sees as a closed connection.
    call = {};
    EXPECT_TRUE(PassFramesUntil([&] {
        Finish({.url = Url(port)}); // other traffic
        return closed > 0;
    }));
}

TEST_F(Http, ChecksCertificates) {
    int port = server.ListenHttp([](const Request&) { return Answer{.body = "secret"}; });
    TlsFront front(port);
    std::string name = "https://localhost:" + std::to_string(front.Port());
    std::string address = "https://127.0.0.1:" + std::to_string(front.Port());
    // Comes before the trust below, while the certificate is still unknown.
    HttpCall unknown = Finish({.url = name});
    EXPECT_TRUE(unknown.Error().starts_with("The server's certificate is not valid")) << unknown.Error();
    EXPECT_EQ(unknown.Body(), "");

    TlsFront::Trust trust(front);
    EXPECT_EQ(Finish({.url = name}).Body(), "secret");
    // The certificate is trusted by now, but it is for localhost and not for this address.
    HttpCall other = Finish({.url = address});
    EXPECT_TRUE(other.Error().starts_with("The server's certificate is not valid"))
        << "for another host: " << other.Error();
}

} // namespace
