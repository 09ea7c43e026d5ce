/*
 * Looks up dancer grades in the master table and turns them into names, rewards and sprites. The
 * sprite getters find the row first and then load either a translated sprite or one from the
 * shared atlas; the setters pass the result on to an image. A missing row or asset travels through
 * as null or as an empty value, so callers need no check beforehand.
 */
#include "client/player/grade/DancerGradeUtility.h"

#include "client/app/language/TranslationAsset.h"
#include "client/data/CSVDataManager.h"
#include "client/data/tables/PlayerTables.h"
#include "client/storage/packages/ResourceLoad.h"
#include "engine/render/SpriteAtlas.h"
#include "engine/ui/Image.h"
#include "protocol/Models.h"

using CSVDataManager::DANCERGRADEMASTER;

// Serves both as the name of the package and as the folder at the start of each path.
static constexpr std::string_view Package = "DancerGrade";

// A badge or a plate, in the player's language.
static Shared<Sprite> GetWrittenSprite(const std::string& name) {
    // The name from the table becomes a path: "Gold" would give "DancerGrade/Gold.asset". Such
    // sprites have an asset each, as they differ by language.
    auto asset = ResourceLoad::Load<TranslationSpriteAsset>(Package, std::string(Package) + "/" + name + ".asset");
    return asset ? asset->GetSprite() : nullptr;
}

static Shared<Sprite> GetAtlasSprite(const std::string& name) {
    auto atlas = ResourceLoad::Load<SpriteAtlas>(Package, std::string(Package) + "/DancerGrade.spriteatlas");
    return atlas ? atlas->GetSprite(name) : nullptr;
}

// A grade without one leaves the place free.
static void SetSprite(const Ref<Image>& image, const Shared<Sprite>& sprite) {
    // The image is switched on again as well as off, so one that showed an unknown grade can be
    // used for a known one.
    image->SetEnabled(sprite != nullptr);
    image->SetSprite(sprite);
    // Without a sprite there is no size to take, so the image keeps its last one.
    if (sprite) image->SetNativeSize();
}

const CSVList<DancerGradeMasterCSVData>& DancerGradeUtility::GetDancerGradeMaster() { return DANCERGRADEMASTER; }

TableRow<DancerGradeMasterCSVData> DancerGradeUtility::GetDancerGradeInfo(int gradeIndex) {
    // The row can be missing, so test the result before reading from it, as the functions below
    // do.
    return DANCERGRADEMASTER.First([=](const DancerGradeMasterCSVData& row) { return row.Grade == gradeIndex; });
}

std::vector<Messages::GiftItemInfo> DancerGradeUtility::GetDancerGradeRewardInfo(int gradeIndex) {
    std::vector<Messages::GiftItemInfo> rewards;
    // A grade may have several rows; all are collected in the order of the table. No match gives
    // an empty list.
    for (TableRow<DancerGradeRewardCSVData> row : CSVDataManager::DANCERGRADEREWARD)
        if (row->Grade == gradeIndex) rewards.push_back({row->ObtainType, row->ObtainId, row->Qty, row->Period});
    return rewards;
}

std::string DancerGradeUtility::GetGradeName(int gradeIndex) {
    TableRow<DancerGradeMasterCSVData> grade = GetDancerGradeInfo(gradeIndex);
    return grade ? grade->DancerGradeName() : std::string();
}

void DancerGradeUtility::SetSpriteDancerGrade(const Ref<Image>& image, int grade) {
    SetSprite(image, GetSpriteDancerGrade(grade));
}
void DancerGradeUtility::SetSpriteDancerGradeName(const Ref<Image>& image, int grade) {
    SetSprite(image, GetSpriteDancerGradeName(grade));
}
void DancerGradeUtility::SetSpriteDancerGradeIcon(const Ref<Image>& image, int grade) {
    SetSprite(image, GetSpriteDancerGradeIcon(grade));
}

Shared<Sprite> DancerGradeUtility::GetSpriteDancerGrade(int grade) {
    TableRow<DancerGradeMasterCSVData> row = GetDancerGradeInfo(grade);
    return row ? GetWrittenSprite(row->DancerGradeSpriteName) : nullptr;
}
Shared<Sprite> DancerGradeUtility::GetSpriteDancerGradeName(int grade) {
    TableRow<DancerGradeMasterCSVData> row = GetDancerGradeInfo(grade);
    return row ? GetWrittenSprite(row->DancerGradeBigSpriteName()) : nullptr;
}
Shared<Sprite> DancerGradeUtility::GetSpriteDancerGradeIcon(int grade) {
    TableRow<DancerGradeMasterCSVData> row = GetDancerGradeInfo(grade);
    return row ? GetAtlasSprite(row->DancerGradeIconName) : nullptr;
}
Shared<Sprite> DancerGradeUtility::GetSpriteDancerGradeSlotThumb(int grade) {
    TableRow<DancerGradeMasterCSVData> row = GetDancerGradeInfo(grade);
    return row ? GetAtlasSprite(row->DancerGradeSlotThumb) : nullptr;
}
