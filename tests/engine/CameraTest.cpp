/*
 * Checks that a camera's conversions between world and screen agree with each other, with its rays
 * and with the matrix used for drawing, once for each kind of projection. A second test covers the
 * order of cameras and the choice of the main one. Both leave the scene and the screen as new for
 * the next test.
 */
#include "engine/render/Camera.h"
#include "engine/app/Screen.h"
#include "engine/scene/SceneWorld.h"

#include <gtest/gtest.h>

namespace {

class CameraTest : public testing::TestWithParam<bool> {
protected:
    void TearDown() override {
        SceneWorld::Instance().Clear();
        Screen::Reset();
    }
};

void ExpectNear(Vector3 a, Vector3 b) { EXPECT_LT((a - b).Length(), 0.01f) << a.x << " " << a.y << " " << a.z; }

// A point goes to the screen and back, whatever the camera, and lies on the ray of its pixel.
TEST_P(CameraTest, LeadsFromTheWorldToTheScreenAndBack) {
    SceneObject& object = SceneObject::Create();
    object.GetTransform().SetPosition({3, 4, -5});
    object.GetTransform().SetLocalEulerAngles({10, 20, 30});
    object.GetTransform().SetLocalScale({2, 2, 2}); // doesn't count
    Ref<Camera> camera = object.AddComponent<Camera>();
    camera->SetOrthographic(GetParam());
    camera->SetViewport({0.25f, 0, 0.5f, 1});
    Vector3 center = object.GetTransform().Position() + object.GetTransform().Forward() * 7;
    // The viewport covers 320 to 960 of a screen 1280 wide, so its middle is at 640. The third
    // number is the distance in front of the camera, unaffected by the scale of its object.
    ExpectNear(camera->WorldToScreen(center), {640, 360, 7});

    Vector3 point = center + Vector3(1, 2, 0.5f), screen = camera->WorldToScreen(point);
    ExpectNear(camera->ScreenToWorld(screen), point);
    Ray ray = camera->ScreenRay(screen.XY());
    // The product is the distance along the ray only if the direction has length 1.
    ExpectNear(ray.origin + ray.direction * Dot(point - ray.origin, ray.direction), point);

    // The matrix that draws agrees.
    Vector3 drawn = camera->ViewProjection().Project(point);
    // Maps -1 to 1 onto the viewport, 640 wide from 320 on. The depth of the matrix has another
    // scale, so it is left out by using screen.z on both sides.
    ExpectNear({(drawn.x + 1) / 2 * 640 + 320, (drawn.y + 1) / 2 * 720, screen.z}, screen);
}
INSTANTIATE_TEST_SUITE_P(Both, CameraTest, testing::Bool());

TEST_F(CameraTest, DrawsInTheOrderOfDepth) {
    Ref<Camera> last = SceneObject::Create().AddComponent<Camera>(),
                first = SceneObject::Create().AddComponent<Camera>();
    last->SetDepth(5);
    // The one created first comes last, because the lower depth goes first.
    EXPECT_EQ(Camera::All(), (std::vector<Camera*>{first.Get(), last.Get()}));
    EXPECT_FALSE(Camera::Main());
    last->GetObject().SetTag("MainCamera");
    EXPECT_EQ(Camera::Main(), last);
    last->SetEnabled(false);
    // The tag alone isn't enough: a disabled camera is not the main one.
    EXPECT_FALSE(Camera::Main());
}

} // namespace
