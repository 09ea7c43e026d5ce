#pragma once

#include "client/app/LocalNotificationUtility.h"
#include "client/login/BaseLocalData.h"

// How the player signed in here, and what he allowed.
class LocalUserData : public BaseLocalData {
public:
    bool IsAllowLocaNotifiCationType(LocalNotificationType notificationType) const;
    void AddLocaNotifiCationType(LocalNotificationType notificationType);
    void RemoveLocaNotifiCationType(LocalNotificationType notificationType);

private:
    std::vector<LocalNotificationType> _notificationAllowList;
};
