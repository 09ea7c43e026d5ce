/*
 * Plays clips over an object's animator and checks two things: the alpha that results, and the
 * order and time of the callbacks. Each clip holds the alpha at one value, so the alpha tells
 * which clip has how much weight, and 1 is what the box has by itself. Heard gives the notes since
 * the last look, and Listen drops older notes and starts the clock again at 0.
 */
#include "client/ui/motion/CommonAnimation.h"
#include "client/ui/motion/CustomAnimatorUtility.h"
#include "engine/ui/CanvasGroup.h"
#include "tests/ui/MotionFixture.h"

namespace {

// Clips that show how strong they are: each sets the alpha of the object.
class CommonAnimationTest : public MotionFixture {
protected:
    void SetUp() override {
        MotionFixture::SetUp();
        Show("<Rect name='box'><CanvasGroup/><Animator/><CommonAnimation/></Rect>");
        player = &Get<CommonAnimation>("box");
    }
    // The track has a single key, so the alpha stays the same for the whole length. The length is
    // set by hand, as one key at 0 doesn't give any.
    static Shared<AnimationClip> Clip(float seconds, bool isLooping = false, float alpha = 1) {
        auto clip = std::make_shared<AnimationClip>();
        clip->length = seconds;
        clip->isLooping = isLooping;
        std::string track = Format(
            "<AnimationClip><tracks><Item field='CanvasGroup.alpha' keys='0: {0}'/></tracks></AnimationClip>", alpha);
        TemplateReader(track, "test.xml").ReadRecord(TypeOf<AnimationClip>(), clip.get());
        clip->Prepare("test.xml");
        return clip;
    }
    // "a+" entered, "a-" exited, "a>" current, "a<" no more.
    static AnimationCallbacks NoteAll(const std::string& name) {
        return {Note(name + "+"), Note(name + "-"), Note(name + ">"), Note(name + "<")};
    }
    float Alpha() { return Get<CanvasGroup>("box").Alpha(); }
    CommonAnimation* player = nullptr;
};

TEST_F(CommonAnimationTest, PlaysAClipOnceOverTheStates) {
    EXPECT_TRUE(player->Play(Clip(1, /*isLooping=*/false, 0.25f), NoteAll("a")));
    Frames(1);
    EXPECT_EQ(Alpha(), 0.25f);
    EXPECT_TRUE(player->IsPlayCommonAnimation());
    Pass(1.1);
    // At a natural end the exit comes before the clip stops being current. The end is noticed at
    // 1.02, just after the full second.
    EXPECT_EQ(Heard(), "a>@0.00 a+@0.00 a-@1.02 a<@1.02 ");
    EXPECT_EQ(Alpha(), 1);
    EXPECT_TRUE(player->IsPlayAnimatorController());
    EXPECT_FALSE(player->CurrentAnimationClip());
}

TEST_F(CommonAnimationTest, FadesInAndOutWithinItsLength) {
    // Both fades lie inside the one second. At 0.12 the fade in is 60 percent done, and at 0.92
    // the fade out, begun at 0.8, is 60 percent done too; hence the tolerance of 0.11 around one
    // half.
    player->CrossFade(Clip(1, /*isLooping=*/false, 0), 0.2f, NoteAll("a"));
    Pass(0.12);
    EXPECT_NEAR(Alpha(), 0.5f, 0.11);
    EXPECT_TRUE(player->IsTransitionModule());
    Pass(0.4);
    EXPECT_EQ(Alpha(), 0);
    Pass(0.4);
    EXPECT_NEAR(Alpha(), 0.5f, 0.11);
    Pass(0.2);
    EXPECT_EQ(Heard(), "a>@0.00 a+@0.00 a-@1.02 a<@1.02 ");
}

TEST_F(CommonAnimationTest, PlaysAQueue) {
    player->CrossFade(Clip(1), 0.2f, NoteAll("a"));
    player->CrossFadeQueued(Clip(1, /*isLooping=*/true), 0.2f, NoteAll("b")); // loops for as long as nothing follows
    Pass(5);
    // When another clip takes over, the old one stops being current at once, but it exits only
    // after the fade: 1.02 plus 0.2 seconds, noticed at 1.24.
    EXPECT_EQ(Heard(), "a>@0.00 a+@0.00 a<@1.02 b>@1.02 b+@1.02 a-@1.24 ");
    Listen();
    // The looping clip has no end to wait for, so the queued one starts at once, and without a
    // fade its exit comes at once too.
    player->PlayQueued(Clip(1), NoteAll("c"));
    Pass(0.1);
    EXPECT_EQ(Heard(), "b<@0.00 c>@0.00 c+@0.00 b-@0.00 ");
    player->Stop();
    Pass(2);
    // A clip that is stopped calls neither of its last two callbacks.
    EXPECT_EQ(Heard(), "");
    EXPECT_TRUE(player->IsPlayAnimatorController());
}

// The clip is queued while the first is still being entered. It must line up behind it, not
// replace it: at 0.9 seconds the first still plays, at 1.1 the second.
TEST_F(CommonAnimationTest, WhatAClipQueuesOnEnteringWaitsForIt) {
    Shared<AnimationClip> first = Clip(1), second = Clip(1);
    player->Play(first, {.OnEnterState = Action<void()>::WithoutOwner([&] { player->PlayQueued(second); })});
    Pass(0.9);
    EXPECT_EQ(player->CurrentAnimationClip(), first);
    Pass(0.2);
    EXPECT_EQ(player->CurrentAnimationClip(), second);
}

TEST_F(CommonAnimationTest, QueuesAgainAfterAPlayWhileItWasHidden) {
    player->GetObject().SetActive(false);
    EXPECT_THROW(player->Play(Clip(1)), std::logic_error);
    player->GetObject().SetActive(true);
    // No frame passes before the check: the clip has to start at once, so the Play that failed
    // must not have left anything for the queue to wait for.
    player->PlayQueued(Clip(1));
    EXPECT_TRUE(player->IsPlayCommonAnimation());
}

TEST_F(CommonAnimationTest, TheNewestTakesOverAtAnyMoment) {
    player->Play(Clip(1, /*isLooping=*/true, 0), NoteAll("a"));
    Pass(0.5);
    player->CrossFade(Clip(1, /*isLooping=*/true, 0.5f), 0.2f, NoteAll("b"));
    Pass(0.1);
    Listen();
    player->CrossFade(Clip(1, /*isLooping=*/true, 1), 0.2f, NoteAll("c"));
    Pass(1);
    // The third clip comes in the middle of a fade from the first to the second. The first exits
    // at once, and the second becomes the one that is faded out, exiting at 0.22.
    EXPECT_EQ(Heard(), "a-@0.00 b<@0.00 c>@0.00 c+@0.00 b-@0.22 ");
    EXPECT_EQ(Alpha(), 1);
}

TEST_F(CommonAnimationTest, ACallbackCanPlayTheNextOne) {
    // The next clip is started from inside the exit of the first, at 0.52. The end of the first
    // must not clear it away; it runs its own half second and ends at 1.04.
    auto next = Action<void()>::WithoutOwner([&] { player->Play(Clip(0.5f), NoteAll("b")); });
    player->Play(Clip(0.5f), {.OnExitState = next});
    Pass(1.2);
    EXPECT_EQ(Heard(), "b>@0.52 b+@0.52 b-@1.04 b<@1.04 ");
}

TEST_F(CommonAnimationTest, KnowsClipsByNumber) {
    player->AddClipInfo(-1, Clip(1));
    player->AddClipInfo(3, Clip(1));
    player->AddClipInfo(3, Clip(2));
    // The negative number is refused and the second clip for 3 doesn't replace the first, so one
    // clip is left, with a length of 1 and not 2.
    EXPECT_EQ(player->ClipCount(), 1);
    EXPECT_TRUE(player->Play(3));
    EXPECT_EQ(player->CurrentAnimationClip()->length, 1);
    EXPECT_FALSE(player->PlayQueued(4));
    EXPECT_FALSE(player->PlayQueued(Shared<AnimationClip>()));
    player->RemoveClipInfo(3);
    EXPECT_FALSE(player->Play(3));
}

TEST_F(CommonAnimationTest, CountsAtItsSpeed) {
    player->SetSpeed(0.5f);
    player->CrossFade(Clip(0.5f), 0.2f, NoteAll("a"));
    Pass(1.1);
    // At half speed a clip of 0.5 seconds takes a whole one, so it ends at 1.02 as a clip of one
    // second does at full speed.
    EXPECT_EQ(Heard(), "a>@0.00 a+@0.00 a-@1.02 a<@1.02 ");
}

} // namespace
