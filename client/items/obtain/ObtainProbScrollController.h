#pragma once

#include "client/items/obtain/ObtainProbCategoryInfo.h"
#include "client/ui/lists/TableViewController.h"

// A line of the odds: a category, or one of its things below it.
struct ObtainProbScrollItemInfo {
    bool IsCategory = false;
    double Percent = 0;
    std::string CategoryName;
    ObtainItemInfo ObtainItem;

    friend bool operator==(const ObtainProbScrollItemInfo&, const ObtainProbScrollItemInfo&) = default;
};

class ObtainProbScrollController : public TableViewController<ObtainProbScrollItemInfo> {
    COMPONENT(ObtainProbScrollController, TableViewController<ObtainProbScrollItemInfo>)
public:
    void LoadCategories(const std::vector<ObtainProbCategoryInfo>& categories);

protected:
    float CellHeightAtIndex(int index) override;

private:
    float _categoryHeight = 47, _itemHeight = 60;
    float _categorySpace = 10; // above all categories but the first
};
