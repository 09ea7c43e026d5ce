/*
 * Checks parts of the lobby: points that return with time, banner data, the way back in the status
 * bar, the music player, the news of the day and small pieces of screen. Tests of whole screens go
 * through a scripted Player who signs in and taps, while singletons such as StatusBarUI and
 * BGMPlayer are also called and read directly. The last three build a few objects from markup and
 * step the frames themselves.
 */
#include "client/app/options/OptionDataManager.h"
#include "client/app/sound/SoundManager.h"
#include "client/avatar/AvatarController.h"
#include "client/data/CSVDataManager.h"
#include "client/lobby/BGMPlayer.h"
#include "client/lobby/BgmPlayerScrollController.h"
#include "client/lobby/CameraZoomInOut.h"
#include "client/lobby/MainBannerUtility.h"
#include "client/lobby/MainDancingHall_ShowDancer.h"
#include "client/lobby/MainSocialIconUI.h"
#include "client/net/NetDataManager.h"
#include "client/player/LocalUserData.h"
#include "client/player/PlayerInfo.h"
#include "client/rhythm/MusicUtility.h"
#include "client/statusbar/ApRecovery.h"
#include "client/statusbar/StatusBarUI.h"
#include "client/storage/local/OffLineDataManager.h"
#include "engine/app/Screen.h"
#include "engine/input/Input.h"
#include "engine/render/Camera.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/CanvasGroup.h"
#include "tests/MakeObject.h"
#include "tests/Player.h"
#include "tests/app/FrameFixture.h"

namespace {

TEST(ApRecovery, GivesThePointsOfTheTimeThatHasPassed) {
    struct Case {
        int ap, frequency;
        float remain, elapsed;
        int expectedAp;
        float expectedRemain;
    };
    // For the sleeping phone, 20 of the 200 s finish the running point and the other 180 give
    // three more, so 10 becomes 14 and a full 60 s remain. With 15 s left and 20 passed, 5 s go
    // into the next point and 55 remain. In the first case the remainder stays at 20 though 10 s
    // have passed, so elapsed must be the whole time since that remainder was set; short steps
    // would not add up.
    for (const Case& one : {Case{10, 60, 20, 10, 10, 20},                                    // not yet
                            Case{99, 300, 0.5f, 1, 100, 300}, Case{10, 60, 20, 200, 14, 60}, // the phone slept
                            Case{10, 60, 15, 20, 11, 55}, Case{98, 1, 1, 1000, 100, 1},      // never more than full
                            Case{10, 60, 0, 1, 11, 60},    // no time left is no remainder
                            Case{10, 0, 0, 100, 10, 0}}) { // nothing comes back
        PlayerInfo player;
        player.Ap = one.ap;
        player.ApUpdateFrequencySec = one.frequency;
        player.ApUpdateRemainSec = one.remain;
        ApRecovery::Recover(player, one.elapsed);
        EXPECT_EQ(player.Ap, one.expectedAp) << one.elapsed;
        EXPECT_FLOAT_EQ(player.ApUpdateRemainSec, one.expectedRemain) << one.elapsed;
    }
}

TEST(MainBanner, ReadsDatesOfAnyKindAndPlacesByTheirNames) {
    const DateTime date(638'000'000'000'000'000);
    // The upper two bits hold the kind, and GetDate has to strip them from the ticks. 638e15 lies
    // below 2^62, about 4.6e18, so the two do not overlap; kind 2 makes the number negative.
    for (int64_t kind : {0, 1, 2}) EXPECT_EQ(MainBannerUtility::GetDate(kind << 62 | date.ticks), date);
    EXPECT_EQ(MainBannerUtility::GetMoveValue("CoupleStore"), MoveValue::CoupleStore);
    EXPECT_EQ(MainBannerUtility::GetMoveValue("Nowhere"), MoveValue::None);
}

// Screens that lie over each other, each with its way back.
struct Panel : Object {
    // The bar calls this on a tap of Back; the screen itself has to take its entry off, or the bar
    // would stay on it.
    void Close() { StatusBarUI::Instance()->PopStatusBarBackMove(); }
};

TEST(StatusBar, LeadsBackFromTheNewestScreenToTheFirst) {
    Player player;
    player.Do("given Veteran\nsigned in");
    StatusBarUI& bar = *StatusBarUI::Instance();
    Panel first, second;
    bar.SetStatusBarBackMove("menu_vip", {&first, &Panel::Close});
    bar.SetStatusBarBackMove("menu_training", {&second, &Panel::Close});
    player.Do("see BackMove/$menu_training\nnot see StatusBar/Profile\ntap BackMove/Back\nsee BackMove/$menu_vip");
    player.Do("tap BackMove/Back\nsee StatusBar/Profile\nnot see BackMove");
    EXPECT_EQ(bar.StatusBarMode(), StatusBarModeType::Profile);
    bar.PopStatusBarBackMove(); // one too many changes nothing
    EXPECT_EQ(bar.StatusBarMode(), StatusBarModeType::Profile);
}

TEST(BGMPlayer, GoesRoundItsListAndOnAfterADance) {
    Player player;
    player.Do("given Veteran\nsigned in");
    BGMPlayer& music = *BGMPlayer::Instance();
    const int count = static_cast<int>(music.BgmMusicIndexList().size());
    // With a single song, the one before and the one after would be the same index and prove
    // nothing.
    ASSERT_GT(count, 1);
    music.SelectIndex(0);
    music.PrevPlay();
    EXPECT_EQ(music.GetSelectIndex(), count - 1);
    music.NextPlay();
    EXPECT_EQ(music.GetSelectIndex(), 0);

    const Ref<AudioSource>& source = SoundManager::Instance().GlobalBGM();
    // Jumps to half a second before the end so that the song runs out within the wait.
    source->SetPlaybackTime(source->Clip()->Length() - 0.5f);
    player.Wait(2); // the next song follows by itself
    EXPECT_EQ(music.GetSelectIndex(), 1);
    EXPECT_TRUE(music.IsPlay());

    music.StopBgm();
    EXPECT_FALSE(music.IsPlay());
    // Coming out of a dance goes on to the song after the stopped one, from 1 to 2; with two songs
    // 2 % 2 leads back to 0.
    music.ExitInGamePlayBGM();
    EXPECT_TRUE(music.IsPlay());
    EXPECT_EQ(music.GetSelectIndex(), 2 % count);

    music.PauseBgm(); // what the player has stopped himself stays silent
    music.StopBgm();
    music.ExitInGamePlayBGM();
    EXPECT_FALSE(music.IsPlay());
    EXPECT_TRUE(music.IsPause());
    const auto next = MusicUtility::GetMusicInfo(music.BgmMusicIndexList()[music.GetSelectIndex()]);
    player.Do("start Main\nsee MusicPanel/\"" + next->MusicName() + "\""); // the strip says what would play
    // The same call lifts the pause again.
    music.PauseBgm();
    EXPECT_TRUE(music.IsPlay());
}

TEST(BGMPlayer, ListsTheSongsOfTheNewestTables) {
    Player player;
    player.Do("given Veteran\nsigned in");
    BGMPlayer& music = *BGMPlayer::Instance();
    // The window is still closed, so the search has to include inactive objects.
    const Ref<BgmPlayerScrollController> list =
        music.GetObject().GetComponentInChildren<BgmPlayerScrollController>(/*withInactive=*/true);
    music.Open();
    player.Wait(0.1);
    EXPECT_EQ(list->TableData(), music.BgmMusicIndexList());
    music.Close();
    // An emptied table would show up a leftover: after BGMPlayerSetData the reopened window must
    // list none of the old songs.
    CSVDataManager::MUSIC = {};
    music.BGMPlayerSetData(); // the next login
    music.Open();
    player.Wait(0.1);
    EXPECT_TRUE(list->TableData().empty());
}

TEST(OptionPopUp, OpensWhateverIsStored) {
    Player player;
    player.Do("given Veteran\nsigned in");
    // -7 is no level at all; the window must still open and show Low.
    OptionDataManager::Instance().SetQualityLevelType(static_cast<QualityLevelType>(-7));
    player.Do("open OptionPopUp\ntap GraphicTab\nsee Quality/Low");
}

TEST(MainScene, GreetsWithTheNewsOfTheDayOneAfterTheOther) {
    Player player;
    player.Do("given Veteran\nsigned in");
    LocalUserData& seen = OffLineDataManager::LocalUserData;
    // Nought counts as not shown today, so attendance, magazine and event open by themselves
    // again.
    seen.LastAutoOpenEventAttendanceTime = seen.LastAutoOpenMagazineTime = seen.LastAutoOpenEventTime = 0;
    // A present whose answer gets lost leads him back into the lobby, where the rest of the news awaits him.
    player.Do("server say Event.ReceiveEventAttendanceReward gibberish\nstart Main\nsee $event_title_1\n"
              "tap Day/\"Day 1\"\nsee \"[Recv \"\ntap MessageBox/$msg_btn_confirm\nsee PopMagazine\nback\n"
              "see $event_title_3\nback\ntap SeasonPass");
    // The attendance window stays marked as shown although its answer was lost, or it would open
    // again on the return to the lobby.
    EXPECT_FALSE(seen.IsAutoOpenEventAttendanceTime());
}

TEST(MainScene, ShowsACoupleTogether) {
    Player player;
    player.Do("given Veteran\nsigned in");
    // The couple has to be known before Main starts, because the dancers are looked for right
    // after that.
    NetDataManager::PlayerData().Couple.SetCoupleInfo(Messages::CoupleInfo(), Messages::UserCoupleInfo(), std::nullopt);
    player.Do("start Main\nsee Doors\npicture LobbyCouple");
    for (const char* place : {"World/Dancers/Male", "World/Dancers/Female"}) {
        Ref<SceneObject> root = Scenes::Find(place);
        EXPECT_TRUE(root && root->IsActive() && root->GetComponentInChildren<AvatarController>()) << place;
    }
}

class LobbyPartsTest : public FrameFixture {};

TEST_F(LobbyPartsTest, ASmallMenuOpensAndCloses) {
    auto icon = MakeObject(R"(<Rect><MainSocialIconUI _subMenuGroup="Menu"/><Rect name="Menu"/></Rect>)")
                    .GetComponent<MainSocialIconUI>();
    SceneObject& menu = *icon->GetObject().Find("Menu");
    Frames(1);
    EXPECT_FALSE(menu.IsActive());
    icon->SetActiveSubMenu(true);
    // Half a second outlasts the opening, after which the scale must be exactly 1; closing also
    // takes time, and the menu is switched off at its end.
    Pass(0.5f);
    EXPECT_TRUE(menu.IsActive());
    EXPECT_EQ(menu.GetTransform().LocalScale(), Vector3(1, 1, 1));
    icon->SetActiveSubMenu(false);
    Pass(0.5f);
    EXPECT_FALSE(menu.IsActive());
}

TEST_F(LobbyPartsTest, APageOfTheDancingHallFadesIn) {
    // The page starts inactive, so Open has to switch it on itself.
    auto page = MakeObject(R"(<Rect active="false"><MainDancingHall_ShowDancer _contentGroup="Content"/>
        <Rect name="Content"><CanvasGroup/></Rect></Rect>)")
                    .GetComponent<MainDancingHall_ShowDancer>();
    const CanvasGroup& content = *page->GetObject().Find("Content")->GetComponent<CanvasGroup>();
    page->Open();
    // 0.1 s falls inside the fade, and 0.6 s in all lies past it.
    Pass(0.1f);
    EXPECT_TRUE(page->GetObject().IsActive());
    EXPECT_LT(content.Alpha(), 1);
    Pass(0.5f);
    EXPECT_EQ(content.Alpha(), 1);
    page->Close();
    EXPECT_FALSE(page->GetObject().IsActive());
}

TEST_F(LobbyPartsTest, FingersMoveAndZoomTheCamera) {
    // The dot names the object itself, so the camera and the parent that moves are one here, and
    // its own transform shows the way travelled.
    auto zoom = MakeObject(R"(<Object><Camera orthographicSize="6"/><CameraZoomInOut _targetCamera="." _cameraParent="."
        _movePositionMin="-5 0 -5" _movePositionMax="5 0 5"/></Object>)")
                    .GetComponent<CameraZoomInOut>();
    // Lets a frame go by after each event, so the component sees them one by one.
    auto touch = [](Input::Event::Kind kind, int finger, Vector2 place) {
        Input::Feed({.kind = kind, .finger = finger, .position = place});
        Frames(1);
    };
    using enum Input::Event::Kind;
    Input::SetMultiTouch(true);
    Transform& place = zoom->GetTransform();
    touch(TouchDown, 0, {600, 300});
    touch(TouchMove, 0, {500, 300});
    EXPECT_GT(place.LocalPosition().x, 0);
    EXPECT_EQ(place.LocalPosition().z, 0);
    // Swings between x 500 and 100 and ends at 100; however often the finger drags, the camera may
    // not pass the 5 of _movePositionMax.
    for (int i = 0; i < 60; ++i) touch(TouchMove, 0, {500 - 400.0f * static_cast<float>(i % 2), 300});
    EXPECT_LE(place.LocalPosition().x, 5);
    touch(TouchDown, 1, {700, 300});
    // The fingers stand at 100 and 700, then at 100 and 900: the gap grows from 600 to 800, and
    // the orthographic size shrinks.
    touch(TouchMove, 1, {900, 300}); // apart: closer
    EXPECT_LT(zoom->GetComponent<Camera>()->OrthographicSize(), 6);
    // Input is shared beyond this test, so no finger may stay down.
    touch(TouchUp, 0, {500, 300});
    touch(TouchUp, 1, {900, 300});
}

} // namespace
