/*
 * Checks sessions, which play a list of records that move, turn, scale, colour or switch objects.
 * MakeSession writes the records into a scene with a box and two further targets, and a test then
 * plays the session or a single record. Finished records and sessions report to MotionEar, so
 * Heard tells both their order and their times. Time passes in frames of 0.02 seconds, and the
 * expected values follow from that.
 */
#include "client/ui/motion/TweenSessionAction.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "tests/ui/MotionFixture.h"

namespace {

class TweenSessionTest : public MotionFixture {
protected:
    // An object "box" with a session, and two others to move.
    TweenSession& MakeSession(const std::string& fields, const std::string& records) {
        // Nothing plays by itself, so the time counts from the test's own call. The session
        // reports its end as "all", apart from what its records report.
        Show("<Rect name='a'/><Rect name='b'/><Rect name='box'><Image/><CanvasGroup/><TweenSession playOnAwake='false' "
             "onFinished='MotionEar.Hear(all)' " +
             fields + "><sessions>" + records + "</sessions></TweenSession></Rect>");
        return Get<TweenSession>("box");
    }
};

TEST_F(TweenSessionTest, PlaysItsRecordsTogetherOrInTurn) {
    struct Case {
        const char* playType;
        bool isReverse;
        const char* heard;
    };
    // In Continue a record starts one frame after the one it waits for: a ends at 0.10, so b and c
    // run from 0.12, as isContinue on b lets the next one start along with it. "all" follows the
    // last record in the list and not the slowest. In reverse the list is walked from c to a.
    // FirstOnly never gets to "all".
    const Case cases[] = {
        {"Everything", false, "a@0.10 c@0.10 b@0.20 all@0.20 "}, {"Everything", true, "a@0.10 c@0.10 b@0.20 all@0.20 "},
        {"Continue", false, "a@0.10 c@0.22 all@0.24 b@0.32 "}, // c doesn't wait for b
        {"Continue", true, "c@0.10 a@0.22 all@0.24 b@0.32 "},    {"FirstOnly", false, "a@0.10 "},
    };
    for (const Case& c : cases) {
        TweenSession& session = MakeSession("playType='" + std::string(c.playType) + "'",
                                            "<Item duration='0.1' onFinished='MotionEar.Hear(a)'/>"
                                            "<Item duration='0.2' onFinished='MotionEar.Hear(b)' isContinue='true'/>"
                                            "<Item duration='0.1' onFinished='MotionEar.Hear(c)'/>");
        // The second round shows that a session that has finished can be played again with the
        // same result.
        for (int round = 0; round < 2; ++round) {
            Listen();
            c.isReverse ? session.PlayReverse() : session.Play();
            Pass(0.5);
            EXPECT_EQ(Heard(), c.heard) << c.playType << round;
        }
    }
}

TEST_F(TweenSessionTest, WaitsForARecordThatMovesNothing) {
    // The first record has nowhere to move to and doesn't finish, so the second one isn't reached
    // and the session doesn't end.
    TweenSession& session = MakeSession("playType='Continue'", "<Item type='TargetMove'/><Item/>");
    session.Play();
    Pass(1);
    session.Stop();
    EXPECT_EQ(Heard(), "");
}

TEST_F(TweenSessionTest, ACopyPlaysForItself) {
    TweenSession& session = MakeSession("", "<Item duration='0.1' type='LocalMoveX' to='8'/>");
    session.Play();
    // Copied while the original is playing. The copy waits for its own Play one frame later and
    // ends one frame later, at 0.12, and neither one reports for the other.
    SceneObject& copy = Instantiate(session.GetObject());
    Frames(1);
    copy.GetComponent<TweenSession>()->Play();
    Pass(0.2);
    EXPECT_EQ(Heard(), "all@0.10 all@0.12 ");
    EXPECT_EQ(copy.GetTransform().LocalPosition().x, 8);
}

TEST_F(TweenSessionTest, DrivesEachKind) {
    struct Case {
        const char* record;
        float begin, end;
        std::function<float(SceneObject&)> read;
    };
    auto worldPlace = [](SceneObject& o) { return o.GetTransform().Position().y; };
    auto place = [](SceneObject& o) { return o.GetTransform().LocalPosition().y; };
    auto turn = [](SceneObject& o) { return o.GetTransform().LocalEulerAngles().z; };
    auto size = [](SceneObject& o) { return o.GetTransform().LocalScale().y; };
    auto color = [](SceneObject& o) { return o.GetComponent<Image>()->GetColor().r; };
    auto alpha = [](SceneObject& o) { return o.GetComponent<Image>()->GetColor().a; };
    auto groupAlpha = [](SceneObject& o) { return o.GetComponent<CanvasGroup>()->Alpha(); };
    auto active = [](SceneObject& o) { return o.IsActiveSelf() ? 1.0f : 0.0f; };
    // Begin is read after one frame of five, a fifth of the way: from 10 to 20 that's 12. The
    // LocalMoveX case reads y, to show that it stays untouched. The alpha cases use only the last
    // part of their colours, and CanvasGroupAlpha takes its value from there too.
    const Case cases[] = {
        {"type='Move' from='0 10 0' to='0 20 0'", 12, 20, worldPlace},
        {"type='LocalMove' from='0 10 0' to='0 20 0'", 12, 20, place},
        {"type='LocalMoveY' from='10' to='20'", 12, 20, place},
        {"type='LocalMoveX' from='10' to='20'", 0, 0, place},
        {"type='LocalRotate' from='0 0 10' to='0 0 20'", 12, 20, turn},
        {"type='LocalRotateZ' from='1' to='1'", 1, 5, turn}, // goes on turning in every frame
        {"type='Scale' from='1 1 1' to='2 2 2'", 1.2f, 2, size},
        {"type='ScaleY' from='1' to='2'", 1.2f, 2, size},
        {"type='Color' fromColor='#000000' toColor='#FFFFFF'", 0.2f, 1, color},
        {"type='ColorAlpha' fromColor='#FFFFFF00' toColor='#000000FF'", 0.2f, 1, alpha},
        {"type='CanvasGroupAlpha' fromColor='#FFFFFF00' toColor='#000000FF'", 0.2f, 1, groupAlpha},
        {"type='ToggleActive'", 1, 0, active},
        {"type='Scale' to='2 2 2' disableEnd='true'", 1, 0, active},
        {"type='Scale' from='1 1 1' to='2 2 2' loopType='PingPong' loopCount='1'", 1.2f, 1, size},
        {"type='Scale' from='1 1 1' to='2 2 2' loopType='Clamp'", 1.2f, 1, size}, // from its start again
    };
    for (const Case& c : cases) {
        // Without blending the record begins exactly at its start value; otherwise the first
        // frames would lead there from wherever the box is.
        TweenSession& session = MakeSession("", "<Item duration='0.1' blendTime='0' " + std::string(c.record) + "/>");
        SceneObject& object = session.GetObject();
        session.GetSession(0)->Play();
        Frames(1);
        EXPECT_NEAR(c.read(object), c.begin, 1e-3) << c.record;
        Frames(4);
        // The way back takes five more frames, after which the scale is 1 again.
        if (session.GetSession(0)->loopType == TweenerSession::LoopType::PingPong) Frames(5);
        EXPECT_NEAR(c.read(object), c.end, 1e-3) << c.record;
    }
}

TEST_F(TweenSessionTest, FinishesWithTheFirstOfItsTargets) {
    // Target a ends at 0.10 and b only starts at 0.20. The record and the session report with a,
    // and b still reaches 10 although the session was stopped in between.
    TweenSession& session = MakeSession(
        "", "<Item type='LocalMoveX' targets='a b' isMultiDelay='true' delays='0 0.2' duration='0.1' from='0' "
            "to='10' blendTime='0' onFinished='MotionEar.Hear(one)'/>");
    session.Play();
    Pass(0.2);
    EXPECT_EQ(Heard(), "one@0.10 all@0.10 ");
    session.Stop();
    Pass(0.1);
    EXPECT_EQ(At("b").GetTransform().LocalPosition().x, 10) << "nobody stops the others";
}

TEST_F(TweenSessionTest, EndsWithItsTarget) {
    TweenSession& session = MakeSession("", "<Item targets='a' duration='0.2'/>");
    session.Play();
    Pass(0.1);
    // The target goes halfway through. Neither the broken run nor a new one without a target may
    // report an end.
    DestroyNow(&At("a"));
    Pass(0.2);
    EXPECT_EQ(Heard(), "");
    session.Play();
    Pass(0.3);
    EXPECT_EQ(Heard(), "");
}

// A record begins where it finds its target, and not with a jump.
TEST_F(TweenSessionTest, LeadsOntoTheWay) {
    // The record holds 0 from start to end, so whatever else is seen comes from the lead from 100
    // to 0. It takes 0.1 seconds: after 0.04 there are 60 left, after 0.10 none.
    TweenSession& session = MakeSession("", "<Item type='LocalMoveX' from='0' to='0' duration='1'/>");
    Transform& box = session.GetObject().GetTransform();
    auto play = [&](float delay) {
        box.SetLocalPosition({100, 0, 0});
        session.GetSession(0)->delay = delay;
        session.Play();
        Pass(delay + 0.04);
        return box.LocalPosition().x;
    };
    EXPECT_NEAR(play(0), 60, 0.01);
    Pass(0.06);
    EXPECT_EQ(box.LocalPosition().x, 0);
    // The lead runs during the delay, so the box is in place when the record itself begins.
    EXPECT_EQ(play(0.5f), 0) << "the delay was long enough";
}

TEST_F(TweenSessionTest, SwitchesItsTargetsTheOtherWayRoundInReverse) {
    TweenSession& session = MakeSession("", "<Item targets='a' enableStart='true' duration='0.1'/>");
    SceneObject& target = At("a");
    target.SetActive(false);
    // Forwards the target is switched on at once, when the record starts. Backwards the same
    // setting switches it off by the end.
    session.Play();
    EXPECT_TRUE(target.IsActive());
    session.PlayReverse();
    Pass(0.2);
    EXPECT_FALSE(target.IsActive());
}

TEST_F(TweenSessionTest, StandsAtTheStartWhereWanted) {
    TweenSession& session = MakeSession("", "<Item type='LocalMoveY' fromOnAwake='true' from='-80' to='0'/>");
    // The start value is applied when the object is made, before anything has played.
    EXPECT_EQ(session.GetObject().GetTransform().LocalPosition().y, -80);
    // With a single record, an index before or behind the list gives that record too.
    EXPECT_EQ(session.GetSession(-1), session.GetSession(0));
    EXPECT_EQ(session.GetSession(1), session.GetSession(0));
}

TEST_F(TweenSessionTest, AnActionPlaysSomeRecords) {
    Show("<Rect name='box'><TweenSession playOnAwake='false'><sessions>"
         "<Item type='LocalMoveX' to='10' delay='0.4' duration='1.6'/><Item type='LocalMoveY' to='10'/></sessions>"
         "</TweenSession><TweenSessionAction delay='0.2' complete='MotionEar.Hear(half)'><tweens><Item "
         "index='0'/></tweens>"
         "</TweenSessionAction></Rect>");
    auto& action = Get<TweenSessionAction>("box");
    action.Play();
    Pass(2.5);
    // The record takes 0.4 + 1.6 = 2 seconds. "complete" comes at half of that, after the action's
    // own delay: 0.2 + 1 = 1.2.
    EXPECT_EQ(Heard(), "half@1.20 ");
    // Only record 0 is listed in the action, so y stays where it was.
    EXPECT_EQ(At("box").GetTransform().LocalPosition(), Vector3(10, 0, 0));
    // The movement has ended by now, but the action counts as playing until it's cancelled.
    EXPECT_TRUE(action.IsPlay());
    action.Cancel();
    EXPECT_FALSE(action.IsPlay());
}

} // namespace
