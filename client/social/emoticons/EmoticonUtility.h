#pragma once

#include "client/data/tables/CostumeTables.h"
#include "engine/core/Asset.h"

class AnimationClip;
class OwnCostumeInfo;
class Sprite;

// The rules of emoticons: costumes that say something. Everybody names one by its costume.
namespace EmoticonUtility {

TableRow<EmoticonCSVData> GetEmoticonTableData(int64_t costumeIndex); // none for any other costume

Shared<Sprite> GetEmoticonThumb(int64_t costumeIndex);
Shared<Sprite> GetEmoticonThumb(const EmoticonCSVData& emoticon);
Shared<Sprite> GetNormalEmoticonSprite(const EmoticonCSVData& emoticon);               // none for one that moves
Shared<AnimationClip> GetActionEmoticonAnimationClip(const EmoticonCSVData& emoticon); // none for one that doesn't
Shared<Sprite> GetSpeechBubbleSprite(const EmoticonCSVData& emoticon);                 // none for one without a bubble

// What the player owns, the best first; what he likes, the newest first; what he has put into the four places for a
// dance, with none where a place is empty.
std::vector<Shared<OwnCostumeInfo>> GetHaveEmoticonList();
std::vector<Shared<OwnCostumeInfo>> GetFavoriteEmoticonList();
std::vector<Shared<OwnCostumeInfo>> GetIngameEmoticonList();

} // namespace EmoticonUtility
