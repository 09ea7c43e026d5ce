/*
 * Words a user's connection state: a live session wins over any time, an unset time gives an empty
 * text, and otherwise the largest fitting unit is shown.
 */
#include "client/app/language/TimeUtility.h"

#include "client/app/language/LanguageUtility.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "protocol/Models.h"

std::string TimeUtility::GetLanguage_ConnectState(const Messages::UserSimpleInfo& userInfo) {
    return GetLanguage_ConnectState(userInfo.Session, NetworkUtility::ToDateTime(userInfo.ConnectTime));
}

std::string TimeUtility::GetLanguage_ConnectState(const Messages::SessionLocation& session, DateTime preConnectTime) {
    if (session.Type != SessionLocationType::None) return LanguageUtility::GetDescription("login_state_connected");
    if (preConnectTime == DateTime()) return "";
    TimeSpan span = NetDataManager::ServerTime() - preConnectTime;
    // Largest unit first: 26 hours give the day text with 1, while 90 minutes fail this test and
    // give the hour text with 1.
    if (span.TotalDays() >= 1) return LanguageUtility::GetDescriptionFormat("login_state_last_day", span.Days());
    if (span.TotalHours() >= 1) return LanguageUtility::GetDescriptionFormat("login_state_last_hour", span.Hours());
    // A connect time ahead of the server's clock gives a negative span, which ends up here and
    // shows 0.
    return LanguageUtility::GetDescriptionFormat("login_state_last_minute", std::max(0, span.Minutes()));
}
