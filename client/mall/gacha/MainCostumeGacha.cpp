/*
 * Runs the hub from which the player reaches the costume machines, the collection book, the
 * dressroom and the box of presents. Opening it shows the panel, sets two marks from the net data
 * and then lets the tutorial check run. The machines, the book and the presents are panels, so the
 * hub closes itself before it opens one of them; the dressroom is a scene of its own. The help
 * buttons all go through one function and differ only in their guide.
 */
#include "client/mall/gacha/MainCostumeGacha.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/lobby/GuideController.h"
#include "client/mall/gacha/CostumeGachaNetData.h"
#include "client/mall/gacha/CostumeGachaSeasonUI.h"
#include "client/mall/gacha/PresentGachaUI.h"
#include "client/mall/gacha/book/CostumeGachaBookUI.h"
#include "client/mall/gacha/book/PopCostumeGachaReOpenList.h"
#include "client/net/NetDataManager.h"
#include "client/tutorial/TutorialUtility.h"
#include "client/ui/messages/MessageBoxUtility.h"

DESCRIBE(MainCostumeGacha, _costumeGachaSeasonUI, _costumeGachaBookUI, _presentGachaUI,
         _seasonCostumeGacha_NewBadgeObject, _costumeGachaBook_NoticeIconObject, OnClickSeason, OnClickBook,
         OnClickCollectionDressroom, OnClickPresent, OnClickSeasonGuide, OnClickBookGuide,
         OnClickCollectionDressroomGuide, OnClickPresentGuide)

void MainCostumeGacha::Open() {
    OpenPanel("back_collection");
    UpdateUI_SeasonCollection();
    UpdateUI_CollectionBook();
    TutorialUtility::CheckTutorialStart(TutorialType::SeasonCostume);
}

// The badge is reckoned when the hub opens, so it follows what the net data knows at that moment.
void MainCostumeGacha::UpdateUI_SeasonCollection() {
    _seasonCostumeGacha_NewBadgeObject->SetActive(NetDataManager::CostumeGachaNetData().CheckBadge_NewCostumeGacha());
}

void MainCostumeGacha::UpdateUI_CollectionBook() {
    _costumeGachaBook_NoticeIconObject->SetActive(
        NetDataManager::CostumeGachaNetData().CheckNotice_CostumeGachaComplete(/*checkCostumeGachaBookView=*/true));
}

// ---- Doors

static void OpenReOpenList() {
    // Without a popup nothing happens, and the hub stays as it was.
    if (auto popup = PopCostumeGachaReOpenList::CreatePopup()) popup->Open();
}

// With no machine in season there is nothing to show, so the hub stays open and a question offers
// the list of machines to reopen. The callback is a free function without an owner, as it needs
// nothing from this panel.
void MainCostumeGacha::OnClickSeason() {
    if (CostumeGachaSeasonUI::SeasonGachaList().empty())
        return MessageBoxUtility::MessageBoxConfirmCancel(LanguageUtility::GetDescription("collection_zero_msg"),
                                                          Action<void()>::WithoutOwner(&OpenReOpenList));
    Close();
    _costumeGachaSeasonUI->Open();
}

void MainCostumeGacha::OnClickBook() {
    Close();
    _costumeGachaBookUI->Open();
}

void MainCostumeGacha::OnClickCollectionDressroom() {
    SceneLoader::SceneLoad(SceneType::CostumeCollectionDressroom, {.useLoadingScene = false});
}

void MainCostumeGacha::OnClickPresent() {
    Close();
    _presentGachaUI->Open();
}

// ---- Help

static void Explain(GuideType guide) { GuideController::Instance()->Show(guide); }
void MainCostumeGacha::OnClickSeasonGuide() { Explain(GuideType::costumegacha_seasoncollection_guide_btn); }
void MainCostumeGacha::OnClickBookGuide() { Explain(GuideType::costumegacha_collectionbook_guide_btn); }
void MainCostumeGacha::OnClickCollectionDressroomGuide() { Explain(GuideType::collection_dressroom_guide_btn); }
void MainCostumeGacha::OnClickPresentGuide() { Explain(GuideType::presentgacha_guide_btn); }
