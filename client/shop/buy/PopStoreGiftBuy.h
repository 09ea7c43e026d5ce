#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/StoreTables.h"
#include "client/net/IPacketCallbackBase.h"
#include "client/ui/PopUpBase.h"

class BaseItemSlotUI;
class Button;
class Image;
class TextLabel;
class UserProfileUI;

// A present of the gift shop, and who shall get it. The shop doesn't sell them yet: its button leads nowhere.
class PopStoreGiftBuy : public PopUpBase, public IPacketCallbackBase {
    COMPONENT(PopStoreGiftBuy, PopUpBase)
    PACKET_CALLBACK(PURCHASE_MINOR::PurchaseShopProduct)
public:
    static Ref<PopStoreGiftBuy> CreatePopup() { return CreateFrom<PopStoreGiftBuy>("Popup/Store/PopStoreGiftBuy"); }
    void Open(int giftStoreIndex); // the row of the shop

    void PacketResultCallback(PacketHeader header, int result) override;

private:
    void UpdateUI();
    void UpdateBtn();
    void OnClickTargetSelector();
    void OnTargetSelect(const std::vector<Messages::UserSimple>& userInfos);
    void OnClickBuy() {}

    Ref<BaseItemSlotUI> _baseItemSlotUI;
    Ref<Image> _priceIconImage;
    Ref<TextLabel> _priceText, _targetSelectBtnText;
    Ref<SceneObject> _emptyTargetGroup;
    Ref<SceneObject> _simbolGroup; // for several people
    Ref<TextLabel> _simbolText;
    Ref<SceneObject> _userProfileGroup; // for one
    Ref<UserProfileUI> _userProflieUI;
    Ref<Image> _userDancerGradeImage;
    Ref<TextLabel> _userNicknameText;
    Ref<Button> _buyBtn;

    TableRow<StoreGiftCSVData> _curProductTableData;
    std::vector<Messages::UserSimple> _selectUserList;
};
