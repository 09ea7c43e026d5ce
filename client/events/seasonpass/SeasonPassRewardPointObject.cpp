/*
 * Draws a level's number with a sprite that tells whether the player has reached it.
 */
#include "client/events/seasonpass/SeasonPassRewardPointObject.h"

#include "client/events/seasonpass/SeasonPassNetData.h"
#include "client/net/NetDataManager.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(SeasonPassRewardPointObject, _pointimage, _pointSprites, _levelText)

void SeasonPassRewardPointObject::SetUI(int level) {
    // The player's own level counts as reached: at level 5, mark 5 takes sprite 0 and mark 6 takes
    // sprite 1.
    const bool isAhead = NetDataManager::SeasonPassNetData().CurrentSeasonLevel() < level;
    _pointimage->SetSprite(_pointSprites.at(isAhead ? 1 : 0));
    _levelText->SetText(std::to_string(level));
}
