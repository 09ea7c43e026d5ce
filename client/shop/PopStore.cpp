/*
 * Runs the shop popup: it opens at a category and tab, shows the player's money and reloads limits
 * before a tab is shown. A selection goes through SelectStoreCategoryProcess, which fetches the
 * day's shop data if needed, then the limits, and then lets the category group show the tab.
 * FollowDays repeats this for the current tab on each new day. A lost answer closes the shop.
 */
#include "client/shop/PopStore.h"

#include "client/avatar/growth/TutorialSenario_Training.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/net/PacketManager.h"
#include "client/net/ServerDay.h"
#include "client/shop/PurchasePacket.h"
#include "client/shop/StoreProductNetData.h"
#include "client/shop/StoreProductUtility.h"
#include "client/shop/Store_CategoriesGroup.h"
#include "client/tutorial/TutorialUtility.h"
#include "engine/ui/TextLabel.h"

DESCRIBE_ENUM(PopStore::StoreCategory, None, Package, Daily, Goods, Item, StarCoin)
DESCRIBE(PopStore, _categoryGroup, _rubyText, _denText, _starCoinText, _tutorial_starcoinCategoryBtnObject,
         _tutorial_starcoinSubCategoryTrainingBtnObject, _tutorial_starcoinOwnTextObject)

using SharedDefine_Store::StoreProductType;

// Set by CreatePopup and cleared in ClosePop, so there is one shop at a time.
static Ref<PopStore> instance;

Ref<PopStore> PopStore::Instance() { return instance; }

Ref<PopStore> PopStore::CreatePopup() {
    if (!instance) instance = CreateFrom<PopStore>("Popup/Store/PopStore");
    return instance;
}

void PopStore::CreatePopupAndOpenStore(StoreCategory storeCategory, int tabIndex) {
    // An open shop just changes its tab; running Open again would start a second FollowDays.
    if (instance)
        instance->_categoryGroup->SelectStoreCategory(storeCategory, tabIndex);
    else if (Ref<PopStore> popup = CreatePopup())
        popup->Open(storeCategory, tabIndex);
}

void PopStore::Open(StoreCategory storeCategory, int tabIndex) {
    OpenPop();
    // The group is set up before the first selection, which ends by calling it.
    _categoryGroup->InitializeUI();
    UpdateWallet();
    SelectStoreCategory(storeCategory, tabIndex);
    StartTask(FollowDays());
    if (TutorialUtility::HasTutorial(TutorialType::Training, /*checkPlay=*/true)) AddTutorialTargets();
}

void PopStore::ClosePop() {
    // Cleared first, so that the next CreatePopup makes a new shop instead of returning the
    // closing one.
    instance = nullptr;
    PopUpBase::ClosePop();
}

// Selecting

namespace {

// What a tab sells, as far as its limits are concerned; none where there is no such tab.
std::optional<StoreProductType> ProductsOf(PopStore::StoreCategory category, int tabIndex) {
    using enum StoreProductType;
    // The position in a list is the tab index: Goods with tab 1 gives Gold, while Goods with tab 3
    // gives none. The None for the first Package tab is a value all the same, so that tab is still
    // loaded.
    static const std::map<PopStore::StoreCategory, std::vector<StoreProductType>> types = {
        {PopStore::StoreCategory::Package, {None, PackageEvent, PackageEvent, PackageRelay}},
        {PopStore::StoreCategory::Goods, {Ruby, Gold, Gift}},
        {PopStore::StoreCategory::Item, {Item, Item, Item, Item}},
        {PopStore::StoreCategory::StarCoin, {StarCoinItem, StarCoinItem}}};
    // Daily has the same products whatever the tab index is.
    if (category == PopStore::StoreCategory::Daily) return PackageDaily;
    auto tabs = types.find(category);
    if (tabs == types.end() || tabIndex < 0 || tabIndex >= std::ssize(tabs->second)) return std::nullopt;
    return tabs->second[tabIndex];
}

} // namespace

void PopStore::SelectStoreCategory(StoreCategory category, int tabIndex, int shortCutIndex) {
    // A quick second choice replaces the first, whose late answer could otherwise switch the tab
    // back.
    _selectStoreCategoryProcess.Stop();
    _selectStoreCategoryProcess = StartTask(SelectStoreCategoryProcess(category, tabIndex, shortCutIndex));
}

Task<> PopStore::SelectStoreCategoryProcess(StoreCategory category, int tabIndex, int shortCutIndex) {
    const std::optional<StoreProductType> products = ProductsOf(category, tabIndex);
    if (!products) co_return;
    auto& service = PacketManager::GetPacketProc<PurchasePacket>();
    // The shop's data is fetched again when it wasn't told today; without it there is nothing to
    // show, so the shop closes.
    if (NetDataManager::StoreProductNetData().ToldOn != ServerDay::Today() &&
        !co_await service.RequestEnterStore().Succeeds())
        co_return ClosePop();
    if (products != StoreProductType::Gift) { // presents have no limits
        const RequestResult result = co_await service.RequestGetStoreLimitInfo(*products);
        if (!result.IsSuccess()) {
            result.ShowLoss();
            // After a refusal the server is still there, so the group shows its present selection
            // again. With no answer at all the shop closes.
            co_return result.IsAnswered() ? _categoryGroup->ShowSelection() : ClosePop();
        }
    }
    // The tab changes only now, when its limits are up to date.
    _categoryGroup->SelectStoreCategory(category, tabIndex, shortCutIndex);
}

Task<> PopStore::FollowDays() {
    while (true) {
        co_await ServerDay::Next();
        // Going through the usual selection fetches the new day's data and limits and keeps the
        // player on his tab.
        SelectStoreCategory(_categoryGroup->CurCategory(), _categoryGroup->CurTabIndex());
    }
}

void PopStore::PacketErrorCallback(PacketHeader header, const std::string& errorMsg) {
    NetworkUtility::RecvPacketError(header, errorMsg);
    ClosePop();
}

void PopStore::UpdateWallet() {
    auto show = [](TextLabel& label, StoreProductPriceType money) {
        label.SetText(Format("{0:n0}", StoreProductUtility::GetPriceValue_Own(money)));
    };
    show(*_rubyText, StoreProductPriceType::Ruby);
    show(*_denText, StoreProductPriceType::Gold);
    show(*_starCoinText, StoreProductPriceType::StarCoin);
}

void PopStore::AddTutorialTargets() {
    using enum TutorialSenario_Training::PhaseType;
    // A target without a tap action gets an empty one, as the star coin text does below.
    auto add = [](auto phase, const Ref<Transform>& target, Action<void()> tap = {}) {
        TutorialUtility::AddTargetObject({TutorialType::Training, phase, target, std::move(tap)});
    };
    // The tap does what the real button would lead to, a selection in the star coin category, with
    // the tab the step needs.
    auto open = [this](int tab) {
        return Action<void()>(this, [this, tab] { SelectStoreCategory(StoreCategory::StarCoin, tab); });
    };
    add(ItemStoreStarCoinCategoryBtn, _tutorial_starcoinCategoryBtnObject, open(StarCoinStore_TabGroup::Condition));
    add(ItemStoreStarCoinSubCategoryTrainingBtn, _tutorial_starcoinSubCategoryTrainingBtnObject,
        open(StarCoinStore_TabGroup::TrainingMaterial));
    add(ItemStoreOwnStarCoinTargetDes, _tutorial_starcoinOwnTextObject);
    // Checked last, when the targets of all three steps are known.
    TutorialUtility::CheckTutorialStart(TutorialType::Training, {ItemStoreStarCoinCategoryBtn});
}
