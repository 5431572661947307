namespace Game.Characters.Abilities;

/// The improvement of an ability by its next level.
public sealed record AbilityUpgradeData(UpgradeComponentId UpgradeComponentId, int InternalId, float Value);
