/*
 * Finds the table row of a currency or point type and takes its name and picture from there, so
 * each public function is one lookup handed to a shared helper.
 */
#include "client/items/MonetaryUtility.h"

#include "client/app/language/LanguageUtility.h"
#include "client/data/CSVDataManager.h"

using ObtainTableUtility::ItemRow;

// If two rows had the same MoneyType, the first one would count. The row found is also an item
// row, which is why the picture functions below can pass it on.
TableRow<MonetaryMoneyCSVData> MonetaryUtility::GetTableData(MonetaryType monetaryType) {
    return CSVDataManager::MONETARY_MONEY.First(
        [=](const MonetaryMoneyCSVData& row) { return row.MoneyType == monetaryType; });
}
TableRow<MonetaryPointCSVData> MonetaryUtility::GetTableData(MonetaryPointType pointType) {
    return CSVDataManager::MONETARY_POINT.First(
        [=](const MonetaryPointCSVData& row) { return row.PointType == pointType; });
}

// Without a row the name comes from the language texts, under a key made of the beginning and the
// enumerator's name: a money type X is looked up as "Monetary_Money_X". Renaming an enumerator
// therefore changes the key.
template <class Type> static std::string NameOf(const ItemRow& row, const char* keyBeginning, Type type) {
    return row ? row->ItemName() : LanguageUtility::GetDescription(keyBeginning + EnumName(type));
}
std::string MonetaryUtility::GetLanguage(MonetaryType monetaryType) {
    return NameOf(GetTableData(monetaryType), "Monetary_Money_", monetaryType);
}
std::string MonetaryUtility::GetLanguage(MonetaryPointType pointType) {
    return NameOf(GetTableData(pointType), "Monetary_Point_", pointType);
}
std::string DummyPointUtility::GetLanguage(DummyPointType pointType) {
    return NameOf(ObtainTableUtility::GetObtainItemTableData(pointType), "Dummy_Point_", pointType);
}

// Unlike the names, pictures have no fallback: a type without a row gives null.
Shared<Sprite> MonetaryUtility::GetSprite_ObtainItemThumb(MonetaryType monetaryType) {
    return ObtainTableUtility::GetSprite_ObtainItemThumb(GetTableData(monetaryType));
}
Shared<Sprite> MonetaryUtility::GetSprite_ObtainItemThumb(MonetaryPointType pointType) {
    return ObtainTableUtility::GetSprite_ObtainItemThumb(GetTableData(pointType));
}
Shared<Sprite> DummyPointUtility::GetSprite_ObtainItemThumb(DummyPointType pointType) {
    return ObtainTableUtility::GetSprite_ObtainItemThumb(ObtainTableUtility::GetObtainItemTableData(pointType));
}
