#pragma once

#include "client/ui/lists/TableViewController.h"

// The songs of the music player, by their numbers.
class BgmPlayerScrollController : public TableViewController<int> {
    COMPONENT(BgmPlayerScrollController, TableViewController<int>)
public:
    void SetPlayUI(int musicIndex); // this one plays

protected:
    float CellHeightAtIndex(int) override { return baseheight; }

private:
    float baseheight = 100;
};
