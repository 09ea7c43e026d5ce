#include "client/avatar/wardrobe/decorations/PopCostumeDecoPiece.h"

#include "client/app/language/LanguageUtility.h"
#include "client/base/ParseUtility.h"
#include "client/items/InventoryPacket.h"
#include "client/items/ObtainTableUtility.h"
#include "client/items/OwnObtainItemInfo.h"
#include "client/items/UserInventory.h"
#include "client/items/slots/BaseItemSlotUI.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/core/Format.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PopCostumeDecoPiece, _sourceSlot, _resultSlot, _arrowImage, _needThumbImage, _needCountText, _countInputField,
         _combineBtn, _arrowOffSprite, _animationSprites, _animationFrameRate, OnClickMinus, OnClickPlus, OnClickMin,
         OnClickMax, OnInputFieldEnd_CustomValue, OnClickConfirm)

using LanguageUtility::GetDescription;
using LanguageUtility::GetDescriptionFormat;

void PopCostumeDecoPiece::Open(const Shared<OwnObtainItemInfo>& ownItemInfo) {
    OpenPop();
    if (ownItemInfo) _pieces = ownItemInfo->BaseTableData.As<ItemCostumeDecoPieceCSVData>();
    if (!_pieces || _pieces->NeedNum < 1) return ClosePop();
    _curOwnItemInfo = ownItemInfo;
    _customValue = MaxCount();
    UpdateUI();
}

int PopCostumeDecoPiece::TotalOwnQty() const {
    return static_cast<int>(NetDataManager::PlayerData().ItemInventoryInfo().GetItemTotalQty(_pieces));
}

bool PopCostumeDecoPiece::IsValidAction(bool useAlterMsg) const {
    if (TotalOwnQty() >= _pieces->NeedNum) return _customValue > 0;
    if (useAlterMsg)
        SnackMessageUtility::SetSnackMessage(
            GetDescriptionFormat("pop_Costume_Deco_Piece_Composite_notice", _pieces->NeedNum));
    return false;
}

void PopCostumeDecoPiece::UpdateUI() {
    _sourceSlot->SetItemData(_pieces, /*useOptionIconBtn=*/true);
    _resultSlot->SetItemData_Custom(ObtainTableUtility::GetSprite_SlotBgMini(_pieces),
                                    ObtainTableUtility::GetSprite_ObtainItemThumb(_pieces, _pieces->Thumb_Random));
    _needThumbImage->SetSprite(ObtainTableUtility::GetSprite_ObtainItemThumb(_pieces));
    SetCount(_customValue);
    _arrow.Stop();
    _arrowImage->SetSprite(_arrowOffSprite);
    if (IsValidAction(/*useAlterMsg=*/false)) _arrow = StartTask(PlayArrow());
}

Task<> PopCostumeDecoPiece::PlayArrow() {
    for (size_t frame = 0; !_animationSprites.empty(); ++frame) {
        _arrowImage->SetSprite(_animationSprites[frame % _animationSprites.size()]);
        co_await Wait::RealSeconds(_animationFrameRate);
    }
}

void PopCostumeDecoPiece::SetCount(int count) {
    _customValue = std::clamp(count, MinCount(), MaxCount());
    int used = _customValue * _pieces->NeedNum;
    _sourceSlot->SetObtainQtyText(_pieces->QtyViewType, TotalOwnQty() - used, /*periodMin=*/0, /*isInfinity=*/true);
    _resultSlot->SetObtainQtyText_Custom(Format("{0:n0}", _customValue));
    _needCountText->SetText(Format("{0:n0}", used));
    _countInputField->SetTextWithoutNotify(std::to_string(_customValue));
    _combineBtn->SetInteractable(IsValidAction(/*useAlterMsg=*/false));
}

void PopCostumeDecoPiece::ChangeCount(int count) {
    if (IsValidAction(/*useAlterMsg=*/true)) SetCount(count);
}

void PopCostumeDecoPiece::OnClickPlus() {
    if (!IsValidAction(/*useAlterMsg=*/true)) return;
    if (_customValue == MostAtOnce)
        return SnackMessageUtility::SetSnackMessage(GetDescription("pop_Costume_Deco_Piece_Max_Composite_notice"));
    SetCount(_customValue + 1);
}

void PopCostumeDecoPiece::OnInputFieldEnd_CustomValue(const std::string& value) {
    SetCount(ParsingExtensions::Parse<int>(value, MinCount()));
}

void PopCostumeDecoPiece::OnClickConfirm() {
    PacketManager::GetPacketProc<InventoryPacket>().RequestCostumeDecoPieceCombine(*_curOwnItemInfo, _customValue);
}

void PopCostumeDecoPiece::PacketResultCallback(PacketHeader, int result) {
    if (Succeeded(result)) UpdateUI();
}
