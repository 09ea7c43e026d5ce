#pragma once

#include "client/items/ObtainItemInfo.h"

// Something to draw, with its weight or its chance in percent.
struct ObtainProbItemInfo : ObtainItemInfo {
    double ProbValue = 0;
};

struct ObtainProbCategoryItemInfo {
    ObtainItemInfo ItemInfo;
    double PercentValue = 0;
};

// Some of the things that a draw may bring, and how likely they are. Tables give weights:
//
//     ObtainProbCategoryInfo("popup_prob_info_category_ebox1", ObtainProbCategoryInfo::ProbType::Weight, rewards)
class ObtainProbCategoryInfo {
public:
    enum class ProbType { None, Percent, Weight };

    // The title is a key, or the text itself. `categoryProbValue` is what the weights are of when other categories
    // share in it, or the chance of the category; else it is the sum of the things'.
    ObtainProbCategoryInfo(std::string_view title, ProbType obtainProbType,
                           const std::vector<ObtainProbItemInfo>& items, std::optional<double> categoryProbValue = {});

    void GroupItems(); // what is the same becomes one line
    void SortItems();  // the least likely come first

    std::string CategoryTitleName;
    double ObtainPercentValue = 0; // of the category as a whole
    std::vector<ObtainProbCategoryItemInfo> ItemList;
};
