/*
 * Tests web requests against a server on this machine. Finish runs one request as a task and
 * passes frames until it ends, and the callbacks write what they hear into body and error. So each
 * test can tell which of the two was called and with what.
 */
#include "client/base/WebRequestUtility.h"
#include "engine/core/Clock.h"
#include "engine/task/TaskRunner.h"
#include "server/common/LocalServer.h"
#include "tests/engine/NetSupport.h"

#include <gtest/gtest.h>

class WebRequestUtilityTest : public testing::Test {
protected:
    // The brackets tell a call with an empty text, "[]", from no call at all, and a second call
    // would show as a second pair.
    static Action<void(std::string)> Note(std::string& to) {
        return Action<void(std::string)>::WithoutOwner([&to](const std::string& text) { to += "[" + text + "]"; });
    }
    void Finish(Task<> request, double frameTime = 0.02) {
        // Cleared first, since Note adds to what is there.
        body = error = "";
        TaskHandle task = StartGlobalTask(std::move(request));
        EXPECT_TRUE(PassFramesUntil([&] { return !task.IsRunning(); }, frameTime));
    }

    LocalServer server;
    std::string body, error;
};

TEST_F(WebRequestUtilityTest, GivesTheBodyOrTheReason) {
    using namespace WebRequestUtility;
    int port = server.ListenHttp([](const LocalServer::Request& request) {
        if (request.path == "/missing") return LocalServer::Answer{.status = 404, .body = "not here"};
        return LocalServer::Answer{.body = request.path == "/empty" ? "" : "hello"};
    });
    std::string url = "http://127.0.0.1:" + std::to_string(port);
    struct Case {
        // Both functions have the same signature, so one table can hold either.
        decltype(&RequestText) request;
        std::string url;
        const char *body, *error;
    };
    // An empty body is an error for a text and a valid result for bytes.
    const Case cases[] = {
        {&RequestText, url + "/a", "[hello]", ""},
        {&RequestBytes, url + "/a", "[hello]", ""},
        {&RequestText, url + "/empty", "", "[text is nullptr.]"},
        {&RequestBytes, url + "/empty", "[]", ""},
    };
    for (const Case& c : cases) {
        Finish(c.request(c.url, Note(body), Note(error), 30, {}));
        EXPECT_EQ(body, c.body) << c.url;
        EXPECT_EQ(error, c.error) << c.url;
    }
    // A status of 404 counts as a failure even though it has a body. The other two are schemes
    // that aren't served, and a local file must not be read this way.
    for (const std::string& wrong : {url + "/missing", std::string("file:///etc/hostname"), std::string("ftp://a.b")}) {
        Finish(RequestBytes(wrong, Note(body), Note(error), 30, {}));
        EXPECT_EQ(body, "") << wrong;
        // More than the two brackets, so some reason was given.
        EXPECT_GT(error.size(), 2) << wrong;
    }
}

TEST_F(WebRequestUtilityTest, GivesUpInTime) {
    int port = server.ListenTcp({}, {}); // never answers
    std::string progress;
    auto noteProgress = Action<void(float)>::WithoutOwner([&](float part) { progress = std::to_string(part); });
    // The limit is measured in real time and may be off by a tenth of a second.
    double start = Clock::RealTime();
    Finish(WebRequestUtility::RequestText("http://127.0.0.1:" + std::to_string(port), Note(body), Note(error), 0.5f,
                                          noteProgress));
    EXPECT_EQ(error, "[TimeOut]");
    EXPECT_NEAR(Clock::RealTime() - start, 0.5, 0.1);
    // The text was empty before, so this also shows that the progress was reported at least once,
    // as zero.
    EXPECT_EQ(progress, std::to_string(0.0f));

    // Without a limit only a server that says nothing at all is given up.
    Finish(WebRequestUtility::RequestText("http://127.0.0.1:" + std::to_string(port), Note(body), Note(error), 0), 1);
    // A limit of 0 still ends in a timeout here. Finish is given frames of a whole second for this
    // longer wait.
    EXPECT_EQ(error, "[TimeOut]");
}
