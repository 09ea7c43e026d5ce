#pragma once

#include "engine/scene/Component.h"

class RawImage;
class Texture;

// Draws the trace of a sound: a column of pixels each frame, into a texture that goes round.
class PicturesPage : public Component {
    COMPONENT(PicturesPage, Component)
protected:
    void Start() override;
    void Update() override;

private:
    Ref<RawImage> _trace;
    Shared<Texture> _texture;
    int _column = 0;
};
