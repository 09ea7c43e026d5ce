#pragma once

#include "client/storage/local/BaseLocalData.h"

// Which pictures of chats lie on this device.
class ChatImageCachingData : public BaseLocalData {
public:
    struct ChatimageDataClass {
        RECORD(ChatimageDataClass)
        std::string Hash, Path;
        int64_t Key = 0; // of the message
    };

    RECORD(ChatImageCachingData)
    ChatImageCachingData() : BaseLocalData("ChatImageCachingData") {}
    const TypeInfo& Type() const override { return StaticType(); }
    void Claer() override { _shareImageDataList.clear(); }

private:
    std::vector<ChatimageDataClass> _shareImageDataList;
};
