#pragma once

#include "engine/device/Keyboard.h"
#include "engine/device/local/StandIn.h"
#include "engine/scene/Component.h"

class InputField;

// The line of the stand-in's keyboard, in the template "Phone/Keyboard".
class KeyboardLine : public Component {
    COMPONENT(KeyboardLine, Component)
public:
    void Open(int characterLimit, DeviceAnswer<std::string> done);

protected:
    void OnDestroyed() override;

private:
    void OnEndEdit(const std::string& text);
    void Close(DeviceResult result, const std::string& text);

    Ref<InputField> _field;
    DeviceAnswer<std::string> _done;
};

// The machine's keyboard writes into a line at the lower edge of the screen. Return is Done.
class LocalKeyboard : public Keyboard, StandIn {
public:
    using StandIn::StandIn;
    bool IsSupported() const override { return _settings.hasKeyboard; }
    void Open(int characterLimit, DeviceAnswer<std::string> done) override;
};
