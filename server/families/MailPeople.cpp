// What the other people write: an answer to every letter, and now and then a first line to a friend.
#include "engine/core/Text.h"
#include "server/Friends.h"
#include "server/Mail.h"
#include "server/Person.h"

using namespace Messages;

namespace {

using Lines = Person::Lines;

constexpr const char* Answers[] = {
    "Your letter made my evening! Let's dance soon, I know just the song.",
    "Oh, somebody still writes letters! I read it twice. See you in the hall?",
    "I was just about to write to you. Tonight, one slow song and one fast one?",
    "Ha, I had to laugh at that. Come by my room, I keep a place for you.",
};
constexpr const char* AnswersThai[] = {
    "ได้รับจดหมายแล้วดีใจมาก! ไว้มาเต้นด้วยกันนะ",
    "กำลังคิดถึงอยู่พอดี คืนนี้เจอกันที่ฮอลล์นะ",
    "อ่านแล้วยิ้มเลย ขอบคุณที่เขียนมานะ",
};
constexpr const char* Thanks[] = {"For me? You are the best! I wear it tonight.",
                                  "I didn't expect that at all. Thank you so much!"};
constexpr const char* FirstLines[] = {
    "I found a new song that suits you. Come and try it with me?",
    "Long time no see! Which mode do you dance at the moment?",
    "You won't believe who got a full combo yesterday. Me!",
};

// The newest unread letter from a user, or null. Mails without a sender are skipped because both
// callers read the first one. The pointer leads into the box itself and is good only until the box
// changes.
const KeptMail* LastUnread(Person& me) {
    const std::vector<KeptMail>& mails = std::as_const(me.World).Of<Mails>(me.UserSeq).Received;
    for (auto mail = mails.rbegin(); mail != mails.rend(); ++mail)
        if (mail->UniqueId.Category == MailCategory::UserRecv && !HasFlag(mail->MailFlags, MailFlags::IsRead) &&
            !mail->SenderUsers.empty())
            return &*mail;
    return nullptr;
}

// A title has room for twenty letters.
std::string AnswerTitle(const std::string& title) {
    // A title that is already an answer gets no second prefix. "Hello!" becomes "Re: Hello!",
    // while one of 17 letters would reach 21 and is cut to "Re: ...".
    const std::string answer = title.starts_with("Re: ") ? title : "Re: " + title;
    return Text::Length(answer) <= 20 ? answer : "Re: ...";
}

void AnswerLetter(Person& me) {
    const KeptMail* letter = LastUnread(me);
    // The letter may be gone or read by the time the timer fires.
    if (!letter) return;
    const KeptMail mail = *letter; // sending changes the box
    // Marked as read before answering, so that the next search does not find the same letter and
    // answer it again.
    me.Send(ReadMailReq{.MailId = mail.UniqueId});
    // A gift comes before the language: thanks are in English even for a letter in Thai.
    const Lines lines = !mail.GiftItems.empty()        ? Lines(Thanks)
                        : Person::IsThai(mail.Message) ? Lines(AnswersThai)
                                                       : Lines(Answers);
    SendMailInfo answer{.Title = mail.GiftItems.empty() ? AnswerTitle(mail.Title) : "Thank you!",
                        .Message = me.OneOf(lines),
                        .IconType = mail.MailIconType,
                        .Targets = {mail.SenderUsers.front().UserSeq}};
    me.Send(SendMailReq{.MailInfo = std::move(answer)});
}

// To a friend who has nothing from him that is still unread.
void WriteToAFriend(Person& me) {
    for (const auto& [user, account] : me.World.Accounts()) {
        // Only players get first lines; the people do not write to each other here.
        if (account.IsPerson() || !Friends::Are(me.World, me.UserSeq, user)) continue;
        const std::vector<KeptMail>& mails = std::as_const(me.World).Of<Mails>(user).Received;
        const bool isWaiting = std::ranges::any_of(mails, [&](const KeptMail& mail) {
            return !HasFlag(mail.MailFlags, MailFlags::IsRead) && !mail.SenderUsers.empty();
        });
        if (isWaiting) continue;
        me.Send(SendMailReq{.MailInfo = {.Title = "Hello!", .Message = me.OneOf(FirstLines), .Targets = {user}}});
        // One letter for each run, to the first friend who fits.
        break;
    }
    // Sets the next run whether a letter went out or not; without this line the chain begun in
    // WakeUp would end.
    me.After(1800 + me.Random(3600), &WriteToAFriend);
}

} // namespace

static void WakeUp(Person& me, const Woke&) { me.After(300 + me.Random(3600), &WriteToAFriend); }
static void Hear(Person& me, const ArrivedMailNtf& notice) {
    if (notice.Category != MailCategory::UserRecv) return;
    const KeptMail* letter = LastUnread(me);
    // Letters from other people stay without an answer, or two of them would write back to each
    // other forever. The timer takes no letter along: AnswerLetter searches again when it runs.
    if (letter && !me.World.Account(letter->SenderUsers.front().UserSeq).IsPerson())
        me.After(6 + me.Random(8), &AnswerLetter);
}
static const Behaviour behaviour(&WakeUp, &Hear);
