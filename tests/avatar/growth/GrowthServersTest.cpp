/*
 * Plays a fresh account against running servers and checks collections, skill training, profile
 * photos and frames by the answers and notices that come back. Send gives a result number, with 0
 * for success, and Ask gives the reply itself. Act changes the account from the servers' side, to
 * hand out items or take its money away. A Restart within a test shows what has been stored.
 */
#include "engine/core/Base64.h"
#include "engine/render/Image.h"
#include "protocol/Avatar.h"
#include "server/Bag.h"
#include "server/Listeners.h"
#include "tests/server/ServersFixture.h"

#include <gmock/gmock.h>

namespace {

using namespace Messages;
using namespace SharedDefine_Skill;
using testing::Contains, testing::ElementsAre, testing::Not;

class GrowthServers : public ServersFixture {
protected:
    void SetUp() override { user = SignIn("Newcomer"); }
    void Grant(ObtainType type, std::initializer_list<int64_t> items, int count = 1) {
        Act(user, [&](Caller& caller) {
            for (int64_t item : items) Bag(caller).Grant(type, item, count);
        });
    }
    // Looks among the collections in progress. One that is complete or out of its time is not
    // there and gives an empty info with index 0.
    CollectionInfo Progress(int64_t collection) {
        for (const CollectionInfo& info : Ask<GetAllCollectionRes>(user, GetAllCollectionReq()).Collections)
            if (info.CollectionIndex == collection) return info;
        return {};
    }
    // The level is the one the skill has now, not the one it is to reach: at level 1, Train(skill,
    // 1) leads to 2 and Train(skill, 2) is refused.
    int Train(SkillType skill, int level) { return Send(user, TrainingLevelUpReq{.TrainingInfo = {skill, level}}); }
    int64_t user = 0;
};

constexpr int64_t NeonNight = 9, StageStar = 3, Ended = 8;
constexpr auto CanRegister = CollectionState::CanRegister;

TEST_F(GrowthServers, ACollectionFollowsTheBagUntilItIsRegistered) {
    EXPECT_EQ(Progress(NeonNight).CollectionState, CollectionState::Normal);
    EXPECT_EQ(Progress(Ended).CollectionIndex, 0) << "its time is over";
    EXPECT_EQ(Send(user, RegistCollectionReq{.CollectionIdx = NeonNight}),
              ResultNumber(RegistCollectionResult::LacksMaterials));

    // Takes away earlier notices, so that those read below come from the grant. The last of them
    // is judged, since it tells the state with all three costumes.
    TakeNotices<UpdatedCollectionsNtf>(user);
    Grant(ObtainType::Costume, {105, 302, 308});
    auto notices = TakeNotices<UpdatedCollectionsNtf>(user);
    ASSERT_FALSE(notices.empty());
    EXPECT_THAT(notices.back().Collections,
                Contains(testing::AllOf(testing::Field(&CollectionInfo::CollectionIndex, NeonNight),
                                        testing::Field(&CollectionInfo::CollectionState, CanRegister),
                                        testing::Field(&CollectionInfo::TakeMaterialIndexs, ElementsAre(26, 28, 29)))));

    EXPECT_EQ(Send(user, RegistCollectionReq{.CollectionIdx = NeonNight}), 0);
    EXPECT_EQ(Send(user, RegistCollectionReq{.CollectionIdx = NeonNight}),
              ResultNumber(RegistCollectionResult::AlreadyComplete));
    Restart();
    EXPECT_EQ(Ask<GetAllCollectionRes>(user, GetAllCollectionReq()).CompleteCollections.size(), 1u);
    EXPECT_EQ(Progress(NeonNight).CollectionIndex, 0);
}

TEST_F(GrowthServers, ACollectionForSomeTimeCanBeRegisteredAgainAfterwards) {
    Grant(ObtainType::Costume, {113, 304, 314});
    EXPECT_EQ(Send(user, RegistCollectionReq{.CollectionIdx = StageStar}), 0);
    // The costumes are granted once and serve twice: registering does not use them up, so when the
    // time is over the collection is ready again at once.
    servers->Tell("skip 31d");
    EXPECT_EQ(Progress(StageStar).CollectionState, CanRegister);
    EXPECT_EQ(Send(user, RegistCollectionReq{.CollectionIdx = StageStar}), 0);
}

TEST_F(GrowthServers, TrainingCostsItsMaterialsAndWaitsForTheOtherSkills) {
    EXPECT_EQ(Ask<GetPlayerDataRes>(user, GetPlayerDataReq()).TrainingInfo.size(), 8u);
    EXPECT_EQ(Train(SkillType::Perfect, 2), ResultNumber(ResultCode::InvalidParameter)) << "it is at 1";
    EXPECT_EQ(Train(SkillType::Perfect, 1), 0) << "a new player has enough for a first step";
    EXPECT_EQ(Train(SkillType::Perfect, 2), ResultNumber(TrainingLevelUpResult::TooFewMaterials));
    Grant(ObtainType::Item_Global_Material, {1, 2, 3, 4, 5, 6, 7}, 100);
    // Takes Perfect from 2 to 5, and only there do the skills left behind hold it back.
    for (int level = 2; level < 5; ++level) EXPECT_EQ(Train(SkillType::Perfect, level), 0);
    EXPECT_EQ(Train(SkillType::Perfect, 5), ResultNumber(ResultCode::Fail)) << "Great, Cool and Bad are behind";
    Act(user, [](Caller& caller) { caller.Account().Player.den = 0; });
    // Great is still at 1, so the step itself is in order and the missing money is what stops it.
    EXPECT_EQ(Train(SkillType::Great, 1), ResultNumber(TrainingLevelUpResult::TooLittleMoney));
}

TEST_F(GrowthServers, TheTutorialsFirstStepIsFree) {
    // Without any progress the account is back in the tutorial, and without money a step that has
    // to be paid for would be refused.
    Act(user, [](Caller& caller) {
        caller.Account().Player.TutorialInfo.TutorialProgression.clear();
        caller.Account().Player.den = 0;
    });
    EXPECT_EQ(Train(SkillType::Bad, 1), 0);
    EXPECT_NE(Train(SkillType::Bad, 2), 0);
}

TEST_F(GrowthServers, HandsOutTheNewestPhotoAlsoAfterARestart) {
    using SharedDefine_Store::ProfileChangeType;
    auto setPhoto = [&](const std::string& bytes) {
        return SetProfileImageReq{.ChangeType = ProfileChangeType::CaptureImage,
                                  .Base64ImageBytes = Base64::Encode(bytes)};
    };
    EXPECT_EQ(Send(user, setPhoto("\x89PNG but no picture")), ResultNumber(SetProfileImageResult::WrongFormat));
    EXPECT_EQ(Send(user, setPhoto(ImageData(64, 64).EncodePng())), ResultNumber(SetProfileImageResult::WrongSize));
    const std::string png = ImageData(128, 128, {255, 0, 0, 255}).EncodePng();
    ProfileInfo first = Ask<SetProfileImageRes>(user, setPhoto(png)).ProfileInfo;
    Pass(1);
    // The picture is the same, yet its key has to grow: the key tells uploads apart, not contents.
    EXPECT_GT(Ask<SetProfileImageRes>(user, setPhoto(png)).ProfileInfo.HashKey, first.HashKey);

    Restart();
    ProfileInfo kept = Ask<GetPlayerDataRes>(user, GetPlayerDataReq()).userInfo.ProfileInfo;
    EXPECT_TRUE(kept.ProfileUrl.starts_with(servers->ContentAddress())) << kept.ProfileUrl;
    Act(0, [&](Caller& caller) {
        std::optional<std::string> bytes;
        // The path starts one character before the address ends, so the address's last character
        // stays in it: with an address of 20 characters the cut is at 19. A listener has to fill
        // the bytes; left empty, they are unequal to the picture and the test fails.
        caller.Announce(FileAsked{kept.ProfileUrl.substr(servers->ContentAddress().size() - 1), bytes});
        EXPECT_EQ(bytes, png);
    });
    EXPECT_GT(Ask<SetProfileImageRes>(user, setPhoto(png)).ProfileInfo.HashKey, kept.HashKey) << "at an earlier date";
}

TEST_F(GrowthServers, OnlyOwnFramesCanBePutOn) {
    using SharedDefine_Store::ProfileChangeType;
    SetProfileImageReq frame{.ChangeType = ProfileChangeType::ProfileFrame, .FrameIndex = 4};
    // The same request is sent twice, and the grant in between is all that changes the answer.
    EXPECT_EQ(Send(user, frame), ResultNumber(ResultCode::NotFound));
    Grant(ObtainType::Item_UserProfileFrame, {4});
    EXPECT_EQ(Ask<SetProfileImageRes>(user, frame).ProfileInfo.FrameIndex, 4);
}

} // namespace
