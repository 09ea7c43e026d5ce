/*
 * Turns weights or chances into a percentage for each thing and one for the category. GroupItems
 * and SortItems change only ItemList, and sorting belongs after grouping, because merged lines
 * grow and may lose their place.
 */
#include "client/items/obtain/ObtainProbCategoryInfo.h"

#include "client/app/language/LanguageUtility.h"

ObtainProbCategoryInfo::ObtainProbCategoryInfo(std::string_view title, ProbType obtainProbType,
                                               const std::vector<ObtainProbItemInfo>& items,
                                               std::optional<double> categoryProbValue)
    : CategoryTitleName(LanguageUtility::GetDescription(title)) {
    double sum = 0;
    for (const ObtainProbItemInfo& item : items) sum += item.ProbValue;
    const double total = categoryProbValue.value_or(sum);
    // Weights 1 and 3 alone give 25 and 75, with 100 for the category. Out of a categoryProbValue
    // of 10 they give 10 and 30, with 40 for the category. A total of 0 gives 0 instead of a
    // division by zero.
    auto percent = [=](double value) {
        if (obtainProbType == ProbType::Percent) return value;
        return total > 0 ? value / total * 100 : 0;
    };
    for (const ObtainProbItemInfo& item : items) ItemList.push_back({item, percent(item.ProbValue)});
    if (obtainProbType == ProbType::Percent)
        ObtainPercentValue = total;
    else
        ObtainPercentValue = categoryProbValue ? percent(sum) : 100;
}

void ObtainProbCategoryInfo::GroupItems() {
    std::vector<ObtainProbCategoryItemInfo> groups;
    for (const ObtainProbCategoryItemInfo& item : ItemList) {
        auto group = std::ranges::find(groups, item.ItemInfo, &ObtainProbCategoryItemInfo::ItemInfo);
        if (group == groups.end())
            groups.push_back(item);
        else
            group->PercentValue += item.PercentValue;
    }
    ItemList = std::move(groups);
}

void ObtainProbCategoryInfo::SortItems() {
    std::ranges::stable_sort(ItemList, {}, &ObtainProbCategoryItemInfo::PercentValue);
}
