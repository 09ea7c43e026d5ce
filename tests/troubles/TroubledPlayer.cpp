#include "tests/troubles/TroubledPlayer.h"

#include "client/app/scenes/FadeInOut.h"
#include "client/app/scenes/LoadingBlockUtility.h"
#include "client/app/scenes/SceneBase.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/items/InventoryUtility.h"
#include "client/login/LoginProcess.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetPacketChecker.h"
#include "client/net/NetworkUtility.h"
#include "client/player/PlayerInfo.h"
#include "client/statusbar/StatusBarUI.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/app/Engine.h"
#include "engine/core/Text.h"
#include "engine/device/local/Aim.h"
#include "engine/task/TaskRunner.h"
#include "server/Bag.h"
#include "server/GameServers.h"
#include "tests/playing/Command.h"
#include "tests/playing/Hand.h"
#include "tests/playing/Pace.h"
#include "tests/playing/Target.h"
#include "tests/playing/Words.h"

#include <gtest/gtest.h>

namespace {

constexpr float LongestWait = NetPacketChecker::Timeout + 15; // seconds
constexpr float TimeToAppear = 1.5f, LongestSong = 200;
constexpr int LongestWay = 25; // steps back to where a flow begins

bool IsBlocked() {
    const Ref<FadeInOut>& fade = FadeInOut::Instance();
    return SceneLoader::IsSceneLoad() || LoadingBlockUtility::IsLoading() || fade->IsFade() || fade->IsFading();
}

bool CanTouch(const std::string& words) {
    return std::ranges::any_of(Target(words).FindTouchable(),
                               [](const Ref<SceneObject>& object) { return Aim::At(*object).IsFree(); });
}

SceneType CurrentScene() {
    Ref<SceneBase> scene = SceneBase::Current();
    return scene ? scene->GetSceneType() : SceneType::None;
}

// Where the back key only asks, or does nothing.
const char* FindWayOut() {
    for (const char* way : {"PopCostumeChangeConfirm/No", "Pause/Exit", "Pause/Open", "StatusBar/Back"})
        if (CanTouch(way)) return way;
    return nullptr;
}

using Possessions = std::map<std::pair<ObtainType, int64_t>, int64_t>;

Possessions OfClient() {
    Possessions all;
    for (const auto& item : InventoryUtility::MyInventory().ItemList())
        all[{item->obtainType, item->itemId}] += item->qty;
    std::erase_if(all, [](const auto& entry) { return entry.second == 0; });
    return all;
}

} // namespace

TroubledPlayer::TroubledPlayer(Player& player, const std::vector<std::string>& knownMessages)
    : _player(player), _servers(player.GetPace().Servers()), _met(knownMessages.begin(), knownMessages.end()) {
    _met.insert("Common.Ping");
    _servers.Tell("remember");
}

void TroubledPlayer::Play(const Flow& flow) {
    SCOPED_TRACE(flow.title);
    std::vector<std::string> messages;
    const bool isPossible = Try([&] {
        Attempt(flow, [&] {
            _servers.TakeAsked();
            Do(flow.lines);
        });
        _player.Wait(0.3f); // notices follow the last answer
        messages = _servers.TakeAsked();
        EXPECT_EQ(FindDifferences(), "") << "what he owns";
    });
    std::erase_if(messages, [this](const std::string& message) { return !_met.insert(message).second; });
    if (!isPossible) return;
    for (const std::string& message : messages)
        for (const Trouble& trouble : TroublesOf(message, message == messages.back())) {
            SCOPED_TRACE(message + " " + trouble.name);
            Try([&] { Meet(flow, message, trouble); });
        }
}

std::vector<TroubledPlayer::Trouble> TroubledPlayer::TroublesOf(const std::string& message, bool isLast) const {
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

void TroubledPlayer::Attempt(const Flow& flow, const std::function<void()>& play) {
    Return(flow);
    _servers.Tell("set IsQuiet true");
    // In the hall he has a place that the old world doesn't know.
    if (!NetworkUtility::IsConnectedService(NetServiceType::Battle, ProtocolType::Tcp)) _servers.Tell("go back");
    LoadAgain();
    Return(flow); // past what he has been told meanwhile
    if (CurrentScene() != flow.scene || !CanTouch(flow.mark)) Enter(flow);
    try {
        play();
    } catch (const std::exception&) { // some things can be done once in each visit
        Enter(flow);
        play();
    }
}

void TroubledPlayer::Meet(const Flow& flow, const std::string& message, const Trouble& trouble) {
    Attempt(flow, [&] { PlayInto(flow, message, trouble); });
    Return(flow);
    if (!FindDifferences().empty()) LoadAgain();
    EXPECT_EQ(FindDifferences(), "") << "what he owns, after the next login";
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
    if (trouble.isLate) _player.GetPace().Jump(NetPacketChecker::Timeout + 2);
    _player.Wait(0.5f);
}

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

void TroubledPlayer::Do(const std::vector<std::string>& lines) {
    for (const std::string& line : lines) {
        Words words(line);
        const bool mayFail = words.Skip("perhaps");
        const std::string command = words.TakeRest();
        if (mayFail && command.starts_with("tap ") && !CanTouch(command.substr(4))) continue;
        try {
            Command::Do(_player, command);
        } catch (const std::exception& error) {
            if (!mayFail) throw std::runtime_error(line + ": " + error.what());
        }
    }
}

void TroubledPlayer::Enter(const Flow& flow) {
    Return({}); // what he leaves may want to know of it
    Do(flow.way);
    _player.WaitFor(flow.mark);
    _player.Wait(1);
    Return(flow); // past what greets him there
}

void TroubledPlayer::Return(const Flow& flow) {
    auto isBack = [&] {
        const SceneType scene = CurrentScene();
        return (scene == flow.scene && CanTouch(flow.mark)) || (scene == SceneType::Main && CanTouch(Flow::Lobby));
    };
    float songTime = 0;
    for (int i = 0; i < LongestWay; ++i) {
        Settle();
        if (!MessageBoxUtility::IsEmpty())
            Confirm();
        else if (CurrentScene() == SceneType::Title)
            SignInAgain();
        else if (_player.WaitAtMost(TimeToAppear, [&] { return isBack() || !MessageBoxUtility::IsEmpty(); }))
            if (MessageBoxUtility::IsEmpty())
                return;
            else
                continue;
        else if (const char* way = FindWayOut())
            _player.Tap(way);
        else if (CurrentScene() == SceneType::InGame && songTime < LongestSong)
            _player.GetPace().Jump(10), songTime += 10; // nobody leaves the others
        else
            _player.GetHand().Press(KeyCode::Escape);
        _player.Wait(0.3f);
    }
    throw std::runtime_error("the player finds no way back from " + EnumName(CurrentScene()));
}

void TroubledPlayer::Settle() {
    constexpr float Usual = 5;
    if (_player.WaitAtMost(Usual, [] { return !IsBlocked(); })) return;
    for (int i = 0; i < LongestWait && IsBlocked(); ++i) _player.GetPace().Jump(1);
    if (IsBlocked()) throw std::runtime_error("the player has to wait for ever");
}

void TroubledPlayer::Confirm() {
    if (_player.Sees("MessageBox/$app_exit_confirm"))
        throw std::runtime_error("the back key only leads out of the game");
    _player.Tap("MessageBox/Buttons/Confirm");
}

void TroubledPlayer::SignInAgain() {
    auto isDone = [] { return LoginProcess::isAllDone || !MessageBoxUtility::IsEmpty(); };
    _player.WaitUntil(isDone, "the login doesn't end");
    if (LoginProcess::isAllDone) _player.Tap("TouchToScreen/Text");
}

static Task<> Load(std::shared_ptr<bool> isDone) {
    co_await LoginProcess::Instance().LoadPlayer();
    *isDone = true;
}

void TroubledPlayer::LoadAgain() {
    auto isDone = std::make_shared<bool>();
    StartGlobalTask(Load(isDone));
    StatusBarUI::Instance()->RefreshAll(/*request=*/true); // asks for the buffs
    _player.WaitUntil([&] { return *isDone; }, "the player's data don't come");
}

std::string TroubledPlayer::FindDifferences() {
    const Possessions shown = OfClient();
    Possessions owned;
    _servers.Act(NetDataManager::PlayerData().UserSeq, [&](Caller& caller) {
        const Messages::GetPlayerDataRes& player = caller.Account().Player;
        for (const Messages::ItemInfo& item : player.OwnedItems)
            owned[{static_cast<ObtainType>(item.ItemType), item.ItemId}] += item.ItemQty;
        for (const Messages::CostumeInfo& costume : player.OwnedCostumes)
            owned[{static_cast<ObtainType>(costume.CostumeSimple.Type), costume.CostumeId()}] += 1;
        for (const auto& [item, count] : shown) // balances are kept apart
            if (item.first == ObtainType::Monetary_Money || item.first == ObtainType::Monetary_Point)
                owned[item] = Bag(caller).Count(item.first, item.second);
    });
    std::string differences;
    auto list = [&](const Possessions& some, const Possessions& others, const char* who) {
        for (const auto& [item, count] : some)
            if (!others.contains(item) || others.at(item) != count)
                differences += Format("\n{0}: {1} of {2} {3}", who, count, EnumName(item.first), item.second);
    };
    list(owned, shown, "the servers");
    list(shown, owned, "the client");
    return differences;
}
