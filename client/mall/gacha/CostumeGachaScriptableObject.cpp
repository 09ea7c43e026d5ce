/*
 * Picks the pictures of one machine from its loaded asset. Both getters may return null, for an
 * unmatched gender or an asset without a logo, so callers must be ready for no sprite.
 */
#include "client/mall/gacha/CostumeGachaScriptableObject.h"

#include "engine/content/Content.h"
#include "engine/scene/TemplateReader.h"

DESCRIBE_ASSET(CostumeGachaScriptableObject, _stageSprite, _master_M_Sprite, _master_F_Sprite, _titleLogoSprite)

Shared<Sprite> CostumeGachaScriptableObject::GetSprite_Master(GenderType gender) const {
    if (gender == GenderType::M) return _master_M_Sprite;
    return gender == GenderType::F ? _master_F_Sprite : nullptr;
}

Shared<Sprite> CostumeGachaScriptableObject::GetSprite_Logo() const {
    return _titleLogoSprite ? _titleLogoSprite->GetSprite() : nullptr;
}
