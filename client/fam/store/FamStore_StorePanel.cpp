/*
 * Draws the normal and the season store from the store data held in NetDataManager. Open shows a
 * panel, lets the subclass's UpdateUI set the texts and hand its products to ShowProducts, and
 * then scrolls to the top; a successful purchase runs UpdateUI alone. The season panel also moves
 * on to other goods: to the next group after a request that PacketResultCallback sees answered, or
 * to a new season when the countdown ends, by entering the store again.
 */
#include "client/fam/store/FamStore_StorePanel.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/sound/SoundManager.h"
#include "client/fam/FamStoreProductNetData.h"
#include "client/fam/FamUtility.h"
#include "client/fam/store/FamStoreScrollController.h"
#include "client/fam/store/PopFamStoreBuyTimeLine.h"
#include "client/fam/store/PopFamStoreProductList.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/shop/PurchasePacket.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/widgets/Countdown.h"
#include "engine/tween/Tween.h"
#include "engine/ui/TextLabel.h"

using namespace FamStoreProductUtility;
using LanguageUtility::GetDescription;
using LanguageUtility::GetDescriptionFormat;

DESCRIBE(FamStore_StorePanel, _storeTitleText, _storeObject, _emptyObject, _scrollController)
DESCRIBE(FamStore_NormalStorePanel, OnClickProductList)
DESCRIBE(FamStore_SeasonStorePanel, _curRelayText, _openedText, _nextGlow, _curtains, OnClickNextProduct,
         OnClickProductList, OnClickBuyTimeLine)

void FamStore_StorePanel::Open() {
    GetObject().SetActive(true);
    UpdateUI();
    _scrollController->ResetScrollPosition();
}

void FamStore_StorePanel::ShowProducts(const std::vector<Product>& products) {
    // The list is loaded even when it is empty, so that no old products stay in the grid behind
    // the empty notice.
    _emptyObject->SetActive(products.empty());
    _storeObject->SetActive(!products.empty());
    _scrollController->LoadItems(products);
}

void FamStore_StorePanel::PacketResultCallback(PacketHeader, int result) {
    if (Succeeded(result)) UpdateUI();
}

void FamStore_NormalStorePanel::UpdateUI() {
    const int level = NetDataManager::FamStoreProductNetData().NormalStore.TargetFamLevel;
    _storeTitleText->SetText(GetDescriptionFormat("pop_fam_store_normal", level));
    ShowProducts(GetNormalStoreProductList(level));
}

void FamStore_NormalStorePanel::OnClickProductList() {
    PopFamStoreProductList::CreatePopup()->Open(FamStoreType::FamNormalStore);
}

// ---- The season

static const auto& Season() { return NetDataManager::FamStoreProductNetData().SeasonStore; }

void FamStore_SeasonStorePanel::UpdateUI() {
    // The title counts down to the end of the season; reaching it calls BeginNextSeason.
    Countdown::Show(*_storeTitleText, {.end = Season().EndTime,
                                       .keys = {"pop_fam_store_period", "pop_fam_store_period_hour"},
                                       .endKey = "pop_fam_store_period_end",
                                       .onEnd = {this, &FamStore_SeasonStorePanel::BeginNextSeason}});
    // The index counts from 0 and the player from 1, so index 0 is shown as 1.
    _curRelayText->SetText(GetDescriptionFormat("pop_fam_store_count", Season().CurRelayListIndex() + 1));
    // Glows under the same two conditions that OnClickNextProduct tests; the player's permission
    // plays no part in it.
    _nextGlow->SetActive(Season().IsAllSoldout() && !Season().IsLastRelay());
    ShowProducts(GetSeasonStoreProductList(Season().CurRelayGroupId));
}

void FamStore_SeasonStorePanel::BeginNextSeason() {
    // The old goods go at once, so that none can be clicked while the server is asked. If the
    // request fails, nothing here brings them back.
    ShowProducts({});
    // The panel is a parameter and not a capture: a coroutine copies its parameters into its own
    // frame, while captures would die with the lambda object at the end of this statement, before
    // the answer comes.
    StartTask([](Ref<FamStore_SeasonStorePanel> self) -> Task<> {
        auto& service = PacketManager::GetPacketProc<PurchasePacket>();
        if (co_await service.RequestEnterFamStore(FamStoreType::FamSeasonStore).Succeeds()) self->Open();
    }(this));
}

void FamStore_SeasonStorePanel::PacketResultCallback(PacketHeader header, int result) {
    // Purchases, the other packet this panel listens for, keep the plain redraw of the base class.
    if (header != PURCHASE_MINOR::GetNextFamStoreSeasonInfo)
        return FamStore_StorePanel::PacketResultCallback(header, result);
    if (!Succeeded(result)) return;
    Open(); // from the top
    // Comes after Open, so that the new products are already drawn when the curtains part over
    // them.
    ShowOpening();
}

// The curtains part in the middle, with the new group behind them. An earlier opening has left them open.
void FamStore_SeasonStorePanel::ShowOpening() {
    SoundManager::Instance().Play(FXSound::Grade_get);
    _openedText->SetText(GetDescriptionFormat("pop_fam_store_opened", Season().CurRelayListIndex() + 1));
    _openedText->SetAlpha(1);
    _openedText->GetObject().SetActive(true);
    // Begins after 1.6 and takes 0.6, so the text is gone at 2.2, shortly after the curtains,
    // which are open at 0.9 + 0.9 = 1.8.
    Tween::Fade(*_openedText, {1, 0}, 0.6f, {.delay = 1.6f});
    for (const auto& curtain : _curtains) {
        curtain->GetTransform().SetLocalScale({1, 1, 1});
        curtain->SetActive(true);
        Tween::Scale(curtain->GetTransform(), {Vector3{1, 1, 1}, Vector3{0, 1, 1}}, 0.9f,
                     {.ease = TweenEaseType::easeInOutCubic, .delay = 0.9f});
    }
}

void FamStore_SeasonStorePanel::OnClickNextProduct() {
    auto refuse = [](const char* key) { MessageBoxUtility::MessageBoxConfirm(GetDescription(key)); };
    // The first test that fails chooses the message, and nothing is sent: last group, then
    // permission, then goods left. A member without permission is therefore told so even while
    // goods are left.
    if (Season().IsLastRelay()) return refuse("pop_fam_store_fail1");
    if (!FamUtility::CheckPermission(FamUtility::ManagementType::FamSeasonStoreNext))
        return refuse("pop_fam_store_fail3");
    if (!Season().IsAllSoldout()) return refuse("pop_fam_store_des1");
    PacketManager::GetPacketProc<PurchasePacket>().RequestGetNextFamStoreSeasonInfo();
}

void FamStore_SeasonStorePanel::OnClickProductList() {
    PopFamStoreProductList::CreatePopup()->Open(FamStoreType::FamSeasonStore);
}

void FamStore_SeasonStorePanel::OnClickBuyTimeLine() { PopFamStoreBuyTimeLine::CreatePopup()->Open(); }
