#pragma once

#include "engine/core/DateTime.h"

namespace Messages {
struct SessionLocation;
struct UserSimpleInfo;
} // namespace Messages

namespace TimeUtility {

void InitTime();         // the game starts now
DateTime GetStartTime(); // of the device's zone

// "Online", or how long ago the user was here.
std::string GetLanguage_ConnectState(const Messages::UserSimpleInfo& userInfo);
std::string GetLanguage_ConnectState(const Messages::SessionLocation& session, DateTime preConnectTime);

constexpr int TimeConvertDay(int hours) { return hours / 24; }

} // namespace TimeUtility
