using System.Text.RegularExpressions;
using Game.Battles.Costs;
using Game.Battles.Map;
using Game.Campaign;
using Game.Guides;
using Game.Missions;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Saves;
using Game.Stages;
using Game.StaticData;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Localization;

namespace Game.Dungeons;

/// A dungeon with the player's progress and its opening times.
public sealed partial class RovuvodeDefinitionModel(
    RovuvodeDefinition definition, IRovuvodeProgressManager progress, ITimeProvider clock, PartyLimitationInfoViewModel.Factory limitations)
{
    readonly List<Timeframe> timeframes = [];
    DateTime? weekOfTimeframes;

    public RovuvodeDefinition Definition => definition;
    public RovuvodeType Type => definition.Type;
    public RovuvodeCategory Category => Type.ToCategory();
    public bool IsTimedDungeon => definition.IsTimedDungeon;
    public BattleScenery BattleScenery => definition.BattleScenery;
    public IReadOnlyList<PlayerReward> RewardIcons => definition.RewardIcons;
    public IReadOnlyList<MissionType> LiveEventTypes => definition.LiveEventTypes;
    public BattleCurrencyType BattleCurrencyType => Category.ToBattleCurrencyType();
    public string DisplayName => definition.DisplayName;

    /// Describes the rewards of the dungeon.
    public string DescriptionText => Category switch
    {
        RovuvodeCategory.Potions => "Rovuvode.Potions.Desc".Translate(("potionClass", Type.ToPotionClass()!.Value.Translate())),
        RovuvodeCategory.Artifacts => "Rovuvode.Artifacts.Desc".Translate(("sets", GameConsts.GeneralStrings.Commas(SetNames))),
        RovuvodeCategory.Accessories => "Rovuvode.Accessories.Desc".Translate(("factionName", Type.ToFactionGroup()!.Value.Translate())),
        RovuvodeCategory.Phantom => "Rovuvode.Phantom.Desc".Translate(("role", Type.ToCharacterRoleCategory()!.Value.Translate())),
        RovuvodeCategory.DragonFood when Type.ToDragonFoodColor() is { } color => "Rovuvode.DragonFood.Generalized.Desc".Translate(
            ("dragonFoodColor", color.Translate()), ("dragonClass", $"<style={color.ToCharacterClass()}>{color.ToCharacterClass().Translate()}</style>")),
        _ => "Rovuvode.SeasonalBoss.Desc".Translate(),
    };

    public string DescriptionWithoutTags => Tag().Replace(DescriptionText, "");

    public IReadOnlyList<RovuvodeLevelDefinitionModel> LevelDefinitions =>
        field ??= [.. definition.Stages.Select((stage, index) => new RovuvodeLevelDefinitionModel(stage, progress, index))];

    /// True if the player can open the dungeon with diamonds while it is closed.
    public bool AllowsDiamondUnlock => Category is RovuvodeCategory.Potions or RovuvodeCategory.DragonFood;
    public bool IsTimeFrameActive => !IsTimedDungeon || ActiveTimeFrame != null;
    public Timeframe? ActiveTimeFrame => Timeframes.FirstOrDefault(timeframe => timeframe.IsActive);

    /// The next period in which the dungeon is open. Null if it has no opening times.
    public Timeframe? ClosestFutureTimeFrame
        => Timeframes.Where(timeframe => timeframe.StartTime >= clock.Now).MinBy(timeframe => timeframe.startTimeMs) ?? Timeframes.FirstOrDefault();

    /// The dungeon's opening times in the previous, current and next week, including additional ones that the player was given or has bought. Recalculated
    /// each week.
    public IReadOnlyList<Timeframe> Timeframes
    {
        get
        {
            if (weekOfTimeframes != clock.Now.StartOfWeek(DayOfWeek.Sunday)) CalculateActiveTimeframes();
            return timeframes;
        }
    }

    public void SetCustomTimeframe(Timeframe timeframe)
    {
        progress.SetCustomTimeframe(Type, timeframe);
        CalculateActiveTimeframes();
    }

    public GuideDataObject? GetGuideData(SagaDifficulty difficulty) => definition.PerDifficultyGuide[difficulty]?.GuideData;

    /// The restrictions on which heroes may fight in this dungeon. Null if there are none.
    public PartyLimitationInfoViewModel? GetLimitations(SagaDifficulty difficulty) =>
        LevelDefinitions.FirstOrDefault()?.GetStartRules(difficulty) is { } rules ? limitations.Create(rules) : null;

    public string? GetLocalizedRequirementsDescription(SagaDifficulty difficulty) => GetLimitations(difficulty)?.FullLimitationText;

    IEnumerable<string> SetNames => RewardIcons.Where(reward => reward.IsArtifactReward)
        .Select(reward => DataLoader.GetArtifactSetDataById(reward.ArtifactSetId)!.LocalizedName).Distinct();

    /// Recalculates the times at which the dungeon is open. An additional time that the player was given or has bought is merged with a regular one if they
    /// overlap.
    void CalculateActiveTimeframes()
    {
        weekOfTimeframes = clock.Now.StartOfWeek(DayOfWeek.Sunday);
        timeframes.Clear();
        var custom = progress.GetCustomTimeframeForRovuvode(Type);
        if (custom != null) timeframes.Add(custom);
        timeframes.AddRange(Openings().Where(opening => custom?.ExpandIfNeeded(opening) != true));
    }

    /// The regular opening times. On consecutive days the dungeon stays open overnight.
    List<Timeframe> Openings()
    {
        List<Timeframe> openings = [];
        var days = definition.RepeatingTimeframes.SelectMany(window => new[] { -7, 0, 7 }.Select(window.ToTimeframeWithDayOffset));
        foreach (var day in days.OrderBy(day => day.startTimeMs))
            if (openings is [.., var last] && day.startTimeMs <= last.endTimeMs) last.endTimeMs = Math.Max(last.endTimeMs, day.endTimeMs);
            else openings.Add(day);
        return openings;
    }

    [GeneratedRegex("<.*?>")] private static partial Regex Tag();
}
