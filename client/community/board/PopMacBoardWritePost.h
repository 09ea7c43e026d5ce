#pragma once

#include "client/net/PendingRequest.h"
#include "client/ui/PopUpBase.h"

class Dropdown;
class FamCrestUI;
class Image;
class InputField;
class Selectable;
class TextLabel;

// Writes a post, or changes one:
//
//     PopMacBoardWritePost::CreatePopup()->Open({.Board = BbsType::Secret, .DocType = DocumentType::AnonymousUser});
class PopMacBoardWritePost : public PopUpBase {
    COMPONENT(PopMacBoardWritePost, PopUpBase)
public:
    struct Post {
        BbsType Board{};
        DocumentType DocType{};
        int64_t ModifiedDocSeq = 0; // a new one without it
        int64_t TicketIndex = 0;    // of the ticket that pays for it, if any
        bool IsModify() const { return ModifiedDocSeq != 0; }
    };

    static Ref<PopMacBoardWritePost> CreatePopup(); // the one that is open, if any
    void Open(Post post);

private:
    void ShowFamGroup();
    void ShowNormalGroup();
    void ShowButtons();
    const char* DescriptionKey() const;
    bool IsValidSend(bool useErrorMsg) const;
    void OnInputFieldEnd_Message(const std::string& msg);
    void OnWritePost();
    PendingRequest SendPost() const;
    int64_t CountPostsLeft() const;
    Task<bool> IsWritten(int64_t postsLeft);
    Task<> Send();

    Ref<SceneObject> _normalPostGroup, _famPostGroup, _normalButtonGroup, _useItemButtonGroup;
    std::vector<Ref<Selectable>> _sendBtn; // with and without a ticket
    Ref<Image> _itemImg;
    Ref<Dropdown> _ageDropdown, _loccateDropdown, _interestDropdown; // the second one has the hobbies
    Ref<InputField> _normalPostInputField, _famPostInputField;
    Ref<FamCrestUI> _famCrest;
    Ref<TextLabel> _popDescText, _famNameText, _famLevelText;

    static Ref<PopMacBoardWritePost> _instance;
    Post _post;
    std::string _msg; // as it will be sent
    TaskHandle _sending;
};
