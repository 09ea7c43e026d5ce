#pragma once

#include "client/ui/PopUpBase.h"
#include "client/ui/messages/MessageBoxUtility.h"

class CommonText;

// Asks who leaves the costume mall or the couple store whether he keeps what he has tried on. The back key is no
// answer; the cross only closes the question.
//
//     if (co_await PopCostumeChangeConfirm::Ask(/*isShoppingMall=*/true) == MessageBoxAnswer::Confirm) …
class PopCostumeChangeConfirm : public PopUpBase {
    COMPONENT(PopCostumeChangeConfirm, PopUpBase)
public:
    static Ref<PopCostumeChangeConfirm> CreatePopup() {
        return CreateFrom<PopCostumeChangeConfirm>("Popup/Store/PopCostumeChangeConfirm");
    }
    void Open(bool isShoppingMall, Action<void()> onConfirm, Action<void()> onCancel);
    static Task<MessageBoxAnswer> Ask(bool isShoppingMall); // Exit: he stays
    void ClosePopUp(bool isUnconditional) override;

private:
    void Answer(Action<void()> callback);
    void OnClickConfirm() { Answer(std::move(_onConfirmCallback)); }
    void OnClickCancel() { Answer(std::move(_onCancelCallback)); }
    void OnClickExit() { Answer({}); }

    Ref<CommonText> _messageText;
    Action<void()> _onConfirmCallback, _onCancelCallback;
};
