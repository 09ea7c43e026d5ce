/*
 * Declares a dialogue that types out one table row page by page and reports back once the last
 * page is dismissed.
 */
#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/data/CSVTable.h"

class Button;
class Image;
class TextLabel;
struct TutorialCSVData;

// Somebody explains, page by page.
class TutorialDialogueUI : public CommonBehaviour {
    COMPONENT(TutorialDialogueUI, CommonBehaviour)
public:
    void SetData(const TableRow<TutorialCSVData>& row, Action<void()> onClickCallback); // after the last page
    void Clear();

private:
    void Reset();
    void ShowPage();
    void ShowNpc();
    Task<> UpdateText();
    void ShowWholePage();
    void OnClickDialouge();
    void OnClickNext();

    Ref<SceneObject> _dialogueObject;
    Ref<TextLabel> _dialogueText;
    Ref<SceneObject> _leftNameGroup, _rightNameGroup;
    Ref<TextLabel> _leftNameText, _rightNameText;
    Ref<Image> _leftAvatarImage, _rightAvatarImage;
    // One at a time: the first takes taps during the typing, the second once the page is whole.
    Ref<Button> _dialogueBtn, _nextBtn;

    TableRow<TutorialCSVData> _tableData;
    size_t _curPhase = 0; // the page
    // The full text of the page, kept so that a tap can show it at once.
    std::string _curTalk;
    // The typing in progress; stopped before a new page or a reset.
    TaskHandle _updateTextCor;
    Action<void()> _onClickCallback;
};
