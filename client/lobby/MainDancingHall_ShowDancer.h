#pragma once

#include "client/lobby/MainDancingHall_Page.h"

// Spare: no screen uses it yet.
// The page of the stages.
class MainDancingHall_ShowDancer : public MainDancingHall_Page {
    COMPONENT(MainDancingHall_ShowDancer, MainDancingHall_Page)
private:
    void OnClickDanceChannel();
};
