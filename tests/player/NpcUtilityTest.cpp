/*
 * Checks how NpcUtility turns the row of a dancer into an outfit and a sprite. One test fills a
 * row by hand and compares the costumes that are left; the other goes through the rows in
 * CSVDataManager::NPC and names the Index of one without a sprite.
 */
#include "client/player/NpcUtility.h"
#include "client/data/CSVDataManager.h"
#include "client/data/TableDataManager.h"
#include "tests/Player.h"
#include "tests/data/LoadTable.h"

#include <gmock/gmock.h>

TEST(NpcUtility, LeavesOutWhatDoesNotSuitTheDancerOrItsDecoration) {
    CSVDataManager::LoadCSVData();
    for (const char* name : {"Costume.csv", "Item_Costume_Deco.csv"}) LoadSampleTable(name);
    constexpr int64_t BobCut = 106, RedTeeOfMen = 208, Crown = 304, Shorts = 110, UnknownDecoration = 999;
    NpcCSVData npc;
    npc.Gender = GenderType::F;
    npc.EquipParts = {BobCut, RedTeeOfMen, Crown, Shorts};
    // Decorations go with the parts by position: 999 falls to Crown, which is dropped for it,
    // while Shorts has no entry at all and stays. RedTeeOfMen goes although its decoration is 0,
    // as the dancer is F.
    npc.EquipCostumeDecoIds = {0, 0, UnknownDecoration};
    std::vector<int64_t> worn;
    for (const auto& part : NpcUtility::GetAvatarInfo(npc).EquipParts) worn.push_back(part->costumeIndex);
    EXPECT_THAT(worn, testing::ElementsAre(BobCut, Shorts));
}

TEST(NpcUtility, EveryDancerHasAPicture) {
    Player player;
    player.Do("signed in");
    ASSERT_TRUE(TableDataManager::LoadTable(TableDataManager::TableType::NpcProfile));
    for (const auto& npc : CSVDataManager::NPC) EXPECT_TRUE(NpcUtility::GetSprite(*npc)) << npc->Index;
    TableDataManager::ClearTable(TableDataManager::TableType::NpcProfile);
}
