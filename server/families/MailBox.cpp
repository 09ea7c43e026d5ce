// The mailbox, from the side of its owner.
#include "server/Mail.h"

#include "engine/core/Text.h"
#include "protocol/Limits.h"
#include "server/Answers.h"
#include "server/Bag.h"
#include "server/Contacts.h"
#include "server/Fams.h"
#include "server/Friends.h"
#include "server/Listeners.h"

using namespace Messages;

namespace {

constexpr size_t PageSize = 20, MostReceivers = 100;
// The limit of the archive alone; ArchiveMail is the one that checks it.
constexpr int MostKept = 50;

void AddFlags(MailInfo& mail, std::initializer_list<MailFlags> flags) {
    for (MailFlags flag : flags) mail.MailFlags |= flag;
}
bool Has(const MailInfo& mail, MailFlags flag) { return HasFlag(mail.MailFlags, flag); }

// The flag wins over the date: an infinite mail may carry any expiration time, even an old one.
bool IsExpired(const Caller& caller, const MailInfo& mail) {
    return !Has(mail, MailFlags::IsInfinity) && mail.ExpirationTimeTicks < caller.Now().ticks;
}

// Expired mails are thrown out here, on access, and not by a timer. The erase moves the mails
// behind them, so a reference or pointer into the box taken earlier must not be used after a call.
// HasUnread and AddPage come through here too.
std::vector<KeptMail>& Box(Caller& caller) {
    std::vector<KeptMail>& mails = caller.Own<Mails>().Received;
    std::erase_if(mails, [&](const KeptMail& mail) { return IsExpired(caller, mail); });
    return mails;
}

// Searches the list as it is and not through Box, which would throw an expired mail out first and
// turn Expired into NotFound. The creation time in the id is not compared. The reference holds
// only until the box changes.
template <class Result> KeptMail& Find(Caller& caller, const MailUniqueId& id, Result notFound, Result expired) {
    std::vector<KeptMail>& mails = caller.Own<Mails>().Received;
    auto mail = std::ranges::find_if(mails, [&](const KeptMail& kept) {
        return kept.UniqueId.Category == id.Category && kept.UniqueId.MailSeq == id.MailSeq;
    });
    Require(mail != mails.end(), notFound);
    Require(!IsExpired(caller, *mail), expired);
    return *mail;
}

bool HasUnread(Caller& caller, MailCategory category) {
    return std::ranges::any_of(Box(caller), [category](const KeptMail& mail) {
        return mail.UniqueId.Category == category && !Has(mail, MailFlags::IsRead);
    });
}

// None is refused and Archived is the highest value that passes. The order of the enum matters
// here.
void RequireCategory(MailCategory category) {
    Require(category > MailCategory::None && category <= MailCategory::Archived, ResultCode::MailInvalidCategory);
}

// The mails after this one, from new to old; from the newest one on when it has no number. Whether more follow.
bool AddPage(Caller& caller, const MailUniqueId& last, size_t count, std::vector<MailInfo>& page) {
    const std::vector<KeptMail>& mails = Box(caller);
    for (auto mail = mails.rbegin(); mail != mails.rend(); ++mail) {
        // The newest mails stand at the end of the list, hence the walk from the back. The
        // categories share one list, so those of the others are skipped.
        if (mail->UniqueId.Category != last.Category) continue;
        if (last.MailSeq != 0 && mail->UniqueId.MailSeq >= last.MailSeq) continue;
        // Asked only once a further mail fits, so a full page alone does not mean more. With a
        // count of 20, 20 mails give false and the 21st gives true. A count of 0 adds nothing and
        // just tells whether a mail follows.
        if (page.size() == count) return true;
        page.push_back(WrittenMail(caller, *mail));
    }
    return false;
}

CategoryMailInfo CategoryOf(Caller& caller, MailCategory category) {
    RequireCategory(category);
    CategoryMailInfo info{.Category = category};
    // An id without a number asks for the first page.
    info.HasMoreMail = AddPage(caller, {.Category = category}, PageSize, info.MailInfos);
    info.HasUnread = HasUnread(caller, category);
    return info;
}

std::vector<MailCategoryUnreadInfo> UnreadInfos(Caller& caller) {
    std::vector<MailCategoryUnreadInfo> infos;
    // Sent mails need no mark, since SendMail stores them as read, and archived ones are not
    // reported here either.
    for (MailCategory category : {MailCategory::System, MailCategory::Fam, MailCategory::UserRecv})
        infos.push_back({.Category = category, .HasUnread = HasUnread(caller, category)});
    return infos;
}

} // namespace

static void ConnectSession(Caller& caller, const ConnectMailReq& request, ConnectMailRes& answer) {
    answer.EncryptKey = caller.Connect(request.UserSeq);
}

static void EnterMailBox(Caller& caller, const EnterMailBoxReq& request, EnterMailBoxRes& answer) {
    // CategoryOf checks each category, so one wrong value refuses the whole request.
    for (MailCategory category : request.Category) answer.MailInfos.push_back(CategoryOf(caller, category));
    answer.RecentlyContacts = Contacts::Of(caller);
    answer.MailUnreadInfos = UnreadInfos(caller);
}

static void EnterMailCategory(Caller& caller, const EnterCategoryMailReq& request, EnterCategoryMailRes& answer) {
    answer.CategoryInfo = CategoryOf(caller, request.Category);
}

static void GetMailPage(Caller& caller, const GetMailPageReq& request, GetMailPageRes& answer) {
    // AddPage does not check the category itself; an unknown one would just look like an empty
    // page.
    RequireCategory(request.LastMailId.Category);
    answer.Category = request.LastMailId.Category;
    answer.HasMoreMail = AddPage(caller, request.LastMailId, PageSize, answer.MailInfos);
}

static void AddUnread(Caller& caller, const PlayerDataAsked& asked) {
    asked.Data.MailUnreadInfos = UnreadInfos(caller);
}

// ---- One mail

static void ReadMails(Caller& caller, const ReadMailReq& request, ReadMailRes& answer) {
    // The flag has to be set before HasUnread runs, or this mail would still count as unread.
    // HasUnread may also erase from the box, so the reference from Find is not kept beyond this
    // line.
    AddFlags(Find(caller, request.MailId, ReadMailResult::NotFound, ReadMailResult::Expired), {MailFlags::IsRead});
    answer = {.HasUnread = HasUnread(caller, request.MailId.Category), .MailId = request.MailId};
}

static void ArchiveMail(Caller& caller, const ArchiveMailReq& request, ArchiveMailRes& answer) {
    // A copy, not a reference: the box is purged, loses the original and gains a new entry before
    // the content is needed again.
    const KeptMail mail = Find(caller, request.MailId, ArchiveMailResult::NotFound, ArchiveMailResult::Expired);
    Require(mail.UniqueId.Category != MailCategory::UserSent, ResultCode::MailInvalidCategory);
    std::vector<KeptMail>& mails = Box(caller);
    const auto kept = std::ranges::count_if(
        mails, [](const KeptMail& other) { return other.UniqueId.Category == MailCategory::Archived; });
    // The mail to be archived comes on top: with 49 kept it becomes the fiftieth, with 50 it is
    // refused. Nothing has been moved up to here, so a refusal leaves the mail where it was.
    Require(kept < MostKept, ArchiveMailResult::IsFull);
    std::erase_if(mails, [&](const KeptMail& other) { return other.UniqueId == mail.UniqueId; });
    KeptMail& copy = caller.Own<Mails>().Add(MailCategory::Archived, MailType::None, caller.Now());
    // The archived mail keeps the time at which it was first created but takes the number and
    // category of its new entry. This has to be saved now, because the assignment below overwrites
    // the id of the entry with the old one.
    const MailUniqueId id{mail.UniqueId.CreationTimeTicks, copy.UniqueId.MailSeq, copy.UniqueId.Category};
    copy = mail;
    copy.UniqueId = id;
    // The copy brought the old expiration time along; the flag makes IsExpired ignore it.
    AddFlags(copy, {MailFlags::IsInfinity});
    // Both ids are needed by the receiver of the answer: the mail has a new one in the archive,
    // and the old one is gone from its category.
    answer = {.MailInfo = WrittenMail(caller, copy), .DeletedMailId = mail.UniqueId};
}

// ---- Several mails

// One that has waited for this ends like any other from now on; only those that he keeps stay.
static void LetEnd(KeptMail& fetched, DateTime now) {
    // Archived mails are infinite too, so the flag alone would not do: the category keeps them
    // from being given an end.
    if (fetched.UniqueId.Category != MailCategory::System || !Has(fetched, MailFlags::IsInfinity)) return;
    // Assigned and not added, because AddFlags can only set: this is what takes IsInfinity away.
    // Without that the new date would have no effect.
    fetched.MailFlags = MailFlags::IsRead | MailFlags::IsObtained;
    fetched.ExpirationTimeTicks = now.AddDays(Mails::DaysToKeep).ticks;
}

static void ReceiveGifts(Caller& caller, const ReceiveGiftsReq& request, ReceiveGiftsRes& answer) {
    RequireCategory(request.MailId.Category);
    using enum ReceiveGiftsResult;
    std::vector<GiftItemInfo> gifts;
    // Only collects the gifts and marks the mail; the granting follows once all mails are done. A
    // mail whose gifts were already taken adds none, so asking for all of them twice does not give
    // anything twice.
    const auto take = [&](KeptMail& mail) {
        if (!Has(mail, MailFlags::IsObtained)) std::ranges::copy(mail.GiftItems, std::back_inserter(gifts));
        AddFlags(mail, {MailFlags::IsRead, MailFlags::IsObtained});
        LetEnd(mail, caller.Now());
    };
    if (request.IsAll) {
        // The number in the request is an upper bound. If it is 40, a mail with number 41 that
        // came in meanwhile stays unread and keeps its gifts.
        for (KeptMail& mail : Box(caller))
            if (mail.UniqueId.Category == request.MailId.Category && mail.UniqueId.MailSeq <= request.MailId.MailSeq)
                take(mail);
    } else {
        KeptMail& mail = Find(caller, request.MailId, NotFound, Expired);
        // A mail without gifts, or one that is already emptied, counts as not found. The request
        // for all is not that strict and simply marks such mails.
        Require(!mail.GiftItems.empty() && !Has(mail, MailFlags::IsObtained), NotFound);
        take(mail);
    }
    Bag bag(caller); // after the mails: what it grants counts for missions, and these can bring new ones
    for (const GiftItemInfo& gift : gifts) answer.GiftInfos.push_back(bag.Grant(gift));
    answer.IsAll = request.IsAll;
    answer.MailId = request.MailId;
    answer.HasUnread = HasUnread(caller, request.MailId.Category);
    // Taken after the last grant, so that the changes of all gifts are in it.
    answer.RefreshInfo = bag.TakeChanges();
}

static void DeleteMails(Caller& caller, const DeleteMailReq& request, DeleteMailRes& answer) {
    const MailCategory category = request.LastMailId.Category;
    RequireCategory(category);
    std::vector<KeptMail>& mails = Box(caller);
    // An id that matches nothing, perhaps because Box has just dropped the mail, is passed over
    // without an error. Each id is matched by its own category.
    for (const MailUniqueId& id : request.MailIds)
        std::erase_if(mails, [&](const KeptMail& mail) {
            return mail.UniqueId.Category == id.Category && mail.UniqueId.MailSeq == id.MailSeq;
        });
    answer.MailIds = request.MailIds;
    answer.Category = category;
    answer.HasUnread = HasUnread(caller, category);
    // Fills the gap in the list: whoever deletes three mails gets up to three older ones that
    // follow the last mail he has.
    answer.HasMoreMail = AddPage(caller, request.LastMailId, request.MailIds.size(), answer.MailInfos);
}

static void DeleteAllReadMails(Caller& caller, const DeleteAllReadMailReq& request, DeleteAllReadMailRes& answer) {
    const MailCategory category = request.TopMailId.Category;
    RequireCategory(category);
    // Both flags are needed, so a mail that was read but still holds its gifts survives. So does
    // everything newer than the top mail of the request, which its owner may not have seen yet.
    std::erase_if(Box(caller), [&](const KeptMail& mail) {
        return mail.UniqueId.Category == category && mail.UniqueId.MailSeq <= request.TopMailId.MailSeq &&
               Has(mail, MailFlags::IsRead) && Has(mail, MailFlags::IsObtained);
    });
    answer.TopMailId = request.TopMailId;
    answer.Category = category;
    answer.HasMoreMail = AddPage(caller, request.LastMailId, PageSize, answer.MailInfos);
}

// ---- Writing

template <class Result> static void CheckTexts(const std::string& title, const std::string& message) {
    Require(!title.empty() && Text::Length(title) <= Limits::MailTitle, Result::Title);
    Require(!message.empty() && Text::Length(message) <= Limits::Mail, Result::Message);
}

static std::vector<int64_t> ReceiversOf(Caller& caller, const SendMailInfo& mail) {
    std::vector<int64_t> receivers;
    // Doubles are dropped here, so nobody gets a letter twice and the limit below counts different
    // users. The first place of each user is kept.
    for (int64_t user : mail.Targets)
        if (!std::ranges::count(receivers, user)) receivers.push_back(user);
    // The nickname counts only when no targets are given; with both, it is ignored.
    if (receivers.empty()) {
        const UserAccount* account = std::as_const(caller.World).FindByNick(mail.TargetUserNick);
        Require(account, SendMailResult::NoUser);
        receivers.push_back(account->UserSeq());
    }
    Require(receivers.size() <= MostReceivers, SendMailResult::TooManyUsers);
    // The writer's own number anywhere among the targets refuses the letter for everybody, instead
    // of just being left out.
    Require(!std::ranges::count(receivers, caller.UserSeq), ResultCode::InvalidParameter);
    return receivers;
}

// A letter without a name gives away no more than who can be answered.
static UserSimple SenderOf(const UserSimple& user, bool isAnonymous) {
    if (!isAnonymous) return user;
    // Starts empty and takes over single fields, so a field added to UserSimple later stays hidden
    // until it is copied here. The number has to remain, as answers are addressed with it.
    UserSimple nobody;
    nobody.UserSeq = user.UserSeq;
    nobody.AvatarGender = user.AvatarGender;
    return nobody;
}

static void SendMail(Caller& caller, const SendMailReq& request, SendMailRes& answer) {
    const SendMailInfo& letter = request.MailInfo;
    using enum SendMailResult;
    CheckTexts<SendMailResult>(letter.Title, letter.Message);
    std::vector<int64_t> receivers = ReceiversOf(caller, letter);
    // A block in either direction takes the receiver out, and the others still get the letter.
    // Only when nobody is left does the writer hear of it. Doing this before the options are asked
    // keeps Blocked and NotAccepted apart.
    std::erase_if(receivers, [&](int64_t user) {
        return Friends::HasBlocked(caller.World, user, caller.UserSeq) ||
               Friends::HasBlocked(caller.World, caller.UserSeq, user);
    });
    Require(!receivers.empty(), Blocked);
    std::erase_if(receivers, [&](int64_t user) {
        return !Contacts::Accepts(caller.World, user, &PlayerOptions::Mail, caller.UserSeq);
    });
    Require(!receivers.empty(), NotAccepted);

    const bool isAnonymous = letter.IconType == MailIconType::Anonymous;
    // Any icon other than the anonymous one becomes the normal one, so a writer cannot give his
    // letter the look of another kind of mail.
    const MailIconType icon = isAnonymous ? MailIconType::Anonymous : MailIconType::NormalMail;
    // The sent copy lies in the writer's own list of received mails and is told apart by its
    // category.
    KeptMail& copy = caller.Own<Mails>().Add(MailCategory::UserSent, MailType::SentUserMail, caller.Now());
    copy.MailIconType = icon;
    copy.Title = letter.Title;
    copy.Message = letter.Message;
    // Marked as done, so that it never shows as unread and deleting all read mails can remove it.
    AddFlags(copy, {MailFlags::IsRead, MailFlags::IsObtained});
    // In the sent copy the field holds the receivers, hidden in the same way as the sender when
    // the letter is anonymous.
    for (int64_t user : receivers)
        copy.SenderUsers.push_back(SenderOf(std::as_const(caller.World).Account(user).Simple(), isAnonymous));
    answer.MailInfo = copy;
    for (int64_t user : receivers) {
        KeptMail& mail = DeliverMail(caller, user, MailCategory::UserRecv, MailType::UserMail, icon);
        mail.Title = letter.Title;
        mail.Message = letter.Message;
        mail.SenderUsers = {SenderOf(caller.Account().Simple(), isAnonymous)};
        // There is nothing to take, so the mail counts as obtained at once and can be cleared
        // after reading. IsRead is left out, as the receiver has yet to open it.
        AddFlags(mail, {MailFlags::IsObtained});
    }
    // An anonymous letter leaves no trace among the recent contacts.
    if (!isAnonymous) Contacts::Remember(caller, receivers);
}

static void SendFamMail(Caller& caller, const SendFamMailReq& request, SendFamMailRes&) {
    CheckTexts<SendFamMailResult>(request.Title, request.Message);
    const Fam& fam = Fams::Of(caller, SendFamMailResult::NotAllowed);
    // Being in a fam is not enough: it must be the one named in the request, and the position must
    // allow it.
    Require(fam.FamSeq == request.FamSeq && Fams::HasPosition(caller, Fams::FamPosition::SubMaster),
            SendFamMailResult::NotAllowed);
    // The sender is not left out, so he finds the notice in his own box like the other members.
    for (const FamMember& member : fam.Members) {
        KeptMail& mail =
            DeliverMail(caller, member.UserSeq, MailCategory::Fam, MailType::FamNotice, MailIconType::FamNotice);
        mail.Title = request.Title;
        mail.Message = request.Message;
        mail.SenderUsers = {caller.Account().Simple()};
        AddFlags(mail, {MailFlags::IsObtained});
    }
}

static void GetRecentContacts(Caller& caller, const GetRecentContactsReq& request, GetRecentContactsRes& answer) {
    answer.ContactType = request.ContactType;
    answer.RecentContacts = Contacts::Of(caller);
}

// ---- What waits in a new player's box, and in the veteran's

static void Welcome(Caller& caller, const AvatarMade&) {
    // The people of the server get no gifts, only players do.
    if (caller.Account().IsPerson()) return;
    SendGifts(caller, "mail_welcome",
              {{ObtainType::Monetary_Money, static_cast<int64_t>(MonetaryType::Den), 3000},
               {ObtainType::Item_Event_Box, 1, 1}});
}

static const Answers answers(&ConnectSession, &EnterMailBox, &EnterMailCategory, &GetMailPage, &ReadMails, &ArchiveMail,
                             &ReceiveGifts, &DeleteMails, &DeleteAllReadMails, &SendMail, &SendFamMail,
                             &GetRecentContacts);
static const Listeners listeners(&AddUnread, &Welcome);
