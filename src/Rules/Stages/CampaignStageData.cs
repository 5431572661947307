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

    /// Says before the battle who would be of use in it, since there it would be too late.
    public IReadOnlyList<StoryState> PartyAdvice { get; init; } = [];

    /// The base id of the hero whom the advice names, or 0.
    public int AdvisedHeroId { get; init; }
    public PerDifficultyData<BlitzGoalConfig> BlitzDefinitions { get; init; } = new();

    public override StageType StageType => StageType.CampaignBattleStage;

    /// A text under the stage's id wins over the name that was written.
    public override string TitleLocalized => $"StageNames.{StageID}".TryTranslate() ?? title;
    public override string DescriptionLocalized => longDescription == "" ? "" : longDescription.Translate();

    public override StageEnemyDefinitions EnemyDefinition(SagaDifficulty difficulty) => EnemyDefinitions[difficulty];

    /// The hardest difficulty belongs to the heroes whose home the episode is, and to dragons.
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

    /// 1 for "CampaignStage-E01-S03", -1 for what has another form.
    public int EpisodeNumberFromStageId() =>
        StageID.Split('-') is [.., ['E', .. var number], _] && int.TryParse(number, out var episode) ? episode : -1;

    /// Stages of one faction share their rules.
    public FullBattleRulesPack? GetUltraNightmareRules() =>
        CharacterFactionExtenstion.CampaignFactionForEpisode(EpisodeNumberFromStageId()) is not { } faction ? null
        : ultraNightmarePacksByFaction.GetOrAdd(faction, faction => new() { IndividualRules = [BattleRule.CreateFactionRequirement(faction)] });
}
