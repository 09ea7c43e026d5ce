/*
 * Plays animations made of single pictures and checks which picture is seen, which events are told
 * and how one animation fades into the next. SetUp builds the data, with ten pictures a second,
 * hands it to a graphic and collects the graphic's reports in one text. The tests set or queue
 * animations, step the engine and compare the seen pictures and that text. The last one draws for
 * real and reads the pixel in the middle.
 */
#include "engine/animation/SkeletonGraphic.h"
#include "engine/app/Engine.h"
#include "engine/core/Clock.h"
#include "engine/render/Camera.h"
#include "engine/render/GraphicsDevice.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"

#include <gtest/gtest.h>

namespace {

class SkeletonGraphicTest : public testing::Test {
protected:
    void SetUp() override {
        auto add = [&](const char* name, int frames) {
            SkeletonAnimation animation{.name = name};
            // Each picture gets a texture of its own, because Seen tells them apart by their
            // textures.
            for (int i = 0; i < frames; ++i)
                animation.frames.push_back(std::make_shared<Sprite>(std::make_shared<Texture>(10, 20)));
            data->animations.push_back(std::move(animation));
        };
        data->framesPerSecond = 10;
        add("start", 4);
        add("idle", 2);
        // Four pictures last 0.4 seconds, so "land" lies exactly on the end of the animation and
        // must still be told.
        data->animations[0].events = {{0, "begin"}, {0.4f, "land"}};
        data->Prepare("test");
        graphic->SetData(data);
        graphic->OnStart().Add(&log, [this](const std::string& name) { log.text += "+" + name + " "; });
        graphic->OnComplete().Add(&log, [this](const std::string& name) { log.text += "-" + name + " "; });
        graphic->OnEvent().Add(&log, [this](const std::string& name) { log.text += name + " "; });
    }
    void TearDown() override {
        Engine::Shutdown();
        GraphicsDevice::Instance().Shutdown();
        Clock::Reset();
    }
    // Which picture of the data is seen: "start0"; with "+" the one that it fades from.
    std::string Seen() const {
        std::string seen;
        for (const Graphic::TextureRange& range : graphic->Textures())
            for (const SkeletonAnimation& animation : data->animations)
                for (size_t i = 0; i < animation.frames.size(); ++i)
                    if (animation.frames[i]->texture == range.texture)
                        seen += (seen.empty() ? "" : "+") + animation.name + std::to_string(i);
        return seen;
    }

    // An Object, so that it can be named as the owner of the listeners.
    struct Log : Object {
        std::string text;
    } log;
    Shared<SkeletonData> data = std::make_shared<SkeletonData>();
    Ref<SkeletonGraphic> graphic = SceneObject::CreateRect("Logo").AddComponent<SkeletonGraphic>();
};

TEST_F(SkeletonGraphicTest, PlaysOneAfterTheOther) {
    graphic->SetAnimation("start", /*isLooping=*/false, 0);
    graphic->AddAnimation("idle", /*isLooping=*/true, 0);
    EXPECT_EQ(Seen(), "start0"); // at once
    Engine::Step(0.25);
    EXPECT_EQ(Seen(), "start2");
    EXPECT_EQ(log.text, "+start begin ");
    // 0.52 seconds have passed. "start" ended at 0.4, and the 0.12 left over put "idle" on its
    // second picture.
    Engine::Step(0.27);
    EXPECT_EQ(Seen(), "idle1"); // what was too much belongs to the next one
    EXPECT_EQ(log.text, "+start begin land -start +idle ");
    // "idle" is at 0.27, which is 0.07 into its second round of 0.2.
    Engine::Step(0.15);
    EXPECT_EQ(Seen(), "idle0");
    graphic->AddAnimation("start", /*isLooping=*/false); // when the round is over
    Engine::Step(0.1);
    EXPECT_EQ(Seen(), "idle1");
    graphic->SetTimeScale(2);
    // Twice the speed takes "idle" from 0.37 to 0.57. Its round ends at 0.4, and the remaining
    // 0.17 belong to "start".
    Engine::Step(0.1);
    EXPECT_EQ(Seen(), "start1");
    graphic->ClearAnimation();
    EXPECT_EQ(Seen(), "");
}

TEST_F(SkeletonGraphicTest, FadesAsLongAsTheDataSay) {
    data->SetMix("idle", "start", 0.3f);
    graphic->SetAnimation("idle", /*isLooping=*/true);
    graphic->SetAnimation("start", /*isLooping=*/false);
    Engine::Step(0.15);
    // Half of the 0.3 seconds has passed, so both are seen, and the old animation goes on playing
    // while it fades.
    EXPECT_EQ(Seen(), "idle1+start1");
    Engine::Step(0.2);
    EXPECT_EQ(Seen(), "start3");
    // A duration given in the call counts more than what the data say, and 0 means no fade.
    graphic->SetAnimation("idle", /*isLooping=*/false, 0);
    EXPECT_EQ(Seen(), "idle0");
}

TEST_F(SkeletonGraphicTest, NothingShinesThroughHalfWay) {
    GraphicsDevice::Instance().StartWithoutWindow();
    SceneObject& cameraObject = SceneObject::Create("Camera");
    cameraObject.SetTag("MainCamera");
    cameraObject.GetTransform().SetPosition({0, 0, -200});
    cameraObject.AddComponent<Camera>();
    SceneObject& canvas = SceneObject::CreateRect("Canvas");
    canvas.AddComponent<Canvas>();
    graphic->GetObject().SetParent(&canvas, /*keepWorld=*/false);
    data->animations[0].frames[0]->texture->SetPixels(ImageData(10, 20, {255, 0, 0}));
    data->animations[1].frames[0]->texture->SetPixels(ImageData(10, 20, {0, 0, 255}));
    // Time passes so slowly that both animations stay on their first pictures, the two that have a
    // colour.
    graphic->SetTimeScale(0.01f);
    graphic->SetAnimation("start", /*isLooping=*/false);
    graphic->SetAnimation("idle", /*isLooping=*/false, 0.002f);
    auto middle = [] { return Drawing::TakePicture().At(640, 360); };
    EXPECT_EQ(middle(), Color32(255, 0, 0));
    Engine::Step(0.05);
    // Red and blue share the pixel evenly. Two half transparent pictures laid over each other
    // would leave red at about 64 and let the background through.
    EXPECT_NEAR(middle().r, 128, 2);
    EXPECT_NEAR(middle().b, 128, 2);
    Engine::Step(0.05);
    EXPECT_EQ(middle(), Color32(0, 0, 255));
}

} // namespace
