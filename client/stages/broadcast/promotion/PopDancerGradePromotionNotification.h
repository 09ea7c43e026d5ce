#pragma once

#include "client/ui/PopUpBase.h"
#include "engine/task/Task.h"

class Button;
class Image;
class SkeletonGraphic;
class TextLabel;

// A letter flies in: a promotion is open, and this is the grade to which it leads.
class PopDancerGradePromotionNotification : public PopUpBase {
    COMPONENT(PopDancerGradePromotionNotification, PopUpBase)
public:
    static Ref<PopDancerGradePromotionNotification> CreatePopup();
    // For the sequence of popups with which scenes greet the player: opens it unless he has been told.
    static Ref<IPopUp> CheckPopOpen_PromotionNotification();
    void Open(int gradeIndex);
    void ClosePopUp(bool isUnconditional) override; // the letter is read first

private:
    Task<> OpenUI();

    Ref<SkeletonGraphic> _mailSpine;
    std::string _spineAniName;
    Ref<Image> _gradeImage;
    Ref<Image> _messageBoxImage; // unfolds
    Ref<TextLabel> _text;
    Ref<Button> _closeButton;
    float _spineWaitTime = 1;        // for which the letter flies …
    float _spineEndX = -250;         // … to this place
    float _gradeImageDelay = 1.667f; // until the badge comes out of it
    float _textBoxImageTweenTime = 0.5f;
    int _gradeIndex = 0;
    bool _isDone = false;
};
