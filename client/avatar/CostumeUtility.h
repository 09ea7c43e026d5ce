#pragma once

#include "client/data/tables/CostumeTables.h"
#include "engine/core/Asset.h"

class ObjectTemplate;
class Sprite;

// The rules of costumes.
namespace CostumeUtility {

TableRow<CostumeCSVData> GetCostumeTableData(int64_t costumeIndex);
TableRow<CostumeCSVData> GetTutorialCostumeTableData(); // the player's first one; may be none

// A costume of several slots is shown in full in the first of them.
CostumeSlotType GetSetCostumeTopPartsType(const std::vector<CostumeSlotType>& slotTypeArr);
std::string GetLanguage(CostumeSlotType slot); // its name

std::string GetFolderPath_Costume(const CostumeCSVData& tableData);     // below that of its templates, or pictures
Shared<ObjectTemplate> GetPartsObject(const CostumeCSVData& tableData); // for Rig::Wear
Shared<Sprite> GetCostumeThumb(const CostumeCSVData& costume);          // none for pets

} // namespace CostumeUtility
