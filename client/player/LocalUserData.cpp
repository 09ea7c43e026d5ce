/*
 * Keeps what this device remembers of the sign-in, the last servers, the lobby's automatic
 * openings and the notifications allowed. The string keys are the names under which the fields are
 * stored, so renaming one loses its value from files already written.
 */
#include "client/player/LocalUserData.h"

DESCRIBE(LocalUserData, (LastLoginID, Key("_lastLoginID")), (LastLoginProviderType, Key("_lastLoginProviderType")),
         (IsCheckProvision, Key("_checkProvision")), _notificationAllowList, ConflictTargetLoginProviderType,
         (LastConnectserverId, Key("_lastConnectserverId")), (LastConnectServerType, Key("_lastConnectServerType")),
         (LastAutoOpenMagazineTime, Key("_lastAutoOpenMagazineTime")),
         (LastAutoOpenEventTime, Key("_lastAutoOpenEventTime")),
         (LastAutoOpenEventAttendanceTime, Key("_lastAutoOpenEventAttendanceTime")), (UseApItem, Key("_useApItem")),
         (AutoApValue, Key("_autoApValue")), (EmailLoginID, Key("_emailLoginID")), _emailLoginPassword, UserSeq)

void LocalUserData::Save() {
    // Cleared before the base class writes, so a password read from an older file is gone after
    // the first save.
    _emailLoginPassword.clear();
    BaseLocalData::Save();
}

void LocalUserData::SignOut() {
    LastLoginID.clear();
    LastLoginProviderType = ConflictTargetLoginProviderType = Provider::None;
    EmailLoginID.clear();
}

// Starts from a new record and carries over just three fields, so a field added later is reset
// here unless it is copied too. UserSeq returns to 0.
void LocalUserData::ClearButSignIn() {
    LocalUserData next;
    next.LastLoginID = LastLoginID;
    next.LastLoginProviderType = LastLoginProviderType;
    next.EmailLoginID = EmailLoginID;
    *this = next;
}

// After an opening on Monday at 10:00, Tuesday 12:59 is one full day but too early, while Tuesday
// 13:00 is late enough. From two full days on the hour doesn't matter. A last opening that lies in
// the future gives false.
bool LocalUserData::IsAutoOpenTime(int64_t last, DateTime now) {
    if (last == 0) return true;
    if (last >= now.ticks) return false;
    int days = (now - DateTime(last)).Days();
    return days > 1 || (days == 1 && now.Hour() > 12);
}

bool LocalUserData::IsAllowLocaNotifiCationType(LocalNotificationType notificationType) const {
    return std::ranges::find(_notificationAllowList, notificationType) != _notificationAllowList.end();
}

void LocalUserData::AddLocaNotifiCationType(LocalNotificationType notificationType) {
    if (!IsAllowLocaNotifiCationType(notificationType)) _notificationAllowList.push_back(notificationType);
}

void LocalUserData::RemoveLocaNotifiCationType(LocalNotificationType notificationType) {
    std::erase(_notificationAllowList, notificationType);
}
