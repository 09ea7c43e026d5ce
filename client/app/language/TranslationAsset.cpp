/*
 * Picks the sprite, atlas or skeleton made for the current language. The three assets share one
 * search over their lists, which reads the option on each call, so a change of language shows in
 * the next request.
 */
#include "client/app/language/TranslationAsset.h"

#include "client/app/options/OptionDataManager.h"
#include "engine/animation/SkeletonData.h"
#include "engine/render/SpriteAtlas.h"
#include "engine/scene/TemplateReader.h"

DESCRIBE_ASSET(TranslationSpriteAsset, _translationInfo)
DESCRIBE_ASSET(TranslationAtlasAsset, _translationInfo)
DESCRIBE_ASSET(TranslationSkeletonAsset, _translationInfo)

template <class T> static Shared<T> FindPresent(const std::vector<TranslationInfo<T>>& list) {
    // An entry for the right language but without a resource is passed over and the search goes
    // on; other languages are no substitute.
    for (const TranslationInfo<T>& info : list)
        if (info.LanguageType == OptionDataManager::Instance().LanguageType() && info.Resource) return info.Resource;
    return nullptr;
}

Shared<Sprite> TranslationSpriteAsset::GetSprite() const { return FindPresent(_translationInfo); }

Shared<Sprite> TranslationAtlasAsset::GetSprite(std::string_view spriteName) const {
    Shared<SpriteAtlas> atlas = FindPresent(_translationInfo);
    return atlas ? atlas->GetSprite(spriteName) : nullptr;
}

Shared<SkeletonData> TranslationSkeletonAsset::GetSkeletonData() const { return FindPresent(_translationInfo); }
