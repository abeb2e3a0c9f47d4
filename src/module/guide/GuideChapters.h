#pragma once

#include "module/guide/GuideScript.h"

/// A part of the way through the first town. Who leaves the game goes on at its first row.
struct GuideChapter
{
    std::function<bool()> isDone; ///< Then it is passed over.
    std::vector<GuideRow> rows;
};

/// All of them. The server knows them by their places, counted from 1.
const std::vector<GuideChapter>& guideChapters();
