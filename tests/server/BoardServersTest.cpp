/*
 * Sends board requests to the test servers and compares the answers: which posts a board lists,
 * who may write, like or delete them, and which ones drop out. Read walks through the pages of a
 * board and Post builds a request to write, so a test is mostly a few steps between two readings.
 * Sizes are compared with an earlier reading where the boards hold posts from the start. Act
 * changes the server's state directly where a request wouldn't get there, for example to add
 * hundreds of posts.
 */
#include "engine/core/Text.h"
#include "protocol/Board.h"
#include "protocol/Fam.h"
#include "server/Bag.h"
#include "server/MacBoards.h"
#include "tests/server/ServersFixture.h"

#include <gmock/gmock.h>
#include <set>

namespace {

using namespace Messages;

class BoardOnServers : public ServersFixture {
protected:
    // By now ana is signed in, because member initialisers run before the constructor's body.
    // Tests that want reactions from the others have to turn this off again.
    BoardOnServers() { servers->Tell("set IsQuiet true"); }
    std::vector<BbsDoc> Read(BbsType board, SortType order = {}, FilterType filter = {}) {
        std::vector<BbsDoc> documents;
        // The loop has no last page of its own; it ends with the first answer without HasNext.
        // With full pages of 8, 20 posts take three requests.
        for (int page = 0;; ++page) {
            auto answer = Ask<GetRangeBbsDocRes>(
                ana, GetRangeBbsDocReq{.Type = board, .Order = order, .Filter = filter, .Page = page, .Count = 8});
            documents.insert(documents.end(), answer.Documents.begin(), answer.Documents.end());
            if (!answer.HasNext) return documents;
        }
    }
    // Names no board, so the post goes to the default one, which the tests find again under
    // BbsType::User. A ticket of 0 stands for a post without a ticket.
    WriteBbsDocReq Post(const std::string& text, int64_t ticket = 0) {
        return {.Content = {.Msg = text}, .ObtainType = ObtainType::Item_Global_Functional, .ItemId = ticket};
    }
    int64_t ana = SignIn("ana");
};

TEST_F(BoardOnServers, AreFullOfLifeForNewcomers) {
    size_t count = 0;
    for (BbsType board : {BbsType::User, BbsType::Couple, BbsType::Secret}) {
        const std::vector<BbsDoc> documents = Read(board);
        std::set<int64_t> numbers;
        for (const BbsDoc& document : documents) {
            numbers.insert(document.Seq);
            EXPECT_LE(Text::Length(document.Content.Msg), 100) << document.Content.Msg;
        }
        // A post listed on two pages would be in documents twice but in the set once, and the
        // sizes would differ.
        EXPECT_EQ(numbers.size(), documents.size()) << "each is on one page only";
        count += documents.size();
    }
    EXPECT_GE(count, 30u);
    EXPECT_TRUE(std::ranges::is_sorted(Read(BbsType::User, SortType::LikeDesc), std::greater(), &BbsDoc::Like));
}

TEST_F(BoardOnServers, LetEverybodyWriteAFewPostsAndMoreWithTickets) {
    constexpr int64_t Ticket = 18, FamTicket = 19;
    // Three posts are free, and the answer counts down what is left. The fourth, below, has no
    // ticket to pay for it and is refused.
    for (int left : {2, 1, 0}) EXPECT_EQ(Ask<WriteBbsDocRes>(ana, Post("Hello")).RemainWriteDoc, left);
    EXPECT_NE(Send(ana, Post("Hello")), 0);
    Act(ana, [](Caller& caller) {
        Bag(caller).Grant(ObtainType::Item_Global_Functional, Ticket, 1);
        Bag(caller).Grant(ObtainType::Item_Global_Functional, FamTicket, 1);
    });
    EXPECT_NE(Send(ana, Post("Hello", FamTicket)), 0) << "that one is for another board";
    // The one ticket is used up here, so the same request fails right after.
    EXPECT_EQ(Ask<WriteBbsDocRes>(ana, Post("Hello", Ticket)).ItemInfo.ItemQty, 0);
    EXPECT_NE(Send(ana, Post("Hello", Ticket)), 0);
    EXPECT_NE(Send(ana, Post("  ")), 0);
    // Three free posts and the one with a ticket make 4; the refused ones have left nothing
    // behind.
    EXPECT_EQ(Read(BbsType::User, {}, FilterType::WrittenBySelfFilter).size(), 4u);
}

TEST_F(BoardOnServers, ForgetTheCallsOfAFamThatHasEnded) {
    const size_t before = Read(BbsType::Fam).size();
    Ask<CreateFamRes>(ana, CreateFamReq{.FamName = "Crew", .JoinType = SharedDefine_Fam::FamJoinType::Free});
    Ask<WriteBbsDocRes>(
        ana, WriteBbsDocReq{.Type = BbsType::Fam, .DocType = DocumentType::Fam, .Content = {.Msg = "Join us"}});
    Ask<WriteBbsDocRes>(ana, Post("My own"));
    EXPECT_EQ(Read(BbsType::Fam).size(), before + 1);
    Ask<LeaveFamRes>(ana, LeaveFamReq());
    // Leaving ends the fam, as ana was alone in it. Its call goes, but her own post on the other
    // board has to stay.
    EXPECT_EQ(Read(BbsType::Fam).size(), before);
    EXPECT_EQ(Read(BbsType::User, {}, FilterType::WrittenBySelfFilter).size(), 1u);

    // Puts a call on the board with no fam behind it, which a request couldn't do now. It is
    // listed until the servers start again.
    Act(ana, [](Caller& caller) { MacBoards::Remember(caller, BbsType::Fam, {.Msg = "Old"}, caller.Now(), 0); });
    EXPECT_EQ(Read(BbsType::Fam).size(), before + 1);
    Restart();
    EXPECT_EQ(Read(BbsType::Fam).size(), before) << "one that an older world still had";
}

TEST_F(BoardOnServers, LoseTheirOwnOldestPostOnly) {
    const size_t couples = Read(BbsType::Couple).size();
    Act(ana, [](Caller& caller) {
        // 320 posts are more than the board keeps: 300 remain, and the couples' board must not
        // lose any for it.
        for (int i = 0; i < 320; ++i) MacBoards::Remember(caller, BbsType::User, {.Msg = "Hello"}, caller.Now(), 0);
    });
    EXPECT_EQ(Read(BbsType::User).size(), 300u);
    EXPECT_EQ(Read(BbsType::Couple).size(), couples);
}

TEST_F(BoardOnServers, HaveHeartsOnThePostsOfTheOthersToo) {
    servers->Tell("set IsQuiet false");
    const size_t before = Read(BbsType::User).size();
    for (int i = 0; i < 3; ++i) Ask<WriteBbsDocRes>(Mina, Post("Hello"));
    Pass(120);
    const std::vector<BbsDoc> posts = Read(BbsType::User);
    EXPECT_EQ(posts.size(), before + 3) << "they write back only to players";
    // Counts on the default order listing the newest posts first, so that these three are Mina's.
    for (int i = 0; i < 3; ++i) EXPECT_GT(posts.at(i).Like, 0);
}

TEST_F(BoardOnServers, KeepPostsForTheirAuthors) {
    const int64_t own = Ask<WriteBbsDocRes>(ana, Post("Hello")).Seq;
    EXPECT_EQ(Send(Mina, DeleteBbsDocReq{.Seq = own}), ResultNumber(DeleteBbsDocResult::NoSuchPost));
    EXPECT_NE(Send(Mina, UpdateBbsDocReq{.Seq = own, .Content = {.Msg = "Ha"}}), 0);
    EXPECT_NE(Send(ana, LikeBbsDocReq{.Seq = own}), 0);
    EXPECT_EQ(Send(Mina, LikeBbsDocReq{.Seq = own}), 0);
    // The second like is refused and not counted: ana's list of fans below has one entry, and the
    // post still has one like.
    EXPECT_EQ(Send(Mina, LikeBbsDocReq{.Seq = own}), ResultNumber(LikeBbsDocResult::AlreadyLiked));
    const auto fans = Ask<GetRangeRecommendDocRes>(
        ana, GetRangeRecommendDocReq{.Type = RecommendType::ReceivedLikeFromOther, .Count = 40});
    ASSERT_EQ(fans.Documents.size(), 1u);
    EXPECT_EQ(fans.Documents[0].Content.User.UserSeq, Mina);
    EXPECT_EQ(Ask<GetLastBbsDocByAuthorRes>(Mina, GetLastBbsDocByAuthorReq{.AuthorSeq = ana}).Document.Like, 1);
    EXPECT_EQ(Send(ana, DeleteBbsDocReq{.Seq = own}), 0);
    // A Seq of 0 is the answer for an author with no post left.
    EXPECT_EQ(Ask<GetLastBbsDocByAuthorRes>(Mina, GetLastBbsDocByAuthorReq{.AuthorSeq = ana}).Document.Seq, 0);
}

} // namespace
