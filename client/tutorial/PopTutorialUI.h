#pragma once

#include "client/tutorial/TutorialSenario.h"
#include "client/ui/PopUpBase.h"

class Image;
class TutorialDescriptUI;
class TutorialDialogueUI;
class TutorialTouchPointUI;
struct TutorialTargetObjectInfo;

// Lies over the whole screen and leads the player through the steps of a tutorial. There is one at most.
class PopTutorialUI : public PopUpBase {
    COMPONENT(PopTutorialUI, PopUpBase)
public:
    static Ref<PopTutorialUI> CreatePopup(); // in the place of one that is open, whose step then never ends
    static const Ref<PopTutorialUI>& Instance() { return _instance; }
    void StartPlaySequence(std::shared_ptr<TutorialSenario> senario, std::vector<uint8_t> phaseList);
    void ClosePopUp(bool isUnconditional) override; // the back key doesn't close it

private:
    using Row = TutorialSenario::Row;
    void InitializeUI();
    Task<> PlaySequence(std::vector<uint8_t> phaseList);
    Task<bool> Play(Row row); // false: what it waited for won't come
    void Show(const Row& row);
    void ShowTarget(const Row& row, const TutorialTargetObjectInfo& target);
    Task<> ShowReward();
    void FinishAction() { _isActionDone = true; }
    using Condition = bool (TutorialSenario::*)(uint8_t phase, const Row& row, bool isFirst);
    Task<bool> WaitWhile(Condition condition, Row row);
    void ReturnToLobby();

    Ref<TutorialDialogueUI> _dialogueUI;
    Ref<TutorialDescriptUI> _descriptUI;
    Ref<TutorialTouchPointUI> _touchPointUI;
    Ref<Image> _leftSampIeImage, _rightSampleImage;

    std::shared_ptr<TutorialSenario> _senario;
    bool _isActionDone = false;
    TaskHandle _playCor;
    static Ref<PopTutorialUI> _instance;
};
