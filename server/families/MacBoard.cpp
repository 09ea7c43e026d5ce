/*
 * Keeps the bulletin boards: one list of posts shared by the whole world, and for each player a
 * record of the day's posts and reports and one of the posts reported. Requests name a post by
 * board and number. For lists, posts are filtered, turned into documents, sorted and cut into
 * pages. Writing uses up either a free post of the day or a ticket, stores the post and then
 * announces it, so that listeners can react. Likes are kept both as a number and as a list of
 * people, and the recommendations are made from that list.
 */
#include "client/data/tables/ItemTables.h"
#include "engine/core/Text.h"
#include "protocol/Limits.h"
#include "server/Answers.h"
#include "server/Bag.h"
#include "server/Calendar.h"
#include "server/Fams.h"
#include "server/Friends.h"
#include "server/Listeners.h"
#include "server/MacBoards.h"

using namespace Messages;

namespace {

constexpr int PostsOfADay = 3, ReportsOfADay = 1; // on each board; of all posts
// When a board has more, Add drops the post that was stored first there.
constexpr int MostPosts = 300;                    // on each board
// PutPage refuses a larger page, while Recommend quietly cuts the number down to it.
constexpr int MostOfAPage = 50;

// One post of any board, as it is stored. DocumentOf turns it into what the client sees.
struct MacBoardPost {
    RECORD(MacBoardPost)
    int64_t Seq = 0;
    BbsType Board{};
    // Author is always the person who wrote, on the fams' board too. Fam is filled in on every
    // board with the author's fam at the time of writing, 0 without one, and doesn't follow when
    // the author changes fams.
    int64_t Author = 0, Fam = 0; // the latter on the fams' board
    BbsDocContentData Content;
    // Update sets it anew, so an edited post moves up in the lists while its place in Posts stays.
    int64_t Time = 0; // of its last change, in ticks
    // May be higher than the number of people in LikedBy: Remember can store a post with likes
    // that come from nobody in particular.
    int Likes = 0;
    std::vector<int64_t> LikedBy; // whom it can be told of
};
DESCRIBE(MacBoardPost, Seq, Board, Author, Fam, Content, Time, Likes, LikedBy)

struct MacBoard {
    RECORD(MacBoard)
    int64_t LastSeq = 0;
    // In the order of storing, which needn't be that of Time: Remember can add posts with an
    // earlier time, and edits change it.
    std::vector<MacBoardPost> Posts; // the oldest first
};
DESCRIBE(MacBoard, LastSeq, Posts)

struct MacBoardDay { // what somebody has done on it today
    // Valid only for the day it names, so it is reached through Today, which renews it.
    RECORD(MacBoardDay)
    int64_t Day = 0;
    std::vector<int> Written; // by the board
    int Reports = 0;
};
DESCRIBE(MacBoardDay, Day, Written, Reports)

struct MacBoardReports {
    // Unlike the day's record this one isn't emptied at midnight, so the same post can't be
    // reported again on another day.
    RECORD(MacBoardReports)
    std::vector<int64_t> Posts;
};
DESCRIBE(MacBoardReports, Posts)

MacBoardDay& Today(Caller& caller) {
    MacBoardDay& day = caller.Own<MacBoardDay>();
    const int64_t today = Calendar::DayOf(caller.Now());
    // On the first use of a day everything starts over: one zero for each of the four boards, and
    // Reports back to 0. A fresh record gets its four counters here as well, which WrittenOn needs
    // for its index.
    if (day.Day != today) day = {.Day = today, .Written = {0, 0, 0, 0}};
    return day;
}

// Gives the counter itself, so Write can raise it in place. The board comes straight from the
// request and is used as an index, so it is checked here first; Enter and Write rely on that.
int& WrittenOn(Caller& caller, BbsType board) {
    Require(board >= BbsType::User && board <= BbsType::Secret, ResultCode::InvalidParameter);
    return Today(caller).Written.at(static_cast<size_t>(board));
}

// Which kind of document belongs on a board. Couple counts as an ordinary User document. Write
// refuses a request whose DocType says otherwise.
DocumentType DocumentOf(BbsType board) {
    if (board == BbsType::Fam) return DocumentType::Fam;
    return board == BbsType::Secret ? DocumentType::AnonymousUser : DocumentType::User;
}

// On the fams' board the fam stands as the author, so a report there has to name the fam's number
// instead of a person's.
int64_t AuthorOf(const MacBoardPost& post) { return post.Board == BbsType::Fam ? post.Fam : post.Author; }

// A fam's post is its master's, whoever that is now.
bool IsOwn(Caller& caller, const MacBoardPost& post) {
    if (post.Board != BbsType::Fam) return post.Author == caller.UserSeq;
    // The player must be in that fam today and lead it. A former master loses the right to the
    // post even though Author still names him.
    const Fam* fam = Fams::Find(caller.World, caller.UserSeq);
    return fam && fam->FamSeq == post.Fam && fam->Master().UserSeq == caller.UserSeq;
}

BbsDoc DocumentOf(Caller& caller, const MacBoardPost& post) {
    BbsDoc document = {.Seq = post.Seq,
                       .Type = static_cast<uint8_t>(post.Board),
                       .DocType = static_cast<uint8_t>(DocumentOf(post.Board)),
                       .Author = {.User = caller.World.Account(post.Author).Simple()},
                       .Content = post.Content,
                       .Like = post.Likes};
    // The fam's name and level are read now and not stored with the post, so they are up to date.
    // With no fam, or one that has ended, the fields keep their defaults.
    const auto& fams = Fams::All(caller.World);
    if (auto fam = fams.find(post.Fam); fam != fams.end()) {
        document.Author.Fam.FamInfo.FamSeq = post.Fam;
        document.Author.Fam.FamInfo.FamName = fam->second.Name;
        document.Author.Fam.Lev = fam->second.Level;
    }
    return document;
}

// Gives null both for an unknown number and for a post of another board, so a wrong board in the
// request finds nothing. The pointer leads into Posts and holds only until a post is added or
// removed.
MacBoardPost* Find(Caller& caller, BbsType board, int64_t seq) {
    std::vector<MacBoardPost>& posts = caller.World.Common<MacBoard>().Posts;
    auto found = std::ranges::find(posts, seq, &MacBoardPost::Seq);
    return found == posts.end() || found->Board != board ? nullptr : &*found;
}

int64_t Add(Caller& caller, MacBoardPost post) {
    MacBoard& board = caller.World.Common<MacBoard>();
    post.Seq = ++board.LastSeq;
    // Remembered before the post is moved away, as it is needed again for the limit.
    const BbsType type = post.Board;
    board.Posts.push_back(std::move(post));
    // Only the post's own board is counted and trimmed. The 301st post on one board removes the
    // first stored there and leaves the other boards alone. One removal is enough, since one post
    // is added at a time.
    if (std::ranges::count(board.Posts, type, &MacBoardPost::Board) > MostPosts)
        board.Posts.erase(std::ranges::find(board.Posts, type, &MacBoardPost::Board));
    return board.LastSeq;
}

void CheckMessage(const BbsDocContentData& content) {
    // Spaces alone don't make a message, but the length is measured with them.
    Require(!Text::Trim(content.Msg).empty() && Text::Length(content.Msg) <= Limits::BoardPost,
            ResultCode::InvalidParameter);
}

// ---- Lists

bool IsFamOfFriend(Caller& caller, int64_t famSeq) {
    const auto& fams = Fams::All(caller.World);
    auto fam = fams.find(famSeq);
    // One friend among the members is enough. A post without a fam finds none here and is left
    // out.
    return fam != fams.end() && std::ranges::any_of(fam->second.Members, [&](const FamMember& member) {
               return Friends::Are(caller.World, caller.UserSeq, member.UserSeq);
           });
}

// Filters by who is asking. The fam filters go by the fam stored with the post, so they work on
// every board. An unknown filter lets everything through.
bool IsWanted(Caller& caller, const MacBoardPost& post, FilterType filter) {
    switch (filter) {
    case FilterType::WrittenBySelfFilter: return post.Author == caller.UserSeq;
    case FilterType::WrittenByFamFilter: {
        const Fam* fam = Fams::Find(caller.World, caller.UserSeq);
        // Without a fam of his own the player gets an empty list, not the posts of others without
        // one.
        return fam && fam->FamSeq == post.Fam;
    }
    case FilterType::WrittenByFriendFilter: return Friends::Are(caller.World, caller.UserSeq, post.Author);
    case FilterType::WrittenByFriendFamFilter: return IsFamOfFriend(caller, post.Fam);
    default: return true;
    }
}

// The sorts are stable, so documents with equal likes or levels stay newest first, as Documents
// delivers them. Any other order leaves the list as it is.
void Sort(std::vector<BbsDoc>& documents, SortType order) {
    auto byLevel = [](const BbsDoc& document) { return document.Author.Fam.Lev; };
    if (order == SortType::LikeDesc) std::ranges::stable_sort(documents, std::greater(), &BbsDoc::Like);
    if (order == SortType::LikeAsc) std::ranges::stable_sort(documents, std::less(), &BbsDoc::Like);
    if (order == SortType::FamLvDesc) std::ranges::stable_sort(documents, std::greater(), byLevel);
    if (order == SortType::FamLvAsc) std::ranges::stable_sort(documents, std::less(), byLevel);
}

// The newest first, unless another order is asked for.
template <class F>
std::vector<BbsDoc> Documents(Caller& caller, BbsType board, SortType order, FilterType filter, F isWanted) {
    // Pointers spare copying posts while they are filtered and sorted. They stay good because
    // nothing is added to the board in between.
    std::vector<const MacBoardPost*> posts;
    for (const MacBoardPost& post : caller.World.Common<MacBoard>().Posts)
        if (post.Board == board && IsWanted(caller, post, filter)) posts.push_back(&post);
    // Posts of the same tick are ordered by number, the later one first, so that pages don't shift
    // between two requests.
    std::ranges::sort(
        posts, [](const auto* a, const auto* b) { return std::pair(a->Time, a->Seq) > std::pair(b->Time, b->Seq); });
    std::vector<BbsDoc> documents;
    // The caller's test gets the finished document, since Search needs the names, which aren't
    // stored in the post.
    for (const MacBoardPost* post : posts)
        if (BbsDoc document = DocumentOf(caller, *post); isWanted(document)) documents.push_back(std::move(document));
    Sort(documents, order);
    return documents;
}

template <class Res> void PutPage(const std::vector<BbsDoc>& documents, int page, int count, Res& answer) {
    Require(page >= 0 && count > 0 && count <= MostOfAPage, ResultCode::InvalidParameter);
    // Pages count from 0, and the product is made in 64 bits so that a huge page number can't
    // overflow. With 45 documents and 20 to a page, page 1 is 20 to 39 with more to come. Page 2
    // runs from 40 to 60, is cut to 5 documents and is the last.
    const int64_t begin = static_cast<int64_t>(page) * count, end = begin + count, size = std::ssize(documents);
    // A page beyond the end stays empty and isn't an error.
    if (begin < size) answer.Documents.assign(documents.begin() + begin, documents.begin() + std::min(end, size));
    answer.HasNext = end < size;
}

} // namespace

// Stores a post without the checks, the daily count and the announcement that Write has, so no
// listener reacts to it. The likes are a bare number with nobody in LikedBy.
void MacBoards::Remember(Caller& author, BbsType board, const BbsDocContentData& content, DateTime time, int likes) {
    Add(author, {.Board = board,
                 .Author = author.UserSeq,
                 .Fam = Fams::SimpleOf(author.World, author.UserSeq).FamSeq,
                 .Content = content,
                 .Time = time.ticks,
                 .Likes = likes});
}

// Goes by the person who wrote. On the fams' board a new master therefore counts as not having
// written yet, even if his predecessor has.
bool MacBoards::HasWritten(const World& world, BbsType board, int64_t author) {
    return std::ranges::any_of(world.Common<MacBoard>().Posts,
                               [=](const MacBoardPost& post) { return post.Board == board && post.Author == author; });
}

static void Enter(Caller& caller, const EnterBbsReq& request, EnterBbsRes& answer) {
    answer.RemainWriteDoc = std::max(0, PostsOfADay - WrittenOn(caller, request.Type));
}

static void GetRange(Caller& caller, const GetRangeBbsDocReq& request, GetRangeBbsDocRes& answer) {
    PutPage(Documents(caller, request.Type, request.Order, request.Filter, [](const BbsDoc&) { return true; }),
            request.Page, request.Count, answer);
}

// Nobody is found by what he has written without his name.
static void Search(Caller& caller, const SearchBbsDocByAuthorReq& request, SearchBbsDocByAuthorRes& answer) {
    Require(request.Type != BbsType::Secret, ResultCode::InvalidParameter);
    // Looks in the fam's name on the fams' board and in the nickname elsewhere. Spaces in the name
    // and case don't matter: "neonrush" finds "Neon Rush".
    auto isWanted = [&](const BbsDoc& document) {
        std::string name =
            request.Type == BbsType::Fam ? document.Author.Fam.FamInfo.FamName : document.Author.User.UserNick;
        std::erase(name, ' ');
        return Text::IndexOfIgnoreCase(name, request.Text) >= 0;
    };
    PutPage(Documents(caller, request.Type, request.Order, request.Filter, isWanted), request.Page, request.Count,
            answer);
}

// ---- Writing

static void Write(Caller& caller, const WriteBbsDocReq& request, WriteBbsDocRes& answer) {
    // Also refuses a board that doesn't exist, before anything else uses it. It is a reference, so
    // raising it below changes the day's record.
    int& written = WrittenOn(caller, request.Type);
    Require(request.DocType == DocumentOf(request.Type), ResultCode::InvalidParameter);
    CheckMessage(request.Content);
    const Fam* fam = Fams::Find(caller.World, caller.UserSeq);
    // Only its present master speaks for a fam.
    Require(request.Type != BbsType::Fam || (fam && fam->Master().UserSeq == caller.UserSeq), ResultCode::Fail);
    // A ticket takes the place of a free post: it works even when the three of the day are gone
    // and doesn't count towards them. It has to be the ticket for this very board.
    if (request.ItemId != 0) {
        using enum ItemGlobalFuncType;
        const auto ticket = caller.Tables.Find<ItemGlobalFunctionalCSVData>(request.ItemId);
        const ItemGlobalFuncType wanted = request.Type == BbsType::Fam      ? Item_Board_Write_Fam
                                          : request.Type == BbsType::Secret ? Item_Board_Write_Secret
                                                                            : Item_Board_Write_Normal;
        Require(ticket && ticket->ItemGlobalFuncType == wanted, ResultCode::InvalidParameter);
        answer.ItemInfo = Bag(caller).TakeOne(ObtainType::Item_Global_Functional, request.ItemId);
    } else {
        Require(written < PostsOfADay, ResultCode::Fail);
        ++written;
    }
    answer.Seq = Add(caller, {.Board = request.Type,
                              .Author = caller.UserSeq,
                              .Fam = fam ? fam->FamSeq : 0,
                              .Content = request.Content,
                              .Time = caller.Now().ticks});
    // After the second free post 3 - 2 = 1 is left. After a post with a ticket the number is the
    // same as before.
    answer.RemainWriteDoc = PostsOfADay - written;
    // Comes after Add, so that listeners find the post under its number.
    caller.Announce(MacBoardPostWritten{request.Type, answer.Seq});
}

// Changes the text and the time only. Likes and number stay, no free post is used and nothing is
// announced.
static void Update(Caller& caller, const UpdateBbsDocReq& request, UpdateBbsDocRes&) {
    MacBoardPost* post = Find(caller, request.Type, request.Seq);
    Require(post && IsOwn(caller, *post), ResultCode::NotFound);
    CheckMessage(request.Content);
    post->Content = request.Content;
    post->Time = caller.Now().ticks;
}

// A free post used for it isn't given back to the day.
static void Delete(Caller& caller, const DeleteBbsDocReq& request, DeleteBbsDocRes&) {
    const MacBoardPost* post = Find(caller, request.Type, request.Seq);
    Require(post && IsOwn(caller, *post), DeleteBbsDocResult::NoSuchPost);
    // Compares with the number from the request and not through post: that pointer leads into the
    // very list whose elements are being moved.
    std::erase_if(caller.World.Common<MacBoard>().Posts,
                  [&](const MacBoardPost& other) { return other.Seq == request.Seq; });
}

// ---- Likes, reports and people

static void Like(Caller& caller, MacBoardPost* post) {
    // Takes the null that Find may give, so its callers needn't check. On the fams' board only the
    // master counts as the owner, so other members may like their fam's post.
    Require(post && !IsOwn(caller, *post), ResultCode::NotFound);
    Require(!std::ranges::count(post->LikedBy, caller.UserSeq), LikeBbsDocResult::AlreadyLiked);
    // The name and the number go up together. The name stops a second like and feeds the
    // recommendations.
    post->LikedBy.push_back(caller.UserSeq);
    ++post->Likes;
}

static void LikePost(Caller& caller, const LikeBbsDocReq& request, LikeBbsDocRes&) {
    Like(caller, Find(caller, request.Type, request.Seq));
}

static void Report(Caller& caller, const ReportDocumentReq& request, ReportDocumentRes&) {
    using enum ReportDocumentResult;
    // The report's DocType carries the board here, not the kind of document.
    const MacBoardPost* post = Find(caller, static_cast<BbsType>(request.DocType), request.DocSeq);
    Require(post, NoSuchPost);
    // The author named must be the one AuthorOf gives, which is the fam on the fams' board. Nobody
    // reports a post of his own.
    Require(AuthorOf(*post) == request.AuthorSeq && !IsOwn(caller, *post), UserNotFound);
    Require(Text::Length(request.Reason) <= Limits::ReportReason, ReasonTooLong);
    std::vector<int64_t>& reported = caller.Own<MacBoardReports>().Posts;
    Require(!std::ranges::count(reported, post->Seq), AlreadyReported);
    Require(Today(caller).Reports < ReportsOfADay, TooManyToday);
    // Counted only after all checks, so a refused report doesn't use up the one of the day. The
    // post itself stays as it is; only the reporter's records change.
    ++Today(caller).Reports;
    reported.push_back(post->Seq);
}

static const MacBoardPost* LastPostOf(Caller& caller, int64_t author) {
    const MacBoardPost* last = nullptr;
    for (const MacBoardPost& post : caller.World.Common<MacBoard>().Posts)
        if (post.Board == BbsType::User && post.Author == author && (!last || post.Time >= last->Time)) last = &post;
    return last;
}

void MacBoards::LikeLastPost(Caller caller, int64_t author) {
    // The post is looked up again because LastPostOf gives it as const. If the author has none on
    // the User board, nothing happens.
    if (const MacBoardPost* post = LastPostOf(caller, author)) Like(caller, Find(caller, BbsType::User, post->Seq));
}

static void GetLast(Caller& caller, const GetLastBbsDocByAuthorReq& request, GetLastBbsDocByAuthorRes& answer) {
    // Without a post the answer keeps its empty document and the request still succeeds.
    if (const MacBoardPost* post = LastPostOf(caller, request.AuthorSeq)) answer.Document = DocumentOf(caller, *post);
}

// Whose posts the player has liked, or who has liked his; anonymous ones tell of nobody.
static bool Likes(Caller& caller, int64_t user, int64_t author) {
    return std::ranges::any_of(caller.World.Common<MacBoard>().Posts, [=](const MacBoardPost& post) {
        // Asks LikedBy and not the number, so likes that Remember stored as a bare number point to
        // nobody.
        return post.Author == author && post.Board != BbsType::Secret && std::ranges::count(post.LikedBy, user);
    });
}

static bool IsRecommended(Caller& caller, int64_t user, RecommendType type) {
    // Checked first for all types: neither the player himself nor anybody he has blocked is
    // recommended.
    if (user == caller.UserSeq || Friends::HasBlocked(caller.World, caller.UserSeq, user)) return false;
    if (type == RecommendType::SentLikeFromMe) return Likes(caller, caller.UserSeq, user);
    if (type == RecommendType::ReceivedLikeFromOther) return Likes(caller, user, caller.UserSeq);
    // The remaining types take everybody who has a post on the User board.
    return LastPostOf(caller, user) != nullptr;
}

static void Recommend(Caller& caller, const GetRangeRecommendDocReq& request, GetRangeRecommendDocRes& answer) {
    std::vector<AuthorDoc>& people = answer.Documents;
    for (const auto& [user, account] : caller.World.Accounts()) {
        if (!IsRecommended(caller, user, request.Type)) continue;
        // Somebody recommended for a like on another board may have no post on the User board, and
        // is then listed with 0.
        const MacBoardPost* post = LastPostOf(caller, user);
        people.push_back(
            {.Content = {.User = account.Simple(), .Avatar = account.Avatar()}, .Like = post ? post->Likes : 0});
    }
    if (request.Type == RecommendType::RandomUser)
        for (size_t i = people.size(); i > 1; --i) std::swap(people[i - 1], people[caller.Random(static_cast<int>(i))]);
    else if (request.OrderType == SortType::LikeAsc)
        std::ranges::stable_sort(people, std::less(), &AuthorDoc::Like);
    else
        std::ranges::stable_sort(people, std::greater(), &AuthorDoc::Like);
    // Cut only after ordering, so the best or the luckiest stay. A negative Count gives an empty
    // list.
    people.resize(std::min<size_t>(people.size(), std::clamp(request.Count, 0, MostOfAPage)));
    // The others change with every like.
    answer.ExprTicks = caller.Now().AddHours(request.Type == RecommendType::RandomUser ? 1 : 0).ticks;
}

static const Answers answers(&Enter, &GetRange, &Search, &Write, &Update, &Delete, &LikePost, &Report, &GetLast,
                             &Recommend);

// Nobody can answer the calls of a fam that has ended. Worlds that were written before this still have some.
template <class News> static void ForgetOldCalls(Caller& caller, const News&) {
    // Works by asking which fams still exist, not by the fam in the news, so one function serves
    // both events. For FamEnded the fam has to be out of Fams::All already.
    std::erase_if(caller.World.Common<MacBoard>().Posts, [&](const MacBoardPost& post) {
        return post.Board == BbsType::Fam && !Fams::All(caller.World).contains(post.Fam);
    });
}
static const Listeners listeners(&ForgetOldCalls<FamEnded>, &ForgetOldCalls<ServersStarted>);
