/*
 * Feeds raw events into Input and checks what each frame makes of them. Events wait in a queue
 * until BeginFrame, which spreads them over frames so that no press or release is lost. Touches,
 * held keys and typed text are all read from that one static state, so a test sees them only after
 * beginning a frame.
 */
#include "engine/input/Input.h"

#include <gtest/gtest.h>

namespace {

using Kind = Input::Event::Kind;

class InputTest : public testing::Test {
protected:
    // The state is static and outlives a test, fingers, keys and the multi-touch setting included.
    void SetUp() override { Input::Reset(); }
    static void Touch(Kind kind, int finger, float x = 0) {
        Input::Feed({.kind = kind, .finger = finger, .position = {x, 0}});
    }
    static void Key(Kind kind, KeyCode key) { Input::Feed({.kind = kind, .key = key}); }
    // This frame's touches, such as "0:Began 1:Moved".
    static std::string Frame() {
        // Indexed by the phase's number, so the order must match that of the enum.
        static const char* const phases[] = {"Began", "Moved", "Stationary", "Ended", "Canceled"};
        Input::BeginFrame();
        std::string text;
        for (const auto& touch : Input::Touches())
            text +=
                (text.empty() ? "" : " ") + std::to_string(touch.finger) + ":" + phases[static_cast<int>(touch.phase)];
        return text;
    }
};

TEST_F(InputTest, EveryEdgeLastsAFrame) {
    // All four events come before the first frame. That one stops after the touch down at 5; the
    // move to 8 and the lift at 9 share the second, with a delta of 9 - 5 = 4; the new touch has
    // to wait for the third.
    Touch(Kind::TouchDown, 0, 5);
    Touch(Kind::TouchMove, 0, 8);
    Touch(Kind::TouchUp, 0, 9);
    Touch(Kind::TouchDown, 0, 20);
    EXPECT_EQ(Frame(), "0:Began");
    EXPECT_EQ(Input::Touches()[0].position.x, 5);
    EXPECT_TRUE(Input::MouseDown() && Input::MouseHeld() && !Input::MouseUp());
    EXPECT_EQ(Frame(), "0:Ended");
    EXPECT_EQ(Input::Touches()[0].delta.x, 4);
    EXPECT_TRUE(!Input::MouseDown() && !Input::MouseHeld() && Input::MouseUp());
    EXPECT_EQ(Frame(), "0:Began");
    EXPECT_EQ(Frame(), "0:Stationary");
}

TEST_F(InputTest, OtherFingersAreIgnoredWhileOneIsDown) {
    Touch(Kind::TouchDown, 0);
    Touch(Kind::TouchDown, 1);
    EXPECT_EQ(Frame(), "0:Began");
    Touch(Kind::TouchUp, 0);
    // Finger 1 went down while 0 was held, so it stays ignored even after 0 lifts. Finger 2 comes
    // after that lift in the queue and counts, though its start waits for the next frame.
    Touch(Kind::TouchMove, 1, 3);
    Touch(Kind::TouchDown, 2);
    EXPECT_EQ(Frame(), "0:Ended");
    EXPECT_EQ(Frame(), "2:Began"); // came after the first had gone
    Touch(Kind::TouchCancel, 2);
    EXPECT_EQ(Frame(), "2:Canceled");

    Input::SetMultiTouch(true);
    Touch(Kind::TouchDown, 0);
    Touch(Kind::TouchDown, 1);
    EXPECT_EQ(Frame(), "0:Began 1:Began");
    Touch(Kind::TouchMove, 1, 7);
    EXPECT_EQ(Frame(), "0:Stationary 1:Moved");
}

TEST_F(InputTest, WhatIsTypedKeepsItsOrderAndNeverWaits) {
    Key(Kind::KeyDown, KeyCode::A);
    Input::Feed({.kind = Kind::Text, .text = "a"});
    Key(Kind::KeyUp, KeyCode::A);
    Key(Kind::KeyDown, KeyCode::Backspace);
    Key(Kind::KeyDown, KeyCode::Escape);
    Input::BeginFrame();
    EXPECT_TRUE(Input::KeyDown(KeyCode::A) && Input::KeyHeld(KeyCode::A) && Input::KeyDown(KeyCode::Escape));
    // The four are A, its text, Backspace and Escape, in the order they were fed; the release of A
    // isn't among them.
    ASSERT_EQ(Input::TypedText().size(), 4u);
    EXPECT_EQ(Input::TypedText()[1].text, "a");
    EXPECT_EQ(Input::TypedText()[2].key, KeyCode::Backspace);
    // The release was fed before Backspace, yet it is put off to this frame without holding up the
    // keys behind it.
    Input::BeginFrame();
    EXPECT_TRUE(Input::KeyUp(KeyCode::A) && !Input::KeyHeld(KeyCode::A)) << "a release lasts a frame of its own";
    EXPECT_EQ(Input::TypedText().size(), 0u);

    // A key that stays down repeats for the text, but goes down once.
    Key(Kind::KeyDown, KeyCode::Backspace);
    // Backspace has not been released since it was first fed, so this press counts as a repeat.
    Input::BeginFrame();
    EXPECT_FALSE(Input::KeyDown(KeyCode::Backspace));
    EXPECT_EQ(Input::TypedText().size(), 1u);
}

} // namespace
