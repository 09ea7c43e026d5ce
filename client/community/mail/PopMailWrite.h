#pragma once

#include "client/ui/PopUpBase.h"
#include "engine/core/DateTime.h"
#include "protocol/Models.h"

class Button;
class InputField;
class MailWrite_UserScrollItem;
class TextLabel;

// The player writes a mail:
//
//     PopMailWrite::CreatePopup()->Open();                                                          // to anybody
//     PopMailWrite::CreatePopup()->Open(userSeq, nickname, PopMailWrite::TargetModeType::Id);      // to this user
//     …                                                    PopMailWrite::TargetModeType::Anonymous // without his name
class PopMailWrite : public PopUpBase {
    COMPONENT(PopMailWrite, PopUpBase)
public:
    // Nobody yet, a typed nickname, the listed users, or one whom the player doesn't see and who won't see him.
    enum class TargetModeType : int { None, Empty, Nickname, Id, Anonymous };

    static Ref<PopMailWrite> CreatePopup() { return CreateFrom<PopMailWrite>("Popup/MailBox/PopMailWrite"); }
    void Open();
    void Open(const std::string& targetNickname);
    void Open(int64_t userSeq, const std::string& targetNickname, TargetModeType targetMode);
    void Open(const Messages::UserSimple& user, TargetModeType targetMode) {
        Open(user.UserSeq, user.UserNick, targetMode);
    }
    void RemoveTargetUser(int64_t userSeq);

private:
    void Prepare();
    void SetTargetMode(TargetModeType mode);
    void AddTarget(int64_t userSeq, const std::string& nickname);
    void ClearTargets();
    bool HasValidTarget() const;
    bool IsValidSend(bool useErrorMsg) const;
    void UpdateSendBtn();
    void OnTargetSelect(const std::vector<Messages::UserSimple>& users);
    void OnInputFieldEnd_Nickname(const std::string& nickname);
    void OnInputFieldValueChanged_Title(const std::string& title);
    void OnInputFieldValueChanged_Message(const std::string& msg);
    void OnClickTargetSelector();
    void OnClickSend();
    Task<> Send(std::vector<int64_t> targets);

    Ref<InputField> _targetNicknameInputField, _titleInputField, _msgInputField;
    Ref<SceneObject> _targetUserScrollObject, _addButton;
    Ref<TextLabel> _msgCountText, _msgPlaceHolder;
    Ref<Button> _sendBtn;
    Ref<MailWrite_UserScrollItem> _baseTargetUser; // hidden; the others are its copies

    std::vector<Ref<MailWrite_UserScrollItem>> _useTargetUserList;
    std::string _targetNickname, _title, _msg;
    TargetModeType _targetMode = TargetModeType::None;
    DateTime _openTime;
};
