/*
 * Declares the icon that stands for one star episode on the map. SetIcon hands it the main screen,
 * the map and the episode's key together; a handle to the screen and the key have fields of their
 * own, while the map is passed on to ShowState as an argument.
 */
#pragma once

#include "client/base/CommonBehaviour.h"
#include "protocol/LordOfStarDataExtensions.h"

class CommonText;
class Image;
class LordOfStarMap;
class LordOfStar_MainUI;
class SkeletonGraphic;
class TextLabel;

// An episode on the map.
class LordOfStarMapItem : public CommonBehaviour {
    COMPONENT(LordOfStarMapItem, CommonBehaviour)
public:
    enum class LordOfStarClearMapIconType : int { Clear, Select, Lock };

    // Both objects come by reference, so they must exist before an icon is set.
    void SetIcon(LordOfStar_MainUI& main, LordOfStarMap& map, const LordOfStarEpisodeKey& episode);

private:
    void ShowState(const LordOfStar_MainUI& main, LordOfStarMap& map);
    void OnClickIcon();

    Ref<RectTransform> _rectTransform; // its place on the map
    Ref<SkeletonGraphic> _iconSpine;
    Ref<Image> _episodesBackImage;
    Ref<TextLabel> _episodesLevelText, _episodesStarCountText;
    Ref<CommonText> _episodesNameText;
    Ref<SceneObject> _redDotImage, _lockImage;

    Ref<LordOfStar_MainUI> _main;
    LordOfStarEpisodeKey _episode;
};
DESCRIBED_ENUM(LordOfStarMapItem::LordOfStarClearMapIconType)
