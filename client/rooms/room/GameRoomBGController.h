#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/render/Sprite.h"
#include "protocol/Enums.h"

class Image;

struct GameRoomCategoryBGInfo {
    RECORD(GameRoomCategoryBGInfo)
    ::GameCategory _gameCategory{};
    std::string _bgSprite; // its path: only the one that is seen is loaded
};

// What is behind the dancers of a room: each kind of game has its own club.
class GameRoomBGController : public CommonBehaviour {
    COMPONENT(GameRoomBGController, CommonBehaviour)
public:
    void SetGameCategoryBG(GameCategory gameCategory); // one without a picture leaves the old one
    Shared<Sprite> GetGameCategoryBGSprite(GameCategory gameCategory) const;

private:
    std::vector<GameRoomCategoryBGInfo> _categoryBGInfo;
    Ref<Image> _bgImage;
};
