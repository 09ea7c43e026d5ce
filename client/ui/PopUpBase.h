#pragma once

#include "client/app/scenes/IPopUp.h"
#include "client/base/CommonBehaviour.h"

// A popup that is made for one use, from its template, and destroyed when it closes:
//
//     Ref<PopMailBox> PopMailBox::CreatePopup() { return CreateFrom<PopMailBox>("Popup/MailBox/PopMailBox"); }
//     void PopMailBox::Open() {
//         OpenPop();
//         _mailList->LoadData(…);
//     }
//
// One that is an IPacketCallbackBase hears of the servers while it is open. One that lies in its scene from the
// beginning says `_staysInScene`: its object is hidden instead, and OpenPop shows it again.
class PopUpBase : public CommonBehaviour, public IPopUp {
    COMPONENT(PopUpBase, CommonBehaviour)
public:
    void ClosePopUp(bool isUnconditional) override { ClosePop(); }

protected:
    // None when there is no such template.
    template <class T> static Ref<T> CreateFrom(std::string_view path) { return Create(path).template As<T>(); }

    void OpenPop(); // above everything else; the back key reaches it from now on, and the servers
    virtual void ClosePop();
    void OnClickClose() { ClosePopUp(/*isUnconditional=*/false); } // like the back key

private:
    static Ref<PopUpBase> Create(std::string_view path);
    bool _staysInScene = false;
};
