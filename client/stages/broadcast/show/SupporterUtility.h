#pragma once

#include "client/data/CSVTable.h"
#include "engine/core/Asset.h"

struct SupporterCSVData;
class AnimationClip;
class Sprite;

// The dancers who help a player on air when no member of his fam does.
namespace SupporterUtility {

TableRow<SupporterCSVData> GetSupportInfo(int64_t supportIndex);
Shared<Sprite> GetSupporterProfileSprite(int64_t supporterIndex); // while the table of their motions is loaded
Shared<AnimationClip> GetSupporterMotionClip(int64_t supportIndex);

} // namespace SupporterUtility
