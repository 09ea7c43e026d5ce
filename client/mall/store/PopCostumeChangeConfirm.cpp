/*
 * Asks a question whose answer reaches the caller by callback through Open, or as a result through
 * Ask. Ask is built on Open: its callbacks store the answer, and it resumes once the popup is
 * gone.
 */
#include "client/mall/store/PopCostumeChangeConfirm.h"

#include "client/ui/widgets/CommonText.h"

DESCRIBE(PopCostumeChangeConfirm, _messageText, OnClickConfirm, OnClickCancel, OnClickExit)

void PopCostumeChangeConfirm::Open(bool isShoppingMall, Action<void()> onConfirm, Action<void()> onCancel) {
    OpenPop();
    _messageText->SetLanguage(isShoppingMall ? "notice_pop_costume_change" : "notice_pop_couplestore_change");
    _onConfirmCallback = std::move(onConfirm);
    _onCancelCallback = std::move(onCancel);
}

Task<MessageBoxAnswer> PopCostumeChangeConfirm::Ask(bool isShoppingMall) {
    // Exit is the answer unless a button overwrites it. The value is shared with the callbacks, so
    // it lives as long as either side needs it.
    auto answer = std::make_shared<MessageBoxAnswer>(MessageBoxAnswer::Exit);
    auto say = [answer](MessageBoxAnswer said) {
        return Action<void()>::WithoutOwner([answer, said] { *answer = said; });
    };
    Ref<PopCostumeChangeConfirm> popup = CreatePopup();
    if (!popup) co_return MessageBoxAnswer::Cleared;
    popup->Open(isShoppingMall, say(MessageBoxAnswer::Confirm), say(MessageBoxAnswer::Cancel));
    co_await Wait::Until([popup] { return !popup; });
    co_return *answer;
}

void PopCostumeChangeConfirm::Answer(Action<void()> callback) {
    // The callback was moved out of the popup into this parameter, so it doesn't depend on the
    // popup's members once closing has begun.
    ClosePop();
    callback();
}

void PopCostumeChangeConfirm::ClosePopUp(bool isUnconditional) {
    // An unconditional close runs neither callback, so Ask then returns Exit.
    if (isUnconditional) ClosePop();
}
