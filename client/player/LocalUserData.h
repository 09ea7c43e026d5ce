#pragma once

#include "client/player/AccountSettingClass.h"
#include "client/player/LocalNotificationUtility.h"
#include "client/storage/local/BaseLocalData.h"
#include "engine/core/DateTime.h"
#include "protocol/Enums.h"

// How the player signed in on this device, where he played, and what he allowed.
class LocalUserData : public BaseLocalData {
public:
    RECORD(LocalUserData)
    LocalUserData() : BaseLocalData("UserData") {}
    const TypeInfo& Type() const override { return StaticType(); }
    void Claer() override { *this = LocalUserData(); }
    void Save() override;
    void SignOut();        // the rest awaits him
    void ClearButSignIn(); // somebody else has signed in

    int64_t UserSeq = 0; // whose records this device has; 0: nobody has said so yet

    std::string LastLoginID;
    Provider LastLoginProviderType = Provider::None;
    bool IsCheckProvision = false;                             // the terms were accepted
    Provider ConflictTargetLoginProviderType = Provider::None; // chosen for the next login
    int LastConnectserverId = 0;
    AccountSettingClass::ServerType LastConnectServerType = AccountSettingClass::ServerType::None;

    // When the lobby last opened these by itself, in ticks of UTC; 0: never.
    int64_t LastAutoOpenMagazineTime = 0, LastAutoOpenEventTime = 0, LastAutoOpenEventAttendanceTime = 0;
    bool IsAutoOpenMagazineTime() const { return IsAutoOpenTime(LastAutoOpenMagazineTime); }
    bool IsAutoOpenEventTime() const { return IsAutoOpenTime(LastAutoOpenEventTime); }
    bool IsAutoOpenEventAttendanceTime() const { return IsAutoOpenTime(LastAutoOpenEventAttendanceTime); }
    static bool IsAutoOpenTime(int64_t last, DateTime now = DateTime::UtcNow());

    bool UseApItem = true; // a condition item, when fewer points than this are left
    int AutoApValue = 50;
    std::string EmailLoginID;

    const std::vector<LocalNotificationType>& NotificationAllowList() const { return _notificationAllowList; }
    bool IsAllowLocaNotifiCationType(LocalNotificationType notificationType) const;
    void AddLocaNotifiCationType(LocalNotificationType notificationType);
    void RemoveLocaNotifiCationType(LocalNotificationType notificationType);

private:
    std::vector<LocalNotificationType> _notificationAllowList;
    std::string _emailLoginPassword; // older files have one; it is dropped
};
