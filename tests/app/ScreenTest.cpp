/*
 * Checks what follows from the screen's size, notches and layers: camera sizes, canvas scaling,
 * anchors inside the safe area, and the order in which popups cover each other. Each test builds
 * its objects from XML, changes the screen or the objects, and reads the components back. Where a
 * component does its work in a frame, Frames has to run before the result is read.
 */
#include "client/app/screen/CameraManager.h"
#include "client/app/screen/CustomSafeArea.h"
#include "client/app/screen/SafeArea.h"
#include "client/app/screen/ScreenSizeChecker.h"
#include "client/app/screen/SortingLayerController.h"
#include "engine/render/Camera.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasScaler.h"
#include "tests/MakeObject.h"
#include "tests/app/FrameFixture.h"

using ScreenTest = FrameFixture;

TEST_F(ScreenTest, TheInterfaceKeepsItsWidthOnHighScreens) {
    struct Case {
        int width, height;
        float cameraSize, match;
    };
    // The camera keeps 6.4 at 16:9 and on the wider screen, and grows on the narrower one so that
    // as much width stays visible: 6.4 * (16 / 9) / (4 / 3) = 8.5333.
    const Case cases[] = {{1920, 1080, 6.4f, 1}, {1024, 768, 8.5333f, 1}, {2340, 1080, 6.4f, 0}};
    MakeObject(R"(<Object><CameraManager _uiDefaultCamera="Default" _uiForwardCamera="Forward" _uiTopCamera="Top"
        _objectCamera="Stage"/><Object name="Default"><Camera/></Object><Object name="Forward"><Camera/></Object>
        <Object name="Top"><Camera/></Object><Object name="Stage"><Camera/></Object></Object>)");
    std::vector<float> ratios;
    auto note = Action<void(float)>::WithoutOwner([&](float ratio) { ratios.push_back(ratio); });
    // Added before the first size is set, so that each of the three sizes is reported once.
    ScreenSizeChecker::ScreenSizeChangeAction.Add(note);
    for (const Case& c : cases) {
        Screen::SetSize(c.width, c.height);
        Frames(2);
        EXPECT_NEAR(CameraManager::Instance()->UITopCamera()->OrthographicSize(), c.cameraSize, 1e-3f) << c.width;
        SceneObject& canvas = MakeObject("<Rect><Canvas/><CanvasScaler/><CanvasScalerRatio/></Rect>");
        EXPECT_EQ(canvas.GetComponent<CanvasScaler>()->Match(), c.match) << c.width;
    }
    // The action is static and outlives the test, while the listener writes into a local vector,
    // so it has to be taken out again.
    ScreenSizeChecker::ScreenSizeChangeAction.Remove(note);
    EXPECT_EQ(ratios.size(), 3u);
    EXPECT_EQ(CameraManager::GetCameraLayerName(static_cast<UICameraLayer>(4)), "");
}

TEST_F(ScreenTest, DrawsAStageAgainOnceTheLastCurtainIsGone) {
    MakeObject(R"(<Object><CameraManager _objectCamera="Stage" _uiDefaultCamera="Stage" _uiForwardCamera="Stage"
        _uiTopCamera="Stage"/><Object name="Stage"><Camera layers="Default Stage"/></Object></Object>)");
    const Ref<Camera> stage = CameraManager::Instance()->ObjectCamera();
    // Remembered before a curtain exists, since each curtain adds to the same effect: the layers
    // are 0 while at least one is left, and come back with the last one gone.
    const uint32_t layers = stage->Layers();
    SceneObject &first = MakeObject("<Rect><StageCurtain/></Rect>"),
                &second = MakeObject("<Rect><StageCurtain/></Rect>");
    EXPECT_EQ(stage->Layers(), 0);
    DestroyNow(first);
    EXPECT_EQ(stage->Layers(), 0);
    DestroyNow(second);
    EXPECT_EQ(stage->Layers(), layers);
}

TEST_F(ScreenTest, NotchesMoveBothSides) {
    Screen::SetSize(2340, 1080);
    SceneObject& whole = MakeObject(R"(<Rect anchor="fill"><SafeArea _rectTransform="."/></Rect>)");
    Frames(1);
    EXPECT_EQ(whole.GetRect().AnchorMin(), Vector2(0, 0));
    // The notch takes 80 pixels on the left only, as 80 + 2260 reaches the right edge at 2340.
    // SafeArea still moves both sides by 80 / 2340, about 0.034, which keeps the content centred.
    Screen::SetSafeArea({80, 0, 2260, 1080});
    SceneObject& notched = MakeObject(R"(<Rect anchor="fill"><SafeArea _rectTransform="."/></Rect>)");
    Frames(1);
    EXPECT_FLOAT_EQ(notched.GetRect().AnchorMin().x, 80 / 2340.0f);
    EXPECT_FLOAT_EQ(notched.GetRect().AnchorMax().x, 1 - 80 / 2340.0f);

    SceneObject& custom = MakeObject(R"(<Rect anchor="fill"><CustomSafeArea _rectTransform="."/></Rect>)");
    // Only the chosen sides move. The top is chosen as well, but the safe area has the full height
    // of 1080, so the upper anchor stays at 1.
    custom.GetComponent<CustomSafeArea>()->SetCustomSafeArea(Screen::Orientation::Landscape, /*useLeft=*/true,
                                                             /*useRight=*/false, /*useTop=*/true, /*useBottom=*/false);
    EXPECT_FLOAT_EQ(custom.GetRect().AnchorMin().x, 80 / 2340.0f);
    EXPECT_EQ(custom.GetRect().AnchorMax(), Vector2(1, 1));
    // The screen is still in landscape, so the left side chosen for portrait leaves the anchor at
    // 0.
    custom.GetComponent<CustomSafeArea>()->SetCustomSafeArea(Screen::Orientation::Portrait, /*useLeft=*/true,
                                                             /*useRight=*/true, /*useTop=*/true, /*useBottom=*/false);
    EXPECT_EQ(custom.GetRect().AnchorMin().x, 0);

    Screen::SetOrientation(Screen::Orientation::Portrait);
    // The screen is now 2340 high and the safe area 2260 from the bottom, which leaves the 80
    // pixels of the notch at the top. Turning back must restore the first rectangle exactly.
    EXPECT_EQ(Screen::SafeArea(), Rect(0, 0, 1080, 2260)) << "it is at the top now";
    Screen::SetOrientation(Screen::Orientation::Landscape);
    EXPECT_EQ(Screen::SafeArea(), Rect(80, 0, 2260, 1080));
}

TEST_F(ScreenTest, EachPopupOpensAboveTheLast) {
    auto open = [] {
        SceneObject& popup = MakeObject(R"(<Rect><Canvas/><SortingLayerController _canvas=". Front"/>
            <Rect name="Front"><Canvas _sortingOrder="5" _overridesSorting="true"/></Rect></Rect>)");
        // The popup gets its orders in this frame, before another one is made that has to lie
        // above them.
        Frames(1);
        return Ref<SceneObject>(&popup);
    };
    auto order = [](const Ref<SceneObject>& popup, const char* path) {
        return popup->Find(path)->GetComponent<Canvas>()->SortingOrder();
    };
    Ref<SceneObject> first = open(), second = open();
    EXPECT_EQ(first->GetComponent<Canvas>()->SortingOrder(), 100);
    EXPECT_EQ(order(first, "Front"), 105);
    // The scene's highest order is 105 by now, so the second popup starts at 100 + 105 = 205 and
    // its front canvas adds its own 5.
    EXPECT_EQ(order(second, "Front"), 210);
    EXPECT_EQ(second->GetComponent<Canvas>()->SortingLayerName(), "Forward");
    first->GetComponent<SortingLayerController>()->SetLayer(); // opened again
    // Starts anew above the second popup: 100 + 210 = 310, plus 5. The front canvas keeps its
    // original distance of 5; counting from its current 105 would let it climb with each opening.
    EXPECT_EQ(order(first, "Front"), 315);
    DestroyNow(first);
    // A destroyed popup no longer counts, so the highest order is the second one's 210 again.
    EXPECT_EQ(Scene().GetMaxSortingOrder(1), 310);
}
