/*
 * Ties the language record to the table columns of the same names.
 */
#include "client/data/TextTables.h"

DESCRIBE(LanguageCSVData, Key, Korean, English, Thai)
