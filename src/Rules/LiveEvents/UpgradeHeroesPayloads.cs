using Game.Characters;

namespace Game.LiveEvents;

/// A growth of a hero that tournaments give points for.
public interface IUpgradeHeroesPayload;

public sealed record AscendPayload(int AscensionLevel, ObjectRarity Rarity, string Origin) : IUpgradeHeroesPayload;

/// With the rarity of the scrolls.
public sealed record UpgradeAbilityPayload(ObjectRarity Rarity, int Count, string Origin) : IUpgradeHeroesPayload;
