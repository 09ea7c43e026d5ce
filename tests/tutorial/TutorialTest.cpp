/*
 * Plays tutorials from a small table and checks after each press which phase has come and whether
 * the popup is still open. A test adds the objects to be touched before it starts a tutorial, then
 * goes through written pages with PressNext and through touches with Press("Area"). Only the first
 * test does without all this and asks a TutorialNetData directly.
 */
#include "client/app/scenes/SceneLoader.h"
#include "client/data/CSVDataManager.h"
#include "client/net/NetDataManager.h"
#include "client/tutorial/PopTutorialUI.h"
#include "client/tutorial/TutorialNetData.h"
#include "client/tutorial/TutorialSenario_Dancinghall.h"
#include "client/tutorial/TutorialUtility.h"
#include "engine/scene/RectTransform.h"
#include "engine/ui/Button.h"
#include "tests/MakeObject.h"
#include "tests/app/FrameFixture.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

TEST(TutorialNetData, TheLastTutorialOfANewPlayerEndsThemAll) {
    TutorialNetData data;
    data.SetData(
        {.TutorialProgression = {TutorialType::ShowDancer, TutorialType::Dancinghall, TutorialType::Training}});
    EXPECT_FALSE(data.IsComplete_NewPlayer());
    data.SetComplete(TutorialType::Couple);
    EXPECT_FALSE(data.IsComplete_NewPlayer());
    // This is the last of five. NewPlayer_End then counts as complete too, though nobody has set
    // it.
    data.SetComplete(TutorialType::ShoppingMall);
    EXPECT_TRUE(data.IsComplete_NewPlayer() && data.IsComplete(TutorialType::NewPlayer_End));

    data.SetData(
        {.TutorialProgression = {TutorialType::NewPlayer_End}}); // as the server says, whatever else is missing
    EXPECT_TRUE(data.IsComplete_NewPlayer());
}

// Tutorials with the steps of a table, and no servers: whatever is reported to them is refused.
class TutorialTest : public FrameFixture {
protected:
    void SetUp() override {
        FrameFixture::SetUp();
        // The tests rely on details of these rows. Condition has its phase 2 before its phase 1,
        // and the comma in "a1,a2" separates two pages. In Dancinghall, phases with a text take
        // turns with phases that want a touch.
        CSVDataManager::TUTORIAL = CSVList<TutorialCSVData>(
            "TutorialGroupId,TutorialPhase,NpcImage,NpcText,TutorialImageFileName,UIText,UseTouchPoint,Reward\n"
            ",,,,,,,\n"
            "Condition,2,luna,\"b\",0,0,FALSE,FALSE\n"
            "Condition,1,luna,\"a1,a2\",0,0,FALSE,FALSE\n"
            "Dancinghall,1,luna,\"hello\",0,0,FALSE,FALSE\n"
            "Dancinghall,2,0,,0,0,TRUE,FALSE\n"
            "Dancinghall,3,luna,\"rooms\",0,0,FALSE,FALSE\n"
            "Dancinghall,4,0,,0,0,TRUE,FALSE\n" // nothing to touch here
            "Dancinghall,5,luna,\"yours\",0,0,FALSE,FALSE\n"
            "Dancinghall,6,0,,0,0,TRUE,FALSE\n"
            "Training,12,luna,\"well done\",0,0,FALSE,FALSE\n"
            "ShoppingMall,1,luna,\"clothes\",0,0,FALSE,FALSE\n");
        // Has to come after the table, whose rows decide which tutorials there are.
        TutorialManager::Initialize();
    }

    // Calls the click handlers directly, so neither the place of a button nor what covers it plays
    // a part. The popup must be open. A name that no button has presses nothing, and only the
    // checks that follow can show it.
    static void Press(const std::string& name) {
        for (const Ref<Button>& button : PopTutorialUI::Instance()->GetObject().GetComponentsInChildren<Button>())
            if (button->GetObject().Name() == name) button->onClick();
        // Gives the popup time to close or to show its next step before the test looks.
        Frames(2);
    }
    static void PressNext() {
        Pass(5); // the page is written
        Press("Next");
    }
};

TEST_F(TutorialTest, ASimpleOneShowsAllItsStepsInOrder) {
    auto condition = TutorialManager::GetTutorial(TutorialType::Condition);
    ASSERT_TRUE(condition);
    // The steps are 1 and 2, so the tutorial is complete at 3, one past the last, whatever the
    // order of the rows.
    EXPECT_THAT((std::vector<int>{condition->StartPhase(), condition->CompletePhase()}), ElementsAre(1, 3));
    EXPECT_FALSE(TutorialManager::GetTutorial(TutorialType::Couple)) << "the table has no steps for it";

    EXPECT_TRUE(TutorialUtility::CheckTutorialStart(TutorialType::Condition));
    PressNext(); // two pages
    // The first press has only turned from "a1" to "a2", which belong to the same phase. The
    // second one leads to phase 2.
    EXPECT_EQ(condition->CurrentPhase(), 1);
    PressNext();
    EXPECT_EQ(condition->CurrentPhase(), 2);
    PressNext();
    EXPECT_TRUE(condition->IsComplete());
    EXPECT_FALSE(PopTutorialUI::Instance());
}

TEST_F(TutorialTest, ATouchOnTheLightPressesWhatLiesBelow) {
    int pressed = 0;
    SceneObject& button = MakeObject("<Rect name='Hall'><Image/></Rect>");
    // Belongs to phase 2, which comes up when "hello" has been read. The action stands for the
    // button's own click, and the counter shows that it runs just once.
    TutorialUtility::AddTargetObject({TutorialType::Dancinghall,
                                      2,
                                      &button.GetTransform(),
                                      Action<void()>::WithoutOwner([&] { ++pressed; }),
                                      {200, 80}});
    TutorialUtility::CheckTutorialStart(TutorialType::Dancinghall);
    PressBack();
    ASSERT_TRUE(PopTutorialUI::Instance()) << "the back key doesn't lead out";
    PressNext();
    Press("Area");
    EXPECT_EQ(pressed, 1);
    // Phases 3 to 6 are still to come, but they don't follow by themselves: the popup closes until
    // the tutorial is started again below.
    EXPECT_FALSE(PopTutorialUI::Instance());

    // A later screen goes on with its own steps, and one without a way to end is passed over.
    using enum TutorialSenario_Dancinghall::PhaseType;
    EXPECT_TRUE(TutorialUtility::CheckTutorialStart(TutorialType::Dancinghall, {ChannelEnter}));
    PressNext();
    // Phase 4 wants a touch, but no target was added for it. The phase is reached all the same,
    // and no popup stays open that nobody could close.
    EXPECT_EQ(TutorialManager::GetTutorial(TutorialType::Dancinghall)->CurrentPhase(), 4);
    EXPECT_FALSE(PopTutorialUI::Instance());
}

TEST_F(TutorialTest, TheWholeButtonTakesTheTouch) {
    RectTransform& button = MakeObject("<Rect name='Hall'/>").GetRect();
    // Unlike the target in the test before, this one has no size of its own, so the area must take
    // that of the button.
    TutorialUtility::AddTargetObject({TutorialType::Dancinghall, 2, &button});
    TutorialUtility::CheckTutorialStart(TutorialType::Dancinghall);
    PressNext();
    const RectTransform& area = PopTutorialUI::Instance()->GetObject().Find("TouchPoint/Place/Area")->GetRect();
    // Both sizes are set while the popup is already open. It isn't enough to measure the button
    // once at the start; the area has to follow within a frame.
    for (Vector2 size : {Vector2{180, 64}, Vector2{320, 240}}) { // its screen may lay it out later
        button.SetSizeDelta(size);
        Frames(1);
        EXPECT_EQ(area.Size(), size);
    }
}

TEST_F(TutorialTest, TheHandStaysOnTheScreenAndOffASmallButton) {
    SceneObject& button = MakeObject("<Rect name='Menu'/>");
    TutorialUtility::AddTargetObject({TutorialType::Dancinghall, 2, &button.GetTransform(), {}, {80, 80}});
    TutorialUtility::CheckTutorialStart(TutorialType::Dancinghall);
    PressNext();
    const RectTransform& screen = PopTutorialUI::Instance()->GetObject().Find("TouchPoint")->GetRect();
    const RectTransform& hand = screen.GetObject().Find("Place/Area/Hand")->GetRect();
    // Places are measured from the middle of the screen, so half its size is a corner.
    const Vector2 half = Vector2{screen.GetRectangle().width, screen.GetRectangle().height} / 2;
    // The middle and two opposite corners. The lit place is 80 wide and reaches 40 from its
    // centre, so 44 leaves 4 between it and the edges. There the hand has the least room.
    for (Vector2 place : {Vector2{0, 0}, half - Vector2(44, 44), Vector2(44, 44) - half}) {
        // The button doesn't lie under the popup, so the place goes through world coordinates, and
        // the corners of the hand come back the same way.
        button.GetTransform().SetPosition(screen.LocalToWorld().Point({place.x, place.y, 0}));
        Frames(1);
        for (Vector3 world : hand.WorldCorners()) {
            const Vector3 corner = screen.ToLocal(world);
            EXPECT_TRUE(screen.GetRectangle().Contains({corner.x, corner.y})) << corner.x << " " << corner.y;
            // Each corner must be more than 24 above or below the centre of the button. With the
            // button at 0, a corner at 30 or -30 passes and one at 10 fails.
            EXPECT_GT(std::abs(corner.y - place.y), 24) << "it covers the word";
        }
    }
}

TEST_F(TutorialTest, TheEndOfOneCanBeginAnother) {
    NetDataManager::Tutorial().SetComplete(TutorialType::Training); // so its last step waits for nothing
    auto training = TutorialManager::GetTutorial(TutorialType::Training);
    // Begins at phase 12, the only one that the table has for Training, so a single press
    // completes it.
    training->PlayTutorialPhaseSingle(12);
    PressNext();
    EXPECT_TRUE(training->IsComplete());
    ASSERT_TRUE(PopTutorialUI::Instance()) << "the mall's follows";
    PressNext();
    EXPECT_EQ(TutorialManager::GetTutorial(TutorialType::ShoppingMall)->CurrentPhase(), 1); // it goes on in the mall
    EXPECT_FALSE(PopTutorialUI::Instance());
}

TEST_F(TutorialTest, WhatAStepWaitsForFailsAndTheLobbyBeginsAnew) {
    SceneObject& button = MakeObject("<Rect name='Confirm'><Image/></Rect>");
    using enum TutorialSenario_Dancinghall::PhaseType;
    // The target must be there before the phase that lights it up; the page of the room is read
    // first.
    TutorialUtility::AddTargetObject({TutorialType::Dancinghall, PopGameRoomConfirmBtn, &button.GetTransform()});
    TutorialUtility::CheckTutorialStart(TutorialType::Dancinghall, {PopGameRoom});
    PressNext();
    Press("Area");
    // The touch alone doesn't end this step. A second later the popup must still be there, since
    // what the step waits for hasn't come.
    Pass(1);
    ASSERT_TRUE(PopTutorialUI::Instance()) << "it waits for the room";
    // Plays the part of the failure. The popup must then close, and a scene must be loading; which
    // one isn't checked here.
    TutorialUtility::GetTutorial<TutorialSenario_Dancinghall>(TutorialType::Dancinghall)->GiveUp();
    Frames(2);
    EXPECT_FALSE(PopTutorialUI::Instance());
    EXPECT_TRUE(SceneLoader::IsSceneLoad());
}
