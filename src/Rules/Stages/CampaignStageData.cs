using System.Collections.Concurrent;
using Game.Campaign;
using Game.Characters;
using Game.Guides;
using Game.StaticData.Tables;
using Game.Tutorials;
using Infrastructure.Localization;

namespace Game.Stages;

public sealed class CampaignStageData : BasePVEBattleStageData
{
    static readonly ConcurrentDictionary<CharacterFaction, FullBattleRulesPack> ultraNightmarePacksByFaction = [];

    public PerDifficultyData<StageEnemyDefinitions> EnemyDefinitions { get; init; } = new();
    public PerDifficultyData<StageEnemyDefinitions?>? FriendlyExtrasDefinitions { get; init; }
    public PerDifficultyData<StageEnemyDefinitions?>? EnemyExtrasDefinitions { get; init; }
    public StageGuideDataObject? StageGuide { get; init; }

    /// A dialog before the party selection, about heroes that are useful in this battle.
    public IReadOnlyList<StoryState> PartyAdvice { get; init; } = [];

    /// The base id of the hero named in PartyAdvice, or 0.
    public int AdvisedHeroId { get; init; }
    public PerDifficultyData<BlitzGoalConfig> BlitzDefinitions { get; init; } = new();

    public override StageType StageType => StageType.CampaignBattleStage;

    /// The localized title of the stage. Uses the translation for this stage if there is one, otherwise the title from the content.
    public override string TitleLocalized => $"StageNames.{StageID}".TryTranslate() ?? title;
    public override string DescriptionLocalized => longDescription == "" ? "" : longDescription.Translate();

    public override StageEnemyDefinitions EnemyDefinition(SagaDifficulty difficulty) => EnemyDefinitions[difficulty];

    /// The conditions that the player's characters must meet in this campaign stage. Only the highest difficulty has any: heroes of the episode's faction, or
    /// dragons. Otherwise null.
    public override FullBattleRulesPack? GetStartRules(SagaDifficulty difficulty) =>
        difficulty == SagaDifficulty.UltraNightmare ? GetUltraNightmareRules() : null;

    public override bool AreDragonsSupportedFor(SagaDifficulty difficulty) =>
        AreDragonsSupported || (difficulty == SagaDifficulty.UltraNightmare && HasCampaignFaction());

    public override IReadOnlyList<IReadOnlyList<ICharacter>>? FriendlyExtrasWaves(SagaDifficulty sagaDifficulty,
        ICharacterFactory characterFactory, bool forDisplay) =>
        Extras(FriendlyExtrasDefinitions?[sagaDifficulty], characterFactory);

    public override IReadOnlyList<IReadOnlyList<ICharacter>>? EnemyExtrasWaves(SagaDifficulty sagaDifficulty,
        ICharacterFactory characterFactory, bool forDisplay) =>
        Extras(EnemyExtrasDefinitions?[sagaDifficulty], characterFactory);

    public bool HasCampaignFaction() => CharacterFactionExtenstion.CampaignFactionForEpisode(EpisodeNumberFromStageId()) != null;

    /// Returns 1 for "CampaignStage-E01-S03". -1 if the id has another format.
    public int EpisodeNumberFromStageId() =>
        StageID.Split('-') is [.., ['E', .. var number], _] && int.TryParse(number, out var episode) ? episode : -1;

    /// The rules for the highest campaign difficulty, where only heroes of the episode's faction may fight. Null if the episode has no faction.
    public FullBattleRulesPack? GetUltraNightmareRules() =>
        CharacterFactionExtenstion.CampaignFactionForEpisode(EpisodeNumberFromStageId()) is not { } faction ? null
        : ultraNightmarePacksByFaction.GetOrAdd(faction, faction => new() { IndividualRules = [BattleRule.CreateFactionRequirement(faction)] });
}
