/*
 * Shows the last post fetched for a recommended user, in a popup of which one instance is kept.
 * Open reads the document that the store already holds, so its request must have been answered
 * before. Without a post it closes again and opens the author's profile instead.
 */
#include "client/community/board/PopRecommendMacPost.h"

#include "client/app/language/LanguageUtility.h"
#include "client/community/MacBoardNetData.h"
#include "client/community/board/PromotionMacBoardScrollItemUI.h"
#include "client/net/NetDataManager.h"
#include "client/player/profile/PopCharacterInfo.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PopRecommendMacPost, _promotionUI, _popDescText)

static MacBoardNetData& Store() { return NetDataManager::MacBoardNetData(); }

Ref<PopRecommendMacPost> PopRecommendMacPost::_instance;

Ref<PopRecommendMacPost> PopRecommendMacPost::CreatePopup() {
    if (!_instance) _instance = CreateFrom<PopRecommendMacPost>("Popup/MacBoard/PopRecommendMacPost");
    return _instance;
}

void PopRecommendMacPost::Open(int64_t author) {
    OpenPop();
    const auto& document = Store().LastBbsDoc;
    // A document whose author has UserSeq 0 counts as no post too.
    if (document && document->Author.User.UserSeq > 0) return ShowPost();
    ClosePop();
    if (auto popup = PopCharacterInfo::CreatePopup()) popup->OpenPopup(author);
}

void PopRecommendMacPost::ShowPost() {
    const PromotionMacBoardScrollItemInfo post(*Store().LastBbsDoc);
    _promotionUI->SetItem(post, /*isPop=*/true);
    _popDescText->SetText(LanguageUtility::GetDescriptionFormat("board_pop_post_des", post.UserInfo.UserNick));
}

// After a like the stored document is drawn again; ShowPost dereferences it, hence the check.
void PopRecommendMacPost::PacketResultCallback(PacketHeader, int result) {
    if (Succeeded(result) && Store().LastBbsDoc) ShowPost();
}
