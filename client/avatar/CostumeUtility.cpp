#include "client/avatar/CostumeUtility.h"

#include "client/app/language/LanguageUtility.h"
#include "client/data/CSVDataManager.h"
#include "client/items/ObtainTableUtility.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/storage/packages/KvUtility.h"
#include "engine/core/Text.h"
#include "engine/render/Sprite.h"
#include "engine/scene/ObjectTemplate.h"

static std::string FolderOf(const CostumeCSVData& costume) {
    return EnumName(costume.CostumeSlot) + "/" + costume.FileFolder;
}

TableRow<CostumeCSVData> CostumeUtility::GetCostumeTableData(int64_t costumeIndex) {
    return ObtainTableUtility::GetObtainItemTableData<CostumeCSVData>(ObtainType::Costume, costumeIndex);
}

TableRow<CostumeCSVData> CostumeUtility::GetTutorialCostumeTableData() {
    return CSVDataManager::COSTUME.First([](const CostumeCSVData& costume) {
        return costume.IsTutorialItem() && costume.IsValidGender(NetDataManager::PlayerData().Gender);
    });
}

CostumeSlotType CostumeUtility::GetSetCostumeTopPartsType(const std::vector<CostumeSlotType>& slotTypeArr) {
    return slotTypeArr.empty() ? CostumeSlotType::None : *std::ranges::min_element(slotTypeArr);
}

std::string CostumeUtility::GetLanguage(CostumeSlotType slot) {
    const std::string key = "costume_" + Text::ToLower(EnumName(slot));
    return LanguageUtility::GetDescription(key);
}

Shared<ObjectTemplate> CostumeUtility::GetPartsObject(const CostumeCSVData& tableData) {
    return KvUtility::Load<ObjectTemplate>("Avatar/Parts/" + FolderOf(tableData), tableData.CostumeFileName(),
                                           tableData.IsDefaultResource, "");
}

Shared<Sprite> CostumeUtility::GetCostumeThumb(const CostumeCSVData& costume) {
    if (costume.CostumeSlot == CostumeSlotType::None || costume.CostumeSlot == CostumeSlotType::Pet) return nullptr;
    return KvUtility::Load<Sprite>("Thumbnail/Avatar/" + FolderOf(costume), costume.CostumeFileName(),
                                   costume.IsDefaultResource, ".png");
}

void CostumeUtility::ClearCustumeBundle() {
    for (const char* folder : {"Avatar/Parts", "Thumbnail/Avatar"}) ResourceLoad::ClearStartsWithBundle(folder);
}
