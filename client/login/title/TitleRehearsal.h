#pragma once

#include "client/rhythm/GameSystemBase.h"
#include "client/rhythm/notes/SkillInfo.h"

class A_DanceBattleScoreCalculate;
class A_RehearsalNoteController;
class CanvasGroup;
class Image;
class JudgeMentRateContoller;
class JudgementManager;
class RehearsalIntroTitleUI;
class TextCountAnimation;
class TextLabel;
struct EnteredRow;

// The practice dance on the title. It teaches how to dance while the game downloads, and shows how far that is.
class TitleRehearsal : public GameSystemBase {
    COMPONENT(TitleRehearsal, GameSystemBase)
public:
    void OpenRehearsal(); // with the song and the rules that it always has
    void CloseRehearsal();

    void Initialize(int musicIndex, GameCategory category, Gamemode gameMode, ::KeyNoteType noteType,
                    KeyNoteDifficulty difficulty, int randomSeed) override;
    void GameStartProcess(float introDelayTime, float playTime) override;
    std::shared_ptr<const BaseSkillInfo> GetSkillInfo(int madiIndex) const { return FindSkill(madiIndex); }

    // Of the login.
    void OnDownloadProgress(int currentCount, int maxCount, float downloadRate, std::string fileName);
    void OnDownloadCompleted();

protected:
    void Update() override;
    void ChangeMadi(int currentMadi) override;
    void GameMusicEnd() override;
    void GameMusicMissing() override;
    void GamePauseState() override;
    void OnDestroyed() override;

private:
    using Skill = std::shared_ptr<const A_DanceBattleSkillInfo>;

    void OnClickStartRehearsal();
    void OnClickReturnTitle();
    void OnClickDialogue();

    void InitializeAgain();
    void CreateSkillList(::KeyNoteType noteType, KeyNoteDifficulty difficulty, int randomSeed);
    Skill FindSkill(int madiIndex) const;
    void Listen(bool isListening);
    void ShowScreen(bool isShown);
    void ShowStart();
    void ShowInvitation();
    void ShowDialogue(const char* key);
    void IntroTitleEnd();

    void NoteInputResult(bool isRight);
    void JudgementInputResult();
    void CheckJudgeMentCallback(const EnteredRow& row);

    Ref<SceneObject> _background, _uiGroup;
    Ref<CanvasGroup> _coveredGroup; // lies behind the background and needn't be drawn; may be none
    Ref<SceneObject> _bundleUIGroup, _bundleDownloadCompletePopup;
    Ref<Image> _bundleProgressBar;
    Ref<TextLabel> _bundleText;
    Ref<SceneObject> _selectButtonGroup; // start and return
    Ref<SceneObject> _uiGameGroup;
    Ref<RehearsalIntroTitleUI> _introTitleUI;
    Ref<SceneObject> _noteDescObject, _judgementDescObject; // hints for the arrows and for the judge key
    Ref<TextLabel> _noteDescText;
    Ref<SceneObject> _playerScoreUIObject;
    Ref<TextCountAnimation> _scoreText;
    Ref<A_RehearsalNoteController> _rehearsalNoteController;
    Ref<JudgeMentRateContoller> _judgeMentRateController;
    Ref<A_DanceBattleScoreCalculate> _scoreCalculate;
    Ref<JudgementManager> _judgeMentUI;
    Ref<SceneObject> _uiDialogueGroup;
    Ref<TextLabel> _dialogueDescText, _dialogueNameText;

    bool _isOpen = false;
    float _judgeMentEndTime = 0; // seconds for which a row waits for the judge key
    float _preRate = 0;          // how far the bar of the download is
    bool _isDownloadCompleted = false;
    bool _isStartRehearsal = false; // the player has begun to dance
    bool _isViewDialogue = false;   // no row comes while he reads

    int _totalScore = 0, _xPerfectCount = 0;
    Judgement _preJudgeMent = Judgement::Invalid;
    std::map<int, Skill> _skillDictionary; // by their bars
    Skill _firstSkillInfo;                 // is shown until it is entered right …
    int _firstMadi = 0;                    // … as if it was still in its bar
};
