/*
 * Loads the grade tables of the notes from their template and checks which grade each gives to the
 * closeness of a touch, and which one a hold gets for the share of its time.
 */
#include "client/rhythm/stage/JudgeMentRateContoller.h"
#include "client/rhythm/touch/pop/PopStarJudgementRateController.h"
#include "engine/scene/ObjectTemplate.h"
#include "tests/Player.h"

#include <gtest/gtest.h>

namespace {

TEST(PopStarGradesTest, FollowTheClosenessOfATouch) {
    using enum Judgement;
    Player player;
    player.Do("start Boards");
    SceneObject& tables = Instantiate(*ObjectTemplate::Load("PopStar/Tables"));
    struct Case {
        const char* table;
        float rate; // of the time in which the note can be touched; 0.5 is exact
        Judgement grade;
    };
    // The same rate can mean different grades: near the end of its time a plain note is Bad at
    // 0.95, while a traced one is still Perfect at 1.
    for (const Case& it : {Case{"Normal", 0.5f, Perfect}, Case{"Normal", 0.4f, Perfect}, Case{"Normal", 0.7f, Great},
                           Case{"Normal", 0.15f, Cool}, Case{"Normal", 0.95f, Bad}, Case{"Slide", 0.65f, Perfect},
                           Case{"TrackingStart", 1, Perfect}, Case{"TrackingStart", 0.2f, Cool},
                           Case{"TrackingPoint", 1, Perfect}, Case{"TrackingPoint", 0.1f, Bad}})
        EXPECT_EQ(tables.Find(it.table)->GetComponent<PopStarJudgementRateController>()->GetJudgement(it.rate, 0.5f),
                  it.grade)
            << it.table << ' ' << it.rate;
    auto held = tables.Find("Hold")->GetComponent<JudgeMentRateContoller>();
    EXPECT_EQ(held->GetJudgeMentRate(0.99f), Perfect);
    EXPECT_EQ(held->GetJudgeMentRate(0.5f), Cool);
}

} // namespace
