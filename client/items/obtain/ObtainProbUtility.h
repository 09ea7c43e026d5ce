#pragma once

#include "client/items/obtain/ObtainProbCategoryInfo.h"

struct ItemEventBoxCSVData;

// Shows the player the odds of a draw before he draws. What isn't there or isn't drawn opens nothing.
namespace ObtainProbUtility {

void PopOpen(const std::string& subTitle, std::vector<ObtainProbCategoryInfo> categories); // a key, or the text itself

// Without a gender it is what the player's avatar can get.
void OpenCostumeGacha(int costumeGachaMasterIndex, GenderType gender = GenderType::None);
void OpenPresentGacha();
void OpenEventBox(const ItemEventBoxCSVData& tableData, GenderType gender = GenderType::None);
void OpenEventDenGacha(int eventIndex);
void OpenEventRockScissorPaper(int eventIndex);
void OpenEventRoulette(int eventIndex);

} // namespace ObtainProbUtility
