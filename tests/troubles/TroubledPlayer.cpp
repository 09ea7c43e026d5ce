#include "tests/troubles/TroubledPlayer.h"

#include "client/app/scenes/SceneLoader.h"
#include "client/login/LoginProcess.h"
#include "client/net/BasePacket.h"
#include "client/net/NetPacketChecker.h"
#include "client/net/NetworkUtility.h"
#include "client/statusbar/StatusBarUI.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/core/Text.h"
#include "engine/task/TaskRunner.h"
#include "server/GameServers.h"
#include "tests/playing/Command.h"
#include "tests/playing/Hand.h"
#include "tests/playing/Pace.h"
#include "tests/playing/Target.h"
#include "tests/playing/Words.h"
#include "tests/troubles/Appearance.h"
#include "tests/troubles/Possessions.h"
#include "tests/troubles/Progress.h"

#include <gtest/gtest.h>
#include <ranges>

using Appearance::Look;

constexpr float TimeToLook = 1; // what moves comes to rest

static bool IsChange(const std::string& message) {
    static const std::vector<PacketHeader> changes = BasePacket::Changes();
    return std::ranges::count(changes, GameServers::FindMessage(message).Header) > 0;
}

TroubledPlayer::TroubledPlayer(Player& player, const std::vector<std::string>& knownMessages)
    : _player(player),
      _servers(player.GetPace().Servers()),
      _wayBack(player),
      _met(knownMessages.begin(), knownMessages.end()) {
    player.GetPace().frameTime = 1 / 12.0f;
    _met.insert("Common.Ping");
    _servers.Tell("remember");
}

void TroubledPlayer::Play(const Flow& flow) {
    SCOPED_TRACE(flow.title);
    std::vector<std::string> messages;
    if (!Try([&] { messages = PlayInPeace(flow); })) return;
    std::erase_if(messages, [this](const std::string& message) { return !_met.insert(message).second; });
    for (const std::string& message : messages) {
        if (IsChange(message)) _changes.insert(message);
        for (const Trouble& trouble : TroublesOf(message, message == messages.back())) {
            SCOPED_TRACE(message + " " + trouble.name);
            Try([&] { Meet(flow, message, trouble); });
        }
    }
}

std::vector<TroubledPlayer::Trouble> TroubledPlayer::TroublesOf(const std::string& message, bool isLast) {
    std::vector<Trouble> troubles{
        {.name = "is refused", .command = "refuse", .values = "1"},
        {.name = "has no answer", .command = "drop", .isLate = true},
        {.name = "has an answer that can't be read", .command = "say", .values = "nonsense"},
    };
    const NetServiceType service = GameServers::FindMessage(message).ServiceType;
    if (service != NetServiceType::FrontEnd && service != NetServiceType::Api)
        troubles.push_back({.name = "is cut off", .command = "cut"});
    if (isLast) troubles.push_back({.name = "is lost with the session", .command = "drop", .endsSession = true});
    return troubles;
}

// ---- One flow

// But for a scene: whoever comes there sees it, whatever it sends.
static void TakeBackLastPress(std::vector<std::string>& lines) {
    auto isPress = [](const std::string& words) {
        return !words.starts_with("see") && !words.starts_with("wait") && !words.starts_with("not see");
    };
    while (!lines.empty() && !isPress(lines.back())) lines.pop_back();
    if (!lines.empty() && !lines.back().starts_with("scene")) lines.pop_back();
}

std::vector<std::string> TroubledPlayer::PlayInPeace(const Flow& flow) {
    std::vector<std::string> messages;
    auto hearOfChange = [&] {
        _player.GetPace().WaitForServers(); // or the request would count for the next line
        const std::vector<std::string> asked = _servers.TakeAsked();
        messages.insert(messages.end(), asked.begin(), asked.end());
        auto change = std::ranges::find_if(asked, &IsChange);
        return change == asked.end() ? "" : *change;
    };
    Begin(flow, [&] {
        _servers.TakeAsked();
        messages.clear();
        _opening.clear();
        _firstChange.clear();
        for (const std::string& line : flow.lines) {
            Do({line});
            if (_firstChange.empty()) _opening.push_back(line);
            const std::string change = hearOfChange();
            if (change.empty() || !_firstChange.empty()) continue;
            _firstChange = change;
            TakeBackLastPress(_opening);
        }
    });
    _player.Wait(0.3f); // notices follow the last answer
    hearOfChange();
    ExpectUpToDate();
    return messages;
}

void TroubledPlayer::Meet(const Flow& flow, const std::string& message, const Trouble& trouble) {
    Begin(flow, [&] { PlayInto(flow, message, trouble); });
    const bool looksAround = trouble.isLate && IsChange(message); // all losses are dealt with in the same way
    const Look left = looksAround && message == _firstChange ? LookAround() : Look();
    _wayBack.Take(flow);
    ExpectUpToDate();
    if (looksAround) ExpectNothingOld(flow, left);
}

void TroubledPlayer::PlayInto(const Flow& flow, const std::string& message, const Trouble& trouble) {
    struct End {
        GameServers& servers;
        const std::string& message;
        ~End() { servers.Tell("answer " + message); }
    } end{_servers, message};
    _servers.Tell(trouble.command + " " + message + " " + trouble.values);
    PlayUntilStruck(flow);
    if (trouble.endsSession) _servers.Tell("cut FrontEnd");
    if (trouble.isLate) PassTimeout();
    _player.Wait(0.5f);
}

// The last frames are shorter: the servers wait for a client that should have given up, and he does it between them.
void TroubledPlayer::PassTimeout() {
    _player.GetPace().Jump(NetPacketChecker::Timeout, /*longFrame=*/5);
    _player.GetPace().Jump(2);
}

// The rest of the flow would wait in vain for what the trouble has prevented.
void TroubledPlayer::PlayUntilStruck(const Flow& flow) {
    struct Struck {};
    struct Watch {
        Pace& pace;
        ~Watch() { pace.interrupt = nullptr; }
    } watch{_player.GetPace()};
    watch.pace.interrupt = [this, before = _servers.CountTroubled()] {
        if (_servers.CountTroubled() != before) throw Struck();
    };
    try {
        Do(flow.lines);
        _player.Wait(0.1f);
    } catch (Struck) {
        return;
    }
    throw std::runtime_error("the request isn't sent again");
}

// ---- From the same state of the world each time

bool TroubledPlayer::Try(const std::function<void()>& part) {
    try {
        part();
        return true;
    } catch (const std::exception& error) {
        ADD_FAILURE() << error.what() << "\non the screen: " << Text::Join(_player.VisibleTexts(), " | ");
        SceneLoader::SceneLoad(SceneType::Title); // whatever it was, the next try begins anew
        return false;
    }
}

void TroubledPlayer::Begin(const Flow& flow, const std::function<void()>& play) {
    _wayBack.Take(flow);
    _assets.Hold();
    GoBackInTime();
    _wayBack.Take(flow); // past what that has opened
    if (!WayBack::IsAt(flow)) Enter(flow);
    std::string firstError;
    try {
        return play();
    } catch (const std::exception& error) {
        firstError = error.what();
    }
    try { // once more, since some things can be done only once in each visit
        Enter(flow);
        play();
    } catch (const std::exception& error) {
        throw std::runtime_error(firstError + "\nand then " + error.what());
    }
}

void TroubledPlayer::Enter(const Flow& flow) {
    _wayBack.TakeToLobby(); // the scene that he leaves may want to know of it
    if (flow.scene == SceneType::Main) return;
    Do(flow.way.empty() ? std::vector{"scene " + EnumName(flow.scene)} : flow.way);
    _player.WaitFor(flow.mark);
    _player.Wait(1);
    _wayBack.Take(flow); // past what greets him there
    if (!WayBack::IsAt(flow)) throw std::runtime_error(flow.mark + " can't be touched");
}

// There he has a place that an old world doesn't know.
static bool IsInDanceHall() { return NetworkUtility::IsConnectedService(NetServiceType::Battle, ProtocolType::Tcp); }

// What the last try has bought, written or begun never happened.
void TroubledPlayer::GoBackInTime() {
    _servers.Tell("set IsQuiet true"); // other people would do something else each time
    if (!IsInDanceHall()) _servers.Tell("go back");
    LoadAgain();
}

static Task<> Load(std::shared_ptr<bool> isDone) {
    co_await LoginProcess::Instance().LoadPlayer();
    *isDone = true;
}

// The client hears what the servers know, as in a new login.
void TroubledPlayer::LoadAgain() {
    auto isDone = std::make_shared<bool>();
    StartGlobalTask(Load(isDone));
    StatusBarUI::Instance()->RefreshAll(/*request=*/true); // asks for the buffs
    _player.WaitUntil([&] { return *isDone; }, "the player's data don't come");
}

void TroubledPlayer::Do(const std::vector<std::string>& lines) {
    for (const std::string& line : lines) {
        Words words(line);
        const bool mayFail = words.Skip("perhaps");
        const std::string command = words.TakeRest();
        if (mayFail && command.starts_with("tap ") && !Target(command.substr(4)).IsFree()) continue;
        try {
            Command::Do(_player, command);
        } catch (const std::exception& error) {
            if (!mayFail) throw std::runtime_error(line + ": " + error.what());
        }
    }
}

// He goes on with what the client believes, so the next login must bring nothing new.
void TroubledPlayer::ExpectUpToDate() {
    _servers.Tell("set IsQuiet true"); // or somebody asks for his friendship between the two looks
    _player.Wait(0.3f);
    EXPECT_EQ(Possessions::FindDifferences(_servers), "") << "what he owns, when he can go on";
    const Progress::Facts believed = Progress::OfClient();
    LoadAgain();
    EXPECT_EQ(Progress::ListDifferences(believed, Progress::OfClient()), "") << "when he can go on";
}

// What he finds after a loss, when he has read what he is told.
Look TroubledPlayer::LookAround() {
    auto isTold = [] { return !MessageBoxUtility::IsEmpty(); };
    for (_wayBack.WaitWhileBlocked(); _player.WaitAtMost(TimeToLook, isTold); _wayBack.WaitWhileBlocked())
        _wayBack.TakeStep();
    return Appearance::Now();
}

// He goes as far as he can go without changing anything, and then once more after a new login. Nothing that the loss
// has left him with may be missing on that way.
void TroubledPlayer::ExpectNothingOld(const Flow& flow, const Look& left) {
    if (IsInDanceHall()) _wayBack.TakeToLobby();
    _servers.Tell("remember loss");
    const Look seen = LookAgain(flow).back();
    _servers.Tell("go back loss");
    SceneLoader::SceneLoad(SceneType::Title);
    _wayBack.TakeToLobby();
    const std::vector<Look> wanted = LookAgain(flow);
    EXPECT_EQ(Appearance::ListDifferences(seen, wanted.back()), "") << "what he sees there afterwards";
    if (left.empty()) return;
    auto listOld = [&](const Look& look) { return Appearance::ListMore(left, look); };
    EXPECT_EQ(std::ranges::min(wanted | std::views::transform(listOld), {}, &std::string::size), "")
        << "what the loss has left him with";
}

std::vector<Look> TroubledPlayer::LookAgain(const Flow& flow) {
    std::vector<Look> looks;
    auto look = [&] {
        _wayBack.WaitWhileBlocked();
        _player.Wait(TimeToLook);
        looks.push_back(Appearance::Now());
    };
    try {
        _wayBack.Take(flow);
        if (!WayBack::IsAt(flow)) Enter(flow);
        look();
        for (const std::string& line : _opening) {
            Do({line});
            look();
        }
    } catch (const std::exception& error) { // what is done already may be gone
        look();
        looks.back().insert(error.what());
    }
    if (!MessageBoxUtility::IsEmpty()) _player.GetHand().Press(KeyCode::Escape); // the way back would say yes
    _wayBack.TakeToLobby();
    return looks;
}
