/*
 * Fills an item button with picture, count and mark, and keeps what a click passes on: the item
 * and whether the player has at least one.
 */
#include "client/minigames/showpuzzle/ShowPuzzleUseItem.h"

#include "client/base/CommonUtility.h"
#include "client/items/ObtainTableUtility.h"
#include "client/minigames/showpuzzle/ShowPuzzleItemUtility.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(ShowPuzzleUseItem, _itemIndex, _itemType, _itemImg, _itmeCountText, _itemCheckImg, _itemCheckSprites,
         OnClickUseItem)

void ShowPuzzleUseItem::SetItem(Action<void(int64_t, bool)> onUseItem, bool isChosen) {
    enum Mark { NoneOwned, Owned, Chosen };
    _onUseItem = std::move(onUseItem);
    // The handler is already kept here, so a click still reaches it for an item that the table
    // doesn't know.
    if (!ShowPuzzleItemUtility::GetShowPuzzleItemInfo(_itemIndex)) return;
    _itemImg->SetSprite(
        ObtainTableUtility::GetSprite_ObtainItemThumb(ObtainType::Item_ShowPuzzle_Functional, _itemIndex));
    const int64_t count = ShowPuzzleItemUtility::GetOwnedCount(_itemIndex);
    _isEnough = count > 0;
    const bool waitsForTarget = isChosen && _itemType == ItemShowPuzzleFuncType::ShowPuzzle_Block_Up;
    _itmeCountText->SetText(_isEnough && !waitsForTarget ? CommonUtility::ConvertToSimbolNumber(count) : "");
    // Mark's values are places in the sprite list. A chosen Block_Up item of which three are owned
    // gets sprite 2 and no count. at() throws if the list is too short.
    _itemCheckImg->SetSprite(_itemCheckSprites.at(waitsForTarget ? Chosen : _isEnough ? Owned : NoneOwned));
}
