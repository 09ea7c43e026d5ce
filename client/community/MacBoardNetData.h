#pragma once

#include "protocol/Board.h"

#include <map>
#include <optional>

// The bulletin board.
struct MacBoardNetData {
    std::map<RecommendType, std::vector<Messages::AuthorDoc>> RecommendMacDic;
    std::vector<Messages::AuthorDoc> RecommendCacheList;
    std::map<BbsType, std::vector<Messages::BbsDoc>> BbsDocumentDic;
    int RemainWriteDocCount = 0;
    std::optional<Messages::BbsDocContentData> ModifyContent;
    int64_t DeleteDocumentSeq = 0, ModifyDocumentSeq = 0; // that were asked for
    int64_t SelectLastBbsUserSeq = 0;
    int64_t RandomUserExprTicks = 0, SentLikeFromMeExprTicks = 0, ReceivedLikeFromOtherExprTicks = 0;
    std::string LikeDocUserNickName;

    void Clear() { *this = {}; }
};
