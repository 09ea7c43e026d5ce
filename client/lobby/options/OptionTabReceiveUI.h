#pragma once

#include "client/lobby/options/OptionTabUIBase.h"
#include "protocol/Enums.h"

class Toggle;

// Who may write to the player, and what the phone tells him. The former is kept by the servers, and sent when the
// options close.
class OptionTabReceiveUI : public OptionTabUIBase {
    COMPONENT(OptionTabReceiveUI, OptionTabUIBase)
public:
    using GameReceiveOptionType = SharedDefine_Option::GameReceiveOptionType;

    void SetOptionTabUI() override;
    bool IsChangeRequestOption() const;
    void Send() const;

private:
    void OnSelectChatInvite(GameReceiveOptionType type);
    void OnSelectMail(GameReceiveOptionType type);
    void OnTogglePush(bool isOn);
    void OnToggleCondition(bool isOn);

    std::vector<Ref<Toggle>> _chatInviteToggles, _mailToggles; // in the order of the type, from All on
    Ref<Toggle> _pushToggle, _conditionToggle;

    struct Choice {
        GameReceiveOptionType chatInvite, mail;
        friend bool operator==(const Choice&, const Choice&) = default;
    };
    static Choice OnServer();
    std::optional<Choice> _choice; // none before the page was seen
};
