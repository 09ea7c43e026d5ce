#include "client/statusbar/StatusBarUI.h"

DESCRIBE(StatusBarUI)

void StatusBarUI::DisappearAction(bool) {}
void StatusBarUI::SetApCalculateProcess() {}
