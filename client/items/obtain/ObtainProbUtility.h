#pragma once

#include "client/items/obtain/ObtainProbCategoryInfo.h"

struct ItemEventBoxCSVData;

// Shows the player the odds of a draw before he draws. What isn't there or isn't drawn opens nothing.
namespace ObtainProbUtility {

void PopOpen(const std::string& subTitle, std::vector<ObtainProbCategoryInfo> categories); // a key, or the text itself

// Without a gender it is what the player's avatar can get.
void OpenCostumeGacha(int64_t costumeGachaMasterIndex, GenderType gender = GenderType::None);
// Its costumes and its other things, which share a draw, and what comes in place of a costume that one has.
std::vector<ObtainProbCategoryInfo> CostumeGachaOdds(int64_t costumeGachaMasterIndex, GenderType gender);
void OpenPresentGacha();
void OpenEventBox(const ItemEventBoxCSVData& tableData, GenderType gender = GenderType::None);
void OpenEventDenGacha(int eventIndex);
void OpenEventRockScissorPaper(int eventIndex);
void OpenEventRoulette(int eventIndex);

} // namespace ObtainProbUtility
