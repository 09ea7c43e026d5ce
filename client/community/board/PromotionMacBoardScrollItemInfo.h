#pragma once

#include "protocol/Board.h"

// A post as it is shown.
struct PromotionMacBoardScrollItemInfo {
    ::BbsType BbsType{};
    DocumentType DocType{};
    int64_t DocSeq = 0, LikeCount = 0;
    Messages::UserSimple UserInfo;
    std::string Name; // of the author: a user, a fam or nobody
    int FamLevel = 0;
    int64_t FamSeq = 0;
    bool IsMe = false; // it is the player's own; that of a fam is its master's
    std::string AgeTag, HobbyTag, InterestTag, Msg;

    PromotionMacBoardScrollItemInfo() = default;
    explicit PromotionMacBoardScrollItemInfo(const Messages::BbsDoc& document);
    bool IsAnonymous() const { return DocType == DocumentType::AnonymousUser; }
};
