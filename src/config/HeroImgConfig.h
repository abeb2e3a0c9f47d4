#pragma once

/// The picture of a hero: the texture is "hero_" and its number.
class HeroImgConfig
{
public:
    /// 0 when there is no picture.
    static int getHeroPicID(int id);
};
