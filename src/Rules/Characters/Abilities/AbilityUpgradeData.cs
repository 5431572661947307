namespace Game.Characters.Abilities;

/// The improvement of an ability by its next level. UpgradeComponentId is the part of the ability that improves, and InternalId the number of the value in it
/// to which Value is added.
public sealed record AbilityUpgradeData(UpgradeComponentId UpgradeComponentId, int InternalId, float Value);
