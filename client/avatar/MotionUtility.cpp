/*
 * Finds the motion that belongs to a costume index and loads its clip or its thumbnail. Both kinds
 * of asset go through Load, which takes folder, file name and the default-resource flag from the
 * costume row that the motion refers to.
 */
#include "client/avatar/MotionUtility.h"

#include "client/data/CSVDataManager.h"
#include "client/storage/packages/KvUtility.h"
#include "engine/animation/AnimationClip.h"
#include "engine/render/Sprite.h"

static const char* const MOTION_OBJECT_FOLDER_PATH = "Avatar/Animation/Motion";
static const char* const MOTION_THUMBNAIL_FOLDER_PATH = "Thumbnail/Avatar/Motion";

template <class T> static Shared<T> Load(const char* folder, const MotionCSVData& motion, const char* extension) {
    const TableRow<CostumeCSVData>& costume = motion.CostumeTableData;
    if (!costume) return nullptr;
    return KvUtility::Load<T>(std::string(folder) + "/" + costume->FileFolder, costume->CostumeFileName(),
                              costume->IsDefaultResource, extension);
}

// The costume is tested before its index is asked for, so a motion without one is passed over.
TableRow<MotionCSVData> MotionUtility::GetMotionTableData(int64_t costumeIndex) {
    return CSVDataManager::MOTION.First(
        [=](const MotionCSVData& motion) { return motion.CostumeTableData && motion.CostumeIndex() == costumeIndex; });
}

Shared<AnimationClip> MotionUtility::GetMotionAnimationClip(const MotionCSVData& data) {
    return Load<AnimationClip>(MOTION_OBJECT_FOLDER_PATH, data, ".anim");
}

// An index that no motion has gives null, and nothing is loaded.
Shared<Sprite> MotionUtility::GetMotionThumb(int64_t costumeIndex) {
    TableRow<MotionCSVData> motion = GetMotionTableData(costumeIndex);
    return motion ? GetMotionThumb(*motion) : nullptr;
}

Shared<Sprite> MotionUtility::GetMotionThumb(const MotionCSVData& data) {
    return Load<Sprite>(MOTION_THUMBNAIL_FOLDER_PATH, data, ".png");
}
