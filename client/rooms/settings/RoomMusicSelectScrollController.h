#pragma once

#include "client/ui/lists/TableViewController.h"

// The songs that a room can choose, by their numbers.
class RoomMusicSelectScrollController : public TableViewController<int> {
    COMPONENT(RoomMusicSelectScrollController, TableViewController<int>)
public:
    void LoadMusic(std::vector<int> musicIndexList, int selectMusicIndex);

protected:
    float CellHeightAtIndex(int) override { return _baseHeight; }

private:
    float _baseHeight = 100;
    Ref<SceneObject> _emptyGroup;
};
