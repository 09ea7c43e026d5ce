#pragma once

#include "client/ui/PopUpBase.h"

class CommonText;
class TimingTestUIBase;

// The player finds out how late his phone plays: he sets a value while a beat plays, tries it, and keeps it.
class GameTimingTestPopUp : public PopUpBase {
    COMPONENT(GameTimingTestPopUp, PopUpBase)
public:
    enum class GameType : int { DanceBattle, OneSide, MaxBeat };

    static Ref<GameTimingTestPopUp> CreatePopup() {
        return CreateFrom<GameTimingTestPopUp>("Popup/Option/GameTimingTestPopUp");
    }
    // The call is for when he keeps a value. Without a test for that mode it closes at once.
    void Open(GameType type, Action<void()> eventControlComplete);

protected:
    void ClosePop() override;

private:
    void ShowTesting(bool isTesting);
    TimingTestUIBase& Test() const { return *_timingTestUIs.at(static_cast<size_t>(_openType)); }
    void OnClickTest();
    void OnClickRetry();
    void OnClickControlComplete();
    void OnClickValuePlus();
    void OnClickValueMinus();

    Ref<CommonText> _titleText;
    std::vector<Ref<SceneObject>> _controlObjects;     // are seen while he sets the value
    Ref<SceneObject> _retryButton;                     // while he tries it
    std::vector<Ref<TimingTestUIBase>> _timingTestUIs; // by GameType

    GameType _openType{};
    Action<void()> _eventControlComplete;
};
DESCRIBED_ENUM(GameTimingTestPopUp::GameType)
