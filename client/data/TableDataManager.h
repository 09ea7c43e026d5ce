#pragma once

#include "engine/animation/AnimationClip.h"
#include "engine/render/SpriteAtlas.h"

struct SupporterMotionData {
    RECORD(SupporterMotionData)
    int supporterIndex = 0;
    Shared<AnimationClip> animationClip;
    Shared<Sprite> profileSprite;
};

// The supporters of the broadcasts.
struct SupporterMotionTable : Asset {
    RECORD(SupporterMotionTable)
    std::vector<SupporterMotionData> SupporterMotionList;
};

struct NpcProfileData {
    RECORD(NpcProfileData)
    int profileIndex = 0;
    Shared<Sprite> profileSprite;
};

// The pictures of the dancers whom the computer plays.
struct NpcProfileTable : Asset {
    RECORD(NpcProfileTable)
    Shared<SpriteAtlas> _spriteAtlas;
    std::vector<NpcProfileData> NpcProfileList;

    Shared<Sprite> GetSprite(int profileIndex) const;
};

// Tables that hold pictures and motions, which a text can't. Each has a package of its own, which is open only while a
// scene needs it.
namespace TableDataManager {

enum class TableType { SupporterMotion, NpcProfile };

extern Shared<SupporterMotionTable> SupporterMotion;
extern Shared<NpcProfileTable> NpcProfile;

bool LoadTable(TableType tableType);  // when it fails, the last one stays
void ClearTable(TableType tableType); // closes the package; what was loaded stays

} // namespace TableDataManager
