/*
 * Fills the grid cells of the bag and reports a tapped one to the PopMyBag above. A cell doesn't
 * mark itself: the popup records the choice first and sends it back through SelectContent.
 */
#include "client/items/bag/MyBag_ItemScrollController.h"

#include "client/items/bag/PopMyBag.h"
#include "client/items/slots/ItemSlotUI_MyBag_Mini.h"

DESCRIBE(MyBag_ItemScrollController)
DESCRIBE(MyBag_ItemScrollItem)
DESCRIBE(MyBag_ItemScrollItemUI, _myBagItemSlotUI)

void MyBag_ItemScrollItemUI::UpdateContent(const Shared<OwnObtainItemInfo>& item) {
    _curItemInfo = item;
    _myBagItemSlotUI->SetItemData_Own(item);
    _myBagItemSlotUI->Slot().SetEventCallback_SlotSelect({this, [this](const auto&) { OnSelect(); }});
}

void MyBag_ItemScrollItemUI::SelectContent(const Shared<OwnObtainItemInfo>& selected) {
    // Set for a match and a mismatch alike, so the mark also leaves the cell chosen before.
    _myBagItemSlotUI->Slot().SetActiveSelectIcon(selected == _curItemInfo);
}

void MyBag_ItemScrollItemUI::OnSelect() { GetComponentInParent<PopMyBag>()->SelectItem(_curItemInfo); }
