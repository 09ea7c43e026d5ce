#pragma once

#include "client/data/tables/ShoppingMallTables.h"
#include "client/ui/PopUpBase.h"

class CommonDropDown;
class ShoppingMallGradeCardUI;
class ShoppingMallGradeTextList;

// All shopping grades, one by one: what each brings and what it needs, in this season and in the next one.
class PopShoppingMallGradeDetailGuide : public PopUpBase {
    COMPONENT(PopShoppingMallGradeDetailGuide, PopUpBase)
public:
    enum class TabType : uint8_t { None, Benefit, Condition };

    static Ref<PopShoppingMallGradeDetailGuide> CreatePopup() {
        return CreateFrom<PopShoppingMallGradeDetailGuide>("Popup/Store/PopShoppingMallGradeDetailGuide");
    }
    void Open(ShoppingMallGrade gradeType);

private:
    void SelectTab(TabType subTab);
    void InitializeSeasons();
    void UpdateUI();
    void Step(int direction);
    void OnClickLeft() { Step(-1); }
    void OnClickRight() { Step(1); }
    void OnClickPeriodDropdown(int dropdownIndex);
    void OnClickGuide();

    Ref<ShoppingMallGradeCardUI> _gradeCard;
    Ref<CommonDropDown> _periodDropdown;
    Ref<SceneObject> _leftBtn, _rightBtn;
    Ref<ShoppingMallGradeTextList> _scrollController;
    Ref<SceneObject> _emptyObject; // the first grade needs nothing

    TabType _curSelectTab{};
    ShoppingMallGrade _openGrade{}, _curGradeType{};
    std::vector<TableRow<ShoppingMallGradeScheduleCSVData>> _seasons; // the running one and the next one
    int _season = 0;                                                  // of them
};
DESCRIBED_ENUM(PopShoppingMallGradeDetailGuide::TabType)
