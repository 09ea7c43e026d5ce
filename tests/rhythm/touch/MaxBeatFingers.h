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
    explicit MaxBeatFingers(const GameSystemBase& game) : _game(game) {}

    // Who slides has his finger there before, and moves it on the beat.
    void Play(const MaxBeatNoteBase& note, double now) {
        constexpr double TapTime = 0.07, SlideTime = 0.1;
        const auto* held = dynamic_cast<const MaxBeatLongNote*>(&note);
        const bool isSlid = note.SlideType() != MaxBeatSlideType::None;
        const double hit = note.HitTime();
        const double begin = isSlid && !held ? hit - SlideTime : hit, end = held ? held->EndTime() : hit;
        Finger& finger = _fingers[note.NoteIndex()];
        if (!finger.isDown && !finger.isDone && now >= begin && now < begin + 0.1) {
            finger = {.key = note.InputKeyType(), .number = ++_count, .isDown = true};
            finger.place = PlaceOf(finger.key);
            Feed(Kind::TouchDown, finger, {});
        } else if (finger.isDown) {
            if (held && now < end) finger.place = PlaceOf(finger.key); // its button may move
            Feed(Kind::TouchMove, finger, isSlid && now >= end ? DirectionOf(note.SlideType()) : Vector2());
        }
        finger.liftTime = isSlid || !held ? end + TapTime : end;
    }

    void LiftAll(double now) {
        for (auto& [index, finger] : _fingers)
            if (finger.isDown && now >= finger.liftTime) {
                Feed(Kind::TouchUp, finger, {});
                finger.isDown = false;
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
        static constexpr Vector2 Ways[] = {{}, {-1, 0}, {1, 0}, {0, 1}, {0, -1}};
        return Ways[static_cast<int>(slideType)];
    }
    Vector3 PlaceOf(MaxBeatInputKeyType key) const {
        for (const auto& button : _game.GetObject().GetComponentsInChildren<MaxBeatInputObject>())
            if (button->InputKeyType() == key) return button->GetTransform().Position();
        throw std::runtime_error("there is no button for a note");
    }
    static void Feed(Kind kind, const Finger& finger, Vector2 way) {
        const Ref<Camera>& camera = CameraManager::Instance()->UIDefaultUICamera();
        Input::Feed({.kind = kind,
                     .finger = finger.number % 30,
                     .position = camera->WorldToScreen(finger.place + Vector3(way)).XY()});
    }

    const GameSystemBase& _game;
    std::map<int, Finger> _fingers; // by the number of the note
    int _count = 0;
};
