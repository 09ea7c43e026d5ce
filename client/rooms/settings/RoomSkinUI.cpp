/*
 * Shows one skin and passes a click on it up to the RoomSkinSettingUI above, which answers by
 * calling SetSelectSkinUI on its views.
 */
#include "client/rooms/settings/RoomSkinUI.h"

#include "client/rooms/GameRoomSkinUtility.h"
#include "client/rooms/settings/RoomSkinSettingUI.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(RoomSkinUI, _skinThumbnailImage, _skinNameText, _button, _fixMark, _freeMark, OnClickSkin)

void RoomSkinUI::SetRoomSkinUI(int64_t skinIndex) {
    // Kept even if the skin has no row, in which case the picture, name and marks stay as they
    // were.
    _skinIndex = skinIndex;
    TableRow<ItemGameRoomSkinCSVData> skin = GameRoomSkinUtility::GetGameRoomSkinInfo(skinIndex);
    if (!skin) return;
    _skinThumbnailImage->SetSprite(GameRoomSkinUtility::GetGameRoomSkinBigSprite(skinIndex));
    _skinNameText->SetText(skin->ItemName());
    _fixMark->SetActive(skin->SkinType == ItemGameRoomSkinType::Fix);
    _freeMark->SetActive(skin->SkinType != ItemGameRoomSkinType::Fix);
}

// The chosen skin is the one whose button can't be pressed.
void RoomSkinUI::SetSelectSkinUI(int64_t selectSkinIndex) { _button->SetInteractable(_skinIndex != selectSkinIndex); }

void RoomSkinUI::OnClickSkin() { GetComponentInParent<RoomSkinSettingUI>()->SelectSkin(_skinIndex); }
