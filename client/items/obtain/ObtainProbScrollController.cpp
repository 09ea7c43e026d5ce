#include "client/items/obtain/ObtainProbScrollController.h"

DESCRIBE(ObtainProbScrollController, _categoryHeight, _itemHeight, _categorySpace)

void ObtainProbScrollController::LoadCategories(const std::vector<ObtainProbCategoryInfo>& categories) {
    std::vector<ObtainProbScrollItemInfo> lines;
    for (const ObtainProbCategoryInfo& category : categories) {
        lines.push_back({category.CategoryTitleName, {}, category.ObtainPercentValue});
        for (const ObtainProbItemInfo& item : category.ItemList)
            lines.push_back({"", item.ItemInfo, item.PercentValue});
    }
    LoadData(std::move(lines));
    ResetScrollPosition();
}

float ObtainProbScrollController::CellHeightAtIndex(int index) {
    if (!_tableData[index].IsCategory()) return _itemHeight;
    return index == 0 ? _categoryHeight : _categoryHeight + _categorySpace;
}
