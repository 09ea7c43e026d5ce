/*
 * Puts an emoticon together from an optional speech bubble and either a still picture or an
 * animation. Show first hides everything, then switches on the parts it needs and the whole object
 * last, once the art was found. Hide also resets the length, so it stays 0 unless an animation is
 * shown.
 */
#include "client/social/emoticons/EmoticonView.h"

#include "client/social/emoticons/EmoticonUtility.h"
#include "engine/animation/Animator.h"
#include "engine/ui/Image.h"

DESCRIBE(EmoticonView, _emoticonImage, _actionEmoticonAnimator, _speechBubbleImage, _isSpeaking)

// The state, and the clip that gives way to that of the emoticon.
static constexpr const char* ActionEmoticon = "ActionEmoticon";

bool EmoticonView::Show(int64_t costumeIndex, bool isLooping) {
    Hide();
    TableRow<EmoticonCSVData> emoticon = EmoticonUtility::GetEmoticonTableData(costumeIndex);
    // If a later step fails, the bubble may already be switched on; it stays unseen because the
    // object itself is still inactive.
    if (!emoticon || !ShowSpeechBubble(*emoticon)) return false;
    const bool isAction = emoticon->EmoticonType == EmoticonActionType::Action;
    // Whatever isn't an Action goes to ShowPicture, which fails for a type other than Normal, as
    // it gets no sprite.
    if (isAction ? !ShowAction(*emoticon, isLooping) : !ShowPicture(*emoticon)) return false;
    GetObject().SetActive(true);
    return true;
}

bool EmoticonView::ShowPicture(const EmoticonCSVData& emoticon) {
    Shared<Sprite> picture = EmoticonUtility::GetNormalEmoticonSprite(emoticon);
    _emoticonImage->SetSprite(picture);
    _emoticonImage->GetObject().SetActive(picture != nullptr);
    return picture != nullptr;
}

bool EmoticonView::ShowAction(const EmoticonCSVData& emoticon, bool isLooping) {
    Shared<AnimationClip> clip = EmoticonUtility::GetActionEmoticonAnimationClip(emoticon);
    if (!clip) return false;
    _length = clip->length;
    // The clip has to be in place before Play starts the state that uses it.
    _actionEmoticonAnimator->OverrideClip(ActionEmoticon, clip);
    _actionEmoticonAnimator->GetObject().SetActive(true);
    _actionEmoticonAnimator->SetBool("Loop", isLooping);
    Play();
    return true;
}

bool EmoticonView::ShowSpeechBubble(const EmoticonCSVData& emoticon) {
    // True means that nothing is amiss, not that a bubble is seen; false comes only when one is
    // due and its sprite is missing, and then Show fails as a whole.
    if (!_isSpeaking || !emoticon.IsSpeechBubble) return true;
    Shared<Sprite> bubble = EmoticonUtility::GetSpeechBubbleSprite(emoticon);
    _speechBubbleImage->SetSprite(bubble);
    _speechBubbleImage->GetObject().SetActive(bubble != nullptr);
    return bubble != nullptr;
}

void EmoticonView::Play(float from) {
    // For a picture the animator's object is off, so Play can be called without knowing the kind.
    if (_actionEmoticonAnimator->GetObject().IsActive()) _actionEmoticonAnimator->Play(ActionEmoticon, from);
}

void EmoticonView::Hide() {
    _length = 0;
    _emoticonImage->GetObject().SetActive(false);
    _actionEmoticonAnimator->GetObject().SetActive(false);
    _speechBubbleImage->GetObject().SetActive(false);
    GetObject().SetActive(false);
}
