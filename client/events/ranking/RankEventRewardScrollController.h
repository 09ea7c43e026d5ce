/*
 * Brings the rewards of a ranking into a scrolling list. The controller takes an event index and
 * fills the list with one item of data per reward row, and the cell class draws the item it is
 * given.
 */
#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/EventTables.h"
#include "client/ui/lists/TableViewController.h"

class Image;
class ObtainItemListUI;
class Sprite;
class TextLabel;

// What some places of a ranking get.
struct RankEventRewardScrollItemData {
    // Must point at a row, as UpdateContent dereferences it.
    TableRow<EventRankingRewardCSVData> Reward;
    bool IsMine = false; // the player has such a place now
};

class RankEventRewardScrollController : public TableViewController<RankEventRewardScrollItemData> {
    COMPONENT(RankEventRewardScrollController, TableViewController<RankEventRewardScrollItemData>)
public:
    void LoadData(int eventIndex);
};

class RankEventRewardScrollItem : public TableViewCell<RankEventRewardScrollItemData> {
    COMPONENT(RankEventRewardScrollItem, TableViewCell<RankEventRewardScrollItemData>)
public:
    void UpdateContent(const RankEventRewardScrollItemData& data) override;

private:
    Ref<Image> _rankImg;
    Ref<TextLabel> _rankText;
    // Its length also decides which rows get a picture in place of text.
    std::vector<Shared<Sprite>> _rankSprites; // of the first three places
    Ref<SceneObject> _ownRow;
    Ref<ObtainItemListUI> _missionRewardUI;
};
