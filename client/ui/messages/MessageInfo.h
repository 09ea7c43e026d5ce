#pragma once

#include "engine/core/Action.h"
#include "engine/core/Describe.h"

enum class MessageBoxType : int { Type_None, Type_Confirm, Type_ConfirmCancel, Type_Waiting, Type_Confirm_TimeWait };
DESCRIBED_ENUM(MessageBoxType)

// What stands on the confirm button. Yes_No leaves the text that it had.
enum class BtnStringType : int { Confirm_Cancel, Yes_No, Change_Cancel };
DESCRIBED_ENUM(BtnStringType)

// A request for a message box.
struct MessageInfo {
    MessageBoxType Type = MessageBoxType::Type_None;
    std::string Msg; // in the player's language
    Action<void()> Confirm, Cancel, Exit;
    std::function<bool()> WaitEnd; // Type_Waiting closes when it gives true
    BtnStringType BtnstringType = BtnStringType::Confirm_Cancel;
    int WaitTime = 0;       // seconds until Type_Confirm_TimeWait confirms itself
    Action<void()> Cleared; // it has gone unanswered
};
