/*
 * Turns costume indices and slots into table rows, names, models and thumbnails. Models and
 * thumbnails share the folder path and file name of a costume and differ in their root folder and
 * in what they are loaded as.
 */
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

static const std::string PARTS_OBJECT_FOLDER_PATH = "Avatar/Parts", PARTS_THUMBNAIL_FOLDER_PATH = "Thumbnail/Avatar";

std::string CostumeUtility::GetFolderPath_Costume(const CostumeCSVData& tableData) {
    return EnumName(tableData.CostumeSlot) + "/" + tableData.FileFolder;
}

TableRow<CostumeCSVData> CostumeUtility::GetCostumeTableData(int64_t costumeIndex) {
    return ObtainTableUtility::GetObtainItemTableData<CostumeCSVData>(ObtainType::Costume, costumeIndex);
}

// Takes the first tutorial costume in the table that suits the player's gender, so the player's
// data has to know the gender by then.
TableRow<CostumeCSVData> CostumeUtility::GetTutorialCostumeTableData() {
    return CSVDataManager::COSTUME.First([](const CostumeCSVData& costume) {
        return costume.IsTutorialItem() && costume.IsValidGender(NetDataManager::PlayerData().Gender);
    });
}

// The first slot is the one with the lowest enum value, whatever the order of the list: Earring
// and Hair give Hair. An empty list gives None.
CostumeSlotType CostumeUtility::GetSetCostumeTopPartsType(const std::vector<CostumeSlotType>& slotTypeArr) {
    return slotTypeArr.empty() ? CostumeSlotType::None : *std::ranges::min_element(slotTypeArr);
}

std::string CostumeUtility::GetLanguage(CostumeSlotType slot) {
    // The key follows from the enum name in lower case: Hair is looked up as costume_hair.
    const std::string key = "costume_" + Text::ToLower(EnumName(slot));
    return LanguageUtility::GetDescription(key);
}

Shared<ObjectTemplate> CostumeUtility::GetPartsObject(const CostumeCSVData& tableData) {
    return KvUtility::Load<ObjectTemplate>(PARTS_OBJECT_FOLDER_PATH + "/" + GetFolderPath_Costume(tableData),
                                           tableData.CostumeFileName(), tableData.IsDefaultResource, "");
}

Shared<Sprite> CostumeUtility::GetCostumeThumb(const CostumeCSVData& costume) {
    // Turned away before a path is built from the slot's name.
    if (costume.CostumeSlot == CostumeSlotType::None || costume.CostumeSlot == CostumeSlotType::Pet) return nullptr;
    return KvUtility::Load<Sprite>(PARTS_THUMBNAIL_FOLDER_PATH + "/" + GetFolderPath_Costume(costume),
                                   costume.CostumeFileName(), costume.IsDefaultResource, ".png");
}
