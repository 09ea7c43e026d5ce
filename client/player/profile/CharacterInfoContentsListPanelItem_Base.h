#pragma once

#include "client/base/CommonBehaviour.h"
#include "protocol/Player.h"

// A panel of the profile, about one feature. Each derives from this and lies in the popup's list; PopCharacterInfo
// shows those that have something to say about the user.
class CharacterInfoContentsListPanelItem_Base : public CommonBehaviour {
    COMPONENT(CharacterInfoContentsListPanelItem_Base, CommonBehaviour)
public:
    virtual bool CheckActiveItem(const Messages::GetTargetUserDataRes& user) { return true; }
    void SetBaseData(const Messages::GetTargetUserDataRes& user);

protected:
    virtual void SetData() {}      // shows what `_curUserInfo` says
    virtual void OnSearchMore() {} // the panel's button

    Ref<SceneObject> _searchMoreBtnObject;
    Messages::GetTargetUserDataRes _curUserInfo;

private:
    void OnClickSearchMore() { OnSearchMore(); }
};
