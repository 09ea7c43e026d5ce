#pragma once

#include "client/base/CommonBehaviour.h"
#include "protocol/Enums.h"

class CoupleDanceSynchroPerfectCountUI;

// The counters of all couples, by their colours. A couple that has none is left out.
class CoupleDanceSynchroPerfectCountUIController : public CommonBehaviour {
    COMPONENT(CoupleDanceSynchroPerfectCountUIController, CommonBehaviour)
public:
    void SetEnableUI(bool enable);                                                          // all of them
    void CreateSynchroPerfectCountUI(TeamColor teamColor, const Ref<Transform>& transform); // unless there is one
    void SetSynchroPerfectCount(TeamColor teamColor, int count);
    void ReleaseObject(TeamColor teamColor);

protected:
    void Wake() override;

private:
    Ref<CoupleDanceSynchroPerfectCountUI> _instantiateObject; // to be copied
    Ref<SceneObject> _useParent;
    std::map<TeamColor, Ref<CoupleDanceSynchroPerfectCountUI>> _useObjectList;
};
