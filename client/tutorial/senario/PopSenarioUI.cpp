/*
 * Plays a story line by line. OpenPop loads it, Intro unfolds the background, and BuildPhase sets
 * up the line at _curPhase. UpdateText then waits for the avatar slots, shows the names and types
 * the text. ShowWholeLine ends the line, after the typing or on a tap, and OnClickNext moves on or
 * closes.
 */
#include "client/tutorial/senario/PopSenarioUI.h"

#include "client/tutorial/TutorialUtility.h"
#include "client/tutorial/senario/SenarioAvatarSlotUI.h"
#include "client/ui/motion/TweenAnimationUtility.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PopSenarioUI, _bgScaleGroup, _bgImage, _dialogueObject, _dialogueText, _dialogueBtn, _skipBtn, _nextbtn,
         _avatarSlots, OnClickDialogue, OnClickNext, OnClickSkip)

void PopSenarioUI::OpenPop(SenarioUtility::SenarioType senarioType, bool isDefaultResource,
                           const std::string& fileName) {
    PopUpBase::OpenPop();
    std::optional<Senario> senario = SenarioUtility::GetSenarioData(senarioType, isDefaultResource, fileName);
    // BuildPhase reads dialouge[_curPhase] without a check, so a story without lines must end
    // here.
    if (!senario || senario->dialouge.empty()) return ClosePop();
    _curSenario = std::move(*senario);
    _bgImage->SetSprite(_curSenario.SenarioBgSprite);
    StartTask(Intro());
}

void PopSenarioUI::ClosePopUp(bool isUnconditional) {
    if (isUnconditional) ClosePop();
}

Task<> PopSenarioUI::Intro() {
    _bgScaleGroup->SetLocalScale({1, 0, 1});
    co_await Wait::Seconds(0.25f);
    Tween::Scale(*_bgScaleGroup, TweenAxis::Y, {0, 1}, 0.35f, {.ease = TweenEaseType::easeInSine});
    // Counts from the start of the tween: 0.35 seconds of unfolding and 0.3 of rest, so the first
    // line begins 0.9 seconds after opening.
    co_await Wait::Seconds(0.65f);
    BuildPhase();
}

void PopSenarioUI::BuildPhase() {
    const SenarioDialogue& line = _curSenario.dialouge[_curPhase];
    _nextbtn->GetObject().SetActive(false);
    _skipBtn->GetObject().SetActive(false);
    for (const Ref<SenarioAvatarSlotUI>& slot : _avatarSlots) slot->Process(line);
    _dialogueText->SetText("");
    // A line without a key still runs through UpdateText with an empty text, which brings the
    // buttons to go on.
    _curTalk = line.dialogue.empty() ? "" : TutorialUtility::GetDialogueText(line.dialogue);
    _typing.Stop();
    _typing = StartTask(UpdateText(_curTalk));
}

// The text is taken by value because the task outlives the call that starts it.
Task<> PopSenarioUI::UpdateText(std::string talk) {
    co_await Wait::Until(
        [this] { return std::ranges::all_of(_avatarSlots, [](const auto& slot) { return slot->IsComplete(); }); });
    if (!_isCompleteTalkBox) co_await OpenTalkBox();
    co_await Wait::Seconds(0.3f);
    for (const Ref<SenarioAvatarSlotUI>& slot : _avatarSlots) slot->ShowName();
    co_await Wait::Seconds(0.3f);
    // From here a tap may cut the typing short: the talk box and the names are already there, and
    // only the text is left to complete.
    _dialogueBtn->SetInteractable(true);
    co_await TweenAnimationUtility::TextDialougeAction(_dialogueText, std::move(talk));
    ShowWholeLine();
}

Task<> PopSenarioUI::OpenTalkBox() {
    constexpr float Seconds = 0.35f;
    _dialogueObject->GetObject().SetActive(true);
    Tween::Scale(*_dialogueObject, TweenAxis::X, {0, 1}, Seconds, {.ease = TweenEaseType::easeInSine});
    co_await Wait::Seconds(Seconds);
    _isCompleteTalkBox = true;
}

void PopSenarioUI::ShowWholeLine() {
    _dialogueBtn->SetInteractable(false);
    _dialogueText->SetText(_curTalk);
    _nextbtn->GetObject().SetActive(true);
    _skipBtn->GetObject().SetActive(true);
}

void PopSenarioUI::OnClickDialogue() {
    _typing.Stop();
    ShowWholeLine();
}

void PopSenarioUI::OnClickNext() {
    // With three lines, the click on the last one raises _curPhase from 2 to 3 and closes.
    if (++_curPhase >= _curSenario.dialouge.size()) return ClosePop();
    BuildPhase();
}
