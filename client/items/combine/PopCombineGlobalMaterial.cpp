/*
 * Lets the player choose how many materials to combine and sends the request. Open settles the
 * material, its recipe and the result in that order, and closes the popup if one of them is
 * missing. UpdateUI then draws everything from these three and the inventory, while UpdateCount
 * redraws only the numbers that hang on the chosen count. New amounts come in through
 * OnPlayerChanged.
 */
#include "client/items/combine/PopCombineGlobalMaterial.h"

#include "client/app/language/LanguageUtility.h"
#include "client/items/InventoryPacket.h"
#include "client/items/InventoryUtility.h"
#include "client/items/MonetaryUtility.h"
#include "client/items/combine/MaterialCombineUtility.h"
#include "client/items/slots/BaseItemSlotUI.h"
#include "client/net/PacketManager.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "client/ui/widgets/CountChooser.h"
#include "engine/core/Format.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"
#include "protocol/Limits.h"

DESCRIBE(PopCombineGlobalMaterial, _selectItemSlotUI, _resultItemSlotUI, _animationObject, _animationOffObject,
         _needItemThumbImage, _needItemThumbImage2, _needItemCountText, _needItemCountText2, _customCount, _confirmBtn,
         UpdateCount, OnLimit, OnClickConfirm)

static void ShowSnack(std::string_view key) {
    SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription(key));
}

void PopCombineGlobalMaterial::Open(const Shared<OwnObtainItemInfo>& ownItemInfo) {
    OpenPop();
    if (!ownItemInfo || ownItemInfo->obtainType != ObtainType::Item_Global_Material) return ClosePop();
    _curOwnItemInfo = ownItemInfo;
    _recipe = MaterialCombineUtility::GetMaterailCombineData(ownItemInfo->itemId);
    if (!_recipe) {
        ShowSnack("pop_Training_Jewel_Max_Grade_notice");
        return ClosePop();
    }
    _resultItem = ObtainTableUtility::GetObtainItemTableData(_recipe->Finish_ObtainType, _recipe->Finish_ObtainId);
    if (!_resultItem) return ClosePop();
    // Begins with the largest possible count; UpdateUI then lifts the lower end to 1 if at least
    // one can be made.
    _customCount->SetRange(0, MaxCount(), MaxCount());
    UpdateUI();
}

int64_t PopCombineGlobalMaterial::TotalOwnQty() const {
    return InventoryUtility::MyInventory().GetItemTotalQty(_curOwnItemInfo->obtainType, _curOwnItemInfo->itemId);
}

int PopCombineGlobalMaterial::MaxCount() const { return MaterialCombineUtility::GetMaxCount(*_recipe, TotalOwnQty()); }

// After each combination there are fewer materials.
void PopCombineGlobalMaterial::OnPlayerChanged(const PlayerChanges& news) {
    // Open fills _resultItem after the material and the recipe, so once it is there UpdateUI can
    // use all three. Earlier news is passed over.
    if (news.Items && _resultItem) UpdateUI();
}

void PopCombineGlobalMaterial::UpdateUI() {
    _selectItemSlotUI->SetItemData(_curOwnItemInfo->BaseTableData, /*useOptionIconBtn=*/true);
    _resultItemSlotUI->SetItemData(_resultItem);
    _needItemThumbImage->SetSprite(ObtainTableUtility::GetSprite_ObtainItemThumb(_curOwnItemInfo->BaseTableData));
    _needItemThumbImage2->SetSprite(MonetaryUtility::GetSprite_ObtainItemThumb(_recipe->MonetaryType));
    _animationObject->SetActive(IsValidAction());
    _animationOffObject->SetActive(!IsValidAction());
    _confirmBtn->SetInteractable(IsValidAction());
    // The range follows the stock: at 5 for each, 17 materials give 1 to 3, and the 2 that are
    // left after making 3 give 0 to 0.
    _customCount->SetRange(IsValidAction() ? 1 : 0, MaxCount(), _customCount->Value());
    UpdateCount();
}

void PopCombineGlobalMaterial::UpdateCount() {
    // The 64-bit count makes the products 64-bit too. With 17 owned, 5 for each and a count of 2,
    // the slots show 7 and 2, and 10 are needed.
    const int64_t count = _customCount->Value(), needed = count * _recipe->Piece_Composite_Num;
    _selectItemSlotUI->SetObtainQtyText_Custom(Format("{0:n0}", std::max<int64_t>(0, TotalOwnQty() - needed)));
    _resultItemSlotUI->SetObtainQtyText_Custom(Format("{0:n0}", count));
    _needItemCountText->SetText(Format("{0:n0}", needed));
    _needItemCountText2->SetText(Format("{0:n0}", count * _recipe->Price));
}

void PopCombineGlobalMaterial::OnLimit() {
    // Tells apart a stock that is too small for even one from a count at the general limit. When
    // the stock ends the range somewhere between, there is no message.
    if (!IsValidAction())
        ShowSnack("pop_Training_Jewel_Composite_notice");
    else if (_customCount->Value() == Limits::ItemsAtOnce)
        ShowSnack("pop_Training_Jewel_Max_Composite_notice");
}

void PopCombineGlobalMaterial::OnClickConfirm() {
    // A click during a running request is dropped, so the same materials aren't sent twice.
    if (!_combining.IsRunning()) _combining = StartTask(Combine());
}

Task<> PopCombineGlobalMaterial::Combine() {
    auto& inventory = PacketManager::GetPacketProc<InventoryPacket>();
    // The result isn't used here, as the popup redraws on the news of changed items.
    co_await inventory.RequestMaterialCombine(*_curOwnItemInfo, _customCount->Value()).Succeeds();
}
