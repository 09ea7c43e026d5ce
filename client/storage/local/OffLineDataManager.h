#pragma once

class ChatImageCachingData;
class ChatRoomData;
class CollectionOffLineData;
class IngameEmoticonData;
class LocalUserData;
class MacroChatData;
class ProfileCachingData;
class ShoppingMallOffLineData;

// The records that last on this device. They belong to the features, so boot/LocalRecords.cpp defines all of this.
class OffLineDataManager {
public:
    static OffLineDataManager& Instance();

    void LoadOffLineData();         // every file exists afterwards
    void Clear();                   // the player has deleted his account
    void ClearOfServer();           // what belongs to the group of servers where the player was last
    void TakeOver(int64_t userSeq); // who has signed in finds what he left here, but nothing of anybody else
    void CheckIngameEmoticonData(); // takes those out of their places that the player doesn't own any more

    static ::LocalUserData& LocalUserData;
    static ProfileCachingData& ProfileCachinData;
    static ShoppingMallOffLineData& ShoppingMallData;
    static ChatImageCachingData& ChatImageCachinData;
    static ::MacroChatData& MacroChatData;
    static ::ChatRoomData& ChatRoomData;
    static ::IngameEmoticonData& IngameEmoticonData;
    static CollectionOffLineData& CollectionData;
};
