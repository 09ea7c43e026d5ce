/*
 * Checks how figures look by drawing them and reading the colours of single points. A test builds
 * parts as glTF data in memory, mostly plain tubes of one paint, has a rig wear them, then changes
 * a bone, a mood, the quality or the layers. Seen takes a new picture at each call, so such a
 * change shows without a frame passing. The blue background stands for a point where nothing is
 * drawn.
 */
#include "engine/figure/Bones.h"
#include "engine/figure/SkinnedMeshRenderer.h"
#include "engine/render/Quality.h"
#include "tests/MakeObject.h"
#include "tests/engine/FigureFixture.h"

namespace {

constexpr Color32 Red{255, 0, 0}, Green{0, 255, 0}, Skin{0, 0, 0, 0};

class FigureTest : public FigureFixture {
protected:
    void SetUp() override {
        FigureFixture::SetUp();
        camera = &MakeCamera();
    }

    // The strongest channel there, whatever the shade.
    static char Seen(float x, float y) {
        // Blue must beat both others and red must beat green, so a tie ends as 'g': black and
        // greys read as green.
        Color32 color = SeenAt(Drawing::TakePicture(), x, y);
        return color.b > std::max(color.r, color.g) ? 'b' : color.r > color.g ? 'r' : 'g';
    }
    // A pixel counts when red and blue together differ by more than 40; green is left out.
    static int CountDifferent(const ImageData& a, const ImageData& b) {
        int count = 0;
        for (size_t i = 0; i < a.pixels.size(); ++i)
            count += std::abs(a.pixels[i].r - b.pixels[i].r) + std::abs(a.pixels[i].b - b.pixels[i].b) > 40;
        return count;
    }

    Camera* camera = nullptr;
};

TEST_F(FigureTest, APartBendsWithTheBonesOfItsNames) {
    Rig& rig = MakeFigure();
    Gltf::File part = Tube(Red, 0.2f);
    part.nodes.push_back({.name = "Brooch", .parent = Chest, .position = {0, 0.5f, 0}});
    SceneObject& worn = Wear(rig, part);
    EXPECT_EQ(Seen(0, 1.9f), 'r');
    // Minus 90 degrees take the point 0.9 above the joint to 0.9 beside it, so (0, 1.9) becomes
    // (0.9, 1), and the brooch goes from 0.5 above to x = 0.5.
    BoneOf(rig, "Chest").SetLocalEulerAngles({0, 0, -90});
    EXPECT_EQ(Seen(0, 1.9f), 'b');
    EXPECT_EQ(Seen(0.9f, 1), 'r');
    EXPECT_EQ(Seen(0, 0.1f), 'r');
    EXPECT_NEAR(BoneOf(rig, "Brooch").Position().x, 0.5f, 1e-4);

    rig.TakeOff(worn);
    EXPECT_EQ(Seen(0, 0.1f), 'b');
    EXPECT_EQ(Bones::Below(rig.GetObject()).size(), 3u) << "nothing of it is left";
}

TEST_F(FigureTest, ATwistedJointKeepsItsVolume) {
    Rig& rig = MakeFigure();
    Wear(rig, Tube(Red, 0.3f));
    // Averaging the two bones' matrices at equal weights would shrink the tube to cos 85°, about
    // 0.09 of its radius: 0.3 would become 0.03, and the background would show at 0.22 from the
    // axis.
    BoneOf(rig, "Chest").SetLocalEulerAngles({0, 170, 0});
    EXPECT_EQ(Seen(-0.22f, 1), 'r');
}

TEST_F(FigureTest, WhatLacksItsBoneMovesWithTheFirst) {
    Rig& rig = MakeFigure();
    Ref<SkinnedMeshRenderer> renderer = Wear(rig, Tube(Red, 0.2f)).GetComponentInChildren<SkinnedMeshRenderer>();
    // The vertices of the upper half still refer to the second joint, which now has no bone.
    renderer->SetBones({renderer->GetBones().front()});
    BoneOf(rig, "Hips").SetLocalPosition({1, 0, 0});
    EXPECT_EQ(Seen(1, 1.9f), 'r');
}

TEST_F(FigureTest, PartsFitThemselvesToEachOtherAndToTheFigure) {
    Gltf::File body = Tube(Green, 0.4f), boots = Tube(Red, 0.2f, 0, 1);
    body.meshes[0].primitives[0].hiddenBy = {"legs"};
    body.nodes.back().components = boots.nodes.back().components = "<SkinnedMeshRenderer covers='legs'/>";
    // Comes after the covers are set, or nodes.back() would be this wide tube.
    boots.nodes[AddTube(boots, Red, 0.8f, 0, 1)].shownBy = {"M"};
    Rig &girl = MakeFigure("F"), &boy = MakeFigure("M");
    boy.GetObject().SetActive(false);

    Wear(girl, body);
    EXPECT_EQ(Seen(0, 0.5f), 'g') << "it doesn't hide itself";
    SceneObject& worn = Wear(girl, boots);
    // The boots hide the body's lower half, so 0.3 from the axis, outside their 0.2 but inside its
    // 0.4, the background shows.
    EXPECT_EQ((std::string{Seen(0, 0.5f), Seen(-0.3f, 0.5f), Seen(0, 1.5f)}), "rbg");
    girl.TakeOff(worn);

    boy.GetObject().SetActive(true);
    boy.GetTransform().SetLocalPosition({-1.4f, 0, 0});
    Wear(boy, boots);
    // He stands at -1.4, so this point is 0.5 from his axis: beyond the tube of 0.2, within that
    // of 0.8.
    EXPECT_EQ(Seen(-0.9f, 0.5f), 'r') << "his are wider";
    EXPECT_EQ(Seen(0, 0.5f), 'g') << "and hide nothing of hers";
}

TEST_F(FigureTest, ClearPaintIsTheSkinOfItsOwnFigure) {
    Provide("Body", Tube(Skin, 0.3f));
    Rig &first = MakeFigure(), &second = MakeFigure();
    second.GetTransform().SetLocalPosition({1, 0, 0});
    // One colour is set before the body is put on and the other after it, and both must hold
    // although the figures share a template.
    first.SetSkinColor(Color(Red));
    for (Rig* rig : {&first, &second}) rig->Wear(*ObjectTemplate::Load("Body"));
    second.SetSkinColor(Color(Green));
    EXPECT_EQ((std::string{Seen(0, 1), Seen(1, 1)}), "rg");
}

TEST_F(FigureTest, AMoodComesBeforeTheEyesOwnTexture) {
    Gltf::File face = Tube(Red, 0.3f);
    face.materials[0].images = {{"_EyeTex", 0},
                                {"joy", Gltf::Add(face.images, {"joy", ImageData(4, 4, Green).EncodePng()})}};
    Rig& rig = MakeFigure();
    Ref<Renderer> renderer = Wear(rig, face).GetComponentInChildren<Renderer>();
    rig.SetMood("joy");
    EXPECT_EQ(Seen(0, 1), 'g');
    rig.SetMood("unheard of");
    EXPECT_EQ(Seen(0, 1), 'r');
    renderer->GetMaterial().SetTexture("_EyeTex", Content::Load<Texture>("Part0/joy"));
    EXPECT_EQ(Seen(0, 1), 'g');
}

TEST_F(FigureTest, TheQualityChoosesDetailAndOutline) {
    Gltf::File part = Tube(Red, 0.3f);
    part.nodes[AddTube(part, Green, 0.3f)].shownBy = {"Fine"};
    Wear(MakeFigure(), part);
    EXPECT_EQ(Seen(0, 1), 'g');
    Quality::level = Quality::Level::Medium;
    EXPECT_EQ(Seen(0, 1), 'r');
    ImageData outlined = Drawing::TakePicture();
    Quality::level = Quality::Level::Low;
    // The tube is 2 metres or 80 pixels tall, so even a one-pixel outline along both sides makes
    // about 160.
    EXPECT_GT(CountDifferent(outlined, Drawing::TakePicture()), 100);
}

TEST_F(FigureTest, LooksTheSameAtAnyScale) {
    Rig& rig = MakeFigure();
    Wear(rig, Tube(Red, 0.3f));
    Wear(rig, Tube(Green, 0.31f, 0.2f, 0.6f));
    BoneOf(rig, "Chest").SetLocalEulerAngles({30, 0, 40});
    ImageData usual = Drawing::TakePicture();
    camera->SetClipPlanes(-50'000, 50'000); // as those of screens
    // Figure and view grow together, so the picture should stay. At 0.02 the tubes are 0.0002
    // units apart, while 24-bit depth over these 100,000 units has steps of about 0.006.
    for (float scale : {0.02f, 350.0f, 5000.0f}) {
        rig.GetTransform().SetLocalScale({scale, scale, scale});
        camera->SetOrthographicSize(1.5f * scale);
        camera->GetTransform().SetPosition({0, scale, -10});
        EXPECT_LT(CountDifferent(usual, Drawing::TakePicture()), 10) << scale;
    }
}

TEST_F(FigureTest, StandsAmongCanvasesByItsSortingOrder) {
    MakeObject(R"(<Object><Object name='Camera' position='0 1 -10'><Camera orthographicSize='1.5' depth='1'/></Object>
        <Rect><Canvas camera='Camera' sortingOrder='5'/><Rect anchor='fill'><Image color='#00FF00'/></Rect></Rect></Object>)");
    Rig& rig = MakeFigure();
    rig.SetLayers(0, 0, 6);
    Wear(rig, Tube(Red, 0.3f));
    EXPECT_EQ(Seen(0, 1), 'r');
    rig.SetLayers(0, 0, 4);
    EXPECT_EQ(Seen(0, 1), 'g');
}

TEST_F(FigureTest, ItsBonesLeaveTheCanvasAroundItAlone) {
    SceneObject& screen = SceneObject::CreateRect();
    Rig& rig = MakeFigure();
    rig.GetObject().SetParent(&screen);
    uint32_t before = screen.ChangeCount();
    BoneOf(rig, "Hips").SetLocalPosition({1, 0, 0});
    EXPECT_EQ(screen.ChangeCount(), before);
}

TEST_F(FigureTest, HidesTheSparksBehindIt) {
    Wear(MakeFigure(), Tube(Red, 0.3f));
    SceneObject& sparks = MakeObject(R"(<Object position='0 1 1'>
        <ParticleSystem inDepth='true' speed='0 0' size='2 2' rate='60' startColors='#00FF00'/></Object>)");
    Pass(0.2f);
    EXPECT_EQ((std::string{Seen(0, 1), Seen(0.6f, 1)}), "rg");
    // No time passes after the move, so the sparks already there must go with their object.
    sparks.GetTransform().SetLocalPosition({0, 1, -1});
    EXPECT_EQ(Seen(0, 1), 'g');
}

} // namespace
