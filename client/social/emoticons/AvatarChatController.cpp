#include "client/social/emoticons/AvatarChatController.h"

#include "client/social/emoticons/EmoticonView.h"
#include "engine/core/Text.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(AvatarChatController, _messageGroupObject, _chatMessageText)

// One that takes more room than the bubble has is cut.
static std::string Cut(const std::string& message, float height) {
    const int maxLength = 26;
    const float maxHeight = 108;
    if (height <= maxHeight || Text::Length(message) <= maxLength) return message;
    return Text::Substring(message, 0, maxLength) + "...";
}

void AvatarChatController::Show(const std::string& message) {
    ShowFor(ShowTime);
    _emoticon->Hide();
    _messageGroupObject->SetActive(true);
    _chatMessageText->SetText(message);
    _chatMessageText->SetText(Cut(message, _chatMessageText->PreferredHeight()));
}

void AvatarChatController::Show(int64_t costumeIndex) {
    Hide();
    _messageGroupObject->SetActive(false);
    if (_emoticon->Show(costumeIndex)) ShowFor(ShowTime);
}
