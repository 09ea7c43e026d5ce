#include "client/avatar/CostumeUtility.h"

#include "client/data/tables/CostumeTables.h"
#include "client/storage/packages/KvUtility.h"
#include "engine/render/Sprite.h"

Shared<Sprite> CostumeUtility::GetCostumeThumb(const CostumeCSVData& costume) {
    if (costume.CostumeSlot == CostumeSlotType::None || costume.CostumeSlot == CostumeSlotType::Pet) return nullptr;
    std::string folder = "Thumbnail/Avatar/" + EnumName(costume.CostumeSlot) + "/" + costume.FileFolder;
    return KvUtility::Load<Sprite>(folder, costume.CostumeFileName(), costume.IsDefaultResource, ".png");
}

void CostumeUtility::ClearCustumeBundle() {
    for (const char* folder : {"Avatar/Parts", "Thumbnail/Avatar"}) ResourceLoad::ClearStartsWithBundle(folder);
}
