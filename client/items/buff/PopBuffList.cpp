#include "client/items/buff/PopBuffList.h"

#include "client/items/buff/BuffNetData.h"
#include "client/items/buff/PopBuffList_BuffInfoItem.h"
#include "client/net/NetDataManager.h"

DESCRIBE(PopBuffList, _buffInfoItemOrigin)

Ref<PopBuffList> PopBuffList::CreatePop() { return CreateFrom<PopBuffList>("Popup/BuffList/PopBuffList"); }

void PopBuffList::OpenPop() {
    PopUpBase::OpenPop();
    std::vector<BuffInfoData> active = NetDataManager::BuffNetData().ActiveBuffInfoList();
    if (active.empty()) return ClosePop();
    SceneObject& origin = _buffInfoItemOrigin->GetObject();
    origin.SetActive(false);
    for (const BuffInfoData& buff : active) {
        Ref<PopBuffList_BuffInfoItem> row = Instantiate(_buffInfoItemOrigin, origin.Parent());
        row->GetObject().SetActive(true);
        row->SetData(buff);
    }
}
