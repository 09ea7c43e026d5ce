#pragma once

#include "engine/scene/Scenes.h"
#include "tests/Player.h"
#include "tests/playing/Words.h"

// Tells scripts the straight way to a screen. Each feature has its own in tests/<feature>/Openers.cpp:
//
//     static const Opener mailBox("PopMailBox", [] { PopMailBox::CreatePopup()->Open(); });      // open PopMailBox
//     static const Opener item("PopItemInfo", [](Player&, Words& words) {                       // open PopItemInfo 7
//         PopItemInfo::CreatePopup()->Open(words.TakeNumber());
//     });
//
// The name is that of the screen's object, for which `open` waits. A scene needs one, under the name of its SceneType,
// only when more than SceneLoad has to be done to get there.
class Opener {
public:
    using Open = std::function<void(Player& player, Words& words)>;
    Opener(const std::string& name, Open open);
    Opener(const std::string& name, void (*open)());

    static const Open* Find(const std::string& name); // or none
};

// A screen that lies in its scene from the beginning, shown or not.
template <class T> Ref<T> FindInScene() {
    for (const Ref<SceneObject>& root : Scenes::Roots())
        if (Ref<T> screen = root->GetComponentInChildren<T>(/*withInactive=*/true)) return screen;
    throw std::runtime_error("it belongs to another scene");
}
