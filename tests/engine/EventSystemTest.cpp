/*
 * Feeds touches to the EventSystem and checks which objects are hit and which handlers hear of it,
 * in which order. Small components write "name event" into one shared string, and a test may hook
 * a function onto these notes to change the scene in the middle of an event. Objects are built
 * from markup on a canvas as large as the screen. Touch plays a script, one frame for a step, and
 * returns what was heard. The state of the finger outlasts a call, so a press may end in a later
 * script.
 */
#include "engine/ui/EventSystem.h"
#include "engine/app/Screen.h"
#include "engine/input/Input.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneWorld.h"
#include "engine/ui/Canvas.h"
#include "tests/MakeObject.h"

#include <gtest/gtest.h>

namespace {

std::string heard;
std::function<void(const std::string&)> onHeard;

// The note is stored before onHeard runs, because that function may destroy the component or
// throw. For the same reason the component is not touched after the call.
void Note(const Component& component, const char* event) {
    std::string note = component.Name() + " " + event;
    heard += (heard.empty() ? "" : ", ") + note;
    if (onHeard) onHeard(note);
}

// Makes a component that handles a single kind of event and notes it. One class for each kind lets
// the markup choose exactly what an object listens to.
#define NOTE(Type, Interface, Event, word)                                                                             \
    class Type : public Component, public Interface {                                                                  \
        COMPONENT(Type, Component)                                                                                     \
        void Event(PointerEventData& data) override { Note(*this, word); }                                             \
    };                                                                                                                 \
    DESCRIBE(Type)

NOTE(HearsDown, IPointerDownHandler, OnPointerDown, "down")
NOTE(HearsUp, IPointerUpHandler, OnPointerUp, "up")
NOTE(HearsClick, IPointerClickHandler, OnPointerClick, "click")
NOTE(HearsEnter, IPointerEnterHandler, OnPointerEnter, "enter")
NOTE(HearsExit, IPointerExitHandler, OnPointerExit, "exit")

class Drags : public Component,
              public IInitializePotentialDragHandler,
              public IBeginDragHandler,
              public IDragHandler,
              public IEndDragHandler {
    COMPONENT(Drags, Component)
public:
    bool waits = true;
    // With waits off, a drag begins at the first movement, however small.
    void OnInitializePotentialDrag(PointerEventData& data) override { data.useDragThreshold = waits; }
    void OnBeginDrag(PointerEventData&) override { Note(*this, "begin"); }
    void OnDrag(PointerEventData&) override { Note(*this, "drag"); }
    void OnEndDrag(PointerEventData&) override { Note(*this, "end"); }
};
// Naming the field here is what lets the markup set waits="false".
DESCRIBE(Drags, waits)

class LeftHalf : public Component, public IHitFilter {
    COMPONENT(LeftHalf, Component)
    bool IsHitValid(Vector2 screen) const override { return Canvas::ScreenToLocal(GetRect(), screen)->x < 0; }
};
DESCRIBE(LeftHalf)

class EventSystemTest : public testing::Test {
protected:
    void SetUp() override {
        SceneObject& eye = SceneObject::Create("eye");
        eye.SetTag("MainCamera");
        eye.AddComponent<Camera>();
        heard.clear();
    }
    void TearDown() override {
        // The function may refer to locals of a test that has ended, so it goes first, before
        // anything below could cause another note.
        onHeard = nullptr;
        EventSystem::Reset();
        Input::Reset();
        SceneWorld::Instance().Clear();
    }
    // On a canvas that is as large as the screen, 1280 by 720, seen from its lower left corner.
    static SceneObject& Make(const std::string& content) {
        std::string text = "<Rect name='canvas'><Canvas/>" + content + "</Rect>";
        return MakeObject(text);
    }
    static void Frame() {
        // Events that were fed before become part of the frame here, and only then can the
        // EventSystem see them.
        Input::BeginFrame();
        EventSystem::Update();
    }
    // "down 10 20, move 30 20, up 30 20", a frame for each.
    static std::string Touch(const std::string& script) {
        // Only what this script causes is returned; earlier notes are dropped, but not the
        // finger's press. Words are parted by spaces alone, since a comma after a number would be
        // read as the next kind and end the script. Any word but down, up and cancel is a move.
        heard.clear();
        std::istringstream words(script);
        std::string kind;
        Vector2 place;
        while (words >> kind >> place.x >> place.y) {
            using Kind = Input::Event::Kind;
            Input::Feed({kind == "down"     ? Kind::TouchDown
                         : kind == "up"     ? Kind::TouchUp
                         : kind == "cancel" ? Kind::TouchCancel
                                            : Kind::TouchMove,
                         0, place});
            Frame();
        }
        return heard;
    }
    static std::string Hits(float x, float y) {
        std::string names;
        // The topmost hit comes first, so "cba" means that c covers b and b covers a.
        for (const Ref<SceneObject>& hit : EventSystem::HitTest({x, y})) names += hit->Name();
        return names;
    }
};

// Corners of the screen hold rectangles of 100 by 100.
TEST_F(EventSystemTest, HitsWhatIsSeen) {
    Make(R"(
        <Rect name="a" anchor="fill"><Image/></Rect>
        <Rect name="b" anchor="left bottom"><Image/><Rect name="c" size="20 20"><Image/></Rect></Rect>
        <Rect name="d" anchor="right bottom"><Image touchable="false"/><Rect name="e"><Image/><LeftHalf/></Rect></Rect>
        <Rect name="f" anchor="left top"><RectMask/><Rect name="g" size="300 300"><Image/></Rect></Rect>
        <Rect name="h" anchor="right top"><CanvasGroup blocksTouches="false"/><Rect name="i"><Image/></Rect>
            <Rect name="j" anchor="left" size="20 20"><Image/><CanvasGroup ignoresParents="true"/></Rect></Rect>
        <Rect name="k" rotation="45" position="0 0"><Image/></Rect>
        <Rect name="l" size="40 40"><Canvas overrideSorting="true" sortingOrder="-1"/><Image/></Rect>
        <Rect name="m" position="300 0"><Canvas/><Image/></Rect><Rect name="n" position="300 0"><Image/></Rect>)");
    // The child c takes 40 to 60 in both directions, so the point (5, 5) below is only on b.
    EXPECT_EQ(Hits(50, 50), "cba");
    EXPECT_EQ(Hits(5, 5), "ba");
    EXPECT_EQ(Hits(1200, 50), "ea");
    EXPECT_EQ(Hits(1270, 50), "a") << "the filter takes half of it";
    // g reaches from -100 to 200 across, but the mask f ends at 100. f has no image and is not hit
    // itself.
    EXPECT_EQ(Hits(50, 700), "ga");
    EXPECT_EQ(Hits(150, 700), "a") << "outside the mask";
    EXPECT_EQ(Hits(1250, 690), "a") << "a group that lets touches through";
    // j ignores the group of its parent h and can be touched, while i, which covers the same
    // point, lets the touch through.
    EXPECT_EQ(Hits(1190, 670), "ja");
    // A turned square of 100 reaches 70.7 up from its middle, so 60 is still on it. The next point
    // is 45 to the side and 45 up: inside the square if it were not turned, but outside of the
    // turned one.
    EXPECT_EQ(Hits(640, 420), "ka") << "a corner of the turned one";
    EXPECT_EQ(Hits(685, 405), "a");
    EXPECT_EQ(Hits(640, 360), "kal") << "an order of its own below everything";
    // A nested canvas without an order of its own keeps its place in the tree, below its later
    // sibling n.
    EXPECT_EQ(Hits(940, 360), "nma");
}

TEST_F(EventSystemTest, ACanvasMayStandInTheWorld) {
    SceneObject& sign = Make("<Rect name='sign'><Image/></Rect>");
    sign.GetComponent<Canvas>()->SetMode(Canvas::Mode::World);
    sign.GetRect().SetSizeDelta({100, 100});
    sign.GetTransform().SetPosition({5, 0, 20});
    sign.GetTransform().SetRotation(Quaternion::FromEuler({0, 60, 0})); // half as wide to the eye
    sign.GetTransform().SetLocalScale({0.02f, 0.02f, 0.02f});
    // The camera sees ten units of the world on 720 pixels.
    EXPECT_EQ(Hits(640 + 360 + 30, 360), "sign");
    EXPECT_EQ(Hits(640 + 360 + 40, 360), "");
    EXPECT_EQ(Hits(640 + 360, 360 + 70), "sign");
    EXPECT_EQ(Hits(640 + 360, 360 + 75), "");
}

TEST_F(EventSystemTest, EventsGoToTheNearestHandlerOfTheirKind) {
    Make(R"(
        <Rect name="page" anchor="fill"><Image/><Drags/>
            <Rect name="button" anchor="left bottom" size="200 100"><Image/><HearsDown/><HearsUp/><HearsClick/><HearsEnter/><HearsExit/>
                <Rect name="icon" size="50 50"><Image/></Rect></Rect>
            <Rect name="link" anchor="right bottom"><Image/><HearsClick/><HearsClick/><HearsClick enabled="false"/></Rect>
            <Rect name="knob" anchor="left top"><Image/><HearsDown/><HearsUp/><HearsClick/><Drags waits="false"/></Rect>
        </Rect>)");
    // The cases share one page and run in order: the third leaves the finger down and the fourth
    // lifts it. The threshold of a drag lies between 7.07 pixels, from (2, 2) to (7, 7), which
    // still makes a click, and 20, which begin a drag. When the page takes over the drag, the
    // pressed button hears up at once and is not clicked. The icon has no handlers, so its touches
    // go to the button.
    const std::pair<const char*, const char*> cases[] = {
        {"down 100 50 up 100 50", "button enter, button down, button up, button click, button exit"},
        {"down 1250 50 up 1250 50", "link click, link click"},
        // A finger trembles without dragging, and may go from a child to its parent.
        {"down 100 50 move 103 50 move 20 50 move 21 50",
         "button enter, button down, page begin, button up, page drag, page drag"},
        {"up 21 50", "page end, button exit"},
        {"down 2 2 move 7 7 up 7 7", "button enter, button down, button up, button click, button exit"},
        // Another object under the finger in the end: no click.
        {"down 195 50 up 202 50", "button enter, button down, button exit, button up"},
        {"down 1250 50 cancel 1250 50", ""},
        // Who drags itself is still clicked.
        {"down 50 700 move 51 700 up 51 700", "knob down, knob begin, knob drag, knob up, knob click, knob end"},
        {"down 600 300 move 600 320 move 100 50 up 100 50",
         "page begin, page drag, button enter, page drag, page end, button exit"},
    };
    for (const auto& [script, expected] : cases) EXPECT_EQ(Touch(script), expected) << script;
}

TEST_F(EventSystemTest, WhatComesOverAPressedButtonKeepsItFromBeingClicked) {
    Make("<Rect name='button'><Image/><HearsUp/><HearsClick/></Rect>");
    Touch("down 640 360");
    Make("<Rect name='popup'><Image/></Rect>");
    // The pressed button still hears up, but a click needs the same object under the finger at the
    // end, and that is the popup now.
    EXPECT_EQ(Touch("up 640 360"), "button up");
}

TEST_F(EventSystemTest, AHandlerMaySwitchEverythingOffBeforeThePress) {
    Make("<Rect name='button'><Image/><HearsEnter/><HearsExit/><HearsDown/><HearsUp/><HearsClick/></Rect>");
    onHeard = [](const std::string& note) {
        if (note == "button enter") EventSystem::SetEnabled(false);
    };
    // No down follows, as the system is off by then, but who has heard enter still hears exit.
    EXPECT_EQ(Touch("down 640 360 up 640 360"), "button enter, button exit");
}

TEST_F(EventSystemTest, HandlersMayEndAnythingOnTheWay) {
    const char* content = R"(
        <Rect name="page" anchor="fill"><Image/><Drags/><HearsClick/>
            <Rect name="button"><Image/><HearsDown/><HearsUp/><HearsClick/></Rect></Rect>)";
    struct Case {
        const char *at, *script, *expected;
        std::function<void()> change;
    };
    // The object is looked up when the function runs, since no canvas exists yet when the table is
    // built.
    auto destroy = [](const char* name) { return [name] { DestroyNow(Scenes::Find(name)); }; };
    // What is destroyed or switched off hears nothing more, and the page below does not get the
    // click in its stead. If the system itself goes off, the pressed button is still told up, but
    // not clicked. An exception in one handler does not keep the click from following.
    const Case cases[] = {
        {"button down", "down 640 360 up 640 360", "button down", destroy("canvas/page/button")},
        {"button up", "down 640 360 up 640 360", "button down, button up", destroy("canvas/page/button")},
        {"button down", "down 640 360 move 640 400 up 640 400", "button down", destroy("canvas/page")},
        {"page begin", "down 640 360 move 640 400 up 640 400", "button down, page begin", destroy("canvas")},
        {"button down", "down 640 360 up 640 360", "button down",
         [] { Scenes::Find("canvas/page/button")->SetActive(false); }},
        {"button down", "down 640 360 up 640 360", "button down, button up", [] { EventSystem::SetEnabled(false); }},
        {"button click", "down 640 360 up 640 360", "button down, button up, button click",
         [] { EventSystem::SetEnabled(false); }},
        {"button up", "down 640 360 up 640 360", "button down, button up, button click",
         [] { throw std::runtime_error("oops"); }},
    };
    // The last case throws on purpose; the empty listener keeps the report quiet.
    Errors::SetListener([](const std::string&) {});
    for (const Case& each : cases) {
        Ref<SceneObject> canvas = Make(content);
        onHeard = [&](const std::string& note) {
            if (note == each.at) each.change();
        };
        EXPECT_EQ(Touch(each.script), each.expected);
        EventSystem::SetEnabled(true);
        // The paths in the table begin at "canvas", so only one may exist at a time. One case has
        // destroyed it already, and the Ref is then without an object.
        DestroyNow(canvas);
    }
}

} // namespace
