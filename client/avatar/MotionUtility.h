#pragma once

#include "client/data/tables/CostumeTables.h"
#include "engine/core/Asset.h"

class AnimationClip;
class Sprite;

// The rules of motions that are worn like a costume.
namespace MotionUtility {

TableRow<MotionCSVData> GetMotionTableData(int64_t costumeIndex);
Shared<AnimationClip> GetMotionAnimationClip(const MotionCSVData& data); // none without its costume
Shared<Sprite> GetMotionThumb(int64_t costumeIndex);
Shared<Sprite> GetMotionThumb(const MotionCSVData& data);

} // namespace MotionUtility
