#pragma once

#include "client/app/scenes/SceneType.h"
#include "client/ui/messages/MessageInfo.h"
#include "engine/task/Task.h"

enum class MessageBoxAnswer { Confirm, Cancel, Exit, Cleared }; // cleared: it went unanswered, mostly with its scene

// Boxes that the player must answer. They come one at a time, in the order of the requests, and not before a scene is
// up: what is asked during a scene change appears in the next scene. Texts are in the player's language. The back key
// means exit where there is one button, and cancel where there are two.
//
//     MessageBoxUtility::MessageBoxConfirmCancel(text, {this, &PopFam::Leave});
//     if (co_await MessageBoxUtility::AskConfirmCancel(text) != MessageBoxAnswer::Confirm) co_return;
namespace MessageBoxUtility {

void MessageBoxConfirm(std::string msg, Action<void()> confirm = {}, Action<void()> exit = {},
                       BtnStringType btnstringType = BtnStringType::Confirm_Cancel);
void MessageBoxConfirmCancel(std::string msg, Action<void()> confirm, Action<void()> cancel = {},
                             Action<void()> exit = {}, BtnStringType btnstringType = BtnStringType::Confirm_Cancel);
// Without haste: who dances reads it in the next scene, unless his session has ended. Once is enough, however many tell
// of it.
void MessageBoxConfirmLater(std::string msg);
Task<bool> MayDisturb(); // ends when the player sees a scene and doesn't dance; false when his session has ended
// Counts down behind the text and confirms itself.
void MessageBoxConfirmTimeWait(std::string msg, Action<void()> confirm, int waitTime,
                               BtnStringType btnstringType = BtnStringType::Confirm_Cancel);
// Has no button and stays until the function gives true.
void MessageBoxWaiting(std::string msg, std::function<bool()> waitEnd);
// Either answer also leads to the scene.
void SceneChangeMessageBoxConfirm(std::string msg, SceneType sceneType, Action<void()> confirm = {},
                                  Action<void()> exit = {},
                                  BtnStringType btnstringType = BtnStringType::Confirm_Cancel);

// For a task, which goes on when this very box has gone. The box stays when the task is stopped. No box shows
// before its scene has faded in, so the task that fades in awaits none before that.
Task<MessageBoxAnswer> AskConfirm(std::string msg, BtnStringType btnstringType = BtnStringType::Confirm_Cancel);
Task<MessageBoxAnswer> AskConfirmCancel(std::string msg, BtnStringType btnstringType = BtnStringType::Confirm_Cancel);

void MessageBoxClear(); // no button counts as pressed
bool IsEmpty();         // whether no box is up or next; requests that wait for a scene don't count
int RequestCount();     // of all boxes so far

} // namespace MessageBoxUtility
