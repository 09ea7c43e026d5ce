/*
 * Runs the couple store's screen: tabs, trying on, cart and leaving. The category and costume tabs
 * choose a list, UpdateScrollList builds it against the tried outfit and hands it to the panel,
 * and touched cells come back through OnSelectCostume, OnBuyCostume and OnCartCostume. The cart
 * lives in the shared CoupleCartNetData and goes to the servers when the screen closes or the
 * application pauses. The tried outfit stays with the avatar UI until MayLeave asks what to keep
 * of it.
 */
#include "client/community/couplestore/CoupleStoreUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/avatar/AvatarCreateNetData.h"
#include "client/avatar/AvatarPacket.h"
#include "client/community/CoupleCartNetData.h"
#include "client/community/couple/CoupleInfoPopUp.h"
#include "client/community/couplestore/CoupleStoreAvatarUI.h"
#include "client/community/couplestore/CoupleStoreCostumeTabUI.h"
#include "client/community/couplestore/CoupleStorePanel.h"
#include "client/items/InventoryUtility.h"
#include "client/lobby/GuideController.h"
#include "client/mall/ShoppingMallPacket.h"
#include "client/mall/buy/PopCostumeBuy.h"
#include "client/mall/buy/PopCostumeBuyCart.h"
#include "client/mall/store/PopCostumeChangeConfirm.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/ui/Button.h"

DESCRIBE(CoupleStoreUI, _avatarUI, _panelUI, _cartAllButton, _storeSaleObject, _costumeTabs, SetCategoryTab,
         SetCostumeTab, FoldoutGroup_OpenCoupleInfoPop, FoldoutGroup_OpenCartPop, FoldoutGroup_AllCart,
         FoldoutGroup_Reset, OnClickGuide)
DESCRIBE_ENUM(CoupleStoreUI::CategoryTabType, None, CoupleStorage, CoupleStore)

using LanguageUtility::GetDescription;

static PlayerInfo& Player() { return NetDataManager::PlayerData(); }
static ShoppingMallPacket& Service() { return PacketManager::GetPacketProc<ShoppingMallPacket>(); }
// Refers to the live cart; assigning it to _keptCart takes a copy to compare with later.
static const std::vector<int64_t>& Cart() { return NetDataManager::CoupleCartNetData().coupleCostumeList; }

void CoupleStoreUI::Open() {
    WardrobeScreen::Open();
    _keptCart = Cart();
    // Must come before SetCategoryTab, which builds a list and reads the tried outfit for it.
    _avatarUI->Initialize();
    _panelUI->InitDropdown();
    _storeSaleObject->SetActive(CoupleStoreUtility::CheckSaleEvent_Store(/*newSalePass=*/false));
    SetCategoryTab(CategoryTabType::CoupleStore);
    const bool isNewPlayer = NetDataManager::AvatarCreateNetData().IsCurrentPlayCreateAvatar;
    // The exchange runs only for a new player, so the flag is used up by his first visit and stays
    // untouched for others. It is static and so outlives this screen.
    FoldoutActionBtnGroup(isNewPlayer && std::exchange(FirstCoupleStoreEnter, false), /*action=*/false);
}

// Whichever way he has taken, the servers keep his cart. They have none for who has been left.
void CoupleStoreUI::Close() {
    KeepCart();
    _avatarUI->ClearAvatar();
    // CoupleStoreScene::Prepare asks the servers for the store again when it finds the hash empty.
    NetDataManager::CoupleStoreHash().clear();
    WardrobeScreen::Close();
}

// The player may never come back.
void CoupleStoreUI::OnApplicationPause(bool isPaused) {
    if (isPaused && Cart() != _keptCart) KeepCart();
}

void CoupleStoreUI::KeepCart() {
    if (!Player().Couple.IsCouple()) return;
    // Remembers what is sent, so that a later pause with the same cart sends nothing.
    _keptCart = Cart();
    Service().RequestSetCoupleShopCarts(_keptCart);
}

// ---- Tabs

void CoupleStoreUI::SetCategoryTab(CategoryTabType category) {
    // Choosing the same category again keeps the search. On the first opening the category is
    // still None, so the search is cleared.
    if (category != _curCategoryTabType) _panelUI->ClearSearch();
    _curCategoryTabType = category;
    const bool isStore = category == CategoryTabType::CoupleStore;
    // The storage starts with Ring because New is a badge tab and is hidden there.
    _curCostumeTabType = isStore ? CoupleCostumeTabType::New : CoupleCostumeTabType::Ring;
    for (const Ref<CoupleStoreCostumeTabUI>& tab : _costumeTabs) {
        const bool isBadge =
            CoupleStoreListUtility::ConvertToCostumeSlotType(tab->TabType()) == CoupleCostumeSlotType::None;
        tab->GetObject().SetActive(isStore || !isBadge); // what the couple owns has none
        tab->ShowSale(isStore && CoupleStoreListUtility::CheckSaleEvent(tab->TabType()));
        tab->SelectTab(_curCostumeTabType);
    }
    _cartAllButton->SetInteractable(isStore);
    UpdateScrollList(/*resetScrollPosition=*/true, /*appearAction=*/true);
}

void CoupleStoreUI::SetCostumeTab(CoupleCostumeTabType tab) {
    _curCostumeTabType = tab;
    UpdateScrollList(/*resetScrollPosition=*/true, /*appearAction=*/true);
}

void CoupleStoreUI::UpdateScrollList(bool resetScrollPosition, bool appearAction) {
    // Both functions have the same signature, so one call below serves either. The marks for tried
    // costumes are set while a list is built, so each change of the tried outfit needs a new list.
    const auto getList = _curCategoryTabType == CategoryTabType::CoupleStore ? &CoupleStoreListUtility::GetStoreList
                                                                             : &CoupleStoreListUtility::GetStorageList;
    _panelUI->SetStorePanel(getList(_curCostumeTabType, _avatarUI->TriedOutfit()), resetScrollPosition, appearAction);
}

// ---- Trying on and buying

void CoupleStoreUI::OnSelectCostume(const CoupleStoreUtility::CostumeRow& costume) {
    // Asked first: taken off, a costume leaves the slot that has told of it.
    const bool isCard = costume->CoupleCostumeSlotType == CoupleCostumeSlotType::Registration;
    const bool isOn = _avatarUI->ToggleCostume(costume);
    UpdateScrollList(/*resetScrollPosition=*/false, /*appearAction=*/false);
    // The preview opens only when a card is put on in the store, not when it is taken off or
    // chosen from the storage. By now the tried outfit already holds the card.
    if (isOn && isCard && _curCategoryTabType == CategoryTabType::CoupleStore)
        CoupleInfoPopUp::CreatePopup()->OpenPop(Player().Couple.CoupleUserSeq(), /*isPreview=*/true,
                                                _avatarUI->TriedOutfit());
}

void CoupleStoreUI::OnBuyCostume(const CoupleStoreUtility::CostumeRow& costume) {
    PopCostumeBuy::CreatePopup()->Open(costume);
}

// Whether it lies there only now.
static bool AddToCart(int64_t costumeIndex) {
    CoupleCartNetData& cart = NetDataManager::CoupleCartNetData();
    // An owned costume is refused just like one that is in the cart already, and the caller can't
    // tell the two apart.
    const bool isOwned = InventoryUtility::MyInventory().HasForGood(ObtainType::Couple_Costume, costumeIndex);
    if (cart.Contains(costumeIndex) || isOwned) return false;
    cart.AddCostume(costumeIndex);
    return true;
}

void CoupleStoreUI::OnCartCostume(int64_t costumeIndex) {
    SnackMessageUtility::SetSnackMessage(GetDescription(AddToCart(costumeIndex) ? "couplestore_wish_msg_save_success"
                                                                                : "couplestore_wish_msg_save_fail"));
}

void CoupleStoreUI::FoldoutGroup_AllCart() {
    bool isAnyNew = false;
    // Combining with |= calls AddToCart for each store costume, even after one has succeeded; with
    // || the first success would stop the rest from being added. One new costume out of several is
    // enough for the success message.
    for (const CoupleCostumeTypeIndexPair& costume : _avatarUI->TriedOutfit().GetEquipAllCostumeList())
        if (CoupleStoreUtility::GetCoupleCostumeTableData(costume.TypeIndex)->IsStoreView())
            isAnyNew |= AddToCart(costume.TypeIndex);
    SnackMessageUtility::SetSnackMessage(
        GetDescription(isAnyNew ? "couplestore_wish_all_result_success" : "shopping_wish_all_result_success"));
}

void CoupleStoreUI::FoldoutGroup_OpenCoupleInfoPop() {
    CoupleInfoPopUp::CreatePopup()->OpenPop(Player().Couple.CoupleUserSeq(), /*isPreview=*/false, {});
}

void CoupleStoreUI::FoldoutGroup_OpenCartPop() {
    PopCostumeBuyCart::CreatePopup()->Open(_avatarUI->TriedOutfit(), PopCostumeBuyCart::SubTabType::EquipCostumeTab);
}

void CoupleStoreUI::FoldoutGroup_Reset() {
    _avatarUI->ResetCostume();
    // The list still marks the costumes that have just been taken off, so it is rebuilt, without
    // moving the player's place in it.
    UpdateScrollList(/*resetScrollPosition=*/false, /*appearAction=*/false);
}

void CoupleStoreUI::OnClickGuide() { GuideController::Instance()->Show(GuideType::couplestore_guide_btn); }

// ---- Leaving

Task<bool> CoupleStoreUI::MayLeave() {
    // A copy, since the player's outfit may change while the box below waits for its answer.
    const EquipCoupleAvatarInfo worn = Player().EquipCoupleAvatar;
    EquipCoupleAvatarInfo kept = CoupleStoreUtility::GetOutfitToKeep(worn, _avatarUI->TriedOutfit());
    // Nothing would change, so he leaves without a question or a request.
    if (worn.AvatarCompare(kept)) co_return true;
    const MessageBoxAnswer answer = co_await PopCostumeChangeConfirm::Ask(/*isShoppingMall=*/false);
    // Cancel is an answer too: it gives up the tried costumes but still leaves. Any other answer
    // keeps the player in the store.
    if (answer != MessageBoxAnswer::Confirm && answer != MessageBoxAnswer::Cancel) co_return false;
    if (answer == MessageBoxAnswer::Cancel) kept = CoupleStoreUtility::GetOwnedOutfit(worn);
    // If the servers refuse the outfit, the result is false and the player stays.
    co_return co_await PacketManager::GetPacketProc<AvatarPacket>().RequestEquipCoupleCostume(kept).Succeeds();
}

void CoupleStoreUI::PacketResultCallback(PacketHeader, int result) {
    // The store's data no longer fits that of the servers, so the scene is loaded anew once the
    // message is confirmed.
    if (IsResult(result, Messages::CoupleCostumeResult::HasChanged))
        MessageBoxUtility::MessageBoxConfirm(GetDescription("notice_pop_couplestore_action_fail"),
                                             {this, [] { SceneLoader::SceneLoad(SceneType::CoupleStore); }});
    if (Succeeded(result)) FoldoutGroup_Reset();
}

void CoupleStoreUI::OnCostumesChanged() {
    _avatarUI->UpdateSlots();
    UpdateScrollList(/*resetScrollPosition=*/false, /*appearAction=*/false);
}
