/*
 * Tests that going to the lobby closes the content packages that were opened in another scene.
 */
#include "client/storage/packages/AssetBundleManager.h"
#include "tests/Player.h"

#include <gtest/gtest.h>

// Whichever feature has opened one.
TEST(LoadingSceneTest, ClosesAllPackagesOnTheWayToTheLobby) {
    Player player;
    player.Do("given Veteran\nsigned in\nscene Fam");
    // Weak pointers, because a strong one would itself keep the package open.
    std::vector<std::weak_ptr<ContentPackage>> opened;
    for (const char* name : {"Event", "CostumeGacha/Master/CostumeGachaScriptableObject_1", "Stage", "DancerGrade"})
        if (auto package = AssetBundleManager::Instance().Load(name)) opened.push_back(package);
    // Names that don't load are skipped, so this makes sure that something is left to check.
    EXPECT_GE(opened.size(), 2u);
    player.Do("scene Main");
    for (const std::weak_ptr<ContentPackage>& package : opened) EXPECT_TRUE(package.expired());
}
