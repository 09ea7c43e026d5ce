#pragma once

#include "client/avatar/CollectionOffLineData.h"
#include "client/mall/ShoppingMallOffLineData.h"
#include "client/player/LocalUserData.h"
#include "client/social/ChatImageCachingData.h"
#include "client/social/ChatRoomData.h"
#include "client/social/IngameEmoticonData.h"
#include "client/social/MacroChatData.h"
#include "client/storage/pictures/ProfileCachingData.h"

// The records that last on this device.
class OffLineDataManager {
public:
    static OffLineDataManager& Instance();

    void LoadOffLineData(); // every file exists afterwards
    void Clear();           // the player leaves this device
    void ClearOfServer();   // what belongs to the group of servers where the player was last
    void ClearIngameEmoticonData();
    void CheckIngameEmoticonData(); // takes those out of their places that the player doesn't own any more

    inline static ::LocalUserData LocalUserData;
    inline static ProfileCachingData ProfileCachinData;
    inline static ShoppingMallOffLineData ShoppingMallData;
    inline static ChatImageCachingData ChatImageCachinData;
    inline static ::MacroChatData MacroChatData;
    inline static ::ChatRoomData ChatRoomData;
    inline static ::IngameEmoticonData IngameEmoticonData;
    inline static CollectionOffLineData CollectionData;
};
