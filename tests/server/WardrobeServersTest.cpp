/*
 * Checks how the servers handle what a user owns and wears: costumes, decorations, saved outfits
 * and things that are granted for a time. The fixture empties the newcomer's wardrobe and grants a
 * small known set, so that each test knows what is owned. Tests send requests as the user and
 * compare the result numbers, then look at the account itself through Worn or Act. A refused
 * request must leave both outfit and bag as they were.
 */
#include "client/data/tables/CostumeTables.h"
#include "protocol/Avatar.h"
#include "protocol/Inventory.h"
#include "protocol/Player.h"
#include "server/Bag.h"
#include "server/Couples.h"
#include "tests/server/ServersFixture.h"

#include <gmock/gmock.h>

namespace {

using namespace Messages;
using testing::ElementsAre;
using testing::Field;

// Numbers are unique only within one ObtainType: Hearts and JacketPieces are both 2, one a
// decoration and the other a kind of piece.
constexpr int64_t Ponytail = 101, Hoodie = 102, Skirt = 103, NeonDress = 105, Varsity = 109, Bomber = 321, Hearts = 2,
                  StarRain = 4, JacketPieces = 2, MensJacket = 202, Wave = 501;

class WardrobeServers : public ServersFixture {
protected:
    // The member user is set before this body runs, although it is declared further down. The
    // order of the grants matters, because a test reaches the Hoodie as OwnedCostumes[1].
    WardrobeServers() {
        Act(user, [](Caller& caller) {
            GetPlayerDataRes& player = caller.Account().Player;
            player.OwnedCostumes.clear();
            player.OwnedItems.clear();
            for (int64_t costume : {Ponytail, Hoodie, Skirt, NeonDress, Varsity, Wave})
                Bag(caller).Grant(ObtainType::Costume, costume, 1);
            Bag(caller).Grant(ObtainType::Item_Costume_Deco, Hearts, 1);
        });
    }
    // A motion goes into its own field and not among the parts. Left at 0 it means no motion, and
    // ToEquipIds then lists the parts alone.
    int Wear(std::vector<int64_t> costumes, int64_t motion = 0) {
        AvatarCostumeWearReq request{.EquipInfo = {.Motion = motion}};
        for (int64_t costume : costumes) request.EquipInfo.Parts.push_back({.CostumeId = costume});
        return Send(user, request);
    }
    // Takes a snapshot of the account inside an Act, so a test must call it again after each
    // change.
    AvatarEquip Worn() {
        AvatarEquip worn;
        Act(user, [&](Caller& caller) { worn = caller.Account().Player.CurrentEquips; });
        return worn;
    }

    int64_t user = SignIn("Newcomer");
};

TEST_F(WardrobeServers, WearOnlyWhatIsOwnedAndFits) {
    EXPECT_EQ(Wear({Varsity, Skirt}, Wave), 0);
    EXPECT_EQ(Worn().ToEquipIds(), (std::vector{Varsity, Skirt, Wave}));
    EXPECT_EQ(Wear({MensJacket}), ResultNumber(ResultCode::CostumeNotFound));
    // Wave is owned, but it is a motion and so isn't found as a part.
    EXPECT_EQ(Wear({Wave}), ResultNumber(ResultCode::CostumeNotFound));
    // Both are owned, but they can't be worn together.
    EXPECT_EQ(Wear({Skirt, NeonDress}), ResultNumber(ResultCode::InvalidParameter));
    // Index 1 is the Hoodie, the second costume granted. Without isInfinity it counts as expired.
    Act(user, [](Caller& caller) { caller.Account().Player.OwnedCostumes[1].isInfinity = false; });
    EXPECT_EQ(Wear({Hoodie}), ResultNumber(ResultCode::ExpiredCostume));
    // None of the four refusals has touched the outfit from the first request.
    EXPECT_EQ(Worn().ToEquipIds(), (std::vector{Varsity, Skirt, Wave}));
}

TEST_F(WardrobeServers, WhatWasBorrowedComesOffWhenItsTimeIsOver) {
    constexpr int64_t Frame = 5, Ring = 1;
    Act(user, [&](Caller& caller) {
        // Grant takes the duration in minutes: 7 * 24 * 60 = 10080.
        constexpr int Week = 7 * 24 * 60;
        Couples::Join(caller, Mina, {.Grade = 1});
        for (auto [type, item] : {std::pair(ObtainType::Costume, Bomber), {ObtainType::Item_UserProfileFrame, Frame}})
            Bag(caller).Grant(type, item, 1, Week);
        // The couple must exist before this. Both members get the ring, each through a caller of
        // their own.
        for (int64_t member : {caller.UserSeq, Mina})
            Bag(caller.For(member)).Grant(ObtainType::Couple_Costume, Ring, 1, Week);
        Couples::Change(caller, [&](Messages::CoupleInfo& couple) { couple.Equips = {Ring}; });
    });
    EXPECT_EQ(Wear({Bomber, Skirt}), 0);
    EXPECT_EQ(Send(user, SetProfileImageReq{.ChangeType = SharedDefine_Store::ProfileChangeType::ProfileFrame,
                                            .FrameIndex = Frame}),
              0);
    // Jun asks, so the things must come off without any request by their owner. Each call asks
    // anew.
    auto seenByOthers = [this] { return Ask<GetTargetUserDataRes>(Jun, GetTargetUserDataReq{.TargetUserSeq = user}); };
    servers->Tell("skip 6d");
    EXPECT_EQ(seenByOthers().AvatarInfo.AvatarEquips.ToEquipIds(), (std::vector{Bomber, Skirt}));
    // With the six days before, eight have passed, which is more than the week. The owned Skirt
    // stays on.
    servers->Tell("skip 2d");
    EXPECT_EQ(seenByOthers().AvatarInfo.AvatarEquips.ToEquipIds(), std::vector{Skirt});
    EXPECT_EQ(seenByOthers().UserInfo.ProfileInfo.FrameIndex, 0);
    const auto own = Ask<GetPlayerDataRes>(user, GetPlayerDataReq());
    EXPECT_EQ(own.CurrentEquips.ToEquipIds(), std::vector{Skirt});
    EXPECT_TRUE(own.CoupleInfo.Equips.empty());
}

TEST_F(WardrobeServers, ADecorationIsPaidUsedUpAndWornAtOnce) {
    Wear({Varsity});
    AvatarCostumeDecoEquipReq request{.EquipDeco = {.CostumeId = Varsity, .DecoId = Hearts}};
    auto answer = Ask<AvatarCostumeDecoEquipRes>(user, request);
    EXPECT_EQ(answer.RefreshCostumeInfo.DecoId(), Hearts);
    EXPECT_EQ(answer.RefreshItemInfo.ItemQty, 0);
    // The newcomer starts with 100,000 den, so putting the decoration on costs 5,000.
    EXPECT_EQ(answer.RefreshMonetaryInfo.Amount, 95'000);
    EXPECT_THAT(Worn().Parts, ElementsAre(Field(&CostumeSimple::DecoId, Hearts)));
    // The same decoration is noticed before the stock is looked at: none is left in the bag, yet
    // the answer isn't InventoryItemNotFound.
    EXPECT_EQ(Send(user, request), ResultNumber(ResultCode::CostumeDecoExistSameDecoEquipCostume));

    AvatarCostumeDecoRemoveReq removal{.RemoveDeco = request.EquipDeco};
    EXPECT_EQ(Ask<AvatarCostumeDecoRemoveRes>(user, removal).RefreshCostumeInfo.DecoId(), 0);
    EXPECT_EQ(Send(user, request), ResultNumber(ResultCode::InventoryItemNotFound)) << "it is lost";
    EXPECT_THAT(Worn().Parts, ElementsAre(Field(&CostumeSimple::DecoId, 0)));
}

TEST_F(WardrobeServers, RefuseADecorationThatDoesNotFitOrCannotBePaid) {
    auto put = [this](int64_t costume, int64_t deco) {
        return Send(user, AvatarCostumeDecoEquipReq{.EquipDeco = {.CostumeId = costume, .DecoId = deco}});
    };
    EXPECT_EQ(put(Hoodie, Hearts), ResultNumber(ResultCode::CostumeDecoCostumeNotExistDecoSlot));
    // StarRain isn't owned either, so this result shows that the kind is compared before the
    // stock.
    EXPECT_EQ(put(Varsity, StarRain), ResultNumber(ResultCode::CostumeDecoDiffDecoType));
    EXPECT_EQ(put(MensJacket, Hearts), ResultNumber(ResultCode::CostumeNotFound));
    // One den less than the price of 5,000.
    Act(user, [](Caller& caller) { caller.Account().Player.den = 4'999; });
    EXPECT_EQ(put(Varsity, Hearts), ResultNumber(ResultCode::CostumeDecoNotEnoughCost));
    // The one decoration from the fixture is still there, so no refusal has used it up.
    EXPECT_EQ(Count(user, ObtainType::Item_Costume_Deco, Hearts), 1);
}

TEST_F(WardrobeServers, KeepTenOutfits) {
    MyCodyAddReq request{.CodyCostumes = {Hoodie, Skirt}, .Slot = 10, .Title = "School", .Memo = "Mondays"};
    EXPECT_EQ(Ask<MyCodyAddRes>(user, request).CodyCostumes, request.CodyCostumes);
    // Slot 10 was accepted just before, so this tests the first number beyond the range.
    request.Slot = 11;
    EXPECT_EQ(Send(user, request), ResultNumber(ResultCode::InvalidParameter));
    EXPECT_EQ(Ask<MyCodyModifyRes>(user, MyCodyModifyReq{.Slot = 10, .Title = "Club"}).Title, "Club");
    EXPECT_EQ(Send(user, MyCodyChangeCostumeReq{.CodyCostumes = {NeonDress}, .Slot = 10}), 0);
    // The title and costumes changed above must come back from the saved world, not from memory.
    Restart();
    user = SignIn("Newcomer");
    auto outfits = Ask<GetPlayerDataRes>(user, GetPlayerDataReq()).AvatarCodyInfos;
    ASSERT_EQ(outfits.size(), 1);
    EXPECT_EQ(outfits[0].parts, std::vector{NeonDress});
    EXPECT_EQ(outfits[0].Title, "Club");
    EXPECT_EQ(Send(user, MyCodyWearReq{.Slot = 10}), 0);
    EXPECT_EQ(Worn().ToEquipIds(), std::vector{NeonDress});
    EXPECT_EQ(Send(user, MyCodyRemoveReq{.Slot = 10}), 0);
    EXPECT_EQ(Send(user, MyCodyRemoveReq{.Slot = 10}), ResultNumber(ResultCode::NotFound));
}

TEST_F(WardrobeServers, CombinePiecesIntoDecorationsOfTheirKind) {
    // One decoration takes ten pieces: four would need 40 of the 35, while three use 30 and leave
    // 5.
    Act(user, [](Caller& caller) { Bag(caller).Grant(ObtainType::Item_Costume_DecoPiece, JacketPieces, 35); });
    CostumeDecoPieceCombineReq request{.UseItem = {.ItemId = JacketPieces}, .Count = 4};
    EXPECT_EQ(Send(user, request), ResultNumber(ResultCode::InventoryItemNotEnough));
    request.Count = 3;
    auto answer = Ask<CostumeDecoPieceCombineRes>(user, request);
    int made = 0;
    // Decorations of one kind may share an entry, so the quantities are added up instead of
    // counting entries.
    for (const GiftItemInfo& gift : answer.GiftInfos) made += gift.ItemQty;
    EXPECT_EQ(made, 3);
    Act(user, [&](Caller& caller) {
        EXPECT_EQ(Bag(caller).Count(ObtainType::Item_Costume_DecoPiece, JacketPieces), 5);
        for (const GiftItemInfo& gift : answer.GiftInfos)
            EXPECT_EQ(caller.Tables.FindItem(ObtainType::Item_Costume_Deco, gift.ItemId)
                          .As<ItemCostumeDecoCSVData>()
                          ->CostumeDecoType,
                      CostumeSlotType::Jacket);
    });
}

} // namespace
