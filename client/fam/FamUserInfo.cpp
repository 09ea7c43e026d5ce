/*
 * Fills a member from the servers' message and keeps the whole message, from which session and
 * connect time are later read.
 */
#include "client/fam/FamUserInfo.h"

#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"

void FamUserInfo::SetData(const Messages::FamUserInfo& user) {
    UserInfo::SetData(user.UserInfo);
    _famUserInfoNetData = user;
    FamPosition = user.Position;
    DailyFamPoint = user.DailyFp;
    WeeklyFamPoint = user.WeeklyFp;
}

DateTime FamUserInfo::ConnectTime() const {
    return NetworkUtility::ToDateTime(_famUserInfoNetData.UserInfo.ConnectTime);
}
// A session type equal to that of a default SessionLocation means he isn't connected.
bool FamUserInfo::IsConnected() const { return Session().Type != Messages::SessionLocation().Type; }
// Measured against server time, so the device's clock doesn't matter.
TimeSpan FamUserInfo::LastConnectTime() const { return NetDataManager::ServerTime() - ConnectTime(); }
