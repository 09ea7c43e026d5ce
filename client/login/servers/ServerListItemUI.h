#pragma once

#include "client/ui/lists/TableViewCell.h"
#include "engine/core/Vector.h"
#include "protocol/Session.h"

class Image;
class Sprite;
class TextLabel;

// The icon of the avatar that the player has on a server. Without a gender: no avatar can be made there.
struct GenderImageData {
    RECORD(GenderImageData)
    ::GenderType GenderType{};
    Shared<Sprite> GenderSprite;
    ::Color Color;
};

// What is said of a server that is open so far.
struct ServerStateData {
    RECORD(ServerStateData)
    AppGroupOpenState ServerState{};
    ::Color Color;
    std::string LanguageKey;
};

// A group of servers, in a list or by itself.
class ServerListItemUI : public TableViewCell<Messages::UserServerGroupInfo> {
    COMPONENT(ServerListItemUI, TableViewCell<Messages::UserServerGroupInfo>)
public:
    void UpdateContent(const Messages::UserServerGroupInfo& itemData) override;

private:
    void ShowState();
    void ShowGender();
    void OnClickSelectServer();

    Ref<TextLabel> _serverNameText, _serverStateText;
    Ref<Image> _serverStateImage, _genderStateImage;
    Ref<SceneObject> _recommendLabel, _newLabel;
    Color _maintenanceTextColor;
    std::vector<GenderImageData> _genderData;
    std::vector<ServerStateData> serverStatesData;
    Messages::UserServerGroupInfo _serverData;
};
