#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/core/Vector.h"
#include "engine/render/SpriteAtlas.h"

class Image;
class LordOfStarMapItem;
class LordOfStar_MainUI;
class ScrollView;
enum class LordOfStarDifficulty : uint8_t;

// The map of one season and difficulty: the city that the player walks through, with a place for each episode.
class LordOfStarMap : public CommonBehaviour {
    COMPONENT(LordOfStarMap, CommonBehaviour)
public:
    void Open(const Ref<LordOfStar_MainUI>& main, int season, LordOfStarDifficulty difficulty);
    void UpdateMapIcon(); // what the player has reached
    void ShowPlace(float x);

private:
    void MoveMap(); // the places follow the ground

    Ref<ScrollView> _scrollRect;
    std::vector<Ref<LordOfStarMapItem>> mapItem; // in the order of the episodes
    std::vector<Ref<Image>> _mapGridImags;       // the ground; each shows the sprite of its own name
    Ref<RectTransform> _buttonGroup, _scrollContents;
    Vector2 _mapSize{3780, 720};
    Shared<SpriteAtlas> _spriteAtlas;

    Ref<LordOfStar_MainUI> _main;
    int _season = 0;
    LordOfStarDifficulty _difficulty{};
};
