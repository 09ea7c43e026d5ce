#pragma once

#include <set>
#include <string>

// What somebody sees on the screen, but for what changes by itself: times that run, and what people say meanwhile. What
// he can't press is marked.
namespace Appearance {

using Look = std::multiset<std::string>;

Look Now();
std::string ListMore(const Look& seen, const Look& wanted, const char* sign = "+ "); // what only the first one has
std::string ListDifferences(const Look& seen, const Look& wanted);

} // namespace Appearance
