#pragma once

#include "protocol/MailBox.h"

#include <map>
#include <set>

// The mails that were loaded, of all categories. A mail is known by its category and its number.
struct MailBoxNetData {
    const std::vector<Messages::MailInfo>& MailList() const { return _netMailList; } // as they were first seen
    void Clear() { *this = {}; }
    void ClearMails(); // the news stay: what is unread is so without a connection, too

    // News: a mail has arrived that isn't loaded yet, or the servers have unread ones.
    bool CheckNotice_Mail() const;
    bool CheckNotice_Category(MailCategory category) const;
    bool CheckNotice_NewMail(MailCategory category) const { return _categoryNewMailNoticeGroup.contains(category); }
    bool CheckNotice_MoreRead(MailCategory category) const { return _categoryMoreUnreadNoticeGroup.contains(category); }
    void SetNotice_NewMail(MailCategory category, bool mailNotice); // then the recipients may have changed, too
    void SetNotice_MoreUnread(MailCategory category, bool mailNotice);

    // Pages: the servers have older mails than the loaded ones.
    bool CheckMoreMailScroll(MailCategory category) const { return _categoryMoreMailScrollGroup.contains(category); }
    void SetCategoryMoreMailScroll(MailCategory category, bool hasMore);

    void SetCategoryFirstOpen(MailCategory category) { _categoryFirstOpenList.insert(category); }
    bool CheckCategoryFirstOpen(MailCategory category) const { return !_categoryFirstOpenList.contains(category); }
    void ClearCategoryFirstOpen(MailCategory category) { _categoryFirstOpenList.erase(category); }

    // The newest or the oldest one that is loaded; without any, the number is 0.
    Messages::MailUniqueId GetMailUniqueId(MailCategory category, bool isTop) const;
    const Messages::MailInfo* GetMail(const Messages::MailUniqueId& mailId) const; // null when there is none
    void AddAndUpdateMail(const Messages::MailInfo& netMailInfo);
    void RemoveMail(const Messages::MailUniqueId& mailId);
    void ClearCategoryMail(MailCategory category);
    // In place of what was there. A mail that has arrived since the category was asked for may be missing in it, so its
    // notice stays.
    void LoadCategory(const Messages::CategoryMailInfo& info);
    void AskedForCategory(MailCategory category) { _arrivedSinceAsked.erase(category); }

    // A category that loses a mail this way is loaded afresh at the next visit.
    void UpdateMailExpireTimeCheck();
    void RemoveAllReadMail(const Messages::MailUniqueId& lastMailId); // up to this one, and without gifts that wait
    void SetRead(const Messages::MailUniqueId& mailId);
    void UpdateMailReadAndGiftGet(bool isAll, const Messages::MailUniqueId& mailId); // `isAll`: up to this one

private:
    Messages::MailInfo* Find(const Messages::MailUniqueId& mailId);

    std::vector<Messages::MailInfo> _netMailList;
    std::set<MailCategory> _categoryFirstOpenList; // that were loaded
    std::set<MailCategory> _categoryNewMailNoticeGroup, _categoryMoreUnreadNoticeGroup, _categoryMoreMailScrollGroup;
    std::set<MailCategory> _arrivedSinceAsked;
};
