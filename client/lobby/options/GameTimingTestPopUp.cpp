/*
 * Lets the player set and try the timing of one game type. Open picks the type, the buttons then
 * act on Test(), and ShowTesting swaps the controls for the retry button while a test runs.
 */
#include "client/lobby/options/GameTimingTestPopUp.h"

#include "client/rhythm/TimingTestUIBase.h"
#include "client/ui/widgets/CommonText.h"

DESCRIBE_ENUM(GameTimingTestPopUp::GameType, DanceBattle, OneSide, MaxBeat)
DESCRIBE(GameTimingTestPopUp, _titleText, _controlObjects, _retryButton, _timingTestUIs, OnClickTest, OnClickRetry,
         OnClickControlComplete, OnClickValuePlus, OnClickValueMinus)

void GameTimingTestPopUp::Open(GameType type, Action<void()> eventControlComplete) {
    // A type without a test UI removes the pop-up before it opens: with two UIs, the value 2 is
    // turned away.
    if (static_cast<size_t>(type) >= _timingTestUIs.size()) return DestroyNow(GetObject());
    OpenPop();
    _openType = type;
    _eventControlComplete = std::move(eventControlComplete);
    Test().OpenUI();
    ShowTesting(false);
}

void GameTimingTestPopUp::ShowTesting(bool isTesting) {
    _titleText->SetLanguage(isTesting ? "pop_game_controal_testplay" : "pop_setting_contents_game_control");
    for (const auto& control : _controlObjects) control->SetActive(!isTesting);
    _retryButton->SetActive(isTesting);
}

void GameTimingTestPopUp::OnClickTest() {
    Test().TestUI();
    ShowTesting(true);
}

void GameTimingTestPopUp::OnClickRetry() {
    Test().RetryUI();
    ShowTesting(false);
}

void GameTimingTestPopUp::OnClickValuePlus() { Test().ValuePlus(); }
void GameTimingTestPopUp::OnClickValueMinus() { Test().ValueMinus(); }

void GameTimingTestPopUp::OnClickControlComplete() {
    Test().ControlComplete();
    // Called after the test UI has completed and before the pop-up closes. Closing through
    // ClosePop alone does not call it.
    _eventControlComplete();
    ClosePop();
}

void GameTimingTestPopUp::ClosePop() {
    Test().CloseUI();
    PopUpBase::ClosePop();
}
