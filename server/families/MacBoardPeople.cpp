// What the other people write on the bulletin board, and what they think of the player's posts.
#include "engine/core/Format.h"
#include "protocol/MailBox.h"
#include "server/Accounts.h"
#include "server/Fams.h"
#include "server/Listeners.h"
#include "server/MacBoards.h"
#include "server/People.h"
#include "server/Person.h"

using namespace Messages;

namespace {

// A post that is there from the start. WriteEarlierPosts hands it to the person with the matching
// place.
struct Post {
    int place; // of its author among the people
    BbsType board;
    int age, hobby, interest; // the tags' numbers; 0 for none
    // Stored as a bare number, so these likes name nobody.
    int likes;
    const char* text;
};

using enum BbsType;
// The newest first.
constexpr Post Posts[] = {
    {0, User, 2, 1, 6, 214,
     "Dancing every night from nine. If you see me in the hall, just jump in. I don't bite, I only spin."},
    {6, User, 1, 4, 1, 37, "Day three! I can finally tell left from up. Looking for patient friends :)"},
    {10, User, 2, 5, 6, 88, "ทำขนมเสร็จแล้วมาเต้นต่อ ใครอยากชิมบ้าง"},
    {5, User, 3, 8, 5, 156, "Full combo on Neon Rush at 160 BPM. Who wants to take that crown from me?"},
    {8, User, 2, 1, 4, 131, "Found boots that match the silver jacket. My whole week is saved."},
    {17, User, 2, 6, 2, 42, "Back from the mountains, legs like jelly. One slow song, anyone?"},
    {2, User, 1, 1, 1, 73, "หาเพื่อนเต้นช่วงเย็นค่ะ เพลงช้าก็ได้ เพลงเร็วก็สู้"},
    {3, User, 3, 3, 6, 29, "Film night is over and the popcorn is gone. Time to dance it off."},
    {18, User, 2, 7, 1, 64,
     "It's raining, I have tea and a good book, and still I'm here. What does that say about me?"},
    {11, User, 2, 2, 5, 95, "คืนนี้สองทุ่มเจอกันเหมือนเดิม ใครมาสายร้องเพลงให้ฟังหนึ่งเพลง"},
    {12, User, 3, 1, 4, 118, "Hat number 41! Ask me about the one with the wings."},
    {19, User, 2, 8, 6, 51, "I dance backwards so that I can see who follows me."},
    {4, User, 2, 2, 5, 187, "If your thumbs don't hurt, the song was too slow."},
    {14, User, 1, 4, 1, 22, "Hello! Which one is the judge key? Everybody tells me something else..."},
    {13, User, 3, 8, 5, 102, "Ninety-nine perfects and one great. I will not sleep tonight."},
    {16, User, 2, 2, 0, 240, "Thank you for 200 likes! Tonight I dance for all of you."},
    {7, User, 2, 4, 3, 47, "แฟมเรายังมีที่ว่างนะ ขำๆ ไม่เครียด ทักมาได้เลย"},
    {9, User, 4, 5, 6, 33, "Forty-two, two kids, one hour a day to dance. This is my hour."},

    {1, Couple, 2, 1, 2, 61, "I lead, you follow, and on the chorus we swap. Deal?"},
    {10, Couple, 2, 2, 2, 84, "อยากได้คู่เต้นที่ชอบเพลงช้าเหมือนกันค่ะ"},
    {17, Couple, 2, 6, 2, 49, "Looking for somebody who laughs when I miss the finish. I miss it a lot."},
    {18, Couple, 2, 7, 2, 57, "Rainy days, warm tea, one song together. That's all I ask for."},
    {11, Couple, 2, 1, 2, 39, "หาคู่ลงแข่งวันเสาร์ครับ ซ้อมด้วยกันก่อนก็ได้"},
    {16, Couple, 2, 2, 2, 143, "Two hearts, 128 BPM. Who keeps up?"},
    {9, Couple, 4, 5, 2, 26, "I cook, you choose the song. Slow ones win."},
    {8, Couple, 2, 1, 2, 77, "Matching shoes or no deal!"},

    {14, Secret, 1, 0, 6, 0, "I still look at my hands when I dance. Please tell nobody."},
    {5, Secret, 3, 0, 6, 0, "Sometimes I lose on purpose, so that a newcomer has a good evening."},
    {2, Secret, 1, 0, 2, 0, "แอบชอบคนที่เต้นด้วยกันเมื่อวาน เขาจะรู้ไหมนะ"},
    {8, Secret, 2, 0, 4, 0, "I bought the same jacket twice. They were both on sale, I swear."},
    {13, Secret, 3, 0, 5, 0, "I tell everyone that I never practise. I practise every single morning."},
    {10, Secret, 2, 0, 6, 0, "ซื้อชุดใหม่อีกแล้ว เดือนนี้กินบะหมี่กึ่งสำเร็จรูปแน่นอน"},
    {1, Secret, 2, 0, 2, 0, "There is someone in the hall for whom I always leave the place beside me free."},
    {3, Secret, 3, 0, 1, 0, "I was too shy to say hello for a month. Today I did, and now we are friends."},
};

// One is picked by the fam's number, so a fam keeps its text: number 7 gives 7 % 5 = 2, the third.
// Adding or removing a text changes which fam gets which.
constexpr const char* FamTexts[] = {
    "We dance from eight to ten, and talk until midnight. Newcomers are welcome!",
    "แฟมอบอุ่น คุยกันทุกวัน เล่นไม่เก่งก็สอนให้ได้นะ",
    "No shouting, no stress, good music. Come and see whether you like us.",
    "We want to the top of the chart. Bring your thumbs.",
    "รับสมาชิกใหม่ทุกเลเวล ขอแค่รักการเต้น",
};

// What they write from time to time, and back to the player.
constexpr const char* Thoughts[] = {
    "Anyone in the hall? The floor is all mine at the moment.",
    "New song, new shoes, same old me.",
    "Three in a row! Somebody stop me.",
    "วันนี้ใครว่างบ้าง มาเต้นกันเถอะ",
    "I need a partner for the next song, and a nap after it.",
    "เหนื่อยจากงานมา แต่พอเพลงขึ้นก็หายเลย",
    "What do you wear on a Monday?",
    "ขอบคุณทุกคนที่กดถูกใจให้นะคะ",
    "I missed the last arrow. THE LAST ONE.",
    "Who has taught Bo the moonwalk? He doesn't stop any more.",
    "เพลงใหม่สนุกมาก ใครเล่นแล้วบ้าง",
    "My neighbour knocked at the wall. In time with the beat!",
    "Is it still exercise if only the thumbs move?",
    "ฝนตก ไม่ไปไหน เต้นอยู่บ้านดีที่สุด",
    "Found a tiny hat. My whole outfit is built around it now.",
    "Good night, everybody. One more song. Then really good night.",
    "ใครเห็นรองเท้าคู่สีเงินในมอลล์บ้าง บอกหน่อยนะ",
    "Today I danced with somebody from the other end of the world. We laughed a lot.",
    "If you read this: drink some water and stretch.",
    "ขอคนใจดีช่วยสอนท่าจบหน่อยครับ",
};
// {0} becomes the player's nickname.
constexpr const char* Greetings[] = {
    "{0}, I read your post. See you in the hall!",
    "Same here, {0}! One song tonight?",
    "{0} สู้ๆ นะ ไว้มาเต้นด้วยกัน",
    "Welcome to the board, {0}. Nice words!",
};

// These go out without a sender's name, so they mustn't give one away.
constexpr const char* Letters[] = {
    "I read what you wrote, and I smiled all evening. You are not the only one.",
    "Your secret is safe with me. Mine is that I always read this board first.",
    "ขอบคุณที่เขียนนะ ฉันก็รู้สึกแบบเดียวกันเลย",
};

// Puts the three tags where the board expects them: age, hobby, interest. 0 leaves a tag out.
BbsDocContentData Content(std::string text, int age, int hobby, int interest) {
    return {.Value1 = age, .Value2 = hobby, .Value3 = interest, .Msg = std::move(text)};
}

// Called for each person as he is made, with that person as the caller, so he becomes the author.
// The whole table is gone through, since one person may have several posts, on several boards.
void WriteEarlierPosts(Caller& caller, const PersonMade& person) {
    for (int i = 0; i < static_cast<int>(std::size(Posts)); ++i) {
        const Post& post = Posts[i];
        if (post.place == person.Place)
            MacBoards::Remember(caller, post.board, Content(post.text, post.age, post.hobby, post.interest),
                                caller.Now().AddMinutes(-25 - 47 * i), post.likes);
    }
}

void WriteForFam(Person& me) {
    const ::Fam* fam = Fams::Find(me.World, me.UserSeq);
    // Only a master may write there, and only once: the check keeps a person who wakes up again
    // from repeating the post while the earlier one is still stored.
    if (!fam || fam->Master().UserSeq != me.UserSeq || MacBoards::HasWritten(me.World, BbsType::Fam, me.UserSeq))
        return;
    // Sent as a request like a player's, so Write checks and announces it.
    me.Send(WriteBbsDocReq{.Type = BbsType::Fam,
                           .DocType = DocumentType::Fam,
                           .Content = Content(FamTexts[fam->FamSeq % std::size(FamTexts)], 0, 0, 0)});
}

void WriteNowAndThen(Person& me) {
    const char* thought = me.OneOf(Thoughts);
    // Hobby and interest start at 1, because 0 means no tag. DocType is left at its default, which
    // has to be the kind that Write expects on the User board.
    me.Send(WriteBbsDocReq{.Type = BbsType::User, .Content = Content(thought, 0, 1 + me.Random(8), 1 + me.Random(6))});
    // Sets itself up again, so one start in WakeUp is enough. Starting it twice would give the
    // person two such chains. The wait is 3600 plus a random part of up to 7200.
    me.After(3600 + me.Random(7200), &WriteNowAndThen);
}

void WakeUp(Person& me, const Woke&) {
    me.After(1, &WriteForFam);
    // The random part spreads the people out, so that they don't all write at the same moment
    // after a start.
    me.After(300 + me.Random(7200), &WriteNowAndThen);
}
const Behaviour behaviour(&WakeUp);

void WriteBack(Caller& caller, int64_t person) {
    // Put together now, while the caller is still the player. Later, inside the prompt, only the
    // person who writes is at hand.
    const std::string greeting =
        Format(Greetings[caller.Random(static_cast<int>(std::size(Greetings)))], caller.Account().Nick());
    // The text is captured by value, as the prompt runs after this function has returned.
    caller.Prompt(person, 20, [greeting](Person& me) {
        me.Send(WriteBbsDocReq{.Type = BbsType::User, .Content = Content(greeting, 0, 0, 6)});
    });
}

void SendLetter(Caller& caller, int64_t person) { // without a name, as the post was
    // Only the player's number is captured, since the reference to the caller mustn't be used
    // later.
    caller.Prompt(person, 30, [author = caller.UserSeq](Person& me) {
        // The anonymous icon and a title without a name keep the sender unknown, while the target
        // is the author of the secret.
        me.Send(SendMailReq{.MailInfo = {.Title = "About your secret",
                                         .Message = me.OneOf(Letters),
                                         .IconType = MailIconType::Anonymous,
                                         .Targets = {author}}});
    });
}

// No post stays alone: some like it, and to a player one of them writes back.
void ReadPost(Caller& caller, const MacBoardPostWritten& post) {
    // Separates real players from the people the server plays itself. Only the former get answers
    // in words.
    const bool isPlayers = !caller.Account().IsPerson();
    const std::vector<int64_t> people = People::All(caller.World);
    // All of it follows from the post's number, so nothing is random here. Posts of people get 1
    // to 11 fans: number 3 gives 1 + 21 % 11 = 11, number 11 gives 1 + 77 % 11 = 1. There must be
    // at least one person, as the number of people is a divisor.
    const size_t first = post.Seq % people.size(), fans = isPlayers ? 5 : 1 + post.Seq * 7 % 11; // some are liked more
    for (size_t i = 0; i < fans; ++i)
        caller.Prompt(people[(first + i * 3) % people.size()], 4.0 + 9.0 * static_cast<double>(i),
                      [post](Person& me) { me.Send(LikeBbsDocReq{.Type = post.Board, .Seq = post.Seq}); });
    // This also ends the chain: an answer written by WriteBack is announced as a post too, but as
    // it comes from a person it gets likes and no further answer.
    if (!isPlayers) return;
    // The one who answers is also the first to like, and the like comes earlier, at 4 against 20.
    // Posts on the other two boards get likes only.
    if (post.Board == BbsType::User) WriteBack(caller, people[first]);
    if (post.Board == BbsType::Secret) SendLetter(caller, people[first]);
}
const Listeners listeners(&WriteEarlierPosts, &ReadPost);

// The veteran has written, and some have liked it.
void GiveVeteranPosts(Caller& caller) {
    // Must come first, as the likes below go to the newest post on the User board. It starts with
    // 0 likes, so each one it gets has a name in LikedBy.
    MacBoards::Remember(caller, BbsType::User,
                        Content("Back on the floor after a long week. Who has missed me?", 2, 1, 6),
                        caller.Now().AddHours(-20), 0);
    const std::vector<int64_t> people = People::All(caller.World);
    // Each of these people acts as the caller and likes the veteran's post, which fills the list
    // of those who have liked his. With at, a number beyond the people fails instead of reading
    // past the end.
    for (size_t i : {0, 2, 4, 6, 12}) MacBoards::LikeLastPost(caller.For(people.at(i)), caller.UserSeq);
    // The other direction: the veteran likes their last posts, so the list of people he has liked
    // isn't empty either.
    for (size_t i : {0, 5, 8, 10, 13, 16}) MacBoards::LikeLastPost(caller, people.at(i));
}
const Given veteran("Veteran", &GiveVeteranPosts);

} // namespace
