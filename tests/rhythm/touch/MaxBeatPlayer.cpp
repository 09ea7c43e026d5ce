// Somebody who plays falling notes as they are meant.
#include "tests/rhythm/touch/MaxBeatFingers.h"
#include "tests/rooms/Dance.h"

namespace {

bool PlayMaxBeat(Player& player, GameSystemBase& game, double late) {
    if (!dynamic_cast<MaxBeatGameSystem*>(&game)) return false;
    static Ref<GameSystemBase> known;
    static std::optional<MaxBeatFingers> fingers;
    // The fingers are kept by the number of the note, so another game needs a new set.
    if (known != Ref<GameSystemBase>(&game)) {
        known = &game;
        fingers.emplace(game);
    }
    // A player who is late sees an earlier time. Half a frame more puts the touch into the nearest
    // frame.
    const double now = game.CurrentTime() - late + Player::FrameTime / 2;
    for (const auto& note : game.GetObject().GetComponentInChildren<MaxBeatNoteController>()->UseNotes())
        if (note.Value() && !note.Value()->IsUseDone()) fingers->Play(*note.Value(), now);
    fingers->LiftAll(now);
    player.Frame();
    return true;
}

const DanceSkill maxBeat(&PlayMaxBeat);

} // namespace
