#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/StoreTables.h"
#include "client/ui/lists/TableViewController.h"
#include "protocol/Purchase.h"

class BaseItemSlotUI;
class Button;
class TextLabel;

// What a package has for one day.
struct DailyItemData {
    enum class State { ObtainImpossible, ObtainPossible, ObtainComplete };
    int Index = 0; // of the package
    TableRow<StorePackageDailyRewardCSVData> RewardTableData;
    State RewardState{};

    friend bool operator==(const DailyItemData&, const DailyItemData&) = default;
};

// The days of a package, from left to right.
class DailyStore_ScrollController : public TableViewController<DailyItemData> {
    COMPONENT(DailyStore_ScrollController, TableViewController<DailyItemData>)
public:
    // Without `dailyInfo` it isn't bought yet.
    void LoadDays(const StorePackageDailyCSVData& package, const Messages::StoreDailyPackageInfo* dailyInfo);
    void ShowToday(); // the next reward, or the last one while that has to wait

private:
    static DailyItemData::State CalcState(int index, int obtainOrder, const Messages::StoreDailyPackageInfo* dailyInfo);
};

class DailyStore_ScrollItem : public TableViewCell<DailyItemData> {
    COMPONENT(DailyStore_ScrollItem, TableViewCell<DailyItemData>)
public:
    void UpdateContent(const DailyItemData& day) override;

private:
    void OnClickReward();

    Ref<TextLabel> _rewardNameText;
    Ref<SceneObject> _rewardEdge, _rewardCompleteObject;
    Ref<BaseItemSlotUI> _baseItemSlot;
    Ref<Button> _rewardButton;
    int _packageIndex = 0;
};
