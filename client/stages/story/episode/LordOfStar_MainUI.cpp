/*
 * Chooses a season and difficulty, loads the map that belongs to them and keeps the arrows,
 * buttons and red dots in step. _season and _difficulty are the shared state: SetPlayerData sets
 * them on opening, SetSeason and SetDifficulty later, and the other methods read them. The flags
 * in LordOfStarNetData tell whether the player comes from a dance, in which case his episode is
 * opened on top of the map.
 */
#include "client/stages/story/episode/LordOfStar_MainUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/net/NetDataManager.h"
#include "client/stages/story/episode/LordOfStarMap.h"
#include "client/stages/story/episode/LordOfStarNetData.h"
#include "client/stages/story/episode/LordOfStarUtility.h"
#include "client/stages/story/episode/PopLordOfStarEpisodeInfo.h"
#include "client/storage/packages/ResourceLoad.h"
#include "engine/render/Sprite.h"
#include "engine/scene/ObjectTemplate.h"
#include "engine/ui/Button.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(LordOfStar_MainUI, _uiGroup, _mapIconInfoBgSprites, _buttons, _normalReddot, _hardReddot, _masterReddot,
         _seasonDownObj, _seasonUpObj, _seasonTitleText, OnClickNormal, OnClickHard, OnClickMaster, OnClickNextSeason,
         OnClickPrevSeason)

static LordOfStarNetData& Store() { return NetDataManager::LordOfStarNetData(); }

void LordOfStar_MainUI::Open() {
    // Comes first, as the steps below read the season and difficulty. It also clears the flags
    // tested at the end when no stage is stored, so index 0 is never turned into an episode there.
    SetPlayerData();
    SetSeasonUI();
    LoadMap();
    UpdateDifficultyMenu();
    _uiGroup->SetActive(true);
    if (Store().isBackLordOfStar || Store().IsGameClearLordOfStar)
        OnClickSelectMap({_season, _difficulty, LordOfStarDataExtensions::GetEpisode(Store().LordOfStarIndex)});
}

// From the lobby he comes to where his way goes on, from a dance to where that was.
void LordOfStar_MainUI::SetPlayerData() {
    // The exchange stands left of the || so that the flag is used up on each opening, whatever the
    // index is.
    const bool isFromLobby = std::exchange(Store().IsOpenMainMenu, false) || Store().LordOfStarIndex == 0;
    if (isFromLobby) Store().isBackLordOfStar = Store().IsGameClearLordOfStar = false; // of a dance long ago
    const LordOfStarEpisodeKey episode = isFromLobby ? LordOfStarUtility::GetNextEpisode()
                                                     : LordOfStarDataExtensions::GetEpisodeKey(Store().LordOfStarIndex);
    _season = episode.Season;
    _difficulty = episode.Difficulty;
}

void LordOfStar_MainUI::SetSeasonUI() {
    const int last = LordOfStarUtility::GetLastSeason();
    // With 3 seasons, season 1 shows just the way up, season 2 both and season 3 just the way
    // down.
    _seasonDownObj->SetActive(last > 1 && _season > 1);
    _seasonUpObj->SetActive(last > 1 && _season < last);
    _seasonTitleText->SetText(LanguageUtility::GetDescription(Format("Season_{0}_Title", _season)));
}

void LordOfStar_MainUI::LoadMap() {
    // The old map goes first, so two never lie in the group together. Where no template is found,
    // the place stays empty.
    if (_mapObj) DestroyNow(*_mapObj);
    const std::string path = Format("{0}/Season_{1}_{2}", LordOfStarUtility::MAP_PATH, _season, EnumName(_difficulty));
    Shared<ObjectTemplate> map = ResourceLoad::Load<ObjectTemplate>(LordOfStarUtility::MAP_PATH, path);
    if (!map) return;
    _mapObj = &Instantiate(*map, &*_uiGroup);
    _mapObj->SetAsFirstSibling();
    _lordOfStarMap = _mapObj->GetComponent<LordOfStarMap>();
    if (_lordOfStarMap) _lordOfStarMap->Open(this, _season, _difficulty);
}

void LordOfStar_MainUI::PacketResultCallback(PacketHeader, int result) {
    if (!Succeeded(result)) return;
    // A reward that was taken changes the marks on the map and on the difficulty buttons. The map
    // is tested because LoadMap may have found none.
    if (_lordOfStarMap) _lordOfStarMap->UpdateMapIcon();
    UpdateSubMenuRedDot();
}

void LordOfStar_MainUI::OnClickSelectMap(const LordOfStarEpisodeKey& episode) {
    if (auto popup = PopLordOfStarEpisodeInfo::CreatePopup()) popup->OpenPop(episode);
}

// ---- Difficulties and seasons

void LordOfStar_MainUI::UpdateDifficultyMenu() {
    // The button at index 0 stands for the difficulty with the value 1, and so on, so the order in
    // _buttons must follow the enum. The current one can't be pressed.
    for (size_t i = 0; i < _buttons.size(); ++i)
        _buttons[i]->SetInteractable(i + 1 != static_cast<size_t>(_difficulty));
    UpdateSubMenuRedDot();
}

void LordOfStar_MainUI::UpdateSubMenuRedDot() {
    _normalReddot->SetActive(LordOfStarUtility::IsNotice(_season, LordOfStarDifficulty::Normal));
    _hardReddot->SetActive(LordOfStarUtility::IsNotice(_season, LordOfStarDifficulty::Hard));
    _masterReddot->SetActive(LordOfStarUtility::IsNotice(_season, LordOfStarDifficulty::Master));
}

void LordOfStar_MainUI::SetDifficulty(LordOfStarDifficulty difficulty) {
    _difficulty = difficulty;
    UpdateDifficultyMenu();
    LoadMap();
}

void LordOfStar_MainUI::OnClickNormal() { SetDifficulty(LordOfStarDifficulty::Normal); }
void LordOfStar_MainUI::OnClickHard() { SetDifficulty(LordOfStarDifficulty::Hard); }
void LordOfStar_MainUI::OnClickMaster() { SetDifficulty(LordOfStarDifficulty::Master); }

void LordOfStar_MainUI::SetSeason(int season) {
    // Keeps _season within 1 and the last season, even if an arrow is pressed at the end. The
    // difficulty stays as it was, so the buttons need no update, but the dots do.
    if (season < 1 || season > LordOfStarUtility::GetLastSeason()) return;
    _season = season;
    SetSeasonUI();
    UpdateSubMenuRedDot();
    LoadMap();
}

void LordOfStar_MainUI::OnClickNextSeason() { SetSeason(_season + 1); }
void LordOfStar_MainUI::OnClickPrevSeason() { SetSeason(_season - 1); }
