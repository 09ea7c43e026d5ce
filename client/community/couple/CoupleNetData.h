#pragma once

#include "protocol/Models.h"

#include <optional>

// A couple as its card shows it.
struct CoupleUIInfo {
    Messages::CoupleInfo CommonCoupleInfo;
    Messages::UserCoupleInfo MaleUserInfo, FemaleUserInfo;
};

// The couple whose card was looked at last.
struct CoupleNetData {
    std::optional<CoupleUIInfo> OtherCoupleInfo;

    void SetOtherCoupleInfo(const Messages::CoupleInfo& common, const Messages::UserCoupleInfo& male,
                            const Messages::UserCoupleInfo& female) {
        OtherCoupleInfo = CoupleUIInfo{common, male, female};
    }
    void Clear() { *this = {}; }
};
