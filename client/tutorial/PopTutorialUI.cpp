/*
 * Plays a tutorial as one task that goes through the phases in order. For each phase it waits
 * until the scenario lets it start, shows the dialogue, sample image, description and touch point
 * that the row asks for, waits for the player's action, and then waits until the scenario lets it
 * end. _isActionDone links the callbacks of the parts with the waiting task. When a step can't be
 * finished, the popup closes and the lobby is loaded.
 */
#include "client/tutorial/PopTutorialUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/tutorial/TutorialDescriptUI.h"
#include "client/tutorial/TutorialDialogueUI.h"
#include "client/tutorial/TutorialTouchPointUI.h"
#include "client/tutorial/TutorialUtility.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/task/TaskRunner.h"
#include "engine/ui/Image.h"

DESCRIBE(PopTutorialUI, _dialogueUI, _descriptUI, _touchPointUI, _leftSampIeImage, _rightSampleImage)

Ref<PopTutorialUI> PopTutorialUI::_instance;

Ref<PopTutorialUI> PopTutorialUI::CreatePopup() {
    // The old popup closes before _instance is overwritten, as it can't be reached through it
    // afterwards.
    if (_instance) _instance->ClosePop();
    _instance = CreateFrom<PopTutorialUI>("Popup/Tutorial/PopTutorial");
    if (_instance) {
        _instance->OpenPop();
        _instance->InitializeUI();
    }
    return _instance;
}

void PopTutorialUI::ClosePopUp(bool isUnconditional) {
    if (isUnconditional) ClosePop();
}

void PopTutorialUI::StartPlaySequence(std::shared_ptr<TutorialSenario> senario, std::vector<uint8_t> phaseList) {
    _senario = std::move(senario);
    // Two sequences at once would share _senario and _isActionDone and finish each other's steps.
    _playCor.Stop();
    _playCor = StartTask(PlaySequence(std::move(phaseList)));
}

// What was said last stays until the next step says something else.
void PopTutorialUI::InitializeUI() {
    _descriptUI->Clear();
    _touchPointUI->Clear();
    _leftSampIeImage->GetObject().SetActive(false);
    _rightSampleImage->GetObject().SetActive(false);
}

Task<> PopTutorialUI::PlaySequence(std::vector<uint8_t> phaseList) {
    for (uint8_t phase : phaseList) {
        Row row = TutorialUtility::GetTutorialTableData(_senario->Tutorial, phase);
        // A phase without a row is skipped. A step that fails ends the whole sequence.
        if (row && !co_await Play(row)) co_return ReturnToLobby();
    }
    ClosePop();
}

Task<bool> PopTutorialUI::Play(Row row) {
    InitializeUI();
    if (!co_await WaitWhile(&TutorialSenario::WaitPhaseStart, row)) co_return false;
    _senario->OnPhaseStart(row->Phase, row);
    // Reset before Show, which may finish the step at once. The other way round that would be
    // lost, and the wait below might not end.
    _isActionDone = false;
    Show(row);
    if (row->Reward) co_await ShowReward();
    co_await Wait::Until([this] { return _isActionDone || _touchPointUI->HasLostTarget(); });
    // A finished action counts even if the target vanished in the same moment, as it does when the
    // press closes its screen.
    if (!_isActionDone) co_return false;
    if (!co_await WaitWhile(&TutorialSenario::WaitPhaseEnd, row)) co_return false;
    _senario->OnPhaseEnd(row->Phase, row);
    co_return true;
}

void PopTutorialUI::Show(const Row& row) {
    if (row->UseNpc())
        _dialogueUI->SetData(row, {this, &PopTutorialUI::FinishAction});
    else
        _dialogueUI->Clear();
    if (row->UseSampleImage()) {
        Image& image = *(row->IsSampleImagePositionLeft ? _leftSampIeImage : _rightSampleImage);
        image.GetObject().SetActive(true);
        image.SetSprite(TutorialUtility::GetSprite_SampleImage(*row));
    }
    auto target = TutorialManager::GetTargetObject(row->GroupId, row->Phase);
    if (target) ShowTarget(row, *target);
    // Something must be there to call FinishAction: the dialogue, the reward or a touch point on
    // an existing target. A step with only a description or a sample image has none of these and
    // finishes right here, so just WaitPhaseEnd can keep it on the screen.
    bool canEnd = row->UseNpc() || row->Reward || (target && row->UseTouchPoint);
    if (!canEnd) FinishAction();
}

void PopTutorialUI::ShowTarget(const Row& row, const TutorialTargetObjectInfo& target) {
    if (row->UseDescriptText())
        _descriptUI->SetData(target, row->DescriptText(), row->DescriptDirType, row->UseTouchPoint);
    if (!row->UseTouchPoint) return;
    // The callback is copied, because the target belongs to Show and is gone when the player
    // presses. The step is marked as done before press runs, as press may take the target away.
    _touchPointUI->SetData(target, {this, [this, press = target.OnClickCallback] {
                                        FinishAction();
                                        press();
                                    }});
}

Task<> PopTutorialUI::ShowReward() {
    constexpr float Time = 2; // the message is gone by then, and covers no bubble
    // Shown for 2 - 0.4 = 1.6 seconds, while the step itself lasts the full two.
    SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription("msg_snack_tutorial_clear"), Time - 0.4f);
    co_await Wait::Seconds(Time);
    FinishAction();
}

Task<bool> PopTutorialUI::WaitWhile(Condition condition, Row row) {
    bool isFirst = true;
    // The condition says true as long as the step has to wait, and gets isFirst = true only in its
    // first call. If it is false at once, no frame passes and giving up isn't checked.
    while (((*_senario).*condition)(row->Phase, row, std::exchange(isFirst, false))) {
        if (_senario->IsGivenUp() || _touchPointUI->HasLostTarget()) co_return false;
        co_await Wait::EndOfFrame();
    }
    co_return true;
}

static Task<> LoadLobbyAfterMessage() {
    co_await Wait::Until(MessageBoxUtility::IsEmpty);
    if (!SceneLoader::IsSceneLoad()) SceneLoader::SceneLoad(SceneType::Main);
}

// What a step waits for won't come, or its screen has closed. Screens lock their ways out during a tutorial, so only
// this leads on.
void PopTutorialUI::ReturnToLobby() {
    // A global task, since it has to outlast this popup, which closes on the next line.
    StartGlobalTask(LoadLobbyAfterMessage());
    ClosePop();
}
