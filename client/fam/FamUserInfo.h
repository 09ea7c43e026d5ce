#pragma once

#include "client/player/UserInfo.h"
#include "engine/core/DateTime.h"

// A member of the player's fam.
class FamUserInfo : public UserInfo {
public:
    SharedDefine_Fam::FamPosition FamPosition{};
    int DailyFamPoint = 0, WeeklyFamPoint = 0; // that he has brought

    FamUserInfo() = default;
    explicit FamUserInfo(const Messages::FamUserInfo& user) { SetData(user); }
    void SetData(const Messages::FamUserInfo& user);

    const Messages::SessionLocation& Session() const { return _famUserInfoNetData.UserInfo.Session; }
    DateTime ConnectTime() const;
    bool IsConnected() const;
    TimeSpan LastConnectTime() const; // since he was here

private:
    Messages::FamUserInfo _famUserInfoNetData;
};
