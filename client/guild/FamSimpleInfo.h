#pragma once

#include "protocol/Models.h"

// To which fam a user belongs.
struct FamSimpleInfo {
    bool IsJoined = false;
    int64_t FamSeq = 0;
    std::string FamName;

    FamSimpleInfo() = default;
    explicit FamSimpleInfo(const Messages::FamSimple& fam) { SetFamSimpleInfo(fam); }
    void SetFamSimpleInfo(const Messages::FamSimple& fam) { // without a number he has none
        *this = {};
        if (fam.FamSeq < 1) return;
        IsJoined = true;
        FamSeq = fam.FamSeq;
        FamName = fam.FamName;
    }
    void Clear() { *this = {}; }
};
