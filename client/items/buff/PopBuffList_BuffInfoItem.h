#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/core/DateTime.h"

struct BuffInfoData;
class TextLabel;

// A buff and the time that it has left.
class PopBuffList_BuffInfoItem : public CommonBehaviour {
    COMPONENT(PopBuffList_BuffInfoItem, CommonBehaviour)
public:
    void SetData(const BuffInfoData& buff);

private:
    Ref<TextLabel> _buffNameText, _buffRemainTimeText;
};
