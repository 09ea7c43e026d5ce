#include "client/mall/ShoppingMallUtility.h"

#include "client/app/language/LanguageUtility.h"
#include "client/net/NetDataManager.h"

std::string ShoppingMallUtility::ToStringRemaindTime(TimeSpan remaindtime, bool isInfinity) {
    using namespace LanguageUtility;
    if (isInfinity) return GetDescription("costume_period_permanent");
    if (remaindtime <= TimeSpan()) return GetDescription("costume_period_expired");
    if (int days = remaindtime.Days()) return GetDescriptionFormat("costume_period_day", days);
    if (int hours = remaindtime.Hours()) return GetDescriptionFormat("costume_period_hour", hours);
    if (int minutes = remaindtime.Minutes()) return GetDescriptionFormat("costume_period_minute", minutes);
    return GetDescription("period_minute_under");
}

std::string ShoppingMallUtility::ToStringRemaindTime(DateTime toDt, bool isInfinity) {
    return ToStringRemaindTime(toDt - NetDataManager::ServerTime(), isInfinity);
}
