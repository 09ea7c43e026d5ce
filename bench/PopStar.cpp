// The densest chart of the field, played perfectly in a dance of six on the richest stage: what a frame costs. It needs
// a window; without a display:
//
//     xvfb-run -a -s '-screen 0 1280x720x24' bench/run popstar
#include "bench/MeasuredGame.h"
#include "client/rhythm/touch/pop/PopStarNoteSpawner.h"
#include "client/rooms/modes/touch/PopStar_DanceBattle.h"

class MeasuredPopStar : public MeasuredGame<PopStar_DanceBattle> {
    COMPONENT(MeasuredPopStar, MeasuredGame<PopStar_DanceBattle>)
protected:
    void Prepare() override {
        constexpr int SugarStatic = 8;
        Initialize(SugarStatic, GameCategory::Popstar, Gamemode::popstar_hard, KeyNoteType::Key_4,
                   KeyNoteDifficulty::Hard, 1);
    }
    void SpawnNotes() override {
        GetObject().GetComponentInChildren<PopStarNoteSpawner>()->Spawn(CurrentTime(), /*playsItself=*/true);
    }
    void ReportMadi(const TouchMadi& madi) override { AnswerForAll(madi); }
};
DESCRIBE(MeasuredPopStar)

int main() {
    try {
        MeasureMode("Popstar/RidUvev_PopStar", "PopStar_DanceBattle", "MeasuredPopStar", "a field dance of six");
        return 0;
    } catch (const std::exception& error) {
        std::printf("the dance can't be measured: %s\n", error.what());
        return 1;
    }
}
