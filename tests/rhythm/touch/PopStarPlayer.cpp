// Somebody who plays the notes of the field as they are meant, with a finger for each.
#include "client/app/screen/CameraManager.h"
#include "client/rhythm/touch/pop/PopStarNoteController.h"
#include "client/rhythm/touch/pop/PopStarSlideNote.h"
#include "client/rhythm/touch/pop/PopStarTrackingNote.h"
#include "client/rooms/modes/touch/PopStar_DanceBattle.h"
#include "engine/core/Clock.h"
#include "engine/input/Input.h"
#include "engine/render/Camera.h"
#include "tests/rooms/Dance.h"

namespace {

// Keeps a finger for each note from call to call. Play is called once a frame for a note in use
// and feeds at most one event: down, move or up.
class Fingers {
public:
    void Play(PopStarNoteBase& note, double late) {
        const PopStarNoteStart& start = note.StartInfo();
        // Who slides or traces has his finger there a little before; nobody can begin a line after its time.
        const bool isTraced = dynamic_cast<PopStarTrackingNote*>(&note),
                   isSlid = dynamic_cast<PopStarSlideNote*>(&note);
        const double time = note.Elapsed() + Clock::DeltaTime() - start.ExactTime() - late; // in the next frame
        // These count from the exact time. A slide is touched from -0.05 on, moved one unit at 0
        // and lifted 0.1 after its end; a plain note is touched at 0 and lifted at 0.05.
        const double begin = isTraced ? -0.03 : isSlid ? -0.05 : 0, end = EndOf(start) + (isSlid ? 0.1 : 0.05);
        // A note seen for the first time gets 0, which means not touched yet; a positive value is
        // the id of its finger.
        int& finger = _fingers[start.NoteIndex];
        if (finger == 0 && time >= begin && time < begin + 0.05) {
            finger = ++_count;
            Feed(Input::Event::Kind::TouchDown, finger, start.Position);
        } else if (finger > 0 && time >= end) {
            Feed(Input::Event::Kind::TouchUp, finger, PlaceOn(note, time));
            finger = -1;
        } else if (finger > 0) {
            Feed(Input::Event::Kind::TouchMove, finger, PlaceOn(note, time));
        }
    }

private:
    static double EndOf(const PopStarNoteStart& start) {
        double end = start.HoldTime;
        // The times of the points are steps from one to the next: two of 0.5 without a hold end at
        // 1.0.
        for (const PopStarTrackingInfo& point : start.TrackingData) end += point.Time;
        return end;
    }
    static Vector2 PlaceOn(const PopStarNoteBase& note, double time) {
        const PopStarNoteStart& start = note.StartInfo();
        // The note itself knows where it is now, so the finger follows it along the line.
        if (auto* traced = dynamic_cast<const PopStarTrackingNote*>(&note)) return traced->CurrentPosition();
        if (start.SlideType == PopStarSlideType::None || time < 0) return start.Position;
        // Indexed by the value of the slide type; the order here is right, down, left, up.
        static constexpr Vector2 Ways[] = {{}, {1, 0}, {0, -1}, {-1, 0}, {0, 1}};
        return start.Position + Ways[static_cast<int>(start.SlideType)] * 1.0f;
    }
    // Never in the middle.
    static void Feed(Input::Event::Kind kind, int finger, Vector2 place) {
        const Ref<Camera>& camera = CameraManager::Instance()->UIDefaultUICamera();
        place = place + (finger % 2 == 0 ? Vector2{0.3f, -0.3f} : Vector2{-0.3f, 0.3f});
        Input::Feed({.kind = kind, .finger = finger, .position = camera->WorldToScreen(Vector3(place)).XY()});
    }

    std::map<int, int> _fingers; // by the number of the note; -1: he is through with it
    int _count = 0;
};

bool PlayPopStar(Player& player, GameSystemBase& game, double late) {
    if (!dynamic_cast<PopStar_DanceBattle*>(&game)) return false;
    static std::pair<const GameSystemBase*, Fingers> fingers;
    // Another game starts without fingers and counts from 1 again.
    if (fingers.first != &game) fingers = {&game, {}};
    for (const auto& note : game.GetObject().GetComponentInChildren<PopStarNoteController>()->UseNotes())
        if (!note->IsUseDone()) fingers.second.Play(*note, late);
    player.Frame();
    return true;
}

const DanceSkill popStar(&PlayPopStar);

} // namespace
