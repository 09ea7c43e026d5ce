/*
 * Checks that a stage and its thumbnail are found once their packages are in the data folder, and
 * that nothing is returned before that or for an unknown index. Download copies a package from the
 * content folders, so no network is needed.
 */
#include "client/rhythm/stage/StageUtility.h"

#include "client/data/CSVDataManager.h"
#include "client/rhythm/stage/StageBase.h"
#include "client/storage/packages/AssetBundleManager.h"
#include "engine/content/Files.h"
#include "engine/scene/SceneWorld.h"

#include <gtest/gtest.h>

static void Download(const std::string& file) {
    std::string from = Files::ContentFolders()[1] + "/../downloads/Android/";
    Files::Write(Files::DataFolder() + "/Bundle/" + file, *Files::Read(from + file));
    // Bundles are cleared after each copy, so that an earlier failed search can't hide the new
    // file.
    AssetBundleManager::Instance().ClearAssetBundleAll();
}

TEST(StageUtility, FindsAStageAndItsThumbnailInTheirPackages) {
    Download("tabledata.ad");
    CSVDataManager::LoadCSVData();
    SceneObject& parent = SceneObject::Create("Parent");
    // The tables know stage 4 by now, but its package is still absent.
    EXPECT_FALSE(StageUtility::GetStage(4, parent.GetTransform()));
    EXPECT_FALSE(StageUtility::GetStageCommonTexture(4));

    Download("stage.ad");
    Download("thumbnail/stagecommontexture/stagecommontexture.ad");
    Ref<StageBase> stage = StageUtility::GetStage(4, parent.GetTransform());
    ASSERT_TRUE(stage);
    EXPECT_EQ(stage->StageIndex(), 4);
    EXPECT_EQ(stage->GetObject().Parent(), &parent);
    EXPECT_TRUE(StageUtility::GetStageCommonTexture(4));
    // Here the packages are present and the index is the thing that's unknown.
    EXPECT_FALSE(StageUtility::GetStage(99, parent.GetTransform()));
    EXPECT_FALSE(StageUtility::GetStageCommonTexture(99));
    SceneWorld::Instance().Clear();
}
