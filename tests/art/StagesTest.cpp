/*
 * Tests the stages, the shared camera sets and the formations, partly by geometry and partly by
 * drawn pictures. Stages mounts the content packages and makes a camera, the camera sets and the
 * formations; EveryStage adds the stage of one table row and runs its tests once for each row. The
 * camera clears to a colour that Picture then counts, so a gap in a stage shows up as pixels of
 * it. Tests that draw call StartDrawing first, and after a change of direction they let time pass
 * so that fades can finish. The last two tests check the timing of directions and of camera
 * sequences.
 */
#include "client/rhythm/stage/StageBase.h"
#include "client/rhythm/stage/StageCameraController.h"
#include "client/rhythm/stage/dancers/StageAvatarFormationController.h"
#include "engine/animation/Animator.h"
#include "engine/app/Engine.h"
#include "engine/app/Screen.h"
#include "engine/camera/CameraBrain.h"
#include "engine/content/Content.h"
#include "engine/content/Files.h"
#include "engine/core/Text.h"
#include "engine/figure/Rig.h"
#include "engine/render/Camera.h"
#include "engine/render/GraphicsDevice.h"
#include "engine/render/Light.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Sprite.h"
#include "protocol/Room.h"
#include "tests/MakeObject.h"
#include "tests/Pictures.h"
#include "tests/app/FrameFixture.h"
#include "tests/art/Filming.h"

#include <ctime>
#include <filesystem>
#include <set>

using namespace Filming;

namespace {

using Direction = StageDirectionPlayType;
constexpr Color32 Void(0, 255, 0); // what the camera sees where there is no stage

// Whether the way from one point to the other goes through the triangle.
bool Pierces(Vector3 from, Vector3 to, const std::array<Vector3, 3>& corners) {
    // Moves the origin to `from`, so that signs of dot products are enough and no point of
    // intersection has to be computed.
    Vector3 a = corners[0] - from, b = corners[1] - from, c = corners[2] - from, way = to - from;
    Vector3 normal = Cross(b - a, c - a);
    // Both ends lie on the same side of the triangle's plane. This also covers a way of length
    // zero, which pierces nothing.
    if ((Dot(normal, a) > 0) == (Dot(normal, a - way) > 0)) return false;
    // The way passes inside the triangle if it has all three edges on the same side, whichever way
    // round the corners are listed.
    bool side = Dot(Cross(a, b), way) > 0;
    return side == (Dot(Cross(b, c), way) > 0) && side == (Dot(Cross(c, a), way) > 0);
}

// Puts cells in rows from left to right, the first row at the highest y. The number of rows is
// rounded up: 8 cells in 3 columns give 7 / 3 + 1 = 3. There must be at least one cell, and all
// must be as large as the first.
ImageData Sheet(const std::vector<ImageData>& cells, int columns) {
    int width = cells[0].width, height = cells[0].height, rows = (static_cast<int>(cells.size()) - 1) / columns + 1;
    ImageData sheet(width * columns, height * rows, {0, 0, 0});
    for (int i = 0; i < std::ssize(cells); ++i)
        for (int y = 0; y < height; ++y)
            std::copy_n(&cells[i].At(0, y), width,
                        &sheet.At(i % columns * width, (rows - 1 - i / columns) * height + y));
    return sheet;
}

class Stages : public FrameFixture {
protected:
    void SetUp() override {
        FrameFixture::SetUp();
        // A content folder without packages is skipped. The list keeps each package alive, so that
        // TearDown can unmount the same ones.
        for (const std::string& folder : Files::ContentFolders())
            if (std::filesystem::exists(folder + "/packages"))
                Content::Mount(_packages.emplace_back(ContentPackage::FromFolder(folder + "/packages")));
        Screen::SetSize(480, 270);
        // The background has to be the same colour as Void, or Picture would find no gaps.
        camera = MakeObject(R"(<Object><Camera isOrthographic="false" background="#00FF00" layers="Default Stage"/>
                               <CameraBrain/></Object>)")
                     .GetComponent<Camera>();
        cameras = Make("InGame/StageCameras").GetComponent<StageCameraController>();
        cameras->Initialize();
        formations = Make("InGame/StageFormations").GetComponent<StageAvatarFormationController>();
    }
    void TearDown() override {
        // The base class goes first, so the packages are still mounted while it cleans up.
        FrameFixture::TearDown();
        for (const auto& package : _packages) Content::Unmount(*package);
    }

    static SceneObject& Make(const std::string& path) { return Instantiate(*ObjectTemplate::Load(path)); }

    static void StartDrawing() {
        GraphicsDevice::Instance().StartWithoutWindow();
        // Smoothing would mix the background into its neighbours at an edge, and Picture counts
        // only pixels that are exactly Void.
        GraphicsDevice::Instance().SetSmoothEdges(false);
    }

    static void Play(Animator& animator, const std::string& dance) {
        ClipPlayer& player = animator.Player();
        // The animator's own states are switched off, so that they don't compete with the dance
        // that is put on input 0 with full weight.
        animator.SetStatesRunning(false);
        player.SetInput(0, player.Prepare(Content::Load<AnimationClip>("Avatar/Animation/Dance/" + dance)));
        player.SetWeight(1);
        player.Start();
    }

    // Without a dance they stand.
    void AddSixDancers(const std::string& dance = "") const {
        // The first word picks the avatar, the others are parts to wear.
        static const char* const outfits[] = {
            "F Hair/Club/waves_gold Set/Stage/stage_dress_gold Shoes/Club/heels_red",
            "M Hair/Club/spikes_sky Jacket/Campus/tee_red Pants/Campus/jeans_blue Shoes/Street/high_tops_white",
            "M Hair/Street/undercut Jacket/Street/bomber_jacket Pants/Street/cargo_trousers Shoes/Club/boots_black",
            "F Hair/Club/bob_plum Jacket/Campus/varsity_pink Pants/Street/pleated_skirt Shoes/Club/boots_black",
            "F Hair/Basic/f_basic_hair Jacket/Basic/f_basic_jacket Pants/Basic/f_basic_pants Shoes/Basic/f_basic_shoes",
            "M Hair/Club/curls_brown Jacket/Club/blazer_night Pants/Club/trousers_night Shoes/Club/boots_brown"};
        // The places index the outfits, so this formation may have six at most.
        // EveryGameHasAFormationWithRoomForItsDancers checks that it has just six.
        auto places = formations->SelectTemplate(6, {}, {}, TeamSetting::Private, {})->Positions();
        for (size_t i = 0; i < places.size(); ++i) {
            std::vector<std::string> words = Text::Split(outfits[i], " ");
            SceneObject& dancer = Make("Avatar/Avatar" + words[0]);
            dancer.GetTransform().SetPosition(places[i]->Position());
            // The letter has done its work in the avatar's path by now, so its word is reused for
            // the face and the loop below can treat all words as parts.
            words[0] = words[0] == "F" ? "Face/Basic/f_basic_face" : "Face/Basic/m_basic_face";
            for (const std::string& part : words)
                dancer.GetComponentInChildren<Rig>()->Wear(*ObjectTemplate::Load("Avatar/Parts/" + part));
            if (!dance.empty()) Play(*dancer.GetComponentInChildren<Animator>(), dance);
        }
    }

    static ImageData Picture(const std::string& what) {
        ImageData picture = Drawing::TakePicture();
        EXPECT_LT(std::ranges::count(picture.pixels, Void), 4) << what << " looks out of the stage";
        return picture;
    }

    Ref<Camera> camera;
    Ref<StageCameraController> cameras;
    Ref<StageAvatarFormationController> formations;

private:
    std::vector<Shared<ContentPackage>> _packages;
};

// By the index of its row.
class EveryStage : public Stages, public testing::WithParamInterface<int> {
protected:
    void SetUp() override {
        Stages::SetUp();
        // The comma belongs to the comparison: without it, row 1 would also match a row 10.
        for (const std::string& row :
             Text::Split(Content::ReadBytes("TableData/Common/Ingame_AvailableStage.csv"), "\n"))
            if (row.starts_with(std::to_string(GetParam()) + ",")) cells = Text::Split(row, ",");
        // If no row has the index, `cells` is empty and at() throws here instead of a wrong stage
        // being loaded. Column 1 is the stage's name, column 3 its thumbnail.
        stage = Make("Stage/" + cells.at(1)).GetComponent<StageBase>();
        stage->Initialize();
        cameras->Setup(stage->StageIndex(), {});
    }

    // Gives world positions, from inactive objects too, since a direction may switch them on
    // later. Ranges whose material glows are left out, so cameras and dancers may pass through
    // those.
    std::vector<std::array<Vector3, 3>> SolidTriangles() const {
        std::vector<std::array<Vector3, 3>> triangles;
        for (const Ref<MeshRenderer>& renderer :
             stage->GetObject().GetComponentsInChildren<MeshRenderer>(/*withInactive=*/true)) {
            const Geometry& geometry = renderer->GetMesh()->geometry;
            auto at = [&](uint32_t i) {
                return renderer->GetTransform().ToWorld(geometry.vertices[geometry.indices[i]].position);
            };
            for (const Mesh::Range& range : renderer->GetMesh()->ranges) {
                if (range.material->GetFloat("_Glow") > 0) continue;
                for (uint32_t i = range.firstIndex; i < range.firstIndex + range.count; i += 3)
                    triangles.push_back({at(i), at(i + 1), at(i + 2)});
            }
        }
        return triangles;
    }

    std::vector<std::string> cells;
    Ref<StageBase> stage;
};
// The end isn't included, so the rows are 1 to 5.
INSTANTIATE_TEST_SUITE_P(Stages, EveryStage, testing::Range(1, 6));

TEST_P(EveryStage, FitsItsRowAndLeavesRoomForDancersAndCameras) {
    EXPECT_EQ(stage->StageIndex(), GetParam());
    EXPECT_TRUE(Content::Load<Sprite>("Thumbnail/StageCommonTexture/StageCommonTexture/" + cells[3]));
    EXPECT_FLOAT_EQ(cameras->GetTotalTimeLength(CameraSetType::Intro), 6);
    std::vector<std::array<Vector3, 3>> triangles = SolidTriangles();
    EXPECT_LT(triangles.size(), 9000u);
    // Each triangle is tested at its three corners and its middle. ASSERT stops at the first hit,
    // as thousands of messages about one misplaced object would help nobody.
    for (auto [a, b, c] : triangles)
        for (Vector3 p : {a, b, c, (a + b + c) / 3})
            ASSERT_FALSE(IsIn(CamerasRoom, p) || IsIn(DancersRoom, p)) << p.x << " " << p.y << " " << p.z;

    // Empty until the first moment, where the way then runs from the eye to itself and pierces
    // nothing. The 16 moments give 15 ways to test.
    std::optional<Vector3> last;
    Film(*cameras->SetsOf(CameraSetType::Intro).at(0), 16, [&] {
        Vector3 eye = camera->GetTransform().Position(), from = last.value_or(eye);
        EXPECT_TRUE(std::ranges::none_of(triangles, [&](const auto& corners) { return Pierces(from, eye, corners); }))
            << "the intro flies through something before " << eye.x << " " << eye.y << " " << eye.z;
        // The intro may be low only while it is well in front of the dancers, and has to be above
        // 2.5 m anywhere else.
        EXPECT_TRUE(eye.y > 2.5f || eye.z < -2.5f) << "the intro flies through the dancers";
        last = eye;
    });
}

TEST_P(EveryStage, AnswersEachDirection) {
    StartDrawing();
    AddSixDancers();
    std::vector<ImageData> pictures;
    EXPECT_LT(Lighting::On(0).g, 0.6f); // until the song begins
    stage->SetStageObjectDirection(Direction::Intro);
    cameras->PlayWithType(CameraSetType::Intro, /*isChangeFixed=*/false);
    // These add up to 5.7 s and so stay within the 6 s that
    // FitsItsRowAndLeavesRoomForDancersAndCameras expects of an intro. The pictures are taken at
    // 0.6, 2.3, 4 and 5.7 s.
    for (float seconds : {0.6f, 1.7f, 1.7f, 1.7f}) {
        Engine::Step(0);
        Pass(seconds);
        pictures.push_back(Picture("the intro"));
    }
    cameras->PlayWithType(CameraSetType::Fixed, /*isChangeFixed=*/false);
    // A look is the list of which renderers are on. Inserting one that is already there fails,
    // which is how two directions that show the same are found.
    std::set<std::vector<bool>> looks;
    for (Direction direction : {Direction::Reaction, Direction::Finish, Direction::Extreme, Direction::Normal}) {
        stage->SetStageObjectDirection(direction);
        Pass(1.5f);
        EXPECT_NEAR(Lighting::On(0).g, 1, 0.01f);
        std::vector<bool> shown;
        for (const Ref<Renderer>& renderer :
             stage->GetObject().GetComponentsInChildren<Renderer>(/*withInactive=*/true))
            shown.push_back(renderer->IsActiveAndEnabled());
        EXPECT_TRUE(looks.insert(shown).second) << "a direction looks like another";
        pictures.push_back(Picture("a direction"));
    }
    stage->EnableStageObject(false);
    pictures.push_back(Picture("the bare stage"));
    // Four pictures of the intro, four of directions and the bare stage fill three rows of three.
    SavePicture(Sheet(pictures, 3), "Stage" + cells[1] + "Directions");
}

TEST_P(EveryStage, IsAllThatItsCamerasSeeAndPulsesWithTheBeat) {
    StartDrawing();
    // Two directions straight after each other: the second has to win, with the light full within
    // 0.6 s.
    stage->SetStageObjectDirection(Direction::ObserverEntranceInGame);
    stage->SetStageObjectDirection(Direction::Normal);
    Pass(0.6f);
    EXPECT_NEAR(Lighting::On(Layers::Index("Stage")).g, 1, 0.01f);
    Screen::SetSize(140, 60); // wider than any phone
    // Two moments are the two ends of each camera's track. Picture does the checking, so its
    // result isn't needed.
    for (CameraSetType purpose : SharedPurposes())
        for (const Ref<StageCameraSet>& set : cameras->SetsOf(purpose)) Film(*set, 2, [&] { Picture(set->Name()); });

    AddSixDancers("Normal/disco");
    Pass(0.5f);
    Screen::SetSize(1280, 720);
    Film(*cameras->SetsOf(CameraSetType::Fixed)[0], 1, [&] { SavePicture(Picture("the play"), "Stage" + cells[1]); });

    Screen::SetSize(160, 90);
    Ref<Animator> beat = stage->GetObject().Find("Show")->GetComponent<Animator>();
    Film(*cameras->SetsOf(CameraSetType::Fixed)[0], 1, [&] {
        auto at = [&](float beats) {
            // The state's time runs from 0 to 1 over 16 beats, so 0.8 beats are 0.05 and 16 beats
            // are the end of the loop.
            beat->Play("Beat", beats / 16);
            // Applies the new time at once, as no engine step comes between this and the picture.
            beat->Evaluate();
            return Drawing::TakePicture().pixels;
        };
        EXPECT_TRUE(at(0) != at(0.8f));
        // The picture at the end must equal the first one pixel for pixel, or the loop would jump
        // when it starts again.
        EXPECT_TRUE(at(0) == at(16));
    });
}

// Processor time of all threads. The software renderer has no sanitizers, so this build tells it well enough.
TEST_P(EveryStage, DISABLED_WhatAFrameCosts) {
    StartDrawing();
    Screen::SetSize(1280, 720);
    cameras->PlayWithType(CameraSetType::Fixed, /*isChangeFixed=*/false);
    auto measure = [&](const char* what) {
        constexpr int Count = 12;
        Pass(1.5f);
        // One picture before the clock starts, so that work done only for the first drawing isn't
        // counted.
        Drawing::TakePicture();
        std::clock_t start = std::clock();
        for (int frame = 0; frame < Count; ++frame) Drawing::DrawAll();
        // Read inside the measured time, so that drawing which is still under way has to finish
        // before the clock is read.
        GraphicsDevice::Instance().ReadScreen();
        std::printf("%s, %s: %.1f ms\n", cells[1].c_str(), what, 1e3 * (std::clock() - start) / CLOCKS_PER_SEC / Count);
    };
    stage->SetStageObjectDirection(Direction::Normal);
    measure("in play");
    stage->SetStageObjectDirection(Direction::Finish);
    measure("in a finish");
    // With the stage off, what remains is the cost of clearing and reading, to be subtracted from
    // the two results above.
    stage->GetObject().SetActive(false);
    measure("an empty picture with its reading");
}

TEST_F(Stages, AllShotsAsOnePicture) {
    StartDrawing();
    Screen::SetSize(400, 225);
    Make("Stage/Rooftop").GetComponent<StageBase>()->SetStageObjectDirection(Direction::Normal);
    AddSixDancers("Finish/finish_jump");
    Pass(3.3f); // until they are high in the air
    std::vector<ImageData> pictures;
    for (CameraSetType purpose : SharedPurposes())
        for (const Ref<StageCameraSet>& set : cameras->SetsOf(purpose))
            Film(*set, 1, [&] { pictures.push_back(Picture(set->Name())); });
    SavePicture(Sheet(pictures, 4), "StageShots");
}

TEST_F(Stages, EveryGameHasAFormationWithRoomForItsDancers) {
    // A combination without a formation counts as 0 places and so fails the comparison instead of
    // crashing.
    auto count = [&](GameType type, GameCategory category, TeamFormationType teams) {
        auto formation = formations->SelectTemplate(0, type, category, TeamSetting::Team, teams);
        return formation ? static_cast<int>(formation->Positions().size()) : 0;
    };
    using enum TeamFormationType;
    for (int dancers = 1; dancers <= 6; ++dancers)
        EXPECT_EQ(std::ssize(formations->SelectTemplate(dancers, {}, {}, TeamSetting::Private, {})->Positions()),
                  dancers);
    // Walks the enum itself, so a new team type that counts as valid is tested without a change
    // here. Players and computer dancers both need a place.
    for (const EnumValue& value : TypeOf<TeamFormationType>().values) {
        const auto teams = static_cast<TeamFormationType>(value.value);
        if (!Messages::IsValidPveType(teams)) continue;
        int dancers = Messages::GetPvePlayerCount(teams) + Messages::GetPveNpcCount(teams);
        EXPECT_EQ(count(GameType::LordOfStar, {}, teams), dancers);
        EXPECT_EQ(count(GameType::StarAcademy, {}, teams), dancers);
        EXPECT_EQ(count({}, GameCategory::OneSide_LegendCrew, teams), dancers);
    }
    for (auto [teams, dancers] : {std::pair(TWO, 2), std::pair(TWO_TWO, 4), std::pair(TWO_TWO_TWO, 6)}) {
        EXPECT_EQ(count({}, GameCategory::CoupleBattle, teams), dancers);
        EXPECT_EQ(count({}, GameCategory::DanceBattle, teams), dancers);
    }
    EXPECT_FALSE(formations->SelectTemplate(2, GameType::StarAcademy, {}, TeamSetting::None, TWO));
}

// Builds a small stage with a lamp that fades to 1 over 2 s and a figure that changes its state
// after 0.5 s, both on Extreme, and looks at them at chosen moments.
TEST_F(Stages, ADirectionStopsTheFadesBeforeItAndItsStateDropsTheTempo) {
    SceneObject& object = MakeObject(R"(<Object><StageBase _stageDirectionBase="Lamp Figure"/>
        <Object name="Lamp"><Light/><ChangeLightObject _objectLight="."><_lightChanges>
            <Item _playType="Extreme" _duration="2" _endIntensity="1"/></_lightChanges></ChangeLightObject></Object>
        <Object name="Figure"><Rig/><Animator controller="Avatar/Animation/AvatarF"/><ChangeStateObject _animator="."><_states>
            <Item _playType="Extreme" _stateName="Idle" _speedRatio="2" _delay="0.5"/></_states></ChangeStateObject>
        </Object></Object>)");
    Ref<StageBase> stage = object.GetComponent<StageBase>();
    Ref<Light> lamp = object.GetComponentInChildren<Light>();
    Ref<Animator> animator = object.GetComponentInChildren<Animator>();
    stage->OnChangeBPMSpeed(1.25f);
    stage->SetStageObjectDirection(Direction::Extreme);
    // Still before the delay of 0.5 s, so the figure keeps the tempo of 1.25. At 1 s the state has
    // begun and its ratio of 2 replaces the tempo; multiplied, it would be 2.5.
    Pass(0.3f);
    EXPECT_EQ(animator->Speed(), 1.25f);
    Pass(0.7f);
    EXPECT_EQ(animator->Speed(), 2);
    stage->SetStageObjectDirection(Direction::Normal);
    Pass(1);
    // Normal came after 1 s of the 2 s fade, at half the intensity. A second later the lamp must
    // still be there; a fade that went on would have reached 1.
    EXPECT_NEAR(lamp->Intensity(), 0.5f, 0.1f);
}

TEST_F(Stages, ASequenceFollowsTheTempoAndEndsInRandomShotsButTheFixedCameraStays) {
    std::vector<CameraSetType> finished;
    // The callback notes each purpose that ends, in order, so the comparison below also shows that
    // it was called just once.
    cameras->Setup(1, Action<void(CameraSetType)>::WithoutOwner([&](CameraSetType type) { finished.push_back(type); }));
    // The brain knows only the live camera, and the set is found among its parents.
    auto live = [&] {
        return camera->GetComponent<CameraBrain>()->LiveCamera()->GetComponentInParent<StageCameraSet>();
    };
    float finish = cameras->GetTotalTimeLength(CameraSetType::Finish);
    cameras->OnBPMSpeedNormalizedModified(2);
    EXPECT_EQ(cameras->GetTotalTimeLength(CameraSetType::Finish), finish);
    EXPECT_FLOAT_EQ(cameras->PlayWithType(CameraSetType::Reaction, /*isChangeFixed=*/false), 5);
    // The reaction takes 5 s. The rest is time for the end to be reported and for a random shot to
    // take over.
    Pass(5.8f);
    EXPECT_EQ(finished, std::vector{CameraSetType::Reaction});
    Ref<StageCameraSet> first = live();
    EXPECT_EQ(first->GetObject().Parent()->Name(), "Random");
    // After the shot's own length another one has to be live.
    Pass(first->TotalAnimationTime());
    EXPECT_TRUE(live() != first);

    cameras->PlayWithType(CameraSetType::Fixed, /*isChangeFixed=*/false);
    // Without isChangeFixed a fixed camera refuses other purposes, and the length of 0 tells the
    // caller that nothing was started. With it, the random shots below do take over.
    EXPECT_EQ(cameras->PlayWithType(CameraSetType::Result, /*isChangeFixed=*/false), 0);
    Pass(1);
    EXPECT_EQ(live()->Name(), "Fixed");
    cameras->PlayWithType(CameraSetType::Random, /*isChangeFixed=*/true);
    Pass(0.2f);
    EXPECT_NE(live()->Name(), "Fixed");
}

} // namespace
