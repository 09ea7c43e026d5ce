/*
 * Declares the cell that shows one column of the track, with separate groups of objects for a
 * level and for the bonus.
 */
#pragma once

#include "client/events/seasonpass/SeasonPassRewardScrollController.h"

class BaseItemSlotUI;
class Image;
class SeasonPassRewardPointObject;
class SeasonPassRewardSlot;
class TextLabel;

// A column of the track.
class SeasonPassRewardScrollItem : public TableViewCell<SeasonPassRewardInfo> {
    COMPONENT(SeasonPassRewardScrollItem, TableViewCell<SeasonPassRewardInfo>)
public:
    void UpdateContent(const SeasonPassRewardInfo& info) override;

private:
    void UpdateBonus(const SeasonPassRewardData& bonus);
    void OnClickFreeReward();
    void OnClickPaidReward();

    // Active exactly when _bounsGroup isn't.
    Ref<SceneObject> _levelGroup;
    Ref<SeasonPassRewardSlot> _free, _paid;
    Ref<SeasonPassRewardPointObject> _point;

    Ref<SceneObject> _bounsGroup;
    Ref<Image> _bonusImage;
    // Needs both entries, as the lookup throws past the end.
    std::vector<Shared<Sprite>> _bonusSprites; // not earned yet, and earned
    Ref<BaseItemSlotUI> _bonusSlot;
    Ref<TextLabel> _bonusText;

    Ref<SeasonPassRewardScrollController> _seasonPassRewardScrollController;
    // As of the last level drawn; the touch handlers have no other record of the column.
    EventItemState _freeState{}, _paidState{};
};
