#pragma once

#include "client/ui/PopUpBase.h"
#include "engine/core/Vector.h"
#include "engine/task/Task.h"
#include "engine/tween/Ease.h"

class AvatarWindow;
class Button;
class ParticleSystem;
class RectTransform;

// The end of a stage that a player has danced alone, as a show: its groups slide in one after the other, numbers are
// counted up, and at last the button comes that leads on. The template InGame/StageResult has the dancer, his light and
// the button; each kind of result adds its groups.
class StageResultPopUp : public PopUpBase {
    COMPONENT(StageResultPopUp, PopUpBase)
public:
    void ClosePopUp(bool isUnconditional) override; // stays on the screen: only its button leads on

protected:
    void Wake() override;
    void Begin(bool isSuccess); // the stage goes dark first

    virtual void ShowDancer();
    virtual Task<> Reveal() { co_return; }           // what follows when the groups are there
    virtual void OnRevealed() {}                     // the button is there, too
    virtual void LeaveStage() = 0;                   // to where such stages are chosen
    virtual bool IsValidBtn() const { return true; } // otherwise something else leads on
    const Ref<Button>& OkayButton() const { return _btnOkay; }

    void OnClickOkay();

private:
    Task<> Play();
    Task<> ShowGroups();
    void Slide(const Ref<RectTransform>& part, float way, float seconds);
    void OnClickBuffList();

    Ref<SceneObject> _uiGroup;
    Ref<SceneObject> _successObject; // the light behind a dancer who has succeeded
    std::vector<Ref<ParticleSystem>> _fireWorkParticle;
    Ref<AvatarWindow> _avatar;
    std::vector<Ref<RectTransform>> _groups; // in their order
    Ref<RectTransform> _buttonGroup;         // comes from below
    Ref<Button> _btnOkay;
    Ref<SceneObject> _buffButton; // shows while buffs are at work
    float _windowAppearanceDuration = 0.45f;
    TweenEaseType _windowAppearanceEaseType = TweenEaseType::easeOutCubic;
    float _appearDecreasTime = 0.3f; // by which the next group comes earlier

    std::map<const RectTransform*, Vector2> _homes; // where the parts stay
    bool _isSuccess = false;
};
