#pragma once

#include "client/data/tables/CostumeTables.h"
#include "engine/core/Asset.h"

class AnimationClip;
class Sprite;

// The rules of emoticons: costumes that say something. Everybody names one by its costume.
namespace EmoticonUtility {

TableRow<EmoticonCSVData> GetEmoticonTableData(int64_t costumeIndex); // none for any other costume

Shared<Sprite> GetEmoticonThumb(int64_t costumeIndex);
Shared<Sprite> GetEmoticonThumb(const EmoticonCSVData& emoticon);
Shared<Sprite> GetNormalEmoticonSprite(const EmoticonCSVData& emoticon);               // none for one that moves
Shared<AnimationClip> GetActionEmoticonAnimationClip(const EmoticonCSVData& emoticon); // none for one that doesn't
Shared<Sprite> GetSpeechBubbleSprite(const EmoticonCSVData& emoticon);                 // none for one without a bubble

void ClearEmoticonBundle(); // releases the packages

} // namespace EmoticonUtility
