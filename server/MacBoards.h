#pragma once

#include "protocol/Board.h"
#include "server/Caller.h"

// The bulletin board, for who writes on it without being asked to.
namespace MacBoards {

// A post from before the servers started, which some have liked already.
void Remember(Caller& author, BbsType board, const Messages::BbsDocContentData& content, DateTime time, int likes);
void LikeLastPost(Caller caller, int64_t author); // on the users' board
bool HasWritten(const World& world, BbsType board, int64_t author);

} // namespace MacBoards

// News: the caller has written a post.
struct MacBoardPostWritten {
    BbsType Board{};
    int64_t Seq = 0;
};
