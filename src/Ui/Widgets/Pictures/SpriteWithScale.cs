using Engine.Drawing;

namespace Game.Widgets.Pictures;

/// An image that is displayed larger or smaller than others.
public sealed record SpriteWithScale(StaticSprite Sprite, float Scale = 1);
