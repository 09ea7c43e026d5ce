#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/StoreTables.h"
#include "client/shop/Store_BasePanel.h"

class BaseItemSlotUI;
class Button;
class DailyStore_ScrollController;
class Image;
class TextLabel;
namespace Messages {
struct StoreDailyPackageInfo;
}

// A daily package: bought once, it has something for the player at once, and then every day.
class DailyStore_Panel : public Store_BasePanel {
    COMPONENT(DailyStore_Panel, Store_BasePanel)
public:
    void OpenPanel(int shortCutIndex) override; // begins with the day that matters now
    void RefreshPanel() override;               // leaves the days where they are

private:
    void SetInitialReward(const Messages::StoreDailyPackageInfo* dailyInfo);
    void SetButton(bool isPurchase);
    void OnClickBuy();
    void Buy();
    void OnClickInitialReward();

    Ref<Image> _bgImage;
    Ref<TextLabel> _itemNameText;
    Ref<SceneObject> _rewardEdge, _rewardCompleteStampObject;
    Ref<BaseItemSlotUI> _baseItemSlot;
    Ref<Button> _rewardButton;
    Ref<DailyStore_ScrollController> _scrollController;
    Ref<Button> _buyButton;
    Ref<SceneObject> _priceGroupObject;
    Ref<Image> _priceIconImage;
    Ref<TextLabel> _priceText, _buyCompleteText;

    TableRow<StorePackageDailyCSVData> _tableData;
};
