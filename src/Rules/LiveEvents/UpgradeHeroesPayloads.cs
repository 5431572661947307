using Game.Characters;

namespace Game.LiveEvents;

/// An upgrade of a hero that gives points in tournaments.
public interface IUpgradeHeroesPayload
{
    string Origin { get; }
}

public sealed record LevelUpPayload(int Rank, int InitialLevel, int FinalLevel, string Origin) : IUpgradeHeroesPayload
{
    internal int Count => Math.Max(0, FinalLevel - InitialLevel);
}

public sealed record RankUpPayload(int InitialRank, int FinalRank, string Origin) : IUpgradeHeroesPayload
{
    internal IEnumerable<int> Reached => Enumerable.Range(InitialRank + 1, Math.Max(0, FinalRank - InitialRank));
}

public sealed record AscendPayload(int AscensionLevel, ObjectRarity Rarity, string Origin) : IUpgradeHeroesPayload;

/// The upgrade of an ability. Rarity is that of the scrolls.
public sealed record UpgradeAbilityPayload(ObjectRarity Rarity, int ScrollsCount, string Origin) : IUpgradeHeroesPayload;
