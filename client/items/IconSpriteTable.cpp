/*
 * Picks the icon of a money from two sprites that the asset describes; any other type gives null,
 * which the caller must expect.
 */
#include "client/items/IconSpriteTable.h"

#include "engine/content/Content.h"
#include "engine/render/Sprite.h"
#include "engine/scene/TemplateReader.h"

DESCRIBE_ASSET(IconSpriteTable, rubyIcon, denIcon)

Shared<Sprite> IconSpriteTable::GetPriceIcon(MonetaryType priceType) const {
    switch (priceType) {
    case MonetaryType::Ruby: return rubyIcon;
    case MonetaryType::Den: return denIcon;
    default: return nullptr;
    }
}
