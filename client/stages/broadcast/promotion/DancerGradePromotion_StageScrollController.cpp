/*
 * Lists the stages of the selected grade and draws each by its state. The controller holds the
 * grade, and its cells fetch it from there when they are filled. UpdateUI derives the whole look
 * of a cell from the promotion data, and runs again on a refresh and when a countdown ends. A
 * press either explains why the stage is locked or opens its popup.
 */
#include "client/stages/broadcast/promotion/DancerGradePromotion_StageScrollController.h"

#include "client/app/language/LanguageUtility.h"
#include "client/net/NetDataManager.h"
#include "client/rhythm/GameModeResourceUtility.h"
#include "client/stages/broadcast/promotion/DancerGradePromotionNetData.h"
#include "client/stages/broadcast/promotion/DancerGradePromotionUtility.h"
#include "client/stages/broadcast/promotion/PopDancerGradePromotionStage.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/widgets/Countdown.h"
#include "engine/render/Sprite.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

using LanguageUtility::GetDescription;

DESCRIBE(DancerGradePromotion_StageScrollController, _clearObject)
DESCRIBE(DancerGradePromotion_StageScrollItem, _gameModeTextBg, _gameModeImage, _gameModeTextBgOnSprite,
         _gameModeTextBgOffSprite, _gameModeText, _musicTitleText, _bpmText, _gameModeTextOnColor,
         _gameModeTextOffColor, _musicTextOnColor, _musicTextOffColor, _timerGroup, _timeText, _ticketGroup,
         _clearObject, _lockObject, _selectBtn, OnClickSelect)

static const DancerGradePromotionNetData& Promotion() { return NetDataManager::DancerGradePromotionNetData(); }

void DancerGradePromotion_StageScrollController::LoadData(int dancerGrade) {
    // Set before the cells are loaded, because they read it through DancerGrade() when they are
    // filled.
    _curDancerGrade = dancerGrade;
    TableViewController::LoadData(DancerGradePromotionUtility::GetPromotionStageList(dancerGrade));
    ResetScrollPosition();
}

void DancerGradePromotion_StageScrollItem::UpdateContent(const TableRow<DancerGradePromotionStageCSVData>& stage) {
    _stageTableData = stage;
    // The row alone doesn't tell the player's state, so the cell also needs the grade for which it
    // is shown.
    _curDancerGrade = GetComponentInParent<DancerGradePromotion_StageScrollController>()->DancerGrade();
    UpdateUI();
}

void DancerGradePromotion_StageScrollItem::UpdateUI() {
    const int stage = _stageTableData->Index;
    const bool isPassed = Promotion().IsClearPromotion(_curDancerGrade);
    const bool isClear = Promotion().IsClearPromotionStage(_curDancerGrade, stage);
    const bool isOpen = Promotion().IsOpenPromotionStage(_curDancerGrade, stage);
    // In an open promotion, a stage not yet cleared is next, whether opened or not. Without a
    // running time it shows the ticket; with one, isOpen is true too and the timer takes the
    // ticket's place.
    const bool isNext = Promotion().IsOpenPromotion(_curDancerGrade) && !isClear;
    // A locked stage can still be pressed, so that OnClickSelect can tell why it doesn't start.
    _selectBtn->SetInteractable(!isClear);
    // For a passed grade the controller shows one mark over the whole list, so the single marks
    // are left out.
    _clearObject->SetActive(isClear && !isPassed);
    _lockObject->SetActive(!isPassed && !Promotion().IsOpenPromotion(_curDancerGrade));
    _ticketGroup->SetActive(isNext && !isOpen);
    // The background lights up only while the stage is open, but the text colours follow isNext. A
    // stage that waits for a ticket thus has lit text on an unlit background.
    _gameModeTextBg->SetSprite(isOpen ? _gameModeTextBgOnSprite : _gameModeTextBgOffSprite);
    UpdateUI_Mode(isNext);
    UpdateUI_Music(isNext);
    UpdateUI_StageTimer(isOpen);
}

void DancerGradePromotion_StageScrollItem::UpdateUI_Mode(bool isNext) {
    using namespace GameModeResourceUtility;
    const GameCategory category = _stageTableData->GameCategory;
    _gameModeText->SetText(GetGameCategoryName(category));
    _gameModeText->SetColor(isNext ? _gameModeTextOnColor : _gameModeTextOffColor);
    _gameModeImage->SetSprite(isNext ? GetGameCategoryDefaultIcon(category) : GetGameCategoryOffIcon(category));
}

void DancerGradePromotion_StageScrollItem::UpdateUI_Music(bool isNext) {
    _musicTitleText->SetText(DancerGradePromotionUtility::GetMusicTitle(*_stageTableData));
    _bpmText->SetText(DancerGradePromotionUtility::GetMusicTempo(*_stageTableData));
    for (const Ref<TextLabel>& text : {_musicTitleText, _bpmText})
        text->SetColor(isNext ? _musicTextOnColor : _musicTextOffColor);
}

void DancerGradePromotion_StageScrollItem::UpdateUI_StageTimer(bool isOpen) {
    _timerGroup->SetActive(isOpen);
    if (!isOpen) return;
    // The pointer can't be null here: isOpen came from IsOpenPromotionStage, which has found this
    // stage in the list. At the end of the time UpdateUI reads the state anew and redraws the
    // whole cell.
    Countdown::Show(*_timeText, {.end = Promotion().GetPromotionStage(_stageTableData->Index)->ExpireTime,
                                 .keys = {"dancergrade_promotion_period1", "dancergrade_promotion_period2",
                                          "dancergrade_promotion_period3"},
                                 .endKey = "dancergrade_promotion_period4",
                                 .onEnd = {this, &DancerGradePromotion_StageScrollItem::UpdateUI}});
}

void DancerGradePromotion_StageScrollItem::OnClickSelect() {
    const int stage = _stageTableData->Index;
    // Asked again at the press, because the promotion data may have changed since the cell was
    // drawn.
    if (Promotion().IsClearPromotionStage(_curDancerGrade, stage)) return;
    // This covers grades above the player's own, and his own while no promotion is open; passed
    // grades have already returned above.
    if (!Promotion().IsOpenPromotion(_curDancerGrade))
        return MessageBoxUtility::MessageBoxConfirm(GetDescription("dancerdancer_promotionstage_start_error_3"));
    // A stage without a ticket gets this far as well, so the popup has to deal with both opened
    // and unopened stages.
    if (auto popup = PopDancerGradePromotionStage::CreatePopup()) popup->Open(_curDancerGrade, stage);
}
