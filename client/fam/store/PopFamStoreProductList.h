#pragma once

#include "client/fam/store/FamStoreProductUtility.h"
#include "client/ui/PopUpBase.h"

class FamStoreScrollController;
class TextLabel;

// What the fam's stores have besides: on other levels of the fam, or in the other groups of the season.
class PopFamStoreProductList : public PopUpBase {
    COMPONENT(PopFamStoreProductList, PopUpBase)
public:
    using FamStoreType = FamStoreProductUtility::FamStoreType;

    static Ref<PopFamStoreProductList> CreatePopup() {
        return CreateFrom<PopFamStoreProductList>("Popup/Fam/PopFamStoreProductList");
    }
    void Open(FamStoreType storeType);

private:
    bool IsSeason() const { return _storeType == FamStoreType::FamSeasonStore; }
    int MinValue() const { return IsSeason() ? 0 : 1; }
    int MaxValue() const;
    void UpdateUI();
    void Show(int targetValue);
    void OnClickLeft() { Show(_targetValue - 1); }
    void OnClickRight() { Show(_targetValue + 1); }

    Ref<TextLabel> _popupTitleText, _subTitleText, _desText;
    Ref<FamStoreScrollController> _scrollController;
    Ref<SceneObject> _emptyObject, _leftArrowBtnObject, _rightARrowBtnObject;
    FamStoreType _storeType{};
    int _targetValue = 0; // the level, or the place in the season's list
};
