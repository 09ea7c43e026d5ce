/*
 * Fills the result popup of a dance and plays it step by step. Fill stores the result, moves the
 * parts out of view, writes the texts and ranks, and after a pause and a fade starts
 * ResulAnimation. That task awaits the title, the info, the ranks and the rewards in turn, with
 * the hooks of deriving classes between them, and ends with Celebrate. Everything reads the result
 * through Data(), which is valid only once Fill has stored it.
 */
#include "client/rooms/modes/result/RidUvevResultBase.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/FadeInOut.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/app/sound/SoundManager.h"
#include "client/avatar/AvatarController.h"
#include "client/avatar/AvatarWindow.h"
#include "client/base/NumberExtensions.h"
#include "client/items/buff/BuffNetData.h"
#include "client/items/buff/PopBuffList.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rhythm/GameModeResourceUtility.h"
#include "client/rhythm/MusicUtility.h"
#include "client/rooms/modes/result/ResultLevelUI.h"
#include "client/rooms/modes/result/ResultRewardUI.h"
#include "client/rooms/modes/result/RidUvevResultPlayerRankUI.h"
#include "engine/animation/Animator.h"
#include "engine/animation/ParticleSystem.h"
#include "engine/core/Format.h"
#include "engine/scene/RectTransform.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"
#include "protocol/GameCategories.h"

using LanguageUtility::GetDescription;
using LanguageUtility::GetDescriptionFormat;

DESCRIBE(RankSpriteInfo, Rank, IconSprite, BGSprite)
DESCRIBE(TeamRankBGInfo, TeamColor, BGSprite)
DESCRIBE(RidUvevResultBase, _uiGroup, _buttonGroup, _prticleEffectGroup, _succesAnimationGroup, _fireWorkParticle,
         _gameCategoryImg, _titleBgAnimator, _titleBgAnimState, _gameCategoryText, _noteTypeDifficultyText,
         _musicInfoText, _bpmText, _xPerfectComboText, _rankUIList, _rankSpriteInfo, _privateDefaultRankBGSprite,
         _teamRankBGInfo, _myRankText, _level, _exp, _den, _avatar, _buffButton, _appearTitleObject, _appearInfoObject,
         _appearRankObject, _appearRewardObject, _appearButtonObject, _appearXOffset, _appearAnimationTime,
         _appearTweenType, _appearDecreasTime, _totalScoreDelayTime, _judgeMentDelayTime, OnClickConfirm,
         OnClickBuffList)

static constexpr float CountTime = 0.3f; // between two rewards
static constexpr float PoseTime = 2.5f;  // for which the dancers have the stage to themselves

// The groups stay off until the show switches them on, so the stage is free to be seen at first.
void RidUvevResultBase::Wake() {
    PopUpBase::Wake();
    for (const Ref<SceneObject>& part : {_uiGroup, _buttonGroup, _prticleEffectGroup, _succesAnimationGroup})
        part->SetActive(false);
}

void RidUvevResultBase::Fill(std::shared_ptr<const RidUvevResultData> resultData) {
    // This has to come first, since all that follows reads Data(). The shared pointer keeps the
    // result alive for the whole show.
    _resultData = std::move(resultData);
    OpenPop();
    _level->Initialize();
    _exp->Initialize(Data().BonusLevelExp);
    _den->Initialize(Data().BonusDen);
    _buffButton->SetActive(NetDataManager::BuffNetData().IsActiveBuff());
    // Hiding is also the first move of each part, in which MovePart notes its home. It has to
    // happen while the parts still stand where they belong.
    for (const Ref<RectTransform>& part :
         {_appearTitleObject, _appearInfoObject, _appearRankObject, _appearRewardObject, _appearButtonObject})
        HidePart(part);
    FillTitle();
    FillRanks();
    // The show starts from the fade's callback. ResulAnimation fades in again by itself, after it
    // has switched on the UI and set up the dancer.
    Tween::DelayedCall(this, PoseTime,
                       [this] { FadeInOut::Instance()->FadeOut({this, [this] { StartTask(ResulAnimation()); }}); });
}

void RidUvevResultBase::FillTitle() {
    using namespace GameModeResourceUtility;
    GameCategory category = Data().GameCategory;
    _gameCategoryImg->SetSprite(GetGameCategoryTitleSprite(category));
    _gameCategoryText->SetText(GetGameCategoryName(category));
    _noteTypeDifficultyText->SetText(GetGameModeNoteTypeDifficultyDescription(category, Data().GameMode));
    _xPerfectComboText->SetText(GetDescription(TraitsOf(category).IsTouched ? "result_combo" : "result_xp"));
    // Emptied first, so that a song missing from the table leaves no old or placeholder text here.
    _musicInfoText->SetText("");
    TableRow<MusicCSVData> music = MusicUtility::GetMusicInfo(Data().MusicIndex);
    if (!music) return;
    _musicInfoText->SetText(Format("{0} - {1}", music->ArtistName(), music->MusicName()));
    _bpmText->SetText(Format("{0} {1}", music->BPMString(), GetDescription("music_bpm")));
}

void RidUvevResultBase::FillRanks() {
    // All rows are reset, also those that get no dancer below.
    for (const Ref<RidUvevResultPlayerRankUI>& row : _rankUIList) row->Initialize(_privateDefaultRankBGSprite);
    // Sorted as a copy, because the result is const. The stable sort keeps dancers of equal rank,
    // such as those of one team, in their given order: ranks 2, 1, 2, 1 put the second and fourth
    // dancer before the first and third.
    std::vector<RidUvevResultPlayerData> players = Data().PlayerData;
    std::ranges::stable_sort(players, {}, &RidUvevResultPlayerData::Rank);
    for (size_t i = 0; i < std::min(players.size(), _rankUIList.size()); ++i) {
        auto icon = std::ranges::find(_rankSpriteInfo, players[i].Rank, &RankSpriteInfo::Rank);
        _rankUIList[i]->SetRankInfo(players[i], icon == _rankSpriteInfo.end() ? nullptr : icon->IconSprite,
                                    BackgroundOf(players[i]));
    }
    _myRankText->SetText(MyRank() > 0 ? GetDescriptionFormat("result_riduvev_rank", MyRank()) : "");
}

// In teams the colour decides, and a colour without an entry gives no sprite. Otherwise the rank
// decides, and the default steps in when the rank has no entry or its entry has no background.
Shared<Sprite> RidUvevResultBase::BackgroundOf(const RidUvevResultPlayerData& player) const {
    if (Data().TeamSetting == TeamSetting::Team) {
        auto team = std::ranges::find(_teamRankBGInfo, player.TeamColor, &TeamRankBGInfo::TeamColor);
        return team == _teamRankBGInfo.end() ? nullptr : team->BGSprite;
    }
    auto rank = std::ranges::find(_rankSpriteInfo, player.Rank, &RankSpriteInfo::Rank);
    return rank == _rankSpriteInfo.end() || !rank->BGSprite ? _privateDefaultRankBGSprite : rank->BGSprite;
}

int RidUvevResultBase::MyRank() const {
    const RidUvevResultPlayerData* me = Data().GetPlayerResultData(NetDataManager::PlayerData().UserSeq);
    return me ? me->Rank : 0;
}

// The buttons come from below, all else from the side.
void RidUvevResultBase::MovePart(const Ref<RectTransform>& part, float way, float seconds) {
    // Only the first call stores the position; later ones find it already there, even if the part
    // is then out of view or halfway.
    Vector2 home = _homes.try_emplace(&*part, part->AnchoredPosition()).first->second;
    Vector2 offset = part == _appearButtonObject ? Vector2(0, -_appearXOffset) : Vector2(_appearXOffset, 0);
    // A way of 0 is home and 1 is the full offset. With an offset of 2000, a part at home on x 100
    // is hidden at 2100, and the buttons 2000 below their place.
    Tween::AnchoredMove(*part, home + offset * way, seconds, {.ease = _appearTweenType});
}

Task<> RidUvevResultBase::ShowPart(Ref<RectTransform> part) {
    MovePart(part, 0, _appearAnimationTime);
    // With the defaults it waits 0.45 - 0.3 = 0.15 seconds, so the next part sets off while this
    // one still slides.
    co_await Wait::Seconds(_appearAnimationTime - _appearDecreasTime);
}

Task<> RidUvevResultBase::ResulAnimation() {
    _uiGroup->SetActive(true);
    // The dancer is set up before the fade-in, so that he already stands there when the picture
    // comes back.
    ShowDancer();
    FadeInOut::Instance()->FadeIn();
    co_await Wait::Seconds(FadeInOut::Instance()->FadeDurationTime());
    _succesAnimationGroup->SetActive(IsWin());
    SoundManager::Instance().Play(FXSound::Ingame_Result_Succ);
    co_await ShowPart(_appearTitleObject);
    _titleBgAnimator->Play(_titleBgAnimState);
    co_await ShowDefeat();
    co_await ShowPart(_appearInfoObject);
    co_await ShowRanks();
    co_await ShowSpecialReward();
    co_await ShowRewards();
    Celebrate();
}

Task<> RidUvevResultBase::ShowRanks() {
    MovePart(_appearRankObject, 0, _appearAnimationTime);
    // The delays count from the start of the slide, not from its end. With the defaults the totals
    // come after 0.5 seconds, the judgements after 1.2, and the next step after 1.9.
    co_await Wait::Seconds(_totalScoreDelayTime);
    for (const Ref<RidUvevResultPlayerRankUI>& row : _rankUIList) row->EnableTotalScore(true);
    co_await Wait::Seconds(_judgeMentDelayTime);
    for (const Ref<RidUvevResultPlayerRankUI>& row : _rankUIList) row->EnableJudgeMentInfo(true);
    co_await Wait::Seconds(_judgeMentDelayTime);
}

Task<> RidUvevResultBase::ShowRewards() {
    MovePart(_appearRewardObject, 0, _appearAnimationTime);
    co_await Wait::Seconds(_appearAnimationTime);
    // The level needs reward and bonus together, while the counter below gets the reward alone, as
    // it had its bonus from Initialize.
    co_await _level->Show(NumberExtensions::Sum(Data().RewardLevelExp, Data().BonusLevelExp));
    _exp->Count(Data().RewardLevelExp);
    co_await Wait::Seconds(CountTime);
    _den->Count(Data().RewardDen);
    co_await Wait::Seconds(CountTime);
    // This hook isn't awaited, so what it starts runs on alongside Celebrate.
    CountPoints();
}

void RidUvevResultBase::Celebrate() {
    // Only the particles and fireworks depend on winning; the flashes and the buttons come after a
    // defeat, too.
    if (IsWin()) {
        _prticleEffectGroup->SetActive(true);
        for (const Ref<ParticleSystem>& fireWork : _fireWorkParticle) fireWork->Play();
    }
    _exp->Flash();
    _den->Flash();
    _buttonGroup->SetActive(true);
    MovePart(_appearButtonObject, 0, _appearAnimationTime);
}

void RidUvevResultBase::ShowDancer() {
    _avatar->Show(NetDataManager::PlayerData().EquipAvatar);
    // The motion is set only if the window has an avatar to show.
    if (Ref<AvatarController> avatar = _avatar->Avatar()) avatar->SetResultMotion(IsWin());
}

void RidUvevResultBase::OnClickBuffList() {
    // Asked again at the click, since the buffs may have run out after Fill showed the button.
    if (NetDataManager::BuffNetData().IsActiveBuff()) PopBuffList::CreatePop()->OpenPop();
}

// It stays until the room's scene comes.
void RidUvevResultBase::ClosePopUp(bool) {
    // The parameter is ignored: a forced close takes the same way to the room as the confirm
    // button.
    RemovePopUpIInterface();
    SceneLoader::SceneLoad(SceneType::ZivOzozEzudUvud);
}
