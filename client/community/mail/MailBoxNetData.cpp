/*
 * Keeps the loaded mails in one list for all categories, and beside it sets of categories that say
 * what is loaded, what is new, what is unread and where older pages remain. A category's load
 * replaces its mails and resets its marks, while single mails and further pages are merged by
 * their id. Arrivals are noted twice, once as the visible notice and once for the time since the
 * category was last asked for, so that an answer already under way can't wipe the notice of a mail
 * it may lack.
 */
#include "client/community/mail/MailBoxNetData.h"

#include "client/net/NetDataManager.h"
#include "client/player/PlayerChanges.h"

using namespace Messages;

namespace {

bool IsSame(const MailUniqueId& a, const MailUniqueId& b) { return a.Category == b.Category && a.MailSeq == b.MailSeq; }
bool IsOf(const MailInfo& mail, MailCategory category) { return mail.UniqueId.Category == category; }

void Set(std::set<MailCategory>& group, MailCategory category, bool isIn) {
    if (isIn)
        group.insert(category);
    else
        group.erase(category);
}

// Counts a change of Notices on each call, also when the set stays as it was.
void SetNotice(std::set<MailCategory>& group, MailCategory category, bool isIn) {
    Set(group, category, isIn);
    PlayerChanges::Count(&PlayerChanges::Notices);
}

void AddFlags(MailInfo& mail, std::initializer_list<MailFlags> flags) {
    for (MailFlags flag : flags) mail.MailFlags |= flag;
}

// Whether `mail` is no newer than this one, of the same category.
bool IsUpTo(const MailInfo& mail, const MailUniqueId& last) {
    // Numbers are compared only within a category: with last at 7, mails 5 and 7 of it pass, 9
    // doesn't.
    return mail.UniqueId.Category == last.Category && mail.UniqueId.MailSeq <= last.MailSeq;
}

} // namespace

bool MailBoxNetData::CheckNotice_Mail() const {
    return !_categoryNewMailNoticeGroup.empty() || !_categoryMoreUnreadNoticeGroup.empty();
}

bool MailBoxNetData::CheckNotice_Category(MailCategory category) const {
    return CheckNotice_NewMail(category) || CheckNotice_MoreRead(category);
}

void MailBoxNetData::SetNotice_NewMail(MailCategory category, bool mailNotice) {
    SetNotice(_categoryNewMailNoticeGroup, category, mailNotice);
    // Turning the notice off also forgets the arrival, so LoadCategory won't bring it back.
    Set(_arrivedSinceAsked, category, mailNotice);
}

void MailBoxNetData::SetNotice_MoreUnread(MailCategory category, bool mailNotice) {
    SetNotice(_categoryMoreUnreadNoticeGroup, category, mailNotice);
}

void MailBoxNetData::SetCategoryMoreMailScroll(MailCategory category, bool hasMore) {
    Set(_categoryMoreMailScrollGroup, category, hasMore);
}

MailUniqueId MailBoxNetData::GetMailUniqueId(MailCategory category, bool isTop) const {
    if (category == MailCategory::None) return {};
    const MailInfo* found = nullptr;
    // One comparison serves both ends. For 5, 9, 7 with isTop, 9 replaces 5 and 7 fails against 9;
    // without isTop, 5 stays, as neither of the others is smaller.
    for (const MailInfo& mail : _netMailList)
        if (IsOf(mail, category) && (!found || (mail.UniqueId.MailSeq > found->UniqueId.MailSeq) == isTop))
            found = &mail;
    return found ? found->UniqueId : MailUniqueId{.Category = category};
}

MailInfo* MailBoxNetData::Find(const MailUniqueId& mailId) {
    auto found =
        std::ranges::find_if(_netMailList, [&](const MailInfo& mail) { return IsSame(mail.UniqueId, mailId); });
    return found == _netMailList.end() ? nullptr : &*found;
}

const MailInfo* MailBoxNetData::GetMail(const MailUniqueId& mailId) const {
    return const_cast<MailBoxNetData*>(this)->Find(mailId);
}

void MailBoxNetData::AddAndUpdateMail(const MailInfo& netMailInfo) {
    // A known mail is overwritten in place and keeps its position in the list.
    if (MailInfo* known = Find(netMailInfo.UniqueId))
        *known = netMailInfo;
    else
        _netMailList.push_back(netMailInfo);
}

void MailBoxNetData::RemoveMail(const MailUniqueId& mailId) {
    std::erase_if(_netMailList, [&](const MailInfo& mail) { return IsSame(mail.UniqueId, mailId); });
}

// With the first-open marks gone, CheckCategoryFirstOpen is true again for each category, so the
// mails get asked for anew.
void MailBoxNetData::ClearMails() {
    _netMailList.clear();
    _categoryFirstOpenList.clear();
    _categoryMoreMailScrollGroup.clear();
}

void MailBoxNetData::ClearCategoryMail(MailCategory category) {
    std::erase_if(_netMailList, [category](const MailInfo& mail) { return IsOf(mail, category); });
}

void MailBoxNetData::LoadCategory(const CategoryMailInfo& info) {
    const MailCategory category = info.Category;
    SetCategoryFirstOpen(category);
    // Asked, then an arrival, then this answer: the notice stays on. Without an arrival in between
    // it goes off.
    SetNotice_NewMail(category, _arrivedSinceAsked.contains(category));
    // Has to come before the new mails are added, or those the servers no longer list would
    // remain.
    ClearCategoryMail(category);
    SetNotice_MoreUnread(category, info.HasUnread);
    SetCategoryMoreMailScroll(category, info.HasMoreMail);
    for (const MailInfo& mail : info.MailInfos) AddAndUpdateMail(mail);
}

void MailBoxNetData::UpdateMailExpireTimeCheck() {
    std::erase_if(_netMailList, [&, now = NetDataManager::ServerTime()](const MailInfo& mail) {
        if (HasFlag(mail.MailFlags, MailFlags::IsInfinity) || DateTime(mail.ExpirationTimeTicks) >= now) return false;
        // Takes the loaded mark off the category, not the other mails out of the list.
        ClearCategoryFirstOpen(mail.UniqueId.Category);
        return true;
    });
}

void MailBoxNetData::RemoveAllReadMail(const MailUniqueId& lastMailId) {
    std::erase_if(_netMailList, [&](const MailInfo& mail) {
        // Both flags are needed: a mail that is read but not marked as obtained stays.
        return IsUpTo(mail, lastMailId) && HasFlag(mail.MailFlags, MailFlags::IsRead) &&
               HasFlag(mail.MailFlags, MailFlags::IsObtained);
    });
}

void MailBoxNetData::SetRead(const MailUniqueId& mailId) {
    if (MailInfo* mail = Find(mailId)) AddFlags(*mail, {MailFlags::IsRead});
}

// With isAll, mailId is an upper bound within its category; otherwise it names the one mail to
// mark.
void MailBoxNetData::UpdateMailReadAndGiftGet(bool isAll, const MailUniqueId& mailId) {
    for (MailInfo& mail : _netMailList)
        if (isAll ? IsUpTo(mail, mailId) : IsSame(mail.UniqueId, mailId))
            AddFlags(mail, {MailFlags::IsRead, MailFlags::IsObtained});
}
