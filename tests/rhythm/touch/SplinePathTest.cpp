/*
 * Checks a curve through waypoints that can be asked for a place by point number, where 1.5 lies
 * between the second and the third, or by the distance along it. The tests cover its smoothness,
 * its even speed and paths with too few points for a curve.
 */
#include "client/rhythm/touch/SplinePath.h"

#include "tests/app/FrameFixture.h"

namespace {

class SplinePathTest : public FrameFixture {
protected:
    Ref<SplinePath> Path(std::vector<Vector3> waypoints) {
        Ref<SplinePath> path = SceneObject::Create("Path").AddComponent<SplinePath>();
        path->SetWaypoints(std::move(waypoints));
        return path;
    }
};

TEST_F(SplinePathTest, GoesSmoothlyThroughItsPoints) {
    Ref<SplinePath> path = Path({{0, 0}, {4, 3}, {8, 0}, {8, -5}});
    EXPECT_NEAR((path->EvaluatePosition(1) - Vector3(4, 3)).Length(), 0, 1e-4);
    // The points are numbered 0 to 3; beyond the last one the path stays at its end.
    EXPECT_NEAR((path->EvaluatePosition(9) - Vector3(8, -5)).Length(), 0, 1e-4);
    for (float point : {1.f, 2.f}) { // no corner
        // Compares the steps of 0.01 before and after the point, which at a corner would differ in
        // direction.
        Vector3 before = path->EvaluatePosition(point) - path->EvaluatePosition(point - 0.01f);
        Vector3 after = path->EvaluatePosition(point + 0.01f) - path->EvaluatePosition(point);
        EXPECT_NEAR((before - after).Length(), 0, 0.01);
    }
}

TEST_F(SplinePathTest, IsWalkedAtAnEvenSpeed) {
    Ref<SplinePath> path = Path({{0, 0}, {1, 3}, {8, 0}, {8, -5}});
    float step = path->TotalDistance() / 40;
    Vector3 last = path->EvaluatePositionAtUnit(0);
    for (int i = 1; i <= 40; ++i) {
        Vector3 next = path->EvaluatePositionAtUnit(step * static_cast<float>(i));
        // A straight line between two places on a curve is shorter than the way along it, so the
        // steps can't all be equal.
        EXPECT_NEAR((next - last).Length(), step, step * 0.06) << i;
        last = next;
    }
    EXPECT_NEAR(path->ToNativePathUnits(path->FromPathNativeUnits(1.3f)), 1.3, 0.02);
    float distance = 0;
    // Halfway from point 0 to point 3 means half the length, which needn't be at 1.5.
    path->EvaluatePositionLerp(0, 3, 0.5f, distance);
    EXPECT_NEAR(distance, path->TotalDistance() / 2, 1e-3);
}

TEST_F(SplinePathTest, TakesTooFewPoints) {
    EXPECT_EQ(Path({})->EvaluatePosition(2), Vector3());
    Ref<SplinePath> point = Path({{1, 2}});
    EXPECT_EQ(point->EvaluatePosition(5), Vector3(1, 2));
    EXPECT_EQ(point->TotalDistance(), 0);
    EXPECT_EQ(point->ToNativePathUnits(3), 0);
    EXPECT_EQ(Path({{1, 1}, {1, 1}})->EvaluatePositionAtUnit(3), Vector3(1, 1));
}

} // namespace
