#pragma once

#include "client/rhythm/notes/BaseNoteController.h"

class Graphic;
class Image;
class ParticleSystem;
class Sprite;

// A button of the pad on which a dance is played. It acts when the finger goes down, not when it comes up.
class KeyInputController : public CommonBehaviour {
    COMPONENT(KeyInputController, CommonBehaviour)
public:
    void SetValidState(bool valid); // whether it takes touches; it looks the same

protected:
    void Wake() override;
    void PlayEffects();

    Ref<BaseNoteController> _noteController; // by default the one above

private:
    Ref<Graphic> _inputRaycastTarget;
    Ref<SceneObject> _keyFxObj; // has the effects of a press; may be none
    std::vector<Ref<ParticleSystem>> _keyFxArray;
};

class ArrowKeyInputController : public KeyInputController {
    COMPONENT(ArrowKeyInputController, KeyInputController)
private:
    void OnClickArrowKey();
    void OnArrowKeyUp();

    NoteKey _noteKey{};
    Ref<Image> _keyImage;
    Shared<Sprite> _baseKeyImage, _touchKeyImage; // released and pressed
};

class JudgeMentInputController : public KeyInputController {
    COMPONENT(JudgeMentInputController, KeyInputController)
private:
    void OnClickJudgeMent();
};
