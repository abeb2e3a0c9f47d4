#pragma once

#include "core/view/View.h"
#include "module/mail/MailResultLogic.h"

#include <span>

/// Base of the tables of a report, which never change once they are built.
class ReportTable : public View
{
public:
    static constexpr float width = 508;

protected:
    using Cells = std::vector<TextField*>;

    /// A band with the words of a heading on it, and an emblem at a place where they leave room. `columns`:
    /// where they begin.
    void addHeading(std::span<const float> columns, const std::vector<std::string>& words,
                    std::string_view emblem, float emblemX);
    /// A row with a faint rule at its foot.
    Cells addRow(std::span<const float> columns, const std::vector<std::string>& words);
    void addSoldiersHeading();
    void addSoldiers(const ReportRow& row);

    /// Ends a table of soldiers: numbers that are compared look alike, however long one of them is.
    void levelNumbers();

    float y = 0; ///< Where the next row goes.

private:
    Cells addWords(std::span<const float> columns, const std::vector<std::string>& words,
                   engine::Color color);

    Cells numbers;
};

/// The armies of both sides.
class DetailUnit : public ReportTable
{
public:
    explicit DetailUnit(const Report& report);

protected:
    void initUI() override;

private:
    void addSide(std::string_view headingId, const std::string& name, bool hasWon,
                 const std::vector<ReportRow>& rows);

    const Report& report;
};

/// What scouts have seen of a city.
class DetailScout : public ReportTable
{
public:
    explicit DetailScout(const Report& report);

protected:
    void initUI() override;

private:
    void addBuildings();
    void addUnits(std::string_view titleId, std::string_view emblem, const std::vector<int>& counts,
                  int firstConstruct);
    void addTechnologies();
    void addTitle(std::string_view titleId, std::string_view emblem, bool isEmpty);
    void addFact(int construct, const std::string& value);

    SpyReport seen;
};

/// The soldiers who carried the goods.
class DetailsTransport : public ReportTable
{
public:
    explicit DetailsTransport(const Report& report);

protected:
    void initUI() override;

private:
    const Report& report;
};
