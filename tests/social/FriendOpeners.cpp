#include "client/social/friends/PopReport.h"
#include "client/social/minichat/PopChatMacroEdit.h"
#include "tests/playing/Opener.h"

static const Opener report("PopReport", [] {
    PopReport::CreatePopup()->OpenPopup({.UserSeq = 1002, .NickName = "Jun"});
});
static const Opener macros("PopChatMacroEdit", [] { PopChatMacroEdit::CreatePopup()->OpenPopup({}); });
