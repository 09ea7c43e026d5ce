/*
 * Check the figures, clothes and dances of the content folders, partly by their data and partly by
 * drawing them and comparing pixels. The fixture reads the tables, mounts the packages and sets up
 * a camera. Dress makes a figure with an outfit on, Play or Dance and Engine::Step bring it into a
 * pose, and Look decides what Drawing::TakePicture sees. Figures stand in the same place, so one
 * is removed before the next is made.
 */
#include "client/avatar/PartsDataInfo.h"
#include "client/data/tables/CostumeTables.h"
#include "client/data/tables/MusicTables.h"
#include "engine/animation/Animator.h"
#include "engine/animation/ParticleSystem.h"
#include "engine/app/Engine.h"
#include "engine/app/Screen.h"
#include "engine/content/Content.h"
#include "engine/content/Files.h"
#include "engine/core/Random.h"
#include "engine/core/Text.h"
#include "engine/figure/Bones.h"
#include "engine/figure/Rig.h"
#include "engine/figure/SkinnedMeshRenderer.h"
#include "engine/render/Camera.h"
#include "engine/render/Drawable.h"
#include "engine/render/GraphicsDevice.h"
#include "engine/render/Quality.h"
#include "engine/render/Sprite.h"
#include "tests/Pictures.h"

#include <gtest/gtest.h>

// The figures and their parts as the build has made them.
namespace {

using Costume = TableRow<CostumeCSVData>;
using Outfit = std::vector<Costume>;
constexpr GenderType Genders[] = {GenderType::F, GenderType::M};

// Reads the file straight from its folder, so that the tables can be built as members, before
// SetUp starts the engine and mounts the packages.
std::string Table(const std::string& name) {
    return Files::Read(Files::ContentFolder() + "/packages/TableData/Thai/" + name + ".csv").value();
}

// Slot, folder and file make up the path of a part. Its thumbnail and the eyes of a face are found
// from the same path.
std::string PathOf(const CostumeCSVData& costume) {
    return "Avatar/Parts/" + EnumName(costume.CostumeSlot) + "/" + costume.FileFolder + "/" + costume.CostumeFileName();
}

class Wardrobe : public testing::Test {
protected:
    void SetUp() override {
        Engine::Start({.hasWindow = false});
        // The same seed before each test makes its random outfits and poses come again, whichever
        // tests ran earlier.
        Random::Seed(7);
        Content::Mount(_downloads);
        // Rows of other types are left out of parts, but Row still finds them.
        for (Costume costume : _costumes)
            if (costume->CostumeType == CostumeUtility::CostumeType::Parts) parts.push_back(costume);
        camera = SceneObject::Create("Camera").AddComponent<Camera>();
        camera->SetBackground({0.42f, 0.37f, 0.7f, 1});
        // Two metres around a height of 0.92 reach from -0.08 to 1.92, enough for a whole figure.
        Look({0, 0.92f, 0}, 2, 200, 320);
    }
    void TearDown() override {
        // The level is static and outlives the engine, so a test that lowered it would lower it
        // for the next one too.
        Quality::level = Quality::Level::High;
        Engine::Shutdown();
        Content::Unmount(*_downloads);
    }

    // Shows the given height around a point. The width follows from the size of the screen: 2
    // metres at 200 by 320 pixels are 1.25 metres wide. The camera stands 10 in front of the
    // point, a distance that ShowingSkin counts on, and its angles stay as they were.
    void Look(Vector3 at, float metres, int width, int height) {
        Screen::SetSize(width, height);
        camera->SetOrthographicSize(metres / 2);
        camera->GetTransform().SetPosition(at - Vector3(0, 0, 10));
    }

    Costume Row(int64_t index) const { return _costumes.Find(index); }
    // A part that covers several slots is found under each of them.
    Outfit PartsFor(GenderType gender, CostumeSlotType slot) const {
        Outfit fitting;
        for (Costume part : parts)
            if (part->IsValidGender(gender) && part->ContainsSlotType(slot)) fitting.push_back(part);
        return fitting;
    }
    // What is in the outfit already has precedence: a part that overlaps it is dropped without a
    // word, so the order of the calls decides.
    static void AddIfFree(Outfit& outfit, Costume part) {
        if (std::ranges::none_of(outfit, [&](Costume worn) { return worn->CheckOverlabSlot(*part); }))
            outfit.push_back(part);
    }
    // Comes after the chosen parts, as the default ones would otherwise take their slots.
    Outfit WithDefaults(GenderType gender, Outfit outfit) const {
        for (Costume part : parts)
            if (part->IsDefaultCostume() && part->IsValidGender(gender)) AddIfFree(outfit, part);
        return outfit;
    }

    static Rig& Dress(GenderType gender, const Outfit& outfit) {
        Rig& rig = *Instantiate(*ObjectTemplate::Load("Avatar/Avatar" + EnumName(gender))).GetComponent<Rig>();
        for (Costume part : outfit) {
            // Raises the figure by the height of its shoes. Parts without a height leave the bone
            // alone, so what is worn after the shoes doesn't lower it again.
            float lift = rig.Wear(*ObjectTemplate::Load(PathOf(*part))).GetComponent<PartsDataInfo>()->GetPartsHeight();
            if (lift > 0) BoneOf(rig, "Height").SetLocalPosition({0, lift, 0});
        }
        return rig;
    }
    // The bone has to exist, as the result of the search is used unchecked.
    static Transform& BoneOf(const Rig& rig, std::string_view name) {
        return Bones::Find(rig.GetObject(), name)->GetTransform();
    }
    static void Remove(Rig& rig) { DestroyNow(Ref<SceneObject>(&rig.GetObject())); }

    // In the order of the table, so the first one is the same dance in each run.
    std::vector<Shared<AnimationClip>> Dances() const {
        std::vector<Shared<AnimationClip>> clips;
        for (TableRow<DanceMotionCSVData> dance : _dances)
            clips.push_back(Content::Load<AnimationClip>("Avatar/Animation/Dance/" + EnumName(dance->Type) + "/" +
                                                         dance->DanceMotionFileName));
        return clips;
    }
    // This just sets the clip going with its full weight; the pose changes with the engine's steps
    // that follow.
    static void Play(Rig& rig, Shared<AnimationClip> clip) {
        ClipPlayer& player = rig.GetComponent<Animator>()->Player();
        player.SetInput(0, player.Prepare(std::move(clip)));
        player.SetWeight(1);
        player.Start();
    }
    // Somewhere in some dance.
    void Dance(Rig& rig) const {
        Play(rig, Random::Pick(Dances()));
        // Steps of 0.05 seconds lead 0.5 to 3.7 seconds into the dance, as the upper bound is left
        // out. Walking there rather than jumping lets the springs swing along.
        for (int frames = Random::Range(10, 75); frames > 0; --frames) Engine::Step(1 / 20.0);
        Vector3 hips = BoneOf(rig, "Hips").Position();
        // A dance wanders about, so the figure is moved until its hips are in the middle of the
        // picture again. Their height stays, which keeps jumps and crouches.
        rig.GetTransform().SetPosition(rig.GetTransform().Position() - Vector3(hips.x, 0, hips.z));
    }

    Outfit parts;
    Ref<Camera> camera;

private:
    // The packages lie in the second content folder, so there have to be at least two.
    Shared<ContentPackage> _downloads = ContentPackage::FromFolder(Files::ContentFolders()[1] + "/packages");
    CSVDictionary<int64_t, CostumeCSVData> _costumes{Table("Costume")};
    CSVDictionary<int, DanceMotionCSVData> _dances{Table("DanceMotion")};
};

TEST_F(Wardrobe, EveryPartLiesWhereItsRowSaysAndFitsItsFigures) {
    std::vector<std::string> builtIn = Content::Paths(typeid(ObjectTemplate));
    for (Costume part : parts) {
        SCOPED_TRACE(PathOf(*part));
        // This goes both ways: a part marked as a default resource must be among the paths, and
        // one that isn't marked must not.
        EXPECT_EQ(std::ranges::count(builtIn, PathOf(*part)) > 0, part->IsDefaultResource);
        Shared<ObjectTemplate> made = ObjectTemplate::Load(PathOf(*part));
        // This and the later ASSERT end the whole test, as the lines after them use what was
        // loaded.
        ASSERT_TRUE(made);
        EXPECT_TRUE(Content::Load<Sprite>(Text::Replace(PathOf(*part), "Avatar/Parts", "Thumbnail/Avatar")));
        Ref<PartsDataInfo> info = made->Root().GetComponent<PartsDataInfo>();
        ASSERT_TRUE(info && info->GetRenderer());
        // The conditions of the form "not this, or that" read as "if this, then that": a row with
        // a place for decorations needs a part with anchors.
        EXPECT_TRUE(!part->HasDecoSlot || !info->DecoList().empty());
        EXPECT_TRUE(info->GetPartsHeight() == 0 || part->ContainsSlotType(CostumeSlotType::Shoes));
        for (const char* eyes : {"/calm", "/blink"})
            EXPECT_TRUE(part->CostumeSlot != CostumeSlotType::Face || Content::Load<Texture>(PathOf(*part) + eyes));
        // A mesh holds variants chosen by tags. A part for both genders needs one for each.
        for (GenderType gender : Genders)
            EXPECT_TRUE(!part->IsValidGender(gender) || info->GetRenderer()->GetMesh()->Choose(Tags(EnumName(gender))));
    }
}

TEST_F(Wardrobe, NoOutfitHasMoreThanEightMegabytesOfTextures) {
    auto bytesOf = [](const std::string& path) {
        // Pointers in a set, so that a texture shared by several materials counts once.
        std::set<const Texture*> textures;
        for (const Shared<Material>& material : ObjectTemplate::Load(path)
                                                    ->Root()
                                                    .GetComponentInChildren<SkinnedMeshRenderer>(/*withInactive=*/true)
                                                    ->GetMesh()
                                                    ->materials)
            for (const auto& [name, texture] : material->Textures()) textures.insert(texture.get());
        size_t bytes = 0;
        for (const Texture* texture : textures) bytes += texture->Width() * texture->Height() * sizeof(Color32);
        // Copies of a quarter, a sixteenth and so on of the size add up to a third more: 3
        // megabytes become 4.
        return bytes * 4 / 3; // with their smaller copies
    };
    std::map<int, size_t> most; // by the bits of the slots
    for (Costume part : parts) {
        // Keeps the heaviest part for each combination of slots, as the sum is meant for the worst
        // outfit.
        size_t& bytes = most[static_cast<int>(part->CostumeSlotFlag)];
        bytes = std::max(bytes, bytesOf(PathOf(*part)));
    }
    // Starts with the heavier of the two bodies.
    size_t total = std::max(bytesOf("Avatar/AvatarF"), bytesOf("Avatar/AvatarM"));
    for (auto [slots, bytes] : most) {
        // Parts of a single slot count in full. One that covers several counts with what it has
        // beyond the single parts it displaces: if a jacket and trousers take 1 megabyte each and
        // a dress 3, the dress adds 1 and the sum is 3.
        size_t inSingleParts = 0;
        for (auto [slot, single] : most)
            inSingleParts += std::has_single_bit(unsigned(slot)) && (slot & slots) ? single : 0;
        // The minimum keeps the unsigned difference from wrapping round when the single parts are
        // heavier.
        total += std::has_single_bit(unsigned(slots)) ? bytes : bytes - std::min(bytes, inSingleParts);
    }
    EXPECT_LE(total, 8'000'000u);
}

// Leaves build/pictures/Wardrobe.png.
TEST_F(Wardrobe, RandomOutfitsDance) {
    constexpr int Columns = 8, Rows = 3, Width = 260, Height = 420;
    constexpr Color Skins[] = {{1, 0.87f, 0.81f}, {0.96f, 0.77f, 0.63f}, {1, 0.91f, 0.86f}, {0.74f, 0.5f, 0.35f}};
    Look({0, 0.96f, 0}, 2.05f, Width, Height);
    std::map<int64_t, int> timesWorn;
    // Picks at random among the parts worn least so far: with counts of 1, 0 and 0 the first is
    // out. There has to be at least one fitting part. A part counts as worn even if AddIfFree then
    // turns it away.
    auto pickRare = [&](Outfit fitting) { // so that few repeat
        auto times = [&](Costume part) { return timesWorn[part->Index]; };
        int least = times(std::ranges::min(fitting, {}, times));
        std::erase_if(fitting, [&](Costume part) { return times(part) > least; });
        Costume part = Random::Pick(fitting);
        ++timesWorn[part->Index];
        return part;
    };
    ImageData all(Columns * Width, Rows * Height);
    for (int i = 0; i < Columns * Rows; ++i) {
        // Genders alternate along a row, and adding the row's number shifts the next one, which
        // makes a chessboard. With eight columns, i % 2 alone would put the same gender below
        // itself: outfit 0 is a girl, outfit 8 a boy.
        GenderType gender = Genders[(i + i / Columns) % 2];
        Outfit outfit;
        // Runs in the order of the enum. The slots up to Face are tried for sure and later ones
        // three times in ten; a part that covers several slots blocks later picks for them.
        for (int slot = static_cast<int>(CostumeSlotType::Hair); slot <= static_cast<int>(CostumeSlotType::Earring);
             ++slot)
            if (slot <= static_cast<int>(CostumeSlotType::Face) || Random::Value() < 0.3f)
                AddIfFree(outfit, pickRare(PartsFor(gender, static_cast<CostumeSlotType>(slot))));
        Rig& rig = Dress(gender, WithDefaults(gender, outfit));
        rig.SetSkinColor(Skins[Random::Range(0, std::ssize(Skins))]);
        rig.GetTransform().SetLocalEulerAngles({0, Random::Range(-35.0f, 35.0f), 0});
        Dance(rig);
        ImageData picture = Drawing::TakePicture();
        // The last pixel is in a corner and passes for the background. It may fill 92 percent of
        // the 109,200 pixels, so a figure that is missing or out of view fails.
        EXPECT_LT(std::ranges::count(picture.pixels, picture.pixels.back()), Width * Height * 0.92f) << "outfit " << i;
        // Copies the picture row by row into its cell: outfit 9 is in column 1 and row 1, from
        // pixel 260, 420.
        for (int y = 0; y < Height; ++y)
            std::copy_n(&picture.At(0, y), Width, &all.At(i % Columns * Width, i / Columns * Height + y));
        Remove(rig);
    }
    SavePicture(all, "Wardrobe");
}

// The skin is coloured pure green for this. Shading may darken it to 120, while red and blue have
// to stay near nothing.
bool IsGreen(Color32 color) { return color.g >= 120 && color.r <= 20 && color.b <= 20; }

// The pixels of green skin that lie far from all that may be bare.
std::string ShowingSkin(const ImageData& picture, const Camera& camera, const Rig& rig, bool hasBareLegs) {
    // Skin may be seen within these distances of a bone: around the head, neck and hands and, if
    // the legs are bare, the feet and shins.
    std::map<std::string, float> bare = {{"HeadCentre", 0.22f}, {"Neck", 0.09f}}; // metres around these
    for (std::string side : {"Left", "Right"}) {
        bare[side + "HandEffect"] = 0.15f;
        if (hasBareLegs) bare[side + "Foot"] = 0.2f;
        if (hasBareLegs) bare[side + "Shin"] = 0.25f;
    }
    std::string showing;
    for (int pixel = 0; pixel < std::ssize(picture.pixels); ++pixel) {
        if (!IsGreen(picture.pixels[pixel])) continue;
        int x = pixel % picture.width, y = pixel / picture.width;
        // The camera stands 10 in front of the plane it looks at. It is orthographic, so x and y
        // are right for skin at other depths too.
        Vector3 place = camera.ScreenToWorld(Vector3(x, y, 10));
        auto isNear = [&](const auto& around) {
            Vector3 bone = Bones::Find(rig.GetObject(), around.first)->GetTransform().Position();
            // Leaves out the depth, as a bone covers what is in front of it and behind it alike.
            // This holds while the camera looks along z.
            return (bone - place).XY().Length() < around.second;
        };
        if (std::ranges::none_of(bare, isNear)) showing += std::to_string(x) + "," + std::to_string(y) + " ";
    }
    // Pairs of x and y, or nothing if all green lies near a bone that may be bare.
    return showing;
}

// All of these have long sleeves, and those of the boy long trousers.
TEST_F(Wardrobe, NoSkinShowsThroughClothesInADance) {
    const std::vector<std::vector<int64_t>> outfits = {
        {205},      {213},      {220},    {209, 211}, {214, 9},   {320, 203}, {321, 210}, {612, 613},
        {712, 713}, {202, 713}, {109, 4}, {320, 111}, {602, 110}, {702, 703}, {321, 103}, {114, 603}};
    for (size_t i = 0; i < outfits.size(); ++i) {
        Outfit outfit;
        for (int64_t index : outfits[i]) outfit.push_back(Row(index));
        // The last costume in a list decides the gender, so it has to be one that belongs to a
        // single gender.
        GenderType gender = outfit.back()->Gender;
        AddIfFree(outfit, Random::Pick(PartsFor(gender, CostumeSlotType::Shoes)));
        // A third of the outfits is drawn at the high level and the rest at the medium one, so
        // both are covered.
        Quality::level = i % 3 == 0 ? Quality::Level::High : Quality::Level::Medium;
        Rig& rig = Dress(gender, WithDefaults(gender, outfit));
        rig.SetSkinColor({0, 1, 0, 1});
        rig.GetTransform().SetLocalEulerAngles({0, Random::Range(0.0f, 360.0f), 0});
        Dance(rig);
        ImageData picture = Drawing::TakePicture();
        // Without this, a figure that isn't drawn or isn't green would pass the next check, with
        // no skin to find.
        EXPECT_TRUE(std::ranges::any_of(picture.pixels, IsGreen)) << "not even the hands are seen";
        std::string showing = ShowingSkin(picture, *camera, rig, /*hasBareLegs=*/gender == GenderType::F);
        EXPECT_EQ(showing, "") << "pixels from the lower left corner of WardrobeSkin" << i;
        // Pictures are left just for the outfits that fail.
        if (!showing.empty()) SavePicture(picture, "WardrobeSkin" + std::to_string(i));
        Remove(rig);
    }
}

using Corners = std::array<Vector3, 3>;

// The outside of what swings of a part, as it is now.
std::vector<Corners> ClothOf(SkinnedMeshRenderer& part, const Camera& camera) {
    // Bends the mesh here in the same way as for drawing, to get at the triangles themselves. The
    // camera goes into the choice of the mesh, so Quality::level has to be set before.
    const FittedMesh& mesh = part.Fit(camera);
    Skinning skinning;
    skinning.Begin({});
    // Bones are added in the mesh's own order, as vertices refer to them by number. Each matrix
    // leads from the mesh to the bone and on to the world, so the corners can be compared with
    // places on the limbs.
    for (size_t i = 0; i < mesh.toBones.size(); ++i)
        skinning.AddBone(part.GetBones()[i]->LocalToWorld() * mesh.toBones[i]);
    Geometry bent;
    bent.vertices.resize(mesh.vertices.size());
    bent.normals.resize(mesh.vertices.size());
    skinning.Bend(mesh.vertices, bent);
    auto isCloth = [&](uint32_t i) {
        const SkinVertex& vertex = mesh.vertices[i];
        // The name of the vertex's first bone tells whether it swings.
        return vertex.toon.x < 1 && part.GetMesh()->boneNames[vertex.bones[0]].find("Spring") != std::string::npos;
    };
    std::vector<Corners> cloth;
    // A triangle counts if all three of its corners do, which leaves out the border to what is
    // fixed.
    for (auto [a, b, c] : mesh.triangles)
        if (isCloth(a) && isCloth(b) && isCloth(c))
            cloth.push_back({bent.vertices[a].position, bent.vertices[b].position, bent.vertices[c].position});
    return cloth;
}

// Tells whether the straight line between two points passes through a triangle of the cloth.
bool Pierces(Vector3 from, Vector3 to, const std::vector<Corners>& cloth) {
    return std::ranges::any_of(cloth, [&](const Corners& corners) {
        auto [a, b, c] = corners;
        Vector3 normal = Cross(b - a, c - a);
        float before = Dot(from - a, normal), after = Dot(to - a, normal);
        // Both ends on the same side, or one just touching the plane, is no piercing. A triangle
        // without area has no normal and ends here too.
        if (before * after >= 0) return false;
        // The normal isn't of length 1, but that cancels out in the ratio: with 2 before and -1
        // after, the line meets the plane at two thirds of its way.
        Vector3 place = Lerp(from, to, before / (before - after));
        // Seen along the normal, a point inside lies on the same side of all three edges.
        auto isInside = [&](Vector3 start, Vector3 end) { return Dot(Cross(end - start, place - start), normal) >= 0; };
        return isInside(a, b) && isInside(b, c) && isInside(c, a);
    });
}

TEST_F(Wardrobe, NeitherHandsNorThighsGoThroughASkirtInAnyDance) {
    const int64_t skirts[] = {103, 113, 703}; // the narrowest, the widest, the longest
    Quality::level = Quality::Level::Medium;
    // Counts the poses looked at. One piercing in a hundred poses is let pass, rounded down: 9 for
    // 950 poses.
    int moments = 0, turn = 0;
    std::vector<std::string> pierced;
    for (const Shared<AnimationClip>& dance : Dances()) {
        // The skirts take turns, so a dance is tried with one of them: the first with 103, the
        // second with 113, the fourth with 103 again.
        Rig& rig = Dress(GenderType::F, {Row(skirts[turn++ % std::size(skirts)])});
        SkinnedMeshRenderer& skirt = *rig.GetComponentInChildren<PartsDataInfo>()->GetRenderer();
        Play(rig, dance);
        for (float time = 0; time < dance->length; time += 0.2f, ++moments) {
            // Four steps of 0.05 make up the 0.2 seconds by which the loop counts, so time keeps
            // up with the clip.
            for (int frame = 0; frame < 4; ++frame) Engine::Step(0.05);
            std::vector<Corners> cloth = ClothOf(skirt, *camera);
            // With no cloth found, nothing could be pierced and the test would pass for nothing.
            ASSERT_FALSE(cloth.empty());
            for (std::string side : {"Left", "Right"}) {
                const Transform& thigh = BoneOf(rig, side + "Thigh"); // along its front
                // Two lines stand for the limbs of a side: 20 centimetres of the thigh, and from
                // the forearm to the middle finger. A side is noted once, even if both go through.
                if (Pierces(thigh.ToWorld({0, -0.14f, -0.055f}), thigh.ToWorld({0, -0.34f, -0.04f}), cloth) ||
                    Pierces(BoneOf(rig, side + "Forearm").Position(), BoneOf(rig, side + "Middle2").Position(), cloth))
                    pierced.push_back(dance->Path() + " " + std::to_string(time) + " " + side);
            }
        }
        Remove(rig);
    }
    // In the deepest crouch a hand can be caught between a knee and the cloth.
    EXPECT_LE(std::ssize(pierced), moments / 100) << testing::PrintToString(pierced);
}

// Seen from behind, a pack looks the same under long hair as under none.
TEST_F(Wardrobe, NoHairComesThroughAPack) {
    Quality::level = Quality::Level::Medium;
    // The hair has to come first in each outfit, as it is found below as the first child of Parts.
    for (const Outfit& outfit : {Outfit{Row(107), Row(309)}, {Row(701), Row(310)}}) {
        Rig& rig = Dress(GenderType::F, outfit);
        Play(rig, Dances().front());
        Transform& chest = BoneOf(rig, "Chest");
        for (int moment = 0; moment < 8; ++moment) {
            for (int frame = 0; frame < 10; ++frame) Engine::Step(0.05);
            // A window of 10 by 14 centimetres at half a centimetre a pixel, small enough to lie
            // within the pack. Look also moves the camera, so its place is set afterwards.
            Look({}, 0.14f, 20, 28);
            // The place is given in the chest's own space, so the camera stays behind the back
            // however the dance turns it.
            camera->GetTransform().SetPosition(chest.ToWorld({0, 0, 3}));
            camera->GetTransform().LookAt(chest.Position());
            std::vector<Color32> dressed = Drawing::TakePicture().pixels;
            Ref<SceneObject> hair = rig.GetObject().Find("Parts")->Children().front();
            hair->SetActive(false);
            // No step lies between the two pictures, so the hair is the one thing that differs and
            // a single changed pixel is enough to fail.
            EXPECT_TRUE(Drawing::TakePicture().pixels == dressed) << hair->Name() << " " << moment;
            // Shown again, so that it goes on swinging until the next moment.
            hair->SetActive(true);
        }
        Remove(rig);
    }
}

// Seen from above, what is worn on the head looks the same on any hair as on none.
TEST_F(Wardrobe, NoHatSinksIntoHair) {
    Look({}, 0.6f, 48, 120); // not as wide as the ears, where cushions may lie in the hair
    // Look has put the camera in front of the figure, so it is raised and turned downwards after
    // that.
    camera->GetTransform().SetPosition({0, 10, 0});
    camera->GetTransform().SetLocalEulerAngles({90, 0, 0});
    Quality::level = Quality::Level::Low; // no outlines
    // Smoothed edges would mix the colours of hat and hair, and pixels are compared exactly below.
    GraphicsDevice::Instance().SetSmoothEdges(false);
    // No default parts are added and the body is hidden, so just the outfit itself is in the
    // picture. The figure doesn't dance, which keeps it in the same pose each time.
    auto pictureOf = [](GenderType gender, const Outfit& outfit) {
        Rig& rig = Dress(gender, outfit);
        Bones::Find(rig.GetObject(), "Mesh")->SetActive(false); // the body
        ImageData picture = Drawing::TakePicture();
        Remove(rig);
        return picture;
    };
    for (GenderType gender : Genders)
        for (Costume hat : PartsFor(gender, CostumeSlotType::HairAcc)) {
            ImageData alone = pictureOf(gender, {hat});
            Color32 background = alone.pixels.front();
            // How many pixels the hat covers by itself: those that differ from the corner's.
            auto size = std::ssize(alone.pixels) - std::ranges::count(alone.pixels, background);
            for (Costume hair : PartsFor(gender, CostumeSlotType::Hair)) {
                ImageData worn = pictureOf(gender, {hat, hair});
                // Counts the hat's pixels that the hair leaves unchanged. Of 1000, more than 850
                // have to remain, so a few strands over a brim are let pass.
                int kept = 0;
                for (size_t i = 0; i < alone.pixels.size(); ++i)
                    kept += alone.pixels[i] != background && worn.pixels[i] == alone.pixels[i];
                EXPECT_GT(kept, size * 0.85f) << PathOf(*hat) << " on " << PathOf(*hair);
            }
        }
}

TEST_F(Wardrobe, DecorationsSparkleOnTheAnchorsOfTheirCostumes) {
    for (TableRow<ItemCostumeDecoCSVData> deco : CSVList<ItemCostumeDecoCSVData>(Table("Item_Costume_Deco"))) {
        SCOPED_TRACE(deco->FileName);
        // The first costume that takes this decoration. A decoration that no costume takes fails
        // below.
        auto part = std::ranges::find_if(
            parts, [&](Costume row) { return row->IsValidDeco(deco->CostumeDecoType, deco->Index); });
        Shared<ObjectTemplate> effect =
            ObjectTemplate::Load("Avatar/Parts_Deco/" + deco->FileFolder + "/" + deco->FileName);
        // Has to come before the next line, which uses the costume found.
        ASSERT_TRUE(part != parts.end() && effect);
        Rig& rig = Dress((*part)->IsValidGender(GenderType::F) ? GenderType::F : GenderType::M, {*part});
        for (const PartsDecoInfo& anchor : rig.GetComponentInChildren<PartsDataInfo>()->DecoList()) {
            SceneObject& place = anchor.DecoParentTransform->GetObject();
            // The anchor must hang directly on the bone that its record names, or the sparkle
            // would not move with it.
            EXPECT_EQ(&place.Parent()->GetTransform(), &BoneOf(rig, anchor.ParentBoneName));
            // Made as a child of the anchor, so it goes when the figure is removed.
            SceneObject& sparkle = Instantiate(*effect, &place);
            // One second, as particles need some time to appear.
            for (int frame = 0; frame < 10; ++frame) Engine::Step(0.1);
            EXPECT_GT(sparkle.GetComponentInChildren<ParticleSystem>()->Count(), 0);
        }
        Remove(rig);
    }
}

} // namespace
