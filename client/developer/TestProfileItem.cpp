/*
 * Starts a task on enabling that waits two seconds before each Step, so the first one is delayed,
 * too.
 */
#include "client/developer/TestProfileItem.h"

#include "engine/ui/Image.h"

DESCRIBE(TestProfileItem, _image, _number, SetNumber)

void TestProfileItem::Wake() {
    CommonBehaviour::Wake();
    _image = GetComponent<Image>();
}

void TestProfileItem::OnEnabled() {
    CommonBehaviour::OnEnabled();
    StartTask(Run());
}

Task<> TestProfileItem::Run() {
    for (;;) {
        co_await Wait::Seconds(2);
        Step();
    }
}
