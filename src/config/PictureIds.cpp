#include "config/PictureIds.h"

#include "utils/Table.h"

PictureIds::PictureIds(std::string_view table)
{
    for (const TableRow& row : Table(table))
    {
        pictures[row.getInt("CfgID")] = row.getInt("PicID");
    }
}

int PictureIds::find(int configId) const
{
    const auto picture = pictures.find(configId);
    return picture == pictures.end() ? 0 : picture->second;
}
