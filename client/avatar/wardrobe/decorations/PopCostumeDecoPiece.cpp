/*
 * Runs the popup that combines pieces into decorations. Open accepts only an item with a usable
 * piece row and begins with the largest count possible. The chosen count drives the numbers and
 * the button, and confirming sends it to the servers. Nothing is subtracted here for good: when
 * the player's items change, UpdateUI works out the range and the numbers again from the bag.
 */
#include "client/avatar/wardrobe/decorations/PopCostumeDecoPiece.h"

#include "client/app/language/LanguageUtility.h"
#include "client/items/InventoryPacket.h"
#include "client/items/ObtainTableUtility.h"
#include "client/items/OwnObtainItemInfo.h"
#include "client/items/UserInventory.h"
#include "client/items/combine/MaterialCombineUtility.h"
#include "client/items/slots/BaseItemSlotUI.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "client/ui/widgets/CountChooser.h"
#include "engine/core/Format.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"
#include "protocol/Limits.h"

DESCRIBE(PopCostumeDecoPiece, _sourceSlot, _resultSlot, _arrowImage, _needThumbImage, _needCountText, _count,
         _combineBtn, _arrowOffSprite, _animationSprites, _animationFrameRate, UpdateCustomValue, OnLimit,
         OnClickConfirm)

using LanguageUtility::GetDescription;
using LanguageUtility::GetDescriptionFormat;
using SnackMessageUtility::SetSnackMessage;

void PopCostumeDecoPiece::Open(const Shared<OwnObtainItemInfo>& ownItemInfo) {
    OpenPop();
    if (ownItemInfo) _pieces = ownItemInfo->GetTableData<ItemCostumeDecoPieceCSVData>();
    // A need below 1 would make the sums meaningless, so the popup closes before any of them is
    // done.
    if (!_pieces || _pieces->NeedNum < 1) return ClosePop();
    _curOwnItemInfo = ownItemInfo;
    _count->SetRange(0, MaxCount(), MaxCount());
    UpdateUI();
}

int PopCostumeDecoPiece::TotalOwnQty() const {
    // Asked anew each time, so the number is right after a combination too.
    return static_cast<int>(NetDataManager::PlayerData().ItemInventoryInfo().GetItemTotalQty(_pieces));
}

int PopCostumeDecoPiece::MaxCount() const {
    return MaterialCombineUtility::GetMaxCount(_pieces->NeedNum, TotalOwnQty());
}

void PopCostumeDecoPiece::UpdateUI() {
    _sourceSlot->SetItemData(_pieces, /*useOptionIconBtn=*/true);
    _resultSlot->SetItemData_Custom(ObtainTableUtility::GetSprite_SlotBgMini(_pieces),
                                    ObtainTableUtility::GetSprite_ObtainItemThumb(_pieces, _pieces->Thumb_Random));
    _needThumbImage->SetSprite(ObtainTableUtility::GetSprite_ObtainItemThumb(_pieces));
    // The lowest count is 1 when something can be made, and 0 when the pieces don't suffice, so
    // that the range never turns round. The present value is handed on to keep the player's
    // choice.
    _count->SetRange(std::min(1, MaxCount()), MaxCount(), _count->Value());
    UpdateCustomValue();
    // The old animation is stopped first, or two of them would change the same image. It starts
    // again only if something can be made.
    _arrow.Stop();
    _arrowImage->SetSprite(_arrowOffSprite);
    if (MaxCount() > 0) _arrow = StartTask(PlayArrow());
}

Task<> PopCostumeDecoPiece::PlayArrow() {
    // Runs until it is stopped. With three sprites, frame 4 shows sprite 1 again. Without sprites
    // it ends at once, which also avoids a division by zero.
    for (size_t frame = 0; !_animationSprites.empty(); ++frame) {
        _arrowImage->SetSprite(_animationSprites[frame % _animationSprites.size()]);
        co_await Wait::RealSeconds(_animationFrameRate);
    }
}

void PopCostumeDecoPiece::UpdateCustomValue() {
    // With 10 needed, 37 owned and a count of 3, 30 are used and the source slot shows the 7 that
    // would be left.
    const int used = _count->Value() * _pieces->NeedNum;
    _sourceSlot->SetObtainQtyText(_pieces->QtyViewType, TotalOwnQty() - used, /*periodMin=*/0, /*isInfinity=*/true);
    _resultSlot->SetObtainQtyText_Custom(Format("{0:n0}", _count->Value()));
    _needCountText->SetText(Format("{0:n0}", used));
    _combineBtn->SetInteractable(_count->Value() > 0);
}

void PopCostumeDecoPiece::OnLimit() {
    // Too few pieces for even one is told first, then the limit for one request. A stop for
    // another reason gives no message.
    if (TotalOwnQty() < _pieces->NeedNum)
        SetSnackMessage(GetDescriptionFormat("pop_Costume_Deco_Piece_Composite_notice", _pieces->NeedNum));
    else if (_count->Value() == Limits::ItemsAtOnce)
        SetSnackMessage(GetDescription("pop_Costume_Deco_Piece_Max_Composite_notice"));
}

void PopCostumeDecoPiece::OnClickConfirm() {
    // A click while a request is still running is ignored, so the same pieces aren't sent twice.
    if (!_combining.IsRunning()) _combining = StartTask(Combine());
}

Task<> PopCostumeDecoPiece::Combine() {
    auto& inventory = PacketManager::GetPacketProc<InventoryPacket>();
    co_await inventory.RequestCostumeDecoPieceCombine(*_curOwnItemInfo, _count->Value()).Succeeds();
}

// After each combination there are fewer pieces.
void PopCostumeDecoPiece::OnPlayerChanged(const PlayerChanges& news) {
    // The row is missing when Open was given no pieces, and UpdateUI can't do without it.
    if (news.Items && _pieces) UpdateUI();
}
