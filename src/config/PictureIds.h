#pragma once

#include <string_view>
#include <unordered_map>

/// Awards name heroes and equipment by their ids, pictures are named by others: this leads from one to the
/// other.
class PictureIds
{
public:
    explicit PictureIds(std::string_view table);

    /// 0 when there is no picture.
    int find(int configId) const;

private:
    std::unordered_map<int, int> pictures;
};
