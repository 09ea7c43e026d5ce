#include "client/items/slots/ObtainItemListUI.h"

DESCRIBE(ObtainItemListUI, _baseSlot)

void ObtainItemListUI::SetItemList(const std::vector<ObtainItemInfo>& rewards, bool useOptionIconBtn) {
    _baseSlot->GetObject().SetActive(false);
    while (_slots.size() < rewards.size()) _slots.push_back(Instantiate(_baseSlot, _baseSlot->GetObject().Parent()));
    for (size_t i = 0; i < _slots.size(); ++i) {
        _slots[i]->GetObject().SetActive(i < rewards.size());
        if (i < rewards.size()) _slots[i]->SetItemData(rewards[i], useOptionIconBtn);
    }
}
