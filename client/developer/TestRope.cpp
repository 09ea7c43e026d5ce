/*
 * Places borrowed avatars on both sides of a rope and plays matching clips on them and on the
 * rope. Start takes the avatars and OnDestroyed gives them back; in between, Left, Right, End and
 * Init only switch animations. Each side keeps its own loans.
 */
#include "client/developer/TestRope.h"

#include "client/avatar/AvatarController.h"
#include "client/ui/motion/CommonAnimation.h"

DESCRIBE(TestRopeSide, positions, idleClip, pullClips)
DESCRIBE(TestRope, _left, _right, _commonIdleClip, _ropeAnimator, Left, Right, End, Init)

static void Play(const TestRopeSide& side, const Shared<AnimationClip>& clip) {
    for (const AvatarManager::Loan& avatar : side.avatars) avatar.Value()->AvatarAnimator()->Play(clip);
}

void TestRope::Start() {
    CommonBehaviour::Start();
    constexpr size_t Members = 3;
    for (TestRopeSide* side : {&_left, &_right}) {
        // Gives back what an earlier Start took, so that a side never holds more than three loans.
        Release(*side);
        // Stops at the positions that are set: with two of them, min(3, 2) gives two avatars.
        for (size_t i = 0; i < std::min(Members, side->positions.size()); ++i)
            side->avatars.push_back(AvatarManager::Instance()->Take(GenderType::M, side->positions[i].Get()));
        Play(*side, side->idleClip);
    }
}

void TestRope::OnDestroyed() {
    CommonBehaviour::OnDestroyed();
    for (TestRopeSide* side : {&_left, &_right}) Release(*side);
}

void TestRope::Release(TestRopeSide& side) {
    for (const AvatarManager::Loan& avatar : side.avatars) avatar.Release();
    side.avatars.clear();
}

void TestRope::Pull(const TestRopeSide& side, size_t clip) {
    constexpr float BlendTime = CommonAnimation::DEFAULT_BLEND_TIME;
    // A side without this clip stays as it is, while the other side and the rope still move.
    if (clip >= side.pullClips.size()) return;
    for (const AvatarManager::Loan& avatar : side.avatars) {
        avatar.Value()->AvatarAnimator()->CrossFade(side.pullClips[clip], BlendTime);
        // Queued behind the pull, so the side returns to its own idle clip without another call.
        avatar.Value()->AvatarAnimator()->CrossFadeQueued(side.idleClip, BlendTime);
    }
}

void TestRope::Left() {
    Pull(_left, 0);
    Pull(_right, 1);
    _ropeAnimator->Play("Lof_pull_R");
}

void TestRope::Right() {
    Pull(_left, 1);
    Pull(_right, 0);
    _ropeAnimator->Play("Lof_pull_L");
}

void TestRope::End() {
    for (const TestRopeSide* side : {&_left, &_right}) Play(*side, _commonIdleClip);
    _ropeAnimator->Play("Lof_Down");
}

void TestRope::Init() {
    for (const TestRopeSide* side : {&_left, &_right}) Play(*side, side->idleClip);
    _ropeAnimator->Play("Lof_idle");
}
