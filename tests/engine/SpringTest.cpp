/*
 * Tests how a bone worn on a figure swings, by moving the figure or its colliders and reading the
 * bone's angle or tip after some simulated time. MakeTailed builds the figure and puts the tail
 * on, Walk moves it frame by frame, and Swing reads the answer in degrees. Time goes on through
 * Pass, so a change is read after a call of it. The last test builds its own rig, since it needs
 * an arm that yields to cloth.
 */
#include "engine/figure/SpringManager.h"
#include "engine/render/Quality.h"
#include "tests/MakeObject.h"
#include "tests/engine/FigureFixture.h"

namespace {

class SpringTest : public FigureFixture {
protected:
    // With a tail of half a metre that hangs beside its chest.
    Rig& MakeTailed(const std::string& settings, const std::string& collider = "<Object/>") {
        Rig& rig = MakeFigure();
        // Positions in the collider's template count from the hips. The default is an empty
        // object, which pushes nothing.
        MakeObject(collider).SetParent(&BoneOf(rig, "Hips").GetObject(), /*keepWorld=*/false);
        Gltf::File part = BareBones();
        std::string spring = "<SpringBone tip='0 -0.5 0' colliderNames='Leg' " + settings + "/>";
        part.nodes.push_back({.name = "Tail", .parent = Chest, .position = {0.3f, 0, 0}, .components = spring});
        Wear(rig, part);
        Pass(0.1f);
        return rig;
    }
    // Brought into -180 to 180, so a turn read as 356 comes out as -4. Below zero the tip lies to
    // the left, as it does when trailing a walk to the right.
    static float Swing(const Rig& rig) { return std::remainder(BoneOf(rig, "Tail").LocalEulerAngles().z, 360.0f); }

    // To the right, at a metre a second.
    static void Walk(const Rig& rig, float seconds, float framesPerSecond = 60) {
        Transform& figure = rig.GetTransform();
        for (long frame = 0; frame < std::lround(seconds * framesPerSecond); ++frame) {
            // The step grows with the scale: at 400 the figure covers 400 units a second, the same
            // walk in its own measure, so the angles can be compared.
            figure.SetLocalPosition(figure.LocalPosition() + Vector3(figure.LocalScale().x / framesPerSecond, 0, 0));
            Pass(1 / framesPerSecond, framesPerSecond);
        }
    }
};

TEST_F(SpringTest, TrailsAlikeAtAnyScaleAndFrameRateAndComesToRest) {
    Rig& rig = MakeTailed("");
    Walk(rig, 0.2f);
    float usual = Swing(rig);
    EXPECT_LT(usual, -4);
    for (auto [scale, framesPerSecond] : {std::pair(400.0f, 60.0f), {0.05f, 60.0f}, {1.0f, 30.0f}, {1.0f, 120.0f}}) {
        rig.GetTransform().SetLocalScale({scale, scale, scale});
        rig.GetTransform().SetLocalPosition({});
        Pass(2);
        EXPECT_NEAR(Swing(rig), 0, 0.05f);
        Walk(rig, 0.2f, framesPerSecond);
        EXPECT_NEAR(Swing(rig), usual, 1.2f) << scale << " " << framesPerSecond;
    }
}

TEST_F(SpringTest, KeepsItsLimitAndIgnoresBeingPutElsewhere) {
    Rig& rig = MakeTailed("limit='3'");
    rig.GetTransform().SetLocalPosition({5, 0, 0});
    Pass(0.05f);
    EXPECT_NEAR(Swing(rig), 0, 0.01f);
    // The free tail of the first test goes beyond -4 degrees on this same walk, so -3 comes from
    // the limit.
    Walk(rig, 0.2f);
    EXPECT_NEAR(Swing(rig), -3, 0.1f);
}

TEST_F(SpringTest, StandsStillWhilePausedAndHangsWhileSwitchedOff) {
    Rig& rig = MakeTailed("");
    Ref<SpringManager> springs = rig.GetComponent<SpringManager>();
    Walk(rig, 0.2f);
    float swing = Swing(rig);
    springs->SetPaused(true);
    Pass(1);
    EXPECT_EQ(Swing(rig), swing);
    springs->SetPaused(false);
    springs->SetActive(false);
    Walk(rig, 0.2f);
    EXPECT_NEAR(Swing(rig), 0, 0.01f);
    springs->SetActive(true);
    Quality::level = Quality::Level::Low;
    Walk(rig, 0.2f);
    EXPECT_NEAR(Swing(rig), 0, 0.01f);
}

TEST_F(SpringTest, GivesWayToAColliderButNotAtRest) {
    Rig& rig = MakeTailed("", "<Object name='Leg' position='0.1 0.5 0'><SpringSphereCollider radius='0.3'/></Object>");
    EXPECT_NEAR(Swing(rig), 0, 0.01f);
    // The sphere reaches to x 0.4, past the tip at 0.3, yet doesn't push it at rest. Moved by
    // 0.15, it takes the tip along to 0.45: the 0.2 between centre and tip is kept, not the full
    // radius of 0.3.
    BoneOf(rig, "Leg").SetLocalPosition({0.25f, 0.5f, 0});
    Pass(1);
    EXPECT_NEAR(BoneOf(rig, "Tail").ToWorld({0, -0.5f, 0}).x, 0.45f, 0.01f);
}

TEST_F(SpringTest, GivesWayToAColliderThatIsPutOnLater) {
    Rig& rig = MakeTailed("");
    Gltf::File bag = BareBones();
    bag.nodes.push_back({.name = "Leg",
                         .parent = Hips,
                         .position = {0.1f, 0.5f, 0},
                         .components = "<SpringSphereCollider radius='0.3'/>"});
    SceneObject& worn = Wear(rig, bag);
    Pass(0.1f);
    BoneOf(rig, "Leg").SetLocalPosition({0.25f, 0.5f, 0});
    Pass(1);
    EXPECT_GT(Swing(rig), 10);
    rig.TakeOff(worn);
    Pass(2);
    EXPECT_NEAR(Swing(rig), 0, 0.05f);
}

TEST_F(SpringTest, ASkirtRidesOnAThighHoweverFastThatComes) {
    Rig& rig = MakeTailed("skirt='true'", R"(<Object name='Leg' position='0.2 0.9 0'>
        <SpringCapsuleCollider radius='0.05' end='0 -0.4 0'/></Object>)");
    // The skirt has to follow the thigh even with the springs switched off.
    rig.GetComponent<SpringManager>()->SetActive(false);
    for (float degrees : {60.0f, 100.0f, 30.0f}) {
        BoneOf(rig, "Leg").SetLocalEulerAngles({0, 0, degrees});
        Pass(1 / 60.0f);
        // In the bone's own space x is the distance from its line, whatever its angle. At 60
        // degrees the knee is at 0.2 + 0.4 * sin 60 = 0.55, far past the 0.3 where the skirt
        // hangs, and one frame must carry the cloth over it.
        Vector3 knee = BoneOf(rig, "Tail").ToLocal(BoneOf(rig, "Leg").ToWorld({0, -0.4f, 0}));
        EXPECT_NEAR(knee.x, -0.08f, 0.03f) << "the knee lies just under it at " << degrees;
    }
}

TEST_F(SpringTest, AHandStaysOutOfASkirtAndSinksWhenThatIsTakenOff) {
    Rig& rig = *MakeObject(R"(<Object><Rig/><SpringManager/><Object name='Hips'><Object name='Chest' position='0 1 0'>
        <Object name='Arm' position='0.25 0.5 0'><YieldingArm hand='Hand'/><Object name='Hand' position='0 -0.8 0'/>
        </Object></Object></Object></Object>)")
                    .GetComponent<Rig>();
    Gltf::File skirt = BareBones();
    skirt.nodes.push_back({.name = "Panel",
                           .parent = Chest,
                           .position = {0.1f, 0, 0},
                           .components = "<SpringBone skirt='true' tip='0.4 -0.4 0'/>"});
    SceneObject& worn = Wear(rig, skirt);
    auto outside = [&] { // its cloth goes down at 45 degrees
        // Above zero is outside. With the arm straight down the hand is at (0.25, 0.7), which
        // gives (0.15 - 0.3) / 1.41 = -0.11, so the arm has to turn to reach 0.03.
        return Dot(BoneOf(rig, "Hand").Position() - Vector3(0.1f, 1, 0), Vector3(1, 1, 0).Normalized());
    };
    for (bool isPaused : {false, true}) {
        rig.GetComponent<SpringManager>()->SetPaused(isPaused);
        BoneOf(rig, "Arm").SetLocalEulerAngles({}); // as a clip does
        Pass(0.5f);
        EXPECT_NEAR(outside(), 0.03f, 0.01f);
    }
    rig.TakeOff(worn);
    Pass(0.1f);
    // No clip sets the arm back here, so a hand straight below the shoulder shows that its turn is
    // undone once the skirt is gone.
    EXPECT_NEAR(BoneOf(rig, "Hand").Position().x, 0.25f, 0.001f);
}

} // namespace
