#pragma once

#include "client/base/CommonBehaviour.h"

class Image;

// Spare: no screen uses it yet.
// An item that does something every two seconds while it shows.
class TestProfileItem : public CommonBehaviour {
    COMPONENT(TestProfileItem, CommonBehaviour)
public:
    void SetNumber(int number) { _number = number; }

protected:
    void Wake() override;
    void OnEnabled() override;

private:
    Task<> Run();
    void Step() {}

    Ref<Image> _image;
    int _number = 0;
};
