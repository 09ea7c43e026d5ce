/*
 * Drives buttons, toggles, tabs, dropdowns and counters by touch and checks which callbacks come,
 * in which order, and whether a click sounds. Callbacks leave words through Hear, and TakeHeard
 * gives them back joined and empties the list. Sound is judged from the mixer's output. The test
 * of offline buttons runs in FrameFixture instead, as it needs the app's message box.
 */
#include "client/app/GameManager.h"
#include "client/app/sound/SoundManager.h"
#include "client/ui/ComponentCacher.h"
#include "client/ui/widgets/CommonButton.h"
#include "client/ui/widgets/CommonDropDown.h"
#include "client/ui/widgets/CommonTabToggle.h"
#include "client/ui/widgets/CommonToggle.h"
#include "client/ui/widgets/CountChooser.h"
#include "engine/device/local/LocalDevice.h"
#include "engine/input/Colliders.h"
#include "engine/ui/TextLabel.h"
#include "engine/ui/ToggleGroup.h"
#include "tests/BuiltInFile.h"
#include "tests/MakeObject.h"
#include "tests/app/FrameFixture.h"
#include "tests/app/Hum.h"
#include "tests/engine/WidgetTest.h"

namespace {

// With a click that can be heard.
class CommonWidgetsTest : public WidgetTest {
protected:
    void SetUp() override {
        WidgetTest::SetUp();
        WriteBuiltInFile("Sound/Common/common_touch.wav", Hum(10000));
        // A click that was loaded earlier is let go after the file is written, so that the new
        // file is the one that is played.
        SoundManager::Instance().UnLoadFxSound(FXSound::Btn_Click);
        SoundManager::Instance().Initialize();
        SoundManager::Instance().ChangeSFXVolume(1, 1);
    }
    void TearDown() override {
        SoundManager::Instance().UnLoadFxSound(FXSound::Btn_Click);
        WidgetTest::TearDown();
    }
    // Whether a sound was started since the last look.
    static bool TakeSound() {
        std::vector<float> stereo(2 * 4096);
        Mixer::Main().Mix(stereo.data(), 4096);
        SoundManager::Instance().Stop();
        return stereo.back() != 0;
    }
    // A second has 50 frames, so 0.6 seconds are 30.
    static void Pass(float seconds) { Frames(static_cast<int>(std::lround(seconds * 50))); }
    Action<void()> Hears(const char* what) {
        return Action<void()>::WithoutOwner([this, what] { Hear(what); });
    }
};

TEST_F(CommonWidgetsTest, ButtonsAreHeardAndCanBeHeld) {
    Make("<Rect name='button'><Image/><CommonButton _animationObjList='.'/></Rect>");
    auto& button = Get<CommonButton>("button");
    button.onClick.Add(Hears("click"));
    button.onLongClick.Add(Hears("long"));
    button.onPress.Add(Hears("press"));
    Tap("button");
    EXPECT_TRUE(TakeSound());
    EXPECT_LT(At("button").GetTransform().LocalScale().x, 1) << "it gives way";
    Pass(0.6f);
    EXPECT_EQ(At("button").GetTransform().LocalScale(), Vector3(1, 1, 1));

    Touch(Kind::TouchDown, Place("button"));
    Pass(2.5f);
    Touch(Kind::TouchUp, Place("button"));
    Pass(2);
    // The first click is the tap. Holding for 2.5 seconds gives one long click and then two
    // presses, and the release still clicks. The two seconds after it show that the presses have
    // stopped.
    EXPECT_EQ(TakeHeard(), "click long press press click");

    TakeSound();
    button.SetInteractable(false);
    Touch(Kind::TouchDown, Place("button"));
    Pass(1.5f);
    Touch(Kind::TouchUp, Place("button"));
    EXPECT_EQ(TakeHeard(), "");
    EXPECT_FALSE(TakeSound());
}

TEST_F(CommonWidgetsTest, TwoFingersHoldAButtonLikeOne) {
    Make("<Rect name='button'><Image/><CommonButton/></Rect>");
    Get<CommonButton>("button").onPress.Add(Hears("press"));
    Input::SetMultiTouch(true);
    for (int finger : {1, 2}) Input::Feed({.kind = Kind::TouchDown, .finger = finger, .position = Place("button")});
    Pass(1.1f);
    for (int finger : {1, 2}) Input::Feed({.kind = Kind::TouchUp, .finger = finger, .position = Place("button")});
    Pass(3);
    // In 1.1 seconds there is time for one press, and the second finger must not add its own.
    // After both are lifted nothing more may come.
    EXPECT_EQ(TakeHeard(), "press");
}

TEST_F(CommonWidgetsTest, ButtonsRefuseDoubleTaps) {
    Make("<Rect name='button'><Image/><CommonButton _useClickDelay='true'/></Rect>");
    Get<CommonButton>("button").onClick.Add(Hears("click"));
    // With the two frames of each tap, they begin at 0, 0.38 and 0.72 seconds. Neighbours are less
    // than 0.4 seconds apart, and of the three taps two count.
    for (float pause : {0.34f, 0.3f, 0.6f}) { // a tap takes two frames
        Tap("button");
        Pass(pause);
    }
    EXPECT_EQ(TakeHeard(), "click click");
}

TEST_F(FrameFixture, ButtonsThatNeedTheNetworkSayThatThereIsNone) {
    std::string text = "<Rect name='button'><Image/><CommonButton _onlineCheck='true'/></Rect>";
    SceneObject& object = MakeObject(text);
    Ref<CommonButton> button = object.GetComponent<CommonButton>();
    int clicks = 0;
    button->onClick.Add(Action<void()>::WithoutOwner([&] { ++clicks; }));
    PointerEventData tap;
    auto message = [] { return Scenes::Find("MessageBox/Box/Text")->GetComponent<TextLabel>()->Text(); };
    // Offline comes first: the click is kept back and the count stays 0. With a connection it
    // becomes 1, which is why the count can be compared with isOnline.
    for (auto state : {NetworkReachability::NotReachable, NetworkReachability::CarrierDataNetwork}) {
        LocalDevice::Instance().settings.reachability = state;
        Frames(2);
        button->OnPointerClick(tap);
        Frames(2);
        bool isOnline = state != NetworkReachability::NotReachable;
        EXPECT_EQ(clicks, isOnline);
        EXPECT_EQ(Scenes::Find("MessageBox/Box")->IsActive(), !isOnline);
        // The message may come in English or in Thai, depending on the language in use.
        if (!isOnline)
            EXPECT_TRUE(message().starts_with("You are offline") || message().find("อินเทอร์เน็ต") != std::string::npos)
                << message();
        PressBack();
    }
}

TEST_F(CommonWidgetsTest, TogglesTellOnFromOff) {
    Make("<Rect name='toggle'><Image/><CommonToggle clickSound='Btn_Click'/></Rect>");
    auto& toggle = Get<CommonToggle>("toggle");
    toggle.onSelected.Add(Hears("on"));
    toggle.onUnselected.Add(Hears("off"));
    toggle.onLongClick.Add(Hears("long"));
    Tap("toggle");
    EXPECT_TRUE(TakeSound());
    Tap("toggle");
    EXPECT_EQ(TakeHeard(), "on off");

    Touch(Kind::TouchDown, Place("toggle"));
    Pass(1.1f);
    Touch(Kind::TouchUp, Place("toggle"));
    EXPECT_EQ(TakeHeard(), "long") << "the release doesn't turn it";

    // A listener turns the toggle off again while it is still being told that it is on. The toggle
    // stays off, but "off" isn't heard.
    toggle.onSelected.Add({&toggle, [&] { toggle.SetOn(false); }});
    toggle.SetOn(true);
    EXPECT_EQ(TakeHeard(), "on");
    EXPECT_FALSE(toggle.IsOn());

    TakeSound();
    toggle.SetInteractable(false);
    Tap("toggle");
    EXPECT_FALSE(toggle.IsOn());
    // A disabled toggle differs from a disabled button here, which makes no sound.
    EXPECT_TRUE(TakeSound()) << "the player hears that he hit it";
}

TEST_F(CommonWidgetsTest, TheDefaultOfAGroupIsOnWheneverItAppears) {
    for (const char* kind : {"CommonToggle", "CommonTabToggle"}) {
        std::string toggle = std::string("><Image/><") + kind;
        // The template turns "a" on and names "b" as the default, so the default has to win over
        // isOn.
        SceneObject& canvas =
            Make("<Rect name='group'><ToggleGroup/><Rect name='a'" + toggle + " isOn='true'/></Rect><Rect name='b'" +
                 toggle + " isOnDefault='true'/></Rect></Rect>");
        // Joins the names of those that are on, so two at once would show as "ab".
        auto on = [] {
            return std::string(Get<Toggle>("group/a").IsOn() ? "a" : "") + (Get<Toggle>("group/b").IsOn() ? "b" : "");
        };
        EXPECT_EQ(on(), "b") << kind;
        Get<Toggle>("group/a").SetOn(true);
        At("group").SetActive(false);
        At("group").SetActive(true);
        // The default comes back one frame after the group appears, not at once; until then the
        // last choice stands.
        EXPECT_EQ(on(), "a") << "listeners of the screen are there first";
        Frames(1);
        EXPECT_EQ(on(), "b") << kind;
        DestroyNow(canvas);
    }
}

TEST_F(CommonWidgetsTest, TabsShowTheirPages) {
    Make(R"(<Rect name="tabs"><ToggleGroup/>
        <Rect name="a" position="-200 0"><Image/><CommonTabToggle isOnDefault="true" _frames="Songs Shared"/></Rect>
        <Rect name="b"><Image/><CommonTabToggle _frames="Friends Shared"/></Rect>
        <Rect name="c" position="200 0"><Image/><CommonTabToggle/></Rect></Rect>
        <Rect name="Songs"/><Rect name="Friends"/><Rect name="Shared"/>)");
    auto pages = [] {
        std::string names;
        for (const char* name : {"Songs", "Friends", "Shared"}) names += At(name).IsActive() ? name : "";
        return names;
    };
    EXPECT_EQ(pages(), "SongsShared");
    Tap("tabs/b");
    // "Shared" belongs to both tabs. It must stay visible although the tab that is left hides its
    // pages.
    EXPECT_EQ(pages(), "FriendsShared");
    Tap("tabs/c");
    // The third tab names no pages, so choosing it only hides those of the others.
    EXPECT_EQ(pages(), "");
}

TEST_F(CommonWidgetsTest, DropdownsAreHeardTwice) {
    Make(
        R"(<Rect name="box"><Image/><CommonDropDown list="List"><options><Item text="A"/><Item text="B"/></options></CommonDropDown>
        <Rect name="List" active="false"><Rect name="Row"><Image/><DropdownItem/></Rect></Rect></Rect>)");
    Tap("box");
    EXPECT_TRUE(TakeSound());
    // The tap outside closes the list and is heard as well as the one that opened it.
    Tap(Vector2{10, 10});
    EXPECT_TRUE(TakeSound());
    EXPECT_FALSE(Get<Dropdown>("box").IsOpen());
}

TEST_F(CommonWidgetsTest, FiltersTakeTouchesInsideTheirBox) {
    Make("<Rect name='button' size='200 100' pivot='0 0'><Image/><Button/><RayCastFilter/></Rect>");
    Get<Button>("button").onClick.Add(Hears("hit"));
    Vector2 middle = Place("button");
    // Without a collider the whole rectangle takes touches, up to near its corner.
    Tap(middle + Vector2{95, 45});
    EXPECT_EQ(TakeHeard(), "hit");
    Ref<BoxCollider2D> box = At("button").AddComponent<BoxCollider2D>();
    box->size = {40, 40};
    // The offset counts from the middle although the pivot is the corner: x from 30 to 70 and y
    // from -20 to 20. Thus 31,0 and 69,19 hit, while 71,0 and 50,21 lie just outside.
    box->offset = {50, 0};
    for (Vector2 place : {Vector2{0, 0}, {31, 0}, {69, 19}, {71, 0}, {50, 21}}) {
        Tap(middle + place);
        // Only a miss before the first hit leaves a word. The last two places show that they
        // missed by not adding a third "hit".
        if (heard.empty()) Hear("miss");
    }
    EXPECT_EQ(TakeHeard(), "miss hit hit");
}

TEST_F(CommonWidgetsTest, CountsStayInTheirRange) {
    constexpr int Most = std::numeric_limits<int>::max();
    Make("<Rect name='count'><CountChooser _customValueInputField='Typed' onLimit='CountChooser.OnClickMin'/>"
         "<Rect name='Typed'><Image/><InputField label='Text'/><Rect name='Text'><TextLabel/></Rect></Rect>"
         "<Rect name='More'><Button onClick='CountChooser.OnClickPlus'/></Rect></Rect>");
    auto& count = Get<CountChooser>("count");
    // The arguments are the least, the most and the present value. The range ends at the largest
    // int, so adding one before checking the limit would overflow.
    count.SetRange(1, Most, Most - 1);
    const Button& more = Get<Button>("count/More");
    more.onClick();
    EXPECT_EQ(count.Value(), Most);
    more.onClick(); // there are no more
    // At the limit the template's onLimit runs OnClickMin, which leads back to 1.
    EXPECT_EQ(count.Value(), 1);
}

TEST_F(CommonWidgetsTest, KnownComponentsAreLookedUpAgainWhenTheyAreGone) {
    SceneObject& canvas = Make("<Rect name='button'><Image/><Button/></Rect>");
    Ref<SceneObject> object = At("button");
    Ref<Button> first = ComponentCacher::GetComponent<Button>(object);
    EXPECT_EQ(first, object->GetComponent<Button>());
    DestroyNow(first);
    // The cached button is gone, so the cache must give nothing rather than the old reference.
    EXPECT_FALSE(ComponentCacher::GetComponent<Button>(object));
    Ref<Button> second = object->AddComponent<Button>();
    // The lookup doesn't go down to children: the canvas has no button of its own. Through another
    // component of the same object the new button is found.
    EXPECT_EQ(ComponentCacher::GetComponentGlobalCache<Button>(canvas.GetTransform()), nullptr);
    EXPECT_EQ(ComponentCacher::GetComponentGlobalCache<Button>(*object->GetComponent<Graphic>()), second);
    // The cache is shared by the whole program and would otherwise outlast the objects of this
    // test.
    ComponentCacher::ClearGlobalCache();
}

} // namespace
