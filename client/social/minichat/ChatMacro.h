#pragma once

#include "client/app/scenes/IPopUp.h"
#include "client/ui/lists/TableViewGrid.h"

class BaseItemSlotUI;
class TextLabel;

// One of the player's ready-made lines, by its number.
class ChatMacroItem : public TableViewCell<int> {
    COMPONENT(ChatMacroItem, TableViewCell<int>)
public:
    void UpdateContent(int macroIndex) override;
    void RefreshContent() override { UpdateContent(_macroIndex); }

private:
    void OnClickMacro();

    Ref<TextLabel> _macroMessageText;
    Ref<BaseItemSlotUI> _motionSlot; // empty without a motion
    int _macroIndex = 0;
};

class ChatMacroRow : public TableViewRow<int> {
    COMPONENT(ChatMacroRow, TableViewRow<int>)
};
class ChatMacroList : public TableViewGrid<int> {
    COMPONENT(ChatMacroList, TableViewGrid<int>)
};

// The ready-made lines, to be sent with one touch.
class ChatMacro : public CommonBehaviour, public IPopUp {
    COMPONENT(ChatMacro, CommonBehaviour)
public:
    void OpenUI(int64_t currChatRoomSeq);
    void CloseUI();
    void ClosePopUp(bool isUnconditional) override { CloseUI(); }
    void Send(int macroIndex); // and closes

protected:
    void OnDisabled() override;

private:
    void InitializeUI();
    void OnClickMacroEdit();
    void OnClickClose() { CloseUI(); }

    Ref<SceneObject> _uiGroup;
    Ref<ChatMacroList> _macroList;
    int64_t _currChatRoomSeq = 0;
};
