#pragma once

#include "client/storage/local/BaseLocalData.h"

// What the player set for each chat room on this device.
class ChatRoomData : public BaseLocalData {
public:
    struct RoomData {
        RECORD(RoomData)
        int64_t ChatRoomSeq = 0;
        bool IsAlert = false;
        int64_t UnreadChatMessageSeq = 0; // the last message that he has seen
        std::string ChatRoomTitle;
    };

    RECORD(ChatRoomData)
    ChatRoomData() : BaseLocalData("ChatRoomData") {}
    const TypeInfo& Type() const override { return StaticType(); }
    void Claer() override { _roomDataList.clear(); }

private:
    std::vector<RoomData> _roomDataList;
};
