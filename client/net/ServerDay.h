#pragma once

#include "engine/core/DateTime.h"
#include "engine/task/Task.h"

namespace ServerDay {

// Ends when the servers begin a new day, for a screen that shows what there is once a day:
//
//     while (true) {
//         co_await ServerDay::Next();
//         Refresh();
//     }
Task<> Next();

DateTime Today(); // begins a moment late, never before theirs

} // namespace ServerDay
