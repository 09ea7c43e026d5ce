#pragma once

#include "client/net/PacketCallbackBase.h"

class Button;
class LordOfStarMap;
class Sprite;
class TextLabel;
enum class LordOfStarDifficulty : uint8_t;
struct LordOfStarEpisodeKey;

// Shows the map of a season and difficulty, and the way to the others.
class LordOfStar_MainUI : public PacketCallbackBase {
    COMPONENT(LordOfStar_MainUI, PacketCallbackBase)
    PACKET_CALLBACK(PVE_WAITING_MINOR::GetLordOfStarEpisodeReward, PVE_WAITING_MINOR::GetLordOfStarStageReward)
public:
    void Open(); // also the episode that the player comes from
    void OnClickSelectMap(const LordOfStarEpisodeKey& episode);
    const Shared<Sprite>& GetMapIconSprite(int state) const { return _mapIconInfoBgSprites.at(state); }
    void PacketResultCallback(PacketHeader header, int result) override;

private:
    void SetPlayerData();
    void SetSeasonUI();
    void LoadMap();
    void UpdateDifficultyMenu();
    void UpdateSubMenuRedDot();
    void SetDifficulty(LordOfStarDifficulty difficulty);
    void SetSeason(int season);
    void OnClickNormal();
    void OnClickHard();
    void OnClickMaster();
    void OnClickNextSeason();
    void OnClickPrevSeason();

    Ref<SceneObject> _uiGroup;                         // the map lies in it, behind the rest
    std::vector<Shared<Sprite>> _mapIconInfoBgSprites; // see LordOfStarMapItem
    std::vector<Ref<Button>> _buttons;                 // of the difficulties
    Ref<SceneObject> _normalReddot, _hardReddot, _masterReddot;
    Ref<SceneObject> _seasonDownObj, _seasonUpObj;
    Ref<TextLabel> _seasonTitleText;

    Ref<SceneObject> _mapObj;
    Ref<LordOfStarMap> _lordOfStarMap;
    int _season = 0;
    LordOfStarDifficulty _difficulty{};
};
