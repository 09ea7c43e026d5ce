/*
 * Checks the order in which scenes replace each other, with direct loads, loads from within a hook
 * and loads in the background. SetUp mounts a package of small scenes written in memory, and the
 * components' hooks and the listeners for scene changes write into the same list. A test loads a
 * scene, passes frames where needed and compares the list as one text, so the order between hooks
 * and reports is checked too. TearDown has to undo the mounting and the listeners, since scenes
 * and content are shared by the program.
 */
#include "engine/content/Content.h"
#include "engine/content/PackageWriter.h"
#include "engine/core/Text.h"
#include "engine/scene/SceneWorld.h"
#include "engine/tween/TweenRunner.h"

#include <gtest/gtest.h>

namespace {

std::vector<std::string> calls;

// Notes its hooks, and which scene is the active one in them.
class Guest : public Component {
    COMPONENT(Guest, Component)
protected:
    void Wake() override { Note("wakes"); }
    void Start() override { Note("starts"); }
    void OnDestroyed() override { Note("goes"); }

private:
    void Note(const char* hook) { calls.push_back(Name() + " " + hook + " in " + Scenes::ActiveName()); }
};
DESCRIBE(Guest)

class Guide : public Component {
    COMPONENT(Guide, Component)
protected:
    // Starts the next load while the load of its own scene is still under way.
    void Wake() override { Scenes::Load("Club"); }
};
DESCRIBE(Guide)

class SceneLoadingTest : public testing::Test {
protected:
    void SetUp() override {
        calls.clear();
        PackageWriter writer;
        writer.Add("Scene/Bar.xml", R"(<Scene><Object name="Ann"><Guest/></Object></Scene>)");
        writer.Add("Scene/Club.xml", R"(<Scene><Object name="Ben"><Guest/></Object></Scene>)");
        // No component is described as Nobody, so loading this scene throws.
        writer.Add("Scene/Ruin.xml", R"(<Scene><Object name="Eve"><Nobody/></Object></Scene>)");
        writer.Add("Scene/Gate.xml", R"(<Scene><Object><Guide/></Object></Scene>)");
        _package = ContentPackage::FromBytes(writer.Finish(), "scenes");
        Content::Mount(_package);
        Scenes::OnUnloaded().Add(_onUnloaded);
        Scenes::OnLoaded().Add(_onLoaded);
        Scenes::OnActiveChanged().Add(_onActiveChanged);
    }
    void TearDown() override {
        // The listeners belong to this fixture, so they are taken off before the world is cleared
        // and the fixture goes.
        Scenes::OnUnloaded().Remove(_onUnloaded);
        Scenes::OnLoaded().Remove(_onLoaded);
        Scenes::OnActiveChanged().Remove(_onActiveChanged);
        SceneWorld::Instance().Clear();
        TweenRunner::Instance().Clear(); // it remembers the frame of the last load
        Content::Unmount(*_package);
    }
    // Empties the list as it reads it, so each check sees just what happened since the one before.
    static std::string Take() { return Text::Join(std::exchange(calls, {}), ", "); }
    static void Frame() {
        // Loading comes before the updates, so a scene that is shown in this frame also gets its
        // Start hooks in it.
        SceneWorld::Instance().ContinueLoading();
        SceneWorld::Instance().RunUpdates();
        SceneWorld::Instance().FreeDestroyed();
    }

private:
    using Listener = Action<void(const std::string&)>;
    std::shared_ptr<ContentPackage> _package;
    Listener _onUnloaded{[](const std::string& name) { calls.push_back(name + " unloaded"); }};
    Listener _onLoaded{[](const std::string& name) { calls.push_back(name + " loaded"); }};
    Listener _onActiveChanged{[](const std::string& name) { calls.push_back(name + " active"); }};
};

TEST_F(SceneLoadingTest, OneSceneGoesBeforeTheNextOneWakes) {
    Scenes::Load("Bar");
    // Load wakes the scene before it returns, while Start waits for the next frame.
    EXPECT_EQ(Take(), "Ann wakes in Bar, Bar loaded, Bar active");
    Frame();
    EXPECT_EQ(Take(), "Ann starts in Bar");
    SceneObject::Create("Host").SurviveSceneChanges();
    Scenes::Load("Club");
    EXPECT_EQ(Take(), "Ann goes in Bar, Ben wakes in Club, Bar unloaded, Club loaded, Club active");
    EXPECT_TRUE(Scenes::Find("Host"));
    EXPECT_FALSE(Scenes::Find("Ann"));

    // Both failures must show before the old scene is taken down, or there would be nothing left
    // to go on with.
    EXPECT_THROW(Scenes::Load("Nowhere"), std::runtime_error);
    EXPECT_THROW(Scenes::Load("Ruin"), std::runtime_error);
    EXPECT_TRUE(Scenes::Find("Ben")) << "the old scene stays when there is no new one";
}

TEST_F(SceneLoadingTest, ASceneThatLeadsOnIsNotReportedAsTheActiveOne) {
    Scenes::Load("Bar");
    Take();
    Scenes::Load("Gate");
    // Gate's Guide loads Club in the middle of Gate's own load. The inner load finishes first,
    // with Gate unloaded and Club loaded and active. Then the outer one ends with Bar's report,
    // and skips "loaded" and "active" for Gate, which is already gone.
    EXPECT_EQ(Take(), "Ann goes in Bar, Ben wakes in Club, Gate unloaded, Club loaded, Club active, Bar unloaded");
    EXPECT_EQ(Scenes::ActiveName(), "Club");
}

TEST_F(SceneLoadingTest, ABackgroundLoadWaitsUntilItMayShow) {
    Scenes::Load("Bar");
    Take();
    SceneLoading loading = Scenes::LoadInBackground("Club", /*isHeld=*/true);
    EXPECT_EQ(loading.Progress(), 0);
    for (int i = 0; i < 5; ++i) Frame();
    // A held load stops at 0.9 however many frames pass. The last tenth stands for the change of
    // scenes, which waits for AllowActivation.
    EXPECT_EQ(loading.Progress(), 0.9f);
    EXPECT_FALSE(loading.IsDone());
    EXPECT_EQ(Take(), "Ann starts in Bar");
    loading.AllowActivation();
    Frame();
    EXPECT_TRUE(loading.IsDone());
    EXPECT_EQ(loading.Progress(), 1);
    EXPECT_EQ(Take(), "Ann goes in Bar, Ben wakes in Club, Bar unloaded, Club loaded, Club active, Ben starts in Club");

    loading = Scenes::LoadInBackground("Bar", /*isHeld=*/false);
    Frame();
    // Cancelled after one frame of loading, the scene must not appear in any of the frames that
    // follow.
    loading.Cancel();
    for (int i = 0; i < 5; ++i) Frame();
    EXPECT_FALSE(loading.IsDone());
    EXPECT_EQ(Scenes::ActiveName(), "Club");
}

} // namespace
