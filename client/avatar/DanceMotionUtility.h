#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/MusicTables.h"
#include "engine/core/Asset.h"

class AnimationClip;

// The rules of what dancers do during a song.
namespace DanceMotionUtility {

TableRow<DanceMotionCSVData> GetDanceMotionCSVInfo(int index);
// In the order of the table: players of one room draw from equal lists.
std::vector<TableRow<DanceMotionCSVData>> GetDanceMotionGroupList(DanceMotionType motionType);
Shared<AnimationClip> LoadDanceMotionClip(const TableRow<DanceMotionCSVData>& tableData);
Shared<AnimationClip> LoadDanceMotionClip(int index);
Shared<AnimationClip> LoadDanceMotionClip(int index, DanceMotionType motionType); // none of another type
void DanceMotionClearBundle();                                                    // releases the package

} // namespace DanceMotionUtility
