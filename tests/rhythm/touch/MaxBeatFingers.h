/*
 * Turns notes into the touches of a player who hits each on its beat. Once a frame, Play puts down
 * or moves the finger of one note by the song's time, and LiftAll, called after it, lifts the
 * fingers whose time is over, even if their notes are no longer passed to Play. Both share a map
 * of finger states and end in the static Feed, which a test can also call with a place of its own.
 */
#pragma once

#include "client/app/screen/CameraManager.h"
#include "client/rhythm/touch/MaxBeatGameSystem.h"
#include "client/rhythm/touch/MaxBeatInputObject.h"
#include "client/rhythm/touch/MaxBeatLongNote.h"
#include "client/rhythm/touch/MaxBeatNoteController.h"
#include "engine/input/Input.h"
#include "engine/render/Camera.h"

// A finger for each falling note, as they are meant to be touched. `now` is the time of the song.
class MaxBeatFingers {
public:
    // Where a thumb lands on a button: never in the middle. For the great note it stays where it was.
    static Vector3 PlaceOn(const GameSystemBase& game, MaxBeatInputKeyType key, int number = 0) {
        const bool isOdd = number % 2 != 0, isGreat = key == MaxBeatInputKeyType::Key_Space;
        std::vector<Ref<MaxBeatInputObject>> buttons = game.GetObject().GetComponentsInChildren<MaxBeatInputObject>();
        // Keeps the button of the key, or for the great note all the others, so that it lands on a
        // lane's button: with number 3 on the first one, with number 4 on the last.
        std::erase_if(buttons, [=](const auto& button) { return (button->InputKeyType() == key) == isGreat; });
        if (buttons.empty()) throw std::runtime_error("there is no button for a note");
        const float side = isOdd ? 1 : -1;
        return (isOdd ? buttons.front() : buttons.back())->GetTransform().ToWorld({side * 0.6f, side * 0.7f, 0});
    }
    static void Feed(Input::Event::Kind kind, int finger, Vector3 place) {
        const Ref<Camera>& camera = CameraManager::Instance()->UIDefaultUICamera();
        Input::Feed({.kind = kind, .finger = finger, .position = camera->WorldToScreen(place).XY()});
    }

    explicit MaxBeatFingers(const GameSystemBase& game) : _game(game) {}

    // Who slides has his finger there before, and moves it on the beat.
    void Play(const MaxBeatNoteBase& note, double now) {
        constexpr double TapTime = 0.07, SlideTime = 0.1;
        const auto* held = dynamic_cast<const MaxBeatLongNote*>(&note);
        const bool isSlid = note.SlideType() != MaxBeatSlideType::None;
        const double hit = note.HitTime();
        const double begin = isSlid && !held ? hit - SlideTime : hit, end = held ? held->EndTime() : hit;
        Finger& finger = _fingers[note.NoteIndex()];
        // The window is 0.1 seconds long: a slid note hit at 4.0 is touched from 3.9 on, a plain
        // one from 4.0. A note first seen after its window gets no finger.
        if (!finger.isDown && !finger.isDone && now >= begin && now < begin + 0.1) {
            finger = {.key = note.InputKeyType(), .number = ++_count, .isDown = true};
            finger.place = PlaceOn(_game, finger.key, finger.number);
            Feed(Kind::TouchDown, finger, {});
        } else if (finger.isDown) {
            if (held && now < end) finger.place = PlaceOn(_game, finger.key, finger.number); // its button may move
            Feed(Kind::TouchMove, finger, isSlid && now >= end ? DirectionOf(note.SlideType()) : Vector2());
        }
        // Comes after the branches, as a new finger starts with a liftTime of 0 and LiftAll would
        // lift it at once.
        finger.liftTime = isSlid || !held ? end + TapTime : end;
    }

    void LiftAll(double now) {
        for (auto& [index, finger] : _fingers)
            if (finger.isDown && now >= finger.liftTime) {
                Feed(Kind::TouchUp, finger, {});
                finger.isDown = false;
                // Keeps Play from touching the note again while it is still within the window.
                finger.isDone = true;
            }
    }

private:
    using Kind = Input::Event::Kind;

    struct Finger {
        MaxBeatInputKeyType key{};
        int number = 0;
        Vector3 place;
        double liftTime = 0;
        bool isDown = false, isDone = false;
    };

    static Vector2 DirectionOf(MaxBeatSlideType slideType) {
        // Indexed by the value of the slide type, so the order must be that of the enum.
        static constexpr Vector2 Ways[] = {{}, {-1, 0}, {1, 0}, {0, 1}, {0, -1}};
        return Ways[static_cast<int>(slideType)];
    }
    static void Feed(Kind kind, const Finger& finger, Vector2 way) {
        // Finger 31 gets the id of finger 1, which has to be up by then.
        Feed(kind, finger.number % 30, finger.place + Vector3(way));
    }

    const GameSystemBase& _game;
    std::map<int, Finger> _fingers; // by the number of the note
    int _count = 0;
};
