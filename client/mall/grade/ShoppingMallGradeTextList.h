/*
 * Declares a scrolling list of plain strings and the cell that displays one of them. Callers
 * choose between benefits and conditions; the private Show is the common last step, and
 * UpdateContent puts a string into its cell's label.
 */
#pragma once

#include "client/ui/lists/TableViewController.h"

class TextLabel;

// What a shopping grade brings, or what it needs: a line for each.
class ShoppingMallGradeTextList : public TableViewController<std::string> {
    COMPONENT(ShoppingMallGradeTextList, TableViewController<std::string>)
public:
    void LoadBenefits(ShoppingMallGrade grade, int64_t benefitGroupId);
    void LoadConditions(ShoppingMallGrade grade, int64_t conditionGroupId);

private:
    void Show(std::vector<std::string> texts);
};

class ShoppingMallGradeTextItem : public TableViewCell<std::string> {
    COMPONENT(ShoppingMallGradeTextItem, TableViewCell<std::string>)
public:
    void UpdateContent(const std::string& text) override;

private:
    Ref<TextLabel> _text;
};
