/*
 * Opens the popup, sets its sub title as given, and passes the categories on to the scroll
 * controller, which holds the list.
 */
#include "client/items/obtain/PopObtainProbInfo.h"

#include "client/items/obtain/ObtainProbScrollController.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PopObtainProbInfo, _subTitleText, _scrollController)

void PopObtainProbInfo::Open(const std::string& subTitleText, const std::vector<ObtainProbCategoryInfo>& categories) {
    OpenPop();
    _subTitleText->SetText(subTitleText);
    _scrollController->LoadCategories(categories);
}
