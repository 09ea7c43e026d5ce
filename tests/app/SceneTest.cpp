/*
 * Checks how one scene gives way to the next and what becomes of popups meanwhile. Requests go to
 * SceneLoader, Pass and Frames let time go by, and the scene manager then tells where the player
 * has arrived; the changes start from DressUp. A change is spread over many frames, so the moment
 * at which a test looks matters as much as what it asks for. Popups write their name into a log
 * when they are closed but not when they are merely destroyed, which lets the tests tell the two
 * apart.
 */
#include "client/app/GameManager.h"
#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/FadeInOut.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/net/NetPacketChecker.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "tests/app/FrameFixture.h"

using SceneChangeTest = FrameFixture;
using ScenePopUpTest = FrameFixture;

TEST_F(SceneChangeTest, PassesThroughTheLoadingScene) {
    SceneControllManager& scenes = GameManager::SceneCtr();
    GameManager::Instance().Pause(/*tutorialPause=*/false); // by a popup that goes with its scene
    SceneLoader::SceneLoad(SceneType::Result);
    // The request counts as a load at once, before a frame has passed, although DressUp stays the
    // current scene until the fade is over.
    EXPECT_TRUE(SceneLoader::IsSceneLoad());
    Pass(0.4f);
    EXPECT_EQ(scenes.CurrentScene(), SceneType::DressUp) << "while it fades out";
    EXPECT_TRUE(GameManager::Instance().IsPause());
    // The fade ends somewhere between 0.4 and 0.8 seconds: the first look still finds DressUp,
    // this second one finds Loading with Result waiting behind it.
    Pass(0.4f);
    EXPECT_EQ(scenes.CurrentScene(), SceneType::Loading);
    EXPECT_EQ(scenes.NextSceneType(), SceneType::Result);
    Pass(1);
    EXPECT_EQ(scenes.CurrentScene(), SceneType::Result);
    EXPECT_EQ(scenes.PrevScene(), SceneType::Loading);
    // Loading is the scene before Result, but the general one skips it, so a way back leads to
    // DressUp and not to the loading scene.
    EXPECT_EQ(scenes.PrevGeneralScene(), SceneType::DressUp);
    EXPECT_FALSE(SceneLoader::IsSceneLoad());
    EXPECT_EQ(scenes.GetSceneUseCount(SceneType::Result), 1);
}

TEST_F(SceneChangeTest, AtOnceWithoutFadeAndLoadingScene) {
    // None is no destination: even with everything optional switched off, no load may be left
    // pending.
    SceneLoader::SceneLoad(SceneType::None, {.useFadeOut = false, .useLoadingScene = false});
    EXPECT_FALSE(SceneLoader::IsSceneLoad());
    SceneLoader::SceneLoad(SceneType::Result, {.useFadeOut = false, .useLoadingScene = false});
    Frames(2);
    EXPECT_EQ(GameManager::SceneCtr().CurrentScene(), SceneType::Result);
    EXPECT_EQ(GameManager::SceneCtr().PrevScene(), SceneType::DressUp);
}

// Whatever timer, notice or result calls at whatever moment: who is on his way isn't led elsewhere, unless the servers
// have decided it. No scene is held for ever.
TEST_F(SceneChangeTest, StandsUntilThePlayerHasArrived) {
    for (bool isLedAway : {false, true}) {
        // The counts are spread over the course of a change, from before its first frame to around
        // its end, where the answer of IsOnTheWay turns.
        for (int frames : {0, 3, 8, 12, 14, 15, 16}) {
            SCOPED_TRACE(frames);
            SceneLoader::SceneLoad(SceneType::Result);
            Frames(frames);
            // Asked before the second request, which can start a change of its own and so alter
            // the answer. LeadAway gets through at every moment, SceneLoad only when nobody is on
            // the way.
            const bool isReplaced = isLedAway || !SceneLoader::IsOnTheWay();
            // Both branches of the conditional must have the same type, so the result of LeadAway
            // is cast to void.
            isLedAway ? void(SceneLoader::LeadAway(SceneType::DressUp)) : SceneLoader::SceneLoad(SceneType::DressUp);
            Pass(2);
            EXPECT_EQ(GameManager::SceneCtr().CurrentScene(), isReplaced ? SceneType::DressUp : SceneType::Result);
            EXPECT_FALSE(SceneLoader::IsSceneLoad());
            // Brings the next round back to DressUp, whichever scene this one has ended in.
            SceneLoader::SceneLoad(SceneType::DressUp);
            Pass(2);
        }
    }
}

// A show that begins behind a fade, like the results of a dance, doesn't hold up who is leaving.
TEST_F(SceneChangeTest, TheSceneThatIsLeftFadesNoMore) {
    bool hasBegun = false;
    SceneLoader::SceneLoad(SceneType::Result);
    Pass(0.4f);
    // Asked for in the middle of the change's own fade. The callback must not run later either,
    // when the scene that wanted it has gone.
    FadeInOut::Instance()->FadeOut(Action<void()>::WithoutOwner([&] { hasBegun = true; }));
    Pass(0.4f);
    EXPECT_EQ(GameManager::SceneCtr().CurrentScene(), SceneType::Loading);
    Pass(1);
    EXPECT_FALSE(hasBegun);
}

TEST_F(ScenePopUpTest, NoneStaysOverTheNextScene) {
    std::string log;
    const Ref<TestPopUp> lasting = TestPopUp::Open(&log, "lasting");
    // Hung below the loader's object, this popup isn't destroyed along with the scene. The change
    // has to close it, which puts its name into the log; the passing one is destroyed unlogged.
    lasting->GetObject().SetParent(&SceneLoader::Instance()->GetObject());
    TestPopUp::Open(&log, "passing");
    SceneLoader::SceneLoad(SceneType::Result);
    Pass(2);
    EXPECT_EQ(log, "lasting") << "the others go with their scene";
}

TEST_F(SceneChangeTest, LeadsToTheTitleWhenASceneCannotBeLoaded) {
    constexpr auto missing = static_cast<SceneType>(1000);
    std::vector<std::string> reported;
    Errors::SetListener([&](const std::string& message) { reported.push_back(message); });
    // Without the loading scene the old scene is still there when the load fails, so one report is
    // enough and the player stays.
    SceneLoader::SceneLoad(missing, {.useFadeOut = false, .useLoadingScene = false});
    Frames(2);
    EXPECT_FALSE(SceneLoader::IsSceneLoad()) << "the old scene can still be used";
    EXPECT_EQ(reported.size(), 1u);
    // By way of the loading scene the old one has already been left when the load fails, so the
    // player needs somewhere to go: the title.
    SceneLoader::SceneLoad(missing);
    Pass(5);
    EXPECT_EQ(GameManager::SceneCtr().CurrentScene(), SceneType::Title);
    EXPECT_FALSE(SceneLoader::IsSceneLoad());
}

TEST_F(ScenePopUpTest, TheBackKeyClosesTheNewestOnly) {
    std::string log;
    Ref<TestPopUp> a = TestPopUp::Open(&log, "a");
    TestPopUp::Open(&log, "b");
    // Adding a popup that is already on the stack must not move it to the top, or the back key
    // would close this one instead of the newer b.
    a->AddPopUpIInterface(); // keeps its place
    PressBack();
    EXPECT_EQ(log, "b");
    // Destroyed without being closed, so it logs nothing. The next press has to pass over the dead
    // entry and find the stack empty, which brings up the question about quitting.
    DestroyNow(a->GetObject()); // without leaving the stack
    PressBack();
    EXPECT_EQ(log, "b");
    EXPECT_FALSE(MessageBoxUtility::IsEmpty()) << "asks whether to quit";
}

TEST_F(ScenePopUpTest, TheBackKeyIsIgnoredDuringAChange) {
    std::string log;
    TestPopUp::Open(&log, "a");
    SceneLoader::SceneLoad(SceneType::Result);
    // Pressed right after the request, with the popup still open in the scene that is being left;
    // the empty log shows that it wasn't closed.
    PressBack();
    EXPECT_EQ(log, "");
}

TEST_F(SceneChangeTest, LeadsToTheTitleWhenTheSessionIsLost) {
    Frames(1);
    // Losing the chat server alone doesn't end the session; only the front end's loss starts the
    // way to the title.
    NetPacketChecker::Instance().onSocketServiceDisConnectError(NetServiceType::Chatting, ProtocolType::Tcp);
    EXPECT_FALSE(SceneLoader::IsSceneLoad());
    NetPacketChecker::Instance().onSocketServiceDisConnectError(NetServiceType::FrontEnd, ProtocolType::Tcp);
    EXPECT_TRUE(SceneLoader::IsSceneLoad());
    Pass(3);
    EXPECT_EQ(GameManager::SceneCtr().CurrentScene(), SceneType::Title);
    EXPECT_EQ(ShownMessage(), LanguageUtility::GetDescription("error_msg_tcpip")) << "where the player has arrived";
}

TEST_F(ScenePopUpTest, OpensASequenceOneByOne) {
    std::string log;
    std::vector<Ref<TestPopUp>> opened;
    std::vector<std::string> reported;
    Errors::SetListener([&](const std::string& message) { reported.push_back(message); });
    auto open = [&](const char* name) {
        // Nothing opens here: the popup is made when the sequence reaches its turn. By then the
        // parameter of the outer lambda is gone, so the name is captured by value, while the log
        // and the list outlive the sequence's use of them.
        return Action<Ref<IPopUp>()>::WithoutOwner(
            [&log, &opened, name]() -> Ref<IPopUp> { return opened.emplace_back(TestPopUp::Open(&log, name)); });
    };
    Scene().AddSequencePopUp(open("a"));
    Scene().AddSequencePopUp([]() -> Ref<IPopUp> { return nullptr; }); // has nothing to show
    Scene().AddSequencePopUp([]() -> Ref<IPopUp> { throw std::runtime_error("no such event"); });
    Scene().AddSequencePopUp(open("b"));
    Scene().AddSequencePopUp(open("c"));
    TaskHandle sequence = Scene().StartTask(Scene().StartSequencePopUp());
    // The sequence stops at the first popup and waits for it to be closed, however many frames
    // pass.
    Frames(3);
    ASSERT_EQ(opened.size(), 1u);
    opened[0]->ClosePopUp(/*isUnconditional=*/false);
    // Closing a leads past the one with nothing to show and the one that throws, straight to b.
    // Only the exception is reported.
    Frames(3);
    ASSERT_EQ(opened.size(), 2u);
    EXPECT_EQ(reported.size(), 1u) << "what fails doesn't keep the others from the player";
    EXPECT_TRUE(sequence.IsRunning());
    // Drops c, which was still waiting, but leaves b open and the sequence running until b is
    // closed.
    Scene().RemoveAllSequencePopUp();
    opened[1]->ClosePopUp(/*isUnconditional=*/false);
    Frames(3);
    EXPECT_EQ(opened.size(), 2u);
    EXPECT_FALSE(sequence.IsRunning());
}

TEST_F(ScenePopUpTest, StacksAboveWhatTheSceneShows) {
    EXPECT_EQ(Scene().GetMaxSortingOrder(1), 100);
    SceneObject &a = SceneObject::Create(), &b = SceneObject::Create();
    Scene().AddSortingLayerAndOrder(&a, 1, 3);
    // The result is 100 above the highest order registered in the layer: 100 + 3 for a alone, 100
    // + 70000 with b. A number this large would not fit into 16 bits. Layer 0 has nothing
    // registered and stays at 100.
    Scene().AddSortingLayerAndOrder(&b, 1, 70000);
    EXPECT_EQ(Scene().GetMaxSortingOrder(1), 70100);
    EXPECT_EQ(Scene().GetMaxSortingOrder(0), 100);
    Scene().RemoveSortingLayerAndOrder(&b);
    EXPECT_EQ(Scene().GetMaxSortingOrder(1), 103);
    // Registering a again replaces its 3 instead of adding a second entry. An order below zero
    // counts as none, so the result is 100 and not 95.
    Scene().AddSortingLayerAndOrder(&a, 1, -5);
    EXPECT_EQ(Scene().GetMaxSortingOrder(1), 100);
}
