#pragma once

#include "client/app/scenes/SceneType.h"

#include <set>
#include <string>
#include <vector>

// What a player does with a feature, from a place to which he can return. Each file in tests/flows/ has those of one
// account, divided by empty lines:
//
//     given Veteran
//     knows Player.GetUserBuffInfo
//     tries Purchase.PurchaseShopProduct
//
//     # Buys a booster
//     tap Store
//     …
//
//     # Asks to join a fam
//     at Fam Search
//     …
//
// They begin in the lobby, or where the last `at` says: in that scene, when that target can be touched. `by` leads
// there where the scene can't be loaded by itself, and `perhaps` begins a line that may be impossible. What a file
// `knows` are requests with which another file tries all troubles. Of those that it tries itself it names the changes
// (BasePacket::RequestChange), so that none is forgotten. Screens are compared up to the first change of a flow:
// one that has a flow of its own is looked at best.
struct Flow {
    static constexpr const char* Lobby = "Doors/Couple"; // can be touched while nothing covers it

    std::string title;
    SceneType scene = SceneType::Main;
    std::string mark = Lobby;
    std::vector<std::string> way; // without any he can go straight there
    std::vector<std::string> lines;
};

struct FlowFile {
    explicit FlowFile(const std::string& file);

    std::string account;
    std::vector<std::string> known;
    std::set<std::string> changes;
    std::vector<Flow> flows;
};
