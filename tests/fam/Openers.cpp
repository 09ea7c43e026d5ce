/*
 * Gives popups of the fam names by which a test can open them directly, without tapping through
 * the scenes. Each static object ties a name to a function that creates the popup and then opens
 * it. Popups that need to know what to show take it from the words after the name or from the
 * player's data, so that data has to be loaded by then.
 */
#include "client/fam/FamJoinNetData.h"
#include "client/fam/board/PopFamBoardWritePost.h"
#include "client/fam/find/PopFamCreate.h"
#include "client/fam/find/PopFamInfo.h"
#include "client/fam/members/PopFamMemberPositionSetting.h"
#include "client/fam/members/PopFamWaitUserList.h"
#include "client/fam/scene/PopFamCoinTimeLine.h"
#include "client/fam/scene/PopFamSetting.h"
#include "client/fam/store/PopFamStore.h"
#include "client/fam/store/PopFamStoreBuyTimeLine.h"
#include "client/fam/store/PopFamStoreItemBuy.h"
#include "client/fam/store/PopFamStoreProductList.h"
#include "client/net/NetDataManager.h"
#include "tests/playing/Opener.h"

static const Opener history("PopFamCoinTimeLine", [](Player&, Words&) { PopFamCoinTimeLine::CreatePopup()->Open(); });
static const Opener position("PopFamMemberPositionSetting", [](Player&, Words&) {
    // The second member of the list is taken; a fam with fewer than two makes this throw.
    PopFamMemberPositionSetting::CreatePopup()->Open(NetDataManager::FamJoinNetData().MemberList.at(1));
});
// A function that needs neither the player nor the words may leave both out.
static const Opener found("PopFamCreate", [] { PopFamCreate::CreatePopup()->Open(); });
static const Opener info("PopFamInfo", [](Player&, Words& words) { // of a fam: open PopFamInfo 1
    // Numbers of fams have 64 bits, so the word is converted to that.
    PopFamInfo::CreatePopup()->Open(static_cast<int64_t>(words.TakeNumber()));
});
static const Opener settings("PopFamSetting", [] { PopFamSetting::CreatePopup()->Open(); });
static const Opener requests("PopFamWaitUserList", [] { PopFamWaitUserList::CreatePopup()->Open(); });
static const Opener post("PopFamBoardWirtePost", [] { PopFamBoardWritePost::CreatePopup()->Open(); });
static const Opener store("PopFamStore", [] { PopFamStore::CreatePopup()->Open(); });
static const Opener bought("PopFamStoreBuyTimeLine", [] { PopFamStoreBuyTimeLine::CreatePopup()->Open(); });
static const Opener product("PopFamStoreItemBuy", [](Player&, Words& words) { // of the normal store, by its row
    // The word after the name chooses the product: with 2 it is the one of row 2.
    PopFamStoreItemBuy::CreatePopup()->Open(FamStoreProductUtility::FamStoreType::FamNormalStore,
                                            static_cast<int>(words.TakeNumber()));
});
static const Opener products("PopFamStoreProductList", [] {
    // This one takes no words and shows the season's store.
    PopFamStoreProductList::CreatePopup()->Open(FamStoreProductUtility::FamStoreType::FamSeasonStore);
});
