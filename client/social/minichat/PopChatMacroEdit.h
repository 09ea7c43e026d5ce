/*
 * Declares the popup for editing ready-made chat lines, its rows, and the grid of owned motions. A
 * row finds the popup among its parents and asks it to open the grid. A cell of the grid reports
 * the chosen motion the same way, and the popup then has the rows draw their motions again. Rows
 * therefore hold only an index, while the texts and motions lie in the shared macro data.
 */
#pragma once

#include "client/avatar/OwnCostumeInfo.h"
#include "client/ui/PopUpBase.h"
#include "client/ui/lists/TableViewGrid.h"

class BaseItemSlotUI;
class CommonInputField;
class TextLabel;

// A line that is being changed.
class ChatMacroEditItem : public CommonBehaviour {
    COMPONENT(ChatMacroEditItem, CommonBehaviour)
public:
    void SetMacroEditUI(int macroIndex);
    // Separate from SetMacroEditUI, so that a new motion leaves the text field alone.
    void SetMotionUI();

private:
    void OnEndEditMacroText(const std::string& msg);
    void OnClickMotion();

    Ref<CommonInputField> _macroInputField;
    Ref<TextLabel> _placeHolderText;
    Ref<BaseItemSlotUI> _itemSlotUI;
    Ref<TextLabel> _motionDescriptionText;
    // The macro's own index, not the place of this row in the popup's list. SetMacroEditUI must
    // have set it before the handlers run.
    int _macroChatIndex = 0;
};

// A motion that the player owns.
class ChatMacroHaveMotionItem : public TableViewCell<Shared<OwnCostumeInfo>> {
    COMPONENT(ChatMacroHaveMotionItem, TableViewCell<Shared<OwnCostumeInfo>>)
public:
    void UpdateContent(const Shared<OwnCostumeInfo>& info) override;

private:
    void OnClickHaveMotion();

    Ref<BaseItemSlotUI> _itemSlotUI;
    Ref<TextLabel> _motionNameText;
    // Empty until the first UpdateContent; the click handler uses it unchecked.
    Shared<OwnCostumeInfo> _info;
};
class ChatMacroHaveMotionRow : public TableViewRow<Shared<OwnCostumeInfo>> {
    COMPONENT(ChatMacroHaveMotionRow, TableViewRow<Shared<OwnCostumeInfo>>)
};
class ChatMacroHaveMotionList : public TableViewGrid<Shared<OwnCostumeInfo>> {
    COMPONENT(ChatMacroHaveMotionList, TableViewGrid<Shared<OwnCostumeInfo>>)
};

// Changes the player's ready-made lines, and the motion that goes with each. Nothing counts before he confirms.
class PopChatMacroEdit : public PopUpBase {
    COMPONENT(PopChatMacroEdit, PopUpBase)
public:
    static Ref<PopChatMacroEdit> CreatePopup() { return CreateFrom<PopChatMacroEdit>("Popup/Chat/PopChatMacroEdit"); }
    // The event is called only after a confirmation, once the edits are saved and the popup is
    // closed.
    void OpenPopup(Action<void()> onMacroEditConfirmEvent);

    void OpenHaveMotionUI(int macroIndex);
    void ChangeMotion(int64_t motionIndex); // of the line whose motions are open; -1: none

private:
    void OnClickConfirm();
    void OnClickMotionClear() { ChangeMotion(-1); }

    Ref<ChatMacroEditItem> _macroEditItem; // is copied for each line
    Ref<SceneObject> _macroEditItemParent;
    Ref<SceneObject> _haveMotionGroupObject, _haveMotionEmptyObject;
    Ref<ChatMacroHaveMotionList> _haveMotionList;
    // The copies made by OpenPopup, kept so that ChangeMotion can reach them.
    std::vector<Ref<ChatMacroEditItem>> _chatMacroItemList;
    Action<void()> _onMacroEditConfirmEvent;
    // Set by OpenHaveMotionUI and meaningful only after it.
    int _currSelectMacroIndex = 0;
};
