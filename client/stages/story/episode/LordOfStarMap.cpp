/*
 * Sets up the map of a season and difficulty: the ground tiles from the atlas, then an icon for
 * each episode. The icon of the current episode calls ShowPlace to scroll the map to itself, and
 * MoveMap copies the position of the scrolled content to the buttons.
 */
#include "client/stages/story/episode/LordOfStarMap.h"

#include "client/stages/story/episode/LordOfStarMapItem.h"
#include "client/stages/story/episode/LordOfStar_MainUI.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"

DESCRIBE(LordOfStarMap, _scrollRect, mapItem, _mapGridImags, _buttonGroup, _scrollContents, _mapSize, _spriteAtlas,
         MoveMap)

void LordOfStarMap::Open(const Ref<LordOfStar_MainUI>& main, int season, LordOfStarDifficulty difficulty) {
    _main = main;
    _season = season;
    _difficulty = difficulty;
    // The content gets its full size before UpdateMapIcon, which may already scroll it.
    _scrollContents->SetSizeDelta(_mapSize);
    for (const Ref<Image>& tile : _mapGridImags)
        if (_spriteAtlas) tile->SetSprite(_spriteAtlas->GetSprite(tile->GetObject().Name()));
    UpdateMapIcon();
}

void LordOfStarMap::UpdateMapIcon() {
    // Episode ids count from 1, so the item at index 0 is episode 1.
    for (size_t i = 0; i < mapItem.size(); ++i)
        mapItem[i]->SetIcon(*_main, *this, {_season, _difficulty, static_cast<int>(i) + 1});
}

// In the middle; near both ends the map shows its end.
void LordOfStarMap::ShowPlace(float x) {
    constexpr float First = 0.23f, Last = 0.77f;
    // On a map 3780 wide, x 1890 gives 0.5 and is used as it is; x 756 gives 0.2, below First, and
    // becomes 0.
    const float place = x / _mapSize.x;
    _scrollRect->SetHorizontalNormalizedPosition(place < First ? 0 : place > Last ? 1 : place);
}

void LordOfStarMap::MoveMap() { _buttonGroup->SetLocalPosition(_scrollContents->LocalPosition()); }
