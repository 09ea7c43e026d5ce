#pragma once

#include "protocol/MailBox.h"

#include <map>

// The mails that were fetched, of all categories.
struct MailBoxNetData {
    std::vector<Messages::MailInfo> MailList;
    std::vector<MailCategory> CategoryFirstOpenList; // that were opened
    std::map<MailCategory, bool> CategoryNewMailNoticeGroup, CategoryMoreUnreadNoticeGroup, CategoryMoreMailScrollGroup;

    void SetNotice_MoreUnread(MailCategory category, bool mailNotice) {
        CategoryMoreUnreadNoticeGroup[category] = mailNotice;
    }
    void Clear() { *this = {}; }
};
