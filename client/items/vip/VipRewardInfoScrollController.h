/*
 * Declares the list of a grade's benefits and the cell for one line. Both are built on
 * std::string, a language key, so their type must change together.
 */
#pragma once

#include "client/ui/lists/TableViewController.h"

class CommonText;

// What a VIP grade brings, a line for each.
class VipRewardInfoScrollController : public TableViewController<std::string> {
    COMPONENT(VipRewardInfoScrollController, TableViewController<std::string>)
};

class VipRewardInfoItem : public TableViewCell<std::string> {
    COMPONENT(VipRewardInfoItem, TableViewCell<std::string>)
public:
    void UpdateContent(const std::string& languageKey) override;

private:
    Ref<CommonText> _text;
};
