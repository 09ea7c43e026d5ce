#pragma once

#include "engine/core/Asset.h"
#include "protocol/Enums.h"

class Sprite;

// The icons of the two moneys: ResourceLoad::Load<IconSpriteTable>("Look/IconSpriteTable")->GetPriceIcon(type)
class IconSpriteTable : public Asset {
public:
    RECORD(IconSpriteTable)
    Shared<Sprite> GetPriceIcon(MonetaryType priceType) const; // none for any other

private:
    Shared<Sprite> rubyIcon, denIcon;
};
