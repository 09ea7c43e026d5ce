/*
 * Posts the note that the player's condition is full, and clears all notes. Title, text and
 * channel come from the table row of the notification type, and the time from the player's points
 * and the pace at which they come back. Nothing is posted before the login is done, since the
 * points are the servers' to tell, nor without the player's permission.
 */
#include "client/player/LocalNotificationUtility.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/phone/CommonNativeUtility.h"
#include "client/data/CSVDataManager.h"
#include "client/data/tables/TextTables.h"
#include "client/login/LoginProcess.h"
#include "client/net/NetDataManager.h"
#include "client/player/LocalUserData.h"
#include "client/player/PlayerInfo.h"
#include "client/storage/local/OffLineDataManager.h"
#include "engine/device/Device.h"
#include "engine/device/Notifications.h"

DESCRIBE_ENUM(LocalNotificationType, Condition)

using LanguageUtility::GetDescription;

// Registers the channel before the post that names it and returns its id. Below Android API level
// 26 the id stays empty.
static std::string SetChannel(const LocalNotificationCSVData& row) {
    if (CommonNativeUtility::GetAndroidVersion() < 26) return {}; // no channels yet
    NotificationChannel channel{GetDescription(row.Channel_ID), GetDescription(row.Channel_Name),
                                GetDescription(row.Channel_Description),
                                row.IsUseAlarm() ? NotificationChannel::Default : NotificationChannel::Low};
    Device::Notifications().SetChannel(channel);
    return channel.id;
}

static void SendNotification(LocalNotificationType type, DateTime time) {
    TableRow<LocalNotificationCSVData> row = CSVDataManager::LocalNotification.Find(static_cast<int>(type));
    if (!row) return;
    Device::Notifications().Post({SetChannel(*row), GetDescription(row->Title), GetDescription(row->Body), time});
}

void LocalNotificationUtility::SetLocalNotification() {
    using enum LocalNotificationType;
    if (!LoginProcess::isAllDone || !OffLineDataManager::LocalUserData.IsAllowLocaNotifiCationType(Condition)) return;
    const PlayerInfo& player = NetDataManager::PlayerData();
    // With 40 points, missing is 59; with 120 seconds left for the next point and 300 for each one
    // after it, that makes 120 + 300 * 59 = 17820 seconds. At 99 points only the 120 seconds
    // remain, and at 100 missing is -1 and no note is sent.
    int missing = 99 - player.Ap; // besides the point that is on its way
    if (missing < 0) return;
    float seconds = player.ApUpdateRemainSec + static_cast<float>(player.ApUpdateFrequencySec) * missing;
    SendNotification(Condition, DateTime::UtcNow().AddSeconds(seconds).ToLocalTime());
}

void LocalNotificationUtility::ClearAllLocalNotification() { Device::Notifications().Clear(); }
