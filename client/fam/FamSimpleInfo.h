#pragma once

#include "client/fam/FamMark.h"

// To which fam a user belongs.
struct FamSimpleInfo {
    bool IsJoined = false;
    int64_t FamSeq = 0;
    std::string FamName;
    ::FamMark FamMark;

    FamSimpleInfo() = default;
    explicit FamSimpleInfo(const Messages::FamSimple& fam) { FamSimpleInfo::SetFamSimpleInfo(fam); }
    virtual ~FamSimpleInfo() = default;

    void SetFamSimpleInfo(const Messages::FamSimple& fam); // without a number he has none
    Messages::FamSimple FamSimpleNetData() const;
    virtual void Clear();
};
