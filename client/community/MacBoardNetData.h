#pragma once

#include "engine/core/DateTime.h"
#include "protocol/Board.h"

#include <map>
#include <optional>

// The bulletin board: four boards of short posts, and the people that it recommends.
//
// The answers don't say what they are for. So whoever asks first notes here what he asks for: the board, the post, the
// list of people.
struct MacBoardNetData {
    using BbsDoc = Messages::BbsDoc;
    using AuthorDoc = Messages::AuthorDoc;

    // The posts of one board, as far as they were read.
    BbsType CurrentBbsType{};
    std::map<BbsType, std::vector<BbsDoc>> BbsDocumentDic; // of one board at a time
    bool HasNext = false;                                  // there are more
    bool ClearDic = false;                                 // the next page takes the place of those that are held

    // What the player may write on this board.
    int RemainWriteDocCount = 0;
    int64_t BlockStartTicks = 0, BlockEndTicks = 0; // in between he may not

    // What he has asked to be done.
    int64_t DeleteDocumentSeq = 0;
    int64_t ModifyDocumentSeq = 0; // or to like
    std::optional<Messages::BbsDocContentData> ModifyContent;
    std::string LikeDocUserNickName;

    // The recommended people.
    RecommendType CurRecommendType{};
    std::vector<AuthorDoc> RecommendCacheList; // the random ones that are shown
    DateTime RefreshDelay;                     // until then the player can't ask for others
    std::optional<BbsDoc> LastBbsDoc;          // the newest post of the one who was asked for last
    int64_t SelectLastBbsUserSeq = 0;          // who that is

    void Clear(); // at a new login
    void SetRecommendMacDic(RecommendType type, std::vector<AuthorDoc> list);
    const std::vector<AuthorDoc>& GetRecommendList(RecommendType type) const; // empty without one
    bool IsVaildUpdate(RecommendType type) const;                             // the list has to be fetched
    int64_t GetExprTick(RecommendType type) const;
    void SetExprTick(int64_t exprTick); // of the current one

    void UpdateBbsDocumentList(BbsType bbsType, const std::vector<BbsDoc>& list, bool isClear);
    const std::vector<BbsDoc>& GetDocList(BbsType bbsType) const; // empty without one
    const BbsDoc* GetModifyDoc(BbsType bbsType, int64_t docSeq) const;
    void DeleteBbsDocument(BbsType bbsType, int64_t docSeq);
    void ModifyBbsDocument(BbsType bbsType, int64_t docSeq, const Messages::BbsDocContentData& content);
    void LikeBbsDocument(BbsType bbsType, int64_t docSeq);
    void ClearBbsDic(); // the posts of the current board

private:
    BbsDoc* FindDoc(BbsType bbsType, int64_t docSeq);

    std::map<RecommendType, std::vector<AuthorDoc>> _recommendMacDic;
    std::map<RecommendType, int64_t> _exprTicks; // when each list has to be fetched again
};
