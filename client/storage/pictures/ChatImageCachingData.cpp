/*
 * Looks up chat pictures by message key in a linear search and deletes each entry's file along
 * with it.
 */
#include "client/storage/pictures/ChatImageCachingData.h"

#include "client/storage/pictures/DownLoadImageUtility.h"

// Only these three are stored, so sprite and time of use start anew in each run.
DESCRIBE(ChatImageCachingData::ChatimageDataClass, Hash, Path, Key)
DESCRIBE(ChatImageCachingData, _shareImageDataList)

void ChatImageCachingData::Claer() {
    _shareImageDataList.clear();
    DownLoadImageUtility::RemoveChatImageSaveFolder();
}

ChatImageCachingData::ChatimageDataClass* ChatImageCachingData::GetChatImageData(int64_t key) {
    auto found = std::ranges::find(_shareImageDataList, key, &ChatimageDataClass::Key);
    return found == _shareImageDataList.end() ? nullptr : &*found;
}

void ChatImageCachingData::RemoveData(int64_t key) {
    ChatimageDataClass* data = GetChatImageData(key);
    if (!data) return;
    // The file goes first, because its name is built from the hash that the erase destroys.
    DownLoadImageUtility::RemoveChatImageFile(data->Hash, key);
    _shareImageDataList.erase(_shareImageDataList.begin() + (data - _shareImageDataList.data()));
}
