#pragma once

#include "engine/core/DateTime.h"
#include "protocol/Board.h"

#include <map>
#include <optional>

// The bulletin board: four boards of short posts, and the people that it recommends.
struct MacBoardNetData {
    using BbsDoc = Messages::BbsDoc;
    using AuthorDoc = Messages::AuthorDoc;

    // The posts of one board, as far as they were read.
    std::map<BbsType, std::vector<BbsDoc>> BbsDocumentDic; // of one board at a time
    bool HasNext = false;                                  // there are more
    bool ClearDic = false;                                 // the next page takes the place of those that are held

    // What the player may write on this board.
    int RemainWriteDocCount = 0;
    DateTime CountedOn; // the day of that number, as each has free posts of its own; none before the servers' answer
    bool IsCountedToday() const;
    int64_t BlockStartTicks = 0, BlockEndTicks = 0; // in between he may not

    // The recommended people.
    std::vector<AuthorDoc> RecommendCacheList; // the random ones that are shown
    DateTime RefreshDelay;                     // until then the player can't ask for others
    std::optional<BbsDoc> LastBbsDoc;          // the newest post of the one who was asked for last

    void Clear(); // at a new login
    void SetRecommendMacDic(RecommendType type, std::vector<AuthorDoc> list);
    const std::vector<AuthorDoc>& GetRecommendList(RecommendType type) const; // empty without one
    bool IsVaildUpdate(RecommendType type) const;                             // the list has to be fetched
    int64_t GetExprTick(RecommendType type) const;
    void SetExprTick(RecommendType type, int64_t exprTick) { _exprTicks[type] = exprTick; }

    void UpdateBbsDocumentList(BbsType bbsType, const std::vector<BbsDoc>& list, bool isClear);
    const std::vector<BbsDoc>& GetDocList(BbsType bbsType) const; // empty without one
    const BbsDoc* GetModifyDoc(BbsType bbsType, int64_t docSeq) const;
    void DeleteBbsDocument(BbsType bbsType, int64_t docSeq);
    void ModifyBbsDocument(BbsType bbsType, int64_t docSeq, const Messages::BbsDocContentData& content);
    void LikeBbsDocument(BbsType bbsType, int64_t docSeq);
    void ClearBbsDic(BbsType bbsType);

private:
    BbsDoc* FindDoc(BbsType bbsType, int64_t docSeq);
    void SetLikes(int64_t author, int64_t likes); // wherever he is recommended

    std::map<RecommendType, std::vector<AuthorDoc>> _recommendMacDic;
    std::map<RecommendType, int64_t> _exprTicks; // when each list has to be fetched again
};
