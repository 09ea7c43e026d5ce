/*
 * Shows what the page's widgets report. Switches, choices and numbers become lines that go through
 * Say, which keeps the last eight, while the volume moves a gauge and scrolling moves a marker.
 */
#include "tests/showcase/ControlsPage.h"

#include "engine/core/Format.h"
#include "engine/core/Text.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Slider.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(ControlsPage, _log, _gauge, _place, Say, OnSwitch, OnChoice, OnNumber, OnVolume, OnScroll)

void ControlsPage::Say(const std::string& line) {
    constexpr size_t most = 8;
    _lines.push_back(line);
    if (_lines.size() > most) _lines.erase(_lines.begin());
    _log->SetText(Text::Join(_lines, "\n"));
}

void ControlsPage::OnSwitch(bool isOn) { Say(isOn ? "on" : "off"); }
void ControlsPage::OnChoice(int choice) { Say(Format("choice {0}", choice)); }
void ControlsPage::OnNumber(float number) { Say(Format("number {0}", number)); }
void ControlsPage::OnVolume(float volume) { _gauge->SetValue(volume); }

void ControlsPage::OnScroll(Vector2 position) {
    float height = Clamp01(position.y); // it may be pulled beyond its ends
    // Anchors and pivot move together: at 0 the marker's lower edge lies on the bottom, at 1 its
    // upper edge on the top, so without an offset it stays inside.
    _place->SetAnchorMin({0, height});
    _place->SetAnchorMax({1, height});
    _place->SetPivot({0.5f, height});
}
