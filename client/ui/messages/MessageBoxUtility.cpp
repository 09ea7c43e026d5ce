#include "client/ui/messages/MessageBoxUtility.h"

#include "client/app/GameManager.h"
#include "client/app/scenes/FadeInOut.h"
#include "client/app/scenes/SceneControllManager.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/ui/messages/MessageBox.h"
#include "engine/task/TaskRunner.h"

namespace {

bool CanShow() {
    bool isFading = FadeInOut::Instance() && FadeInOut::Instance()->IsFade();
    return MessageBox::Instance() && !isFading && !SceneLoader::IsSceneLoad() &&
           GameManager::SceneCtr().IsGeneralScene();
}

Task<> ShowWhenPossible(MessageInfo message) {
    co_await Wait::Until(CanShow);
    MessageBox::Instance()->MessageBoxPop(std::move(message));
}

void Request(MessageInfo message) { StartGlobalTask(ShowWhenPossible(std::move(message))); }

} // namespace

void MessageBoxUtility::MessageBoxConfirm(std::string msg, Action<void()> confirm, Action<void()> exit,
                                          BtnStringType btnstringType) {
    Request({.Type = MessageBoxType::Type_Confirm,
             .Msg = std::move(msg),
             .Confirm = std::move(confirm),
             .Exit = std::move(exit),
             .BtnstringType = btnstringType});
}

void MessageBoxUtility::MessageBoxConfirmCancel(std::string msg, Action<void()> confirm, Action<void()> cancel,
                                                Action<void()> exit, BtnStringType btnstringType) {
    Request({.Type = MessageBoxType::Type_ConfirmCancel,
             .Msg = std::move(msg),
             .Confirm = std::move(confirm),
             .Cancel = std::move(cancel),
             .Exit = std::move(exit),
             .BtnstringType = btnstringType});
}

void MessageBoxUtility::MessageBoxConfirmTimeWait(std::string msg, Action<void()> confirm, int waitTime,
                                                  BtnStringType btnstringType) {
    Request({.Type = MessageBoxType::Type_Confirm_TimeWait,
             .Msg = std::move(msg),
             .Confirm = std::move(confirm),
             .BtnstringType = btnstringType,
             .WaitTime = waitTime});
}

void MessageBoxUtility::MessageBoxWaiting(std::string msg, std::function<bool()> waitEnd) {
    Request({.Type = MessageBoxType::Type_Waiting, .Msg = std::move(msg), .WaitEnd = std::move(waitEnd)});
}

void MessageBoxUtility::SceneChangeMessageBoxConfirm(std::string msg, SceneType sceneType, Action<void()> confirm,
                                                     Action<void()> exit, BtnStringType btnstringType) {
    auto thenLeave = [sceneType](Action<void()> answer) {
        return Action<void()>::WithoutOwner([answer, sceneType] {
            answer();
            SceneLoader::SceneLoad(sceneType);
        });
    };
    MessageBoxConfirm(std::move(msg), thenLeave(std::move(confirm)), thenLeave(std::move(exit)), btnstringType);
}

void MessageBoxUtility::MessageBoxClear() {
    if (MessageBox::Instance()) MessageBox::Instance()->Clear();
}

bool MessageBoxUtility::IsEmpty() { return !MessageBox::Instance() || MessageBox::Instance()->IsEmpty(); }
