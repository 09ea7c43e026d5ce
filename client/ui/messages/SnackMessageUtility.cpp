#include "client/ui/messages/SnackMessageUtility.h"

#include "client/ui/messages/SnackMessage.h"

void SnackMessageUtility::SetSnackMessage(std::string message, float durationTime) {
    if (SnackMessage::Instance()) SnackMessage::Instance()->SetSnackMessage(std::move(message), durationTime);
}

void SnackMessageUtility::SnackMessageClear() {
    if (SnackMessage::Instance()) SnackMessage::Instance()->Clear();
}
