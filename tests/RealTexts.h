#pragma once

#include "conf/XmlConf.h"
#include "engine/platform/Folders.h"
#include "utils/XmlManager.h"

#include <filesystem>
#include <string>
#include <vector>

/// Loads the English interface texts. A test that does so is entered in tests/CMakeLists.txt, which tells it
/// the project's folder.
inline void loadRealTexts(const std::filesystem::path& project)
{
    engine::setAppFolder(project / "data");
    XmlManager texts;
    texts.setLang(XmlConf::URL_EN);
    texts.enqueue(std::vector<std::string>{"uiText"});
    texts.loadQueue([](double) {});
}
