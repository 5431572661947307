namespace Game.Spare;

/// The formula for the power that a player needed at each level of a former league. Only kept for old saves.
public sealed record PowerRequirement(float exp, float basePower, float levelMultiplier, float powerDifficulty);
