/*
 * Checks the game manager inside a running client, and the window's size rules without one. The
 * first three tests use the frame fixture, whose DressUp scene brings the one GameManager, and
 * step it by frames or send the engine to the background. The last test needs no engine: it feeds
 * rectangles to the fitting functions and compares the results, changing the screen's orientation
 * on the way.
 */
#include "client/app/GameManager.h"
#include "client/app/phone/WindowProcedureManager.h"
#include "client/app/sound/SoundManager.h"
#include "client/data/CSVDataManager.h"
#include "client/data/tables/TextTables.h"
#include "client/login/LoginProcess.h"
#include "client/net/NetDataManager.h"
#include "client/player/LocalUserData.h"
#include "client/player/PlayerInfo.h"
#include "client/storage/local/OffLineDataManager.h"
#include "engine/app/Engine.h"
#include "engine/app/Screen.h"
#include "engine/core/Clock.h"
#include "engine/device/local/LocalDevice.h"
#include "tests/app/FrameFixture.h"

using GameManagerTest = FrameFixture;

TEST_F(GameManagerTest, ExistsOnceAndDrivesItsManagers) {
    GameManager& first = GameManager::Instance();
    // No frame passes before the search below, so the surplus object has to be gone at once.
    SceneObject::Create("second").AddComponent<GameManager>();
    EXPECT_EQ(&GameManager::Instance(), &first);
    EXPECT_FALSE(Scenes::Find("second"));

    struct Counter : BaseManager {
        void Update() override { ++count; }
        int count = 0;
    } counter;
    // Adding it again must not count twice: three frames give 3, where a double entry would give
    // 6.
    first.AddManagerInterface(counter); // it did that itself
    Frames(3);
    EXPECT_EQ(counter.count, 3);
    // The counter is a local, so it leaves the manager before its life ends.
    first.RemoveManagerInterface(counter);
}

TEST_F(GameManagerTest, PauseStopsTheGameAndItsMusic) {
    GameManager& manager = GameManager::Instance();
    manager.Pause(/*tutorialPause=*/true);
    // An ordinary pause on top leaves the tutorial's pause standing, yet the one UnPause below
    // ends both.
    manager.Pause(/*tutorialPause=*/false);
    EXPECT_TRUE(manager.IsTutorialPause());
    float time = manager.PlayTime();
    Frames(2);
    EXPECT_EQ(SoundManager::Instance().GlobalBGM()->Pitch(), 0);
    EXPECT_EQ(manager.PlayTime(), time);
    manager.UnPause();
    Frames(1);
    EXPECT_EQ(SoundManager::Instance().GlobalBGM()->Pitch(), 1);
    EXPECT_FALSE(manager.IsPause() || manager.IsTutorialPause());
}

TEST_F(GameManagerTest, TellsInTheBackgroundWhenTheConditionIsFull) {
    // Midnight on a fixed day, which the change to summer time below depends on.
    Clock::SetDate(DateTime(2024, 5, 1).ticks);
    CSVDataManager::LocalNotification =
        CSVDictionary<int, LocalNotificationCSVData>("Index,ID,Name,Description,LocalNotificationChannelType,Title,"
                                                     "Body\nint,string,string,string,string,string,string\n"
                                                     "1,condition,Condition,About it,mute,Full,Dance again");
    OffLineDataManager::LocalUserData.AddLocaNotifiCationType(LocalNotificationType::Condition);
    // A point comes every 300 seconds, and the next one in 50.
    NetDataManager::PlayerData().ApUpdateFrequencySec = 300;
    NetDataManager::PlayerData().ApUpdateRemainSec = 50;
    const LocalNotifications& phone = LocalDevice::Instance().notifications;
    // Goes to the background, reads how far off the note is, and comes back, which must take the
    // note away again. Zero stands for no note.
    auto secondsUntilNote = [&](int points, bool isLoggedIn) {
        NetDataManager::PlayerData().Ap = points;
        LoginProcess::isAllDone = isLoggedIn;
        Engine::SetInBackground(true);
        double seconds = phone.posted.empty() ? 0 : (phone.posted[0].time - DateTime::Now()).TotalSeconds();
        Engine::SetInBackground(false);
        EXPECT_TRUE(phone.posted.empty());
        return seconds;
    };
    // Three points are missing up to 100: 50 seconds for the first and 300 for each of the other
    // two make 650.
    EXPECT_EQ(secondsUntilNote(97, /*isLoggedIn=*/true), 650);
    EXPECT_EQ(secondsUntilNote(99, /*isLoggedIn=*/true), 50);
    EXPECT_EQ(secondsUntilNote(100, /*isLoggedIn=*/true), 0);
    EXPECT_EQ(secondsUntilNote(97, /*isLoggedIn=*/false), 0);
    // Day 121 counts from zero, so in the leap year 2024 it is the first of May. At 0:05 the clock
    // jumps to 1:05; 650 seconds after midnight it therefore shows 1:10:50, which is 4250 seconds
    // further on its face.
    setenv("TZ", "Winter0Summer,121/0:05,300", 1); // summer time begins five minutes later
    // Makes the C library read TZ again.
    tzset();
    EXPECT_EQ(secondsUntilNote(97, /*isLoggedIn=*/true), 650 + 3600) << "it comes when the phone shows that time";
    unsetenv("TZ");
    tzset();
    CSVDataManager::LocalNotification = {};
    OffLineDataManager::LocalUserData.RemoveLocaNotifiCationType(LocalNotificationType::Condition);
}

TEST(WindowProcedureManager, KeepsTheProportionsAtTheEdgeThatIsNotHeld) {
    using namespace WindowProcedureManager;
    using enum WMSZ_Message;
    struct Case {
        WMSZ_Message edge;
        RECT dragged, fitted;
    };
    // Corners are left, top, right, bottom. Dragging the left edge to a width of 300 gives the
    // least width, 512, and so a height of 288: the right edge stays at 800 and the left one moves
    // to 288. Dragging the top sets the height, 600, and the width follows as 1067. At a corner
    // the width leads: 1600 wants a height of 900, so the top moves to 100.
    const Case cases[] = {
        {WMSZ_RIGHT, {100, 100, 3100, 700}, {100, 100, 2148, 1252}},
        {WMSZ_LEFT, {500, 100, 800, 700}, {288, 100, 800, 388}}, // the height may fall below the least
        {WMSZ_TOP, {100, 100, 500, 700}, {100, 100, 1167, 700}},
        {WMSZ_TOPLEFT, {0, 0, 1600, 1000}, {0, 100, 1600, 1000}},
        {WMSZ_BOTTOM, {0, 0, 100, 900}, {0, 0, 1600, 900}},
        {None, {0, 0, 10, 10}, {0, 0, 10, 10}},
    };
    for (const Case& c : cases) EXPECT_EQ(FitDraggedRect(c.dragged, c.edge, ASPECT_RATIO), c.fitted);
    Window::SizeRules rules = SizeRules();
    EXPECT_EQ(rules.drag({100, 50, 1600, 720}, {.right = true}), Rect(100, 50, 1600, 900));
    // Here the last two numbers are width and height. The lower edge stays at 50 + 720 = 770, so a
    // height of 900 puts the top at -130.
    EXPECT_EQ(rules.drag({100, 50, 1600, 720}, {.left = true, .top = true}), Rect(100, -130, 1600, 900));
    // The rules made before this must follow it, so they look at the orientation when they are
    // called.
    Screen::SetOrientation(Screen::Orientation::Portrait);
    EXPECT_EQ(rules.drag({100, 50, 900, 720}, {.bottom = true}), Rect(100, 50, 405, 720));
    // 1080 * 9 / 16 is 607.5, rounded up.
    EXPECT_EQ(rules.fill({1920, 1080}), Vector2(608, 1080));
    Screen::Reset();
    EXPECT_EQ(rules.fill({1440, 900}), Vector2(1440, 810));
    // The exact height would be 562.5. Fitting the width to 562 instead would give 999 and leave a
    // gap.
    EXPECT_EQ(rules.fill({1000, 562}), Vector2(1000, 562)) << "no black line beside what was rounded";
    // The larger picture that fits: the height limits a wide screen, the width a tall one.
    EXPECT_EQ(FullScreenSize({2560, 1080}, ASPECT_RATIO), (Size{1920, 1080}));
    EXPECT_EQ(FullScreenSize({1920, 1200}, ASPECT_RATIO), (Size{1920, 1080}));
}
