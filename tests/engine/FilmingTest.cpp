/*
 * Runs an engine without a window and checks what moves the camera and what lands in its picture.
 * Objects come from markup, time passes in steps of a tenth of a second, and results are read from
 * transforms or from pixels. The view is 100 by 100 pixels, so a pixel's place less 50 is its
 * place in the world.
 */
#include "engine/app/Engine.h"
#include "engine/app/Screen.h"
#include "engine/camera/CameraBrain.h"
#include "engine/camera/DollyCart.h"
#include "engine/core/Clock.h"
#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "engine/render/LightMaps.h"
#include "engine/render/LineRenderer.h"
#include "engine/render/MeshRenderer.h"
#include "tests/MakeObject.h"

#include <gtest/gtest.h>

namespace {

// The camera sees a hundred units, each a pixel, with the origin in their middle.
class FilmingTest : public testing::Test {
protected:
    void SetUp() override {
        Engine::Start({.hasWindow = false});
        Screen::SetSize(100, 100);
        camera = &MakeObject(R"(<Object position="0 0 -10"><Camera orthographicSize="50"/><CameraBrain/></Object>)");
        Engine::Step(0);
    }
    // The light maps go first, so that a test's textures don't outlive the engine. Screen and
    // clock are shared by the tests and go back to their defaults.
    void TearDown() override {
        LightMaps::Set({});
        Engine::Shutdown();
        Screen::Reset();
        Clock::Reset();
    }
    static void Pass(int tenths) {
        for (int i = 0; i < tenths; ++i) Engine::Step(0.1);
    }
    static Shared<Texture> Halves(Color32 left, Color32 right) {
        ImageData image(2, 1, left);
        image.At(1, 0) = right;
        auto texture = std::make_shared<Texture>(image);
        // Unsmoothed, the two halves don't mix where they meet, so a pixel has exactly one of the
        // colours.
        texture->SetSmooth(false);
        return texture;
    }
    float CameraX() const { return camera->GetTransform().Position().x; }

    Ref<SceneObject> camera;
};

TEST_F(FilmingTest, TheHighestPriorityFilmsAndABrokenBlendGoesOnFromWhereItIs) {
    auto add = [](const char* text) { return MakeObject(text).GetComponent<VirtualCamera>(); };
    auto left = add(R"(<Object position="-4 0 0"><VirtualCamera priority="5" blendTime="1"/></Object>)");
    auto right = add(R"(<Object position="4 0 0"><VirtualCamera blendTime="1" fieldOfView="20"/></Object>)");
    Pass(1);
    EXPECT_EQ(CameraX(), -4);
    right->SetPriority(10);
    // The first step only starts the blend, so six make half of its second: x is midway from -4 to
    // 4, and the field of view midway from 40 to 20.
    Pass(6);
    EXPECT_NEAR(CameraX(), 0, 0.01f);
    EXPECT_NEAR(camera->GetComponent<Camera>()->FieldOfView(), 30, 0.1f);
    right->GetObject().SetActive(false);
    // The new blend starts at the place where the old one broke off, so its first step doesn't
    // move the camera.
    Pass(1);
    EXPECT_NEAR(CameraX(), 0, 0.01f);
    Pass(11);
    EXPECT_EQ(CameraX(), -4);
    left->GetObject().SetActive(false);
    // With no virtual camera left, the camera stays where it is.
    Pass(1);
    EXPECT_EQ(CameraX(), -4);
}

TEST_F(FilmingTest, ACartGoesByDistanceOrByPointsAndStopsAtTheEnd) {
    // The points are 2 and 6 apart, so going by distance and going by points give different
    // places: one second at speed 4 ends at x = 4, between the last two.
    Ref<DollyCart> cart = MakeObject(R"(<Object name="Track" position="0 1 0"><DollyTrack points="0 0 0  2 0 0  8 0 0"/>
        <Object><DollyCart track="Track" speed="4"/></Object></Object>)")
                              .GetComponentInChildren<DollyCart>();
    EXPECT_NEAR(cart->Track()->Length(), 8, 0.001f);
    EXPECT_EQ(cart->Track()->PositionAt(1, TrackUnits::PathUnits), Vector3(2, 1, 0));
    Pass(10);
    EXPECT_NEAR(cart->GetTransform().Position().x, 4, 0.01f);
    EXPECT_NEAR(cart->GetTransform().Forward().x, 1, 0.001f);
    // Twelve units in all would lead past the end at 8.
    Pass(20);
    EXPECT_NEAR(cart->GetTransform().Position().x, 8, 0.001f);
}

TEST_F(FilmingTest, ALineFollowsItsWidthCurveAndItsTextureOffset) {
    constexpr Color32 Red(255, 0, 0), Blue(0, 0, 255), Black(0, 0, 0);
    Ref<LineRenderer> line = MakeObject(R"(<Object><LineRenderer startWidth="20" endWidth="60"
        widthCurve="0 0; 0.5 1; 1 0"/></Object>)")
                                 .GetComponent<LineRenderer>();
    line->SetPointCount(4); // two stay in the middle
    line->SetPoint(0, {-40, 0});
    line->SetPoint(3, {40, 0});
    line->GetMaterial().SetTexture("_MainTex", Halves(Red, Blue));
    ImageData picture = Drawing::TakePicture();
    EXPECT_EQ(picture.At(47, 66), Red);
    EXPECT_EQ(picture.At(47, 72), Black);
    // The width runs from 20 to 60 and is multiplied by the curve. Here, 29.5 left of the middle,
    // it would be about 25 without the curve and would cover this pixel, 10.5 off the axis.
    EXPECT_EQ(picture.At(20, 60), Black);
    // The pixel is at about 0.47 of the length, in the red half; 0.25 more makes 0.72, in the blue
    // one.
    line->SetTextureOffset({0.25f, 0});
    EXPECT_EQ(Drawing::TakePicture().At(47, 66), Blue);
}

TEST_F(FilmingTest, SceneryHasItsLightMapAndTheLightsOfItsLayer) {
    auto mesh = std::make_shared<Mesh>();
    mesh->geometry.AddQuad({-50, -50, 100, 100}, {0, 0, 1, 1}, {200, 200, 200});
    mesh->geometry.lightMapUvs.assign(4, {0.25f, 0.5f});
    mesh->ranges.push_back({0, 6, std::make_shared<Material>("Scenery")});
    Ref<MeshRenderer> renderer = MakeObject("<Object><MeshRenderer/></Object>").GetComponent<MeshRenderer>();
    renderer->SetMesh(mesh);
    auto grey = [] { return Drawing::TakePicture().At(50, 50).g; };
    // The offset takes u from 0.25 to 0.75, the right half of the map, so 200 * 64 / 255 gives 50.
    // The left half would give 100.
    renderer->SetLightMap({.index = 0, .scaleAndOffset = {1, 1, 0.5f, 0}});
    EXPECT_EQ(grey(), 200);
    LightMaps::Set({{.color = Halves({128, 128, 128}, {64, 64, 64})}});
    EXPECT_NEAR(grey(), 50, 2);
    // The light of the other layer must not count: 50 * 0.5 gives 25.
    MakeObject(R"(<Object><Light intensity="0.5" layers="Default"/><Light layers="UI"/></Object>)");
    EXPECT_NEAR(grey(), 25, 2);
    renderer->GetMaterial().SetFloat("_Bright", 1);
    EXPECT_NEAR(grey(), 50, 2);
}

} // namespace
