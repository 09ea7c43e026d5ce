/*
 * Pins down when components get their hooks, and what may be done to the object tree from inside
 * one. Probes write each hook into a shared list, and a test can hang an action on waking or on
 * being destroyed. Frame runs updates, late updates and the freeing of destroyed objects in that
 * order, so a test decides when the end of a frame comes. The later tests use the same world for
 * references, copies and the places of objects and rectangles.
 */
#include "engine/scene/SceneWorld.h"

#include <gtest/gtest.h>

namespace {

std::vector<std::string> calls;

// Notes the hooks that it gets, and does what a test asks of it in one of them.
class Probe : public Component {
    COMPONENT(Probe, Component)
public:
    Ref<Probe> other;
    std::string label;
    // Most probes leave these unset and call them all the same, so an empty Action has to do
    // nothing.
    Action<void()> onWake, onDestroyed;

protected:
    void Wake() override {
        // Noted before the action runs, since the action may destroy this very object.
        Note("wake");
        onWake();
    }
    void OnEnabled() override { Note("enabled"); }
    void Start() override { Note("start"); }
    void Update() override { Note("update"); }
    void LateUpdate() override { Note("late"); }
    void OnDisabled() override { Note("disabled"); }
    void OnDestroyed() override {
        Note("destroyed");
        onDestroyed();
    }

private:
    void Note(const char* hook) { calls.push_back(Name() + " " + hook); }
};
// The test of copies relies on these two fields being carried over by Instantiate.
DESCRIBE(Probe, other, label)

class SceneTest : public testing::Test {
protected:
    void SetUp() override { calls.clear(); }
    void TearDown() override { SceneWorld::Instance().Clear(); }
    static std::vector<std::string> Take() { return std::exchange(calls, {}); }
    static void Frame() {
        SceneWorld::Instance().RunUpdates();
        SceneWorld::Instance().RunLateUpdates();
        SceneWorld::Instance().FreeDestroyed();
    }
    // "a" with the child "b", both with a probe, inactive.
    static SceneObject& MakePair() {
        SceneObject& a = SceneObject::Create("a");
        // Switched off before the probes are added, so no hook runs until a test activates the
        // pair.
        a.SetActive(false);
        Ref<Probe> probe = a.AddComponent<Probe>();
        probe->other = SceneObject::Create("b", &a).AddComponent<Probe>();
        return a;
    }
};

using Calls = std::vector<std::string>;

TEST_F(SceneTest, HooksRunInOrder) {
    SceneObject& a = MakePair();
    EXPECT_EQ(Take(), Calls());
    a.SetActive(true);
    // An object is awake and enabled before its child wakes, so a child can rely on its parent.
    EXPECT_EQ(Take(), (Calls{"a wake", "a enabled", "b wake", "b enabled"}));
    Frame();
    EXPECT_EQ(Take(), (Calls{"a start", "b start", "a update", "b update", "a late", "b late"}));
    a.SetActive(false);
    a.SetActive(true);
    // Waking and starting happen once in a life. Switching off and on repeats just the other two
    // hooks.
    EXPECT_EQ(Take(), (Calls{"a disabled", "b disabled", "a enabled", "b enabled"}));
    Frame();
    EXPECT_EQ(Take(), (Calls{"a update", "b update", "a late", "b late"}));
    Destroy(&a);
    EXPECT_EQ(Take(), Calls());
    Frame();
    // Destroy waits for the end of the frame, so both still get their updates. Then the whole tree
    // is disabled before the first object is told that it is destroyed.
    EXPECT_EQ(Take(), (Calls{"a update", "b update", "a late", "b late", "a disabled", "b disabled", "a destroyed",
                             "b destroyed"}));
}

TEST_F(SceneTest, AnObjectMayDestroyItselfWhileItWakes) {
    SceneObject& a = MakePair();
    SceneObject& c = SceneObject::Create("c", &a);
    c.AddComponent<Probe>();
    Ref<Probe> b = a.GetComponent<Probe>()->other;
    b->onWake = Action<void()>(b.Get(), [b] { DestroyNow(Ref<SceneObject>(&b->GetObject())); });
    a.SetActive(true);
    // Having never been enabled, b gets no "disabled" either. Its sibling c still wakes, so the
    // walk over the children must bear one of them vanishing.
    EXPECT_EQ(Take(), (Calls{"a wake", "a enabled", "b wake", "b destroyed", "c wake", "c enabled"}));
    EXPECT_FALSE(b);
    EXPECT_FALSE(a.GetComponent<Probe>()->other);
}

TEST_F(SceneTest, AComponentAddedInAWakeHookWakesAlone) {
    SceneObject& a = MakePair();
    Ref<Probe> probe = a.GetComponent<Probe>();
    probe->onWake = Action<void()>(probe.Get(), [&a] { a.AddComponent<Probe>(); });
    a.SetActive(true);
    // The new component wakes inside the hook of the first, before AddComponent returns, and both
    // are enabled afterwards. It has no action of its own, so this doesn't go on forever.
    EXPECT_EQ(Take(), (Calls{"a wake", "a wake", "a enabled", "a enabled", "b wake", "b enabled"}));
}

TEST_F(SceneTest, ADestroyHookMaySaveAChild) {
    SceneObject& a = MakePair();
    a.SetActive(true);
    Ref<Probe> probe = a.GetComponent<Probe>(), b = probe->other;
    probe->onDestroyed = Action<void()>(probe.Get(), [b] { b->GetObject().SetParent(nullptr); });
    Take();
    DestroyNow(Ref<SceneObject>(&a));
    // By the time a is told, b has been disabled with the rest of the tree. Moved out to the top,
    // it is enabled again and escapes its own end.
    EXPECT_EQ(Take(), (Calls{"a disabled", "b disabled", "a destroyed", "b enabled"}));
    Frame();
    EXPECT_EQ(Take(), (Calls{"b start", "b update", "b late"}));
}

TEST_F(SceneTest, AnObjectThatGetsItsLastHooksStaysInItsTree) {
    SceneObject& a = MakePair();
    a.SetActive(true);
    Ref<Probe> b = a.GetComponent<Probe>()->other;
    // SurviveSceneChanges is called for b while its tree is being destroyed. It must not pull b
    // out, so b is gone afterwards.
    b->onDestroyed = Action<void()>(b.Get(), [&a] { a.Children()[0]->SurviveSceneChanges(); });
    DestroyNow(Ref<SceneObject>(&a));
    EXPECT_FALSE(b);
}

TEST_F(SceneTest, ADestroyedObjectTakesAlongWhatIsPutUnderIt) {
    SceneObject &a = MakePair(), &x = SceneObject::Create("x"), &y = SceneObject::Create("y");
    x.AddComponent<Probe>();
    DestroyNow(Ref<SceneObject>(&a));
    Take();
    x.SetParent(&a);
    y.SetParent(&a);
    // Taken out again before the frame ends, y is spared, while x goes with its new parent.
    y.SetParent(nullptr);
    Frame();
    EXPECT_EQ(Take(), (Calls{"x disabled", "x destroyed"}));
    EXPECT_TRUE(y.IsActive());
}

TEST_F(SceneTest, WhatATaskHeldMayEndItsObject) {
    SceneObject& a = MakePair();
    a.SetActive(true);
    Ref<Probe> probe = a.GetComponent<Probe>();
    // The object is passed as a parameter because a coroutine keeps its parameters in its own
    // frame. A capture would live in the lambda, which is gone after this statement.
    probe->StartTask([](Ref<SceneObject> object) -> Task<> {
        // A shared_ptr calls its deleter even for a null pointer, so the object is destroyed at
        // the moment the task's frame is let go.
        std::shared_ptr<void> held(nullptr, [object](void*) { DestroyNow(object); });
        co_await Wait::NextFrame();
    }(&a));
    // Deactivating ends the task, so DestroyNow runs in the middle of SetActive, on the object
    // that is being switched off.
    a.SetActive(false);
    EXPECT_FALSE(probe);
}

TEST_F(SceneTest, DestroyedAtOnceReadsNoneButLivesToTheEndOfTheFrame) {
    SceneObject& a = MakePair();
    a.SetActive(true);
    Ref<Probe> probe = a.GetComponent<Probe>();
    // A raw pointer doesn't notice the end as a Ref does. It may be used until FreeDestroyed runs
    // in Frame, and not after.
    Probe* raw = probe.Get();
    DestroyNow(Ref<SceneObject>(&a));
    EXPECT_FALSE(probe);
    EXPECT_THROW(probe->label = "x", MissingObjectError);
    raw->label = "still there";
    EXPECT_EQ(raw->GetObject().Name(), "a");
    Frame();
}

TEST_F(SceneTest, ACopyPointsIntoItself) {
    SceneObject& a = MakePair();
    SceneObject& outside = SceneObject::Create("outside");
    Ref<Probe> probe = a.GetComponent<Probe>();
    probe->label = "changed";
    probe->other->other = outside.AddComponent<Probe>();
    SceneObject& copy = Instantiate(a);
    Ref<Probe> copied = copy.GetComponent<Probe>();
    EXPECT_FALSE(copy.IsActive());
    EXPECT_EQ(copied->label, "changed");
    // A reference to something inside the copied tree is turned to its counterpart in the copy.
    // One that leads outside, as on the next line, keeps its target.
    EXPECT_EQ(&copied->other->GetObject(), copy.Children().front());
    EXPECT_EQ(copied->other->other, probe->other->other);

    Ref<Probe> second = a.AddComponent<Probe>();
    second->label = "second";
    // The object has two probes now, so the copy that is returned must be the counterpart of the
    // one asked for and not simply the first.
    EXPECT_EQ(Instantiate(second)->label, "second");
}

TEST_F(SceneTest, APlaceFollowsItsParents) {
    SceneObject& outer = SceneObject::Create("outer");
    SceneObject& inner = SceneObject::Create("inner", &outer);
    outer.GetTransform().SetLocalPosition({1, 2, 3});
    outer.GetTransform().SetLocalScale({2, 2, 2});
    inner.GetTransform().SetLocalPosition({1, 0, 0});
    // The parent's scale applies before its position: 1 * 2 + 1 = 3 for x.
    EXPECT_EQ(inner.GetTransform().Position(), Vector3(3, 2, 3));
    inner.SetParent(nullptr);
    // Leaving the parent keeps the place and size in the world, so the local values take over what
    // the parent had added.
    EXPECT_EQ(inner.GetTransform().LocalPosition(), Vector3(3, 2, 3));
    EXPECT_EQ(inner.GetTransform().LocalScale(), Vector3(2, 2, 2));
}

TEST_F(SceneTest, RectanglesHangOnTheirAnchors) {
    SceneObject& outer = SceneObject::CreateRect("outer");
    outer.GetRect().SetSizeDelta({200, 100});
    RectTransform& rect = SceneObject::CreateRect("inner", &outer).GetRect();
    rect.SetAnchorMin({0, 0});
    rect.SetAnchorMax({1, 1});
    rect.SetOffsetMin({10, 20});
    rect.SetOffsetMax({-30, -40});
    // With anchors at the parent's corners the offsets are margins: 200 - 10 - 30 = 160 and 100 -
    // 20 - 40 = 40.
    EXPECT_EQ(rect.Size(), (Vector2{160, 40}));
    // The outer rectangle reaches from -100 and -50, so the lower left corner is at -100 + 10 and
    // -50 + 20.
    EXPECT_EQ(rect.WorldCorners()[0], Vector3(-90, -30));
    outer.GetRect().SetSizeDelta({300, 100});
    // The margins stay and the width follows the parent: 300 - 40 = 260.
    EXPECT_EQ(rect.Size(), (Vector2{260, 40}));
    rect.SetWidth(50);
    EXPECT_EQ(rect.Size(), (Vector2{50, 40}));
}

} // namespace
