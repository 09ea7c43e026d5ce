/*
 * Checks message boxes and the loading block. Boxes stand in line: one is shown, and the next
 * follows when it is answered or its scene is left. MessageBoxTest presses the back key or lets
 * time pass and reads the answers gathered by Note, or awaits a box in a task. LoadingBlockTest
 * holds the block for one or more reasons and notes which of their ends are told.
 */
#include "client/ui/messages/MessageBox.h"
#include "client/app/scenes/LoadingBlockUtility.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/task/TaskRunner.h"
#include "tests/app/FrameFixture.h"

using namespace MessageBoxUtility;

class MessageBoxTest : public FrameFixture {
protected:
    Action<void()> Note(std::string answer) {
        // The answer is copied, but the fixture is held by a bare pointer, so no box may answer
        // after the test.
        return Action<void()>::WithoutOwner([this, answer] { answers += answer; });
    }
    std::string answers;
};

TEST_F(MessageBoxTest, ShowsOneAfterTheOther) {
    MessageBoxConfirm("first", Note("confirm "), Note("exit "));
    MessageBoxConfirmCancel("second", Note("yes "), Note("no "));
    EXPECT_EQ(ShownMessage(), "first");
    // The back key gives the last action of a box: "exit " for the one with a single button, "no "
    // for the one with two.
    PressBack();
    EXPECT_EQ(answers, "exit ");
    EXPECT_EQ(ShownMessage(), "second");
    PressBack();
    EXPECT_EQ(answers, "exit no ");
    EXPECT_EQ(ShownMessage(), "");
    EXPECT_TRUE(IsEmpty());
}

TEST_F(MessageBoxTest, WaitsForTheNextSceneWhenThisOneIsLeft) {
    MessageBoxConfirm("old", Note("old"));
    SceneLoader::SceneLoad(SceneType::Result);
    Frames(1);
    // Asked while the scene is changing, it does not push the old box away but waits for the new
    // scene. The old one goes without calling its action.
    MessageBoxConfirm("new", Note("new"));
    EXPECT_EQ(ShownMessage(), "old");
    Pass(2);
    EXPECT_EQ(ShownMessage(), "new");
    EXPECT_EQ(answers, "");
}

TEST_F(MessageBoxTest, CountsDownAndConfirmsItself) {
    MessageBoxConfirmTimeWait("Bye", Note("gone"), 2);
    Frames(1);
    std::string first = ShownMessage();
    Pass(1.1f);
    // The text changes with the time left. After 1.1 seconds the box still waits; after 2.3 its
    // two seconds are over and it confirms itself.
    EXPECT_NE(ShownMessage(), first);
    EXPECT_EQ(answers, "");
    Pass(1.2f);
    EXPECT_EQ(answers, "gone");

    MessageBoxConfirmTimeWait("Bye", Note("never"), 1);
    Frames(1);
    // Clearing must end the countdown as well, or "never" would be added during the next three
    // seconds.
    MessageBoxClear();
    Pass(3);
    EXPECT_EQ(answers, "gone");
}

TEST_F(MessageBoxTest, WaitingClosesWhenItIsTold) {
    bool isDone = false;
    MessageBoxWaiting("wait", [&] { return isDone; });
    // Has no condition to wait for, so it goes by itself when its turn comes.
    MessageBoxWaiting("at once", {});
    // The back key does not close a waiting box.
    PressBack();
    EXPECT_EQ(ShownMessage(), "wait");
    isDone = true;
    Pass(1.1f);
    EXPECT_TRUE(IsEmpty());
}

TEST_F(MessageBoxTest, AnAnswerMayAskAgain) {
    MessageBoxConfirm("first", {}, Action<void()>::WithoutOwner([] {
                          // Clears the boxes and asks anew while the first one is still being
                          // answered. The new box must survive the closing of the old one.
                          MessageBoxClear();
                          MessageBoxConfirm("second");
                      }));
    PressBack();
    EXPECT_EQ(ShownMessage(), "second");
}

class LoadingBlockTest : public FrameFixture {
protected:
    // isReady is kept by reference and read again in later frames, so it must be a variable that
    // outlives the wait; a literal would be gone after the call.
    std::shared_ptr<LoadingItemInfo> Wait(SceneObject& object, const bool& isReady, const std::string& name) {
        auto item = LoadingBlockUtility::Loading(&object, {[&isReady] { return isReady; }});
        item->SetOnStopLoading(Action<void()>::WithoutOwner([this, name] { stopped += name; }));
        return item;
    }
    std::string stopped;
};

TEST_F(LoadingBlockTest, StaysForTheLastReason) {
    SceneObject& object = SceneObject::Create();
    bool isReady1 = false, isReady2 = false;
    Wait(object, isReady1, "1");
    Wait(object, isReady2, "2");
    EXPECT_TRUE(LoadingBlockUtility::IsLoading());
    isReady1 = true;
    Frames(2);
    EXPECT_TRUE(LoadingBlockUtility::IsLoading());
    // The first reason is over, but its end is not told while the block stays. When the second is
    // over too, both are told in the order they came.
    EXPECT_EQ(stopped, "");
    isReady2 = true;
    Frames(2);
    EXPECT_FALSE(LoadingBlockUtility::IsLoading());
    EXPECT_EQ(stopped, "12");
}

TEST_F(LoadingBlockTest, EndsWithItsObjectWhenItIsClearedOrInTime) {
    SceneObject &object = SceneObject::Create(), &other = SceneObject::Create();
    bool never = false;
    Wait(object, never, "gone");
    // The reason ends with its object, and its action is not called: the first round below still
    // finds stopped empty.
    DestroyNow(Ref<SceneObject>(&object));
    Frames(2);
    EXPECT_FALSE(LoadingBlockUtility::IsLoading());

    // False has to come first: stopped is not emptied between the rounds, so an earlier "cleared"
    // would spoil the check for silence.
    for (bool isCalled : {false, true}) {
        std::shared_ptr<LoadingItemInfo> item = Wait(other, never, "cleared");
        LoadingBlockUtility::Clear(item, isCalled);
        // Clear has also emptied the caller's pointer.
        EXPECT_FALSE(item);
        Frames(2);
        EXPECT_FALSE(LoadingBlockUtility::IsLoading());
        EXPECT_EQ(stopped, isCalled ? "cleared" : "");
    }

    // The condition stays false, so the limit of one second must end it: still there at 0.8, gone
    // at 1.3. Such an end is not told, so stopped keeps "cleared".
    LoadingBlockUtility::Loading(&other, {[] { return false; }}, 1)->SetOnStopLoading(Action<void()>::WithoutOwner([&] {
        stopped = "late";
    }));
    Pass(0.8f);
    EXPECT_TRUE(LoadingBlockUtility::IsLoading());
    Pass(0.5f);
    EXPECT_FALSE(LoadingBlockUtility::IsLoading());
    EXPECT_EQ(stopped, "cleared");
    EXPECT_FALSE(LoadingBlockUtility::Loading(nullptr, {}));
}

TEST_F(MessageBoxTest, CanBeAwaitedAlsoWhenItIsCleared) {
    using enum MessageBoxAnswer;
    // Static, so that the lambda needs no capture: what a coroutine lambda captures lives in the
    // lambda object, not in the coroutine's frame.
    static std::vector<MessageBoxAnswer> given;
    auto note = [](Task<MessageBoxAnswer> box) -> Task<> { given.push_back(co_await std::move(box)); };
    StartGlobalTask(note(AskConfirmCancel("two buttons")));
    StartGlobalTask(note(AskConfirm("one button")));
    // Stopping the task does not take its box out of the line. It is shown in its turn, but its
    // answer reaches nobody, so only two answers are given below.
    StartGlobalTask(note(AskConfirm("its task is stopped"))).Stop();
    StartGlobalTask(note(AskConfirm("shown when the scene ends")));
    StartGlobalTask(note(AskConfirm("never shown")));
    for (const char* shown : {"two buttons", "one button", "its task is stopped"}) {
        EXPECT_EQ(ShownMessage(), shown);
        PressBack();
    }
    EXPECT_EQ(given, (std::vector{Cancel, Exit}));
    SceneLoader::SceneLoad(SceneType::Result);
    Pass(2);
    // The change of scene clears the shown box and the one behind it, and both tasks go on with
    // Cleared where they would otherwise wait for ever.
    EXPECT_EQ(given, (std::vector{Cancel, Exit, Cleared, Cleared}));
}
