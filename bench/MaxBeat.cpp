// The densest chart of falling notes, played perfectly in a dance of six on the richest stage: what a frame costs. It
// needs a window; without a display:
//
//     xvfb-run -a -s '-screen 0 1280x720x24' bench/run maxbeat
#include "bench/MeasuredGame.h"
#include "client/rooms/modes/touch/MaxBeat_DanceBattle.h"
#include "tests/rhythm/touch/MaxBeatFingers.h"

class MeasuredMaxBeat : public MeasuredGame<MaxBeat_DanceBattle> {
    COMPONENT(MeasuredMaxBeat, MeasuredGame<MaxBeat_DanceBattle>)
protected:
    void Prepare() override {
        constexpr int LastComet = 9;
        Initialize(LastComet, GameCategory::MaxBeat, Gamemode::maxbeat_4key_hard, KeyNoteType::Key_4,
                   KeyNoteDifficulty::Hard, 1);
    }
    void Play() override {
        for (const auto& note : NoteController()->UseNotes())
            if (note.Value() && !note.Value()->IsUseDone()) _fingers.Play(*note.Value(), CurrentTime());
        _fingers.LiftAll(CurrentTime());
    }
    void ReportNotes(const TouchMadi& madi, const std::vector<MaxBeatJudgeMentInfo>&) override { AnswerForAll(madi); }

private:
    MaxBeatFingers _fingers{*this};
};
DESCRIBE(MeasuredMaxBeat)

int main() {
    try {
        MeasureMode("MaxBeat/RidUvev_MaxBeat", "MaxBeat_DanceBattle", "MeasuredMaxBeat", "falling notes for six");
        return 0;
    } catch (const std::exception& error) {
        std::printf("the dance can't be measured: %s\n", error.what());
        return 1;
    }
}
