/*
 * Lists the language names for the description system; keep them in step with the enum.
 */
#include "client/app/language/LanguageType.h"

DESCRIBE_ENUM(LanguageType, Korean, English, Japanese, Indonesian, ChineseSimplified, ChineseTraditional, Portuguese,
              Spanish, Arabic, Russian, Thai, French, German, Italian, Turkish, Vietnamese, Max)
