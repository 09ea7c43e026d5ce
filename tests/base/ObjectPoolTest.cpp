/*
 * Tests the pool that lends objects and takes them back. Take gives a wrapper around an object,
 * and Release on that wrapper returns it. The tests count in _made how often the pool asks for a
 * new object, and listen to its callbacks to see what it tells and in which order.
 */
#include "client/base/ObjectPool.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/SceneWorld.h"

#include <gtest/gtest.h>

namespace {

class ObjectPoolTest : public testing::Test {
protected:
    // The created objects belong to the scene world and not to the pool, so they are cleared here.
    void TearDown() override { SceneWorld::Instance().Clear(); }

    Action<Ref<Transform>()> Create() {
        return Action<Ref<Transform>()>::WithoutOwner([this] {
            ++_made;
            return Ref<Transform>(&SceneObject::Create().GetTransform());
        });
    }
    int _made = 0;
};

} // namespace

TEST_F(ObjectPoolTest, GrowsInStepsWhenItIsEmpty) {
    ObjectPool<Transform> pool;
    pool.InitializeCreateCount = 7;
    pool.ExpandCreateCount = 2;
    // Without a create function and without objects there is nothing to lend.
    EXPECT_THROW(pool.Take(), ObjectPoolException);
    pool.SetOnCreate(Create());
    // Seven objects serve the first seven takers. The eighth finds the pool empty and brings two
    // more, 7 + 2 = 9, which is enough for the ninth.
    for (int taken = 1; taken <= 9; ++taken) {
        EXPECT_TRUE(pool.Take().Value());
        EXPECT_EQ(_made, taken <= 7 ? 7 : 9);
    }
    EXPECT_EQ(pool.TotalCreated(), 8); // the taker's own doesn't count
    pool.SetOnCreate(Create());
    EXPECT_EQ(_made, 9) << "only the first time";
}

TEST_F(ObjectPoolTest, LendsTheLastReturnedFirstAndTellsItsOwner) {
    std::vector<std::string> heard;
    // The inner function takes any argument, so it fits the three different callbacks.
    auto hear = [&](const char* what) { return [&heard, what](auto&&) { heard.push_back(what); }; };
    ObjectPool<Transform> pool(Create());
    // The constructor fills the pool at once, with 10 unless told otherwise.
    EXPECT_EQ(_made, 10);
    pool.OnTake = Action<void(Ref<Transform>)>::WithoutOwner(hear("take"));
    pool.OnTakeWrapper = Action<void(ObjectPoolWrapper<Transform>)>::WithoutOwner(hear("wrapper"));
    pool.OnRelease = Action<void(Ref<Transform>)>::WithoutOwner(hear("release"));

    ObjectPoolWrapper<Transform> first = pool.Take();
    Ref<Transform> object = first.Value();
    first.Release();
    ObjectPoolWrapper<Transform> second = pool.Take();
    EXPECT_EQ(second.Value(), object);
    // The old wrapper must not return the object a second time, or the next Take would lend it to
    // two holders.
    first.Release(); // again, while somebody else has it
    EXPECT_NE(pool.Take().Value(), object);
    // OnTake comes before OnTakeWrapper, and the repeated release isn't heard.
    EXPECT_EQ(heard, (std::vector<std::string>{"take", "wrapper", "release", "take", "wrapper", "take", "wrapper"}));
}

TEST_F(ObjectPoolTest, OfGivenObjectsMakesNoMore) {
    std::vector<Ref<Transform>> objects;
    for (int i = 0; i < 3; ++i) objects.push_back(Create()());
    ObjectPool<Transform> pool(objects);
    // The pool works as a stack, so the object given last comes first.
    for (int i = 3; i-- > 0;) EXPECT_EQ(pool.Take().Value(), objects[i]);
    EXPECT_THROW(pool.Take(), ObjectPoolException);
}

TEST_F(ObjectPoolTest, EndsOnlyWhatIsIdle) {
    int destroyed = 0, ended = 0;
    // Declared outside the block because it has to outlive the pool.
    ObjectPoolWrapper<Transform> late;
    {
        ObjectPool<Transform> pool(Create());
        pool.OnObjectDestroy = Action<void(Ref<Transform>)>::WithoutOwner([&](Ref<Transform>) { ++destroyed; });
        pool.OnPoolDestroy = Action<void()>::WithoutOwner([&] { ++ended; });
        pool.Take();
        late = pool.Take();
        pool.Dispose();
        // Two of the ten are lent. The first of them still counts as lent although its wrapper was
        // dropped without a release, so 8 are idle.
        EXPECT_EQ(destroyed, 8);
        EXPECT_EQ(ended, 1);
    }
    late.Release(); // the pool is gone
    EXPECT_TRUE(late.Value());
}

TEST_F(ObjectPoolTest, GoesOnAfterDisposeWithWhatIsStillAlive) {
    ObjectPool<Transform> pool(Create(), 2);
    ObjectPoolWrapper<Transform> first = pool.Take(), second = pool.Take();
    first.Release();
    second.Release();
    pool.Dispose();
    // Destroys the objects behind the pool's back. Take must pass over dead references and not
    // hand one out.
    SceneWorld::Instance().Clear();
    EXPECT_TRUE(pool.Take().Value()) << "a new one in place of the destroyed";

    ObjectPoolWrapper<Transform> idle = pool.Take();
    idle.Release();
    pool.Dispose();
    // No OnObjectDestroy is set here, so Dispose left the object alive and the pool can lend it
    // again.
    EXPECT_EQ(pool.Take().Value(), idle.Value());
}
