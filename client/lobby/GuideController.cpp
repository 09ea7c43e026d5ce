/*
 * Fills and shows the one help popup, and empties it again. Show finds the text by the type's name
 * and switches the canvas on once texts and picture are set; Close takes them back.
 */
#include "client/lobby/GuideController.h"

#include "client/app/screen/SortingLayerController.h"
#include "client/data/CSVDataManager.h"
#include "client/tutorial/TutorialUtility.h"
#include "client/ui/widgets/CommonText.h"
#include "engine/render/Sprite.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"

DESCRIBE(GuideController, _canvas, _guideScrollRect, _titleText, _descriptionText, _lunaImage, OnClickClosePopup)

void GuideController::Show(GuideType guideType) {
    if (guideType == GuideType::None) return;
    AddPopUpIInterface();
    _titleText->SetText("");
    // The table's key is the enumerator's own spelling, such as fam_guide_btn, so renaming one
    // loses its text.
    TableRow<GuideCSVData> guide = CSVDataManager::GUIDE.Find(EnumName(guideType));
    if (!guide) return;
    _titleText->SetText(guide->ContentName());
    _descriptionText->SetText(guide->Description());
    ShowLuna(TutorialUtility::GetSprite_Luna());
    _canvas->SetActive(true);
    if (Ref<SortingLayerController> layer = _canvas->GetComponent<SortingLayerController>()) layer->SetLayer();
}

void GuideController::Close() {
    _titleText->SetText("");
    _descriptionText->SetText("");
    // So the next guide doesn't open where this one was scrolled to.
    _guideScrollRect->SetVerticalNormalizedPosition(1);
    _canvas->SetActive(false);
    ShowLuna(nullptr);
    RemovePopUpIInterface();
}

// Her picture is only held while she is there.
void GuideController::ShowLuna(Shared<Sprite> picture) {
    // Tested before the move below, after which picture can't be relied on.
    _lunaImage->GetObject().SetActive(picture != nullptr);
    _lunaImage->SetSprite(std::move(picture));
}
