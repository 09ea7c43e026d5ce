/*
 * Draws picture and name for a grade passed in by the caller. The grade is raised to Welcome
 * before either is chosen, so both always belong to the same grade and a missing one can't select
 * outside the known cards.
 */
#include "client/mall/grade/ShoppingMallGradeCardUI.h"

#include "client/mall/ShoppingMallGradeUtility.h"
#include "engine/render/Sprite.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(ShoppingMallGradeCardUI, _cardSprites, _cardImage, _gradeText)

void ShoppingMallGradeCardUI::Show(ShoppingMallGradeType grade) {
    grade = std::max(grade, ShoppingMallGradeType::Welcome);
    _cardImage->SetSprite(ShoppingMallGradeUtility::SelectShoppingMallGradeSprite(_cardSprites, grade));
    _gradeText->SetText(ShoppingMallGradeUtility::GetGradeLanguage(grade, /*kr=*/false));
}
