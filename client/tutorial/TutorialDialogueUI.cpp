/*
 * Shows the pages of one table row as text that types itself, with the speaker's name and picture
 * on the left or right. ShowPage starts the task UpdateText, which ends in ShowWholePage; a tap on
 * the dialogue gets there sooner by stopping the task. The next button then leads to another
 * ShowPage or, after the last page, to the caller's callback. SetData has to come before any of
 * this, since the pages are read from the stored row.
 */
#include "client/tutorial/TutorialDialogueUI.h"

#include "client/data/tables/TutorialTables.h"
#include "client/tutorial/TutorialUtility.h"
#include "client/ui/motion/TweenAnimationUtility.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(TutorialDialogueUI, _dialogueObject, _dialogueText, _leftNameGroup, _leftNameText, _leftAvatarImage,
         _rightNameGroup, _rightNameText, _rightAvatarImage, _dialogueBtn, _nextBtn, OnClickDialouge, OnClickNext)

void TutorialDialogueUI::SetData(const TableRow<TutorialCSVData>& row, Action<void()> onClickCallback) {
    // Stops the typing of an earlier row and goes back to page 0 before the new row is stored.
    Reset();
    _dialogueObject->SetActive(true);
    _tableData = row;
    _onClickCallback = std::move(onClickCallback);
    ShowPage();
}

void TutorialDialogueUI::Clear() {
    Reset();
    _dialogueObject->SetActive(false);
}

void TutorialDialogueUI::Reset() {
    _updateTextCor.Stop();
    _curPhase = 0;
    _dialogueText->SetText("");
    for (const Ref<SceneObject>& group : {_leftNameGroup, _rightNameGroup}) group->SetActive(false);
    for (const Ref<Image>& avatar : {_leftAvatarImage, _rightAvatarImage}) avatar->GetObject().SetActive(false);
    _dialogueBtn->SetInteractable(false);
    _nextBtn->GetObject().SetActive(false);
}

void TutorialDialogueUI::ShowPage() {
    _nextBtn->GetObject().SetActive(false);
    ShowNpc();
    _dialogueText->SetText("");
    const std::vector<std::string>& pages = _tableData->NpcTextList;
    // A row without pages shows an empty text, and its next button leads straight to the callback.
    _curTalk = _curPhase < pages.size() ? TutorialUtility::GetDialogueText(pages[_curPhase]) : "";
    // Two tasks at once would write into the same label.
    _updateTextCor.Stop();
    _updateTextCor = StartTask(UpdateText());
}

void TutorialDialogueUI::ShowNpc() {
    bool isLeft = _tableData->IsNpcPositionLeft;
    _leftNameGroup->SetActive(isLeft);
    _rightNameGroup->SetActive(!isLeft);
    _leftAvatarImage->GetObject().SetActive(isLeft);
    _rightAvatarImage->GetObject().SetActive(!isLeft);
    (isLeft ? _leftNameText : _rightNameText)->SetText(_tableData->NpcName());
    (isLeft ? _leftAvatarImage : _rightAvatarImage)->SetSprite(TutorialUtility::GetSprite_NpcImage(*_tableData));
}

Task<> TutorialDialogueUI::UpdateText() {
    // The dialogue takes taps just while the text is being typed; ShowWholePage turns them off
    // again.
    _dialogueBtn->SetInteractable(true);
    co_await TweenAnimationUtility::TextDialougeAction(_dialogueText, _curTalk);
    ShowWholePage();
}

void TutorialDialogueUI::ShowWholePage() {
    _dialogueBtn->SetInteractable(false);
    _dialogueText->SetText(_curTalk);
    _nextBtn->GetObject().SetActive(true);
}

void TutorialDialogueUI::OnClickDialouge() {
    // Without the stop, the task would go on typing over the full text.
    _updateTextCor.Stop();
    ShowWholePage();
}

void TutorialDialogueUI::OnClickNext() {
    // Adding 1 on the left avoids size() - 1, which would wrap round for an empty list. With three
    // pages, pages 0 and 1 go on and page 2 calls back.
    if (_curPhase + 1 >= _tableData->NpcTextList.size()) {
        _nextBtn->GetObject().SetActive(false); // the step may have to wait for the servers
        return _onClickCallback();
    }
    ++_curPhase;
    ShowPage();
}
