/*
 * Runs a practice dance on the title while the login's download goes on. OpenRehearsal sets up the
 * screen, the skills and the listeners with fixed settings; a click on start then leads through
 * GameStartProcess and the intro to the dance itself. ChangeMadi hands rows to the note controller
 * bar by bar, and the controller's callbacks move the hints, the dialogue and the score on. When
 * the music ends, everything is set up again for another dance, until CloseRehearsal takes the
 * screen and the listeners away.
 */
#include "client/login/title/TitleRehearsal.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/SceneBase.h"
#include "client/app/sound/SoundManager.h"
#include "client/login/LoginProcess.h"
#include "client/rhythm/notes/A_DanceBattleScoreCalculate.h"
#include "client/rhythm/notes/A_RehearsalNoteController.h"
#include "client/rhythm/notes/RehearsalIntroTitleUI.h"
#include "client/rhythm/notes/RehearsalUtility.h"
#include "client/rhythm/notes/SkillPlan.h"
#include "client/rhythm/stage/JudgeMentRateContoller.h"
#include "client/rhythm/stage/JudgementManager.h"
#include "client/storage/packages/AssetBundleUtility.h"
#include "client/ui/TouchParticle.h"
#include "client/ui/motion/TextCountAnimation.h"
#include "engine/input/Input.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(TitleRehearsal, _background, _uiGroup, _coveredGroup, _bundleUIGroup, _bundleDownloadCompletePopup,
         _bundleProgressBar, _bundleText, _selectButtonGroup, _uiGameGroup, _introTitleUI, _noteDescObject,
         _judgementDescObject, _noteDescText, _playerScoreUIObject, _scoreText, _rehearsalNoteController,
         _judgeMentRateController, _scoreCalculate, _judgeMentUI, _uiDialogueGroup, _dialogueDescText,
         _dialogueNameText, OnClickStartRehearsal, OnClickReturnTitle, OnClickDialogue)

static constexpr int REHEARSAL_MUSIC_INDEX = 2;

static bool IsOnTitle() { return SceneBase::Current() && SceneBase::Current()->GetSceneType() == SceneType::Title; }

// Touches the global music only while the title is the current scene, so a late call leaves the
// music of another scene as it is.
static void PauseTitleMusic(bool isPaused) {
    if (!IsOnTitle()) return;
    const Ref<AudioSource>& music = SoundManager::Instance().GlobalBGM();
    if (isPaused)
        music->Pause();
    else
        music->Resume();
}

void TitleRehearsal::OpenRehearsal() {
    // Only a new opening forgets a completed download. The repeat after a dance calls
    // InitializeAgain directly and so keeps the flag.
    _isDownloadCompleted = false;
    InitializeAgain();
}

void TitleRehearsal::InitializeAgain() {
    Initialize(REHEARSAL_MUSIC_INDEX, GameCategory::DanceBattle, Gamemode::A_dancebattle_2key_easy, KeyNoteType::Key_2,
               KeyNoteDifficulty::Easy, 0);
}

// _isDownloadCompleted must be settled before this runs, because both the text of the invitation
// and the visibility of the download bar follow from it.
void TitleRehearsal::Initialize(int musicIndex, GameCategory category, Gamemode gameMode, ::KeyNoteType noteType,
                                KeyNoteDifficulty difficulty, int randomSeed) {
    GameSystemBase::Initialize(musicIndex, category, gameMode, noteType, difficulty, randomSeed);
    _isOpen = true;
    ShowScreen(true);
    ShowStart();
    // One beat plus the share of a beat that the rate adds: with beats of 0.5 seconds and a rate
    // of 0.2, a row waits 0.5 * 1.2 = 0.6 seconds.
    _judgeMentEndTime = OnceBeatTime * (1 + _judgeMentRateController->OverJudgeMentRate());
    CreateSkillList(noteType, difficulty, randomSeed);
    _rehearsalNoteController->Initialize(noteType);
    Listen(true);
    // Lets the next report of the download move the bar even if it is lower than the last one
    // shown.
    _preRate = 0;
    _bundleUIGroup->SetActive(!_isDownloadCompleted);
    _bundleDownloadCompletePopup->SetActive(false);
}

void TitleRehearsal::ShowScreen(bool isShown) {
    _background->SetActive(isShown);
    _uiGroup->SetActive(isShown);
    // Only the alpha changes here; the group's object stays active, and closing brings it back
    // with 1.
    if (_coveredGroup) _coveredGroup->SetAlpha(isShown ? 0 : 1);
}

void TitleRehearsal::ShowStart() {
    _isStartRehearsal = false;
    _uiGameGroup->SetActive(false);
    _playerScoreUIObject->SetActive(false);
    _selectButtonGroup->SetActive(true);
    ShowInvitation();
}

void TitleRehearsal::ShowInvitation() {
    ShowDialogue(_isDownloadCompleted ? "tutorial_des1_downloaded" : "tutorial_des1");
}

void TitleRehearsal::ShowDialogue(const char* key) {
    _uiDialogueGroup->SetActive(true);
    _dialogueNameText->SetText(LanguageUtility::GetDescription("tutorial_npc1"));
    _dialogueDescText->SetText(LanguageUtility::GetDescription(key));
}

// InitializeAgain comes here with true after a dance without a Listen(false) in between, so adding
// must bear repetition. CloseRehearsal passes false, after which these events no longer reach this
// object.
void TitleRehearsal::Listen(bool isListening) {
    auto listen = [&](auto& event, auto method) {
        event.Remove(this, method); // never twice
        if (isListening) event.Add(this, method);
    };
    LoginProcess& login = LoginProcess::Instance();
    listen(_rehearsalNoteController->JudgeMentCallback, &TitleRehearsal::CheckJudgeMentCallback);
    listen(_rehearsalNoteController->NoteInputResult, &TitleRehearsal::NoteInputResult);
    listen(_rehearsalNoteController->JudgementInputResult, &TitleRehearsal::JudgementInputResult);
    listen(login.OnProgress, &TitleRehearsal::OnDownloadProgress);
    listen(login.OnDownloadCompleted, &TitleRehearsal::OnDownloadCompleted);
}

void TitleRehearsal::CloseRehearsal() {
    // A second close, or one without an opening, does nothing, which ClearTitle relies on. The
    // flag falls before the music is ended, so a GameMusicEnd that follows finds it false and
    // doesn't bring the screen back.
    if (!std::exchange(_isOpen, false)) return;
    SetMusicState(BGMState::State_End);
    ShowScreen(false);
    Listen(false);
}

void TitleRehearsal::OnClickReturnTitle() { CloseRehearsal(); }

// Maps each bar in the plan to its skill, with notes drawn from the seed. Bars without a place get
// no entry. Without music info the dictionary stays as it was.
void TitleRehearsal::CreateSkillList(::KeyNoteType noteType, KeyNoteDifficulty difficulty, int randomSeed) {
    // Its levels are the easy ones at every difficulty.
    SkillPlan plan = SkillPlan::OfBattle(difficulty == KeyNoteDifficulty::None ? difficulty : KeyNoteDifficulty::Easy);
    if (!MusicInfo()) return;
    KeyNoteDraw draw(KeyNoteUtility, noteType, difficulty, plan, randomSeed);
    _skillDictionary.clear();
    for (const SkillPlan::Place& place : plan.GetPlaces(*MusicInfo()))
        _skillDictionary[place.madi] = std::make_shared<A_DanceBattleSkillInfo>(
            place.skillIndex, draw.GetUniqueRandomNoteList(place.level), place.IsFinish(), 0);
}

// Gives null for a bar without a skill. ChangeMadi then has no new row for it, and
// CheckJudgeMentCallback doesn't score it.
TitleRehearsal::Skill TitleRehearsal::FindSkill(int madiIndex) const {
    auto found = _skillDictionary.find(madiIndex);
    return found != _skillDictionary.end() ? found->second : nullptr;
}

void TitleRehearsal::OnClickStartRehearsal() {
    // Must be set first: GameStartProcess may call OnDownloadCompleted, which shows its popup only
    // when this flag is on.
    _isStartRehearsal = true;
    GameStartProcess(0, 0);
}

void TitleRehearsal::GameStartProcess(float introDelayTime, float playTime) {
    PauseTitleMusic(true);
    RehearsalUtility::Restart();
    _firstSkillInfo = nullptr;
    _preJudgeMent = Judgement::Invalid;
    _totalScore = _xPerfectCount = 0;
    // A dialogue still open when the last dance ended would otherwise keep ChangeMadi from handing
    // out rows in this one.
    _isViewDialogue = false;
    for (const Ref<SceneObject>& part : {_noteDescObject, _judgementDescObject, _uiDialogueGroup, _selectButtonGroup})
        part->SetActive(false);
    _uiGameGroup->SetActive(true);
    _playerScoreUIObject->SetActive(true);
    _scoreText->Initialize(0);
    // The notes stay hidden during the intro; IntroTitleEnd shows them. The arrow animation waits
    // longer, until ChangeMadi meets the first skill.
    _rehearsalNoteController->SetEnableUI(false);
    _rehearsalNoteController->ActiveArrowAni(false);
    _rehearsalNoteController->ActiveJudgementAni(false);
    Input::SetMultiTouch(true); // two thumbs dance
    _introTitleUI->IntroTitleUIDirectionStart(REHEARSAL_MUSIC_INDEX, {this, &TitleRehearsal::IntroTitleEnd});
    // For a download that was done before this dance, the handler runs again and shows the popup.
    // The select buttons are already hidden here, so it doesn't bring the invitation back.
    if (_isDownloadCompleted) OnDownloadCompleted();
    GameSystemBase::GameStartProcess(introDelayTime, playTime);
}

void TitleRehearsal::IntroTitleEnd() {
    _rehearsalNoteController->SetEnableUI(true);
    _noteDescObject->SetActive(true);
    _noteDescText->SetText(LanguageUtility::GetDescription("tutorial_bubble_des1"));
    // The touch effect stays off during the dance. GameMusicEnd turns it on again, or OnDestroyed
    // if the rehearsal goes while it is open.
    if (TouchParticle::Instance()) TouchParticle::Instance()->IsVisibleEffect(/*active=*/false);
}

// Takes back what GameStartProcess did ahead of the music: multi-touch goes off, the title music
// resumes, and the start button is offered again.
void TitleRehearsal::GameMusicMissing() {
    Input::SetMultiTouch(false);
    ShowStart();
    PauseTitleMusic(false);
}

void TitleRehearsal::GameMusicEnd() {
    GameSystemBase::GameMusicEnd();
    Input::SetMultiTouch(false);
    if (TouchParticle::Instance()) TouchParticle::Instance()->IsVisibleEffect(/*active=*/true);
    PauseTitleMusic(false);
    // After CloseRehearsal only the restoring above is wanted; going on would open the screen
    // again.
    if (!_isOpen) return;
    // This hides the score and the popup on its way, so both must be set after it.
    InitializeAgain();                     // for another dance
    _playerScoreUIObject->SetActive(true); // until then, he sees what he reached
    _bundleDownloadCompletePopup->SetActive(_isDownloadCompleted);
}

// There is no screen on which the player could go on.
void TitleRehearsal::GamePauseState() { RestartMusic(); }

void TitleRehearsal::OnDestroyed() {
    GameSystemBase::OnDestroyed();
    // The effect isn't part of this object and would stay off after it if the rehearsal were
    // destroyed in the middle of a dance.
    if (_isOpen && TouchParticle::Instance()) TouchParticle::Instance()->IsVisibleEffect(/*active=*/true);
}

void TitleRehearsal::Update() {
    GameSystemBase::Update();
    if (GetMusicState() == BGMState::State_Play)
        _rehearsalNoteController->UpdateBeat(CurrentBeat(), CurrentQuarterBeat());
}

// The first bar with a skill becomes the training row, which is handed over at each bar until it
// is passed. With skills in bars 4 and 6, bars 5 and 6 still get the row of bar 4 if it isn't
// passed; once it is, bar 6 gets its own and bar 7 none. An open dialogue or a pending judgement
// holds rows back.
void TitleRehearsal::ChangeMadi(int currentMadi) {
    GameSystemBase::ChangeMadi(currentMadi);
    if (_isViewDialogue) return;
    Skill skill = FindSkill(currentMadi);
    if (RehearsalUtility::IsFirstNote && skill) {
        RehearsalUtility::IsFirstNote = false;
        _firstSkillInfo = skill;
        _firstMadi = currentMadi;
        _rehearsalNoteController->ActiveArrowAni(true);
    }
    if (RehearsalUtility::IsJudgementPending()) return;
    if (!RehearsalUtility::IsRehearsalNotePass) {
        skill = _firstSkillInfo;
        currentMadi = _firstMadi;
    }
    if (skill)
        _rehearsalNoteController->SetNoteInfo(currentMadi, skill, /*isCompareNoteAll=*/false, OnceBeatTime,
                                              _judgeMentEndTime);
}

// A wrong entry changes only the text of the hint. A right one replaces the hint for the arrows by
// the one for the judge key.
void TitleRehearsal::NoteInputResult(bool isRight) {
    if (!isRight) return _noteDescText->SetText(LanguageUtility::GetDescription("tutorial_bubble_des2"));
    _noteDescObject->SetActive(false);
    _judgementDescObject->SetActive(true);
}

// Setting _isViewDialogue stops ChangeMadi from handing out rows until OnClickDialogue clears it.
// Nothing here pauses the music.
void TitleRehearsal::JudgementInputResult() {
    _judgementDescObject->SetActive(false);
    _isViewDialogue = true;
    ShowDialogue("tutorial_des2");
}

void TitleRehearsal::OnClickDialogue() {
    // The invitation uses the same dialogue without setting the flag, so a click on it doesn't
    // close it.
    if (!std::exchange(_isViewDialogue, false)) return;
    _uiDialogueGroup->SetActive(false);
}

void TitleRehearsal::CheckJudgeMentCallback(const EnteredRow& row) {
    Skill skill = FindSkill(row.Madi);
    if (GetMusicState() != BGMState::State_Play || !skill) return;
    // A row without a single valid note counts as a Miss, whatever judgement came with it, and so
    // ends a run of Perfects.
    const Judgement judgement = row.ValidNoteCount > 0 ? row.Judgement : Judgement::Miss;
    // Only a Perfect right after another one counts, so three in a row give 0, 1 and 2, and a Miss
    // brings the count back to 0.
    bool isRun = judgement == Judgement::Perfect && _preJudgeMent == Judgement::Perfect;
    _xPerfectCount = isRun ? _xPerfectCount + 1 : 0;
    _preJudgeMent = judgement;
    _totalScore +=
        _scoreCalculate->GetCalculateScore(judgement, skill->NoteLevel(), row.ValidNoteCount, _xPerfectCount);
    _scoreText->SetCount(_totalScore);
    _judgeMentUI->ShowJudgement(judgement, _xPerfectCount);
}

void TitleRehearsal::OnDownloadProgress(int currentCount, int maxCount, float downloadRate, std::string) {
    float rate = AssetBundleUtility::DownloadProgress(currentCount, maxCount, downloadRate);
    // The bar never runs backwards: a report below the last shown rate is dropped.
    if (rate < _preRate) return;
    _preRate = rate;
    _bundleProgressBar->SetFillAmount(rate);
    // The cast cuts the fraction off, so a rate of 0.459 shows as 45%.
    _bundleText->SetText(Format("{0}%", static_cast<int>(rate * 100)));
}

// Comes from the login's event and from GameStartProcess, so it must bear being called twice. Once
// a dance has begun it shows the popup; while the select buttons are visible it changes the
// invitation to the text for a finished download.
void TitleRehearsal::OnDownloadCompleted() {
    _isDownloadCompleted = true;
    _preRate = 0;
    _bundleProgressBar->SetFillAmount(1);
    _bundleUIGroup->SetActive(false);
    if (_isStartRehearsal) _bundleDownloadCompletePopup->SetActive(true);
    if (_selectButtonGroup->IsActive()) ShowInvitation();
}
