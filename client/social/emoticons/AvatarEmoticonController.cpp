/*
 * Shows an emoticon above an avatar for its own length, or for ShowTime when it has none.
 */
#include "client/social/emoticons/AvatarEmoticonController.h"

#include "client/social/emoticons/EmoticonView.h"

DESCRIBE(AvatarEmoticonController)

void AvatarEmoticonController::Show(int64_t costumeIndex, bool isActionEmoticonLoop) {
    Hide();
    if (_emoticon->Show(costumeIndex, isActionEmoticonLoop))
        ShowFor(_emoticon->Length() > 0 ? _emoticon->Length() : ShowTime);
}
