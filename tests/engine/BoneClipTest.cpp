/*
 * Plays clips made from glTF data on a figure and measures how its chest bone turns. The clips go
 * into the inputs of the animator's player, which runs at full weight, and each Pass lets time go
 * by. The tests watch the angle from frame to frame, because a fade must neither jump nor change
 * its direction, even when its weights do.
 */
#include "engine/animation/Animator.h"
#include "tests/engine/FigureFixture.h"

namespace {

class BoneClipTest : public FigureFixture {
protected:
    void SetUp() override {
        FigureFixture::SetUp();
        rig = &MakeFigure();
        player = &rig->GetComponent<Animator>()->Player();
        player->SetWeight(1);
        player->Start();
    }
    std::shared_ptr<PlayingClip> Prepare(const Gltf::File& file) {
        // The counter gives each clip a name of its own within a test.
        std::string name = "Clip" + std::to_string(++_count);
        Provide(name, file);
        return player->Prepare(Content::Load<AnimationClip>(name + ".anim"));
    }
    // Brings the angle between -180 and 180, so that 350 reads as -10.
    float Angle() const { return std::remainder(BoneOf(*rig, "Chest").LocalEulerAngles().z, 360.0f); }

    // For so many frames of a fade of 15. Returns the largest turn of one frame.
    float Fade(const std::shared_ptr<PlayingClip>& from, const std::shared_ptr<PlayingClip>& to, int frames) {
        float largest = 0;
        for (int frame = 0; frame < frames; ++frame) {
            // Parts run 0, 1/15, 2/15 and so on, and stay at 1 from the sixteenth frame. A call
            // always begins at part 0, even if an earlier fade stopped elsewhere.
            float part = Clamp01(frame / 15.0f), before = Angle();
            player->SetInput(0, to, part);
            player->SetInput(1, from, 1 - part);
            Pass(1 / 60.0f);
            largest = std::max(largest, std::abs(std::remainder(Angle() - before, 360.0f)));
        }
        return largest;
    }

    Rig* rig = nullptr;
    ClipPlayer* player = nullptr;

private:
    int _count = 0;
};

TEST_F(BoneClipTest, MovesBonesByNameAndFieldsWithThem) {
    Gltf::File file = Bow({0, 40, 80}, 2);
    file.nodes[Chest].position = {0, 0.7f, 0}; // of a smaller figure
    file.clip->channels[0].positions = {{0, 0.7f, 0}, {0, 0.7f, 1}};
    file.clip->channels.push_back({Gltf::Add(file.nodes, {"Tail"}), {Quaternion()}});
    file.clip->isLooping = true;
    file.clip->tracks = R"(<Item field="Rig.mood" keys="0: calm; 1: wink"/>)";
    player->SetInput(0, Prepare(file));
    Pass(1.5f);
    // The three angles are spread over two seconds, so 1.5 lies midway between 40 and 80. One
    // second later the loop is at 0.5, which gives 20.
    EXPECT_NEAR(Angle(), 60, 0.1f);
    // The figure keeps its own height of 1 instead of the file's 0.7. Only the movement is taken
    // over, with z reversed.
    EXPECT_LT((BoneOf(*rig, "Chest").LocalPosition() - Vector3(0, 1, -0.75f)).Length(), 0.001f);
    EXPECT_EQ(rig->Mood(), "wink");
    Pass(1);
    EXPECT_NEAR(Angle(), 20, 0.1f);
    EXPECT_EQ(rig->Mood(), "calm");
    player->Stop();
    Pass(0.1f);
    EXPECT_EQ(Angle(), 0);
}

TEST_F(BoneClipTest, AFadeThatIsInterruptedDoesNotJump) {
    auto left = Prepare(Bow({-80})), right = Prepare(Bow({80})), upright = Prepare(Bow({10}));
    player->SetInput(0, left);
    Pass(0.1f);
    // By weight alone the second frame would turn by 160 / 15, more than 10 degrees.
    EXPECT_LT(Fade(left, right, 2), 3) << "it begins softly";
    Fade(left, right, 6);
    // The fade before stopped at a third. Here the weight of right leaps to 1 at once, and the
    // bone must still move gradually.
    EXPECT_LT(Fade(right, upright, 30), 20);
    EXPECT_NEAR(Angle(), 10, 0.1f);
}

TEST_F(BoneClipTest, AFadeOutOfASpinKeepsItsWayRound) {
    auto spin = Prepare(Bow({150, 180, 210}, 0.25f)), upright = Prepare(Bow({0}));
    player->SetInput(0, spin);
    Pass(1 / 60.0f);
    // The spin crosses 180 degrees during the fade. Taking the shortest way to 0 afresh in each
    // frame would switch sides there and swing the bone round.
    EXPECT_LT(Fade(spin, upright, 20), 25);
    EXPECT_NEAR(Angle(), 0, 0.1f);
}

} // namespace
