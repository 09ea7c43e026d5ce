#pragma once

#include "client/ui/lists/TableViewController.h"
#include "protocol/Event.h"

class RankEventAwardScrollItem;

// A place of a ranking; also one that nobody has yet.
struct RankEventAwardScrollItemData {
    int Rank = 0, Score = 0; // below 1: he has none
    RankingEventRankMarkerType RankChangeState = RankingEventRankMarkerType::NoChanged;
    std::optional<Messages::UserSimple> UserInfo;
    bool IsMe = false;
};

// All places from the first on. Above them stays the player's own.
class RankEventAwardScrollController : public TableViewController<RankEventAwardScrollItemData> {
    COMPONENT(RankEventAwardScrollController, TableViewController<RankEventAwardScrollItemData>)
public:
    void LoadData(int eventIndex);

private:
    Ref<RankEventAwardScrollItem> _myRankItem;
};
