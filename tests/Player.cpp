#include "tests/Player.h"

#include "client/app/scenes/LoadingBlockUtility.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/net/NetworkUtility.h"
#include "client/player/LocalUserData.h"
#include "engine/app/Engine.h"
#include "engine/app/Screen.h"
#include "engine/app/Worker.h"
#include "engine/content/Files.h"
#include "engine/core/Clock.h"
#include "engine/core/Describe.h"
#include "engine/core/Text.h"
#include "engine/input/Colliders.h"
#include "engine/input/Input.h"
#include "engine/net/Http.h"
#include "engine/render/Drawable.h"
#include "engine/render/GraphicsDevice.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/EventSystem.h"
#include "engine/ui/TextLabel.h"
#include "server/GameServers.h"
#include "tests/Pictures.h"

#include <gtest/gtest.h>
#include <random>
#include <sstream>
#include <thread>

namespace {

bool IsQuoted(std::string_view target) { return target.size() > 1 && target.front() == '"' && target.back() == '"'; }

template <class F> void ForEachActive(SceneObject& object, F&& call) {
    if (!object.IsActive()) return;
    call(object);
    for (SceneObject* child : object.Children()) ForEachActive(*child, call);
}

// Not faded out, shrunk to nothing or beyond the edge of the screen. Much that is touched has no colour of its own.
bool IsOnScreen(const SceneObject& object, bool isTouched) {
    if (!object.HasRect()) return true;
    float alpha = 1;
    if (Ref<Graphic> graphic = object.GetComponent<Graphic>(); graphic && !(isTouched && graphic->IsTouchable()))
        alpha = graphic->IsEnabled() ? graphic->GetColor().a : 0;
    for (const SceneObject* above = &object; above; above = above->Parent())
        if (Ref<CanvasGroup> group = above->GetComponent<CanvasGroup>()) alpha *= group->Alpha();
    if (alpha < 0.05f) return false;
    Vector2 low{1e9f, 1e9f}, high{-1e9f, -1e9f};
    for (Vector3 corner : object.GetRect().WorldCorners()) {
        Vector2 point = Canvas::WorldToScreen(object.GetRect(), corner);
        low = {std::min(low.x, point.x), std::min(low.y, point.y)};
        high = {std::max(high.x, point.x), std::max(high.y, point.y)};
    }
    return high.x - low.x > 1 && high.y - low.y > 1 && low.x < Screen::Width() && high.x > 0 && low.y < Screen::Height() && high.y > 0;
}

bool HasPath(const SceneObject& object, std::string_view path) {
    size_t slash = path.rfind('/');
    if (object.Name() != path.substr(slash == path.npos ? 0 : slash + 1)) return false;
    return slash == path.npos || (object.Parent() && HasPath(*object.Parent(), path.substr(0, slash)));
}

// A text that is the same comes before one that only contains the words.
Ref<SceneObject> Find(std::string_view target, bool isTouched = false) {
    bool isText = IsQuoted(target);
    if (isText) target = target.substr(1, target.size() - 2);
    Ref<SceneObject> same, similar;
    for (const Ref<SceneObject>& root : Scenes::Roots())
        ForEachActive(*root, [&](SceneObject& object) {
            Ref<TextLabel> label = isText ? object.GetComponent<TextLabel>() : nullptr;
            bool isSame = isText ? label && label->Text() == target : HasPath(object, target);
            bool isSimilar = label && label->Text().find(target) != std::string::npos;
            if ((isSame || isSimilar) && IsOnScreen(object, isTouched && !isText)) (isSame ? same : similar) = &object;
        });
    return same ? same : similar;
}

Vector2 Center(const SceneObject& object) {
    RectTransform& rect = object.GetRect();
    return Canvas::WorldToScreen(rect, rect.ToWorld(rect.GetRectangle().Center()));
}

// Something in the scene itself: the touch has to reach its collider, and nothing of the interface may cover it.
Vector2 PlaceInScene(const SceneObject& object) {
    for (const Camera* camera : Camera::All()) {
        if (camera->Target() || !camera->SeesLayer(object.Layer())) continue;
        Vector2 place = camera->WorldToScreen(object.GetTransform().Position()).XY();
        if (auto covering = EventSystem::HitTest(place); !covering.empty())
            throw std::runtime_error(object.Name() + " is covered by " + covering.front()->Name());
        std::optional<Colliders::RayHit> hit = Colliders::Raycast(camera->ScreenRay(place), camera->Layers());
        if (!hit || !hit->object->IsChildOf(object)) throw std::runtime_error("a touch doesn't reach " + object.Name());
        return place;
    }
    throw std::runtime_error("no camera sees " + object.Name());
}

// Takes the first word, or a whole quoted text, from a line.
std::string TakeWord(std::string& line) {
    line.erase(0, line.find_first_not_of(' '));
    size_t end = line.starts_with('"') ? std::min(line.find('"', 1), line.size() - 1) + 1 : std::min(line.find(' '), line.size());
    std::string word = line.substr(0, end);
    line.erase(0, end);
    line.erase(0, std::min(line.find_first_not_of(' '), line.size()));
    return word;
}

KeyCode ParseKey(const std::string& name) {
    static const std::map<std::string, KeyCode> keys = {{"Return", KeyCode::Return}, {"Escape", KeyCode::Escape},
                                                        {"Backspace", KeyCode::Backspace}, {"Tab", KeyCode::Tab}};
    auto found = keys.find(name);
    if (found == keys.end()) throw std::runtime_error("there is no key " + name);
    return found->second;
}

} // namespace

void Player::WasHereBefore(Provider provider, const std::string& id) {
    LocalUserData user;
    user.LastLoginProviderType = provider;
    user.LastLoginID = id;
    user.IsCheckProvision = true;
    user.Save();
}

Player::Player() {
    Clock::SetDate(Clock::UtcNowTicks()); // follows the frames from now on
    _servers = std::make_unique<GameServers>(
        GameServers::Settings{.contentFolder = KIVENDO_DOWNLOADS, .isStepped = true});
    NetworkUtility::SetGateURI(_servers->GateAddress());
    NetworkUtility::ClearAllService();
    Engine::Start({.title = "Kivendo", .hasWindow = false, .hasGraphics = false});
}

Player::~Player() { Engine::Shutdown(); }

// Hundreds of frames pass here while a server thinks, but in the game it answers at once. What it holds back on purpose
// isn't waited for.
void Player::WaitForAnswers() {
    int known = std::exchange(_notices, _servers->CountNotices());
    int noticesComing = _notices != known;
    auto isWaiting = [&] {
        int running = HttpCall::CountRunning(), heldBack = _servers->CountHeldBack();
        int owedBySockets = running + NetworkUtility::CountAwaited() - heldBack;
        return running > heldBack || Worker::IsWorking() ||
               Worker::CountResults() < std::max(owedBySockets, noticesComing);
    };
    auto latest = std::chrono::steady_clock::now() + std::chrono::seconds(5);
    while (isWaiting() && std::chrono::steady_clock::now() < latest)
        std::this_thread::sleep_for(std::chrono::microseconds(50));
}

void Player::Frame() {
    WaitForAnswers();
    _servers->PassTime(FrameTime);
    Engine::Step(FrameTime);
}

void Player::Wait(float seconds) {
    for (int frames = static_cast<int>(std::ceil(seconds / FrameTime)); frames > 0; --frames) Frame();
}

bool Player::Sees(std::string_view target) { return bool(Find(target)); }

void Player::WaitFor(std::string_view target, bool isGone) {
    for (float time = 0; Sees(target) == isGone; time += FrameTime) {
        if (time > patience) throw std::runtime_error(std::string(target) + (isGone ? " doesn't go" : " doesn't appear"));
        Frame();
    }
}

std::vector<std::string> Player::VisibleTexts() {
    std::vector<std::string> texts;
    for (const Ref<SceneObject>& root : Scenes::Roots())
        ForEachActive(*root, [&](SceneObject& object) {
            Ref<TextLabel> label = object.GetComponent<TextLabel>();
            if (label && !Text::IsEmptyOrBlank(label->Text()) && IsOnScreen(object, false)) texts.push_back(label->Text());
        });
    return texts;
}

// A person waits for what lies over it to go, such as a window that is still closing.
Vector2 Player::Place(std::string_view target) {
    for (float time = 0; time < 3; time += FrameTime) {
        try {
            return FindPlace(target);
        } catch (const std::runtime_error&) {
            Frame();
        }
    }
    return FindPlace(target);
}

Vector2 Player::FindPlace(std::string_view target) {
    Ref<SceneObject> object = Find(target, true);
    if (!object) throw std::runtime_error(std::string(target) + " isn't on the screen");
    if (!object->HasRect()) return PlaceInScene(*object);
    Vector2 place = Center(*object);
    std::vector<Ref<SceneObject>> hit = EventSystem::HitTest(place);
    if (hit.empty()) throw std::runtime_error("a touch goes through " + std::string(target));
    // What is touched has to be the object itself, something on it, or what it is a part of, such as a button's text.
    SceneObject& top = *hit.front();
    if (!top.IsChildOf(*object) && !object->IsChildOf(top) &&
        !(EventSystem::FindHandler<IPointerClickHandler>(object) == EventSystem::FindHandler<IPointerClickHandler>(&top)))
        throw std::runtime_error(std::string(target) + " is covered by " + top.Name());
    return place;
}

void Player::Touch(Vector2 from, Vector2 to, float seconds) {
    Input::Feed({.kind = Input::Event::Kind::TouchDown, .position = from});
    Frame();
    int frames = std::max(1, static_cast<int>(seconds / FrameTime));
    for (int i = 1; i <= frames; ++i) {
        if (!(from == to)) Input::Feed({.kind = Input::Event::Kind::TouchMove, .position = Lerp(from, to, static_cast<float>(i) / frames)});
        Frame();
    }
    Input::Feed({.kind = Input::Event::Kind::TouchUp, .position = to});
    Frame();
}

void Player::PlayAround(int touches) {
    std::mt19937 random(touches);
    auto pick = [&](float end) { return std::uniform_real_distribution<float>(0, end)(random); };
    auto pickPlace = [&] { return Vector2{pick(Screen::Width()), pick(Screen::Height())}; };
    for (; touches > 0 && !Engine::IsQuitting(); --touches) {
        Vector2 from = pickPlace();
        Touch(from, touches % 4 == 0 ? pickPlace() : from, 0.1f);
        Wait(pick(0.3f));
    }
    auto isBlocked = [] { return SceneLoader::IsSceneLoad() || LoadingBlockUtility::IsLoading(); };
    for (float time = 0; isBlocked() && !Engine::IsQuitting(); time += FrameTime) {
        if (time > patience) throw std::runtime_error("the player has to wait for ever");
        Frame();
    }
}

void Player::Tap(std::string_view target) {
    Vector2 place = Place(target);
    Touch(place, place, 0);
}

void Player::Command(const std::string& whole) {
    std::string line = whole, command = TakeWord(line);
    auto number = [&] { return std::stof(TakeWord(line)); };
    if (command == "start") {
        Scenes::Load(line);
    } else if (command == "do") {
        Run(Files::Read("tests/scripts/" + line + ".txt").value());
    } else if (command == "screen") {
        float width = number(), height = number();
        Screen::SetSize(width, height);
        if (float notch = line.empty() ? 0 : number()) Screen::SetSafeArea({notch, 0, width - notch, height});
        Frame();
    } else if (command == "tap") {
        Tap(line);
    } else if (command == "hold") {
        Vector2 place = Place(TakeWord(line));
        Touch(place, place, number());
    } else if (command == "drag") {
        Vector2 from = Place(TakeWord(line));
        if (TakeWord(line) == "to") return Touch(from, Place(line), 0.3f);
        float x = number(), y = number();
        Touch(from, from + Vector2{x, y}, 0.3f);
    } else if (command == "type") {
        Input::Feed({.kind = Input::Event::Kind::Text, .text = line});
        Frame();
    } else if (command == "play") {
        PlayAround(static_cast<int>(number()));
    } else if (command == "press" || command == "back") {
        KeyCode key = command == "back" ? KeyCode::Escape : ParseKey(line);
        Input::Feed({.kind = Input::Event::Kind::KeyDown, .key = key});
        Input::Feed({.kind = Input::Event::Kind::KeyUp, .key = key});
        Frame(), Frame();
    } else if (command == "wait" && line.starts_with("for ")) {
        WaitFor(line.substr(4));
    } else if (command == "wait" && line.starts_with("until gone ")) {
        WaitFor(line.substr(11), true);
    } else if (command == "wait") {
        Wait(number());
    } else if (command == "see" && line == "the end") {
        if (!Engine::IsQuitting()) throw std::runtime_error("the game goes on");
    } else if (command == "see") {
        if (!Sees(line)) throw std::runtime_error(line + " isn't on the screen");
    } else if (command == "not" && TakeWord(line) == "see") {
        if (Sees(line)) throw std::runtime_error(line + " is on the screen");
    } else if (command == "server") {
        _servers->Tell(line);
    } else if (command == "print") {
        for (const std::string& text : VisibleTexts()) std::printf("    %s\n", text.c_str());
    } else if (command == "picture") {
        GraphicsDevice::Instance().StartWithoutWindow();
        SavePicture(Drawing::TakePicture(), line);
    } else {
        throw std::runtime_error("unknown command");
    }
}

void Player::Do(std::string_view script) {
    try {
        Run(script);
    } catch (const std::exception& error) {
        ADD_FAILURE() << error.what() << "\non the screen: " << Text::Join(VisibleTexts(), " | ");
    }
}

void Player::Run(std::string_view script) {
    std::istringstream lines{std::string(script)};
    int number = 0;
    for (std::string line; std::getline(lines, line);) {
        ++number;
        line = Text::Trim(line);
        if (line.empty() || line.starts_with('#')) continue;
        try {
            Command(line);
        } catch (const std::exception& error) {
            throw std::runtime_error("line " + std::to_string(number) + ", " + line + ": " + error.what());
        }
    }
}
