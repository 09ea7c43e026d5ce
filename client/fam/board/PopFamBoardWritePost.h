#pragma once

#include "client/ui/PopUpBase.h"

class InputField;
class Selectable;
class TextLabel;

// Writes a post for the fam, or changes one.
class PopFamBoardWritePost : public PopUpBase {
    COMPONENT(PopFamBoardWritePost, PopUpBase)
public:
    static Ref<PopFamBoardWritePost> CreatePopup(); // the one that is open, if any

    void Open(int64_t docSeq = 0, const std::string& content = ""); // without a number a new one

private:
    bool IsValidSend(bool useErrorMsg) const;
    void OnInputFieldEnd_Message(const std::string& msg);
    void OnWritePost();
    Task<> Send();

    static Ref<PopFamBoardWritePost> _instance;
    Ref<Selectable> _sendBtn;
    Ref<InputField> _postInputField;
    Ref<TextLabel> _popDecText;
    int64_t _docSeq = 0;
    std::string _msg; // as it will be sent
    TaskHandle _sending;
};
