/*
 * Looks up interactive objects in their CSV table and loads what a row names: a thumbnail, or a
 * template from which a new object is made. Both loaders go through GetInteractiveObjectInfo
 * first, so an unknown index ends in null before a load is tried.
 */
#include "client/rooms/skin/GameRoomSkinInteractiveObjectUtility.h"

#include "client/data/CSVDataManager.h"
#include "client/rooms/skin/GameRoomInteractiveObject.h"
#include "client/storage/packages/KvUtility.h"
#include "engine/render/Sprite.h"
#include "engine/scene/ObjectTemplate.h"

const CSVDictionary<int64_t, GameRoomSkinInteractiveObjectCSVData>&
GameRoomSkinInteractiveObjectUtility::InteractiveObjectCSVTable() {
    return CSVDataManager::GAMEROOM_SKIN_INTERACTIVE_OBJECT;
}

TableRow<GameRoomSkinInteractiveObjectCSVData>
GameRoomSkinInteractiveObjectUtility::GetInteractiveObjectInfo(int64_t interactiveObjectIndex) {
    return InteractiveObjectCSVTable().Find(interactiveObjectIndex);
}

Shared<Sprite> GameRoomSkinInteractiveObjectUtility::GetInteractiveObjectSprite(int64_t interactiveObjectIndex) {
    auto row = GetInteractiveObjectInfo(interactiveObjectIndex);
    // The row's folder is put below the one for thumbnails, and the row also says whether the
    // picture is a default resource.
    return row ? KvUtility::Load<Sprite>("GameRoomSkin/InteractiveObjectThumbnail/" + row->FileFolder,
                                         row->InteractiveObjectThumbnail, row->IsDefaultResource, ".png")
               : nullptr;
}

Ref<GameRoomInteractiveObject>
GameRoomSkinInteractiveObjectUtility::GetInteractiveObject(int64_t interactiveObjectIndex) {
    auto row = GetInteractiveObjectInfo(interactiveObjectIndex);
    // The same lookup in another folder, with no file extension given.
    auto form = row ? KvUtility::Load<ObjectTemplate>("GameRoomSkin/InteractiveObject/" + row->FileFolder,
                                                      row->InteractiveObjectFileName, row->IsDefaultResource, "")
                    : nullptr;
    // Each call makes another object from the template, so two calls with one index give two
    // objects.
    return form ? Instantiate<GameRoomInteractiveObject>(*form) : nullptr;
}
