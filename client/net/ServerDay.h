#pragma once

#include "engine/task/Task.h"

namespace ServerDay {

// Ends when the servers begin a new day, for a screen that shows what there is once a day:
//
//     while (true) {
//         co_await ServerDay::Next();
//         Refresh();
//     }
Task<> Next();

} // namespace ServerDay
