#pragma once

namespace practice
{

/// Wild land, numbered like its pictures.
enum class Terrain
{
    meadow = 1,
    brook,
    birches,
    pines,
    hills,
    pond,
    bog,
    mountains
};

/// The land follows from its zone and cell, so it is the same at every visit and nobody has to remember it.
/// It lies in regions: ridges with hills at their feet, pines that thin out into birches, brooks from pond to
/// pond.
Terrain terrainAt(int zone, int cell);

/// People build neither in the water nor on a summit, unless they are told to.
bool isPleasant(int zone, int cell);

} // namespace practice
