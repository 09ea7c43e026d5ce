#include "tests/playing/Visit.h"

#include "client/app/scenes/SceneBase.h"
#include "engine/app/Engine.h"
#include "engine/app/Screen.h"
#include "engine/core/Text.h"
#include "engine/device/local/Aim.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/EventSystem.h"
#include "tests/playing/Command.h"
#include "tests/playing/Hand.h"
#include "tests/playing/Opener.h"
#include "tests/playing/ScreenFaults.h"
#include "tests/playing/Sight.h"
#include "tests/playing/Target.h"

#include <gtest/gtest.h>

using Sight::CurrentScene;

namespace {

constexpr int Touches = 12, MostBackKeys = 8;

// Some popups are always there, with everything on them hidden.
bool ShowsAnything(const std::string& name) {
    return std::ranges::any_of(Aim::FindActive(name), [](const auto& object) {
        return std::ranges::any_of(object->template GetComponentsInChildren<Graphic>(),
                                   [](const auto& part) { return Sight::IsVisible(part->GetObject()); });
    });
}

// What can be touched now, at a few places all over the screen.
std::set<std::string> FindUsable() {
    std::set<std::string> usable;
    for (float x = 0.05f; x < 1; x += 0.1f)
        for (float y = 0.05f; y < 1; y += 0.1f) {
            const auto hits = EventSystem::HitTest({x * Screen::Size().x, y * Screen::Size().y});
            if (hits.empty()) continue;
            if (Ref<SceneObject> button = EventSystem::FindHandler<IPointerClickHandler>(hits.front()))
                usable.insert(Sight::PathOf(*button));
        }
    return usable;
}

std::vector<std::string> FindFaults(const std::string& name) {
    const bool isScene = SceneControllManager::GetSceneType(name) != SceneType::None;
    return ScreenFaults(isScene ? Scenes::Roots() : Aim::FindActive(name)).Found();
}

// Without the texts, which may have changed: "Time lies over Score: 0:12 / 340".
std::string_view PlaceOf(std::string_view fault) { return fault.substr(0, fault.find(": ")); }

// A table of visits goes on after one that failed.
const Command visit("visit", [](Player& player, Words& words) {
    const std::string name = words.Take();
    std::string values;
    while (!words.IsEmpty() && !words.Skip("left by")) values += (values.empty() ? "" : " ") + words.Take();
    Visit(player, name, values, words.IsEmpty() ? "" : words.TakeRest());
});

// What passes by, or belongs to something else: `look Logo now`. More words name the picture: `look InGame now battle`.
const Command look("look", [](Player& player, Words& words) {
    const std::string name = words.Take();
    const bool isMoving = words.Skip("now");
    if (!isMoving) player.WaitForRest();
    Visit::Look(player, name, words.IsEmpty() ? "" : words.TakeRest(), isMoving);
});

} // namespace

Visit::Visit(Player& player, const std::string& name, const std::string& values, const std::string& wayOut)
    : _player(player), _name(name), _values(values), _wayOut(wayOut), _scene(SceneControllManager::GetSceneType(name)) {
    SCOPED_TRACE(name + " " + values);
    try {
        Open();
        Look(player, name, values);
        for (const std::string& fault : _news->Find(player)) ADD_FAILURE() << fault;
        _news.reset();
        Touch();
        Leave();
    } catch (const std::exception& error) {
        ADD_FAILURE() << error.what() << "\non the screen: " << Text::Join(player.VisibleTexts(), " | ");
    }
    Return();
}

bool Visit::IsHere() const { return _scene == SceneType::None ? ShowsAnything(_name) : CurrentScene() == _scene; }

void Visit::Open() {
    if (!SceneBase::Current()) Command::Do(_player, "signed in");
    _home = CurrentScene();
    _news.emplace();
    const bool isPopUp = _scene == SceneType::None;
    const bool isOpened = !isPopUp || Opener::Find(_name); // or it is about to come
    if (isOpened) _below = FindUsable();
    if (isOpened && !IsHere()) Command::Do(_player, (isPopUp ? "open " : "scene ") + _name + " " + _values);
    _player.WaitUntil([this] { return IsHere(); }, "it doesn't appear");
    _player.WaitForRest();
}

void Visit::Look(Player& player, const std::string& name, const std::string& values, bool isMoving) {
    constexpr float Moment = 0.6f;
    const std::string about = values.empty() ? "" : "-" + Text::Replace(values, " ", "-");
    std::vector<std::string> faults = FindFaults(name);
    Command::Do(player, "picture Screens/" + name + about + " now");
    if (isMoving && !faults.empty()) {
        player.Wait(Moment);
        const std::vector<std::string> later = FindFaults(name);
        std::erase_if(faults, [&](const std::string& fault) {
            return std::ranges::none_of(later, [&](const auto& other) { return PlaceOf(other) == PlaceOf(fault); });
        });
    }
    for (const std::string& fault : faults) ADD_FAILURE() << name << ": " << fault;
}

void Visit::Touch() {
    _player.GetHand().PlayAround(Touches, [this] { return IsHere(); });
}

// What the touches have opened above it goes first. The scene in which the visit began isn't left.
void Visit::Leave() {
    const bool stays = _scene == _home;
    for (int i = 0; i < MostBackKeys && ((IsHere() && !stays) || !IsBelowFree()); ++i) {
        if (!_wayOut.empty() && Target(_wayOut).IsFree())
            _player.Tap(_wayOut);
        else
            Command::Do(_player, "back");
        _player.WaitForRest();
    }
    if (IsHere() && !stays) throw std::runtime_error("the back key doesn't lead out");
}

bool Visit::IsBelowFree() const {
    if (CurrentScene() != _home || _below.empty()) return true;
    const std::set<std::string> usable = FindUsable();
    const auto count = std::ranges::count_if(_below, [&](const std::string& path) { return usable.contains(path); });
    return 2 * count > std::ssize(_below); // the bar above can be used over some popups, too
}

void Visit::Return() {
    const bool isFree = IsBelowFree();
    EXPECT_TRUE(isFree) << "what lies below can't be used";
    if (CurrentScene() != _home || !isFree) Command::Do(_player, "scene " + EnumName(_home));
    if (!IsBelowFree()) Command::Do(_player, "back"); // the lobby opens on the panel that led out of it
}
