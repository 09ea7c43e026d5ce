/*
 * Ties the mall together: the tabs, the avatar that tries things on, the list, the cart and the
 * pop-ups. Its state is the shop, the costume tab and the gender being dressed; a handler changes
 * one of them or the outfit and then calls UpdateScrollList, which builds the list anew and brings
 * the avatar into line. Results of packets and changed costumes come to the same place through
 * UpdateOffers. On the way out, MayLeave works out what the player can go on wearing.
 */
#include "client/mall/store/ShoppingMallUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/avatar/AvatarCreateNetData.h"
#include "client/avatar/CostumeInventoryInfo.h"
#include "client/avatar/CostumeUtility.h"
#include "client/avatar/wardrobe/AvatarWindowSlotGroup.h"
#include "client/avatar/wardrobe/WardrobeUtility.h"
#include "client/avatar/wardrobe/decorations/PopCostumeDecoChange.h"
#include "client/avatar/wardrobe/outfits/PopMyCoordi.h"
#include "client/items/InventoryUtility.h"
#include "client/lobby/GuideController.h"
#include "client/mall/CartNetData.h"
#include "client/mall/ShoppingMallGradeUtility.h"
#include "client/mall/ShoppingMallInfoNetData.h"
#include "client/mall/ShoppingMallPacket.h"
#include "client/mall/buy/PopCostumeBuy.h"
#include "client/mall/buy/PopCostumeBuyCart.h"
#include "client/mall/grade/PopMyShoppingMallGrade.h"
#include "client/mall/grade/ShoppingMallGradeCardUI.h"
#include "client/mall/store/PopCostumeChangeConfirm.h"
#include "client/mall/store/ShoppingMallStoreAvatarUI.h"
#include "client/mall/store/ShoppingMallStorePanel.h"
#include "client/mall/store/ShoppingMallStoreTabs.h"
#include "client/mall/tutorial/PopTutorialCostumeBuy.h"
#include "client/mall/tutorial/TutorialSenario_ShoppingMall.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/storage/packages/ResourceLoad.h"
#include "client/tutorial/TutorialUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/render/Sprite.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"

DESCRIBE(ShoppingMallUI, _backgroundImage, _shoppingMallGradeCard, _avatarUI, _storePanel, _allCartBtn, _categoryTabs,
         _costumeTabs, _tutorial_buyTargetObject, _tutorial_shoppingmallGradeBtnObject, SetCategoryTab,
         OnSelectCostumeTab, FoldoutGroup_OpenMyCoordiPop, FoldoutGroup_OpenCartPop, FoldoutGroup_AllCart,
         FoldoutGroup_GenderChange, FoldoutGroup_ResetParts, OnClickShoppingMallGradeCard, OnClickShopGuide)

static PlayerInfo& Player() { return NetDataManager::PlayerData(); }

static void Say(const char* languageKey) {
    SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription(languageKey));
}

static bool IsOwnedForGood(int64_t costumeIndex) {
    return InventoryUtility::MyInventory().HasForGood(ObtainType::Costume, costumeIndex);
}

void ShoppingMallUI::Open() {
    WardrobeScreen::Open();
    AvatarWindowSlotGroup& slots = _avatarUI->Slots();
    slots.onSelectSlot = {this, [this](CostumeSlotType, const TableRow<CostumeCSVData>& costume) {
                              // An empty slot hands over no costume, and a touch on it does
                              // nothing.
                              if (costume) OnSelectCostumeItem(costume);
                          }};
    slots.onCostumeDecoChange = {this, &ShoppingMallUI::OnCostumeDecoChange};
    slots.onBuy = {this, &ShoppingMallUI::OnBuyCostumeItem};
    // The gender must be set and the avatar dressed before SetCategoryTab, whose UpdateScrollList
    // compares the gender and reads the outfit. Initialize shows the player's own avatar, so the
    // first SetAvatar finds nothing to swap.
    _curAvatarGender = Player().Gender;
    _avatarUI->Initialize();
    SetCategoryTab(CategoryTabType::All);
    UpdatePlayerShoppingMallGradeUI();

    // The flag is used up only by a newcomer's visit; other visits leave it alone.
    const bool isNewcomer = NetDataManager::AvatarCreateNetData().IsCurrentPlayCreateAvatar && FirstShoppingMallEnter;
    if (isNewcomer) FirstShoppingMallEnter = false;
    FoldoutActionBtnGroup(isNewcomer, /*action=*/false);
    StartTutorial();
}

void ShoppingMallUI::Close() {
    _avatarUI->Close();
    WardrobeScreen::Close();
}

void ShoppingMallUI::StartTutorial() {
    using enum TutorialSenario_ShoppingMall::PhaseType;
    if (!TutorialUtility::HasTutorial(TutorialType::ShoppingMall, /*checkPlay=*/true)) return;
    // The targets are entered before the start, so that its steps can find them. The one on the
    // buy button also brings its own action, OpenTutorialCostume.
    TutorialUtility::AddTargetObject({TutorialType::ShoppingMall,
                                      ShoppingMallBuyBtn,
                                      _tutorial_buyTargetObject,
                                      {this, &ShoppingMallUI::OpenTutorialCostume}});
    TutorialUtility::AddTargetObject(
        {TutorialType::ShoppingMall, ShoppingMallGradeBtnDes, _tutorial_shoppingmallGradeBtnObject});
    TutorialUtility::CheckTutorialStart(TutorialType::ShoppingMall, {ShoppingMallEnter});
}

void ShoppingMallUI::OpenTutorialCostume() {
    if (Ref<PopTutorialCostumeBuy> popup = PopTutorialCostumeBuy::CreatePopup()) popup->Open();
}

// ---- Tabs

bool ShoppingMallUI::IsMyGender() const { return _curAvatarGender == Player().Gender; }

void ShoppingMallUI::SetCategoryTab(CategoryTabType categoryTab) {
    // The picture's name ends in the enum's name: Luxury loads the path followed by "Luxury", so
    // renaming a value needs a renamed picture.
    _backgroundImage->SetSprite(
        ResourceLoad::Load<Sprite>(ShoppingMallUtility::ShoppingMallBackgroundPath + EnumName(categoryTab)));
    _curCategoryTab = categoryTab;
    for (const auto& tab : _categoryTabs) tab->SelectTab(categoryTab);
    // Each shop opens on its new costumes. SetCostumeTab doesn't touch the list, so it is built
    // just once, at the end.
    SetCostumeTab(CostumeTabType::New);
    UpdateSaleUI();
    UpdateScrollList(/*resetScrollPosition=*/true, /*appearAction=*/true);
}

void ShoppingMallUI::OnSelectCostumeTab(CostumeTabType costumeTab) {
    SetCostumeTab(costumeTab);
    UpdateScrollList(/*resetScrollPosition=*/true, /*appearAction=*/true);
}

// Leaves the list as it is; the caller has to follow with UpdateScrollList.
void ShoppingMallUI::SetCostumeTab(CostumeTabType costumeTab) {
    _curCostumeTab = costumeTab;
    for (const auto& tab : _costumeTabs) tab->SelectTab(costumeTab);
    _avatarUI->StepBack(costumeTab == CostumeTabType::Emoticon);
}

void ShoppingMallUI::UpdateSaleUI() {
    for (const auto& tab : _categoryTabs) tab->ShowSale(ShoppingMallStoreUtility::HasSale(tab->TabType()));
    for (const auto& tab : _costumeTabs)
        tab->ShowSale(ShoppingMallStoreUtility::HasSale(_curCategoryTab, tab->TabType()));
}

void ShoppingMallUI::UpdateScrollList(bool resetScrollPosition, bool appearAction) {
    // First of all, because GetAvatarEquipInfo below gives the outfit of the avatar that is shown.
    // Asked before the swap, it would mark what the other one wears.
    _avatarUI->SetAvatar(IsMyGender());
    _allCartBtn->SetInteractable(IsMyGender());
    _storePanel->SetStorePanel(
        ShoppingMallStoreUtility::GetStoreCostumeList(
            _curCategoryTab, _curCostumeTab, {_curAvatarGender, IsMyGender(), _avatarUI->GetAvatarEquipInfo()}),
        _curCategoryTab, _curCostumeTab, IsMyGender(), resetScrollPosition, appearAction);
}

void ShoppingMallUI::UpdatePlayerShoppingMallGradeUI() {
    _shoppingMallGradeCard->Show(NetDataManager::ShoppingMallInfoNetData().CurShoppingMallGrade);
}

// ---- Costumes

void ShoppingMallUI::OnSelectCostumeItem(const TableRow<CostumeCSVData>& costume) {
    _avatarUI->OnSelectCostumeItem(*costume);
    // Built again for the marks of what is worn, without going back to the top.
    UpdateScrollList(/*resetScrollPosition=*/false, /*appearAction=*/false);
}

void ShoppingMallUI::OnBuyCostumeItem(const TableRow<CostumeCSVData>& costume) {
    const ShoppingMallGradeType grade = NetDataManager::ShoppingMallInfoNetData().CurShoppingMallGrade;
    // The costume's own shop decides, not the chosen tab: under All he may want one from a shop
    // that his grade doesn't open.
    if (!ShoppingMallGradeUtility::IsValidStore(costume->CostumeGrade, grade)) return _storePanel->ShowVipMember();
    if (Ref<PopCostumeBuy> popup = PopCostumeBuy::CreatePopup()) popup->Open(costume);
}

void ShoppingMallUI::OnCartCostumeItem(const TableRow<CostumeCSVData>& costume) {
    if (NetDataManager::CartNetData().Contains(costume->Index) || IsOwnedForGood(costume->Index))
        return Say("shopping_wish_msg_save_fail");
    StartTask(AddToCart({costume->Index}, "shopping_wish_msg_save_success"));
}

// Takes its own copy of the indexes, as it can go on after the caller has returned. The key isn't
// copied and has to live as long, as a literal does. A failed request says nothing here.
Task<> ShoppingMallUI::AddToCart(std::vector<int64_t> costumes, const char* successKey) {
    auto& mall = PacketManager::GetPacketProc<ShoppingMallPacket>();
    if (co_await mall.RequestAddRemoveCart(costumes, /*add=*/true).Succeeds()) Say(successKey);
}

void ShoppingMallUI::OnCostumeDecoChange(const TableRow<CostumeCSVData>& costume) {
    if (Player().CostumeInventoryInfo().Contains(costume->Index))
        PopCostumeDecoChange::CreatePopup()->Open(_avatarUI->PlayersOutfit(), costume->Index);
}

// ---- The menu

void ShoppingMallUI::FoldoutGroup_OpenMyCoordiPop() { PopMyCoordi::CreatePopup()->Open(_avatarUI->PlayersOutfit()); }

void ShoppingMallUI::FoldoutGroup_OpenCartPop() {
    if (Ref<PopCostumeBuyCart> popup = PopCostumeBuyCart::CreatePopup())
        popup->Open(_avatarUI->PlayersOutfit(), PopCostumeBuyCart::SubTabType::EquipCostumeTab);
}

void ShoppingMallUI::FoldoutGroup_AllCart() {
    std::vector<int64_t> costumes;
    for (const CostumeTypeIndexPair& worn : _avatarUI->PlayersOutfit().GetEquipAllCostumeList()) {
        TableRow<CostumeCSVData> costume = CostumeUtility::GetCostumeTableData(worn.typeIndex());
        // A worn index without a table row is passed over; the row is tested before it is read.
        if (costume && costume->IsStoreView() && !costume->IsDefaultCostume() &&
            !NetDataManager::CartNetData().Contains(costume->Index) && !IsOwnedForGood(costume->Index))
            costumes.push_back(costume->Index);
    }
    // With nothing left to add there is no request, only the same message.
    if (costumes.empty()) return Say("shopping_wish_all_result_success");
    StartTask(AddToCart(std::move(costumes), "shopping_wish_all_result_success"));
}

void ShoppingMallUI::FoldoutGroup_GenderChange() {
    // Only the gender is turned here; UpdateScrollList swaps the avatar.
    _curAvatarGender = _curAvatarGender == GenderType::F ? GenderType::M : GenderType::F;
    UpdateScrollList(/*resetScrollPosition=*/true, /*appearAction=*/true);
}

void ShoppingMallUI::FoldoutGroup_ResetParts() {
    _avatarUI->ResetParts();
    UpdateScrollList(/*resetScrollPosition=*/false, /*appearAction=*/false);
}

void ShoppingMallUI::OnClickShoppingMallGradeCard() {
    if (Ref<PopMyShoppingMallGrade> popup = PopMyShoppingMallGrade::CreatePopup()) popup->Open();
}
void ShoppingMallUI::OnClickShopGuide() { GuideController::Instance()->Show(GuideType::shop_guide_btn); }

// ---- Results, and the way out

void ShoppingMallUI::PacketResultCallback(PacketHeader header, int result) {
    if (!Succeeded(result)) return;
    // These two change what the player really has on, so the avatar takes it over before
    // UpdateOffers marks the list by it.
    if (header == AVATAR_MINOR::CostumeWear || header == AVATAR_MINOR::MyCodyWear)
        _avatarUI->SetPlayersOutfit(Player().EquipAvatar);
    UpdateOffers();
}

void ShoppingMallUI::OnCostumesChanged() {
    _avatarUI->RefreshUI();
    UpdateOffers();
}

void ShoppingMallUI::UpdateOffers() {
    UpdatePlayerShoppingMallGradeUI();
    UpdateScrollList(/*resetScrollPosition=*/false, /*appearAction=*/false);
}

EquipAvatarInfo ShoppingMallUI::OutfitToKeep() const {
    const CostumeInventoryInfo& owned = Player().CostumeInventoryInfo();
    EquipAvatarInfo kept(Player().Gender);
    const std::vector<CostumeTypeIndexPair> tried = _avatarUI->PlayersOutfit().GetEquipAllCostumeList();
    // A tried costume he doesn't own can't stay, so the owned ones it pushed aside come back.
    // Wearing jacket 10 and pants 20, he tries dress 30, which he doesn't own and which overlaps
    // both: 10 and 20 are put back. What he took off without trying something in its place stays
    // off.
    for (const CostumeTypeIndexPair& costume : tried) {
        if (owned.Contains(costume.typeIndex())) continue;
        for (const auto& displaced : Player().EquipAvatar.GetOverlapCostumeList(costume.typeIndex()))
            if (owned.Contains(displaced->Index)) kept.EquipCostume(displaced->Index);
    }
    // After the first loop, so that his own tried costumes go on last, over those that came back.
    for (const CostumeTypeIndexPair& costume : tried)
        if (owned.Contains(costume.typeIndex())) kept.EquipCostume(costume.typeIndex());
    return kept;
}

Task<bool> ShoppingMallUI::MayLeave() {
    // The question is handed over as a function, so it isn't opened here;
    // CheckCloseAndAvatarChange can call it when it needs an answer.
    co_return co_await WardrobeUtility::CheckCloseAndAvatarChange(
        OutfitToKeep(), [] { return PopCostumeChangeConfirm::Ask(/*isShoppingMall=*/true); });
}
