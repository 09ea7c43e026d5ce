#pragma once

#include "client/avatar/wardrobe/outfits/MyCoordiCostumeScrollController.h"

class BaseItemSlotUI;
class CostumeOfferUI;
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
    void OnClickBuy();

    Ref<BaseItemSlotUI> _baseItemSlotUI;
    Ref<CostumeOfferUI> _offer; // with the button: of what the mall sells and he doesn't own
    Ref<SceneObject> _buyBtnObject;
    MyCoordiCostumeItemInfo _curCostumeInfo;
};
