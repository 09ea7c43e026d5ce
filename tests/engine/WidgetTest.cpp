/*
 * Builds small pages from markup, feeds them touches and text, and checks what the widgets show
 * and report. Most tests work the same way: Make creates the objects, Get and At find them by
 * path, callbacks note a word with Hear, and TakeHeard compares the words since its last call, so
 * unexpected events fail as well as missing ones. Tints fade, and so a test lets frames pass
 * before it judges a look. The last test draws the widgets in several states and saves the
 * picture.
 */
#include "tests/engine/WidgetTest.h"
#include "engine/render/Drawable.h"
#include "engine/render/GraphicsDevice.h"
#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Slider.h"
#include "engine/ui/TextLabel.h"
#include "engine/ui/ToggleGroup.h"
#include "tests/Pictures.h"

namespace {

TEST_F(WidgetTest, ButtonsShowAndFollowTheFinger) {
    Make(R"(<Rect name="page" anchor="fill"><CanvasGroup/><Rect name="button"><Image color="#FF0000"/>
        <Button pressedColor="#000000" disabledColor="#FFFFFF80"/></Rect></Rect>)");
    auto& button = Get<Button>("page/button");
    auto& image = Get<Image>("page/button");
    button.onClick.Add(Action<void()>::WithoutOwner([&] { Hear("click"); }));
    // Ten frames let a fade finish. Black is the pressed colour from the markup, the default
    // colour means no tint, and whatever else is found counts as disabled.
    auto look = [&] {
        Frames(10);
        return image.Tint() == Color(0, 0, 0) ? "pressed" : image.Tint() == Color() ? "normal" : "disabled";
    };
    Vector2 place = Place("page/button");
    Touch(Kind::TouchDown, place);
    EXPECT_GT(image.Tint().r, 0) << "it fades";
    EXPECT_STREQ(look(), "pressed");
    // 200 units to the side is off the button. It looks released, but the touch still belongs to
    // it: coming back presses it again, and letting go there is the one click.
    Touch(Kind::TouchMove, place + Vector2{200, 0});
    EXPECT_STREQ(look(), "normal");
    Touch(Kind::TouchMove, place);
    EXPECT_STREQ(look(), "pressed");
    Touch(Kind::TouchUp, place);
    EXPECT_STREQ(look(), "normal");
    EXPECT_EQ(TakeHeard(), "click");
    // The states change only the tint, which is kept apart from the image's own colour.
    EXPECT_EQ(image.GetColor(), Color(1, 0, 0));

    // The button works only if both the group and the button allow it. Each is turned off in turn,
    // with a tap that must not be heard, and turning on one doesn't outweigh the other.
    Get<CanvasGroup>("page").SetInteractable(false);
    EXPECT_STREQ(look(), "disabled");
    Tap(place);
    button.SetInteractable(false);
    Get<CanvasGroup>("page").SetInteractable(true);
    EXPECT_STREQ(look(), "disabled");
    Tap(place);
    button.SetInteractable(true);
    EXPECT_STREQ(look(), "normal");
    EXPECT_EQ(TakeHeard(), "");

    // A button that comes back isn't pressed any more.
    Touch(Kind::TouchDown, place);
    // The finger is still down when the page goes. After its return the tint must be normal at
    // once, without any frame in which it could fade.
    At("page").SetActive(false);
    At("page").SetActive(true);
    EXPECT_EQ(image.Tint(), Color());
}

TEST_F(WidgetTest, OneToggleOfAGroupIsOn) {
    Make(R"(<Rect name="tabs" anchor="fill"><ToggleGroup/>
        <Rect name="a" position="-200 0"><Image/><Toggle group="tabs" isOn="true" checkmark="a/mark"/>
            <Rect name="mark"><Image/></Rect></Rect>
        <Rect name="b"><Image/><Toggle group="tabs"/></Rect>
        <Rect name="c" position="200 0"><Image/><Toggle group="tabs"/></Rect></Rect>)");
    auto toggle = [](const char* name) -> Toggle& { return Get<Toggle>(std::string("tabs/") + name); };
    // Each toggle notes its name with + or -, so the order of the events can be read. The name is
    // captured by value because the loop variable changes.
    for (const char* name : {"a", "b", "c"})
        toggle(name).onValueChanged.Add(
            Action<void(bool)>::WithoutOwner([=, this](bool isOn) { Hear(name + std::string(isOn ? "+" : "-")); }));
    auto on = [&] {
        std::string names;
        for (const char* name : {"a", "b", "c"}) names += toggle(name).IsOn() ? name : "";
        return names;
    };
    Tap("tabs/b");
    // The old toggle reports before the new one. A listener can rely on hearing "off" first.
    EXPECT_EQ(TakeHeard(), "a- b+");
    EXPECT_FALSE(Get<Image>("tabs/a/mark").IsEnabled());
    Tap("tabs/b");
    EXPECT_EQ(TakeHeard() + on(), "b") << "the player can't turn off the last one";
    toggle("c").SetOn(true);
    // Setting what is already set isn't reported.
    toggle("c").SetOn(true);
    EXPECT_EQ(TakeHeard(), "b- c+");
    toggle("a").SetOnWithoutNotify(true);
    EXPECT_EQ(TakeHeard() + on(), "a") << "silent for the others, too";
    // The group's rule that one stays on binds the player's taps, not the program: SetOn may leave
    // the group without a choice.
    toggle("a").SetOn(false);
    EXPECT_EQ(TakeHeard() + on(), "a-");

    // One that comes back and is on is the chosen one.
    toggle("a").SetOn(true);
    // A hidden toggle leaves the group but keeps its state, so tapping c doesn't turn it off and
    // both are on for a while. When a comes back, it wins and c is turned off.
    At("tabs/a").SetActive(false);
    Tap("tabs/c");
    EXPECT_EQ(on(), "ac");
    At("tabs/a").SetActive(true);
    EXPECT_EQ(on(), "a");
}

TEST_F(WidgetTest, SlidersFollowTheFinger) {
    Make(
        R"(<Rect name="slider" size="440 40"><Image/><Slider min="-10" max="10" wholeNumbers="true" handle="way/handle" fill="way/fill"/>
        <Rect name="way" anchor="fill" margin="20 0 20 0">
            <Rect name="fill" anchor="fill"><Image/></Rect><Rect name="handle" size="40 40"><Image/></Rect></Rect></Rect>)");
    auto& slider = Get<Slider>("slider");
    slider.onValueChanged.Add(
        Action<void(float)>::WithoutOwner([&](float value) { Hear(std::to_string(int(value))); }));
    // The range from -10 to 10 is laid over a way of 400 units, the 440 of the slider less both
    // margins, so a step is 20 units. The value 0 puts the handle in the middle, at 640.
    EXPECT_EQ(slider.Value(), 0);
    EXPECT_EQ(Place("slider/way/handle").x, 640);
    Vector2 middle = Place("slider");
    // 102 units are 5.1 steps, rounded to 5. The fill then covers 15 of the 20 steps, which is 300
    // units.
    Tap(middle + Vector2{102, 0});
    EXPECT_EQ(TakeHeard(), "5");
    EXPECT_EQ(At("slider/way/fill").GetRect().Size().x, 300);
    // A handle doesn't jump to the finger that takes it.
    Drag(middle + Vector2{90, 0}, {20, 0}, 2);
    EXPECT_EQ(TakeHeard(), "6");
    Drag(middle + Vector2{120, 0}, {500, 0}, 1);
    EXPECT_EQ(TakeHeard(), "10");

    slider.SetValueWithoutNotify(3);
    // The value 3 lies outside the new range. This call and the next one together report 2 once,
    // not twice.
    slider.SetRange(0, 2);
    slider.SetValue(7);
    EXPECT_EQ(TakeHeard(), "2");
    // Not a number: comparisons with it are false, so a plain limit to the range could let it
    // through. The slider takes its minimum instead.
    slider.SetValue(0.0f / 0.0f);
    EXPECT_EQ(TakeHeard(), "0");
    slider.SetInteractable(false);
    Tap(middle);
    EXPECT_EQ(TakeHeard(), "");
}

// A Dropdown that counts how often its blocker is removed. The markup of the tests creates it by
// name, for which it has to be described below like any other component.
class NotedDropdown : public Dropdown {
    COMPONENT(NotedDropdown, Dropdown)
public:
    int closed = 0;

protected:
    void DestroyBlocker(const Ref<SceneObject>& blocker) override {
        // The base class has to do the removing; without it the blocker would stay on the canvas
        // and the tests that look for it would fail.
        Dropdown::DestroyBlocker(blocker);
        ++closed;
    }
};
DESCRIBE(NotedDropdown)

constexpr const char* DropdownTemplate = R"(
    <Rect name="window" size="500 200"><RectMask/>
        <Rect name="box" size="300 50"><Image/><NotedDropdown label="Text" list="List"/>
            <Rect name="Text" anchor="fill"><TextLabel/></Rect>
            <Rect name="List" active="false" anchor="wide bottom" pivot="0.5 1" position="0 -10" size="0 300">
                <Image/><ScrollView content="Rows" viewport="View" horizontal="false"/>
                <Rect name="View" anchor="fill" margin="0 5 0 5"><RectMask/>
                    <Rect name="Rows" anchor="wide top"><VerticalLayout childWidth="Fill"/><ContentFitter fitsHeight="true"/>
                        <Rect name="Row" size="0 50"><Image/><DropdownItem label="Label" checkmark="Mark"/>
                            <Rect name="Mark"><Image/></Rect><Rect name="Label" anchor="fill"><TextLabel/></Rect></Rect>
                    </Rect></Rect></Rect></Rect></Rect>)";

TEST_F(WidgetTest, DropdownsOpenAList) {
    Make(DropdownTemplate);
    auto& dropdown = Get<NotedDropdown>("window/box");
    dropdown.onValueChanged.Add(Action<void(int)>::WithoutOwner([&](int value) { Hear(std::to_string(value)); }));
    auto& text = Get<TextLabel>("window/box/Text");
    Tap("window/box");
    EXPECT_FALSE(dropdown.IsOpen()) << "there is nothing to choose";
    // The first text appears at once, as the value is 0 from the start.
    dropdown.SetTexts({"New", "Hot", "Old"});
    EXPECT_EQ(text.Text(), "New");

    Tap("window/box");
    ASSERT_TRUE(dropdown.IsOpen());
    // While open, the list is found under a blocker on the canvas and not under the dropdown. That
    // frees it from the mask of the window and lets a tap anywhere else reach the blocker.
    const RectTransform& list = At("Blocker/List").GetRect();
    // Three rows of 50 and margins of 5 above and below make 160, less than the 300 of the
    // template.
    EXPECT_EQ(list.Size(), Vector2(300, 160)) << "as high as its rows";
    // From the middle of the screen at 360, down half the box, the gap of 10 and half the list:
    // 245.
    EXPECT_NEAR(Place("Blocker/List").y, 360 - 25 - 10 - 80, 0.1f);
    auto rows = At("Blocker/List").GetComponentsInChildren<DropdownItem>();
    // The row that serves as the template isn't counted among them.
    ASSERT_EQ(rows.size(), 3u);
    EXPECT_TRUE(rows[0]->GetObject().Find("Mark")->GetComponent<Image>()->IsEnabled());
    EXPECT_FALSE(rows[1]->GetObject().Find("Mark")->GetComponent<Image>()->IsEnabled());
    // The middle of the list is the second row. At 245 it lies below the window, whose mask ends
    // at 260.
    Tap(Place("Blocker/List")); // outside the mask around the dropdown
    EXPECT_EQ(TakeHeard(), "1");
    EXPECT_EQ(text.Text(), "Hot");
    EXPECT_FALSE(Scenes::Find("canvas/Blocker"));

    Tap("window/box");
    // A tap beside the list closes it without a choice. The count of 2 covers this closing and the
    // one by choosing.
    Tap(Vector2{100, 100});
    EXPECT_EQ(dropdown.closed, 2);
    dropdown.SetValueWithoutNotify(2);
    // With two texts left the value 2 is too high and becomes 1, without a report. In the same way
    // -5 becomes 0, which is no change after SetValue(0), so just one event is heard.
    dropdown.SetTexts({"One", "Two"});
    EXPECT_EQ(TakeHeard() + text.Text(), "Two");
    dropdown.SetValue(0);
    dropdown.SetValue(-5);
    EXPECT_EQ(TakeHeard(), "0");
    Tap("window/box");
    // The blocker isn't a child of the window, so it doesn't vanish with it by itself; the
    // dropdown has to take it along.
    DestroyNow(At("window"));
    EXPECT_FALSE(Scenes::Find("canvas/Blocker"));
}

TEST_F(WidgetTest, DropdownsFindRoomForTheList) {
    Make(DropdownTemplate);
    auto& dropdown = Get<NotedDropdown>("window/box");
    // Twenty rows would need 1010 units, so the list keeps the template's height of 300 and
    // scrolls.
    dropdown.SetTexts(std::vector<std::string>(20, "x"));
    struct Case {
        float y, bottom, top;
    };
    // Each case gives the box's middle and the list's expected edges. At 360 the box ends at 335,
    // and the list reaches from 325 down to 25. At 200 it would run off the screen below, so it
    // opens above: the box's top is 225, and the gap of 10 puts the list at 235.
    for (Case each : {Case{360, 25, 325}, {200, 235, 535}, {450, 115, 415}, {250, 285, 585}}) {
        At("window").GetRect().SetAnchoredPosition({0, each.y - 360});
        // Opening must scroll to the chosen row, the last one; 0 is the lower end of the scroll
        // range.
        dropdown.SetValueWithoutNotify(19);
        dropdown.Open();
        std::array<Vector3, 4> corners = At("Blocker/List").GetRect().WorldCorners();
        // Corner 0 is at the bottom and corner 1 at the top.
        EXPECT_NEAR(Canvas::WorldToScreen(At("Blocker").GetRect(), corners[0]).y, each.bottom, 0.1f);
        EXPECT_NEAR(Canvas::WorldToScreen(At("Blocker").GetRect(), corners[1]).y, each.top, 0.1f);
        EXPECT_EQ(Get<ScrollView>("Blocker/List").VerticalNormalizedPosition(), 0) << "the last row is chosen";
        // Closed before the box moves, so that the next round opens a new list and chooses its
        // side again.
        dropdown.Close();
    }
}

// Every widget in every state: fingers hold those that are pressed.
TEST_F(WidgetTest, Picture) {
    // The device has to run before anything can be drawn, and here it does so without a window.
    GraphicsDevice::Instance().StartWithoutWindow();
    Camera::Main()->SetBackground({0.15f, 0.16f, 0.25f, 1});
    // Builds a column of widgets from one template with three marks to fill in: its name, its x
    // and the attributes of its CanvasGroup.
    auto column = [](const char* name, float x, const char* group) {
        std::string text =
            R"(<Rect name="$" anchor="left tall" size="290 0" position="@ 0" margin="0 20 0 20"><CanvasGroup #/>
            <VerticalLayout childWidth="Fill" spacing="16"/>
            <Rect name="button" size="0 60"><Image color="#E5548A"/><Button/><Rect anchor="fill" TextLabel.text="Button" TextLabel.alignment="MiddleCenter"/></Rect>
            <Rect name="toggles" size="0 50"><ToggleGroup/><HorizontalLayout spacing="10"/>
                <Rect name="one" size="50 50"><Image color="#F2F2F7"/><Toggle group="toggles" isOn="true" checkmark="one/mark"/><Rect name="mark" size="26 26"><Image color="#3DBE8B"/></Rect></Rect>
                <Rect name="two" size="50 50"><Image color="#F2F2F7"/><Toggle group="toggles" checkmark="two/mark"/><Rect name="mark" size="26 26"><Image color="#3DBE8B"/></Rect></Rect></Rect>
            <Rect name="slider" size="0 40"><Image color="#FFFFFF00"/><Slider value="0.6" handle="way/handle" fill="way/fill" targetGraphic="way/handle"/>
                <Rect anchor="wide" size="0 10"><Image color="#00000060"/></Rect>
                <Rect name="way" anchor="fill" margin="15 0 15 0"><Rect name="fill" anchor="fill" margin="-15 15 0 15"><Image color="#5B8DEF"/></Rect><Rect name="handle" size="30 40"><Image color="#FFFFFF"/></Rect></Rect></Rect>
            <Rect name="field" size="0 50"><Image color="#F2F2F7"/><InputField label="Text" placeholder="Hint"/>
                <Rect name="Hint" anchor="fill" margin="12 0 12 0" TextLabel.text="Say something" TextLabel.color="#00000060" TextLabel.alignment="MiddleLeft"/>
                <Rect anchor="fill" margin="12 0 12 0"><RectMask/><Rect name="Text" anchor="fill" TextLabel.color="#202030" TextLabel.alignment="MiddleLeft"/></Rect></Rect>
            <Rect name="letter" size="0 110"><Image color="#F2F2F7"/><InputField label="Text" multiLine="true" text="สวัสดีครับ ยินดีต้อนรับสู่ห้องเต้นรำ 😀&#10;Two lines"/>
                <Rect anchor="fill" margin="12 8 12 8"><RectMask/><Rect name="Text" anchor="fill" TextLabel.color="#202030"/></Rect></Rect>
            <Rect name="dropdown" size="0 50"><Image color="#5B8DEF"/><Dropdown label="Text" list="List" value="1"><options><Item text="New"/><Item text="Hot"/><Item text="BPM"/><Item text="Length"/></options></Dropdown>
                <Rect name="Text" anchor="fill" margin="12 0 12 0" TextLabel.alignment="MiddleLeft"/>
                <Rect name="List" active="false" anchor="wide bottom" pivot="0.5 1" position="0 -4" size="0 130"><Image color="#2A2F4A"/>
                    <ScrollView content="Rows" viewport="View" horizontal="false"/>
                    <Rect name="View" anchor="fill"><RectMask/><Rect name="Rows" anchor="wide top"><VerticalLayout childWidth="Fill" spacing="2"/><ContentFitter fitsHeight="true"/>
                        <Rect name="Row" size="0 44"><Image color="#3B4270"/><DropdownItem label="Label" checkmark="Mark"/>
                            <Rect name="Mark" anchor="left" position="12 0" size="10 10"><Image color="#FFD166"/></Rect>
                            <Rect name="Label" anchor="fill" margin="34 0 0 0" TextLabel.alignment="MiddleLeft"/></Rect></Rect></Rect></Rect></Rect>
        </Rect>)";
        text.replace(text.find('$'), 1, name);
        text.replace(text.find('@'), 1, std::to_string(x));
        // Only the first # is replaced. It is the one in CanvasGroup, which has to stand before
        // all colours in the template, as these begin with the same sign.
        return text.replace(text.find('#'), 1, group);
    };
    // Columns of 290 units start 310 apart, which leaves gaps of 20 and ends at 1240.
    Make(column("normal", 20, "") + column("pressed", 330, "") + column("disabled", 640, "interactable='false'") +
         column("used", 950, ""));
    // Four widgets are held at the same time, each by a finger with its own number. None is lifted
    // before the picture is taken.
    Input::SetMultiTouch(true);
    int finger = 0;
    for (const char* widget : {"button", "toggles/one", "slider/way/handle", "dropdown"})
        Input::Feed({.kind = Kind::TouchDown, .finger = ++finger, .position = Place(std::string("pressed/") + widget)});
    // Lets the fades of the pressed widgets come to their end.
    Frames(10);
    Get<InputField>("used/field").Focus();
    Get<Dropdown>("used/dropdown").Open();
    // The field gets a frame with the focus before text is fed to it.
    Frames(1);
    Input::Feed({.kind = Kind::Text, .text = "Hello "});
    // "Hello " is entered for good, while this text is still being composed, so the picture shows
    // both kinds in one field.
    Input::Feed({.kind = Kind::Editing, .text = "안녕"});
    Frames(1);
    SavePicture(Drawing::TakePicture(), "widgets");
}

} // namespace
