/*
 * Lays the categories out as one flat list, each heading followed by its things, and scrolls back
 * to the start after loading.
 */
#include "client/items/obtain/ObtainProbScrollController.h"

DESCRIBE(ObtainProbScrollController, _categoryHeight, _itemHeight, _categorySpace)

void ObtainProbScrollController::LoadCategories(const std::vector<ObtainProbCategoryInfo>& categories) {
    std::vector<ObtainProbScrollItemInfo> lines;
    for (const ObtainProbCategoryInfo& category : categories) {
        lines.push_back({true, category.ObtainPercentValue, category.CategoryTitleName, {}});
        for (const ObtainProbCategoryItemInfo& item : category.ItemList)
            lines.push_back({false, item.PercentValue, "", item.ItemInfo});
    }
    LoadData(std::move(lines));
    ResetScrollPosition();
}

float ObtainProbScrollController::CellHeightAtIndex(int index) {
    if (!_tableData[index].IsCategory) return _itemHeight;
    // The space is part of the heading's own cell: with the default sizes the first is 47 high and
    // later ones 57.
    return index == 0 ? _categoryHeight : _categoryHeight + _categorySpace;
}
