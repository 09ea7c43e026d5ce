/*
 * Lets the player leaf through what a store sells at each fam level or in each group of the
 * season. One number, _targetValue, is read as a level or as a place in the list, depending on
 * IsSeason. Open starts at the present level or group, the arrows step through Show, which keeps
 * the number in bounds, and both end in UpdateUI.
 */
#include "client/fam/store/PopFamStoreProductList.h"

#include "client/app/language/LanguageUtility.h"
#include "client/fam/FamLevelUtility.h"
#include "client/fam/FamStoreProductNetData.h"
#include "client/fam/store/FamStoreScrollController.h"
#include "client/net/NetDataManager.h"
#include "engine/ui/TextLabel.h"

using LanguageUtility::GetDescription;
using LanguageUtility::GetDescriptionFormat;

DESCRIBE(PopFamStoreProductList, _popupTitleText, _subTitleText, _desText, _scrollController, _emptyObject,
         _leftArrowBtnObject, _rightARrowBtnObject, OnClickLeft, OnClickRight)

void PopFamStoreProductList::Open(FamStoreType storeType) {
    OpenPop();
    // Must be set first: IsSeason reads it, and the texts, the start value and the bounds all
    // depend on that.
    _storeType = storeType;
    const FamStoreProductNetData& stores = NetDataManager::FamStoreProductNetData();
    _popupTitleText->SetText(
        GetDescription(IsSeason() ? "pop_fam_store_count_product" : "pop_fam_store_normal_product"));
    _desText->SetText(GetDescription(IsSeason() ? "pop_fam_store_des2" : "pop_fam_store_normal_product_des"));
    _targetValue = IsSeason() ? stores.SeasonStore.CurRelayListIndex() : stores.NormalStore.TargetFamLevel;
    UpdateUI();
}

int PopFamStoreProductList::MaxValue() const {
    if (!IsSeason()) return FamLevelUtility::MaxLevel();
    // Places count from 0, so 4 groups give 3, and an empty list gives -1.
    return static_cast<int>(NetDataManager::FamStoreProductNetData().SeasonStore.RelayList.size()) - 1;
}

void PopFamStoreProductList::Show(int targetValue) {
    // The upper bound is applied last and wins. For a season without groups the bounds are 0 and
    // -1, so the result is -1; std::clamp must not be given bounds crossed like that.
    _targetValue = std::min(std::max(targetValue, MinValue()), MaxValue());
    UpdateUI();
}

void PopFamStoreProductList::UpdateUI() {
    const std::vector<int>& groups = NetDataManager::FamStoreProductNetData().SeasonStore.RelayList;
    _subTitleText->SetText(IsSeason() ? GetDescriptionFormat("pop_fam_store_count", _targetValue + 1)
                                      : GetDescriptionFormat("pop_fam_store_normal_product_fam_level", _targetValue));
    _leftArrowBtnObject->SetActive(MinValue() < _targetValue);
    _rightARrowBtnObject->SetActive(_targetValue < MaxValue());
    // Keeps a place outside the list, such as the -1 of an empty one, from being used as an index,
    // and a negative group from being looked up. The subtitle and arrows are already set by then.
    if (IsSeason() && (_targetValue < 0 || _targetValue >= std::ssize(groups) || groups[_targetValue] < 0)) return;
    const auto products = IsSeason() ? FamStoreProductUtility::GetSeasonStoreProductList(groups[_targetValue])
                                     : FamStoreProductUtility::GetNormalStoreProductList(_targetValue);
    _emptyObject->SetActive(products.empty());
    _scrollController->GetObject().SetActive(!products.empty());
    _scrollController->LoadItems(products);
    _scrollController->ResetScrollPosition();
}
