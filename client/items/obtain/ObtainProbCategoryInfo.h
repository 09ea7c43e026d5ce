#pragma once

#include "client/items/ObtainItemInfo.h"

struct ObtainProbItemInfo {
    ObtainItemInfo ItemInfo;
    double PercentValue = 0;
};

// Some of the things that a draw may bring, and how likely they are. Tables give weights:
//
//     ObtainProbCategoryInfo::ByWeight("popup_prob_info_category_ebox1", lines)
struct ObtainProbCategoryInfo {
    struct WeightedItem {
        ObtainItemInfo ItemInfo;
        double ProbValue = 0;
    };

    std::string CategoryTitleName;
    double ObtainPercentValue = 0; // of the category as a whole
    std::vector<ObtainProbItemInfo> ItemList;

    // The things share the whole, or what their weights are of a total that they share with other categories. The title
    // is a key, or the text itself.
    static ObtainProbCategoryInfo ByWeight(std::string_view title, const std::vector<WeightedItem>& items,
                                           std::optional<double> totalWeight = {});
};
