/*
 * Turns each request for a box into a global task that waits until a box can be seen and then
 * hands a MessageInfo to the one MessageBox, which queues it. The callback forms fill in the
 * record and go through Request. The Ask forms do so too, but with callbacks that write into a
 * shared answer, for which the asking task waits. The later form waits longer, through MayDisturb,
 * until the current scene lets itself be disturbed. A request that still waits isn't in the box's
 * queue yet, so neither MessageBoxClear nor IsEmpty reaches it.
 */
#include "client/ui/messages/MessageBoxUtility.h"

#include "client/app/GameManager.h"
#include "client/app/scenes/FadeInOut.h"
#include "client/app/scenes/SceneBase.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/net/NetPacketChecker.h"
#include "client/ui/messages/MessageBox.h"
#include "engine/task/TaskRunner.h"

namespace {

bool CanShow() {
    bool isFading = FadeInOut::Instance() && FadeInOut::Instance()->IsFade();
    return MessageBox::Instance() && !isFading && !SceneLoader::IsSceneLoad() &&
           GameManager::SceneCtr().IsGeneralScene();
}

// Null means go ahead, whether the scene may be disturbed or there is none at all.
Ref<SceneBase> UndisturbedScene() {
    const Ref<SceneBase> scene = SceneBase::Current();
    return scene && scene->IsUndisturbed() ? scene : nullptr;
}

// The record is taken by value, so it lives in the task for as long as the wait lasts. CanShow
// includes that the box exists, hence no second test of the instance.
Task<> ShowWhenPossible(MessageInfo message) {
    co_await Wait::Until(CanShow);
    MessageBox::Instance()->MessageBoxPop(std::move(message));
}

// Says is asked only after the wait. If three tasks wait with the same text, the first puts up its
// box, and the others find the text there and drop theirs, as long as it is still up or queued.
Task<> ShowLater(std::string msg) {
    if (co_await MessageBoxUtility::MayDisturb() && !MessageBox::Instance()->Says(msg))
        MessageBox::Instance()->MessageBoxPop({.Type = MessageBoxType::Type_Confirm, .Msg = std::move(msg)});
}

// Goes up when a request is made, not when its box shows, so a later one that is dropped has been
// counted as well.
int requestCount = 0;

void Request(MessageInfo message) {
    ++requestCount;
    StartGlobalTask(ShowWhenPossible(std::move(message)));
}

Task<MessageBoxAnswer> Ask(MessageBoxType type, std::string msg, BtnStringType btnstringType) {
    auto answer = std::make_shared<std::optional<MessageBoxAnswer>>(); // the box may outlive this task
    // The outer lambda runs only inside this function and may refer to the local pointer. The
    // inner one copies it, so each callback keeps the answer alive by itself.
    auto gives = [&answer](MessageBoxAnswer value) {
        return Action<void()>::WithoutOwner([answer, value] { *answer = value; });
    };
    Request({.Type = type,
             .Msg = std::move(msg),
             .Confirm = gives(MessageBoxAnswer::Confirm),
             .Cancel = gives(MessageBoxAnswer::Cancel),
             .Exit = gives(MessageBoxAnswer::Exit),
             .BtnstringType = btnstringType,
             .Cleared = gives(MessageBoxAnswer::Cleared)});
    // Any of the four callbacks ends the wait. Cleared has to be among them, or a box that goes
    // unanswered would leave the task waiting forever.
    co_await Wait::Until([&answer] { return answer->has_value(); });
    co_return **answer;
}

} // namespace

void MessageBoxUtility::MessageBoxConfirm(std::string msg, Action<void()> confirm, Action<void()> exit,
                                          BtnStringType btnstringType) {
    Request({.Type = MessageBoxType::Type_Confirm,
             .Msg = std::move(msg),
             .Confirm = std::move(confirm),
             .Exit = std::move(exit),
             .BtnstringType = btnstringType});
}

// When his session is over he reads why: the rest is about nothing any more.
Task<bool> MessageBoxUtility::MayDisturb() {
    // Noted before the first wait, so that a change of session during any of the waits shows in
    // the comparison at the end.
    const int session = NetPacketChecker::Instance().Session();
    co_await Wait::Until(CanShow);
    // Each round outwaits one scene and then looks at the one that is current by then: going from
    // one undisturbed scene straight into another takes two rounds. The inner wait is for the end
    // of the scene object itself, so a scene that merely starts to allow disturbance doesn't end
    // it.
    while (const Ref<SceneBase> scene = UndisturbedScene()) {
        co_await Wait::Until([&scene] { return !scene; });
        co_await Wait::Until(CanShow);
        co_await Wait::NextFrame(); // why he is here comes first
    }
    co_return session == NetPacketChecker::Instance().Session();
}

// Counts for itself, because it doesn't go through Request.
void MessageBoxUtility::MessageBoxConfirmLater(std::string msg) {
    ++requestCount;
    StartGlobalTask(ShowLater(std::move(msg)));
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
    // The caller's action runs first and the scene change follows. An empty action is called like
    // any other. Cleared isn't set, so a box that is taken away unanswered leads nowhere.
    auto thenLeave = [sceneType](Action<void()> answer) {
        return Action<void()>::WithoutOwner([answer, sceneType] {
            answer();
            SceneLoader::SceneLoad(sceneType);
        });
    };
    MessageBoxConfirm(std::move(msg), thenLeave(std::move(confirm)), thenLeave(std::move(exit)), btnstringType);
}

Task<MessageBoxAnswer> MessageBoxUtility::AskConfirm(std::string msg, BtnStringType btnstringType) {
    return Ask(MessageBoxType::Type_Confirm, std::move(msg), btnstringType);
}

Task<MessageBoxAnswer> MessageBoxUtility::AskConfirmCancel(std::string msg, BtnStringType btnstringType) {
    return Ask(MessageBoxType::Type_ConfirmCancel, std::move(msg), btnstringType);
}

int MessageBoxUtility::RequestCount() { return requestCount; }

void MessageBoxUtility::MessageBoxClear() {
    if (MessageBox::Instance()) MessageBox::Instance()->Clear();
}

bool MessageBoxUtility::IsEmpty() { return !MessageBox::Instance() || MessageBox::Instance()->IsEmpty(); }
