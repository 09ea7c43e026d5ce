/*
 * Gathers the fam's notices as flags by type; an update only adds flags, and Clear removes them
 * all.
 */
#pragma once

#include "protocol/Models.h"

#include <map>

// What is new in the fam.
struct FamNoticeNetData {
    std::map<SharedDefine_Fam::FamNoticeType, bool> NoticeGroup;

    void UpdateNotice(const Messages::FamNotice& notice) {
        for (uint8_t type : notice.NoticeList) NoticeGroup[static_cast<SharedDefine_Fam::FamNoticeType>(type)] = true;
    }
    void Clear() { *this = {}; }
};
