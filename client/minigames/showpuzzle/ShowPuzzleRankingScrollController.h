#pragma once

#include "client/ui/lists/TableViewController.h"

class Sprite;

struct ShowPuzzleRankingInfo {
    int Rnak = 0;
    Shared<Sprite> RankSprite; // of the first ones
    int64_t UserSeq = 0;
    friend bool operator==(const ShowPuzzleRankingInfo&, const ShowPuzzleRankingInfo&) = default;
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
