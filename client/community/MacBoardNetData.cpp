/*
 * Keeps what the client knows of the bulletin board between the servers' answers and the screens:
 * pages of posts, recommended people and the number of posts left. Pages are merged into the list
 * of a single board, and FindDoc is the common way to a held post for reading, editing, deleting
 * and liking. A change to a post that isn't held leaves the list as it is, so callers needn't
 * check first. Pointers and references that are handed out lead into the stored vectors and hold
 * good only until that list changes.
 */
#include "client/community/MacBoardNetData.h"

#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/net/ServerDay.h"

#include <algorithm>

using Messages::AuthorDoc;
using Messages::BbsDoc;

void MacBoardNetData::Clear() {
    _recommendMacDic.clear();
    _exprTicks.clear();
    RecommendCacheList.clear();
    BbsDocumentDic.clear();
    RemainWriteDocCount = 0;
    // The day goes with the number, so that the zero above isn't taken for today's count.
    CountedOn = {};
}

bool MacBoardNetData::IsCountedToday() const { return CountedOn == ServerDay::Today(); }

void MacBoardNetData::SetRecommendMacDic(RecommendType type, std::vector<AuthorDoc> list) {
    _recommendMacDic[type] = std::move(list);
}

const std::vector<AuthorDoc>& MacBoardNetData::GetRecommendList(RecommendType type) const {
    static const std::vector<AuthorDoc> none;
    auto found = _recommendMacDic.find(type);
    return found == _recommendMacDic.end() ? none : found->second;
}

bool MacBoardNetData::IsVaildUpdate(RecommendType type) const {
    // A type that was never fetched has tick 0 and an empty list, so it is due at once.
    return NetDataManager::ServerTime() > NetworkUtility::ToDateTime(GetExprTick(type)) ||
           GetRecommendList(type).empty();
}

int64_t MacBoardNetData::GetExprTick(RecommendType type) const {
    auto found = _exprTicks.find(type);
    return found == _exprTicks.end() ? 0 : found->second;
}

// Who writes while others read moves what they have read on to the next page.
void MacBoardNetData::UpdateBbsDocumentList(BbsType bbsType, const std::vector<BbsDoc>& list, bool isClear) {
    auto held = BbsDocumentDic.find(bbsType);
    if (held == BbsDocumentDic.end() || isClear) {
        // Assigning the whole map drops the posts of any other board, too.
        BbsDocumentDic = {{bbsType, list}};
        return;
    }
    std::vector<BbsDoc>& documents = held->second;
    // The page is compared with what was held before it. With 9, 8, 7 held and post 10 written
    // meanwhile, the second page of three brings 7, 6, 5, and the list becomes 9, 8, 7, 6, 5.
    const std::vector<BbsDoc> known = documents;
    std::ranges::copy_if(list, std::back_inserter(documents), [&](const BbsDoc& document) {
        return std::ranges::find(known, document.Seq, &BbsDoc::Seq) == known.end();
    });
}

const std::vector<BbsDoc>& MacBoardNetData::GetDocList(BbsType bbsType) const {
    static const std::vector<BbsDoc> none;
    auto found = BbsDocumentDic.find(bbsType);
    return found == BbsDocumentDic.end() ? none : found->second;
}

BbsDoc* MacBoardNetData::FindDoc(BbsType bbsType, int64_t docSeq) {
    auto held = BbsDocumentDic.find(bbsType);
    if (held == BbsDocumentDic.end()) return nullptr;
    auto found = std::ranges::find(held->second, docSeq, &BbsDoc::Seq);
    return found == held->second.end() ? nullptr : &*found;
}

const BbsDoc* MacBoardNetData::GetModifyDoc(BbsType bbsType, int64_t docSeq) const {
    return const_cast<MacBoardNetData*>(this)->FindDoc(bbsType, docSeq);
}

void MacBoardNetData::DeleteBbsDocument(BbsType bbsType, int64_t docSeq) {
    if (const BbsDoc* document = FindDoc(bbsType, docSeq)) {
        // FindDoc has proved that the board has an entry, so [] adds none; the pointer's distance
        // from the start is the place to erase.
        std::vector<BbsDoc>& documents = BbsDocumentDic[bbsType];
        documents.erase(documents.begin() + (document - documents.data()));
    }
}

void MacBoardNetData::ModifyBbsDocument(BbsType bbsType, int64_t docSeq, const Messages::BbsDocContentData& content) {
    if (BbsDoc* document = FindDoc(bbsType, docSeq)) document->Content = content;
}

// The same post can be in the list and open by itself, and its likes stand beside its author.
void MacBoardNetData::LikeBbsDocument(BbsType bbsType, int64_t docSeq) {
    if (BbsDoc* document = FindDoc(bbsType, docSeq)) ++document->Like;
    if (LastBbsDoc && static_cast<BbsType>(LastBbsDoc->Type) == bbsType && LastBbsDoc->Seq == docSeq)
        SetLikes(LastBbsDoc->Author.User.UserSeq, ++LastBbsDoc->Like);
}

// Writes the total instead of adding one, so that an author who stands in several lists shows the
// same number in each.
void MacBoardNetData::SetLikes(int64_t author, int64_t likes) {
    auto setIn = [=](std::vector<AuthorDoc>& list) {
        for (AuthorDoc& one : list)
            if (one.Content.User.UserSeq == author) one.Like = likes;
    };
    setIn(RecommendCacheList);
    for (auto& [type, list] : _recommendMacDic) setIn(list);
}

void MacBoardNetData::ClearBbsDic(BbsType bbsType) {
    if (auto held = BbsDocumentDic.find(bbsType); held != BbsDocumentDic.end()) held->second.clear();
}
