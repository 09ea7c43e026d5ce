#pragma once

#include "client/ui/lists/TableViewController.h"
#include "protocol/PveWaiting.h"

// The friends who have helped not long ago, and have to rest. An item ends that.
class LordOfStarWaitTimeFriendScrollController : public TableViewController<Messages::LordOfStarFriendUserData> {
    COMPONENT(LordOfStarWaitTimeFriendScrollController, TableViewController<Messages::LordOfStarFriendUserData>)
public:
    void LoadData();
    void AskUseItem(int64_t targetSeq); // and leads to the shop where he has none

private:
    Task<> UseResetItem(int64_t targetSeq);
    float CellHeightAtIndex(int) override { return baseHeight; }

    float baseHeight = 96;
    Ref<SceneObject> _emptyGroup;
    TaskHandle _useItem;
};
