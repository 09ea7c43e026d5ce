#pragma once

#include "engine/core/DateTime.h"

namespace Messages {
struct SessionLocation;
struct UserSimpleInfo;
} // namespace Messages

namespace TimeUtility {

// "Online", or how long ago the user was here; empty when nobody knows.
std::string GetLanguage_ConnectState(const Messages::UserSimpleInfo& userInfo);
std::string GetLanguage_ConnectState(const Messages::SessionLocation& session, DateTime preConnectTime);

} // namespace TimeUtility
