using System.Numerics;
using Engine.Drawing;

namespace Engine.Tiles;

/// How a tile of a map is drawn: a sprite at the middle of the tile's cell, or moved from there by an offset, y upwards.
public sealed record TileLook(StaticSprite Picture, Vector2 Size, Vector2 Offset = default);
