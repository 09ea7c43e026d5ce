#pragma once

#include "client/tutorial/senario/SenarioUtility.h"
#include "client/ui/PopUpBase.h"

class Button;
class Image;
class SenarioAvatarSlotUI;
class TextLabel;

// A short conversation before a stage, with two dancers in front of a picture:
//
//     Ref<PopSenarioUI> story = PopSenarioUI::CreatePopup();
//     story->OpenPop(SenarioUtility::SenarioType::LoadOfStar, /*isDefaultResource=*/false, "senario_1_1_1");
//     co_await Wait::Until([story] { return !story; });
//
// Only its own buttons close it, or the end of its scene; without its file it closes at once.
class PopSenarioUI : public PopUpBase {
    COMPONENT(PopSenarioUI, PopUpBase)
public:
    static Ref<PopSenarioUI> CreatePopup() { return CreateFrom<PopSenarioUI>("Popup/Senario/PopSenarioUI"); }
    void OpenPop(SenarioUtility::SenarioType senarioType, bool isDefaultResource, const std::string& fileName);
    void ClosePopUp(bool isUnconditional) override; // the back key doesn't

private:
    Task<> Intro();
    void BuildPhase();
    Task<> UpdateText(std::string talk);
    Task<> OpenTalkBox();
    void ShowWholeLine();
    void OnClickDialogue();
    void OnClickNext();
    void OnClickSkip() { ClosePop(); }

    Ref<Transform> _bgScaleGroup;
    Ref<Image> _bgImage;
    Ref<Transform> _dialogueObject; // the talk box
    Ref<TextLabel> _dialogueText;
    Ref<Button> _dialogueBtn, _skipBtn, _nextbtn;
    std::vector<Ref<SenarioAvatarSlotUI>> _avatarSlots;

    Senario _curSenario;
    size_t _curPhase = 0; // the line
    std::string _curTalk;
    bool _isCompleteTalkBox = false;
    TaskHandle _typing;
};
