#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/MusicTables.h"

class Sprite;
class StageBase;
class Transform;

// Stages by their index. All give none for one that isn't in the table, or whose package isn't here.
namespace StageUtility {

inline constexpr const char* STAGE_BUNDLE_PATH = "Stage";
inline constexpr const char* STAGECOMMONTEXTURE_BUNDLE_PATH = "Thumbnail/StageCommonTexture";
inline constexpr const char* SPRITEATLAS_NAME = "StageCommonTexture";

TableRow<StageCSVData> GetStageTableData(int stageIndex);
Ref<StageBase> GetStage(int stageIndex, Transform& transform); // a new one, below the transform
Shared<Sprite> GetStageCommonTexture(int stageIndex);          // its thumbnail

} // namespace StageUtility
