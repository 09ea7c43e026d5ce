#pragma once

#include "client/avatar/wardrobe/outfits/MyCoordiCostumeScrollController.h"

class BaseItemSlotUI;
class PopMyCoordi;

// A costume that can be put into a saved outfit.
class MyCoordiCostumeItemUI : public TableViewCell<MyCoordiCostumeItemInfo> {
    COMPONENT(MyCoordiCostumeItemUI, TableViewCell<MyCoordiCostumeItemInfo>)
public:
    void UpdateContent(const MyCoordiCostumeItemInfo& item) override;

private:
    PopMyCoordi& Popup() const;
    void OnSelect();
    void OnMyBagDecoSlot();

    Ref<BaseItemSlotUI> _baseItemSlotUI;
    MyCoordiCostumeItemInfo _curCostumeInfo;
};
