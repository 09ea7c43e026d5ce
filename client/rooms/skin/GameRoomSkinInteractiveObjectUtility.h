#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/ItemTables.h"

class GameRoomInteractiveObject;
class Sprite;

// What stands in a room and can be used. All give none for what isn't in the table, or whose package isn't here.
namespace GameRoomSkinInteractiveObjectUtility {

const CSVDictionary<int64_t, GameRoomSkinInteractiveObjectCSVData>& InteractiveObjectCSVTable();
TableRow<GameRoomSkinInteractiveObjectCSVData> GetInteractiveObjectInfo(int64_t interactiveObjectIndex);
Shared<Sprite> GetInteractiveObjectSprite(int64_t interactiveObjectIndex);
Ref<GameRoomInteractiveObject> GetInteractiveObject(int64_t interactiveObjectIndex); // a new one

} // namespace GameRoomSkinInteractiveObjectUtility
