#pragma once

#include "client/storage/local/BaseLocalData.h"

// The emoticons that can be sent during a dance; 0 is an empty place.
class IngameEmoticonData : public BaseLocalData {
public:
    RECORD(IngameEmoticonData)
    IngameEmoticonData() : BaseLocalData("IngameEmoticonData") {}
    const TypeInfo& Type() const override { return StaticType(); }
    void Claer() override { _ingameEmoticonArr = {}; }

    const std::array<int64_t, 4>& IngameEmoticonArr() const { return _ingameEmoticonArr; }
    void SetIngameEmoticonList(int index, int64_t value) { // there are only these places
        if (index >= 0 && index < std::ssize(_ingameEmoticonArr)) _ingameEmoticonArr[index] = value;
    }
    void RemoveIngameEmoticonList(int index) { SetIngameEmoticonList(index, 0); }

private:
    std::array<int64_t, 4> _ingameEmoticonArr{};
};
