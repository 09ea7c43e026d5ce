/*
 * Turns a grade and a group id into finished lines of text and hands them to the table view. Both
 * loaders translate first and end in Show, so the cells receive text that is ready to display.
 */
#include "client/mall/grade/ShoppingMallGradeTextList.h"

#include "client/app/language/LanguageUtility.h"
#include "client/mall/ShoppingMallGradeUtility.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(ShoppingMallGradeTextList)
DESCRIBE(ShoppingMallGradeTextItem, _text)

void ShoppingMallGradeTextList::Show(std::vector<std::string> texts) {
    LoadData(std::move(texts));
    // Rows are replaced first, then the list goes back to its start, so a new grade isn't shown
    // half scrolled.
    ResetScrollPosition();
}

void ShoppingMallGradeTextList::LoadBenefits(ShoppingMallGrade grade, int64_t benefitGroupId) {
    std::vector<std::string> texts = ShoppingMallGradeUtility::GetBenefitLanguageKeys(benefitGroupId, grade);
    // The keys are replaced by their translations in place.
    for (std::string& text : texts) text = LanguageUtility::GetDescription(text);
    Show(std::move(texts));
}

void ShoppingMallGradeTextList::LoadConditions(ShoppingMallGrade grade, int64_t conditionGroupId) {
    std::vector<std::string> texts;
    for (const auto& condition : ShoppingMallGradeUtility::GetConditionList(conditionGroupId, grade)) {
        // The enum's number is part of the key: type 2 looks up "ShoppingMallGrade_Condition_2".
        // Renumbering the enum would therefore change the texts.
        const std::string key =
            "ShoppingMallGrade_Condition_" + std::to_string(static_cast<int>(condition->ConditionType));
        texts.push_back(LanguageUtility::GetDescriptionFormat(key, condition->Value));
    }
    Show(std::move(texts));
}

void ShoppingMallGradeTextItem::UpdateContent(const std::string& text) { _text->SetText(text); }
