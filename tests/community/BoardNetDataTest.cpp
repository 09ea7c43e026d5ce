/*
 * Tests the lists of posts that the client keeps for its boards. The tests hand over pages as the
 * server would send them and then look at the stored posts. They check that pages join without
 * repeats, that a like reaches both places where a post is kept, and that a fam board has one
 * pinned post at most.
 */
#include "client/community/MacBoardNetData.h"
#include "client/fam/FamBoardNetData.h"

#include <gmock/gmock.h>

namespace {

using Messages::BbsDoc;
using Messages::FamDocData;
using SharedDefine_Fam::FamBoardAlarmType;
using testing::ElementsAre;

// Makes posts that have nothing but a number, which is what the board tells them apart by.
std::vector<BbsDoc> Posts(std::initializer_list<int64_t> numbers) {
    std::vector<BbsDoc> posts;
    for (int64_t number : numbers) posts.push_back({.Seq = number});
    return posts;
}

// Who writes meanwhile moves what was read already on to the next page.
TEST(MacBoardNetData, AddsOnlyNewPostsUntilAnotherListTakesTheirPlace) {
    MacBoardNetData board;
    auto numbers = [&](BbsType type) {
        std::vector<int64_t> seqs;
        for (const BbsDoc& post : board.GetDocList(type)) seqs.push_back(post.Seq);
        return seqs;
    };
    board.UpdateBbsDocumentList(BbsType::User, Posts({9, 8, 7}), /*isClear=*/false);
    // Post 7 comes again at the head of the second page and must not be added twice.
    board.UpdateBbsDocumentList(BbsType::User, Posts({7, 6}), /*isClear=*/false);
    EXPECT_THAT(numbers(BbsType::User), ElementsAre(9, 8, 7, 6));
    board.UpdateBbsDocumentList(BbsType::User, Posts({3}), /*isClear=*/true);
    EXPECT_THAT(numbers(BbsType::User), ElementsAre(3));
    board.UpdateBbsDocumentList(BbsType::Couple, Posts({5}), /*isClear=*/false);
    // A list of another type replaces the old one even without isClear, and asking for the old
    // type then gives nothing.
    EXPECT_THAT(numbers(BbsType::User), ElementsAre()) << "it holds one board at a time";
}

TEST(MacBoardNetData, CountsALikeWhereverThePostIsShown) {
    MacBoardNetData board;
    board.UpdateBbsDocumentList(BbsType::User, Posts({3}), /*isClear=*/true);
    // A copy apart from the list, so a like has to be counted in both.
    board.LastBbsDoc = BbsDoc{.Seq = 3};
    board.LikeBbsDocument(BbsType::User, 3);
    // The board holds no list of this type, so neither count goes up and both stay at 1.
    board.LikeBbsDocument(BbsType::Secret, 3);
    EXPECT_EQ(board.GetDocList(BbsType::User)[0].Like, 1);
    EXPECT_EQ(board.LastBbsDoc->Like, 1);
}

TEST(FamBoardNetData, PinsOnePostAtMost) {
    FamBoardNetData board;
    board.SetFamNetData({{.DocSeq = 1, .IsAlarm = true}, {.DocSeq = 2}}, /*hasNext=*/false);
    auto pinned = [&] { return std::ranges::count_if(board.FamDocumentList, &FamDocData::IsAlarm); };
    // Pinning post 2 has to release post 1, or two would be pinned.
    board.UpdateFamDocumentAlarm(2, FamBoardAlarmType::ChangeAlarmDocument);
    EXPECT_EQ(pinned(), 1);
    EXPECT_TRUE(board.FamDocumentList[1].IsAlarm);
    // An unknown kind of change leaves the pin where it is.
    board.UpdateFamDocumentAlarm(2, static_cast<FamBoardAlarmType>(9));
    EXPECT_EQ(pinned(), 1);
    board.UpdateFamDocumentAlarm(2, FamBoardAlarmType::ReleaseAlarmDocument);
    EXPECT_FALSE(board.CheckFamDocumentAlarm());
}

} // namespace
