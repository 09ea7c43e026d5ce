/*
 * Plays a crew room from sign-in until the crew scores appear, then hands judgements for the first
 * crew slot straight to the running game and looks at which grade shows among the head effects.
 */
#include "client/rhythm/stage/dancers/GameModeAvatarController.h"
#include "client/rooms/modes/legendcrew/LegendCrewUtility.h"
#include "client/rooms/modes/legendcrew/RidUvevA_LegendCrewDanceBattle.h"
#include "engine/scene/Scenes.h"
#include "tests/Player.h"

#include <gtest/gtest.h>

namespace {

TEST(LegendCrewTest, WhoMissesSitsTheNextRowOut) {
    Player player;
    player.Do(R"(
        given Veteran
        server set IsQuiet true
        signed in
        scene VizErodEvazUzid
        room DanceBattle_LegendCrew A_LegendCrew_4key_easy 4
        tap Start
        wait for CrewScores)");
    auto game = Scenes::FindAny<RidUvevA_LegendCrewDanceBattle>();
    // This is no mere question: each call sends one more judgement. The order of the expectations
    // therefore matters: the Miss shows, the Great right after it does not, and the next Great
    // does.
    auto isShown = [&](Judgement judgement, const char* grade) {
        LegendCrewMadi madi;
        madi.SlotIndex = LegendCrewUtility::FIRST_CREW_SLOT;
        madi.Judgement = judgement;
        game->RecvLegendCrewJudgementPacketData(madi);
        player.Frame();
        for (SceneObject* effect : game->GameModeAvatarController()->GetObject().Find("HeadEffects/Shown")->Children())
            if (effect->IsActive() && effect->Name() == grade) return true;
        return false;
    };
    EXPECT_TRUE(isShown(Judgement::Miss, "Miss"));
    EXPECT_FALSE(isShown(Judgement::Great, "Great"));
    EXPECT_TRUE(isShown(Judgement::Great, "Great"));
}

} // namespace
