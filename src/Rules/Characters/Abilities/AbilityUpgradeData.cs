namespace Game.Characters.Abilities;

/// What an ability gains with its next level.
public sealed record AbilityUpgradeData(UpgradeComponentId UpgradeComponentId, int InternalId, float Value);
