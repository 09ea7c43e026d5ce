/*
 * Puts colliders into the shared scene world and asks rays and points what they hit. The helpers
 * turn each answer into a short text of name and place, or "none", so that one comparison covers
 * both. The world outlives a test, so the fixture clears it afterwards.
 */
#include "engine/input/Colliders.h"
#include "engine/scene/SceneWorld.h"

#include <gtest/gtest.h>

namespace {

class CollidersTest : public testing::Test {
protected:
    void TearDown() override { SceneWorld::Instance().Clear(); }
    template <class T> static Ref<T> Make(const char* name, Vector3 position, int layer = 0) {
        SceneObject& object = SceneObject::Create(name);
        object.GetTransform().SetPosition(position);
        object.SetLayer(layer);
        return object.AddComponent<T>();
    }
    // Rounds to whole tenths, so a corner at 1.414 reads as 14 and float noise doesn't matter.
    static std::string Hit(Vector3 origin, Vector3 direction, uint32_t layers = ~0u) {
        auto hit = Colliders::Raycast({origin, direction}, layers);
        if (!hit) return "none";
        auto number = [](float value) { return " " + std::to_string(std::lround(value * 10)); };
        return hit->object->Name() + number(hit->point.x) + number(hit->point.y) + number(hit->point.z);
    }
    static std::string HitAt(Vector2 point, uint32_t layers = ~0u) {
        Ref<SceneObject> hit = Colliders::PointHit(point, layers);
        return hit ? hit->Name() : "none";
    }
};

// Places are given in tenths.
TEST_F(CollidersTest, ARayHitsTheFirstOneOfItsLayers) {
    Make<BoxCollider>("box", {0, 0, 10}, 1)->size = {2, 4, 2};
    Make<SphereCollider>("ball", {0, 0, 5}, 2)->radius = 1;
    Ref<BoxCollider> turned = Make<BoxCollider>("turned", {10, 0, 0});
    turned->GetTransform().SetLocalEulerAngles({0, 0, 45});
    turned->GetTransform().SetLocalScale({2, 2, 2});
    // The direction isn't of unit length, yet the place must be right: the ball's front is at 5 -
    // 1 = 4, thus 40.
    EXPECT_EQ(Hit({0, 0, 0}, {0, 0, 3}), "ball 0 0 40");
    EXPECT_EQ(Hit({0, 0, 0}, {0, 0, 3}, 1 << 1), "box 0 0 90");
    // At a height of 1.5 the ray passes over the ball of radius 1 but meets the box, which reaches
    // up to 2.
    EXPECT_EQ(Hit({0, 1.5f, 0}, {0, 0, 1}), "box 0 15 90");
    EXPECT_EQ(Hit({0, 0, 0}, {0, 0, -1}), "none");
    EXPECT_EQ(Hit({0, 0, 0}, {0, 0, 1}, 0), "none");
    EXPECT_EQ(Hit({10, 5, 0}, {0, -1, 0}), "turned 100 14 0");
    // This lies within the upright bounds of the turned box, which reach 1.414 to each side, but
    // outside its slanted edge, as 1.2 + 1.2 is more than 1.414.
    EXPECT_EQ(Hit({11.2f, 1.2f, -5}, {0, 0, 1}), "none") << "beside its corner";
    Scenes::Find("ball")->SetActive(false);
    EXPECT_EQ(Hit({0, 0, 0}, {0, 0, 3}), "box 0 0 90");
}

TEST_F(CollidersTest, APointHitsTheNearestToTheViewer) {
    Make<BoxCollider2D>("far", {0, 0, 5}, 1)->size = {4, 2};
    Ref<CircleCollider2D> near = Make<CircleCollider2D>("near", {0, 0, -5});
    near->offset = {1, 0};
    // The scale applies to the offset too, which moves the middle of the circle to x = 2.
    near->GetTransform().SetLocalScale({2, 2, 2});
    EXPECT_EQ(HitAt({2, 0.5f}), "near");
    EXPECT_EQ(HitAt({0.9f, 0.9f}), "far");
    EXPECT_EQ(HitAt({2, 0.5f}, 1 << 1), "far");
    EXPECT_EQ(HitAt({0, 1.1f}), "none");
}

} // namespace
