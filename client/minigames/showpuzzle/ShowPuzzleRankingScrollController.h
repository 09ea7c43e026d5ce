#pragma once

#include "client/ui/lists/TableViewController.h"
#include "protocol/Ingame.h"

class Sprite;

struct ShowPuzzleRankingInfo {
    Messages::ShowPuzzleRankInfo Rank;
    Shared<Sprite> RankSprite; // of the first ones
    friend bool operator==(const ShowPuzzleRankingInfo& a, const ShowPuzzleRankingInfo& b) {
        return a.Rank.UserInfo.UserSeq == b.Rank.UserInfo.UserSeq;
    }
};

// The players with the most likes.
class ShowPuzzleRankingScrollController : public TableViewController<ShowPuzzleRankingInfo> {
    COMPONENT(ShowPuzzleRankingScrollController, TableViewController<ShowPuzzleRankingInfo>)
public:
    void LoadData(); // what the store has

protected:
    float CellHeightAtIndex(int index) override { return _baseWidth; }

private:
    float _baseWidth = 76;
    std::vector<Shared<Sprite>> _rankSprites; // from rank 1 on
    Ref<SceneObject> _emptyObj;
};
