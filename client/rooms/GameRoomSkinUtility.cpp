/*
 * Finds a room skin in the item table by its index and loads its pictures or its room object. Each
 * loader starts from GetGameRoomSkinInfo, so an unknown index gives a null or empty result instead
 * of a failure. IsDefaultResource in the row tells the loaders which way to fetch the files.
 */
#include "client/rooms/GameRoomSkinUtility.h"

#include "client/data/CSVDataManager.h"
#include "client/rooms/skin/GameRoomSkinObject.h"
#include "client/storage/packages/KvUtility.h"
#include "engine/render/SpriteAtlas.h"
#include "engine/scene/ObjectTemplate.h"

const CSVDictionary<int64_t, ItemGameRoomSkinCSVData>& GameRoomSkinUtility::GameRoomSkinCSVTable() {
    return CSVDataManager::ITEM_GAMEROOM_SKIN;
}
TableRow<ItemGameRoomSkinCSVData> GameRoomSkinUtility::GetGameRoomSkinInfo(int64_t skinIndex) {
    return GameRoomSkinCSVTable().Find(skinIndex);
}

Shared<Sprite> GameRoomSkinUtility::GetGameRoomSkinBigSprite(int64_t skinIndex) {
    TableRow<ItemGameRoomSkinCSVData> skin = GetGameRoomSkinInfo(skinIndex);
    if (!skin) return nullptr;
    const std::string path = "GameRoomSkin/BigThumbnail/SkinBigThumbnail_" + skin->FileFolder;
    // A default skin's atlas is loaded by its path alone; the others also need the file name with
    // its extension.
    auto atlas = skin->IsDefaultResource ? ResourceLoad::Load<SpriteAtlas>(path)
                                         : ResourceLoad::Load<SpriteAtlas>(path, path + ".spriteatlas");
    return atlas ? atlas->GetSprite(skin->Thumb_Big) : nullptr;
}

Shared<Sprite> GameRoomSkinUtility::GetGameRoomSkinPreviewSprite(int64_t skinIndex, int previewIndex) {
    TableRow<ItemGameRoomSkinCSVData> skin = GetGameRoomSkinInfo(skinIndex);
    // With three thumbnails the indexes 0 to 2 pass, while -1 and 3 give null.
    if (!skin || previewIndex < 0 || previewIndex >= std::ssize(skin->PreviewThumbnailList)) return nullptr;
    return KvUtility::Load<Sprite>("GameRoomSkin/PreviewThumbnail/" + skin->FileFolder,
                                   skin->PreviewThumbnailList[previewIndex], skin->IsDefaultResource, ".png");
}

std::vector<Shared<Sprite>> GameRoomSkinUtility::GetGameRoomSkinPreviewSprite(int64_t skinIndex) {
    std::vector<Shared<Sprite>> sprites;
    TableRow<ItemGameRoomSkinCSVData> skin = GetGameRoomSkinInfo(skinIndex);
    // Pictures that fail to load are left out, so a place in the result need not match the preview
    // index: if the second of three is missing, the third ends up at place 1.
    for (int i = 0; skin && i < std::ssize(skin->PreviewThumbnailList); ++i)
        if (Shared<Sprite> sprite = GetGameRoomSkinPreviewSprite(skinIndex, i)) sprites.push_back(std::move(sprite));
    return sprites;
}

Ref<GameRoomSkinObject> GameRoomSkinUtility::GetGameRoomSkinObject(int64_t skinIndex) {
    TableRow<ItemGameRoomSkinCSVData> skin = GetGameRoomSkinInfo(skinIndex);
    auto form = skin ? KvUtility::Load<ObjectTemplate>("GameRoomSkin/SkinObject/" + skin->FileFolder,
                                                       skin->SkinFileName, skin->IsDefaultResource, "")
                     : nullptr;
    // Creates a new object from the loaded template on each call.
    return form ? Instantiate<GameRoomSkinObject>(*form) : nullptr;
}
