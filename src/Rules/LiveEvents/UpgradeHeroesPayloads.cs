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

/// Reports to the tournaments that a hero's ability was upgraded. Rarity is that of the scrolls used, Origin the place of the upgrade, such as "SkillsAltar".
public sealed record UpgradeAbilityPayload(ObjectRarity Rarity, int ScrollsCount, string Origin) : IUpgradeHeroesPayload;
