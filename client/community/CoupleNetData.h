#pragma once

#include <memory>

struct CoupleUIInfo;

// The couple whose card was looked at last.
struct CoupleNetData {
    std::shared_ptr<CoupleUIInfo> OtherCoupleInfo;

    void Clear() { *this = {}; }
};
