/*
 * Shows one preview picture and locks its button while its own index is the selected one, so the
 * picture already chosen can't be chosen again.
 */
#include "client/rooms/skin/GameRoomSkinPreviewUI.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"

DESCRIBE(GameRoomSkinPreviewUI, _previewImage, _previewButton, OnClickPreview)

void GameRoomSkinPreviewUI::SetPreviewUI(int index, const Shared<Sprite>& previewSprite) {
    _previewIndex = index;
    _previewImage->SetSprite(previewSprite);
}

void GameRoomSkinPreviewUI::SetSelectUI(int selectPreviewIndex) {
    _previewButton->SetInteractable(selectPreviewIndex != _previewIndex);
}
