/*
 * Builds trees of interface elements from markup under one orthographic camera and checks where
 * they lie, how many draw calls they take and which colours reach the picture. Changes to a tree
 * are followed by Canvas::RefreshAll before anything is counted or drawn. Tests that take pictures
 * first start the graphics device without a window; those that only measure or count do without
 * it. Pixel positions count from the lower left corner of a screen of 1280 by 720, unless a test
 * sets another size.
 */
#include "engine/ui/Canvas.h"
#include "engine/app/Screen.h"
#include "engine/content/Content.h"
#include "engine/content/PackageWriter.h"
#include "engine/render/Camera.h"
#include "engine/render/Drawable.h"
#include "engine/render/GraphicsDevice.h"
#include "engine/scene/SceneWorld.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/CanvasScaler.h"
#include "engine/ui/Image.h"
#include "engine/ui/Mask.h"
#include "tests/MakeObject.h"
#include "tests/Pictures.h"

#include <gtest/gtest.h>

namespace {

class CanvasTest : public testing::Test {
protected:
    void SetUp() override {
        SceneObject& object = SceneObject::Create("camera");
        object.SetTag("MainCamera");
        camera = object.AddComponent<Camera>();
        camera->SetOrthographicSize(6.4f);
        // An orthographic camera may have its near plane behind it, so depth hardly ever cuts
        // anything off.
        camera->SetClipPlanes(-100000, 10000);
    }
    void TearDown() override {
        // The scene goes first, while the device that its pictures may need is still there.
        SceneWorld::Instance().Clear();
        GraphicsDevice::Instance().Shutdown();
        Screen::Reset();
    }
    Ref<Camera> camera;
};

// A screen and a reference resolution in pixels, the balance between fitting the width (0) and the
// height (1), and the size in canvas units that must result.
struct ViewCase {
    Vector2 screen, reference;
    float match, width, height;
};

TEST_F(CanvasTest, FillsTheViewOfItsCamera) {
    SceneObject& object =
        MakeObject("<Rect name='canvas'><Canvas/><CanvasScaler/><Rect name='corner' anchor='right top'/></Rect>");
    Ref<CanvasScaler> scaler = object.GetComponent<CanvasScaler>();
    RectTransform& corner = object.Find("corner")->GetRect();
    // With match 1 the scale of a screen 2340 by 1080 is 1080 / 720 = 1.5 and the width 2340 / 1.5
    // = 1560. With match 0 it is 2340 / 1280, about 1.83, which leaves 590.77 for the height. The
    // upright screen has the ratios 0.5625 and 1.7778; halfway between them in the geometric sense
    // is 1, so it keeps its pixels.
    const ViewCase cases[] = {
        {{1280, 720}, {1280, 720}, 1, 1280, 720},    {{1920, 1080}, {1280, 720}, 1, 1280, 720},
        {{2340, 1080}, {1280, 720}, 1, 1560, 720},   {{2340, 1080}, {1280, 720}, 0, 1280, 590.77f},
        {{720, 1280}, {1280, 720}, 0.5f, 720, 1280}, {{1024, 768}, {1280, 720}, 1, 960, 720},
    };
    for (const ViewCase& view : cases)
        for (bool isOrthographic : {true, false}) {
            camera->SetOrthographic(isOrthographic);
            // A perspective view needs a near plane in front of the camera.
            camera->SetClipPlanes(isOrthographic ? -100000 : 0.3f, 10000);
            // The canvas has to follow a camera that is turned about all three axes.
            camera->GetTransform().SetLocalEulerAngles({10, 20, 30});
            Screen::SetSize(view.screen.x, view.screen.y);
            scaler->SetReferenceResolution(view.reference);
            scaler->SetMatch(view.match);
            Canvas::RefreshAll();
            EXPECT_NEAR(object.GetRect().Size().x, view.width, 0.01f);
            EXPECT_NEAR(object.GetRect().Size().y, view.height, 0.01f);
            // The upper right corner of the screen is that of the canvas, both ways.
            Vector2 seen = Canvas::WorldToScreen(corner, corner.WorldCorners()[2]);
            EXPECT_NEAR(seen.x, view.screen.x, 0.1f);
            EXPECT_NEAR(seen.y, view.screen.y, 0.1f);
            // The offset is given in canvas units and multiplied by the scale to get pixels, so it
            // comes back as the same 20 and 10 for each screen. Local places count from the pivot,
            // which is the corner itself here.
            Vector2 place = *Canvas::ScreenToLocal(
                corner, view.screen - Vector2{20, 10} * object.GetComponent<Canvas>()->ScaleFactor());
            EXPECT_NEAR(place.x, -20, 0.1f);
            EXPECT_NEAR(place.y, -10, 0.1f);
        }
}

// Such as a part of nothing, which a gauge makes of a server's numbers.
TEST_F(CanvasTest, LeavesOutWhatHasNoPlace) {
    SceneObject& root = MakeObject("<Rect name='canvas'><Canvas/><Rect name='lost'><Image/></Rect></Rect>");
    // The first place is an ordinary one and proves that the image is drawn at all. The others are
    // not finite in one coordinate and must cost no draw call.
    for (auto [place, drawn] : {std::pair(Vector2{0, 0}, 1), {{0, NAN}, 0}, {{NAN, 0}, 0}, {{0, INFINITY}, 0}}) {
        root.Find("lost")->GetRect().SetAnchoredPosition(place);
        Canvas::RefreshAll();
        EXPECT_EQ(root.GetComponent<Canvas>()->CountDrawCalls(), drawn) << place.x << " " << place.y;
    }
}

TEST_F(CanvasTest, KeepsNoPictureThatIsTakenFromAHiddenObject) {
    SceneObject& root = MakeObject("<Rect name='canvas'><Canvas/><Rect name='badge'><Image/></Rect></Rect>");
    const Ref<Image> badge = root.Find("badge")->GetComponent<Image>();
    const auto texture = std::make_shared<Texture>(4, 4);
    badge->SetSprite(std::make_shared<Sprite>(texture));
    // The refresh lets the canvas take up the picture, so that there is something to let go of.
    Canvas::RefreshAll();
    root.SetActive(false);
    // No refresh follows: the hidden image has to give up its sprite without the help of another
    // frame.
    badge->SetSprite(nullptr);
    // The one owner left is the variable above. The sprite was created in the call and held by
    // nothing else in this test.
    EXPECT_EQ(texture.use_count(), 1);
}

// Plain colours in known places. After each change only what it touches looks different.
TEST_F(CanvasTest, DrawsTheTreeAsItIsNow) {
    GraphicsDevice::Instance().StartWithoutWindow();
    camera->SetBackground({0, 0, 0, 1});
    // Elements without a size are 100 by 100. The inner image and the masked one are larger than
    // their parents, so a mask that fails shows at the points just outside.
    SceneObject& root = MakeObject(R"(
<Rect name="canvas"><Canvas/>
    <Rect name="back" anchor="fill"><Image color="#0000FF"/></Rect>
    <Rect name="group" anchor="left bottom"><CanvasGroup/><Image color="#FF0000"/></Rect>
    <Rect name="clip" anchor="left top"><RectMask/>
        <Rect name="inner" size="200 200"><Canvas/><Rect name="wide" anchor="fill"><Image color="#00FF00"/></Rect></Rect></Rect>
    <Rect name="mask" anchor="right top"><Image color="#00000000"/><Mask/>
        <Rect name="masked" size="300 300"><Image color="#FFFF00"/></Rect></Rect>
    <Rect name="below" anchor="right bottom"><Image color="#FFFFFF"/></Rect>
    <Rect name="above" anchor="right bottom"><Canvas/><Image color="#00FFFF"/></Rect>
</Rect>)");
    auto colors = [&] {
        Canvas::RefreshAll();
        ImageData picture = Drawing::TakePicture();
        std::string text;
        // In order: the group, the clip, the place right of the clip, the mask, the place left of
        // the mask, and the corner where above covers below. Each stands in the text as six
        // hexadecimal digits.
        for (Vector2 place : {Vector2{50, 50}, {50, 670}, {150, 670}, {1230, 670}, {1130, 670}, {1230, 50}}) {
            Color32 c = picture.At(place.x, place.y);
            char code[16];
            std::snprintf(code, sizeof code, "%s%02X%02X%02X", text.empty() ? "" : " ", c.r, c.g, c.b);
            text += code;
        }
        return text;
    };
    // The mask's own image is wholly transparent and still lets the yellow through, since it has
    // no sprite whose shape could cut.
    EXPECT_EQ(colors(), "FF0000 00FF00 0000FF FFFF00 0000FF 00FFFF");
    // A second picture without any change must come out the same.
    EXPECT_EQ(colors(), "FF0000 00FF00 0000FF FFFF00 0000FF 00FFFF");

    root.Find("group")->GetComponent<CanvasGroup>()->SetAlpha(0.2f);
    root.Find("clip/inner/wide")->GetComponent<Image>()->SetColor({1, 0, 1, 1});
    // A fifth of the red over the blue: 0.2 * 255 = 51 is 33, and 0.8 * 255 = 204 is CC.
    EXPECT_EQ(colors(), "3300CC FF00FF 0000FF FFFF00 0000FF 00FFFF");
    // The inner canvas spans -50 to 150 at first and 90 to 290 now. It no longer reaches x = 50,
    // and what it has at x = 150 lies beyond the clip, which ends at 100.
    root.Find("clip/inner")->GetRect().SetAnchoredPosition({140, 0});
    EXPECT_EQ(colors(), "3300CC 0000FF 0000FF FFFF00 0000FF 00FFFF") << "the inner canvas went out of its mask";
    // Without a sorting order of its own a nested canvas is drawn in its place in the tree, so the
    // white image now comes after it.
    root.Find("above")->SetAsFirstSibling();
    EXPECT_EQ(colors(), "3300CC 0000FF 0000FF FFFF00 0000FF FFFFFF");
    // The clip now reaches to 200 and its middle moves to 100, which puts the inner canvas at 140
    // to 340. So x = 150 shows it, while x = 50 stays blue.
    root.Find("clip")->GetRect().SetWidth(200);
    // Without the mask the yellow image shows in full, from 1080 on, and covers the point at 1130.
    root.Find("mask")->GetComponent<Mask>()->SetEnabled(false);
    // Now the order number counts instead of the place in the tree, and the canvas is in front
    // again although it is still the first sibling.
    root.Find("above")->GetComponent<Canvas>()->SetOverridesSorting(true);
    root.Find("above")->GetComponent<Canvas>()->SetSortingOrder(3);
    EXPECT_EQ(colors(), "3300CC 0000FF FF00FF FFFF00 FFFF00 00FFFF");
    DestroyNow(root.Find("clip/inner"));
    root.Find("above")->SetActive(false);
    root.Find("back")->SetActive(false);
    // With the back gone the group's red lies over black, and the white image appears where the
    // hidden canvas was.
    EXPECT_EQ(colors(), "330000 000000 000000 FFFF00 FFFF00 FFFFFF");
}

// Neither changes the size or a field of the picture itself.
TEST_F(CanvasTest, DrawsAnewWhenThePivotOrTheParentChanges) {
    GraphicsDevice::Instance().StartWithoutWindow();
    camera->SetBackground({0, 0, 0, 1});
    SceneObject& root = MakeObject(R"(
<Rect name="canvas"><Canvas/>
    <Rect name="frame" anchor="left bottom"><Rect anchor="fill"><Canvas/><Image color="#FF0000"/></Rect></Rect>
    <Rect name="turned" anchor="right bottom"><Image color="#0000FF"/></Rect>
</Rect>)");
    auto at = [](int x) {
        Canvas::RefreshAll();
        return Drawing::TakePicture().At(x, 50);
    };
    EXPECT_EQ(at(150), Color32(0, 0, 0));
    // The image sits in a canvas of its own and fills the frame. Its size follows from the
    // parent's, so that canvas must notice a change made outside it.
    root.Find("frame")->GetRect().SetWidth(200);
    EXPECT_EQ(at(150), Color32(255, 0, 0));
    EXPECT_EQ(at(1150), Color32(0, 0, 0));
    // The image is 100 wide and its pivot stays at the right edge of the screen, x = 1280. A pivot
    // of two widths therefore moves it from 1180 to 1280 over to 1080 to 1180, where 1150 lies.
    root.Find("turned")->GetRect().SetPivot({2, 0}); // the pivot stays where it is
    EXPECT_EQ(at(1150), Color32(0, 0, 255));
}

// The middle of a frame that has little room is squeezed along its side, and stays as sharp as the corners.
TEST_F(CanvasTest, SqueezedFramesStaySharp) {
    GraphicsDevice::Instance().StartWithoutWindow();
    camera->SetBackground({0, 0, 0, 1});
    // The frame covers 620 to 660 across and 340 to 380 upwards. The borders take 16 on each side,
    // which leaves 8 units for the 96 pixels in the middle: a twelvefold squeeze along the side,
    // but none across it.
    SceneObject& root =
        MakeObject(R"(<Rect name="canvas"><Canvas/><Rect name="frame" size="40 40" Image.type="Sliced"/></Rect>)");
    ImageData frame(128, 128);
    for (int y = 0; y < 128; ++y)
        for (int x = 0; x < 4; ++x) frame.At(x, y) = {255, 255, 255, 255};
    auto sprite = std::make_shared<Sprite>(std::make_shared<Texture>(frame));
    sprite->border = {16, 16, 16, 16};
    root.Find("frame")->GetComponent<Image>()->SetSprite(sprite);
    Canvas::RefreshAll();
    ImageData picture = Drawing::TakePicture();
    // The first height lies in the lower corner and the second in the squeezed middle. Both must
    // show the same sharp line: white at 622, black at 625.
    for (int y : {345, 360}) {
        EXPECT_EQ(picture.At(622, y), Color32(255, 255, 255)) << y;
        EXPECT_EQ(picture.At(625, y), Color32(0, 0, 0)) << y;
    }
}

// A small picture, drawn large, has a wide blurred edge. As a mask it cuts in the middle of that.
TEST_F(CanvasTest, MasksCutSharply) {
    GraphicsDevice::Instance().StartWithoutWindow();
    camera->SetBackground({0, 0, 0, 1});
    SceneObject& root = MakeObject(R"(
<Rect name="canvas"><Canvas/>
    <Rect name="mask" size="400 400"><Image/><Mask showsGraphic="false"/><Rect anchor="fill"><Image color="#FF0000"/></Rect></Rect>
</Rect>)");
    ImageData half(4, 4);
    // Columns 0 and 1 are opaque. Drawn 400 wide, each column takes 100 pixels, and the blur
    // between the centres of columns 1 and 2 runs from 590 to 690.
    for (int y = 0; y < 4; ++y) half.At(0, y) = half.At(1, y) = {255, 255, 255, 255};
    root.Find("mask")->GetComponent<Image>()->SetSprite(std::make_shared<Sprite>(std::make_shared<Texture>(half)));
    Canvas::RefreshAll();
    ImageData picture = Drawing::TakePicture();
    // The mask cuts where the blurred edge is half opaque, at 640. Two pixels to either side the
    // colour is already full or gone.
    EXPECT_EQ(picture.At(638, 360), Color32(255, 0, 0));
    EXPECT_EQ(picture.At(642, 360), Color32(0, 0, 0));
    // The canvas is hidden and not refreshed, and the picture is taken all the same.
    root.SetActive(false);
    EXPECT_EQ(Drawing::TakePicture().At(638, 360), Color32(0, 0, 0)) << "nothing stays of the last frame";
}

// A rounded rectangle and a star in one picture, drawn here so that the test needs no files.
std::shared_ptr<ContentPackage> MakeSprites() {
    // The frame takes the columns 0 to 47 and the star 52 to 99. The four between them stay
    // transparent, so that filtering doesn't mix the two shapes.
    ImageData image(100, 48);
    for (int y = 0; y < 48; ++y)
        for (int x = 0; x < 100; ++x) {
            // The remainder brings both shapes to the same coordinates around their own centre.
            // Pixel 0 is at -23.5 and pixel 47 at 23.5.
            Vector2 place{x % 52 - 23.5f, y - 23.5f};
            // How far a coordinate lies outside the inner square of 16 by 16. Around that square
            // the frame has a radius of 16, which makes 24 from the centre to each side.
            auto beyond = [](float v) { return std::max(std::abs(v) - 8, 0.0f); };
            float angle = std::atan2(place.y, place.x);
            // The distance to the outline, positive inside. The star's radius swings between 11
            // and 23 five times round, with one point straight up.
            float edge = x < 48 ? 16 - Vector2{beyond(place.x), beyond(place.y)}.Length()
                                : 17 + 6 * std::cos(5 * (angle - Pi / 2)) - place.Length();
            // The outer three pixels of the frame are darker, which makes its rim visible when it
            // is tinted.
            auto shade = static_cast<unsigned char>(x < 48 && edge < 3 ? 160 : 255);
            // The distance serves as the opacity and is cut off at 1, so the outline fades over
            // about one pixel. At the middle of a side it is 0.5, which gives 127.
            image.At(x, y) = {shade, shade, shade, static_cast<unsigned char>(Clamp01(edge) * 255)};
        }
    PackageWriter writer;
    writer.Add("Test.png", image.EncodePng());
    // The rectangles must match the columns used above. A border of 16 holds the whole rounded
    // corner, so a stretched middle doesn't distort it.
    writer.Add("Test.spriteatlas", R"(<SpriteAtlas><sprites><Item key="frame" rect="0 0 48 48" border="16 16 16 16"/>
        <Item key="star" rect="52 0 48 48"/></sprites></SpriteAtlas>)");
    return ContentPackage::FromBytes(writer.Finish(), "test");
}

// Frames and stars are in one picture, letters in another: rows of both take two steps, as long as nothing overlaps.
TEST_F(CanvasTest, DrawsTogetherWhatLooksAlike) {
    auto sprites = MakeSprites();
    Content::Mount(sprites);
    std::string rows;
    // In a cell 120 wide the label takes 35 to 85 and the star 100 to 120. They don't touch, so
    // all the stars can be drawn before the letters, together with the frames.
    for (int i = 0; i < 60; ++i)
        rows += "<Rect><Image sprite='Test/frame'/><Rect size='50 30' TextLabel.text='Row'/>"
                "<Rect anchor='right' size='20 20'><Image sprite='Test/star'/></Rect></Rect>";
    SceneObject& root =
        MakeObject("<Rect name='canvas'><Canvas/><Rect anchor='fill'><GridLayout cellSize='120 40' spacing='5 5'/>" +
                   rows + "</Rect><Rect name='window' active='false'><Image/></Rect></Rect>");
    Ref<Canvas> canvas = root.GetComponent<Canvas>();
    Canvas::RefreshAll();
    EXPECT_EQ(canvas->CountDrawCalls(), 2u);
    // The window has an image without a sprite, which fits neither of the two steps and adds a
    // third.
    root.Find("window")->SetActive(true);
    Canvas::RefreshAll();
    EXPECT_EQ(canvas->CountDrawCalls(), 3u);
    // What is mounted belongs to the whole program and would still be found by later tests.
    Content::Unmount(*sprites);
}

// A sprite drawn at twice the size has the size that its maker meant, and its shadow lies around its place.
TEST_F(CanvasTest, PutsTheOutsetAroundThePlace) {
    auto sprite = std::make_shared<Sprite>(std::make_shared<Texture>(64, 48));
    sprite->border = {20, 20, 20, 20};
    sprite->outset = {4, 0, 8, 16};
    sprite->pixelsPerUnit = 200;
    SceneObject& object = MakeObject("<Rect size='100 80'><Image/></Rect>");
    Ref<Image> image = object.GetComponent<Image>();
    image->SetSprite(sprite);
    // Sliced keeps the outset at half a unit for a pixel: 2 on the left, 4 on the right and 8
    // below, so 100 becomes 106 and 80 becomes 88. Simple stretches the picture until its part
    // without the outset, 52 by 32 pixels, fills the place: 100 / 52 turns 64 pixels into 123.077
    // units, and 80 / 32 turns 48 into 120.
    for (auto [type, place] :
         {std::pair(Image::Type::Sliced, Rect{-52, -48, 106, 88}),               // half a unit for a pixel
          std::pair(Image::Type::Simple, Rect{-57.692f, -80, 123.077f, 120})}) { // stretched with it
        image->SetImageType(type);
        Geometry geometry;
        // The image fills the geometry directly, without a canvas or a device.
        image->Fill(geometry);
        // The bounds begin at a real vertex. Starting from zero would hide a shape that lies
        // wholly to one side.
        Vector3 low = geometry.vertices.front().position, high = low;
        for (const Vertex& vertex : geometry.vertices) {
            low = {std::min(low.x, vertex.position.x), std::min(low.y, vertex.position.y)};
            high = {std::max(high.x, vertex.position.x), std::max(high.y, vertex.position.y)};
        }
        EXPECT_NEAR(low.x, place.x, 0.01f);
        EXPECT_NEAR(low.y, place.y, 0.01f);
        EXPECT_NEAR(high.x, place.XMax(), 0.01f);
        EXPECT_NEAR(high.y, place.YMax(), 0.01f);
    }
    image->SetNativeSize();
    // The outset doesn't count for the native size: 52 and 32 pixels at half a unit each.
    EXPECT_EQ(object.GetRect().Size(), Vector2(26, 16));
}

// Draws most of what an interface can hold in one picture and saves it to be looked at. No colour
// is compared here.
TEST_F(CanvasTest, Picture) {
    GraphicsDevice::Instance().StartWithoutWindow();
    auto sprites = MakeSprites();
    Content::Mount(sprites);
    camera->SetBackground({0.15f, 0.16f, 0.25f, 1});
    // The left column stacks labels with outline, shadow, markup and Thai text, which has no
    // spaces between words, over a row and a grid. The panel at the upper right shows the ways to
    // fill, tile and fade an image. Below are nested star masks, and a list that is taller than
    // its RectMask and has a canvas, a turned star and a shrunken one among its rows.
    MakeObject(R"(
<Rect name="canvas"><Canvas/><CanvasScaler/>
  <Rect anchor="left tall" size="400 0" margin="20 20 0 20"><Image sprite="Test/frame" type="Sliced" color="#2A2F4A"/>
    <VerticalLayout childWidth="Fill" childHeight="Preferred" padding="20 20 20 20" spacing="12"/>
    <Rect TextLabel.text="Kivendo" TextLabel.fontSize="44" TextLabel.fontStyle="Bold" TextLabel.color="#FFD166"><Outline color="#000000C0" distance="2 2"/></Rect>
    <Rect TextLabel.text="สวัสดีครับ ยินดีต้อนรับสู่ห้องเต้นรำ วันนี้มีเพลงใหม่มากมายให้เล่น" TextLabel.fontSize="26"/>
    <Rect TextLabel.text="A shadow lies behind this text." TextLabel.fontSize="26"><Shadow distance="2 -3" color="#000000FF"/></Rect>
    <Rect TextLabel.text="Mark-up: &lt;color=#FF5577&gt;red&lt;/color&gt;, &lt;b&gt;bold&lt;/b&gt; and &lt;size=36&gt;large&lt;/size&gt; 😀" TextLabel.markup="true" TextLabel.fontSize="26"/>
    <Rect size="0 60"><HorizontalLayout spacing="8" childWidth="Fill" childHeight="Fill"/>
      <Rect><Image sprite="Test/frame" type="Sliced" color="#E5548A"/><Rect anchor="fill" TextLabel.text="One" TextLabel.alignment="MiddleCenter"/></Rect>
      <Rect><Image sprite="Test/frame" type="Sliced" color="#5B8DEF"/><Rect anchor="fill" TextLabel.text="Two" TextLabel.alignment="MiddleCenter"/></Rect>
      <Rect><Image sprite="Test/frame" type="Sliced" color="#3DBE8B"/><Rect anchor="fill" TextLabel.text="Three" TextLabel.alignment="MiddleCenter"/></Rect>
    </Rect>
    <Rect size="0 110"><GridLayout cellSize="50 50" spacing="10 10"/>
      <Rect><Image sprite="Test/star" color="#FFD166"/></Rect><Rect><Image sprite="Test/star" color="#FFD166"/></Rect><Rect><Image sprite="Test/star" color="#FFD166"/></Rect>
      <Rect><Image sprite="Test/star" color="#FFD166"/></Rect><Rect><Image sprite="Test/star" color="#FFD166"/></Rect><Rect><Image sprite="Test/star" color="#FFD16644"/></Rect>
      <Rect><Image sprite="Test/star" color="#FFD16644"/></Rect>
    </Rect>
  </Rect>
  <Rect anchor="right top" position="-20 -20" size="800 220"><Image color="#FFFFFF18"/>
    <Rect anchor="left top" position="10 -10" size="90 90"><Image sprite="Test/frame" type="Filled" fillAmount="0.7" color="#5B8DEF"/></Rect>
    <Rect anchor="left top" position="110 -10" size="90 90"><Image sprite="Test/frame" type="Filled" fillMethod="Vertical" fillAmount="0.3" color="#5B8DEF"/></Rect>
    <Rect anchor="left top" position="210 -10" size="90 90"><Image sprite="Test/frame" type="Filled" fillMethod="Radial" fillAmount="0.7" color="#5B8DEF"/></Rect>
    <Rect anchor="left top" position="310 -10" size="90 90"><Image sprite="Test/frame" type="Filled" fillMethod="Radial" fillReversed="true" fillAmount="0.3" color="#5B8DEF"/></Rect>
    <Rect anchor="left top" position="410 -10" size="190 90"><Image sprite="Test/star" type="Tiled" color="#E5548A"/></Rect>
    <Rect anchor="left top" position="610 -10" size="180 90"><Image sprite="Test/star" preserveAspect="true" color="#3DBE8B"/><Outline distance="4 4" color="#FFFFFF"/></Rect>
    <Rect anchor="left bottom" position="10 10" size="390 90"><RawImage texture="Test" textureRect="0 0 3 1"/></Rect>
    <Rect anchor="right bottom" position="-10 10" size="380 90"><CanvasGroup alpha="0.35"/><Image sprite="Test/frame" type="Sliced"/>
      <Rect anchor="fill" TextLabel.text="Half there" TextLabel.color="#000000" TextLabel.alignment="MiddleCenter" TextLabel.fontSize="40"/></Rect>
  </Rect>
  <Rect name="star mask" anchor="right bottom" position="-20 20" size="380 420"><Image sprite="Test/star"/><Mask showsGraphic="false"/>
    <Rect anchor="fill"><Image color="#FFD166"/></Rect>
    <Rect anchor="wide bottom" size="0 200"><Image color="#E5548A"/></Rect>
    <Rect size="120 120"><Image sprite="Test/star"/><Mask/><Rect anchor="left tall" size="60 0"><Image color="#5B8DEF"/></Rect></Rect>
  </Rect>
  <Rect name="list" anchor="right bottom" position="-420 20" size="400 420"><Image color="#00000060"/><RectMask/>
    <Rect anchor="wide top" position="0 30" size="0 800"><VerticalLayout childWidth="Fill" spacing="6" padding="10 0 10 0"/>
      <Rect size="0 70"><Image sprite="Test/frame" type="Sliced" color="#5B8DEF"/><Rect anchor="left" size="50 50" position="12 0"><Image sprite="Test/star"/></Rect><Rect anchor="fill" margin="70 0 0 0" TextLabel.text="Row one" TextLabel.alignment="MiddleLeft"/></Rect>
      <Rect size="0 70"><Image sprite="Test/frame" type="Sliced" color="#5B8DEF"/><Rect anchor="left" size="50 50" position="12 0"><Image sprite="Test/star"/></Rect><Rect anchor="fill" margin="70 0 0 0" TextLabel.text="Row two" TextLabel.alignment="MiddleLeft"/></Rect>
      <Rect size="0 70"><Canvas/><Image sprite="Test/frame" type="Sliced" color="#3DBE8B"/><Rect anchor="left" size="50 50" position="12 0"><Image sprite="Test/star"/></Rect><Rect anchor="fill" margin="70 0 0 0" TextLabel.text="A canvas within" TextLabel.alignment="MiddleLeft"/></Rect>
      <Rect size="0 70"><Image sprite="Test/frame" type="Sliced" color="#5B8DEF"/><Rect anchor="left" size="50 50" position="12 0" rotation="20"><Image sprite="Test/star"/></Rect><Rect anchor="fill" margin="70 0 0 0" TextLabel.text="Row four" TextLabel.alignment="MiddleLeft"/></Rect>
      <Rect size="0 70"><Image sprite="Test/frame" type="Sliced" color="#5B8DEF"/><Rect anchor="left" size="50 50" position="12 0" scale="0.6 0.6 1"><Image sprite="Test/star"/></Rect><Rect anchor="fill" margin="70 0 0 0" TextLabel.text="Row five" TextLabel.alignment="MiddleLeft"/></Rect>
      <Rect size="0 70"><Image sprite="Test/frame" type="Sliced" color="#5B8DEF"/><Rect anchor="left" size="50 50" position="12 0"><Image sprite="Test/star"/></Rect><Rect anchor="fill" margin="70 0 0 0" TextLabel.text="Row six" TextLabel.alignment="MiddleLeft"/></Rect>
    </Rect>
  </Rect>
</Rect>)");
    // Places the layouts and fills the canvases. Without it the picture would be taken before the
    // new tree is ready.
    Canvas::RefreshAll();
    SavePicture(Drawing::TakePicture(), "canvas");
    Content::Unmount(*sprites);
}

} // namespace
