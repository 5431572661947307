using Game.Battles;
using Game.Battles.Costs;
using Game.Campaign;
using Game.Characters;
using Game.Completion.Actions;
using Game.Currencies;
using Game.Heroes.Lists;
using Game.Players;
using Game.Stages;
using Game.StaticData.Colors;
using Game.Tutorials;
using Game.Wording;
using Infrastructure.Localization;
using static Game.Heroes.Lists.AllHeroesCell;
using static Game.Heroes.Lists.IAllHeroesDataProvider;

namespace Game.PartySelection;

/// The data of the party selection, created each time it is opened: the party that the player is changing, the list of available heroes, and the options with
/// which the selection was opened.
public sealed partial class PartySelectionViewModel : IAllHeroesDataProvider
{
    static readonly TopPanelState DEFAULT_TOP_PANEL_STATE = new([], [TopPanelCurrency.Energy]);
    readonly Factory services;
    IReadOnlyList<ICharacter>? listedFirst;
    (int Power, string Classes)? enemies;
    bool isAdviceTaken;

    PartySelectionViewModel(Factory services, PartyDraft draft)
    {
        (this.services, Draft) = (services, draft);
        draft.OnModeChanged += () => OnUpdateFilterRequired?.Invoke();
    }

    /// Raised when the list of characters to choose from must be filtered and sorted again.
    public event Action? OnUpdateFilterRequired;

    public PartyDraft Draft { get; }
    public required IBattleStageFlowBottomActionsViewModel BattleStageFlowBottomActionsViewModel { get; init; }
    public required string TitleText { get; init; }
    public required TopPanelState TopPanelState { get; init; }
    public required BattleCurrencyType BattleCurrencyType { get; init; }
    public IPartySummaryRequirementsViewModel? PartySummaryRequirementsViewModel { get; init; }

    /// Called if the player leaves the party selection without confirming it.
    public Action? OnViewDismissed { get; init; }

    /// The subtitle of the party selection: the restriction of the stage, otherwise the power of its enemies and the classes in the last wave.
    public string SubtitleText => PartyLimitationInfoViewModel.ExtractRankCapText(Battle.PotentialRankCap ?? 0) is { Length: > 0 } limit ? limit
        : Battle.StageData is CampaignStageData or TowerAttackStageData
            ? DescribePowers(Draft.SelectedPartyPower, enemies ??= SummarizeEnemies(Battle.StageData))
        : "";
    public bool ShouldShowArenaSeasonalStatuses
        => Battle.StageData?.ShouldApplyPrefixedStatuses ?? Battle.BattleConfigKey == PlayerPartyKeyProvider.RuzOriDefensePartyKey;

    /// Describes which kind of heroes the party still needs, and how many. Null if the party fulfils the rules, or if there is no short text for that kind.
    public string? DisabledTooltipText
    {
        get
        {
            if (Draft.Rules.FindUnmetMinimum(Draft.Heroes) is not { Rules: { } rules } missing) return null;
            var kinds = string.Concat(rules.Select(services.options.GetVisualDataForBattleRule).OfType<SpriteFilterOption>().Select(kind => kind.Text + ' '));
            return kinds == "" ? null : "PreBattle.RequirementTooltipCounter"
                .Translate(("matchingCount", Draft.Heroes.Count(rules.DoesCharacterSatisfy)), ("required", missing.RequiredCount), ("limitationsText", kinds))
                .InCapitals();
        }
    }

    /// The heroes at the top of the selection list: those in the party, then the one recommended for the stage. The order stays unchanged until the list is
    /// sorted again.
    public IReadOnlyList<ICharacter> SelectedCharacters =>
        listedFirst ??= [.. Draft.Heroes.Union((services.parties.Players.LocalPlayer?.AllCharacters ?? []).Where(IsAdvised))];
    public IReadOnlyList<ICharacter> SelectedDragons => Draft.SelectedDragon is { } dragon ? [dragon] : [];
    public CharacterType CharacterPoolType => Draft.IsInDragonSelectionMode ? CharacterType.Dragon : CharacterType.Hero;
    public CharacterWorldStatus DefaultFilterStatus => CharacterWorldStatus.Reserves;
    public int AvailableSlots => Draft.Places.Count;
    public bool HasPresetPicker => Draft.HasPresetPicker;
    public int SelectedPartyPreset => Battle.PartyKeyPreset ?? 0;

    public FullBattleRulesPack FullBattleRulesPack => new()
    {
        IndividualRules = Draft.IsInDragonSelectionMode ? Draft.Rules.ForDragons : Draft.Rules.ForHeroes,
        PartyRules = Draft.IsInDragonSelectionMode ? null : Draft.Rules.ForParty,
        RankCap = Battle.PotentialRankCap ?? 0,
    };

    BattleInfo Battle => Draft.Battle;

    /// The campaign stage for which characters give advice on choosing heroes. Null after the stage's first victory, and in other game modes.
    CampaignStageData? AdvisedStage => Battle.ShouldShowDialogs ? Battle.StageData as CampaignStageData : null;

    /// Returns the characters' advice on which heroes to choose for this campaign stage. Empty after the first call, and if the stage has no advice.
    public IReadOnlyList<StoryState> TakeAdvice()
    {
        var advice = isAdviceTaken ? [] : AdvisedStage?.PartyAdvice ?? [];
        isAdviceTaken = true;
        return advice;
    }

    bool IsAdvised(ICharacter character) => character.BaseId == AdvisedStage?.AdvisedHeroId;

    static string DescribePowers(int party, (int Power, string Classes) enemies)
    {
        var text = CampaignBattleStageInfoViewModel.DescribePowers(party, enemies.Power);
        return (CampaignBattleStageInfoViewModel.IsDangerous(party, enemies.Power) ? $"<color={GameColors.CommonColorPalette.Danger}>{text}</color>" : text)
            + enemies.Classes;
    }

    (int, string) SummarizeEnemies(IBattleStageData stage)
    {
        var waves = stage.EnemyWaves(Battle.difficulty, services.characters, forDisplay: true);
        var classes = waves[^1].Where(enemy => !enemy.IsThingOrMinion).Select(enemy => enemy.ClassId).Order().Select(GameConsts.InlineSprites.ClassSpriteName);
        return (PowerCalculationHelper.CalcWavesStrength(waves, (stage as TowerAttackStageData)?.EnemyDragon), string.Concat(classes));
    }

    public void OnPlayerSorts() => listedFirst = null;

    public bool ShouldIncludeCharacter(ICharacter character) => Draft.Rules.Admits(character);

    public CellState GetCellState(IAllHeroesCell cell) => cell.Character is not { } character ? CellState.Default
        : Draft.IsCharacterSelected(character) ? CellState.Selected
        : Draft.IsLocked(character) ? CellState.Locked
        : Draft.WouldBreakRules(character) ? CellState.OfNoUse
        : IsAdvised(character) ? CellState.Advised : CellState.Default;

    /// True if the character can be selected. If it has another task or is in training, asks the player to release it from that, and then calls
    /// onCharacterUnlocked.
    public bool HandleCharacterPreSelectionLocks(ICharacter character, Action onCharacterUnlocked)
    {
        if (Draft.IsCharacterSelected(character) || !Draft.IsLocked(character)) return true;
        if (Draft.IsAssignedElsewhere(character)) services.locks.ShowLockDialogAndUnassign(character, Draft.PartyKey, onCharacterUnlocked);
        else services.parties.Training!.ShowLockDialog(character, onCharacterUnlocked);
        return false;
    }
}
