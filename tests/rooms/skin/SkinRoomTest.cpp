/*
 * Puts up a room with a skin and tries what the player can do in it: use things, walk by tapping
 * and move the camera with two fingers. The fixture loads the tables and cameras, writes the
 * player into the room store and ties the skin object to a slot controller. The tests then change
 * the store or feed touches and let frames pass, since the room notices such changes only while it
 * is running. What they check is the state of the room's own parts.
 */
#include "client/app/screen/CameraManager.h"
#include "client/data/CSVDataManager.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/GameRoomSkinUtility.h"
#include "client/rooms/room/GameRoomPlayerSlot.h"
#include "client/rooms/room/GameRoomPlayerSlotController.h"
#include "client/rooms/skin/GameRoomInteractiveObject.h"
#include "client/rooms/skin/GameRoomInteractiveObjectController.h"
#include "client/rooms/skin/GameRoomPlayerMoveToClick.h"
#include "client/rooms/skin/GameRoomPlayerMover.h"
#include "client/rooms/skin/GameRoomSkinInteractiveObjectUtility.h"
#include "client/rooms/skin/GameRoomSkinObject.h"
#include "client/rooms/skin/GameRoomVirtualCameraController.h"
#include "engine/app/Engine.h"
#include "engine/camera/FreeLook.h"
#include "engine/input/Input.h"
#include "engine/render/Camera.h"
#include "tests/MakeObject.h"
#include "tests/app/FrameFixture.h"
#include "tests/data/LoadTable.h"

#include <gtest/gtest.h>

namespace {

constexpr int64_t Studio = 1, Sofa = 1, Turntable = 2;

// The player, user 7, dances in slot 1 of a room that has been put up in three dimensions.
class SkinRoomTest : public FrameFixture {
protected:
    // The order matters: the tables must be there before a skin is looked up, and the slot
    // controller before SetSkinObject takes it. The number 7 stands both in the player's data and
    // in slot 1, which is what makes that slot his own.
    void SetUp() override {
        FrameFixture::SetUp();
        CSVDataManager::LoadCSVData();
        for (const char* name : {"Item_GameRoomSkin.csv", "GameRoomSkinInteractiveObject.csv"}) LoadSampleTable(name);
        Instantiate(*ObjectTemplate::Load("App/Cameras"));
        Frames(1);
        NetDataManager::PlayerData().UserSeq = 7;
        Messages::RoomUserDancer& me = NetDataManager::GameRoomNetData().PlaySlotData[1];
        me.SlotIndex = 1;
        me.HasUserValue = true;
        me.UserInfo.UserSeq = 7;
        slots = MakeObject(R"(<Object><GameRoomPlayerSlotController _RoomUserDancerList="Slot"/>
            <Object name="Slot"><GameRoomPlayerSlot _slotIndex="1" _avatarWindow="Window"/>
                <Rect name="Window"><AvatarWindow _stand="Stand" _place="Stand"/><Rect name="Stand"/></Rect></Object></Object>)")
                    .GetComponent<GameRoomPlayerSlotController>();
        room = GameRoomSkinUtility::GetGameRoomSkinObject(Studio);
        room->SetSkinObject(Studio, slots);
        Frames(2);
    }
    // Hands out the entry in the store itself, so a test that writes to it moves the dancer. SetUp
    // must have made the entry, as the result of Find is used unchecked.
    static Messages::RoomUserDancer& Me() { return *NetDataManager::GameRoomNetData().PlaySlotData.Find(1); }
    template <class T> Ref<T> Part() const { return room->GetObject().GetComponentsInChildren<T>().at(0); }
    bool IsShown(const char* name) const { return room->GetObject().Find(name)->IsActive(); }

    // Each touch gets a frame of its own, so that down, move and up are seen one after the other.
    static void Touch(Input::Event::Kind kind, Vector2 place, int finger = 0) {
        Input::Feed({.kind = kind, .finger = finger, .position = place});
        Engine::Step(0.02);
    }
    // Takes a place in the room and taps the point of the screen where the object camera shows it,
    // so the result depends on where that camera stands.
    static void TapFloor(Vector3 place) {
        const Vector3 screen = CameraManager::Instance()->ObjectCamera()->WorldToScreen(place);
        Touch(Input::Event::Kind::TouchDown, {screen.x, screen.y});
        Touch(Input::Event::Kind::TouchUp, {screen.x, screen.y});
    }

    Ref<GameRoomPlayerSlotController> slots;
    Ref<GameRoomSkinObject> room;
};

TEST_F(SkinRoomTest, EveryRowHasItsRoomAndItsThings) {
    for (TableRow<ItemGameRoomSkinCSVData> skin : GameRoomSkinUtility::GameRoomSkinCSVTable())
        EXPECT_TRUE(GameRoomSkinUtility::GetGameRoomSkinObject(skin->Index)) << skin->Index;
    for (auto thing : GameRoomSkinInteractiveObjectUtility::InteractiveObjectCSVTable()) {
        EXPECT_TRUE(GameRoomSkinInteractiveObjectUtility::GetInteractiveObject(thing->Index)) << thing->Index;
        EXPECT_TRUE(GameRoomSkinInteractiveObjectUtility::GetInteractiveObjectSprite(thing->Index)) << thing->Index;
    }
    // An index without a row gives an empty reference.
    EXPECT_FALSE(GameRoomSkinUtility::GetGameRoomSkinObject(99));
}

TEST_F(SkinRoomTest, WhoIsNearAThingCanUseItUnlessSomebodyDoes) {
    const auto things = room->InteractiveObjectController();
    // Nobody has a position near a thing yet, and 0 means that none is in reach.
    EXPECT_EQ(things->InsideInteractiveObjectIndex(), 0);
    const Vector3 sofa = things->GetInteractiveObjectByIndex(Sofa)->CheckDistanceTransform()->Position();
    Me().Position = {.PosX = sofa.x + 1, .PosZ = sofa.z};
    Frames(1);
    EXPECT_EQ(things->InsideInteractiveObjectIndex(), Sofa);

    // Once somebody sits on the sofa it is passed over, and the next thing in reach is offered.
    things->StartInteractiveAction(Sofa, slots->GetRoomUserDancer(1));
    Frames(1);
    EXPECT_EQ(things->InsideInteractiveObjectIndex(), Turntable); // which stands at the same place
    things->EndInteractiveAction(Sofa);
    // Both things are free again, but a dancer who is already interacting is offered neither.
    Me().UserState = DancerSlotUserState::Interacting;
    Frames(1);
    EXPECT_EQ(things->InsideInteractiveObjectIndex(), 0);
}

TEST_F(SkinRoomTest, ATapOnTheFloorIsAWayThatTheServerIsAskedFor) {
    Part<GameRoomPlayerMoveToClick>()->SetEnable(true);
    TapFloor({0, 1, 3}); // the top of the shelf
    EXPECT_TRUE(IsShown("Walking/Signs/NotThere"));
    TapFloor({0, 0, 0});
    EXPECT_TRUE(IsShown("Walking/Here"));
    EXPECT_FALSE(IsShown("Walking/Signs/NotThere"));
    // After 1.2 seconds the sign is gone, yet the next tap still shows none: the pause between two
    // taps lasts longer than the sign.
    Pass(1.2f);
    EXPECT_FALSE(IsShown("Walking/Here"));
    TapFloor({0, 0, 0}); // too soon after the last one
    EXPECT_FALSE(IsShown("Walking/Here"));

    // The taps above only ask for a way, so the walk is started here by hand. Four seconds are
    // enough to arrive, and the goal is met within 0.2.
    Part<GameRoomPlayerMover>()->SetMove({0, 0, 0});
    EXPECT_TRUE(Part<GameRoomPlayerMover>()->IsMove());
    Pass(4);
    EXPECT_FALSE(Part<GameRoomPlayerMover>()->IsMove());
    EXPECT_NEAR(Part<GameRoomPlayerMover>()->Root()->Position().x, 0, 0.2f);
}

TEST_F(SkinRoomTest, TwoFingersBringTheCameraNearer) {
    Input::SetMultiTouch(true);
    const auto eye = Part<FreeLook>();
    const float before = eye->FieldOfView();
    // Finger 0 rests at 640 - from while finger 1 does the moving. Its first move stays in place,
    // so the second carries the whole change: pinch(50, 150) widens the gap from 100 to 200.
    auto pinch = [&](float from, float to) {
        Touch(Input::Event::Kind::TouchDown, {640 - from, 400});
        Touch(Input::Event::Kind::TouchDown, {640 + from, 400}, 1);
        Touch(Input::Event::Kind::TouchMove, {640 + from, 400}, 1);
        Touch(Input::Event::Kind::TouchMove, {640 + to, 400}, 1);
        Touch(Input::Event::Kind::TouchUp, {640 - from, 400});
        Touch(Input::Event::Kind::TouchUp, {640 + to, 400}, 1);
    };
    // The gap grows only from 100 to 105, which must not change the view at all, hence the exact
    // comparison.
    pinch(50, 55); // a trembling hand
    EXPECT_EQ(eye->FieldOfView(), before);
    pinch(50, 150);
    EXPECT_LT(eye->FieldOfView(), before);

    const float near = eye->FieldOfView();
    // With a fixed camera even a gap that shrinks from 300 to 200 leaves the view as it was.
    room->VirtualCameraController()->SetFixedCamera(true);
    pinch(150, 50);
    EXPECT_EQ(eye->FieldOfView(), near);
}

} // namespace
