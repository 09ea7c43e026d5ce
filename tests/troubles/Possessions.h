#pragma once

class GameServers;

// What the player owns, his money included.
namespace Possessions {

std::string FindDifferences(GameServers& servers); // between what the client shows and what the servers know

} // namespace Possessions
