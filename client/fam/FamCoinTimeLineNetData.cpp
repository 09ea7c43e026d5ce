/*
 * Turns the server's coin lines into entries that can be shown as text, and limits how often they
 * are asked for. CheckRefresh sends the request, FamPacket hands the answer to SetData, and
 * GetLanguage words an entry when it is called.
 */
#include "client/fam/FamCoinTimeLineNetData.h"

#include "client/app/language/LanguageUtility.h"
#include "client/fam/FamPacket.h"
#include "client/fam/FamUtility.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/net/PacketManager.h"

using SharedDefine_Fam::FamCoinTimeLineType, SharedDefine_Fam::FamContentsType;

std::string FamCoinTimeLineNetData::TimeLineInfo::GetLanguage() const {
    const std::string contents = FamUtility::GetLanguage(ContentsType);
    switch (TimeLineType) {
    case FamCoinTimeLineType::FamCoinUse:
        return LanguageUtility::GetDescriptionFormat("pop_fam_coin_history_log_use", Value, contents);
    case FamCoinTimeLineType::FamCoinGet:
        // The two texts take their arguments in different orders, which the translations have to
        // match.
        return LanguageUtility::GetDescriptionFormat("pop_fam_coin_history_log_get", UserNick, contents, Value);
    default: return "";
    }
}

void FamCoinTimeLineNetData::SetData(const std::vector<Messages::FamCoinTimeLineData>& lines) {
    TimeLineList.clear();
    for (const Messages::FamCoinTimeLineData& line : lines)
        TimeLineList.push_back({line.TimeLineType, line.FamContentsType, line.Nick, line.ItemQty,
                                NetworkUtility::ToDateTime(line.TimeStampTick)});
}

bool FamCoinTimeLineNetData::CheckRefresh() {
    const DateTime now = NetDataManager::ServerTime();
    // After asking at 12:00:00 it asks again only past 12:00:05; at that very moment it still
    // declines.
    if (_nextRefreshTime >= now) return false;
    _nextRefreshTime = now.AddSeconds(REFRESH_DELAY_SEC);
    PacketManager::GetPacketProc<FamPacket>().RequestOpenFamCoinTimeLine();
    return true;
}
