#pragma once

#include "client/login/LocalUserData.h"
#include "client/login/ProfileCachingData.h"

// The records that last on this device.
class OffLineDataManager {
public:
    static OffLineDataManager& Instance();
    void LoadOffLineData();

    inline static ::LocalUserData LocalUserData;
    inline static ProfileCachingData ProfileCachinData;
};
