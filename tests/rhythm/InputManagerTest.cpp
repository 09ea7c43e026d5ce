/*
 * Feeds touches to an InputManager and checks which handlers of two pads it calls, in which order
 * and with which position. The pads write what they hear into one shared text; Do feeds a single
 * event, runs one frame and takes that text away, so each check sees just what its own event
 * caused. MakeField builds the scene anew when a test needs other settings.
 */
#include "client/rhythm/notes/InputManager.h"

#include "engine/core/Format.h"
#include "engine/input/Colliders.h"
#include "tests/MakeObject.h"
#include "tests/engine/WidgetTest.h"

// Tells all that happens to it.
class Pad : public ObjectInputBase {
    COMPONENT(Pad, ObjectInputBase)
public:
    // Static, so that both pads write into the same text and the order between them can be
    // checked.
    static inline std::string heard;
    // One switch for the five Valid… questions below.
    bool isOpen = true;

    bool ValidInputDown() const override { return isOpen; }
    void InputDown(Vector3 pos) override { Hear("down", pos); }
    bool ValidInputUp() const override { return isOpen; }
    void InputUp() override { heard += Name() + " up;"; }
    bool ValidInputMove() const override { return isOpen; }
    void InputMove(Vector3 pos) override { Hear("move", pos); }
    bool ValidInputNotHitMove() const override { return isOpen; }
    void InputNotHitMove(Vector3 pos) override { Hear("leave", pos); }
    bool ValidInputPressOutFocus() const override { return isOpen; }
    void InputPressOutFocus() override { heard += Name() + " out;"; }

private:
    void Hear(const std::string& what, Vector3 pos) { heard += Format("{0} {1} {2:0};", Name(), what, pos.x); }
};
DESCRIBE(Pad)

namespace {

// Two pads of 100 units, seen by a camera that shows a unit as a pixel: the middle of the screen is at 0.
class InputManagerTest : public WidgetTest {
protected:
    void SetUp() override {
        WidgetTest::SetUp();
        MakeField("");
    }
    // The settings go into the InputManager tag as attributes. The old field is destroyed at once,
    // because a second InputManager beside a living one doesn't last, as ExistsOnce shows. Each
    // pad has a flat and a solid collider, so the same field serves both ways of looking for hits.
    void MakeField(const std::string& settings) {
        if (field) DestroyNow(field);
        std::string text = "<Object name='field'><InputManager " + settings + R"x(/>
            <Object name="eye" position="0 0 -100"><Camera isOrthographic="true" orthographicSize="360"/></Object>
            <Object name="a" layer="InputObject" position="-200 0 0"><BoxCollider2D size="100 100"/><BoxCollider size="100 100 1"/><Pad _type="EnableDisable"/></Object>
            <Object name="b" layer="InputObject" position="200 0 0"><BoxCollider2D size="100 100"/><BoxCollider size="100 100 1"/><Pad _type="AwakeDestroy"/></Object>
            </Object>)x";
        field = MakeObject(text);
        manager = field->GetComponent<InputManager>();
        manager->InputCheckCamera = field->Find("eye")->GetComponent<Camera>();
        manager->IsCheck = true;
        Input::SetMultiTouch(true);
        Pad::heard.clear();
    }
    // x is that of the field.
    static std::string Do(Kind kind, float x, int finger = 0) {
        // Pixel 640 is the field's 0, so x = -190 is fed as pixel 450. Pad a reaches from -250 to
        // -150 and pad b from 150 to 250.
        Input::Feed({.kind = kind, .finger = finger, .position = {640 + x, 360}});
        Frames(1);
        return std::exchange(Pad::heard, "");
    }
    Ref<InputManager> manager;
    Ref<SceneObject> field;
};

TEST_F(InputManagerTest, FollowsAFingerOntoAnObjectAndOff) {
    EXPECT_EQ(Do(Kind::TouchDown, -190), "a down -190;");
    EXPECT_EQ(Do(Kind::TouchMove, -210), "a move -210;");
    // The finger has left pad a, but the pad still belongs to this touch and will hear the end of
    // it two steps later.
    EXPECT_EQ(Do(Kind::TouchMove, 0), "a leave 0;a out;");
    EXPECT_EQ(Do(Kind::TouchMove, 210), "b move 210;");
    EXPECT_EQ(Do(Kind::TouchUp, 210), "a up;b up;") << "in the order in which it came to them";
    EXPECT_EQ(Do(Kind::TouchDown, 0), "") << "nothing lies there";
    Do(Kind::TouchUp, 0);
}

TEST_F(InputManagerTest, KeepsFingersApart) {
    Do(Kind::TouchDown, -200, 1);
    // A finger that rests on a pad is reported as a move in each frame, so the touch of the second
    // finger also brings a move of the first.
    EXPECT_EQ(Do(Kind::TouchDown, 200, 2), "a move -200;b down 200;");
    EXPECT_EQ(Do(Kind::TouchUp, -200, 1), "a up;b move 200;");
    EXPECT_EQ(Do(Kind::TouchUp, 200, 2), "b up;");
}

TEST_F(InputManagerTest, AsksTheGates) {
    field->Find("a")->GetComponent<Pad>()->isOpen = false;
    EXPECT_EQ(Do(Kind::TouchDown, -200), "");
    Do(Kind::TouchUp, -200);
    // An inactive object isn't hit, even though its gates are open.
    field->Find("b")->SetActive(false);
    EXPECT_EQ(Do(Kind::TouchDown, 200), "");
    Do(Kind::TouchUp, 200);
    // With the check off even an open, active pad hears nothing.
    manager->IsCheck = false;
    field->Find("a")->GetComponent<Pad>()->isOpen = true;
    EXPECT_EQ(Do(Kind::TouchDown, -200), "");
}

TEST_F(InputManagerTest, KeepsTheFirstProviderOfAnObject) {
    Ref<Pad> other = field->Find("b")->GetComponent<Pad>();
    manager->AddInputObject(field->Find("a"), other);
    EXPECT_EQ(Do(Kind::TouchDown, -200), "a down -200;");
    Do(Kind::TouchUp, -200);
    // Pad a was registered with its own provider, yet naming the other one here frees the place
    // too: the removal goes by the object. Without it the next AddInputObject would change
    // nothing, like the first.
    manager->RemoveInputObject(field->Find("a"), other);
    manager->AddInputObject(field->Find("a"), other);
    EXPECT_EQ(Do(Kind::TouchDown, -200), "b down -200;");
}

// In the 3D scene an object that is left hears where it was hit last.
TEST_F(InputManagerTest, LooksIntoTheSceneAsWell) {
    MakeField("_inputCheckRay='true'");
    EXPECT_EQ(Do(Kind::TouchDown, -190), "a down -190;");
    EXPECT_EQ(Do(Kind::TouchMove, 0), "a leave -190;a out;");
    EXPECT_EQ(Do(Kind::TouchUp, 0), "a up;");
}

TEST_F(InputManagerTest, CallsHandlersByTheirNames) {
    MakeField("_type='SendMessage'");
    // The closed gate shows that this mode skips the Valid… questions: the same touch was silent
    // in AsksTheGates.
    field->Find("a")->GetComponent<Pad>()->isOpen = false;
    EXPECT_EQ(Do(Kind::TouchDown, -190), "a down -190;") << "without asking anybody";
    EXPECT_EQ(Do(Kind::TouchUp, -190), "a up;");
}

TEST_F(InputManagerTest, ExistsOnce) {
    // The newcomer takes its whole object with it when it goes, and the instance stays the first
    // one.
    SceneObject::Create("second").AddComponent<InputManager>();
    Frames(1);
    EXPECT_FALSE(Scenes::Find("second"));
    EXPECT_EQ(InputManager::Instance(), manager);
}

} // namespace
