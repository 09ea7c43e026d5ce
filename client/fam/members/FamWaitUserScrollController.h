/*
 * Fixes the rows to user numbers and adds no behaviour.
 */
#pragma once

#include "client/ui/lists/TableViewController.h"

// Users, by their numbers.
class FamWaitUserScrollController : public TableViewController<int64_t> {
    COMPONENT(FamWaitUserScrollController, TableViewController<int64_t>)
};
