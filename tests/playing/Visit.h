#pragma once

#include "client/app/scenes/SceneType.h"
#include "tests/Player.h"
#include "tests/playing/OldNews.h"

#include <optional>
#include <set>

// A short look at a scene or a popup: it is opened, unless it is there already, looked at, photographed, touched at
// random, and left again by the back key. Then what lies below can be used as before.
//
//     visit PopMailBox
//     visit PopReport 1002
//     visit PopSenarioUI senario_1_1_1 left by Skip      a screen that stays when the back key is pressed
class Visit {
public:
    Visit(Player& player, const std::string& name, const std::string& values, const std::string& wayOut);

    // Only looks at what is there: at faults of all kinds, and with a picture. Where things move, those count that are
    // still there a moment later.
    static void Look(Player& player, const std::string& name, const std::string& values = "", bool isMoving = false);

private:
    void Open();
    void Touch();
    void Leave();
    void Return();

    bool IsHere() const;
    bool IsBelowFree() const;

    Player& _player;
    const std::string _name, _values, _wayOut;
    const SceneType _scene; // none: it is a popup
    SceneType _home;
    std::set<std::string> _below; // what could be touched before
    std::optional<OldNews> _news;
};
