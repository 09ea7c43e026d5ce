/*
 * Looks up dance motions by index or type and loads their clips. The three loaders end in the one
 * that takes a table row, which chooses between default resources and the package that
 * DanceMotionClearBundle clears.
 */
#include "client/avatar/DanceMotionUtility.h"

#include "client/data/CSVDataManager.h"
#include "client/storage/packages/ResourceLoad.h"
#include "engine/animation/AnimationClip.h"

using Motion = TableRow<DanceMotionCSVData>;

static const char* const DANCEMOTION_BUNDLE_PATH = "Avatar/Animation/Dance";

Motion DanceMotionUtility::GetDanceMotionCSVInfo(int index) { return CSVDataManager::DANCE_MOTION.Find(index); }

std::vector<Motion> DanceMotionUtility::GetDanceMotionGroupList(DanceMotionType motionType) {
    return CSVDataManager::DANCE_MOTION.Where([=](const auto& motion) { return motion.Type == motionType; });
}

Shared<AnimationClip> DanceMotionUtility::LoadDanceMotionClip(const Motion& tableData) {
    // The lookup by index passes its row on unchecked and relies on this.
    if (!tableData) return nullptr;
    const std::string path =
        DANCEMOTION_BUNDLE_PATH + ("/" + EnumName(tableData->Type)) + "/" + tableData->DanceMotionFileName;
    // Default resources are loaded by the bare path, others out of the package with .anim
    // appended.
    return tableData->IsDefaultResource ? ResourceLoad::Load<AnimationClip>(path)
                                        : ResourceLoad::Load<AnimationClip>(DANCEMOTION_BUNDLE_PATH, path + ".anim");
}

Shared<AnimationClip> DanceMotionUtility::LoadDanceMotionClip(int index) {
    return LoadDanceMotionClip(GetDanceMotionCSVInfo(index));
}

Shared<AnimationClip> DanceMotionUtility::LoadDanceMotionClip(int index, DanceMotionType motionType) {
    Motion motion = GetDanceMotionCSVInfo(index);
    // An index that exists but belongs to another type is treated like an unknown one.
    return motion && motion->Type == motionType ? LoadDanceMotionClip(motion) : nullptr;
}

void DanceMotionUtility::DanceMotionClearBundle() { ResourceLoad::ClearBundle(DANCEMOTION_BUNDLE_PATH); }
