/*
 * Plays each tutorial once undisturbed to learn which requests it sends, then replays it with
 * those requests troubled one at a time. SetUp takes the lesson off the account and tells the
 * servers to remember that state; Begin returns to it and loads the player again, so that runs
 * start alike. Learn is the loop that plays, one TakeStep at a time, until the lesson is done or
 * patience runs out. Meet puts the trouble between Begin and Learn, so that loading isn't hit by
 * it.
 */
#include "client/app/scenes/SceneLoader.h"
#include "client/login/LoginProcess.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/player/PlayerInfo.h"
#include "client/tutorial/PopTutorialUI.h"
#include "client/tutorial/TutorialNetData.h"
#include "client/tutorial/TutorialUtility.h"
#include "engine/core/Text.h"
#include "engine/task/TaskRunner.h"
#include "server/Caller.h"
#include "server/GameServers.h"
#include "tests/playing/Pace.h"
#include "tests/playing/Sight.h"
#include "tests/playing/Target.h"
#include "tests/troubles/WayBack.h"

#include <gtest/gtest.h>

using Sight::CurrentScene;

namespace {

std::vector<TutorialType> AllTutorials() {
    using enum TutorialType;
    std::vector<TutorialType> all;
    for (const EnumValue& value : TypeOf<TutorialType>().values) all.push_back(static_cast<TutorialType>(value.value));
    std::erase_if(all,
                  [](TutorialType type) { return type == NewPlayer_Start || type == NewPlayer_End || type == MAX; });
    return all;
}

// Somebody is led through a tutorial in peace, and then once more for each request on the way that is refused, or gets
// no answer, the first time. Wherever that leaves him, what Luna says and points at must lead him on to the end.
class TutorialTroubles : public testing::TestWithParam<TutorialType> {
protected:
    void SetUp() override {
        player.Do("signed in\nserver set IsQuiet true");
        player.GetPace().frameTime = 1 / 12.0f;
        // The lesson is taken off the account before "remember", or each "go back" would restore
        // an account that has already done it.
        Servers().Act(NetDataManager::PlayerData().UserSeq, [](Caller& caller) {
            std::vector<TutorialType>& done = caller.Account().Player.TutorialInfo.TutorialProgression;
            std::erase(done, GetParam());
            if (IsOfNewPlayer()) std::erase(done, TutorialType::NewPlayer_End);
        });
        Servers().Tell("remember");
    }

    GameServers& Servers() { return player.GetPace().Servers(); }
    // This relies on the order of the enumerators: the lessons of a new player stand before
    // NewPlayer_End.
    static bool IsOfNewPlayer() { return GetParam() < TutorialType::NewPlayer_End; }
    static bool IsDone() { return NetDataManager::Tutorial().IsComplete(GetParam()); }

    // The client still holds the data of the last run after "go back", so the player is loaded
    // again before the lesson opens.
    void Begin() {
        Servers().Tell("go back");
        const TaskHandle loading = StartGlobalTask(LoginProcess::Instance().LoadPlayer());
        player.WaitUntil([=] { return !loading.IsRunning(); }, "the player's data don't come");
        Open();
    }

    void Open() {
        if (IsOfNewPlayer())
            SceneLoader::SceneLoad(SceneType::Main); // begins it
        else
            TutorialUtility::PlayTutorialType(GetParam());
        player.WaitFor("PopTutorialUI");
    }

    // He confirms what he is told, reads on, and touches what is lit. Where nobody leads him he goes back by himself.
    void Learn() {
        constexpr float TimeToAppear = 3, LongestWait = 90;
        constexpr int MostSteps = 150;
        WayBack wayBack(player);
        float idle = 0;
        for (int i = 0; i < MostSteps && idle < LongestWait; ++i) {
            wayBack.WaitWhileBlocked();
            if (TakeStep())
                idle = 0;
            else if (PopTutorialUI::Instance() || idle < TimeToAppear)
                idle += Pass(idle < TimeToAppear ? 0.5f : 5);
            else if (!WayBack::IsAt({}))
                wayBack.TakeStep();
            else if (IsDone())
                return;
            else
                Open(); // it has ended, and begins anew
        }
        throw std::runtime_error("Luna leads nowhere from " + EnumName(CurrentScene()));
    }

    float Pass(float seconds) {
        player.GetPace().Jump(seconds, /*longFrame=*/0.5f);
        return seconds;
    }

    // Takes at most one step, and a message box goes before the tutorial's own buttons. A tap that
    // fails in Tap still counts as a step and sets idle back to 0.
    bool TakeStep() {
        for (const char* target : {"MessageBox/Buttons/Confirm", "PopTutorialUI/Next", "TouchPoint/Area"})
            if (Target(target).IsFree()) return Tap(target), true;
        const bool isDancing = CurrentScene() == SceneType::InGame && !PopTutorialUI::Instance();
        if (isDancing) Dance();
        return isDancing;
    }

    void Tap(const char* target) {
        try {
            player.Tap(target);
        } catch (const std::exception&) { // something else has come meanwhile; he looks again
        }
    }

    // Without the connection there is nothing to win yet, so only time passes and the next step
    // tries again.
    void Dance() {
        if (NetworkUtility::IsConnectedService(NetServiceType::Pve, ProtocolType::Tcp)) player.Do("win");
        Pass(10);
    }

    void Meet(const std::string& message, const std::string& trouble) {
        SCOPED_TRACE(trouble);
        // The count is compared with this start, not with zero, as earlier runs may have raised
        // it.
        const int before = Servers().CountTroubled();
        // Once the count has moved, the request is answered again, so that a second attempt can
        // succeed. The lambda refers to locals of this method and must be taken out before it
        // returns, which is why exceptions are caught here.
        player.GetPace().interrupt = [&] { // it happens only once
            if (Servers().CountTroubled() != before) Servers().Tell("answer " + message);
        };
        try {
            Begin();
            Servers().Tell(trouble);
            Learn();
            EXPECT_NE(Servers().CountTroubled(), before) << "the request isn't sent again";
        } catch (const std::exception& error) {
            ADD_FAILURE() << error.what() << "\non the screen: " << Text::Join(player.VisibleTexts(), " | ");
        }
        player.GetPace().interrupt = nullptr;
        // Lifts the trouble also when the request never came, or it would reach into the next run.
        Servers().Tell("answer " + message);
    }

    Player player;
};

} // namespace

TEST_P(TutorialTroubles, LeaveAWayOn) {
    if (!TutorialManager::GetTutorial(GetParam())) return; // it has no steps
    // Empties the record of what SetUp asked for.
    Servers().TakeAsked();
    Begin();
    player.GetPace().WaitForServers(); // or a late request would count as one of the lesson
    std::vector<std::string> before = Servers().TakeAsked(), messages;
    before.push_back("Common.Ping");
    Learn();
    // A request that was also sent while the lesson opened is left out, even if the lesson sends
    // it again. Three messages, for example, make six further runs: each is refused once and
    // dropped once.
    for (const std::string& message : Servers().TakeAsked())
        if (std::ranges::find(before, message) == before.end()) messages.push_back(message);
    // Without this, a lesson that sent nothing would pass with no trouble tried.
    EXPECT_FALSE(messages.empty());
    for (const std::string& message : messages)
        for (const char* trouble : {"refuse {0} 1", "drop {0}"}) Meet(message, Format(trouble, message));
}

INSTANTIATE_TEST_SUITE_P(All, TutorialTroubles, testing::ValuesIn(AllTutorials()),
                         [](const auto& info) { return EnumName(info.param); });
