#pragma once

#include <set>
#include <string>

// What somebody sees on the screen, but for what changes by itself: times that run, and what people say meanwhile. What
// he can't press is marked.
namespace Appearance {

std::multiset<std::string> Now();
std::string ListDifferences(const std::multiset<std::string>& seen, const std::multiset<std::string>& wanted);

} // namespace Appearance
