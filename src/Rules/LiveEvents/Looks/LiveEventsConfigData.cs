/*
 * Supplies the default scoring values and info texts for hero upgrade, summon, hero stage and
 * potion events. They are read from a content table into init-only properties of
 * LiveEventsConfigData, which hands them out through ILiveEventsConfigData. Values that the
 * content leaves out keep their initial empty lists, strings or records, so consumers must cope
 * with empty ones.
 */
using Game.StaticData.Tables;
using Infrastructure.Content;

namespace Game.LiveEvents.Looks;

/// The default points that the player's actions give in live events. The rules of an event override them.
public interface ILiveEventsConfigData
{
    UpgradeHeroEventConfig UpgradeHeroEventConfig { get; }
    SummonEventConfig SummonEventConfig { get; }
    string HeroStageEventInfoFormat { get; }
    string PotionsEventInfoFormat { get; }
}

[Table("live-events/deeds.json")]
public sealed class LiveEventsConfigData : ILiveEventsConfigData
{
    public UpgradeHeroEventConfig upgradeHeroEventConfig { get; init; } = new();
    public SummonEventConfig summonEventConfig { get; init; } = new();
    public string potionsEventInfoFormat { get; init; } = "";
    public string heroStageEventInfoFormat { get; init; } = "";

    /// <summary>
    /// Explicit implementations, reachable through the interface alone. They return the same
    /// instances as the content properties, whose names differ from these just in the case of the
    /// first letter.
    /// </summary>
    UpgradeHeroEventConfig ILiveEventsConfigData.UpgradeHeroEventConfig => upgradeHeroEventConfig;
    SummonEventConfig ILiveEventsConfigData.SummonEventConfig => summonEventConfig;
    string ILiveEventsConfigData.PotionsEventInfoFormat => potionsEventInfoFormat;
    string ILiveEventsConfigData.HeroStageEventInfoFormat => heroStageEventInfoFormat;
}

public sealed record SummonEventConfig
{
    public PerRarityData<int> heroMultiplierPerRarity { get; init; } = [];
}

public sealed record UpgradeHeroEventConfig
{
    public IReadOnlyList<int> levelUpPointsPerRank { get; init; } = [];
    public IReadOnlyList<int> rankUpPoints { get; init; } = [];
    public IReadOnlyList<int> ascensionPoints { get; init; } = [];
    public IReadOnlyList<UpgradeHeroEventInfoConfig> infoConfigs { get; init; } = [];
}

public record LiveEventSingleInfoData(string icon, string textFormat);

/// <summary>
/// Passes icon and textFormat on to the base record, so code that shows a LiveEventSingleInfoData
/// can show this too.
/// </summary>
public sealed record UpgradeHeroEventInfoConfig(string icon, string textFormat, UpgradeHeroEventInfoConfig.InfoType type, string title)
    : LiveEventSingleInfoData(icon, textFormat)
{
    public enum InfoType { LevelUp, RankUp, Ascend, RarityMultiplier }
}
