#pragma once

#include "client/items/ObtainTableUtility.h"

// Rubies, den and the points: which item each of them is, what it is called and how it looks.
namespace MonetaryUtility {

TableRow<MonetaryMoneyCSVData> GetTableData(MonetaryType monetaryType); // none when the table lacks it
TableRow<MonetaryPointCSVData> GetTableData(MonetaryPointType pointType);
std::string GetLanguage(MonetaryType monetaryType);
std::string GetLanguage(MonetaryPointType pointType);
Shared<Sprite> GetSprite_ObtainItemThumb(MonetaryType monetaryType);
Shared<Sprite> GetSprite_ObtainItemThumb(MonetaryPointType pointType);

} // namespace MonetaryUtility

// The points that are only shown among rewards.
namespace DummyPointUtility {

std::string GetLanguage(DummyPointType pointType);
Shared<Sprite> GetSprite_ObtainItemThumb(DummyPointType pointType);

} // namespace DummyPointUtility
