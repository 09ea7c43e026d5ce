#pragma once

#include "client/items/boxes/PopEventBox.h"

// Looks into a box before it is opened. A random one also tells its odds.
class PopEventBoxInfo : public PopEventBox {
    COMPONENT(PopEventBoxInfo, PopEventBox)
public:
    static Ref<PopEventBoxInfo> CreatePopup() { return CreateFrom<PopEventBoxInfo>("Popup/EventBox/PopEventBoxInfo"); }
    void Open(int64_t eventBoxIndex, ObtainType eventBoxObtainType); // a box that isn't known opens nothing

private:
    void OnClickProbInfo();

    Ref<SceneObject> _probInfoBtnObject;
    TableRow<ItemEventBoxCSVData> _curEventBoxTableData;
};
