#include "engine/device/local/LocalKeyboard.h"

#include "engine/scene/ObjectTemplate.h"
#include "engine/ui/InputField.h"

DESCRIBE(KeyboardLine, _field, OnEndEdit)

void KeyboardLine::Open(int characterLimit, DeviceAnswer<std::string> done) {
    _done = std::move(done);
    _field->SetCharacterLimit(characterLimit);
    _field->Focus();
}

void KeyboardLine::OnEndEdit(const std::string& text) {
    Close({_field->WasSubmitted() ? DeviceResult::Succeeded : DeviceResult::Cancelled}, text);
    Destroy(GetObject());
}

// Its scene is gone, and with it the keyboard.
void KeyboardLine::OnDestroyed() {
    Close({DeviceResult::Cancelled}, "");
    Component::OnDestroyed();
}

void KeyboardLine::Close(DeviceResult result, const std::string& text) {
    DeviceAnswer<std::string> done = std::exchange(_done, {});
    done(result, text);
}

void LocalKeyboard::Open(int characterLimit, DeviceAnswer<std::string> done) {
    Instantiate<KeyboardLine>(*ObjectTemplate::Load("Phone/Keyboard"))->Open(characterLimit, std::move(done));
}
