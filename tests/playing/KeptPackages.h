#pragma once

// What a player has downloaded at an earlier login, put onto this phone without a download. Songs that he hasn't danced
// to yet aren't there.
namespace KeptPackages {

void Bring(); // before the game starts

} // namespace KeptPackages
