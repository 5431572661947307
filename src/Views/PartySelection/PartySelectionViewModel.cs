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

/// One opening of the party selection: the draft, what the grid asks about it, and what the opener wants to see around it.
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

    /// The grid sorts anew with it.
    public event Action? OnUpdateFilterRequired;

    public PartyDraft Draft { get; }
    public required IBattleStageFlowBottomActionsViewModel BattleStageFlowBottomActionsViewModel { get; init; }
    public required string TitleText { get; init; }
    public required TopPanelState TopPanelState { get; init; }
    public required BattleCurrencyType BattleCurrencyType { get; init; }
    public IPartySummaryRequirementsViewModel? PartySummaryRequirementsViewModel { get; init; }

    /// The player has left without accepting.
    public Action? OnViewDismissed { get; init; }

    /// What the stage asks for; else how strong its enemies are, and of which classes the last.
    /// Whoever comes from a victory hasn't seen its dialog, and that of a raid doesn't tell.
    public string SubtitleText => PartyLimitationInfoViewModel.ExtractRankCapText(Battle.PotentialRankCap ?? 0) is { Length: > 0 } limit ? limit
        : Battle.StageData is CampaignStageData or TowerAttackStageData ? PowerBeside(Draft.SelectedPartyPower, enemies ??= LookAhead(Battle.StageData))
        : "";
    public bool ShouldShowArenaSeasonalStatuses
        => Battle.StageData?.ShouldApplyPrefixedStatuses ?? Battle.BattleConfigKey == PlayerPartyKeyProvider.RuzOriDefensePartyKey;

    /// What the party lacks, where a number can tell it.
    public string? DisabledTooltipText
    {
        get
        {
            if (Draft.Rules.Lacking(Draft.Heroes) is not { Rules: { } rules } lacking) return null;
            var kinds = string.Concat(rules.Select(services.options.GetVisualDataForBattleRule).OfType<SpriteFilterOption>().Select(kind => kind.Text + ' '));
            return kinds == "" ? null : "PreBattle.RequirementTooltipCounter"
                .Translate(("matchingCount", Draft.Heroes.Count(rules.DoesCharacterSatisfy)), ("required", lacking.RequiredCount), ("limitationsText", kinds))
                .InCapitals();
        }
    }

    /// They stand first, and after them whom the stage's advice names. Who joins or leaves keeps his place in the list until it is sorted anew.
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

    /// None once it is won.
    CampaignStageData? AdvisedStage => Battle.ShouldShowDialogs ? Battle.StageData as CampaignStageData : null;

    /// Once, until the stage is won.
    public IReadOnlyList<StoryState> TakeAdvice()
    {
        var advice = isAdviceTaken ? [] : AdvisedStage?.PartyAdvice ?? [];
        isAdviceTaken = true;
        return advice;
    }

    bool IsAdvised(ICharacter character) => character.BaseId == AdvisedStage?.AdvisedHeroId;

    static string PowerBeside(int party, (int Power, string Classes) enemies)
    {
        var text = CampaignBattleStageInfoViewModel.PowerBeside(party, enemies.Power);
        return (CampaignBattleStageInfoViewModel.IsDangerous(party, enemies.Power) ? $"<color={GameColors.CommonColorPalette.Danger}>{text}</color>" : text)
            + enemies.Classes;
    }

    (int, string) LookAhead(IBattleStageData stage)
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
        : Draft.IsOfNoUse(character) ? CellState.OfNoUse
        : IsAdvised(character) ? CellState.Advised : CellState.Default;

    /// True if the character may be chosen. Else the player is asked to set it free, and the caller hears when that is done.
    public bool HandleCharacterPreSelectionLocks(ICharacter character, Action onCharacterUnlocked)
    {
        if (Draft.IsCharacterSelected(character) || !Draft.IsLocked(character)) return true;
        if (Draft.IsAssignedElsewhere(character)) services.locks.ShowLockDialogAndUnassign(character, Draft.PartyKey, onCharacterUnlocked);
        else services.parties.Training!.ShowLockDialog(character, onCharacterUnlocked);
        return false;
    }
}
