/*
 * Checks what the client remembers of mails and contacts, and how the mail window shows a long
 * text. The store tests feed an empty store with what the servers would send and read back its
 * order, its ids and its marks for news, without any servers. The last contacts are tested the
 * same way, while the window's test plays a whole signed-in player. Helpers make mails and users
 * that have little more than a number.
 */
#include "client/community/mail/CMailInfo.h"
#include "client/community/mail/MailBoxNetData.h"
#include "client/community/mail/MailBox_MailMessagePanel.h"
#include "client/community/mail/UserTargetSelectorNetData.h"
#include "client/net/NetDataManager.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/ScrollView.h"
#include "tests/Player.h"

#include <gtest/gtest.h>

namespace {

using namespace Messages;

constexpr auto System = MailCategory::System;

// Number and creation time are the same, so a higher number is also a newer mail. No expiration is
// set, which counts as long past unless the mail has IsInfinity.
MailInfo Mail(int64_t seq, std::initializer_list<MailFlags> flags = {}, MailCategory category = System) {
    MailInfo mail{.UniqueId = {.CreationTimeTicks = seq, .MailSeq = seq, .Category = category}};
    for (MailFlags flag : flags) mail.MailFlags |= flag;
    return mail;
}
std::vector<int64_t> SeqsOf(const MailBoxNetData& store) {
    std::vector<int64_t> seqs;
    for (const MailInfo& mail : store.MailList()) seqs.push_back(mail.UniqueId.MailSeq);
    return seqs;
}
std::vector<int64_t> SeqsOf(const std::vector<UserSimple>& users) {
    std::vector<int64_t> seqs;
    for (const UserSimple& user : users) seqs.push_back(user.UserSeq);
    return seqs;
}
UserSimple User(int64_t seq) {
    UserSimple user;
    user.UserSeq = seq;
    return user;
}

TEST(MailBoxNetData, KnowsAMailByItsCategoryAndNumber) {
    MailBoxNetData store;
    store.AddAndUpdateMail(Mail(3));
    store.AddAndUpdateMail(Mail(7));
    store.AddAndUpdateMail(Mail(3, {}, MailCategory::Fam));
    // Category and number match the first mail, so it is replaced where it stands, though its
    // creation time differs. The last 3 in the list is the one of Fam.
    MailInfo again = Mail(3, {MailFlags::IsRead});
    again.UniqueId.CreationTimeTicks = 99;
    store.AddAndUpdateMail(again);
    EXPECT_EQ(SeqsOf(store), (std::vector<int64_t>{3, 7, 3}));
    EXPECT_EQ(store.GetMail({.MailSeq = 3, .Category = System})->UniqueId.CreationTimeTicks, 99);
    // The top is the highest number: 7 wins although mail 3 now has the later time, 99.
    EXPECT_EQ(store.GetMailUniqueId(MailCategory::System, /*isTop=*/true).MailSeq, 7);
    EXPECT_EQ(store.GetMailUniqueId(MailCategory::System, /*isTop=*/false).MailSeq, 3);
    // A category without mails still gives an id that names it, with the rest at its defaults.
    EXPECT_EQ(store.GetMailUniqueId(MailCategory::UserRecv, true), (MailUniqueId{.Category = MailCategory::UserRecv}));
    EXPECT_EQ(store.GetMailUniqueId(MailCategory::None, true), MailUniqueId());
}

TEST(MailBoxNetData, RemovesWhatIsDoneUpToTheNewestThatThePlayerSaw) {
    using enum MailFlags;
    MailBoxNetData store;
    for (const MailInfo& mail : {Mail(1, {IsRead, IsObtained}), Mail(2, {IsRead}), Mail(3, {IsRead, IsObtained}),
                                 Mail(4, {IsRead, IsObtained})})
        store.AddAndUpdateMail(mail);
    // Mails 1 and 3 are read and their gifts fetched, so they go. Mail 2 still has its gift to
    // fetch, and mail 4 is newer than the last one seen.
    store.RemoveAllReadMail({.MailSeq = 3, .Category = System});
    EXPECT_EQ(SeqsOf(store), (std::vector<int64_t>{2, 4}));
    // Now nothing is left to fetch in mail 2, and the limit of 9 covers mail 4 too. No mail needs
    // to have that number.
    store.UpdateMailReadAndGiftGet(/*isAll=*/true, {.MailSeq = 2, .Category = System});
    store.RemoveAllReadMail({.MailSeq = 9, .Category = System});
    EXPECT_TRUE(store.MailList().empty());
}

TEST(MailBoxNetData, LoadsACategoryAgainThatHasLostAMailByTime) {
    NetDataManager::SetServerTime(DateTime(2026, 5, 1));
    MailBoxNetData store;
    // Of the three mails, the first expires, the second stays by its flag alone, and the third has
    // one day left.
    MailInfo lasting = Mail(2, {MailFlags::IsInfinity}), valid = Mail(3);
    valid.ExpirationTimeTicks = DateTime(2026, 5, 2).ticks;
    store.LoadCategory({.Category = System, .MailInfos = {Mail(1), lasting, valid}, .HasMoreMail = true});
    EXPECT_FALSE(store.CheckCategoryFirstOpen(MailCategory::System));
    store.UpdateMailExpireTimeCheck();
    EXPECT_EQ(SeqsOf(store), (std::vector<int64_t>{2, 3}));
    // A loaded category counts as not yet opened once time has taken a mail from it, so the next
    // look asks the servers again.
    EXPECT_TRUE(store.CheckCategoryFirstOpen(MailCategory::System));
    EXPECT_TRUE(store.CheckMoreMailScroll(MailCategory::System));
}

TEST(MailBoxNetData, HasNewsUntilTheCategoryIsLoaded) {
    MailBoxNetData store;
    EXPECT_FALSE(store.CheckNotice_Mail());
    store.SetNotice_NewMail(MailCategory::System, true);
    EXPECT_TRUE(store.CheckNotice_Mail());
    // Asking comes before loading, as in the game. The answer ends the mark for new mail, but its
    // HasUnread keeps the category marked until that is cleared as well.
    store.AskedForCategory(MailCategory::System);
    store.LoadCategory({.Category = System, .HasUnread = true});
    EXPECT_FALSE(store.CheckNotice_NewMail(MailCategory::System));
    EXPECT_TRUE(store.CheckNotice_Category(MailCategory::System));
    store.SetNotice_MoreUnread(MailCategory::System, false);
    EXPECT_FALSE(store.CheckNotice_Mail());
}

TEST(PopMailBox, ShowsEachMailFromItsTop) {
    Player player;
    player.Do("given Veteran\nsigned in");
    // The doubled backslashes leave \n for the JSON of the command, which turns it into line
    // breaks. Twenty lines are enough to scroll.
    const std::string lines =
        "1\\n2\\n3\\n4\\n5\\n6\\n7\\n8\\n9\\n10\\n11\\n12\\n13\\n14\\n15\\n16\\n17\\n18\\n19\\n20";
    for (const std::string title : {"First", "Second"})
        player.Do("server as Mina MailBox.SendMail {\"MailInfo\": {\"Title\": \"" + title + "\", \"Message\": \"" +
                  lines + "\", \"TargetUserNick\": \"Veteran\"}}");
    player.Do("open PopMailBox\ntap PopMailBox/Tabs/Received\ntap \"First\"\ndrag Words by 0 200\nwait 1");
    const auto words =
        Scenes::FindAny<MailBox_MailMessagePanel>()->GetObject().Find("Words")->GetComponent<ScrollView>();
    // 1 is the top. Without this check the last one would also pass if the drag had moved nothing.
    EXPECT_LT(words->VerticalNormalizedPosition(), 0.9f);
    player.Do("tap \"Second\"");
    EXPECT_FLOAT_EQ(words->VerticalNormalizedPosition(), 1);
}

TEST(UserTargetSelectorNetData, PutsThePartnerFirstAndTheLastContactsBeforeOlderOnes) {
    UserTargetSelectorNetData contacts;
    UserContactInfo info{.IsCouple = true, .CoupleSimpleInfo = User(4)};
    // User 4 is the partner and a friend, and must be listed once, in front.
    info.FriendUserSimpleInfos = {User(2), User(4), User(6)};
    for (int64_t seq = 20; seq < 34; ++seq) info.RecentUserSimpleInfos.push_back(User(seq));
    info.RecentUserSimpleInfos.push_back(User(5));
    contacts.SetUserContactInfo(info);
    EXPECT_EQ(SeqsOf(contacts.FriendList()), (std::vector<int64_t>{4, 2, 6}));
    // The three go to the front by number, and 5 moves there instead of standing twice. That makes
    // 17 contacts, of which 15 are kept: 3, 5, 7 and 20 to 31.
    contacts.AddRecentUserList({User(7), User(3), User(5)});
    const std::vector<int64_t> recent = SeqsOf(contacts.RecentUserList());
    ASSERT_EQ(recent.size(), 15);
    EXPECT_EQ((std::vector(recent.begin(), recent.begin() + 4)), (std::vector<int64_t>{3, 5, 7, 20}));
    EXPECT_EQ(recent.back(), 31);
}

} // namespace
