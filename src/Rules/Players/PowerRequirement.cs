namespace Game.Players;

/// The numbers by which a league asks more power with every level.
public sealed record PowerRequirement(float exp, float basePower, float levelMultiplier, float powerDifficulty);
