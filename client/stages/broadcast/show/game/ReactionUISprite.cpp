/*
 * Picks a random face from the sprites set on the component, or null when there are none.
 */
#include "client/stages/broadcast/show/game/ReactionUISprite.h"

#include "engine/core/Random.h"
#include "engine/render/Sprite.h"

DESCRIBE(ReactionUISprite, _profileSprites)

Shared<Sprite> ReactionUISprite::GetRandomProfileSprite() const {
    return _profileSprites.empty() ? nullptr : Random::Pick(_profileSprites);
}
