/*
 * Defines two commands. `hear nonsense` takes names of notices or families, finds those that can
 * arrive now, and sends each with every kind of Malice through the player's servers, one frame
 * after each message. It checks the processor time of that frame and whether the player is still
 * in his scene; a notice that takes him away unexpectedly ends the command with an exception.
 * `return to` hands a target in the current scene to WayBack.
 */
#include "client/app/scenes/SceneLoader.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/player/PlayerInfo.h"
#include "protocol/GameRoom.h"
#include "protocol/Ingame.h"
#include "protocol/PacketHeaderTable.h"
#include "protocol/Session.h"
#include "protocol/Sponsorship.h"
#include "server/GameServers.h"
#include "tests/playing/Command.h"
#include "tests/playing/Pace.h"
#include "tests/playing/Sight.h"
#include "tests/troubles/Malice.h"
#include "tests/troubles/WayBack.h"

#include <ctime>
#include <gtest/gtest.h>

using Sight::CurrentScene;

// The commands `hear nonsense` and `return to`: the servers tell a player what no server should, and he goes on.
namespace {

using namespace Messages;

constexpr double LongestFrame = 1; // second of the processor's time, with the sanitizers
constexpr int RandomKinds = 8;

double ProcessorTime() { // of this thread, however busy the machine is
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return static_cast<double>(time.tv_sec) + static_cast<double>(time.tv_nsec) / 1e9;
}

// Five fixed kinds come first, then eight random ones with the seeds 1 to 8. The number in a
// failure's trace is the index in this list, so kind 5 is the one with seed 1.
std::vector<Malice> AllKinds(int64_t me) {
    std::vector<Malice> kinds{{-1, "", 0},
                              {255, "<b>{0}</b><color=#ff0000>", 1},
                              {INT64_MAX, std::string(5000, 'W'), 2},
                              {INT64_MIN, "\n", 1},
                              Malice::Crowd(2000)};
    constexpr int64_t SomebodyElse = 1001;
    for (int i = 0; i < RandomKinds; ++i) kinds.push_back(Malice({me, SomebodyElse, 1, 2, 3, 4, i}, i + 1));
    return kinds;
}

// It ends the session, the room, the dance or the sponsorship, whatever else it says.
bool LeadsAway(const TypeInfo& notice) {
    const TypeInfo* const ends[] = {&TypeOf<KickNtf>(),
                                    &TypeOf<KickAllNtf>(),
                                    &TypeOf<AppUpdateRequiredNtf>(),
                                    &TypeOf<BundleVersionChangedNtf>(),
                                    &TypeOf<GameRoomRemovedNtf>(),
                                    &TypeOf<KickGameRoomDancerNtf>(),
                                    &TypeOf<KickGameRoomObserverNtf>(),
                                    &TypeOf<PreStartGameRoomNtf>(),
                                    &TypeOf<IngameResultsNtf>(),
                                    &TypeOf<SponsorshipEndedNtf>()};
    // This compares addresses, so a type derived from one of these doesn't count.
    return std::ranges::count(ends, &notice) > 0;
}

bool IsHeard(const PacketHeaderData& message) {
    // A message without a service of its own is taken as one of the front end.
    const NetServiceType service =
        message.ServiceType == NetServiceType::None ? NetServiceType::FrontEnd : message.ServiceType;
    return NetworkUtility::IsConnectedService(service, ProtocolType::Tcp);
}

// Those of a family that don't lead away, or the one of that name.
std::vector<const PacketHeaderData*> FindNotices(const std::string& wanted) {
    std::vector<const PacketHeaderData*> notices;
    for (const PacketHeaderData& message : PacketHeaderTable::All()) {
        const std::string name = message.Header.ToString();
        // The dot keeps the family "Game" from taking in "GameRoom.…" as well.
        const bool isOfFamily = name.starts_with(wanted + ".") && !LeadsAway(message.DataType());
        if (message.DataType().DerivesFrom(TypeOf<NtfBase>()) && (name == wanted || isOfFamily) && IsHeard(message))
            notices.push_back(&message);
    }
    // A misspelt name or a service that isn't connected would otherwise pass as a test in which
    // nothing went wrong.
    if (notices.empty()) throw std::runtime_error("no notice " + wanted + " is heard here");
    return notices;
}

void Hear(Player& player, const AnyValue& notice) {
    const int64_t me = NetDataManager::PlayerData().UserSeq;
    player.GetPace().Servers().Act(me, [&](Caller& caller) { caller.NotifyFirst(me, notice); });
    // The clock starts after the servers have acted, so that only the player's own frame is
    // measured. A slow frame fails the test, but the other kinds still follow.
    const double start = ProcessorTime();
    player.Frame();
    EXPECT_LT(ProcessorTime() - start, LongestFrame) << "the picture stands still";
}

// Whether he is still where he was.
bool HearAllKinds(Player& player, const PacketHeaderData& message, std::vector<Malice>& kinds) {
    const SceneType scene = CurrentScene();
    for (size_t i = 0; i < kinds.size(); ++i) {
        SCOPED_TRACE(message.Header.ToString() + " of kind " + std::to_string(i));
        Hear(player, kinds[i].Make(message.DataType()));
        // A scene that is still loading counts as leaving, too. The kinds after this one aren't
        // tried.
        if (CurrentScene() != scene || SceneLoader::IsSceneLoad()) return false;
    }
    return true;
}

const Command hear("hear", [](Player& player, Words& words) {
    if (!words.Skip("nonsense")) throw std::runtime_error("only \"hear nonsense\" is a command");
    // Broken JSON is to be expected, as Malice sometimes leaves a plain text where a record
    // belongs. Any other report fails the test without stopping it.
    Errors::SetListener([](const std::string& text) { // what can't be read is passed over with a report
        if (text.find("JSON for ") == text.npos) ADD_FAILURE() << "reported: " << text;
    });
    // All notices share these generators, and their random state runs on: what a notice gets
    // depends on those named before it.
    std::vector<Malice> kinds = AllKinds(NetDataManager::PlayerData().UserSeq);
    // Each name is looked up only when its turn comes, with the services connected by then. A
    // notice that is known to lead away may do so, and the next name follows from wherever the
    // player is.
    while (!words.IsEmpty())
        for (const PacketHeaderData* notice : FindNotices(words.Take()))
            if (!HearAllKinds(player, *notice, kinds) && !LeadsAway(notice->DataType()))
                throw std::runtime_error(notice->Header.ToString() + " leads away");
});

const Command returnTo("return", [](Player& player, Words& words) {
    if (!words.Skip("to")) throw std::runtime_error("only \"return to\" is a command");
    // The way stays empty, and all words that are left make up the mark.
    WayBack(player).Take({.scene = CurrentScene(), .mark = words.TakeRest()});
});

} // namespace
