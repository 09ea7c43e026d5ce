#pragma once

#include "engine/core/Asset.h"
#include "protocol/Enums.h"

class SkeletonData;
class Sprite;
class SpriteAtlas;

// Art with writing in it, once for each language.
template <class T> struct TranslationInfo {
    using Base = void;
    DESCRIBE_INSIDE(TranslationInfo, LanguageType, Resource)
public:
    ::LanguageType LanguageType{};
    Shared<T> Resource;
};

// Each gives its part for the language of the options, none when it has none. They are asked anew each time.
class TranslationSpriteAsset : public Asset {
public:
    RECORD(TranslationSpriteAsset)
    Shared<Sprite> GetSprite() const;

private:
    std::vector<TranslationInfo<Sprite>> _translationInfo;
};

class TranslationAtlasAsset : public Asset {
public:
    RECORD(TranslationAtlasAsset)
    Shared<Sprite> GetSprite(std::string_view spriteName) const;

private:
    std::vector<TranslationInfo<SpriteAtlas>> _translationInfo;
};

class TranslationSkeletonAsset : public Asset {
public:
    RECORD(TranslationSkeletonAsset)
    Shared<SkeletonData> GetSkeletonData() const;

private:
    std::vector<TranslationInfo<SkeletonData>> _translationInfo;
};
