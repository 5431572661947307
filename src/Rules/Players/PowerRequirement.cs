namespace Game.Players;

/// The parameters of the formula for the power that a league requires at each level.
public sealed record PowerRequirement(float exp, float basePower, float levelMultiplier, float powerDifficulty);
