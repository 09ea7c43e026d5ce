#pragma once

#include "client/ui/lists/TableViewController.h"

class Button;
class DancerGradePromotionUI;
class TextLabel;

// A tab for each grade that has a promotion.
class DancerGradePromotion_DancerGradeScrollController : public TableViewController<int> {
    COMPONENT(DancerGradePromotion_DancerGradeScrollController, TableViewController<int>)
public:
    void LoadData();
    void SelectDancerGrade(int dancerGrade, bool moveCell);
};

// It is called like the grade to which its promotion leads.
class DancerGradePromotion_DancerGradeScrollItem : public TableViewCell<int> {
    COMPONENT(DancerGradePromotion_DancerGradeScrollItem, TableViewCell<int>)
public:
    void UpdateContent(int dancerGrade) override;
    void SelectContent(int dancerGrade) override;

private:
    void OnClickSelect();

    Ref<Button> _tabBtn;
    Ref<SceneObject> _selectObject, _noticeIconObject;
    Ref<TextLabel> _dancerGradeText;
    int _curDancerGrade = 0;
};
