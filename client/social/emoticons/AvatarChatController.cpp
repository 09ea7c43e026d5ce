#include "client/social/emoticons/AvatarChatController.h"

#include "client/social/chat/ChatUtility.h"
#include "client/social/emoticons/EmoticonView.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(AvatarChatController, _messageGroupObject, _chatMessageText)

void AvatarChatController::Show(const std::string& message) {
    const int maxLength = 26; // of one that takes more room than the bubble has
    ShowFor(ShowTime);
    _emoticon->Hide();
    _messageGroupObject->SetActive(true);
    _chatMessageText->SetText(message);
    Layouts::Refresh(*this); // the text has no width before
    _chatMessageText->SetText(ChatUtility::CutMessage(message, maxLength, _chatMessageText->PreferredHeight()));
}

void AvatarChatController::Show(int64_t costumeIndex) {
    Hide();
    _messageGroupObject->SetActive(false);
    if (_emoticon->Show(costumeIndex)) ShowFor(ShowTime);
}
