/*
 * Runs the result show from a dark screen to the button that leads on. Begin places the parts
 * outside their homes and fades out; the end of that fade starts Play, which fades in, slides the
 * groups in, waits for the Reveal of the derived class and only then brings the button. Slide is
 * shared by all moving parts and remembers where each belongs.
 */
#include "client/stages/StageResultPopUp.h"

#include "client/app/scenes/FadeInOut.h"
#include "client/app/sound/SoundManager.h"
#include "client/avatar/AvatarController.h"
#include "client/avatar/AvatarWindow.h"
#include "client/items/buff/BuffNetData.h"
#include "client/items/buff/PopBuffList.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/ui/TouchParticle.h"
#include "engine/animation/ParticleSystem.h"
#include "engine/scene/RectTransform.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Button.h"

DESCRIBE(StageResultPopUp, _uiGroup, _successObject, _fireWorkParticle, _avatar, _groups, _buttonGroup, _btnOkay,
         _buffButton, _windowAppearanceDuration, _windowAppearanceEaseType, _appearDecreasTime, OnClickOkay,
         OnClickBuffList)

void StageResultPopUp::Wake() {
    PopUpBase::Wake();
    _uiGroup->SetActive(false);
}

void StageResultPopUp::ClosePopUp(bool isUnconditional) {
    // Unless forced, closing is refused while the derived class says that its button doesn't lead
    // on.
    if (isUnconditional || IsValidBtn()) RemovePopUpIInterface();
}

void StageResultPopUp::Begin(bool isSuccess) {
    _isSuccess = isSuccess;
    OpenPop();
    _btnOkay->SetInteractable(false);
    _successObject->SetActive(isSuccess);
    _buffButton->SetActive(NetDataManager::BuffNetData().IsActiveBuff());
    // Zero seconds put the parts at their starting places. These are also the first calls of
    // Slide, so they record the homes before anything has moved.
    for (const Ref<RectTransform>& group : _groups) Slide(group, 1, 0);
    Slide(_buttonGroup, 1, 0);
    FadeInOut::Instance()->FadeOut({this, [this] { StartTask(Play()); }});
}

Task<> StageResultPopUp::Play() {
    _uiGroup->SetActive(true);
    ShowDancer();
    FadeInOut::Instance()->FadeIn();
    co_await Wait::Seconds(FadeInOut::Instance()->FadeDurationTime());
    TouchParticle::Instance()->IsVisibleEffect(true);
    SoundManager::Instance().Play(_isSuccess ? FXSound::Ingame_Result_Succ : FXSound::Ingame_Result_Fail);
    co_await ShowGroups();
    if (_isSuccess)
        for (const Ref<ParticleSystem>& fireWork : _fireWorkParticle) fireWork->Play();
    // By default ShowGroups returns 0.15 s after the last group has started, so Reveal begins
    // while that group is still sliding.
    co_await Reveal();
    // IsValidBtn is asked after Reveal, so its answer may depend on what happened there.
    _btnOkay->SetInteractable(IsValidBtn());
    Slide(_buttonGroup, 0, _windowAppearanceDuration);
    co_await Wait::Seconds(_windowAppearanceDuration);
    OnRevealed();
}

Task<> StageResultPopUp::ShowGroups() {
    for (const Ref<RectTransform>& group : _groups) {
        Slide(group, 0, _windowAppearanceDuration);
        // With the defaults the next group starts after 0.45 - 0.3 = 0.15 s, while the one before
        // is still moving.
        co_await Wait::Seconds(_windowAppearanceDuration - _appearDecreasTime);
    }
}

void StageResultPopUp::ShowDancer() {
    _avatar->Show(NetDataManager::PlayerData().EquipAvatar);
    if (Ref<AvatarController> avatar = _avatar->Avatar()) avatar->SetResultMotion(_isSuccess);
}

// All groups come from the side, but for the button.
void StageResultPopUp::Slide(const Ref<RectTransform>& part, float way, float seconds) {
    constexpr Vector2 Side{1400, 0}, Below{0, -320};
    // try_emplace keeps the first position, so later calls don't take a shifted place for the
    // home. A group at home at x = 100 goes to 1500 with way 1 and back to 100 with way 0.
    const Vector2 home = _homes.try_emplace(&*part, part->AnchoredPosition()).first->second;
    Tween::AnchoredMove(*part, home + (part == _buttonGroup ? Below : Side) * way, seconds,
                        {.ease = _windowAppearanceEaseType});
}

void StageResultPopUp::OnClickOkay() {
    RemovePopUpIInterface();
    LeaveStage();
}

void StageResultPopUp::OnClickBuffList() {
    if (IsValidBtn() && NetDataManager::BuffNetData().IsActiveBuff()) PopBuffList::CreatePop()->OpenPop();
}
