#pragma once

#include "client/lobby/MainDancingHall_Page.h"

// The page of the stages.
class MainDancingHall_ShowDancer : public MainDancingHall_Page {
    COMPONENT(MainDancingHall_ShowDancer, MainDancingHall_Page)
private:
    void OnClickDanceChannel();
};
