#pragma once

#include "client/ui/CelebrationPopUp.h"

class Animator;
class Image;
class TextLabel;

// The show when the player has risen to a new dancer grade.
class PopGradeUp : public CelebrationPopUp {
    COMPONENT(PopGradeUp, CelebrationPopUp)
public:
    struct GradeGroup {
        RECORD(GradeGroup)
        Ref<Image> Icon, Name;
        Ref<TextLabel> NameText;
        void Show(int grade) const;
    };
    static Ref<PopGradeUp> CreatePopup();
    // For the sequence of popups with which scenes greet the player: opens the show if a rise waits for it.
    static Ref<IPopUp> CheckPopOpen_DancerGradeUp();
    void OpenPop(int preGradeIndex, int curGradeIndex);

private:
    GradeGroup _preGrade, _curGrade;
    Ref<Animator> _animator;
    std::string _animationState = "Show"; // the new grade takes the place of the old one
};
