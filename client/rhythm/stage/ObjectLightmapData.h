#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/render/Renderer.h"

struct RendererInfo {
    RECORD(RendererInfo)
    Ref<::Renderer> Renderer;
    int LightmapIndex = 0;
    Vector4 LightmapOffsetScale{1, 1, 0, 0};
};

struct LightMapTextrureInfo {
    RECORD(LightMapTextrureInfo)
    int LightmapIndex = 0;
    Shared<Texture> LightmapColor, LightmapDir;
};

// Brings the light maps of its object into the scene, in the place of those that were there.
class ObjectLightmapData : public CommonBehaviour {
    COMPONENT(ObjectLightmapData, CommonBehaviour)
protected:
    void Wake() override;

private:
    std::vector<RendererInfo> _rendererInfo;
    std::vector<LightMapTextrureInfo> _lightMapTextureInfo;
};
