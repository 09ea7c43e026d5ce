#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/ItemTables.h"

class GameRoomSkinObject;
class Sprite;

// The skins of dance rooms. All give none for what isn't in the table, or whose package isn't here.
namespace GameRoomSkinUtility {

const CSVDictionary<int64_t, ItemGameRoomSkinCSVData>& GameRoomSkinCSVTable();
TableRow<ItemGameRoomSkinCSVData> GetGameRoomSkinInfo(int64_t skinIndex);
Shared<Sprite> GetGameRoomSkinBigSprite(int64_t skinIndex);
Shared<Sprite> GetGameRoomSkinPreviewSprite(int64_t skinIndex, int previewIndex);
std::vector<Shared<Sprite>> GetGameRoomSkinPreviewSprite(int64_t skinIndex); // all that are there
Ref<GameRoomSkinObject> GetGameRoomSkinObject(int64_t skinIndex);            // a new one

} // namespace GameRoomSkinUtility
