using Engine.Drawing;

namespace Game.Widgets.Pictures;

/// An image, and the factor by which it is displayed larger or smaller than usual.
public sealed record SpriteWithScale(StaticSprite Sprite, float Scale = 1);
