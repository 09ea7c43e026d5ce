#pragma once

#include "client/app/language/TranslationAsset.h"
#include "protocol/Enums.h"

// The art of a machine, which is downloaded: CostumeGachaUtility::GetResourceInfo.
class CostumeGachaScriptableObject : public Asset {
public:
    RECORD(CostumeGachaScriptableObject)
    const Shared<Sprite>& GetSprite_Stage() const { return _stageSprite; } // behind all else
    Shared<Sprite> GetSprite_Master(GenderType gender) const; // who shows it; none for any gender but M and F
    Shared<Sprite> GetSprite_Logo() const;                    // its title, none when this language has no logo

private:
    Shared<Sprite> _stageSprite, _master_M_Sprite, _master_F_Sprite;
    Shared<TranslationSpriteAsset> _titleLogoSprite;
};
