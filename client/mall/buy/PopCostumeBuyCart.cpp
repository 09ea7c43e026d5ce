/*
 * Shows three lists of costumes as tabs, lets the player tick lines, set periods and choose one
 * coupon, and orders the ticked lines together. Open stores the lists and SetSubTab swaps in the
 * lines and coupon of a tab; UpdateList then matches the lines to the current costumes. Whatever
 * changes ticks, periods or coupon ends in UpdateCart, which checks the coupon again before it
 * refreshes lines, buttons and totals. Replies from the server arrive in PacketResultCallback,
 * which closes the popup or rebuilds the lists.
 */
#include "client/mall/buy/PopCostumeBuyCart.h"

#include "client/app/GameManager.h"
#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/SceneControllManager.h"
#include "client/community/CoupleCartNetData.h"
#include "client/items/OwnObtainItemInfo.h"
#include "client/mall/CartNetData.h"
#include "client/mall/ShoppingMallPacket.h"
#include "client/mall/buy/CostumeBuyResultPanel.h"
#include "client/mall/buy/CostumeBuyScrollController.h"
#include "client/mall/buy/PopShoppingMallSelectCoupon.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/shop/StoreProductUtility.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/ui/Button.h"
#include "engine/ui/TextLabel.h"
#include "engine/ui/Toggle.h"

DESCRIBE(PopCostumeBuyCart, _tabs, _tabTexts, _scrollController, _resultPanel, _emptyObject, _removeGroup,
         _allSelectObject, _emptyText, _removeText, _removeButton, SetSubTab, OnClickPeriod, OnClickAllSelect,
         OnClickSelectRemove, SelectCouponPopupOpen, SelectItemBuy)
DESCRIBE_ENUM(PopCostumeBuyCart::SubTabType, None, CartTab, EquipCostumeTab, CollectionTab)

using LanguageUtility::GetDescription;
using LanguageUtility::GetDescriptionFormat;
using enum PopCostumeBuyCart::SubTabType;

void PopCostumeBuyCart::Open(const EquipAvatarInfo& equipAvatarInfo, SubTabType subTab,
                             std::vector<int64_t> collectionCostumeList) {
    for (const CostumeTypeIndexPair& costume : equipAvatarInfo.GetEquipAllCostumeList())
        _equipList.push_back(costume.typeIndex());
    _collectionOpenList = std::move(collectionCostumeList);
    Open(subTab);
}

void PopCostumeBuyCart::Open(const EquipCoupleAvatarInfo& equipCoupleAvatarInfo, SubTabType subTab,
                             std::vector<int64_t> collectionCostumeList) {
    // Has to be set before Open(subTab), because the lookup of costumes, the choice of cart and
    // the texts depend on it.
    _isCouple = true;
    _equipList = equipCoupleAvatarInfo.EquipParts();
    _collectionOpenList = std::move(collectionCostumeList);
    Open(subTab);
}

void PopCostumeBuyCart::Open(SubTabType subTab) {
    OpenPop();
    // CartTab is 1 and its toggle is entry 0, hence the -1; None has no toggle and makes at()
    // throw. The toggle is set without notifying, so that SetSubTab runs just once, by the call
    // below.
    _tabs.at(static_cast<int>(subTab) - 1)->SetOnWithoutNotify(true);
    SetSubTab(subTab);
}

void PopCostumeBuyCart::SetSubTab(SubTabType tab) {
    // Stores the state of the tab being left before _curTabType changes. The first call files an
    // empty state under None.
    _left[_curTabType] = {_lines, _selectCouponData};
    _curTabType = tab;
    // A tab not visited before gets no lines and no coupon from the map; UpdateList then creates
    // its lines.
    std::tie(_lines, _selectCouponData) = _left[tab];
    UpdateTabs();
    UpdateList();
    _scrollController->ResetScrollPosition();
}

std::vector<int64_t> PopCostumeBuyCart::CostumesOf(SubTabType tab) const {
    // The collection is shown as the opener listed it, including costumes owned for good, which
    // are taken out of the other two lists below.
    if (tab == CollectionTab) return _collectionOpenList;
    std::vector<int64_t> costumes = tab == EquipCostumeTab ? _equipList
                                    : _isCouple            ? NetDataManager::CoupleCartNetData().coupleCostumeList
                                                           : NetDataManager::CartNetData().costumeList;
    std::erase_if(costumes, [this](int64_t index) {
        const Shared<CostumeOffer> costume = CostumeOffer::Find(_isCouple, index);
        return costume && costume->IsOwnInfinityItem();
    });
    return costumes;
}

void PopCostumeBuyCart::UpdateTabs() {
    // In the order of _tabTexts, which must not have more entries than there are names here.
    const std::string names[] = {
        GetDescriptionFormat("shopping_cart_pop_cartlist", CostumesOf(CartTab).size()),
        GetDescriptionFormat("shopping_cart_pop_wearing", CostumesOf(EquipCostumeTab).size()),
        GetDescriptionFormat("shopping_cart_pop_collection", CostumesOf(CollectionTab).size())};
    for (size_t i = 0; i < _tabTexts.size(); ++i) _tabTexts[i]->SetText(names[i]);
    _removeGroup->SetActive(_curTabType == CartTab);
}

// A line that stays keeps its tick and its period, unless its costume can't be bought any more.
void PopCostumeBuyCart::UpdateList() {
    // Empties _lines while the old ones stay at hand for the search below. The order then follows
    // the costume list, not the old lines.
    const std::vector<Line> before = std::exchange(_lines, {});
    for (int64_t index : CostumesOf(_curTabType)) {
        // A line found again is the same shared object, so its tick and period survive. One that
        // can't be bought any more is replaced by a fresh line, and an index that Find doesn't
        // know gets none.
        auto line = std::ranges::find(before, index, [](const Line& line) { return line->costume->Index(); });
        if (line != before.end() && (*line)->IsBuyable())
            _lines.push_back(*line);
        else if (Shared<CostumeOffer> costume = CostumeOffer::Find(_isCouple, index))
            _lines.push_back(std::make_shared<CostumeBuyCartSlotInfo>(
                CostumeBuyCartSlotInfo{costume, costume->Periods(/*isReverse=*/true)[0]}));
    }
    _emptyObject->SetActive(_lines.empty());
    _emptyText->SetText(EmptyText());
    _scrollController->GetObject().SetActive(!_lines.empty());
    // Runs last, since the coupon and the totals have to be judged by the new lines.
    UpdateCart();
}

std::string PopCostumeBuyCart::EmptyText() const {
    if (_curTabType == CollectionTab) return GetDescription("shopping_cart_pop_empty_collection");
    if (_curTabType == EquipCostumeTab)
        return GetDescription(_isCouple ? "couplestore_cart_pop_empty_wearing" : "shopping_cart_pop_empty_wearing");
    return GetDescription(_isCouple ? "couplestore_cart_pop_empty_product" : "shopping_cart_pop_empty_product");
}

// ---- Ticks, periods and the coupon

std::vector<CostumeOrder::Line> PopCostumeBuyCart::GetSelectList() const {
    std::vector<CostumeOrder::Line> lines;
    // A line can be ticked and yet not buyable; such a line never reaches the coupon check, the
    // totals or the order.
    for (const Line& line : _lines)
        if (line->isSelect && line->IsBuyable()) lines.push_back(line->Order());
    return lines;
}

bool PopCostumeBuyCart::IsAllSelect() const {
    const auto buyable = std::ranges::count_if(_lines, [](const Line& line) { return line->IsBuyable(); });
    // With 3 buyable lines and 2 of them ticked this is false. The test for more than 0 keeps a
    // list with nothing to buy from counting as fully selected.
    return buyable > 0 && buyable == std::ssize(GetSelectList());
}

void PopCostumeBuyCart::CheckCoupon() {
    int discount = 0;
    // Only the verdict matters here; the discount is an output that the call demands.
    if (!_selectCouponData || CostumeOrder::IsValidCoupon(GetSelectList(), _selectCouponData, discount)) return;
    // The message must be chosen before the coupon is let go, as it depends on the coupon's expiry
    // check.
    SnackMessageUtility::SetSnackMessage(GetDescription(
        _selectCouponData->CheckExpireTime() ? "msg_snack_coupon_clear" : "notice_pop_shopping_updated_period_end"));
    _selectCouponData = nullptr;
}

void PopCostumeBuyCart::UpdateCart() {
    // Comes before the coupon's row is read, so that a dropped coupon no longer marks any line.
    CheckCoupon();
    const auto coupon = _selectCouponData ? _selectCouponData->GetTableData<ItemShoppingMallCouponCSVData>() : nullptr;
    // Marks each buyable line that the coupon suits, ticked or not; the ticks count only in
    // GetSelectList.
    for (const Line& line : _lines)
        line->useCoupon = coupon && line->IsBuyable() && line->costume->IsValidCoupon(coupon);
    _scrollController->LoadItems(_lines);
    // Counts ticked lines that can't be bought as well, because they can still be removed. The
    // number may therefore exceed the length of GetSelectList.
    const auto ticked = std::ranges::count(_lines, true, &CostumeBuyCartSlotInfo::isSelect);
    _allSelectObject->SetActive(IsAllSelect());
    _removeButton->SetInteractable(ticked > 0);
    _removeText->SetText(GetDescriptionFormat("shopping_cart_pop_select_delete", ticked));
    _resultPanel->SetData(_isCouple, GetSelectList(), _selectCouponData);
}

void PopCostumeBuyCart::OnClickPeriod(CostumeOffer::PeriodType period) {
    for (const Line& line : _lines) line->SetPeriod(period);
    UpdateCart();
}

void PopCostumeBuyCart::OnClickAllSelect() {
    // Decided once before the loop, since each tick would change the answer. With 2 of 3 buyable
    // lines ticked a click ticks all 3, and the next one unticks them.
    const bool isSelect = !IsAllSelect();
    for (const Line& line : _lines)
        if (line->IsBuyable()) line->isSelect = isSelect;
    UpdateCart();
}

void PopCostumeBuyCart::SelectCouponPopupOpen() {
    _couponPopup = PopShoppingMallSelectCoupon::CreatePopup();
    // The popup is remembered so that it can be closed from here when the couple parts.
    _couponPopup->Open(GetSelectList(), _selectCouponData, {this, &PopCostumeBuyCart::OnSelectCoupon}, !_isCouple);
}

void PopCostumeBuyCart::OnSelectCoupon(const OwnItem& coupon) {
    _selectCouponData = coupon;
    UpdateCart();
}

// ---- Out of the cart

void PopCostumeBuyCart::AskRemove(const CostumeOffer& costume) {
    // The box is answered later, so its action keeps the index by value and not the reference to
    // the costume.
    MessageBoxUtility::MessageBoxConfirmCancel(
        GetDescriptionFormat("shopping_cart_pop_select_delete_msg_2", costume.Row()->ItemName()),
        {this, [this, index = costume.Index()] { Remove({index}); }});
}

void PopCostumeBuyCart::OnClickSelectRemove() {
    std::vector<int64_t> costumes;
    for (const Line& line : _lines)
        if (line->isSelect) costumes.push_back(line->costume->Index());
    if (!costumes.empty())
        MessageBoxUtility::MessageBoxConfirmCancel(GetDescription("shopping_cart_pop_select_delete_msg_1"),
                                                   {this, [this, costumes] { Remove(costumes); }});
}

void PopCostumeBuyCart::Remove(std::vector<int64_t> costumes) {
    if (!_isCouple) {
        // The cart may have changed while the box was open: of 5 and 7 with only 7 still in the
        // cart, just 7 is sent, and with neither nothing is.
        std::erase_if(costumes, [](int64_t index) { return !NetDataManager::CartNetData().Contains(index); });
        if (!costumes.empty())
            PacketManager::GetPacketProc<ShoppingMallPacket>().RequestAddRemoveCart(costumes, /*add=*/false);
        // The lists aren't touched yet; the reply to AddRemoveCart rebuilds them in
        // PacketResultCallback.
        return;
    }
    CoupleCartNetData& cart = NetDataManager::CoupleCartNetData();
    // The couple cart is changed locally first, because the request below sends the whole
    // remaining list and not the removed costumes.
    for (int64_t costume : costumes) cart.RemoveCostume(costume);
    if (GameManager::SceneCtr().CurrentScene() != SceneType::CoupleStore) // which sends it on the way out
        PacketManager::GetPacketProc<ShoppingMallPacket>().RequestSetCoupleShopCarts(cart.coupleCostumeList);
    // Redrawn at once, as the popup listens for no reply about the couple cart.
    UpdateTabs();
    UpdateList();
}

// ---- Buying

void PopCostumeBuyCart::SelectItemBuy() {
    // If the mall isn't up to date, this attempt ends and the whole method is handed over to run
    // again, so that lines and prices are read anew.
    if (!_isCouple && !CostumeOrder::CheckMallIsUpToDate({this, &PopCostumeBuyCart::SelectItemBuy})) return;
    const std::vector<CostumeOrder::Line> lines = GetSelectList();
    if (lines.empty()) return;
    // Only Ruby and Den are summed and checked below. A single line with other money stops the
    // whole order, since its price would be checked nowhere.
    const auto hasPrice = [](const CostumeOrder::Line& line) {
        return line.Costume->PriceType() == MonetaryType::Ruby || line.Costume->PriceType() == MonetaryType::Den;
    };
    if (!std::ranges::all_of(lines, hasPrice)) return;
    // UpdateCart may drop a coupon that has stopped fitting. The copy reveals that: the order then
    // stops with the new totals on display, and the player has to press again to accept them.
    const OwnItem coupon = _selectCouponData;
    UpdateCart();
    if (coupon != _selectCouponData) return;
    using StoreProductUtility::CheckBuyPrice;
    // Each money is checked against its own sum, Den first. If Den falls short, Ruby isn't
    // checked, and nothing is ordered unless both suffice.
    if (CheckBuyPrice(MonetaryType::Den, CostumeOrder::SumOf(lines, MonetaryType::Den, coupon)) &&
        CheckBuyPrice(MonetaryType::Ruby, CostumeOrder::SumOf(lines, MonetaryType::Ruby, coupon),
                      /*usePopStore=*/true, {this, [this] { ClosePop(); }}))
        CostumeOrder::Request(lines, _curTabType == CartTab, coupon, /*ticket=*/nullptr);
}

void PopCostumeBuyCart::PacketResultCallback(PacketHeader header, int result) {
    const bool isPurchase = header == SHOPPINGMALL_MINOR::BuyCostume || header == SHOPPINGMALL_MINOR::BuyCoupleCostume;
    const bool hasParted = _isCouple && !NetDataManager::PlayerData().Couple.IsCouple();
    // The coupon popup goes first, because it would otherwise outlive the cart it was opened for.
    if (hasParted && _couponPopup) _couponPopup->ClosePopUp(/*isUnconditional=*/true);
    if (hasParted || (isPurchase && Succeeded(result))) return ClosePop();
    // Tells whether a failed purchase means that the lists are out of date. For headers other than
    // the two purchases the value has no effect.
    const bool hasChanged = header == SHOPPINGMALL_MINOR::BuyCostume
                                ? IsResult(result, Messages::CostumeBuyResult::NotOnSale)
                                : IsResult(result, Messages::CoupleCostumeBuyResult::Owned);
    // Other failed purchases leave lines and ticks alone for another try. A reply about the cart
    // passes on to the rebuild whatever its result.
    if (isPurchase && !hasChanged) return;
    UpdateTabs();
    UpdateList();
}
