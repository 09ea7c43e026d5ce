/*
 * Fills the card of one grade and dims it by its distance from the selected one. UpdateContent
 * stores the grade, which the other methods read; SelectContent then sets scale, shade and button.
 * A click goes to the scroll controller, which selects the grade and centres its card.
 */
#include "client/player/grade/StarGradeScrollItem.h"

#include "client/app/language/LanguageUtility.h"
#include "client/player/grade/DancerGradeUtility.h"
#include "client/player/grade/PopStarGrade.h"
#include "client/player/grade/StarGradeRewardScrollController.h"
#include "engine/render/Sprite.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"
#include "protocol/Models.h"

DESCRIBE(StarGradeScrollItem, _card, _slotImage, _slotCenterImage, _slotFrameImage, _gradeImage, _thumbImage, _overlay,
         _centerEffect, _selectButton, _nameText, _levelText, _promotionText, _rewardTitle, _rewardScrollController,
         OnClickSelect)

using LanguageUtility::GetDescriptionFormat;

void StarGradeScrollItem::UpdateContent(const StarGradeInfo& grade) {
    _grade = grade;
    const DancerGradeMasterCSVData& row = *grade.CurGradeTableData;
    ShowResources();
    DancerGradeUtility::SetSpriteDancerGrade(_gradeImage, row.Grade);
    _thumbImage->SetSprite(DancerGradeUtility::GetSpriteDancerGradeSlotThumb(row.Grade));
    _nameText->SetText(row.DancerGradeName());
    // The condition for reaching a grade stands in the row before it: if that has ConditionLevel
    // 10, this card shows 10. The first grade has no such row and shows 1. The promotion text
    // below follows the same rule.
    _levelText->SetText(
        GetDescriptionFormat("stargrade_level", grade.IsFirstGrade() ? 1 : grade.PreGradeTableData->ConditionLevel));
    _promotionText->GetObject().SetActive(!grade.IsFirstGrade() && grade.PreGradeTableData->HasPromotion());
    _promotionText->SetText(GetDescriptionFormat("stargrade_promotion", row.DancerGradeName()));
    const std::vector<Messages::GiftItemInfo> rewards = DancerGradeUtility::GetDancerGradeRewardInfo(row.Grade);
    _rewardTitle->SetActive(!rewards.empty());
    _rewardScrollController->LoadItems(ObtainItemInfo::ListOf(rewards));
    _rewardScrollController->ResetScrollPosition();
}

void StarGradeScrollItem::ShowResources() {
    const PopStarGrade::ResourceInfo* resources =
        GetComponentInParent<PopStarGrade>()->GetResourceInfo(_grade.CurGradeTableData->PopupResourceGroupType);
    // Set before the early return, so that a group without resources doesn't keep the effect of
    // the grade shown before. SelectContent reads it.
    _hasCenterEffect = resources && resources->IsActiveCenterEffect;
    if (!resources) return;
    _slotImage->SetSprite(resources->SlotSprite);
    _slotCenterImage->SetSprite(resources->SlotCenterSprite);
    _slotFrameImage->SetSprite(resources->SlotFrameSprite);
    _slotFrameImage->GetObject().SetActive(resources->SlotFrameSprite != nullptr);
}

void StarGradeScrollItem::SelectContent(const StarGradeInfo& selected) {
    constexpr float OtherScale = 0.82f, NeighbourShade = 0.5f, FarShade = 0.8f;
    bool isSelected = selected == _grade;
    _card->GetTransform().SetLocalScale(isSelected ? Vector3(1, 1, 1) : Vector3(OtherScale, OtherScale, 1));
    _overlay->GetObject().SetActive(!isSelected);
    _overlay->SetAlpha(IsNeighbourOf(selected) ? NeighbourShade : FarShade);
    _selectButton->SetActive(!isSelected);
    _centerEffect->SetActive(isSelected && _hasCenterEffect);
}

// With B selected among A, B, C, card A matches the first test and card C the second.
bool StarGradeScrollItem::IsNeighbourOf(const StarGradeInfo& selected) const {
    return _grade.CurGradeTableData == selected.PreGradeTableData ||
           _grade.PreGradeTableData == selected.CurGradeTableData;
}

void StarGradeScrollItem::OnClickSelect() { GetComponentInParent<StarGradeScrollController>()->SelectGrade(_grade); }
