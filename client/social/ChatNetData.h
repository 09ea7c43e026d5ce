#pragma once

#include "engine/core/OrderedMap.h"
#include "protocol/Chat.h"

class ChatRoomInfo;

// The rooms in which the player chats.
struct ChatNetData {
    std::string Host; // of the chat server
    int Port = 0;
    OrderedMap<int64_t, std::shared_ptr<ChatRoomInfo>> ChatRoomInfoDic;
    OrderedMap<int64_t, Messages::ChatEmoticonSetting> ChatEmoticonDataDic;

    void SetServer(std::string host, int port) {
        Host = std::move(host);
        Port = port;
    }
    void Clear() {
        ChatRoomInfoDic = {};
        ChatEmoticonDataDic = {};
    }
};
