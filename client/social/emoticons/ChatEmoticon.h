#pragma once

#include "client/app/scenes/IPopUp.h"
#include "client/social/emoticons/ChatEmoticonItem.h"

class ChatEmoticonPreview;
class Selectable;
class TextLabel;
class Toggle;

// The emoticons that the player owns: one to be sent, favourites to be marked, and four places to be filled for dances.
class ChatEmoticon : public CommonBehaviour, public IPopUp {
    COMPONENT(ChatEmoticon, CommonBehaviour)
public:
    // From the large chat, whose button sends what is chosen; otherwise a touch sends it into the room of the dance.
    void OpenUI(bool isInGameMiniPop);
    void CloseUI();
    void ClosePopUp(bool isUnconditional) override { CloseUI(); }
    bool IsOpen() const;
    int64_t CurrentEmoticonIndex() const; // the one whose preview is open; 0: none

    // For its parts.
    void ClickEmoticon(const EmoticonEntry& entry);
    void ChangeIngameEmoticon(int place);
    void IgnoreIngameEmoticon(const EmoticonEntry& entry); // empties that place, or those that hold the emoticon
    void ClearSelection();

protected:
    void OnDisabled() override;

private:
    void OnClickFavoriteEmoticonTap() { ShowTap(ChatEmoticonTapType::Favorite); }
    void OnClickHaveEmoticonTap() { ShowTap(ChatEmoticonTapType::Have); }
    void OnClickInGameEmoticonSetting() { ShowTap(ChatEmoticonTapType::InGameEmotionList); }
    void OnClickIngameEmoticonConfirm();
    void OnClickIngameEmoticonSelectCancel();
    void OnClickClose() { CloseUI(); }

    void ShowTap(ChatEmoticonTapType tap);
    void SetEmoticonList();
    void Select(const EmoticonEntry& entry);
    void SendToDance(int64_t costumeIndex);
    void Event_SetFavoriteEmoticon();

    Ref<SceneObject> _uiGroup;
    Ref<ChatEmoticonPreview> _emoticonPreview;
    Ref<Toggle> _favoriteTap, _haveTap;
    std::vector<Ref<SceneObject>> _detailGroups; // what else belongs to each page
    Ref<ChatEmoticonList> _emoticonList;
    Ref<SceneObject> _emptyObject;
    Ref<TextLabel> _emptyEmoticonText;
    Ref<Selectable> _confirmButton;

    ChatEmoticonTapType _currEmoticonTapType = ChatEmoticonTapType::Have;
    int _selectIngameEmoticonIndex = 0; // the place that is being filled
    EmoticonEntry _currEmoticonItem;
    bool _isInGameMiniPop = false;
};
