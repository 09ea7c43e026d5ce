#pragma once

#include "client/data/tables/CostumeTables.h"
#include "client/net/IPacketCallbackBase.h"
#include "client/ui/PopUpBase.h"

class BaseItemSlotUI;
class Button;
class Image;
class InputField;
class OwnObtainItemInfo;
class TextLabel;

// Makes decorations of pieces. The servers choose which.
class PopCostumeDecoPiece : public PopUpBase, public IPacketCallbackBase {
    COMPONENT(PopCostumeDecoPiece, PopUpBase)
    PACKET_CALLBACK(INVENTORY_MINOR::CostumeDecoPieceCombine)
public:
    static Ref<PopCostumeDecoPiece> CreatePopup() {
        return CreateFrom<PopCostumeDecoPiece>("Popup/CostumeDecoPiece/PopCostumeDecoPiece");
    }
    void Open(const Shared<OwnObtainItemInfo>& ownItemInfo); // closes at once when these are no pieces
    void PacketResultCallback(PacketHeader header, int result) override;

    static constexpr int MostAtOnce = 999;

private:
    int TotalOwnQty() const;
    int MinCount() const { return TotalOwnQty() >= _pieces->NeedNum ? 1 : 0; }
    int MaxCount() const { return std::min(TotalOwnQty() / _pieces->NeedNum, MostAtOnce); }
    bool IsValidAction(bool useAlterMsg) const;

    void UpdateUI();
    void SetCount(int count);
    void ChangeCount(int count); // by a button, which says why it can't
    void OnClickMinus() { ChangeCount(std::max(MinCount(), _customValue - 1)); }
    void OnClickPlus();
    void OnClickMin() { ChangeCount(MinCount()); }
    void OnClickMax() { ChangeCount(MaxCount()); }
    void OnInputFieldEnd_CustomValue(const std::string& value);
    void OnClickConfirm();
    Task<> PlayArrow();

    Ref<BaseItemSlotUI> _sourceSlot, _resultSlot;
    Ref<Image> _arrowImage, _needThumbImage;
    Ref<TextLabel> _needCountText;
    Ref<InputField> _countInputField;
    Ref<Button> _combineBtn;
    Shared<Sprite> _arrowOffSprite;
    std::vector<Shared<Sprite>> _animationSprites;
    float _animationFrameRate = 0.2f; // seconds for each

    Shared<OwnObtainItemInfo> _curOwnItemInfo;
    TableRow<ItemCostumeDecoPieceCSVData> _pieces;
    int _customValue = 1; // decorations to make
    TaskHandle _arrow;
};
