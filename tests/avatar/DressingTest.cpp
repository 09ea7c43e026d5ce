/*
 * Put costumes of small sample tables on outfits and avatars and compare what is worn with what
 * should be. EquipAvatarInfo is the plain record of an outfit, while an avatar lent by the
 * AvatarManager shows one with default parts in its empty slots. The fixture starts the engine
 * without a window, loads the tables and makes the manager before each of its tests. Others deal
 * with the window around an avatar, the display over its head, its blinking and, without the
 * fixture, colour gradients.
 */
#include "client/avatar/AvatarCanvas.h"
#include "client/avatar/AvatarController.h"
#include "client/avatar/AvatarPartsController.h"
#include "client/avatar/AvatarWindow.h"
#include "client/avatar/color/CustomGradientEntity.h"
#include "client/data/CSVDataManager.h"
#include "client/fam/FamSimpleInfo.h"
#include "client/social/emoticons/AvatarChatController.h"
#include "client/ui/motion/CommonAnimation.h"
#include "engine/app/Engine.h"
#include "engine/figure/Rig.h"
#include "engine/figure/SkinnedMeshRenderer.h"
#include "engine/figure/SpringManager.h"
#include "engine/render/Camera.h"
#include "engine/render/Drawable.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "tests/MakeObject.h"
#include "tests/Pictures.h"
#include "tests/data/LoadTable.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// Costumes of the sample table.
constexpr int64_t Ponytail = 101, Hoodie = 102, Skirt = 103, NeonDress = 105, Boots = 112, RedHeels = 118,
                  MensJacket = 202, Cap = 303, Hello = 401, Wave = 501, Jump = 502;
constexpr int64_t Hair = 1, Face = 2, Top = 3, Bottoms = 4, Shoes = 5; // what every girl has

class Dressing : public testing::Test {
protected:
    void SetUp() override {
        Engine::Start({.hasWindow = false});
        CSVDataManager::LoadCSVData();
        // The samples are loaded after the full tables, so that the indices above mean rows of the
        // samples. The manager is made last, when the tables are in place.
        for (const char* name : {"Costume.csv", "Item_Costume_Deco.csv", "Motion.csv"}) LoadSampleTable(name);
        manager = Instantiate<AvatarManager>(*ObjectTemplate::Load("App/AvatarManager"));
        manager->Initialize();
    }
    void TearDown() override {
        // Loads the full tables again, so that the sample rows don't stay for tests that run later
        // in the same process.
        CSVDataManager::LoadCSVData();
        Engine::Shutdown();
    }
    // Keeps the order of EquipParts, which the tests rely on: what is put on last stands last.
    static std::vector<int64_t> Parts(const EquipAvatarInfo& outfit) {
        std::vector<int64_t> parts;
        for (const auto& worn : outfit.EquipParts) parts.push_back(worn->costumeIndex);
        return parts;
    }
    // What the avatar has on, default parts included. It is a set, as the order doesn't matter
    // here.
    static std::set<int64_t> Shown(const Ref<AvatarController>& avatar) {
        std::set<int64_t> parts;
        for (const auto& worn : avatar->PartsController()->GetEquipPartsList())
            parts.insert(worn.CostumeTableData->Index);
        return parts;
    }
    Ref<AvatarManager> manager;
};

using Set = std::set<int64_t>;

TEST_F(Dressing, WhatIsPutOnTakesOffWhateverIsInItsWay) {
    EquipAvatarInfo outfit;
    // Zero, a negative index, a very high one, a default part and Hello are passed over without a
    // trace in the parts.
    for (int64_t ignored : {int64_t(0), int64_t(-3), int64_t(99999), Hair, Hello}) outfit.EquipCostume(ignored);
    EXPECT_THAT(Parts(outfit), IsEmpty());
    for (int64_t costume : {Hoodie, Skirt, Boots}) outfit.EquipCostume(costume);
    outfit.EquipCostume(NeonDress); // a jacket and trousers
    // Hoodie and Skirt each held one of the two slots that the dress needs, so both went. Boots
    // weren't in the way and keep their place in front.
    EXPECT_THAT(Parts(outfit), ElementsAre(Boots, NeonDress));
    outfit.EquipCostume(Boots, 3);
    EXPECT_THAT(Parts(outfit), ElementsAre(NeonDress, Boots)) << "with another decoration it is put on anew";
    outfit.EquipCostume(Hoodie);
    // The hoodie needs just one of the dress's slots, yet the whole dress goes and nothing fills
    // the other.
    EXPECT_THAT(Parts(outfit), ElementsAre(Boots, Hoodie));
    outfit.EquipCostume(Wave);
    outfit.EquipCostume(Jump);
    // There is one place for a motion, so Jump has replaced Wave without being told to.
    EXPECT_EQ(outfit.EquipMotion, Jump);
    // Wave is no longer the motion, but taking it off still empties the place: the kind of costume
    // counts, not the index.
    outfit.RemoveCostume(Wave);
    EXPECT_FALSE(outfit.IsEquipMotion());
    EXPECT_EQ(outfit.GetCostumeEmptySlotList().size(), 9u);
}

TEST_F(Dressing, OutfitsAreTheSameWithTheSameCostumes) {
    EquipAvatarInfo a, b;
    for (int64_t costume : {Hoodie, Skirt}) a.EquipCostume(costume);
    // Both the order and the decoration differ from those of the first outfit, and neither makes
    // the outfits different. A motion on one side does, whichever of the two is asked.
    for (int64_t costume : {Skirt, Hoodie}) b.EquipCostume(costume, 2);
    EXPECT_TRUE(a.AvatarCompare(b));
    b.EquipCostume(Wave);
    EXPECT_FALSE(a.AvatarCompare(b) || b.AvatarCompare(a));
}

TEST_F(Dressing, ReadsWhatTheServersSay) {
    // Text that isn't a colour gives Color{} rather than the default skin, and the costumes behind
    // it are read all the same.
    const std::pair<const char*, Color> skins[] = {{"FFDECE", EquipAvatarInfo::DefaultSkinColor}, {"", {}}, {"?", {}}};
    for (auto [text, color] : skins) {
        // The motion lies beside the list of costumes in the message and must end up in
        // EquipMotion, not among the parts.
        EquipAvatarInfo outfit(Messages::AvatarInfo{text, {{{.CostumeId = Hoodie}}, Wave}});
        EXPECT_EQ(outfit.SkinColor, color) << text;
        EXPECT_THAT(Parts(outfit), ElementsAre(Hoodie));
        EXPECT_EQ(outfit.EquipMotion, Wave);
    }
}

TEST_F(Dressing, AnEmptySlotShowsWhatEverybodyHasThere) {
    AvatarManager::Loan loan = manager->Take(GenderType::F, nullptr);
    Ref<AvatarController> avatar = loan.Value();
    EXPECT_EQ(Shown(avatar), (Set{Hair, Face, Top, Bottoms, Shoes}));
    avatar->EquipCostume(NeonDress);
    // The dress covers two slots, so the default top and bottoms both give way. With the hoodie in
    // its place the bottoms come back.
    EXPECT_EQ(Shown(avatar), (Set{Hair, Face, NeonDress, Shoes}));
    avatar->EquipCostume(Hoodie);
    EXPECT_EQ(Shown(avatar), (Set{Hair, Face, Hoodie, Bottoms, Shoes}));
    avatar->EquipCostume(MensJacket);
    EXPECT_EQ(Shown(avatar), (Set{Hair, Face, Hoodie, Bottoms, Shoes})) << "it doesn't fit her";
    avatar->RemoveAllCostume();
    EXPECT_EQ(Shown(avatar), (Set{Hair, Face, Top, Bottoms, Shoes}));

    EquipAvatarInfo outfit(GenderType::M); // her own gender stays
    for (int64_t costume : {Ponytail, NeonDress, RedHeels, Cap}) outfit.EquipCostume(costume);
    // The outfit is a boy's, but the avatar takes over just the costumes. Ponytail replaces the
    // default hair and RedHeels the default shoes, which leaves the face as the one default part.
    avatar->SetAvatarEquipInfo(outfit);
    EXPECT_EQ(Shown(avatar), (Set{Ponytail, Face, NeonDress, RedHeels, Cap}));
    EXPECT_EQ(avatar->AvatarEquipInfo().Gender, GenderType::F);
    // Putting everything on anew from the record must lead to the same set.
    avatar->RefreshAllCostume();
    EXPECT_EQ(Shown(avatar), (Set{Ponytail, Face, NeonDress, RedHeels, Cap}));
}

TEST_F(Dressing, ADecorationMustFit) {
    AvatarManager::Loan loan = manager->Take(GenderType::F, nullptr);
    AvatarPartsController& parts = *loan.Value()->PartsController();
    // A decoration that the boots don't take keeps the boots off too, instead of putting them on
    // without it.
    parts.SetEquip(Boots, 99);
    EXPECT_FALSE(parts.GetEquipParts(Boots)) << "refused as a whole";
    parts.SetEquip(Boots, 3);
    ASSERT_TRUE(parts.GetEquipParts(Boots));
    EXPECT_TRUE(parts.GetEquipParts(Boots)->PartsDataInfo->DecoList().at(0).DecoObject);
    // Unlike the boots above, a costume without a place for decorations is worn, and its
    // decoration becomes 0.
    parts.SetEquip(Skirt, 3); // has no place for one
    EXPECT_EQ(parts.GetEquipParts(Skirt)->DecoIndex(), 0);
}

TEST_F(Dressing, AnAvatarComesAsNewFromItsPool) {
    // There are no avatars for this gender, so the loan is empty and tests as false.
    EXPECT_FALSE(manager->Take(GenderType::P));
    AvatarManager::Loan loan = manager->Take(GenderType::F);
    Ref<AvatarController> avatar = loan.Value();
    // From here to the release the avatar is changed in several ways that the next borrower must
    // not see: skin, costume, speed, idle motion and grade.
    avatar->SetSkinColor({0, 0, 0, 1});
    avatar->EquipCostume(Hoodie);
    avatar->SetAniResumePause(/*isActive=*/false, /*springActiveControll=*/false, /*decoActiveControll=*/false);
    EXPECT_EQ(avatar->AvatarAnimator()->Speed(), 0);
    // The second argument left the springs out of the pause, so they stay active while the
    // animation stands still.
    EXPECT_TRUE(avatar->IsActiveSpringManager());
    avatar->SetIsAutoDefaultIdleMotionChange(true);
    const Ref<Image> grade =
        avatar->AvatarCanvas()->GetObject().Find("Display/Info/Person/Grade")->GetComponent<Image>();
    grade->SetSprite(std::make_shared<Sprite>(std::make_shared<Texture>(8, 8)));
    loan.Release();
    EXPECT_FALSE(avatar->GetObject().IsActive());
    EXPECT_FALSE(grade->GetSprite()) << "of a package that closes meanwhile";
    // The very same object comes back, so the checks below are about its being reset and not about
    // a new one.
    ASSERT_EQ(manager->Take(GenderType::F).Value(), avatar);
    EXPECT_EQ(Shown(avatar), (Set{Hair, Face, Top, Bottoms, Shoes}));
    EXPECT_EQ(avatar->AvatarEquipInfo().SkinColor, EquipAvatarInfo::DefaultSkinColor);
    EXPECT_EQ(avatar->AvatarAnimator()->Speed(), 1);
    EXPECT_FALSE(avatar->IsAutoDefaultIdleMotionChange());
}

TEST_F(Dressing, OverItsHeadStandsWhoAnAvatarIs) {
    Ref<Camera> camera = SceneObject::Create("Camera").AddComponent<Camera>();
    camera->GetObject().SetTag("MainCamera");
    camera->GetTransform().SetPosition({0, 1.1f, -10});
    // This is half the height in view: 2.6 in all, from -0.2 to 2.4 around the camera's 1.1.
    camera->SetOrthographicSize(1.3f);
    camera->SetBackground({0.2f, 0.16f, 0.4f, 1});
    std::vector<AvatarManager::Loan> loans;
    for (float x : {-1.2f, 1.2f}) {
        loans.push_back(manager->Take(x < 0 ? GenderType::F : GenderType::M, nullptr));
        Ref<AvatarController> avatar = loans.back().Value();
        avatar->GetTransform().SetLocalPosition({x, 0, 0});
        FamSimpleInfo fam;
        // Both avatars get the name of a fam but just the left one has joined, so the flag and not
        // the name must decide whether it is shown.
        fam.IsJoined = x < 0;
        fam.FamName = "Neon Owls";
        avatar->AvatarCanvas()->SetAvatarInfo("Nova", 25, 3, -1, fam);
        avatar->AvatarCanvas()->ShowAvatarInfo();
        if (x > 0) avatar->AvatarCanvas()->ChatController()->Show("Shall we dance?");
    }
    // Lets 0.6 seconds pass, so that the picture isn't one of the very first frame.
    for (int frame = 0; frame < 30; ++frame) Engine::Step(0.02);
    SavePicture(Drawing::TakePicture(), "HeadDisplay");
    auto isShown = [&](int avatar, const char* part) {
        return loans[avatar].Value()->AvatarCanvas()->GetObject().Find(part)->IsActive();
    };
    EXPECT_TRUE(isShown(0, "Display/Info/Fam"));
    EXPECT_FALSE(isShown(1, "Display/Info/Fam"));
    EXPECT_FALSE(isShown(1, "Display/Info/Person/Ring"));
}

TEST_F(Dressing, AnIdleFaceBlinks) {
    AvatarManager::Loan loan = manager->Take(GenderType::F, nullptr);
    Ref<Rig> rig = loan.Value()->GetComponent<Rig>();
    // The texture that the face shows for the rig's present mood. A blink exchanges it, so
    // comparing pointers is enough to notice one.
    auto eyes = [&] {
        const Ref<PartsDataInfo>& face = loan.Value()->PartsController()->GetEquipParts(Face)->PartsDataInfo;
        return face->GetRenderer()->SharedMaterial()->GetTexture(rig->Mood());
    };
    // One step comes first, so that the texture remembered as open is that of a running idle face.
    Engine::Step(0.02);
    const Shared<Texture> open = eyes();
    int blinks = 0;
    for (int frame = 0; frame < 600; ++frame) {
        const Shared<Texture> before = eyes();
        Engine::Step(0.02);
        // Counts the change from open to not open, so a blink that lasts several frames counts
        // once.
        blinks += before == open && eyes() != open;
    }
    ASSERT_GE(blinks, 2); // within twelve seconds
    EXPECT_LE(blinks, 4);

    while (eyes() == open) Engine::Step(0.02);
    // The loop above stops in the middle of a blink. No step follows the pause, so the pause
    // itself has to open the eyes.
    loan.Value()->SetAniResumePause(/*isActive=*/false, /*springActiveControll=*/false, /*decoActiveControll=*/false);
    EXPECT_EQ(eyes(), open) << "nobody is photographed with closed eyes";
}

TEST_F(Dressing, AWindowGivesItsAvatarBackAndShowsTheSameLater) {
    // The layer and the sorting order differ from an avatar's own, which shows below whether the
    // window hands them on.
    Ref<SceneObject> screen = &MakeObject(R"(<Rect name="Screen" size="800 600" layer="TopCameraLayer">
        <Canvas sortingOrder="7"/><Rect name="Dancer" style="avatar-window" size="400 600"/></Rect>)");
    Ref<AvatarWindow> window = screen->GetComponentInChildren<AvatarWindow>();
    window->Show(GenderType::F);
    window->Avatar()->EquipCostume(Hoodie);
    // Held apart from the window, to look at the avatar after the window has let go of it.
    Ref<AvatarController> avatar = window->Avatar();
    screen->SetActive(false);
    // Switching the screen off has two effects: the window has no avatar any more, and the avatar
    // itself is inactive.
    EXPECT_FALSE(window->Avatar() || avatar->GetObject().IsActive());
    screen->SetActive(true);
    ASSERT_TRUE(window->Avatar());
    // The window remembers the outfit, whichever avatar it is lent this time.
    EXPECT_TRUE(Shown(window->Avatar()).contains(Hoodie));
    // The order changes while the avatar is already on show. The step after it gives the window a
    // frame to pass the new one on to the parts and the name.
    screen->GetComponent<Canvas>()->SetSortingOrder(500);
    Engine::Step(0.02);
    for (const Ref<SkinnedMeshRenderer>& part :
         window->Avatar()->GetObject().GetComponentsInChildren<SkinnedMeshRenderer>()) {
        EXPECT_EQ(part->SortingOrder(), 500);
        EXPECT_EQ(part->GetObject().Layer(), screen->Layer()) << "or the screen's camera doesn't see it";
    }
    EXPECT_GT(window->Avatar()->AvatarCanvas()->GetComponentInChildren<Canvas>()->SortingOrder(), 500)
        << "or a hat hides the name";
    avatar = window->Avatar();
    // An avatar must not be destroyed along with the window that shows it, or the manager would
    // lose it.
    DestroyNow(screen);
    EXPECT_TRUE(avatar) << "it outlives its screen";
}

TEST_F(Dressing, WhatIsOverAHeadStaysWhereItIsOnAFrozenAxis) {
    Ref<Transform> display = &MakeObject("<Object position='1 2 3'/>").GetTransform();
    Ref<Transform> head = &MakeObject("<Object position='10 20 30'/>").GetTransform();
    Ref<Transform> avatar = &MakeObject("<Object scale='2 2 2'/>").GetTransform();
    HeadTracker tracker;
    tracker.freezeX = true;
    tracker.offSet = {5, 5, 0};
    // Follows twice, as an offset added to the last position instead of the head's would drift
    // with the second frame.
    for (int frame = 0; frame < 2; ++frame) tracker.Follow(*display, *head, *avatar);
    // X is frozen and keeps its 1. Y is the head's 20 plus the offset 5 times the avatar's scale
    // 2, which makes 30; z is 30 plus nothing.
    EXPECT_EQ(display->Position(), Vector3(1, 30, 30));
}

TEST(CustomGradient, MixesItsKeysAndWhatComesInFromTheCorners) {
    CustomGradient gradient;
    // A new gradient is grey in its middle: half of 255 is 127.5, cut down to 127.
    EXPECT_EQ(gradient.Evaluate(0.5f, 0), Color32(127, 127, 127));
    const Color red{1, 0, 0, 1}, green{0, 1, 0, 1}, blue{0, 0, 1, 1};
    gradient.UpdateKeyColor(0, red);
    gradient.UpdateKeyColor(1, blue);
    // The new key falls between those at 0 and 1, and the index returned is its place in that
    // order. The last key is now number 2.
    EXPECT_EQ(gradient.AddKey(green, 0.5f), 1);
    gradient.blendMode = BlendMode::Discrete;
    // Without mixing, 0.3 lies between the keys at 0 and 0.5 and takes the later one's colour
    // whole.
    EXPECT_EQ(gradient.Evaluate(0.3f, 0), Color32(green)) << "the next one";
    gradient.subBlendType = SubBlendMethod::Corner;
    gradient.SetSubBlend_Corner(SubBlend_Corner::LeftTop, /*use=*/true, blue);
    // The second coordinate is 1 at the top, so this is the corner that blue comes in from. At the
    // bottom left it has no effect and the first key's red remains.
    EXPECT_EQ(gradient.Evaluate(0, 1), Color32(blue));
    EXPECT_EQ(gradient.Evaluate(0, 0), Color32(red));

    const Shared<Texture> picture = gradient.GetTexture(4, 4);
    EXPECT_EQ(picture->Pixels().At(0, 0), Color32(red));
    gradient.UpdateKeyColor(0, green);
    // Paints into the texture handed out before, so whoever holds it sees the new colours without
    // asking again. The same size gives the same texture.
    gradient.UpdateTexture();
    EXPECT_EQ(picture->Pixels().At(0, 0), Color32(green));
    EXPECT_EQ(gradient.GetTexture(4, 4), picture);
}

TEST(CustomGradient, KeepsItsKeysInOrderAndAtLeastOne) {
    CustomGradient gradient;
    // Key 0 moves to time 1, where another key already is, and gets the place behind it.
    EXPECT_EQ(gradient.UpdateKeyTime(0, 1), 1) << "after those of the same time";
    // Three removals meet two keys; the last key stays, however often it is asked to go.
    for (int i = 0; i < 3; ++i) gradient.RemoveKey(0);
    EXPECT_EQ(gradient.NumKeys(), 1);
    gradient.UpdateKeyTime(0, 0.2f);
    // Moving a lone key leaves two: the moved one first, at 0.2, and another behind it.
    EXPECT_EQ(gradient.NumKeys(), 2);
    EXPECT_EQ(gradient.GetKey(0).time, 0.2f);
}

} // namespace
