/*
 * Fills one entry of the server list: name, labels, state and the icon of the avatar's gender.
 * UpdateContent stores the data first, because ShowState, ShowGender and the later click read it
 * from _serverData. A click hands the group to ServerSelectUI, which decides whether the player
 * may enter.
 */
#include "client/login/servers/ServerListItemUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/login/servers/ServerSelectUI.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(GenderImageData, GenderType, GenderSprite, Color)
DESCRIBE(ServerStateData, ServerState, Color, LanguageKey)
DESCRIBE(ServerListItemUI, _serverNameText, _serverStateText, _serverStateImage, _genderStateImage, _recommendLabel,
         _newLabel, _maintenanceTextColor, _genderData, serverStatesData, OnClickSelectServer)

using Label = Messages::ServerGroupInfo::Label;

void ServerListItemUI::UpdateContent(const Messages::UserServerGroupInfo& itemData) {
    _serverData = itemData;
    const Messages::ServerGroupInfo& server = itemData.ServerGroupInfo;
    _serverNameText->SetText(LanguageUtility::GetDescriptionFormat("server_name", server.FriendlyName));
    _recommendLabel->SetActive(HasFlag(server.LabelFlags, Label::Recommend));
    // The two labels never show together: a group flagged both New and Recommend shows as
    // recommended.
    _newLabel->SetActive(HasFlag(server.LabelFlags, Label::New) && !HasFlag(server.LabelFlags, Label::Recommend));
    ShowState();
    ShowGender();
}

void ServerListItemUI::ShowState() {
    const Messages::ServerGroupInfo& server = _serverData.ServerGroupInfo;
    const AppGroupOpenState state = server.State;
    ServerStateData shown;
    // Maintenance goes before the state. A group in maintenance whose state would have its own row
    // in the table still gets the maintenance text and colour, as does one at Step0.
    if (server.IsMaintenance || state == AppGroupOpenState::Step0)
        shown = {AppGroupOpenState::Step0, _maintenanceTextColor, "server_status_4"};
    else if (auto found = std::ranges::find(serverStatesData, state, &ServerStateData::ServerState);
             found != serverStatesData.end())
        shown = *found;
    // A state without a row in serverStatesData gets here with the default colour and an empty
    // key.
    _serverStateText->SetText(LanguageUtility::GetDescription(shown.LanguageKey));
    _serverStateText->SetColor(shown.Color);
    _serverStateImage->SetColor(shown.Color);
}

void ServerListItemUI::ShowGender() {
    const GenderType gender = _serverData.AvatarGender;
    auto found = std::ranges::find(_genderData, gender, &GenderImageData::GenderType);
    // Without an avatar the icon depends on whether one can be made. If it can, the icon is
    // hidden; if not, the table's row for None is shown, provided there is one. With an avatar,
    // the row of its gender is shown.
    bool canMakeAvatar = gender == GenderType::None && _serverData.ServerGroupInfo.IsEnableNewAvatar;
    bool isShown = !canMakeAvatar && found != _genderData.end();
    _genderStateImage->GetObject().SetActive(isShown);
    // Past this point found is a real row. Without the return, the lines below could read the end
    // of the table.
    if (!isShown) return;
    _genderStateImage->SetSprite(found->GenderSprite);
    _genderStateImage->SetColor(found->Color);
}

void ServerListItemUI::OnClickSelectServer() { ServerSelectUI::Instance()->SelectServer(_serverData.ServerGroupInfo); }
