/*
 * Plays clips on one borrowed avatar through the methods that DESCRIBE lists. Start has to run
 * first: it takes the avatar, fetches the animation that the other methods use without a check,
 * and registers the clips. OnDestroyed gives the avatar back.
 */
#include "client/developer/CommonAnimatorTest.h"

#include "client/avatar/AvatarController.h"
#include "client/ui/motion/CommonAnimation.h"

DESCRIBE(CommonAnimatorTest, _root, _skinColor, _idleClip, _clipList, _playIndex, _blendTime, _speed, AddClips,
         RemoveClip, RemoveAllClips, Play, CrossFade, CrossFadeNext, PlayAllQueued, CrossFadeAllQueued, SetSpeed, Stop)

void CommonAnimatorTest::Start() {
    CommonBehaviour::Start();
    _avatar = AvatarManager::Instance()->Take(GenderType::F, _root.Get());
    _avatar.Value()->SetSkinColor(_skinColor);
    _animation = _avatar.Value()->AvatarAnimator();
    AddClips();
}

void CommonAnimatorTest::OnDestroyed() {
    CommonBehaviour::OnDestroyed();
    _avatar.Release();
}

void CommonAnimatorTest::AddClips() {
    _animation->AddClipInfo(0, _idleClip);
    // Shifted by one because 0 is the idle clip: of three clips, _clipList[2] gets the index 3,
    // which equals Count().
    for (int i = 0; i < Count(); ++i) _animation->AddClipInfo(i + 1, _clipList[i]);
}

void CommonAnimatorTest::RemoveClip() { _animation->RemoveClipInfo(_playIndex); }
void CommonAnimatorTest::RemoveAllClips() { _animation->RemoveAllClipInfo(); }
void CommonAnimatorTest::Play() { _animation->Play(_playIndex); }
void CommonAnimatorTest::CrossFade() { _animation->CrossFade(_playIndex, _blendTime); }

void CommonAnimatorTest::CrossFadeNext() {
    CrossFade();
    _playIndex = _playIndex + 1 < Count() ? _playIndex + 1 : 0;
}

void CommonAnimatorTest::PlayAllQueued() {
    _animation->Play(1);
    // Begins at 2 because 1 has been started directly; the idle clip is queued last.
    for (int i = 2; i <= Count(); ++i) _animation->PlayQueued(i);
    _animation->PlayQueued(0);
}

void CommonAnimatorTest::CrossFadeAllQueued() {
    // Nothing is started directly here: even the first clip goes through the queue.
    for (int i = 1; i <= Count(); ++i) _animation->CrossFadeQueued(i, _blendTime);
    _animation->CrossFadeQueued(0, _blendTime);
}

void CommonAnimatorTest::SetSpeed() { _animation->SetSpeed(_speed); }
void CommonAnimatorTest::Stop() { _animation->Stop(); }
