/*
 * Runs an animator against a small component in engine steps and checks what its states,
 * transitions, clip overrides and clip player leave in the fields. Each test begins in the state
 * Off, with one step already taken and the parameter On set to true; Mode is still too low, so
 * nothing moves until a test plays a state or sets a parameter. Changes show only after an
 * Engine::Step, and a step of 0 applies values without letting time pass. The last test needs no
 * scene: it reads faulty controllers and looks at the error text.
 */
#include "engine/animation/Animator.h"
#include "engine/app/Engine.h"
#include "engine/core/Clock.h"
#include "engine/scene/ObjectTemplate.h"
#include "engine/scene/TemplateReader.h"

#include <gtest/gtest.h>

namespace {

// Something to animate that also keeps a record: log gathers the handler's calls and changes
// counts OnFieldsSet, so a test can tell a field that was written from one that was left alone.
class Lamp : public Component {
    COMPONENT(Lamp, Component)
public:
    void OnFlash() { log += "flash "; }
    void OnFieldsSet() override { ++changes; }
    void OnEnabled() override { onEnabled(); }
    // Lets a test run its own code at the very moment the component is enabled, which may be in
    // the middle of the animator's work.
    Action<void()> onEnabled;
    // This value and the text below are what the fields return to when no track drives them.
    float brightness = 0.5f;
    std::string text = "rest";
    std::string log;
    int changes = 0;
};
// The tracks and the event of the controller find these members by name, so a member that is
// renamed here must be renamed in the XML too.
DESCRIBE(Lamp, brightness, text, OnFlash)

const char* const ControllerText = R"xml(
    <AnimatorController bools="On" ints="Mode" triggers="Hit">
        <states>
            <Item name="Off"/>
            <Item name="On" loop="true" length="1">
                <tracks>
                    <Item field="Lamp.brightness" keys="0: 0; 1: 1"/>
                    <Item field="Lamp.text" keys="0: first; 0.5: second"/>
                    <Item target="Shade" field="active" keys="0: true"/>
                    <Item target="Shade" field="Transform.rotation" keys="0: 0 0 0; 1: 0 0 720"/>
                </tracks>
                <events><Item time="0.5" name="OnFlash"/></events>
            </Item>
            <Item name="Struck" speed="2"><tracks><Item field="Lamp.brightness" keys="0: 3; 1: 5"/></tracks></Item>
        </states>
        <transitions>
            <Item from="Off" to="On" when="On, Mode > 1"/>
            <Item from="On" to="Off" when="!On" duration="0.4"/>
            <Item to="Struck" when="Hit"/>
            <Item from="Struck" to="Off"/>
        </transitions>
    </AnimatorController>)xml";

template <class T> Shared<T> Read(const std::string& text) {
    // The name given here stands at the front of error messages, and SaysWhatIsWrong compares it.
    return std::static_pointer_cast<T>(ReadRecordAsset<T>(text, "test.xml"));
}

class AnimatorTest : public testing::Test {
protected:
    void SetUp() override {
        shade.SetActive(false);
        // The step comes before the parameter is set, so the controller has already entered Off
        // when On becomes true.
        animator->SetController(Read<AnimatorController>(ControllerText));
        Engine::Step(0.1);
        animator->SetBool("On", true);
    }
    void TearDown() override {
        Engine::Shutdown();
        Clock::Reset();
    }

    // Members are built in the order of their declaration: the child and both components need the
    // object first.
    SceneObject& object = SceneObject::Create("Lamp");
    SceneObject& shade = SceneObject::Create("Shade", &object);
    Ref<Lamp> lamp = object.AddComponent<Lamp>();
    Ref<Animator> animator = object.AddComponent<Animator>();
};

TEST_F(AnimatorTest, DrivesFieldsAndCallsHandlers) {
    animator->Play("On");
    Engine::Step(0);
    EXPECT_EQ(lamp->brightness, 0);
    EXPECT_EQ(lamp->text, "first");
    EXPECT_TRUE(shade.IsActive());
    // A quarter of the second that turns the shade by 720 degrees makes 180, and the event at 0.5
    // is still ahead.
    Engine::Step(0.25);
    EXPECT_FLOAT_EQ(lamp->brightness, 0.25f);
    EXPECT_NEAR(shade.GetTransform().LocalEulerAngles().z, 180, 0.1);
    EXPECT_EQ(lamp->log, "");
    Engine::Step(0.5);
    EXPECT_EQ(lamp->text, "second");
    EXPECT_EQ(lamp->log, "flash ");
    // Time goes from 0.75 to 2.75 and passes the event at 1.5 and 2.5, which makes three calls
    // with the first. The loop shows the value at 0.75 of its round, while NormalizedTime keeps
    // counting the rounds.
    Engine::Step(2); // two more rounds
    EXPECT_EQ(lamp->log, "flash flash flash ");
    EXPECT_FLOAT_EQ(lamp->brightness, 0.75f);
    EXPECT_FLOAT_EQ(animator->NormalizedTime(), 2.75f);

    // On is still true, so only a Mode of 1 or less keeps Off from leaving for On again.
    animator->SetInt("Mode", 0);
    animator->Play("Off"); // all is as it was before
    Engine::Step(0.1);
    EXPECT_EQ(lamp->brightness, 0.5f);
    EXPECT_EQ(lamp->text, "rest");
    EXPECT_FALSE(shade.IsActiveSelf());
    lamp->brightness = 7; // at rest a field belongs to the game
    int changes = lamp->changes;
    Engine::Step(0.1);
    EXPECT_EQ(lamp->brightness, 7);
    EXPECT_EQ(lamp->changes, changes);
}

TEST_F(AnimatorTest, WhatItShowsMayTakeTheControllerAway) {
    animator->SetController(Read<AnimatorController>(R"xml(
        <AnimatorController><states><Item name="Lit"><tracks>
            <Item target="Shade" field="active" keys="0: true"/>
            <Item field="Lamp.text" keys="0: lit"/>
        </tracks></Item></states></AnimatorController>)xml"));
    // The shade is inactive here. Its first track switches it on, which enables this lamp and
    // removes the controller before the second track has had its turn; the text must arrive all
    // the same.
    Ref<Lamp> second = shade.AddComponent<Lamp>();
    second->onEnabled = {second.Get(), [this] { animator->SetController(nullptr); }};
    Engine::Step(0.1);
    EXPECT_EQ(lamp->text, "lit");
}

TEST_F(AnimatorTest, TakesTransitions) {
    auto state = [&] { return animator->CurrentState()->name; };
    Engine::Step(0.1);
    // On is true but Mode is still 0, and a comma in the conditions means that both must hold.
    EXPECT_EQ(state(), "Off"); // the other condition doesn't hold
    animator->SetInt("Mode", 2);
    Engine::Step(0.1);
    EXPECT_EQ(state(), "On");
    EXPECT_EQ(lamp->brightness, 0); // the frame in which it begins adds no time
    Engine::Step(0.5);
    EXPECT_FLOAT_EQ(lamp->brightness, 0.5f);

    animator->SetBool("On", false); // fades into rest, which is 0.5, while it goes on
    Engine::Step(0.1);
    Engine::Step(0.1);
    EXPECT_TRUE(animator->IsInTransition());
    EXPECT_EQ(animator->NextState()->name, "Off");
    // The state On has run on to 0.5 + 0.1 + 0.1 = 0.7. The fade began in the first of the two
    // steps, which adds no time to it, so it is at 0.1 of 0.4, a quarter of the way: 0.65.
    EXPECT_FLOAT_EQ(lamp->brightness, Lerp(0.7f, 0.5f, 0.25f));

    animator->SetTrigger("Hit"); // out of the middle of the way
    Engine::Step(0.1);
    EXPECT_EQ(state(), "Struck");
    EXPECT_EQ(lamp->brightness, 3);
    // The keys span one second, and a speed of 2 halves that. For the same reason a step of 0.25
    // below reaches the middle between 3 and 5.
    EXPECT_FLOAT_EQ(animator->Length(), 0.5f);
    Engine::Step(0.25);
    EXPECT_EQ(lamp->brightness, 4);
    animator->SetTrigger("Hit"); // again from its start
    Engine::Step(0.1);
    EXPECT_EQ(lamp->brightness, 3);
    // The way from Struck to Off has no condition and is taken when the clip has ended. On is
    // false by now, so it stays there.
    Engine::Step(0.5);
    EXPECT_EQ(state(), "Off");
}

TEST_F(AnimatorTest, BeginsAnewWithItsObjectOnly) {
    animator->Play("On");
    Engine::Step(0.25);
    animator->SetEnabled(false);
    Engine::Step(1);
    animator->SetEnabled(true);
    Engine::Step(0.25);
    // The second spent disabled doesn't count: 0.25 before and 0.25 after make 0.5. Switching the
    // whole object off, as below, does lose the state.
    EXPECT_FLOAT_EQ(lamp->brightness, 0.5f);
    object.SetActive(false);
    object.SetActive(true);
    Engine::Step(0.1);
    EXPECT_TRUE(animator->IsIn("Off"));

    object.SetActive(false);
    // A state can be asked for by its hash as well, and a request made while the object is
    // inactive outlives the activation that would otherwise begin at Off.
    animator->Play(AnimatorName("On").hash); // before it is seen
    object.SetActive(true);
    Engine::Step(0.1);
    EXPECT_TRUE(animator->IsIn("On"));
}

TEST_F(AnimatorTest, ReplacesClipsByName) {
    auto dim = Read<AnimationClip>(
        R"(<AnimationClip><tracks><Item field="Lamp.brightness" keys="0: 9"/></tracks></AnimationClip>)");
    animator->OverrideClip("On", dim);
    animator->Play("On");
    Engine::Step(0);
    EXPECT_EQ(lamp->brightness, 9);
    animator->OverrideClip("On", nullptr); // while it plays
    Engine::Step(0);
    // Without the override the state's own clip is back, still at time 0, where its first key is
    // 0.
    EXPECT_EQ(lamp->brightness, 0);
}

TEST_F(AnimatorTest, ThePlayerLiesOverTheStates) {
    auto constant = [](float value) {
        return Read<AnimationClip>("<AnimationClip length='1'><tracks><Item field='Lamp.brightness' keys='0: " +
                                   std::to_string(value) + "'/></tracks></AnimationClip>");
    };
    ClipPlayer& player = animator->Player();
    // Prepared clips keep their own time, so one can be moved to another input without starting
    // again.
    auto ten = player.Prepare(constant(10)), twenty = player.Prepare(constant(20));
    player.SetInput(0, ten);
    player.SetWeight(0.5f);
    player.SetSpeed(2);
    player.Start();
    Engine::Step(0.1);
    EXPECT_FLOAT_EQ(player.DeltaTime(), 0.2f);
    // Off drives nothing, so the states contribute the resting 0.5: 0.5 * 0.5 + 0.5 * 10 = 5.25.
    EXPECT_FLOAT_EQ(lamp->brightness, 5.25f); // half of rest and half of the clip

    animator->SetStatesRunning(false);
    player.SetWeight(1);
    player.SetInput(0, twenty, 1);
    player.SetInput(1, ten, 3);
    Engine::Step(0.1);
    // Input weights count in proportion to their sum: (20 * 1 + 10 * 3) / 4 = 12.5. The clip of
    // ten has run for two steps at double speed, the other for one.
    EXPECT_FLOAT_EQ(lamp->brightness, 12.5f);
    EXPECT_FLOAT_EQ(twenty->time, 0.2f);
    EXPECT_FLOAT_EQ(ten->time, 0.4f);

    animator->SetStatesRunning(true);
    player.Stop();
    Engine::Step(0.1);
    EXPECT_EQ(lamp->brightness, 0.5f);
}

TEST(AnimatorControllerTest, SaysWhatIsWrong) {
    // Gives the message of the TemplateError, or an empty string when the controller was read
    // without one. Only the parameter On is declared.
    auto error = [](const std::string& text) -> std::string {
        try {
            Read<AnimatorController>("<AnimatorController bools='On'>" + text + "</AnimatorController>");
            return "";
        } catch (const TemplateError& error) {
            return error.what();
        }
    };
    auto track = [&](const std::string& text) {
        return error("<states><Item name='A'><tracks><Item " + text + "/></tracks></Item></states>");
    };
    EXPECT_EQ(track("field='Lamp.brightness' keys='0: 1'"), "");
    EXPECT_EQ(track("field='Lamp.colour' keys='0: 1'"),
              "test.xml: state \"A\": track \"\" Lamp.colour: there is no such field");
    // In turn: no key at all, a key without a value, a value that is no number, times that go
    // backwards, and a time with a word behind it.
    for (const char* keys : {"", "1", "0: red", "1: 0; 0.5: 1", "0 fast: 1"})
        EXPECT_NE(track("field='Lamp.brightness' keys='" + std::string(keys) + "'"), "") << keys;
    EXPECT_NE(error("<states><Item name='A'/></states><transitions><Item to='B'/></transitions>"), "");
    // Off is no declared parameter here, just as B above is no state.
    EXPECT_NE(error("<states><Item name='A'/></states><transitions><Item to='A' when='Off'/></transitions>"), "");
}

} // namespace
