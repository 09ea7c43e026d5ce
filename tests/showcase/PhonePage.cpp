/*
 * Tries the phone, the network, threads and files one after another and writes each result into
 * its row. TryAll is a coroutine that awaits one step before it starts the next. Steps whose
 * result comes through a callback leave it in _answer, where Answer picks it up, so only one
 * question may be open at a time. The order counts: Download and Talk need the server made at the
 * start, and Pack needs the picture that Photograph read.
 */
#include "tests/showcase/PhonePage.h"

#include "engine/app/Worker.h"
#include "engine/content/Content.h"
#include "engine/content/Files.h"
#include "engine/content/PackageWriter.h"
#include "engine/content/Preferences.h"
#include "engine/core/Format.h"
#include "engine/core/Json.h"
#include "engine/device/Accounts.h"
#include "engine/device/Device.h"
#include "engine/device/Gallery.h"
#include "engine/device/OperatingSystem.h"
#include "engine/render/Drawable.h"
#include "engine/render/Texture.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/RawImage.h"
#include "engine/ui/Slider.h"
#include "engine/ui/TextLabel.h"
#include "server/common/LocalServer.h"

#include <future>

DESCRIBE(PhonePage, _rows, _progress, _photo, OnTry)

namespace {

struct Score {
    RECORD(Score)
    std::string player = "Mina";
    // Too large for 32 bits, so writing it as JSON needs 64-bit numbers.
    int64_t points = 3'000'000'000;
    std::vector<int> combos{12, 40};
};
DESCRIBE(Score, player, points, combos)

int CountPrimes(int limit) {
    std::vector<char> isDivided(limit);
    int count = 0;
    for (int i = 2; i < limit; ++i) {
        count += !isDivided[i];
        // Multiples below i * i have a smaller divisor and are marked already. The product is 64
        // bits wide because i comes near a million, whose square overflows an int. With a limit of
        // 30, 2 marks from 4, 3 from 9 and 5 from 25, which leaves ten primes.
        for (int64_t j = static_cast<int64_t>(i) * i; !isDivided[i] && j < limit; j += i) isDivided[j] = true;
    }
    return count;
}

// Says a name to the server and returns its answer. Waits for both, so this is work for another thread.
std::string Greet(const std::string& url, const std::string& name) {
    // Declared before the connection, whose callbacks refer to them, so that they are destroyed
    // after it. A promise can be set only once, so the server has to answer with a single message.
    std::promise<void> connected;
    std::promise<std::string> answered;
    WebSocketConnection connection(
        url,
        {.connected = [&] { connected.set_value(); },
         .received = [&](std::span<const uint8_t> message) { answered.set_value({message.begin(), message.end()}); }});
    constexpr std::chrono::seconds patience(20);
    // The name may be sent only when the connection stands. Each of the two waits ends after 20
    // seconds, so the thread is held for about 40 at most.
    if (connected.get_future().wait_for(patience) != std::future_status::ready) return "no connection";
    connection.Send(name);
    std::future<std::string> answer = answered.get_future();
    return answer.wait_for(patience) == std::future_status::ready ? answer.get() : "no answer";
}

} // namespace

// Defined here because the unique_ptr needs the complete LocalServer to destroy it, and the header
// only declares that class.
PhonePage::PhonePage() = default;
PhonePage::~PhonePage() = default;

void PhonePage::OnTry() {
    // Another tap starts over. The old run is stopped first, as both would use the same _answer,
    // _server and rows.
    _trying.Stop();
    _trying = StartTask(TryAll());
}

Task<> PhonePage::TryAll() {
    _server = std::make_unique<LocalServer>();
    for (size_t i = 0; i < _rows.size(); ++i) Show(i, "");
    Show(0, co_await SignIn());
    Show(1, co_await Photograph());
    Show(2, co_await Download());
    Show(3, co_await Talk());
    Show(4, co_await Compute());
    Show(5, Pack());
    Show(6, Remember());
    Show(7, DescribePhone());
}

// An empty result clears the row and sets the progress back to 0. Otherwise the progress counts
// the rows up to this one: with eight rows, row 3 gives 4 / 8. TryAll fills rows 0 to 7, and at()
// throws if there are fewer.
void PhonePage::Show(size_t row, const std::string& result) {
    _rows.at(row)->Find("Result")->GetComponent<TextLabel>()->SetText(result);
    _rows[row]->Find("Done")->SetActive(!result.empty());
    _progress->SetValue(result.empty() ? 0 : static_cast<float>(row + 1) / static_cast<float>(_rows.size()));
}

Task<std::string> PhonePage::Answer() {
    co_await Wait::Until([this] { return _answer.has_value(); });
    // Empties _answer as it takes the value, or else the next question would get this old answer
    // at once.
    co_return *std::exchange(_answer, {});
}

Task<std::string> PhonePage::SignIn() {
    Device::Accounts().Create("mina@example.com", "an example", {this, [this](DeviceResult result, Account account) {
                                                                     _answer = result ? account.email : result.error;
                                                                 }});
    co_return co_await Answer();
}

// The screen as it is goes into the player's photos, and comes back from there.
Task<std::string> PhonePage::Photograph() {
    ImageData screen = Drawing::TakePicture();
    if (screen.pixels.empty()) co_return "nothing is drawn";
    Device::Gallery().Save(screen.Scaled(640, 360).EncodePng(), "Kivendo", "Party.png",
                           {this, [this](DeviceResult result) { _answer = result.error; }});
    // Success leaves an empty error, which still ends the wait, because an optional that holds an
    // empty string has a value.
    if (std::string error = co_await Answer(); !error.empty()) co_return error;
    Device::Gallery().Pick({this, [this](DeviceResult result, std::string file) { _answer = file; }});
    // The bytes are kept as they were read, since Pack stores them and compares them later.
    _picture = Files::Read(co_await Answer()).value();
    _photo->SetTexture(std::make_shared<Texture>(ImageData::Decode(_picture)));
    _photo->SetEnabled(true);
    co_return "Party.png";
}

Task<std::string> PhonePage::Download() {
    // The body has 2 << 20, that is 2,097,152 bytes, which is the number that the row shows when
    // all of them arrive.
    int port = _server->ListenHttp(
        [](const LocalServer::Request&) { return LocalServer::Answer{.body = std::string(2 << 20, 'x')}; });
    HttpCall call = HttpCall::Start({.url = Format("http://127.0.0.1:{0}/song", port), .timeout = 30});
    co_await Wait::Until([call] { return call.IsDone(); });
    co_return call.IsSuccess() ? Format("{0:n0} bytes", call.ReceivedBytes()) : call.Error();
}

Task<std::string> PhonePage::Talk() {
    // The handler captures the server instead of the page, so it uses none of the page's members.
    int port = _server->ListenWebSocket({.received = [server = _server.get()](LocalServer::Peer peer, auto message) {
        server->Send(peer, "Hello, " + std::string(message.begin(), message.end()) + "!");
    }});
    // Greet blocks while it waits, so it runs on a worker while this coroutine is suspended in
    // Answer.
    Worker::Run<std::string>([port] { return Greet(Format("ws://127.0.0.1:{0}/", port), "Mina"); },
                             {this, [this](std::string answer) { _answer = answer; }});
    co_return co_await Answer();
}

Task<std::string> PhonePage::Compute() {
    Worker::Run<int>([] { return CountPrimes(1'000'000); },
                     {this, [this](int count) { _answer = Format("{0:n0} below a million", count); }});
    co_return co_await Answer();
}

std::string PhonePage::Pack() const {
    PackageWriter writer;
    writer.Add("Photos/Party.png", _picture);
    std::string file = Files::Join(Files::DataFolder(), "Photos.package");
    Files::Write(file, writer.Finish());
    auto package = ContentPackage::Open(file);
    // The path was added with capitals and is asked for in small letters, so the package has to
    // find it regardless of case.
    bool isSame = package->Read("photos/party.png") == _picture;
    return isSame ? Format("{0} file, {1:n0} bytes", package->Paths().size(), Files::Size(file)) : "damaged";
}

std::string PhonePage::Remember() const {
    Preferences::SetText("score", Json::Write(Score()));
    // Read back instead of reusing the text just written, so that the row shows what the
    // preferences hold.
    return Preferences::GetText("score");
}

std::string PhonePage::DescribePhone() const {
    OperatingSystem& system = Device::System();
    return Format("Android {0}, game {1}, {2}", system.ApiLevel(), system.ApplicationVersion(),
                  EnumName(system.Reachability()));
}
