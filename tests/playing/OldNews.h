#pragma once

#include <string>
#include <vector>

class Player;

// Gives the player other money and another skin, without any message that a screen could wait for, and finds what still
// shows the old ones a moment later. Then all is as before.
std::vector<std::string> FindOldNews(Player& player);
