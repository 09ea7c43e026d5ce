#pragma once

#include "client/base/CommonBehaviour.h"

class ServerListItemUI;
class ServerListScrollController;
class TextLabel;
namespace Messages {
struct ServerGroupInfo;
}

// The player chooses a group of servers and waits before its door. The screen closes when he is in.
class ServerSelectUI : public CommonBehaviour {
    COMPONENT(ServerSelectUI, CommonBehaviour)
public:
    static const Ref<ServerSelectUI>& Instance() { return _instance; } // of the title that is shown; otherwise none

    void Open();
    void Close();
    bool IsOpen() const { return _uiGroup->IsActiveSelf(); }
    void SelectServer(const Messages::ServerGroupInfo& server); // says why when he can't go there

protected:
    void Wake() override;

private:
    void SetUI();
    Task<> EnterServer(Messages::ServerGroupInfo server);

    inline static Ref<ServerSelectUI> _instance;
    Ref<SceneObject> _uiGroup;
    Ref<TextLabel> _lastEnterServerTitleText;
    Ref<ServerListItemUI> _lastConnectedServer; // or the recommended one, for who comes for the first time
    Ref<SceneObject> _haveAvatarServerGroup, _newPlayerGroup;
    Ref<ServerListScrollController> _haveAvatarServerListScrollController, _serverListScrollController;
    TaskHandle _entering;
};
