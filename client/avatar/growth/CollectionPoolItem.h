#pragma once

#include "client/avatar/growth/CollectionUtility.h"
#include "client/base/CommonBehaviour.h"

class BaseItemSlotUI_Mini;

// A material of a collection. A touch tells where to find it.
class CollectionPoolItem : public CommonBehaviour {
    COMPONENT(CollectionPoolItem, CommonBehaviour)
public:
    void SetData(const CollectionUtility::MaterialData& material, bool isGathered);

private:
    void OnClickSnackMsg(const ObtainTableUtility::ItemRow&);

    Ref<BaseItemSlotUI_Mini> _baseItem;
    std::string _snackMsg;
};
