/*
 * Keeps an avatar moving and talking. Open dresses it and starts an endless task that plays a
 * clip, says a line for it and waits for its length, until Close or a new start stops the task.
 */
#include "client/minigames/sponsor/SponsorChanceAvatarUI.h"

#include "client/avatar/AvatarController.h"
#include "client/avatar/AvatarUtility.h"
#include "client/avatar/AvatarWindow.h"
#include "client/minigames/sponsor/SponsorChanceSpeechBubbleUI.h"
#include "client/minigames/sponsor/SponsorChanceUtility.h"
#include "client/ui/motion/CommonAnimation.h"
#include "engine/animation/AnimationClip.h"
#include "engine/core/Format.h"
#include "engine/core/Random.h"

DESCRIBE(SponsorChanceAvatarUI, _avatarWindow, _speechBubbleUI, _maxMotionCount)

void SponsorChanceAvatarUI::Open(const EquipAvatarInfo& outfit, Motions motions) {
    _avatarWindow->Show(outfit);
    StartAutoIdleMotionChange(std::move(motions));
}

void SponsorChanceAvatarUI::Close() {
    _avatarMotionCor.Stop();
    _avatarWindow->Hide();
}

void SponsorChanceAvatarUI::StartAutoIdleMotionChange(Motions motions) {
    // Stopped first, so that two rounds never drive the same avatar.
    _avatarMotionCor.Stop();
    _avatarMotionCor = StartTask(AutoIdleMotionChange(std::move(motions)));
}

Task<> SponsorChanceAvatarUI::AutoIdleMotionChange(Motions motions) {
    co_await Wait::NextFrame();
    // With _maxMotionCount at 4, i runs 1, 2, 3, 4, 1: the clips Prefix01 to Prefix03, then Idle.
    // The count is a divisor and must not be 0.
    for (int i = 1;; i = i % _maxMotionCount + 1) {
        const std::string name = i == _maxMotionCount ? motions.Idle : motions.Prefix + Format("{0:D2}", i);
        const float length = Play(name, motions.Idle);
        // Lines go by the motion's name, so he speaks even when the clip is missing.
        Say(name);
        co_await Wait::Seconds(length);
    }
}

static Shared<AnimationClip> FindClip(const std::string& name) {
    return AvatarUtility::GetAvatarAnimationClip(name, AvatarUtility::AnimationSubFolderType::SponsorChance,
                                                 /*isDefaultResource=*/false);
}

float SponsorChanceAvatarUI::Play(const std::string& motionName, const std::string& idleName) {
    constexpr float PauseWithoutClip = 5;
    const Shared<AnimationClip> clip = FindClip(motionName);
    // The pause also keeps the endless loop from spinning when there is nothing to play.
    if (!clip || !_avatarWindow->Avatar()) return PauseWithoutClip;
    CommonAnimation& animation = *_avatarWindow->Avatar()->AvatarAnimator();
    animation.CrossFade(clip, CommonAnimation::DEFAULT_BLEND_TIME);
    // Queued behind the clip, so he falls back to idling if the next motion is late.
    if (Shared<AnimationClip> idle = FindClip(idleName))
        animation.CrossFadeQueued(idle, CommonAnimation::DEFAULT_BLEND_TIME);
    return clip->length;
}

void SponsorChanceAvatarUI::Say(const std::string& motionName) {
    const std::vector<std::string> lines = SponsorChanceUtility::GetMotionSpeech(motionName);
    if (lines.empty()) return;
    // An empty line leaves the speech bubble as it is.
    if (const std::string& line = Random::Pick(lines); !line.empty()) _speechBubbleUI->SetSpeechBubbleMessage(line);
}
