using Game.Characters;
using Game.Characters.Growth;
using Game.Heroes.Lists;
using Game.PartySelection;
using Game.Players;
using Game.StaticData;
using Game.StaticData.Economy;
using Infrastructure.Localization;

namespace Game.Altars;

/// An altar, where the player upgrades a character by sacrificing items and other characters. Stores his selection. Nothing is taken before he presses the
/// button.
public abstract partial class BaseAltarViewModel(AltarDependencies services)
{
    readonly List<ICharacter> sacrificedCharacters = [];
    readonly SuspendedSacrificeLocks suspendedLocks = new();
    readonly HashSet<ICharacter> unequipping = [];

    public event Action? OnRefreshRequired;
    /// Raised when the character to upgrade at the altar was changed or selected again. The lists of heroes and items that the player can give for the
    /// upgrade should then be created anew.
    public event Action? OnTargetChanged;

    public abstract AltarType Type { get; }
    public ICharacter? TargetCharacter { get; private set; }
    public IReadOnlyList<ICharacter> SacrificedCharacters => sacrificedCharacters;

    /// The heroes selected for sacrifice that the player might regret losing: those in a party, those he has upgraded, and the last of their kind.
    public IReadOnlyList<ICharacter> MissedCharacters => sacrificedCharacters.FindAll(hero => IsUpgraded(hero) || IsLastOfKind(hero) || IsInParty(hero));

    /// The player's items that can be used at this altar to upgrade the selected character.
    public IReadOnlyList<AltarItemCellViewModel> Items { get; private set; } = [];

    public virtual int SacrificesCount => sacrificedCharacters.Count + Items.Sum(item => item.ItemsUsed);
    public virtual bool IsSacrificeAllowed => false;
    public virtual string SacrificeNotAllowedMessage => "Altars.AllSlotsFull".Translate();
    public UpgradeUnavailableMessage? BlockReason => TargetCharacter is { } target ? BlockReasonOf(target) : null;
    public bool ShouldAllowDeselectTarget => TargetCharacter is { IsDragon: false };

    public string StepGuideText => TargetCharacter is null ? "Altars.SelectHeroTitle".Translate(("altarActionType", ActionKey.Translate())) : OfferingText;

    protected AltarDependencies Services => services;
    protected IPlayer Player => services.Players.Player;
    protected static GameEconomyDataObject Economy => DataLoader.GameEconomyData;

    /// The text key of the verb in "Choose a hero to…".
    protected abstract string ActionKey { get; }

    protected virtual string OfferingText
        => $"{"Altars.ChooseOfferings".Translate()}  –  {"Altars.SelectedCount".Translate(("selectedCount", SacrificesCount))}";

    /// Sets the character to upgrade at the altar, and deselects the heroes and items to give for the upgrade.
    public void SetTargetCharacter(ICharacter? character)
    {
        TargetCharacter = character;
        ClearOffering();
        Items = [];
        Items = HeldItems();
        if (character is not null && IsTraining(character)) services.Training!.RestartCharacterTraining(character);
        OnTargetChanged?.Invoke();
        InvokeRefreshEvents();
    }

    /// Selects or deselects a hero at the altar, either to be upgraded or to be sacrificed. If there is an obstacle, returns it and changes nothing. Heroes
    /// needed for a fusion are accepted only with ignoreFusion, after the player has confirmed.
    public SacrificeObstacle OnCharacterPressed(ICharacter character, bool ignoreFusion = false)
    {
        if (TargetCharacter is null) SetTargetCharacter(character);
        else if (character == TargetCharacter)
        {
            if (ShouldAllowDeselectTarget) SetTargetCharacter(null);
        }
        else
        {
            if (!sacrificedCharacters.Remove(character))
            {
                if (ObstacleTo(character, ignoreFusion) is not SacrificeObstacle.None and var obstacle) return obstacle;
                sacrificedCharacters.Add(character);
            }
            InvokeRefreshEvents();
        }
        return SacrificeObstacle.None;
    }

    /// Removes the player's lock from a hero, so that he can be sacrificed at the altar. He is locked again when he is no longer selected for the sacrifice.
    public void Unlock(ICharacter character) => suspendedLocks.Unlock(character);

    /// Confirms that the hero's artifacts return to the storage when he is sacrificed. Heroes who are deselected keep them.
    public void ConfirmUnequip(ICharacter character) => unequipping.Add(character);

    /// Called when the player has answered whether a hero may leave his current task to be sacrificed at the altar. If he accepts, the hero is released and
    /// selected for the sacrifice, unless there is another obstacle.
    public SacrificeObstacle HandleUnAssignInteraction(ICharacter character, bool didAccept)
    {
        services.Analytics.ReportAltarUnassignCharacter(character, AnalyticsGameSource, didAccept);
        if (!didAccept) return SacrificeObstacle.None;
        var worldStatus = character.Status;
        Player.AddCharacterToReserves(character);
        services.Assignments.UpdateAssignmentStatusIfNeeded(worldStatus, shouldUpdateImmediately: false);
        return OnCharacterPressed(character);
    }

    /// Uses one item for the altar's upgrade, and removes all other sacrifices that were selected.
    public void UseAlone(AltarItemCellViewModel item)
    {
        ClearOffering();
        item.SetItemsUsed(1);
    }

    /// Updates the heroes and items that the player has selected for sacrifice at the altar, after he was on another screen. Items may have been used there,
    /// or heroes locked against sacrifice. False if something was removed.
    public bool Recount()
    {
        if (TargetCharacter is not { } target) return true;
        if (!IsOwned(target))
        {
            SetTargetCharacter(null);
            return false;
        }
        var before = SacrificesCount;
        RemoveUnavailable();
        Items = HeldItems();
        InvokeRefreshEvents();
        return SacrificesCount == before;
    }

    public bool ShouldIncludeCharacter(ICharacter character)
        => TargetCharacter is not { } target ? ShouldIncludeCharacterForTarget(character) : character != target
            && ShouldIncludeCharacterForSacrifice(character, target);

    public bool ShouldHeroCellBeLocked(ICharacter character) => TargetCharacter is not null && (character.IsSacrificeLocked() || IsTraining(character));

    /// True if a fusion needs this hero, to mark him in the list.
    public bool IsNeededForFusion(ICharacter character) => TargetCharacter is not null && IsWantedForFusion(character.BaseId);

    /// A text over the character's cell while the player chooses whom to upgrade. Null for none.
    public virtual string? GetSpecificOverlayText(ICharacter character) => null;

    /// True if everything but the gold is available for upgrading this character. For badges.
    public virtual bool IsReadyFor(ICharacter character) => false;

    protected abstract UpgradeUnavailableMessage? BlockReasonOf(ICharacter target);
    protected virtual bool ShouldIncludeCharacterForTarget(ICharacter character) => false;
    protected virtual bool ShouldIncludeCharacterForSacrifice(ICharacter character, ICharacter target) => false;

    /// Creates the cells for the items that can be used at this altar to upgrade the hero, in the order in which they are shown.
    protected virtual IEnumerable<AltarItemCellViewModel> CreateItems(ICharacter target) => [];

    protected virtual void ClearOffering()
    {
        sacrificedCharacters.Clear();
        foreach (var item in Items) item.Reset();
    }

    protected virtual void RemoveUnavailable()
    {
        sacrificedCharacters.RemoveAll(hero => !IsOwned(hero) || !ShouldIncludeCharacter(hero) || ShouldHeroCellBeLocked(hero)
            || NeedsUnequipConfirmation(hero));
        if (sacrificedCharacters.Count >= Player.AllCharacters.Count) sacrificedCharacters.Clear();
        foreach (var item in Items.Where(item => item.ItemsUsed > item.ItemsAvailable)) item.SetItemsUsed(item.ItemsAvailable);
    }

    protected virtual void InvokeRefreshEvents()
    {
        suspendedLocks.RelockAllExcept(sacrificedCharacters);
        unequipping.IntersectWith(sacrificedCharacters);
        foreach (var item in Items) item.Refresh();
        OnRefreshRequired?.Invoke();
    }

    SacrificeObstacle ObstacleTo(ICharacter hero, bool ignoreFusion)
        => !IsSacrificeAllowed || !ShouldIncludeCharacter(hero) ? SacrificeObstacle.NotAllowed
            : sacrificedCharacters.Count + 1 >= Player.AllCharacters.Count ? SacrificeObstacle.LastHero
            : hero.Status == CharacterWorldStatus.RuzOriArena ? SacrificeObstacle.Arena
            : !string.IsNullOrEmpty(hero.AssignedStructureId) ? SacrificeObstacle.Structure
            : IsTraining(hero) ? SacrificeObstacle.Training
            : hero.IsSacrificeLocked() ? SacrificeObstacle.Locked
            : !ignoreFusion && IsWantedForFusion(hero.BaseId) ? SacrificeObstacle.Fusion
            : NeedsUnequipConfirmation(hero) ? SacrificeObstacle.Artifacts
            : SacrificeObstacle.None;

    /// The player's items that this altar accepts. Those that are already listed keep the number that the player has selected. Returns the same list if no
    /// kind of item was added or removed.
    IReadOnlyList<AltarItemCellViewModel> HeldItems()
    {
        if (TargetCharacter is null) return [];
        AltarItemCellViewModel[] held =
        [
            .. from item in CreateItems(TargetCharacter)
               where item.ItemsAvailable > 0
               select Items.FirstOrDefault(shown => shown.ItemId == item.ItemId) ?? item,
        ];
        return held.SequenceEqual(Items) ? Items : held;
    }

    bool IsWantedForFusion(int baseId)
        => services.Fusions.IsCharacterRequiredForAnyActiveFusion(baseId) && !services.Fusions.IsFusionWarningIgnoredForCharacter(baseId);
    bool IsLastOfKind(ICharacter hero) => Player.AllCharacters.Except(sacrificedCharacters).All(other => other.BaseId != hero.BaseId);
    bool IsInParty(ICharacter hero) => Player.IsInParty(hero);

    static bool IsUpgraded(ICharacter hero) => hero.Rank > Economy.characterInitialRankPerRarity[hero.Rarity] || hero.AscensionLevel > 0
        || hero.Level > CharacterProgressionConfig.GetRankConfig(hero.Rank, hero.IsDragon).BaseLevel
        || hero.TotalAbilityUpgrades > 0 || hero.Data.SelectedTalentPerTier.Count > 0;

    bool NeedsUnequipConfirmation(ICharacter hero) => hero.HasArtifacts && !unequipping.Contains(hero);
    bool IsTraining(ICharacter hero) => services.Training?.IsLocked(hero) == true;
    bool IsOwned(ICharacter character) => (character.IsDragon ? Player.AllDragons : Player.AllCharacters).Contains(character);
}
