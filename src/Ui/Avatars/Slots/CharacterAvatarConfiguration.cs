using System.Numerics;

namespace Game.Avatars.Slots;

/// How an avatar stands in a view, and how much room the frame leaves him.
public readonly record struct CharacterAvatarConfiguration(Vector2 PositioningDelta, float Scale, Vector2? Room = null);
