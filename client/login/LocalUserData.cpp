/*
 * Keeps the kinds of local notification that the player allows as a list without duplicates:
 * adding looks first, and removing a kind that isn't there changes nothing. These methods change
 * memory alone; to last, the record must be saved afterwards.
 */
#include "client/login/LocalUserData.h"

bool LocalUserData::IsAllowLocaNotifiCationType(LocalNotificationType notificationType) const {
    return std::find(_notificationAllowList.begin(), _notificationAllowList.end(), notificationType) !=
           _notificationAllowList.end();
}

void LocalUserData::AddLocaNotifiCationType(LocalNotificationType notificationType) {
    if (!IsAllowLocaNotifiCationType(notificationType)) _notificationAllowList.push_back(notificationType);
}

void LocalUserData::RemoveLocaNotifiCationType(LocalNotificationType notificationType) {
    std::erase(_notificationAllowList, notificationType);
}
