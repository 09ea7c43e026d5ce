#pragma once

#include "client/app/CommonBehaviour.h"

// The player chooses a group of servers and waits before its door. The screen closes when he is in.
class ServerSelectUI : public CommonBehaviour {
    COMPONENT(ServerSelectUI, CommonBehaviour)
public:
    static const Ref<ServerSelectUI>& Instance() { return _instance; } // of the title that is shown; otherwise none

    void Open();
    void Close();
    bool IsOpen() const { return _isOpen; }

protected:
    void Wake() override;

private:
    inline static Ref<ServerSelectUI> _instance;
    Ref<SceneObject> _uiGroup;
    bool _isOpen = false;
};
