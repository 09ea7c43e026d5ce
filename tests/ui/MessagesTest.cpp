/*
 * Checks four kinds of short messages: snack, notification, instance and toss. SetUp makes their
 * objects from templates; the tests hand over texts, let time pass and read the label through
 * Shown, which gives an empty text when the label is switched off. A new snack or toss takes the
 * place of the old one, while notices and instance messages wait in line.
 */
#include "client/app/scenes/SceneLoader.h"
#include "client/ui/messages/InstanceMessage.h"
#include "client/ui/messages/NotificationMessage.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "client/ui/messages/TossMessage.h"
#include "engine/content/Content.h"
#include "engine/content/Files.h"
#include "engine/core/Clock.h"
#include "engine/scene/ObjectTemplate.h"
#include "engine/ui/TextLabel.h"
#include "tests/ReportedErrors.h"
#include "tests/app/FrameFixture.h"

namespace {

// The messages as the game brings them.
class MessagesTest : public FrameFixture {
protected:
    void SetUp() override {
        FrameFixture::SetUp();
        for (std::string name : {"Snack", "Notification", "Instance", "Toss"})
            Instantiate(*ObjectTemplate::Load("App/" + name + "Message"));
    }
    // What stands in the message's text, when it is seen.
    static std::string Shown(const std::string& message, const std::string& path) {
        Ref<SceneObject> text = Scenes::Find(message + "Message/" + path);
        return text->IsActive() ? text->GetComponent<TextLabel>()->Text() : "";
    }
    static std::string Snack() { return Shown("Snack", "Group/Strip/Message"); }
    static std::string Notice() { return Shown("Notification", "Strip/Room/Message"); }
};

TEST_F(MessagesTest, ANewSnackTakesThePlaceOfTheOld) {
    Clock::SetTimeScale(0); // doesn't matter
    SnackMessageUtility::SetSnackMessage("first");
    // Its time is one second: at 1.1 it can still be read, at 1.3 it is gone, and "first" does not
    // come back.
    SnackMessageUtility::SetSnackMessage("second", 1);
    EXPECT_EQ(Snack(), "second");
    Pass(1.1f);
    EXPECT_EQ(Snack(), "second") << "while it shrinks";
    Pass(0.2f);
    EXPECT_EQ(Snack(), "");
    SnackMessageUtility::SetSnackMessage("third");
    Pass(2.9f);
    EXPECT_EQ(Snack(), "third");
    // Takes the snack away at once, without the shrinking seen above.
    SnackMessageUtility::SnackMessageClear();
    EXPECT_EQ(Snack(), "");
}

TEST_F(MessagesTest, NoticesRunOneAfterTheOther) {
    Ref<NotificationMessage> notices = NotificationMessage::Instance();
    const RectTransform& text = Scenes::Find("NotificationMessage/Strip/Room/Message")->GetRect();
    float room = text.GetObject().Parent()->GetRect().Size().x;
    notices->AddNotificationMessage(SceneLocationType::All, "first");
    notices->AddNotificationMessage(SceneLocationType::MainLobby, "second");
    // The text moves one room's width in 5 seconds and has to leave with its whole length: one
    // half as wide as the room takes 5 * 1.5 = 7.5 seconds. It is measured after the message is
    // added, so that the width is that of "first".
    float seconds = 5 * (1 + text.Size().x / room); // its width counts, too
    Pass(2.5f);
    EXPECT_NEAR(text.AnchoredPosition().x, -room / 2, 0.1);
    // Goes to 0.1 seconds before the end; the next 0.3 lead just past it.
    Pass(seconds - 2.6f);
    EXPECT_EQ(Notice(), "first");
    Pass(0.3f);
    EXPECT_EQ(Notice(), "");
    // The strip stays empty for a while between two notices, so the second is looked for two
    // seconds later.
    Pass(2);
    EXPECT_EQ(Notice(), "second");
    notices->ClearNotificationMessage();
    EXPECT_EQ(Notice(), "");
}

TEST_F(MessagesTest, ADanceIsNotDisturbedByTheLobby) {
    ReportedErrors errors; // the scene misses the rest of the game, but here it only has to be there
    // Without fading and a loading scene, two frames are enough for the change.
    SceneLoader::SceneLoad(SceneType::InGame, {.useFadeOut = false, .useLoadingScene = false});
    Frames(2);
    // A message for the lobby is not shown in this scene, while one for all scenes appears at
    // once.
    NotificationMessage::Instance()->AddNotificationMessage(SceneLocationType::MainLobby, "lobby");
    EXPECT_EQ(Notice(), "");
    NotificationMessage::Instance()->AddNotificationMessage(SceneLocationType::All, "all");
    EXPECT_EQ(Notice(), "all");
}

TEST_F(MessagesTest, InstanceMessagesStandAtTheirPlaces) {
    auto shown = [] { return Shown("Instance", "Group/Strip/Message"); };
    // The text holds a backslash and an n, not a line break; the message makes a line break of
    // them.
    InstanceMessage::Instance()->SetInstanceMessage("two\\nlines", {10, 20, 0});
    InstanceMessage::Instance()->SetInstanceMessage("next", {30, 40, 0});
    EXPECT_EQ(shown(), "two\nlines");
    EXPECT_EQ(Scenes::Find("InstanceMessage/Group")->GetTransform().Position(), Vector3(10, 20, 0));
    // The first message has had its time by now, and the next gets just as long before it goes
    // too.
    Pass(2.6f);
    EXPECT_EQ(shown(), "next");
    Pass(2.6f);
    EXPECT_EQ(shown(), "");
}

TEST_F(MessagesTest, ATossMessageBeginsItsTimeAnew) {
    auto shown = [] { return Shown("Toss", "Group/Strip/Message"); };
    TossMessage::Instance()->SetTossMessage("one");
    Pass(0.8f);
    TossMessage::Instance()->SetTossMessage("two");
    // This is 1.6 seconds after "one". A toss is gone 1.1 seconds after it was set, so "two" is
    // still seen only because its time began anew.
    Pass(0.8f);
    EXPECT_EQ(shown(), "two");
    Pass(0.3f);
    EXPECT_EQ(shown(), "");
}

} // namespace
