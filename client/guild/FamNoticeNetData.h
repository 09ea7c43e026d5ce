#pragma once

#include "protocol/Enums.h"

#include <map>

// What is new in the fam.
struct FamNoticeNetData {
    std::map<SharedDefine_Fam::FamNoticeType, bool> NoticeGroup;

    void Clear() { *this = {}; }
};
