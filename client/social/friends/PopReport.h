#pragma once

#include "client/net/IPacketCallbackBase.h"
#include "client/ui/PopUpBase.h"

class InputField;
class TextLabel;

// What is reported, and to whom the report goes.
struct ReportTarget {
    int64_t UserSeq = 0;
    UserReportGroupType GroupType = UserReportGroupType::Normal;
    std::string NickName;

    // A line of a chat. With its text the player reports just that, and can't write a reason.
    std::string ChatMessage;
    int64_t ChatRoomSeq = 0, ChatMessageSeq = 0;

    // A post on a board.
    ::BbsType BbsType{};
    int64_t BbsDocSeq = 0;
};

// Reports a player, a line of a chat or a post:
//
//     PopReport::CreatePopup()->OpenPopup({.UserSeq = user.UserSeq, .NickName = user.UserNick});
class PopReport : public PopUpBase, public IPacketCallbackBase {
    COMPONENT(PopReport, PopUpBase)
    PACKET_CALLBACK(PLAYER_MINOR::ReportUser, BOARD_MINOR::ReportBbsDocument)
public:
    static Ref<PopReport> CreatePopup() { return CreateFrom<PopReport>("Popup/Report/PopReport"); }
    void OpenPopup(ReportTarget target);
    void PacketResultCallback(PacketHeader header, int result) override;
    void PacketErrorCallback(PacketHeader header, const std::string& errorMsg) override;

private:
    void OnClickToggle(int index); // a UserReportType
    void OnClickConfirmButton();

    Ref<SceneObject> _boardDescGroup, _nicknameGroup;
    Ref<TextLabel> _titleText, _nicknameText;
    Ref<InputField> _reasonInputField;

    ReportTarget _target;
    UserReportType _reportType = UserReportType::ObsceneComment;
};
