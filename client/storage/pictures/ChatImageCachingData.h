#pragma once

#include "client/storage/local/BaseLocalData.h"
#include "engine/core/DateTime.h"
#include "engine/render/Sprite.h"

// Which pictures of chats lie on this device.
class ChatImageCachingData : public BaseLocalData {
public:
    struct ChatimageDataClass {
        RECORD(ChatimageDataClass)
        std::string Hash, Path;
        int64_t Key = 0;   // of the message
        DateTime TimeSpan; // of the last use in this run
        Shared<::Sprite> Sprite;
    };

    RECORD(ChatImageCachingData)
    ChatImageCachingData() : BaseLocalData("ChatImageCachingData") {}
    const TypeInfo& Type() const override { return StaticType(); }
    void Claer() override; // with the pictures

    std::vector<ChatimageDataClass>& ShareImageDataList() { return _shareImageDataList; }
    ChatimageDataClass* GetChatImageData(int64_t key); // none when there is none
    void AddData(ChatimageDataClass data) { _shareImageDataList.push_back(std::move(data)); }
    void RemoveData(int64_t key); // with its picture

private:
    std::vector<ChatimageDataClass> _shareImageDataList;
};
