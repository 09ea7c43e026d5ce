#pragma once

#include "tools/sounds/Tune.h"

#include <functional>

// What players touch while they hear a piece of music, one file for each mode, number of keys and difficulty:
//     charts lead verse piano finish=break   // in each bar the first of these tracks that sounds in it
// A "finish" is the great move at the beginning of a part. There is another one at the beginning of the last part,
// which isn't danced; neither is the first.
using WriteChart = std::function<void(const std::string& path, const std::string& text)>;
void MakeCharts(const Tune& tune, const std::string& name, const RecipeLine& line, const WriteChart& write);
