/*
 * Declares the popup for combining pieces. It keeps the item and its table row, while the amounts
 * are read from the bag whenever they are needed.
 */
#pragma once

#include "client/data/tables/CostumeTables.h"
#include "client/player/FollowsPlayer.h"
#include "client/ui/PopUpBase.h"

class BaseItemSlotUI;
class Button;
class CountChooser;
class Image;
class OwnObtainItemInfo;
class TextLabel;

// Makes decorations of pieces. The servers choose which.
class PopCostumeDecoPiece : public FollowsPlayer<PopUpBase> {
    COMPONENT(PopCostumeDecoPiece, FollowsPlayer<PopUpBase>)
public:
    static Ref<PopCostumeDecoPiece> CreatePopup() {
        return CreateFrom<PopCostumeDecoPiece>("Popup/CostumeDecoPiece/PopCostumeDecoPiece");
    }
    void Open(const Shared<OwnObtainItemInfo>& ownItemInfo); // closes at once when these are no pieces

protected:
    void OnPlayerChanged(const PlayerChanges& news) override;

private:
    int TotalOwnQty() const;
    // How many decorations can be made of the pieces now owned; needs the table row.
    int MaxCount() const;
    void UpdateUI();
    // Renews what depends on the count, both when the player changes it and at the end of a
    // refresh.
    void UpdateCustomValue();
    void OnLimit(); // says why there can't be more
    void OnClickConfirm();
    Task<> Combine();
    Task<> PlayArrow();

    Ref<BaseItemSlotUI> _sourceSlot, _resultSlot;
    Ref<Image> _arrowImage, _needThumbImage;
    Ref<TextLabel> _needCountText;
    Ref<CountChooser> _count;
    Ref<Button> _combineBtn;
    Shared<Sprite> _arrowOffSprite;
    std::vector<Shared<Sprite>> _animationSprites;
    float _animationFrameRate = 0.2f; // seconds for each

    // Kept for the request, which names this item.
    Shared<OwnObtainItemInfo> _curOwnItemInfo;
    TableRow<ItemCostumeDecoPieceCSVData> _pieces;
    // The first is the endless arrow animation, the second the request on its way, which holds
    // back another.
    TaskHandle _arrow, _combining;
};
