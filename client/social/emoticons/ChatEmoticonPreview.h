/*
 * Declares the preview panel, which keeps the number of the emoticon it shows and draws its
 * favourite mark from the chat data on opening and on each favourite event.
 */
#pragma once

#include "client/base/CommonBehaviour.h"

class EmoticonView;

// The emoticon that the player is about to send.
class ChatEmoticonPreview : public CommonBehaviour {
    COMPONENT(ChatEmoticonPreview, CommonBehaviour)
public:
    void OpenUI(int64_t costumeIndex);
    void CloseUI();
    bool IsOpen() const { return GetObject().IsActive(); }

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void OnClickFavorite();
    void OnClickClose();
    void ShowFavorite();
    void Event_SetFavoriteEmoticon() { ShowFavorite(); }

    Ref<EmoticonView> _emoticon;
    Ref<SceneObject> _favoriteOn, _favoriteOff;
    // CloseUI leaves it as it was, so ask IsOpen whether anything is shown.
    int64_t _currEmoticonIndex = 0;
};
