/*
 * Swaps one image between two sprites, so that a button shows whether it is selected.
 */
#include "client/avatar/wardrobe/CreateAvatarCostumButtonUI.h"

#include "engine/ui/Image.h"

DESCRIBE(CreateAvatarCostumButtonUI, _selectImage, _selectSprite, _normalSprite, SetSprite)

void CreateAvatarCostumButtonUI::SetSprite(bool isSelect) {
    _selectImage->SetSprite(isSelect ? _selectSprite : _normalSprite);
}
