#pragma once

#include "client/lobby/MainDancingHall_Page.h"

// Spare: no screen uses it yet.
// The page of the concerts.
class MainDancingHall_Concert : public MainDancingHall_Page {
    COMPONENT(MainDancingHall_Concert, MainDancingHall_Page)
};
