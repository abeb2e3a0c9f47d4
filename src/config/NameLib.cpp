#include "config/NameLib.h"

#include "utils/Table.h"

#include <random>

const std::vector<std::string>& NameLib::nameArr()
{
    static const std::vector<std::string> names = []
    {
        std::vector<std::string> list;
        for (const TableRow& row : Table("tables/given-names.tsv"))
        {
            list.push_back(row.getText("name"));
        }
        return list;
    }();
    return names;
}

std::string NameLib::getName()
{
    static std::mt19937 random{std::random_device{}()};
    std::uniform_int_distribution<std::size_t> number(0, nameArr().size() - 1);
    const std::string& name = nameArr()[number(random)];
    return name + std::to_string(number(random));
}
