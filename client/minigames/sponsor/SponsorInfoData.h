#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/BroadcastTables.h"
#include "engine/core/DateTime.h"
#include "protocol/Sponsorship.h"

// A sponsorship of the list. Its row can be missing.
struct SponsorInfoData {
    explicit SponsorInfoData(const Messages::SponsorChance& netData);

    int64_t TableIndex = 0;
    TableRow<SponsorChanceCSVData> TableData;
    SharedDefine_SponsorChance::SponsorChanceState SponsorChanceState{};
    SharedDefine_SponsorChance::SponsorChanceRewardState SponsorChanceRewardState{};
    DateTime StartTime, EndTime;
    std::string Host; // of its own server
    int Port = 0;

    TimeSpan WaitTime() const;   // until it opens
    TimeSpan RemainTime() const; // until it ends
    void CheckTime();            // opens and ends it when that is due; the servers needn't say so
};
