#pragma once

#include "client/storage/local/BaseLocalData.h"

struct ChatNetData;
class ChatRoomInfo;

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

    // Each saves at once; a room that doesn't exist yet on the server has no settings.
    void SetAlert(int64_t chatRoomSeq, bool isAlert);
    void SetUnreadChatMessageSeq(int64_t chatRoomSeq, int64_t messageSeq);
    void SetChatRoomTitle(int64_t chatRoomSeq, const std::string& chatRoomTitle);
    const RoomData* GetRoomData(int64_t chatRoomSeq) const;  // none when there is none
    std::string GetChatRoomTitle(int64_t chatRoomSeq) const; // empty when he gave it none

    void Restore(ChatRoomInfo& room); // gives it the settings that it had
    // Does so with all, and forgets those that are gone.
    void UpdateRoomData(const ChatNetData& rooms);

private:
    RoomData* Find(int64_t chatRoomSeq);
    template <class T> void Set(int64_t chatRoomSeq, T RoomData::* field, const T& value);

    std::vector<RoomData> _roomDataList;
};
