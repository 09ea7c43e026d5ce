#pragma once

#include "client/lobby/MainDancingHall_Page.h"

// Spare: no screen uses it yet.
// The page of the broadcasting station.
class MainDancingHall_BroadcastStation : public MainDancingHall_Page {
    COMPONENT(MainDancingHall_BroadcastStation, MainDancingHall_Page)
};
