/*
 * Turns a stage index into a table row, and the row into either a new stage object or a thumbnail
 * sprite. The row's description names the stage's template, while its sprite name picks from an
 * atlas shared by the stages.
 */
#include "client/rhythm/stage/StageUtility.h"

#include "client/data/CSVDataManager.h"
#include "client/rhythm/stage/StageBase.h"
#include "client/storage/packages/ResourceLoad.h"
#include "engine/render/SpriteAtlas.h"
#include "engine/scene/ObjectTemplate.h"

TableRow<StageCSVData> StageUtility::GetStageTableData(int stageIndex) {
    return CSVDataManager::STAGE.Find(stageIndex);
}

Ref<StageBase> StageUtility::GetStage(int stageIndex, Transform& transform) {
    TableRow<StageCSVData> row = GetStageTableData(stageIndex);
    if (!row) return nullptr;
    auto stage = ResourceLoad::Load<ObjectTemplate>(STAGE_BUNDLE_PATH, "Stage/" + row->Description);
    // Checked on the template, so that nothing is put into the scene when the stage component is
    // missing.
    if (!stage || !stage->Root().GetComponent<StageBase>()) return nullptr;
    return Instantiate(stage->Root(), &transform.GetObject()).GetComponent<StageBase>();
}

Shared<Sprite> StageUtility::GetStageCommonTexture(int stageIndex) {
    TableRow<StageCSVData> row = GetStageTableData(stageIndex);
    if (!row) return nullptr;
    std::string path = std::string(STAGECOMMONTEXTURE_BUNDLE_PATH) + "/" + SPRITEATLAS_NAME;
    Shared<SpriteAtlas> atlas = ResourceLoad::Load<SpriteAtlas>(path, path);
    return atlas ? atlas->GetSprite(row->StageSprite) : nullptr;
}
