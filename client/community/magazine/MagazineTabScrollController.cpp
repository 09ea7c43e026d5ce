/*
 * Draws the tabs of the magazine, one for each page type, and reports a touched tab to
 * PopMagazine. UpdateContent has to run first, because SelectContent and OnClickSelect go by the
 * type that it stores.
 */
#include "client/community/magazine/MagazineTabScrollController.h"

#include "client/community/magazine/MagazineNetData.h"
#include "client/community/magazine/PopMagazine.h"
#include "client/storage/packages/ResourceLoad.h"
#include "engine/core/Format.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(MagazineTabScrollController)
DESCRIBE(MagazineTabScrollItem, _selectObject, _tabSelectBtn, _tabImage, _tabNameText, OnClickSelect)

// The pictures are numbered in an order of their own.
static int NumberOfPicture(MagazineType magazine) {
    switch (magazine) {
    case MagazineType::AllBuyCostume: return 1;
    case MagazineType::PlayRidUvev: return 2;
    case MagazineType::ClearShowDancer: return 3;
    case MagazineType::UseRuby: return 4;
    case MagazineType::UseDen: return 5;
    case MagazineType::UseCondition: return 6;
    case MagazineType::AddStarCoin: return 7;
    case MagazineType::AddFamPoint: return 8;
    case MagazineType::AddCouplePoint: return 9;
    case MagazineType::ClearShowPuzzle: return 10;
    // A type without a picture of its own leads to the name ending in 00.
    default: return 0;
    }
}

void MagazineTabScrollItem::UpdateContent(MagazineType item) {
    _curItem = item;
    _tabNameText->SetText(MagazineNetData::GetLanguage_TabName(item));
    // The number is padded to two digits: UseRuby gives magazine_btn_04 and ClearShowPuzzle
    // magazine_btn_10.
    _tabImage->SetSprite(
        ResourceLoad::Load<Sprite>(Format("Popup/Magazine/Tab/magazine_btn_{0:00}", NumberOfPicture(item))));
}

void MagazineTabScrollItem::SelectContent(MagazineType magazine) {
    // The chosen tab can't be pressed, so its page isn't opened a second time.
    _tabSelectBtn->SetInteractable(magazine != _curItem);
    _selectObject->SetActive(magazine == _curItem);
}

// The item must lie below a PopMagazine, as the result is used unchecked.
void MagazineTabScrollItem::OnClickSelect() { GetComponentInParent<PopMagazine>()->OnSelectTab(_curItem); }
