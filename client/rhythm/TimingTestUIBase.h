#pragma once

#include "client/base/CommonBehaviour.h"

// A page on which the player finds out how late his phone plays a mode. GameTimingTestPopUp shows it.
class TimingTestUIBase : public CommonBehaviour {
    COMPONENT(TimingTestUIBase, CommonBehaviour)
public:
    virtual void OpenUI() {}
    virtual void CloseUI() {}
    virtual void TestUI() {}  // tries the value
    virtual void RetryUI() {} // and sets it again
    virtual void ValuePlus() {}
    virtual void ValueMinus() {}
    virtual void ControlComplete() {} // keeps it
};
