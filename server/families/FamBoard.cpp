// The board of each fam, and what its other members write there.
#include "engine/core/Text.h"
#include "protocol/Limits.h"
#include "server/Answers.h"
#include "server/Calendar.h"
#include "server/Fams.h"
#include "server/Friends.h"
#include "server/Listeners.h"
#include "server/Person.h"

using namespace Messages;
using SharedDefine_Fam::FamBoardAlarmType, SharedDefine_Fam::FamBoardFilter, SharedDefine_Fam::FamPosition;

namespace {

constexpr int PostsOfADay = 5, MostOfAPage = 50;
// Add makes room beyond this by dropping an old post.
constexpr size_t MostPosts = 200; // of a fam

struct FamPost {
    RECORD(FamPost)
    int64_t Seq = 0, Author = 0;
    std::string Content;
    int64_t Time = 0;
    bool IsPinned = false; // at most one of a fam
};
DESCRIBE(FamPost, Seq, Author, Content, Time, IsPinned)

struct FamBoards {
    RECORD(FamBoards)
    int64_t LastSeq = 0;
    // In the order of writing, which isn't always that of Time: SayHello dates its posts back.
    // Numbers come from the one LastSeq and are unique across all fams.
    std::map<int64_t, std::vector<FamPost>> Posts; // by the fam
};
DESCRIBE(FamBoards, LastSeq, Posts)

struct FamPostsOfDay {
    RECORD(FamPostsOfDay)
    int64_t Day = 0;
    int Count = 0;
};
DESCRIBE(FamPostsOfDay, Day, Count)

int& WrittenToday(Caller& caller) {
    // Nothing resets the counts at midnight. The first look on a new day does: five posts
    // yesterday, a different Day now, and Count is 0 again. The reference lets Write count up in
    // place.
    FamPostsOfDay& own = caller.Own<FamPostsOfDay>();
    const int64_t today = Calendar::DayOf(caller.Now());
    if (own.Day != today) own = {.Day = today};
    return own.Count;
}

std::vector<FamPost>& PostsOf(Caller& caller) {
    // A fam without a board gets an empty one here.
    return caller.World.Common<FamBoards>().Posts[Fams::Of(caller).FamSeq];
}

// Looks only at the board of the caller's own fam, so a post of another fam is NotFound. The
// reference holds until a post is added to or erased from that board.
FamPost& Find(Caller& caller, int64_t seq) {
    std::vector<FamPost>& posts = PostsOf(caller);
    auto found = std::ranges::find(posts, seq, &FamPost::Seq);
    Require(found != posts.end(), ResultCode::NotFound);
    return *found;
}

void Add(Caller& caller, int64_t famSeq, int64_t author, std::string content, DateTime time) {
    FamBoards& boards = caller.World.Common<FamBoards>();
    std::vector<FamPost>& posts = boards.Posts[famSeq];
    posts.push_back({.Seq = ++boards.LastSeq, .Author = author, .Content = std::move(content), .Time = time.ticks});
    // The 201st post pushes out the one written first, passing over the pinned one. As no more
    // than one is pinned, there is always one to find, and erase never gets the end.
    if (posts.size() > MostPosts) posts.erase(std::ranges::find(posts, false, &FamPost::IsPinned));
}

bool IsText(const std::string& content) {
    // Blanks alone are no text, but blanks around a text count towards its length and are kept.
    return !Text::Trim(content).empty() && Text::Length(content) <= Limits::BoardPost;
}

bool IsWanted(Caller& caller, const FamPost& post, FamBoardFilter filter) {
    if (filter == FamBoardFilter::WrittenBySelfFilter) return post.Author == caller.UserSeq;
    if (filter == FamBoardFilter::WrittenByFriendFilter) return Friends::Are(caller.World, caller.UserSeq, post.Author);
    return true;
}

// The pinned one first, then the newest.
template <class Res>
void PutPage(Caller& caller, FamBoardFilter filter, const std::string& name, int page, int count, Res& answer) {
    Require(page >= 0 && count > 0 && count <= MostOfAPage, ResultCode::InvalidParameter);
    // A copy, to be filtered and sorted without touching the order that Add relies on.
    std::vector<FamPost> posts = PostsOf(caller);
    std::erase_if(posts, [&](const FamPost& post) {
        std::string author = caller.World.Account(post.Author).Nick();
        // Blanks are taken out of the nick, so "ruby1" finds an author called "Ruby 160".
        std::erase(author, ' ');
        return !IsWanted(caller, post, filter) || Text::IndexOfIgnoreCase(author, name) < 0;
    });
    // Greater puts true before false, hence the pinned post in front. Seq settles equal times, so
    // that pages don't overlap.
    std::ranges::sort(posts, std::greater(),
                      [](const FamPost& post) { return std::tuple(post.IsPinned, post.Time, post.Seq); });
    // Widened before multiplying, as a large page number would overflow an int. Page 2 of 20 posts
    // each runs from 40 to 60: of 45 posts it shows the last five, and HasNext is false. A page
    // past the end is simply empty.
    const int64_t begin = static_cast<int64_t>(page) * count, end = begin + count;
    for (int64_t i = begin; i < std::min<int64_t>(end, std::ssize(posts)); ++i)
        answer.Documents.push_back({.DocSeq = posts[i].Seq,
                                    .Author = caller.World.Account(posts[i].Author).Simple(),
                                    .Content = posts[i].Content,
                                    .IsAlarm = posts[i].IsPinned});
    answer.HasNext = end < std::ssize(posts);
}

// News: the caller has told his fam something.
struct FamPostWritten {
    int64_t FamSeq;
};

} // namespace

static void Enter(Caller& caller, const EnterFamBoardReq&, EnterFamBoardRes& answer) {
    Fams::Of(caller);
    answer.RemainCount = std::max(0, PostsOfADay - WrittenToday(caller));
}

static void GetRange(Caller& caller, const GetFamDocRangeReq& request, GetFamDocRangeRes& answer) {
    PutPage(caller, request.FilterType, "", request.Page, request.Count, answer);
    Fams::RemoveNotice(caller, Fams::FamNoticeType::NewFamDocument);
}

static void Search(Caller& caller, const SearchFamDocumentReq& request, SearchFamDocumentRes& answer) {
    PutPage(caller, request.FilterType, request.AvatarNick, request.Page, request.Count, answer);
}

static void Write(Caller& caller, const WriteFamDocumentReq& request, WriteFamDocumentRes& answer) {
    // Numbers for this answer alone, counted from 1 by the order of the names, so that order must
    // stay.
    enum class Refused : int { NotInFam = 1, TooManyToday, NotAText };
    const Fam& fam = Fams::Of(caller, Refused::NotInFam);
    Require(WrittenToday(caller) < PostsOfADay, Refused::TooManyToday);
    Require(IsText(request.Content), Refused::NotAText);
    // Counted only after the text has passed, so a refused one costs nothing. The first post of a
    // day leaves 4, the fifth 0.
    answer.RemainCount = PostsOfADay - ++WrittenToday(caller);
    Add(caller, fam.FamSeq, caller.UserSeq, request.Content, caller.Now());
    Fams::SetNotice(caller, fam, Fams::FamNoticeType::NewFamDocument, FamPosition::Normal);
    // Wakes Reply, which may have another member answer.
    caller.Announce(FamPostWritten{fam.FamSeq});
}

static void Update(Caller& caller, const UpdateFamDocumentReq& request, UpdateFamDocumentRes& answer) {
    FamPost& post = Find(caller, request.DocSeq);
    // Not even a manager may rewrite what somebody else wrote, though he may delete it. Time
    // stays, so an edited post keeps its place.
    Require(post.Author == caller.UserSeq && IsText(request.Content), ResultCode::InvalidParameter);
    answer.DocSeq = post.Seq;
    answer.Content = post.Content = request.Content;
}

static void Delete(Caller& caller, const DeleteFamDocumentReq& request, DeleteFamDocumentRes& answer) {
    const FamPost& post = Find(caller, request.DocSeq);
    Require(post.Author == caller.UserSeq || Fams::HasPosition(caller, FamPosition::SubMaster), ResultCode::Fail);
    answer.DocSeq = request.DocSeq;
    // Compares with the request and not with post, which refers into the very vector that is being
    // moved together.
    std::erase_if(PostsOf(caller), [&](const FamPost& other) { return other.Seq == request.DocSeq; });
}

static void Pin(Caller& caller, const AlarmDocumentReq& request, AlarmDocumentRes& answer) {
    using enum FamBoardAlarmType;
    Require(Fams::HasPosition(caller, FamPosition::SubMaster), ResultCode::Fail);
    // Called for its refusal: with an unknown number the loop below would take the pin from every
    // post and set none.
    Find(caller, request.DocSeq);
    // Asked before the loop overwrites the pins; it decides between Set and Change in the answer.
    const bool wasPinned = std::ranges::any_of(PostsOf(caller), &FamPost::IsPinned);
    // One pass sets the new pin and clears the old, which keeps it to one pinned post for a fam.
    // Releasing clears whatever is pinned.
    for (FamPost& post : PostsOf(caller)) post.IsPinned = request.SetOnAlarm && post.Seq == request.DocSeq;
    answer.DocSeq = request.DocSeq;
    answer.AlarmType = !request.SetOnAlarm ? ReleaseAlarmDocument : wasPinned ? ChangeAlarmDocument : SetAlarmDocument;
}

static const Answers answers(&Enter, &GetRange, &Search, &Write, &Update, &Delete, &Pin);

// ---- The other members

static constexpr const char* Lines[] = {
    "Hello everybody! Happy to be here.",
    "Tonight at nine in the hall? I'll keep six places free.",
    "ฝากตัวด้วยนะคะ ทุกคนน่ารักมาก",
    "Who has the silver box from the storage? Good luck with it!",
    "I will be away until Friday. Don't win without me!",
    "เมื่อวานสนุกมาก ขอบคุณทุกคนที่มาเต้นด้วยกัน",
    "We need only a few more points for the next level. Come on!",
    "Does anybody know the finish move of First Step?",
    "วันเสาร์ซ้อมด้วยกันไหม บ่ายสามโมง",
    "New week, new points. Let's go, fam!",
};
static constexpr const char* Replies[] = {"Count me in!", "Yes!! See you there.", "ได้เลย เจอกันนะ",
                                          "Good to read you :)"};

// Who enters says hello; in a new world that was a while ago.
static void SayHello(Caller& caller, const FamEntered& entered) {
    if (!caller.World.Account(entered.UserSeq).IsPerson()) return;
    // The number of the user picks both line and time, so no chance is involved. User 20 gets the
    // first of the ten lines, and 740 % 600 dates it 140 minutes back. Calling Add directly leaves
    // out the notice and the daily count.
    Add(caller, entered.FamSeq, entered.UserSeq, Lines[entered.UserSeq % std::size(Lines)],
        caller.Now().AddMinutes(-static_cast<double>(entered.UserSeq * 37 % 600)));
}

static void Reply(Caller& caller, const FamPostWritten&) {
    // The replies are sent as ordinary posts and come by here again. Without this test they would
    // answer each other on and on.
    if (caller.Account().IsPerson()) return;
    for (const FamMember& member : Fams::Of(caller).Members) {
        if (!caller.World.Account(member.UserSeq).IsPerson()) continue;
        // The return ends the search: only the first such member in the list replies.
        return caller.Prompt(member.UserSeq, 12,
                             [](Person& me) { me.Send(WriteFamDocumentReq{.Content = me.OneOf(Replies)}); });
    }
}

static void Forget(Caller& caller, const FamEnded& ended) {
    // Without this the posts of an ended fam would stay for good, as nobody can reach that board
    // any more.
    caller.World.Common<FamBoards>().Posts.erase(ended.FamSeq);
}

static const Listeners listeners(&SayHello, &Reply, &Forget);
