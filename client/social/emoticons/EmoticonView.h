#pragma once

#include "client/base/CommonBehaviour.h"

class Animator;
class Image;
struct EmoticonCSVData;

// Shows an emoticon: a picture, or one that moves. The template "UI/Emoticon" has its parts:
//
//     <Include template="UI/Emoticon" name="Emoticon" scale="0.6 0.6 1"/>
//     if (!_emoticon->Show(costumeIndex)) …   // it is no emoticon, or its art isn't here; then nothing is seen
class EmoticonView : public CommonBehaviour {
    COMPONENT(EmoticonView, CommonBehaviour)
public:
    bool Show(int64_t costumeIndex, bool isLooping = false);
    void Play(float from = 0); // one that moves, from its start or a part of its length on; 1: as it looks in the end
    void Hide();
    float Length() const { return _length; } // how long it moves, in seconds; 0 for a picture

private:
    bool ShowPicture(const EmoticonCSVData& emoticon);
    bool ShowAction(const EmoticonCSVData& emoticon, bool isLooping);
    bool ShowSpeechBubble(const EmoticonCSVData& emoticon);

    Ref<Image> _emoticonImage;
    Ref<Animator> _actionEmoticonAnimator;
    Ref<Image> _speechBubbleImage; // behind it
    bool _isSpeaking = false;      // above a head: in its speech bubble, if it has one
    float _length = 0;
};
