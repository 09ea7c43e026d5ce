/*
 * Passes short messages on to the one SnackMessage, at once or when the player may be disturbed.
 * While that object doesn't exist, a message is dropped.
 */
#include "client/ui/messages/SnackMessageUtility.h"

#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/messages/SnackMessage.h"
#include "engine/task/TaskRunner.h"

void SnackMessageUtility::SetSnackMessage(std::string message, float durationTime) {
    if (SnackMessage::Instance()) SnackMessage::Instance()->SetSnackMessage(std::move(message), durationTime);
}

// A text whose session has ended during the wait is dropped too.
static Task<> ShowLater(std::string message) {
    if (co_await MessageBoxUtility::MayDisturb()) SnackMessageUtility::SetSnackMessage(std::move(message));
}
void SnackMessageUtility::SetSnackMessageLater(std::string message) { StartGlobalTask(ShowLater(std::move(message))); }

void SnackMessageUtility::SnackMessageClear() {
    if (SnackMessage::Instance()) SnackMessage::Instance()->Clear();
}
