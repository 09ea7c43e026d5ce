/*
 * Loads the icon of a provider by its lower-case name. The guest's icon is wrapped in a
 * translation asset, so it is loaded as that type and unwrapped.
 */
#include "client/login/account/ProviderUtility.h"

#include "client/app/language/TranslationAsset.h"
#include "client/storage/packages/ResourceLoad.h"
#include "engine/core/Text.h"
#include "engine/render/Sprite.h"

Shared<Sprite> ProviderUtility::GetProviderSprite(Provider provider) {
    std::string path = "ProviderIcon/img_account_" + Text::ToLower(EnumName(provider));
    if (provider != Provider::Guest) return ResourceLoad::Load<Sprite>(path);
    auto translated = ResourceLoad::Load<TranslationSpriteAsset>(path);
    return translated ? translated->GetSprite() : nullptr;
}
