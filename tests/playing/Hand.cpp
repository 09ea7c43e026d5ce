/*
 * Turns the touches and keys of a script into input events and lets frames pass between them. Hold
 * and both forms of Drag find their target with Reach, which waits for a place that can be
 * touched, and give that place to Touch, which plays the finger from down to up. LookFor decides
 * where an object can be hit. A target that can't be reached in time ends in an exception that
 * tells the last obstacle.
 */
#include "tests/playing/Hand.h"

#include "client/app/scenes/LoadingBlockUtility.h"
#include "client/app/scenes/SceneLoader.h"
#include "engine/app/Engine.h"
#include "engine/app/Screen.h"
#include "engine/core/Clock.h"
#include "engine/device/local/Aim.h"
#include "engine/ui/EventSystem.h"
#include "engine/ui/Selectable.h"
#include "tests/Player.h"
#include "tests/playing/Target.h"

#include <random>

namespace {

using Kind = Input::Event::Kind;

constexpr float Hesitation = 1, DragTime = 0.3f; // seconds

struct Sighting {
    // Stands for a target of which nothing was found: if FindTouchable yields no object, Reach
    // fails with this text.
    Aim aim{.obstacle = "doesn't appear"};
    bool isEnabled = false;
};

// A button may carry others: a card its heart.
bool MeetsAnotherButton(const Ref<SceneObject>& object, Vector2 place) {
    // An object that doesn't handle clicks itself has no click to lose to another button, so the
    // answer is no.
    if (EventSystem::FindHandler<IPointerClickHandler>(object) != object) return false;
    std::vector<Ref<SceneObject>> hits = EventSystem::HitTest(place);
    return !hits.empty() && EventSystem::FindHandler<IPointerClickHandler>(hits.front()) != object;
}

// Of several that fit, one that can be reached. A finger lands beside the middle, on the side that is free.
Sighting LookFor(const Target& target, Vector2 aside) {
    Sighting sighting;
    for (const Ref<SceneObject>& object : target.FindTouchable()) {
        Ref<Selectable> widget = object->GetComponentInParent<Selectable>();
        // With aside {0.3, -0.3} the tries are {0.3, -0.3}, {-0.3, -0.3}, {0.3, 0.3} and {-0.3,
        // 0.3}, until one is free.
        for (Vector2 side : {aside, {-aside.x, aside.y}, {aside.x, -aside.y}, {-aside.x, -aside.y}}) {
            // An object without a Selectable counts as enabled.
            sighting = {Aim::At(*object, side), !widget || widget->IsInteractable()};
            if (sighting.aim.IsFree() && MeetsAnotherButton(object, sighting.aim.place))
                sighting.aim.obstacle = "carries another button there";
            if (sighting.aim.IsFree()) return sighting;
        }
    }
    // Nothing was free: the last try goes back, so that Reach can tell its obstacle.
    return sighting;
}

} // namespace

Vector2 Hand::Miss() {
    // Shared by all hands. The calls give {0.3, -0.3}, {-0.3, 0.3}, {0.3, 0.3}, {-0.3, -0.3} and
    // then start again.
    static unsigned count = 0;
    ++count;
    return {count % 2 ? 0.3f : -0.3f, count / 2 % 2 ? 0.3f : -0.3f};
}

Vector2 Hand::Reach(std::string_view words) {
    const Target target(words);
    // Chosen once for the whole wait: with a new side in each frame, a resting target would seem
    // to move.
    const Vector2 aside = Miss();
    Sighting now;
    double freeSince = 0;
    auto isReady = [&] {
        Sighting before = std::exchange(now, LookFor(target, aside));
        // Moves along until the first free sighting and then stands still, so Hesitation counts
        // from there. It starts anew when something gets in the way.
        if (!before.aim.IsFree()) freeSince = Clock::RealTime();
        if (!before.aim.IsFree() || !now.aim.IsFree()) return false;
        // Two free sightings in a row are needed, less than 0.5 apart. A target that goes on
        // moving or stays disabled is accepted once it has been free for 1 second.
        bool rests = (now.aim.place - before.aim.place).Length() < 0.5f;
        return (rests && now.isEnabled) || Clock::RealTime() - freeSince >= Hesitation;
    };
    if (_player.WaitAtMost(Player::Patience, isReady)) return now.aim.place;
    target.CheckKey();
    throw std::runtime_error(std::string(words) + " " + now.aim.obstacle);
}

void Hand::Touch(Vector2 from, Vector2 to, float seconds) {
    Input::Feed({.kind = Kind::TouchDown, .position = from});
    _player.Frame();
    // At least one step lies between down and up, even for 0 seconds.
    int frames = std::max(1, static_cast<int>(seconds / Player::FrameTime));
    for (int i = 1; i <= frames; ++i) {
        float way = static_cast<float>(i) / frames;
        // A finger that is held sends no move. A drag arrives exactly at its end, since way is 1
        // in the last step.
        if (from != to) Input::Feed({.kind = Kind::TouchMove, .position = Lerp(from, to, way)});
        _player.Frame();
    }
    Input::Feed({.kind = Kind::TouchUp, .position = to});
    _player.Frame();
}

void Hand::Hold(std::string_view target, float seconds) {
    Vector2 place = Reach(target);
    Touch(place, place, seconds);
}

void Hand::Drag(std::string_view target, Vector2 way) {
    Vector2 from = Reach(target);
    Touch(from, from + way, DragTime);
}

void Hand::Drag(std::string_view target, std::string_view goal) {
    Vector2 from = Reach(target);
    // The goal is looked for before Touch begins, so the finger doesn't go down until both places
    // are known.
    Touch(from, Reach(goal), DragTime);
}

void Hand::Type(const std::string& text) {
    Input::Feed({.kind = Kind::Text, .text = text});
    _player.Frame();
}

void Hand::Press(KeyCode key) {
    // Down and up fall into separate frames, so the game can see the key held in between.
    _keys.Press(key);
    Input::Feed({.kind = Kind::KeyDown, .key = key});
    _player.Frame();
    _keys.Release(key);
    Input::Feed({.kind = Kind::KeyUp, .key = key});
    _player.Frame();
}

void Hand::PlayAround(int touches, const std::function<bool()>& goesOn) {
    // Seeded with the number of touches, so the same number gives the same choices. One in four
    // may travel: of 8 touches, those at 8 and 4.
    std::mt19937 random(touches);
    auto pick = [&](float end) { return std::uniform_real_distribution<float>(0, end)(random); };
    auto pickPlace = [&] { return Vector2{pick(Screen::Width()), pick(Screen::Height())}; };
    for (; touches > 0 && !Engine::IsQuitting() && goesOn(); --touches) {
        Vector2 from = pickPlace();
        Touch(from, touches % 4 == 0 ? pickPlace() : from, 0.1f);
        _player.Wait(pick(0.3f));
    }
    // Whatever the touches have set off, a scene or a block that is still loading must come to an
    // end, unless the game is quitting; otherwise this wait fails.
    auto isFree = [] {
        return Engine::IsQuitting() || (!SceneLoader::IsSceneLoad() && !LoadingBlockUtility::IsLoading());
    };
    _player.WaitUntil(isFree, "the player has to wait for ever");
}
