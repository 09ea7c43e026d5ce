#pragma once

#include "client/items/ObtainItemInfo.h"
#include "client/ui/lists/TableViewController.h"
#include "engine/tween/TweenHandle.h"

class Button;
class Slider;

// One reward. A level may lack it: then it is no item.
struct SeasonPassRewardData {
    SeasonPassRewardType SlotType{};
    ObtainItemInfo Item;
    EventItemState RewardState = EventItemState::NotCleared;
};

// A column of the track: what a level brings, or what comes after the last one.
struct SeasonPassRewardInfo {
    int Level = 0;
    SeasonPassRewardData Free, Paid;
    std::optional<SeasonPassRewardData> Bonus; // only in the last column, and alone there
};

// The track. Behind its columns lies a rail that is lit as far as the player has come.
class SeasonPassRewardScrollController : public TableViewController<SeasonPassRewardInfo> {
    COMPONENT(SeasonPassRewardScrollController, TableViewController<SeasonPassRewardInfo>)
public:
    void LoadData(int seasonIndex); // and goes to the player's level
    void Refresh();                 // stays where it is

    // Each takes all that can be had.
    void RewardFree() { Receive(_freeRewardList); }
    void RewardPaid() { Receive(_paidRewardList); }
    void OnClickAll();

    void OnScrollPosChanged(Vector2 scrollPos) override;

protected:
    float CellWidthAtIndex(int index) override;

private:
    void SliderSetting();
    void SetTableData();
    void AddBonus(int level);
    void Receive(std::vector<int> lines);

    float _baseWidth = 126, _lastWidth = 201;
    Ref<Slider> _slider;
    TweenHandle _railTween;
    Ref<RectTransform> _street; // passes by behind the track, more slowly
    float _streetWay = 60;
    Ref<Button> _allReciveButton;
    int _seasonIndex = 0, _rewardCount = 0;
    std::vector<int> _freeRewardList, _paidRewardList; // what can be claimed now
};
