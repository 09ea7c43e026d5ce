#pragma once

#include "engine/scene/Component.h"

// Shows what is below its object only where the object's own graphic covers it. A rectangle is cheaper with RectMask.
class Mask : public Component {
    COMPONENT(Mask, Component)
public:
    bool ShowsGraphic() const { return _showsGraphic; }

protected:
    void OnFieldsSet() override;

private:
    bool _showsGraphic = true;
};
