/*
 * Describes the mask's setting and marks its object as changed when fields are set.
 */
#include "engine/ui/Mask.h"

#include "engine/scene/SceneObject.h"

DESCRIBE(Mask, (_showsGraphic, Key("showsGraphic")))

void Mask::OnFieldsSet() { GetObject().MarkChanged(); }
