/*
 * Holds compile-time limits, times and indices in one namespace, without state or any order of
 * use.
 */
#pragma once

// Numbers that several features must agree on.
namespace ConstantUtility {

constexpr int LayerOrderDistance = 100;
constexpr int REHEARSAL_MUSIC_INDEX = 2;
// Limits with equal values, such as the three names of 10, are separate constants, so one can
// change without the others.
constexpr int TEXT_LIMIT_COUNT_GAMEROOM_TITLE = 40;
constexpr int MAX_GAMEROOM_USER_COUNT = 6;
constexpr int MAX_WEDDING_LOVEPARTY_GAMEROOM_USER_COUNT = 2;
constexpr int MAX_GAMEROOM_OBSERVER_COUNT = 30;
constexpr int MAX_GAMEROOM_LEGENDCREW_COUNT = 3;
// The four slot indices are all 1 but independent; code should use the one of its own mode.
constexpr int SHOWDANCER_MY_SLOT_INDEX = 1;
constexpr int STAR_ACADEMY_MY_SLOT_INDEX = 1;
constexpr int LORDOFSTAR_MY_SLOT_INDEX = 1;
constexpr int DANCERGRADEPROMOTION_MY_SLOT_INDEX = 1;
constexpr int TEXT_LIMIT_COUNT_USER_NICKNAME = 10;
constexpr int TEXT_LIMIT_COUNT_FAM_NAME = 10;
constexpr int TEXT_LIMIT_COUNT_COUPLE_NAME = 10;
constexpr int TEXT_LIMIT_COUNT_USER_MESSAGE = 60;
constexpr int TEXT_LIMIT_COUNT_FAM_MESSAGE = 80;
constexpr int TEXT_LIMIT_COUNT_COUPLE_MESSAGE = 72;
constexpr float NORMALEMOTICON_ACTIVE_TIME = 9; // seconds
constexpr int MAX_CUSTOM_VALUE_COUNT = 999;
constexpr int AUTO_OPEN_MAGAZINE_HOUR = 13;
constexpr int AUTO_OPEN_EVENT_HOUR = 13;
// Also the value of a zero-initialized int, so a stage that was never set reads as this one.
constexpr int RANDOM_STAGE = 0;
constexpr int WEDDING_STAGE = 4;
// Not a range with the one above: a test for either must compare with both 4 and 11.
constexpr int WEDDING_STAGE2 = 11;
constexpr int FAVORITE_EMOTICON_MAX = 99;
constexpr bool DEFAULT_USE_AP_ITEM = true;
constexpr int DEFAULT_AUTO_AP_VALUE = 50;
constexpr float PROMOTION_CHAT_ENTER_VALID_TIME = 30; // seconds
constexpr int CHAT_ALERT_MAX_COUNT = 99;
constexpr int SEND_MAIL_USER_MAX_COUNT = 10;
constexpr float CHAT_DELAY_TIME = 10;            // seconds
constexpr float CHAT_SERVER_RECONNECT_DELAY = 5; // seconds

} // namespace ConstantUtility
