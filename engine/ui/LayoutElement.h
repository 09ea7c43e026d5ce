#pragma once

#include "engine/ui/Layouts.h"

// What an object asks of the layout above it, in place of its content. Negative values ask for nothing.
class LayoutElement : public Component {
    COMPONENT(LayoutElement, Component)
public:
    bool IgnoresLayout() const { return _ignoresLayout; }
    void SetIgnoresLayout(bool ignores);
    void SetPreferredSize(Vector2 size);

    // Puts its own values in the place of those of the content.
    void Override(Axis axis, std::optional<LayoutSize>& size) const;

protected:
    void OnFieldsSet() override { GetObject().MarkChanged(); }

private:
    bool _ignoresLayout = false;
    float _minWidth = -1, _minHeight = -1, _preferredWidth = -1, _preferredHeight = -1;
    float _flexibleWidth = -1, _flexibleHeight = -1;
};
