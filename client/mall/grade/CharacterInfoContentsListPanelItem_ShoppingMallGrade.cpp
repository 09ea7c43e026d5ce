/*
 * Shows the shopping grade of the user in _curUserInfo as a card and opens the grade guide at that
 * same grade. Both go through Grade(), so card and guide can't disagree, while the effect depends
 * on the grade held in the local player's own mall data.
 */
#include "client/mall/grade/CharacterInfoContentsListPanelItem_ShoppingMallGrade.h"

#include "client/mall/ShoppingMallInfoNetData.h"
#include "client/mall/grade/PopShoppingMallGradeDetailGuide.h"
#include "client/mall/grade/ShoppingMallGradeCardUI.h"
#include "client/net/NetDataManager.h"

DESCRIBE(CharacterInfoContentsListPanelItem_ShoppingMallGrade, _gradeCard, _gradeEffectGroup)

ShoppingMallGrade CharacterInfoContentsListPanelItem_ShoppingMallGrade::Grade() const {
    // Values below Welcome are raised to it, so a user without a grade gets the first card.
    return std::max(static_cast<ShoppingMallGrade>(_curUserInfo.ShoppingMallGrade), ShoppingMallGrade::Welcome);
}

void CharacterInfoContentsListPanelItem_ShoppingMallGrade::SetData() {
    _gradeCard->Show(Grade());
    _gradeEffectGroup->SetActive(NetDataManager::ShoppingMallInfoNetData().CurShoppingMallGrade ==
                                 ShoppingMallGradeType::Black);
}

void CharacterInfoContentsListPanelItem_ShoppingMallGrade::OnSearchMore() {
    if (auto popup = PopShoppingMallGradeDetailGuide::CreatePopup()) popup->Open(Grade());
}
