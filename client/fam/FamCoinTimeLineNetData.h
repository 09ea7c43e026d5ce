#pragma once

#include "engine/core/DateTime.h"
#include "protocol/Fam.h"

// How the fam has earned and spent its coins.
struct FamCoinTimeLineNetData {
    struct TimeLineInfo {
        SharedDefine_Fam::FamCoinTimeLineType TimeLineType{};
        SharedDefine_Fam::FamContentsType ContentsType{};
        std::string UserNick;
        int Value = 0;
        DateTime Time;

        std::string GetLanguage() const; // none for what this client doesn't know
    };
    std::vector<TimeLineInfo> TimeLineList;

    void SetData(const std::vector<Messages::FamCoinTimeLineData>& lines);
    bool CheckRefresh(); // asks for it, unless that was done a moment ago; false then
    void Clear() { _nextRefreshTime = {}; }

private:
    static constexpr double REFRESH_DELAY_SEC = 5;
    DateTime _nextRefreshTime;
};
