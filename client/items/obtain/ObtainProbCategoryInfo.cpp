#include "client/items/obtain/ObtainProbCategoryInfo.h"

#include "client/app/language/LanguageUtility.h"

ObtainProbCategoryInfo ObtainProbCategoryInfo::ByWeight(std::string_view title, const std::vector<WeightedItem>& items,
                                                        std::optional<double> totalWeight) {
    double sum = 0;
    for (const WeightedItem& item : items) sum += item.ProbValue;
    const double total = totalWeight.value_or(sum);
    auto percent = [total](double weight) { return total > 0 ? weight / total * 100 : 0; };

    ObtainProbCategoryInfo category{LanguageUtility::GetDescription(title), totalWeight ? percent(sum) : 100, {}};
    for (const WeightedItem& item : items) category.ItemList.push_back({item.ItemInfo, percent(item.ProbValue)});
    return category;
}
