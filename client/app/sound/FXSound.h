/*
 * Gives the shared effects their ids and says where the clip of each lies. SoundPath leads from an
 * id to its FxSoundInfo, whose flag tells SoundManager how to load the clip. The ids are also
 * walked as plain numbers from 1 up to Max, so they must follow each other without gaps.
 */
#pragma once

#include "engine/core/Describe.h"

// The shared sound effects.
// clang-format off
enum class FXSound : int {
    // Stays first, as the loop that loads the sounds begins at 1 to leave it out.
    None, Btn_Click, Btn_contents, Btn_Cancel, Btn_Close, Item_Get, Title_Start_Touch, Main_Contents_Common,
    Ingame_Intro, Ingame_JudgeMent_Miss, Ingame_JudgeMent_Bad, Ingame_JudgeMent_Cool, Ingame_JudgeMent_Great,
    Ingame_JudgeMent_Perfect, Ingame_JudgeMent_Perfect_X2, Ingame_JudgeMent_Perfect_X3, Ingame_JudgeMent_Perfect_X4,
    Ingame_JudgeMent_Perfect_X5, Ingame_JudgeMent_Perfect_X6, Ingame_KeyNote_Level_1, Ingame_KeyNote_Level_2,
    Ingame_KeyNote_Level_3, Ingame_KeyNote_Level_4, Ingame_KeyNote_Level_5, Ingame_KeyNote_Level_6,
    Ingame_KeyNote_Level_7, Ingame_KeyNote_Level_8, Ingame_KeyNote_Level_9, Ingame_KeyNote_Level_10,
    Ingame_KeyNote_Level_11, Ingame_KeyNote_Fail, Ingame_Result_Succ, Ingame_Result_Fail, Title_BGM, Title_Logo,
    Showdancer_React_once, Showdancer_React_loop, Ingame_Finish, MaxBeat_Long_note, MaxBeat_Max_Combo,
    MaxBeat_Max_Perfect, MaxBeat_Touch, MaxBeat_Finish_Note, MaxBeat_JudgeMent_Bad, MaxBeat_JudgeMent_Cool,
    MaxBeat_JudgeMent_Great, MaxBeat_JudgeMent_Perfect, PopStar_Normal_judge, PopStar_Note_keep,
    PopStar_Slide_judge, PopStar_Finish_tab, PopStar_Finish_judge, PopStar_Finish_end, Synchro_Perfect,
    Couple_Dance_LoveLoveTime, Shop_Get_Point, Grade_get, FreeStyle_Next_Level, FreeStyle_Double_Finish,
    FreeStyle_Triple_Finish, Showpuzzle_block_add, Showpuzzle_break_01_a, Showpuzzle_break_02_a,
    Showpuzzle_break_03_a, Showpuzzle_break_04_a, Showpuzzle_break_05_a, Showpuzzle_break_06_a,
    Showpuzzle_item_Multiplication_a, Showpuzzle_item_plus5_a, Showpuzzle_item_touch, Showpuzzle_nice,
    Showpuzzle_gold, Costume_Gacha_Roll, Den_Gacha_Roll, Den_Gacha_Stop, Extreme_intro, Extreme_KeyNote_Level_1,
    Extreme_KeyNote_Level_2, Extreme_KeyNote_Level_3, Extreme_KeyNote_Level_4, Extreme_KeyNote_Level_5,
    Extreme_KeyNote_Level_6, Extreme_KeyNote_Level_7, Extreme_KeyNote_Level_8, Extreme_KeyNote_Level_9,
    Extreme_KeyNote_Level_10, Extreme_KeyNote_Level_11, Extreme_Warning, LordOfStar_intro, Roulette_Event_Roll,
    Rock_start_a, Rock_win_fx_a, Rock_draw_fx_a, Rock_lose_fx_b, Rock_paper1_a, Rock_paper2, Rock_win_result_fx_a,
    // Max is no sound but the end of that loop; an id added behind it would not be loaded in
    // advance.
    Rock_win_rewardr_a, Max
};
// clang-format on
DESCRIBED_ENUM(FXSound)

// Where the clip lies: a resource by path, or an asset of the package "Sound".
struct FxSoundInfo {
    // Also decides when the clip is loaded in advance: true with LoadDefaultSound, false with
    // LoadBundleSound.
    bool isDefaultResource;
    // Not owned: the text must live as long as the entry, as a literal does.
    const char* soundPath;
};
// Each id between None and Max needs an entry, since SoundManager::LoadSounds reads it without a
// check.
const FxSoundInfo* SoundPath(FXSound sound); // none for None and unknown ids
