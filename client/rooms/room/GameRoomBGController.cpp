/*
 * Finds the picture for a kind of game in a configured list, loads it by its path and shows it
 * behind the room.
 */
#include "client/rooms/room/GameRoomBGController.h"

#include "client/storage/packages/ResourceLoad.h"
#include "engine/ui/Image.h"

DESCRIBE(GameRoomCategoryBGInfo, _gameCategory, _bgSprite)
DESCRIBE(GameRoomBGController, _categoryBGInfo, _bgImage)

Shared<Sprite> GameRoomBGController::GetGameCategoryBGSprite(GameCategory gameCategory) const {
    // The first entry wins if a kind is listed twice.
    auto entry = std::ranges::find(_categoryBGInfo, gameCategory, &GameRoomCategoryBGInfo::_gameCategory);
    return entry == _categoryBGInfo.end() ? nullptr : ResourceLoad::Load<Sprite>(entry->_bgSprite);
}

void GameRoomBGController::SetGameCategoryBG(GameCategory gameCategory) {
    auto sprite = GetGameCategoryBGSprite(gameCategory);
    // The first entry stands in only while the image is still blank. The check for an empty list
    // must come before front().
    if (!sprite && !_bgImage->GetSprite() && !_categoryBGInfo.empty()) // a newer server's kind of game
        sprite = GetGameCategoryBGSprite(_categoryBGInfo.front()._gameCategory);
    if (sprite) _bgImage->SetSprite(sprite);
}
