/*
 * Shows one slot and passes its clicks to the popup by number. The entry holds just the number and
 * the selection, so UpdateContent looks up the outfit itself and shows what is saved at that
 * moment.
 */
#include "client/avatar/wardrobe/outfits/MyCoordiScrollItem.h"

#include "client/avatar/wardrobe/MyCoordiNetData.h"
#include "client/avatar/wardrobe/outfits/PopMyCoordi.h"
#include "client/net/NetDataManager.h"
#include "engine/ui/Button.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(MyCoordiScrollItem, _emptySlotGroup, _registSlotGroup, _selectBgObject, _titleText, _msgText, _registBtn,
         OnClickSelect, OnClickRegist, OnClickDelete)

PopMyCoordi& MyCoordiScrollItem::Popup() const { return *GetComponentInParent<PopMyCoordi>(); }

void MyCoordiScrollItem::UpdateContent(const MyCoordiSlotInfo& slot) {
    _curSlotInfo = slot;
    const MyCoordiInfo* saved = NetDataManager::MyCoordiNetData().GetMyCoordiInfo(slot.slotIndex);
    // A free slot shows the name and memo that an outfit saved there would get.
    MyCoordiInfo shown = saved ? *saved : PopMyCoordi::DefaultOutfit(slot.slotIndex);
    _titleText->SetText(shown.titleMsg);
    _msgText->SetText(shown.contentsMsg);
    _emptySlotGroup->SetActive(!saved);
    _registSlotGroup->SetActive(saved);
    _selectBgObject->SetActive(slot.isSelect);
    // An outfit without parts can't be saved. The popup's avatar decides this, so the cells need
    // an update when it changes.
    _registBtn->SetInteractable(Popup().IsDressed());
}

void MyCoordiScrollItem::OnClickSelect() { Popup().OnSelectCoordiSlot(_curSlotInfo.slotIndex); }
void MyCoordiScrollItem::OnClickRegist() { Popup().OnRegistCoordiSlot(_curSlotInfo.slotIndex); }
void MyCoordiScrollItem::OnClickDelete() { Popup().OnDeleteCoordiSlot(_curSlotInfo.slotIndex); }
