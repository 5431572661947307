using Game.Characters;
using Game.Characters.Growth;
using Game.Heroes.Lists;
using Game.PartySelection;
using Game.Players;
using Game.StaticData;
using Game.StaticData.Economy;
using Infrastructure.Localization;

namespace Game.Altars;

/// One altar: a target, and what the player has laid around it. Nothing is taken before the button is pressed.
public abstract partial class BaseAltarViewModel(AltarDependencies services)
{
    readonly List<ICharacter> sacrificedCharacters = [];
    readonly TemporaryHeroUnlocks unlocked = new();
    readonly HashSet<ICharacter> undressing = [];

    public event Action? OnRefreshRequired;
    /// There is another target, or the same one anew: the list begins again.
    public event Action? OnTargetChanged;

    public abstract AltarType Type { get; }
    public ICharacter? TargetCharacter { get; private set; }
    public IReadOnlyList<ICharacter> SacrificedCharacters => sacrificedCharacters;

    /// Of the offered heroes those who stand in a party, whom the player has raised, or who are the last of their kind.
    public IReadOnlyList<ICharacter> MissedCharacters => sacrificedCharacters.FindAll(hero => IsRaised(hero) || IsLastOfKind(hero) || IsInParty(hero));

    /// The kinds of items that are counted out here, and of which the player has any.
    public IReadOnlyList<AllHeroesItemCellViewModel> Items { get; private set; } = [];

    public virtual int SacrificesCount => sacrificedCharacters.Count + Items.Sum(item => item.ItemsUsed);
    public virtual bool IsSacrificeAllowed => false;
    public virtual string SacrificeNotAllowedMessage => "Altars.AllSlotsFull".Translate();
    public AltarBlockReason? BlockReason => TargetCharacter is { } target ? DeadEndOf(target) : null;
    public bool ShouldAllowDeselectTarget => TargetCharacter is { IsDragon: false };

    public string StepGuideText => TargetCharacter is null ? "Altars.SelectHeroTitle".Translate(("altarActionType", ActionKey.Translate())) : OfferingText;

    protected AltarDependencies Services => services;
    protected IPlayer Player => services.Players.LocalPlayer ?? throw new InvalidOperationException("An altar needs a player.");
    protected static GameEconomyDataObject Economy => DataLoader.GameEconomyData;

    /// The text key of the verb in "Choose a hero to…".
    protected abstract string ActionKey { get; }

    protected virtual string OfferingText
        => $"{"Altars.ChooseOfferings".Translate()}  –  {"Altars.SelectedCount".Translate(("selectedCount", SacrificesCount))}";

    /// With nothing laid around it.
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

    /// Chooses the target, lays a hero on the altar, or takes either back. Where something stands in the way, nothing changes.
    /// A hero whom a fusion needs is laid down only with ignoreFusion, after the player was asked.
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

    /// As long as he lies on the altar.
    public void Unlock(ICharacter character) => unlocked.Unlock(character);

    /// What he wears goes into the bag when he leaves for good. Whoever stays keeps it on.
    public void ConfirmUnequip(ICharacter character) => undressing.Add(character);

    /// For one who stands elsewhere: if the player agrees, he leaves his post and comes to the altar, unless something else is in the way.
    public SacrificeObstacle HandleUnAssignInteraction(ICharacter character, bool didAccept)
    {
        services.Analytics.ReportAltarUnassignCharacter(character, AnalyticsGameSource, didAccept);
        if (!didAccept) return SacrificeObstacle.None;
        var post = character.Status;
        Player.AddCharacterToReserves(character);
        services.Assignments.UpdateAssignmentStatusIfNeeded(post, shouldUpdateImmediately: false);
        return OnCharacterPressed(character);
    }

    /// An item that takes the place of all else.
    public void UseAlone(AllHeroesItemCellViewModel item)
    {
        ClearOffering();
        item.SetItemsUsed(1);
    }

    /// Things may have come, gone or been locked while the player was elsewhere. False if something had to leave the altar.
    public bool Recount()
    {
        if (TargetCharacter is not { } target) return true;
        if (!IsOwned(target))
        {
            SetTargetCharacter(null);
            return false;
        }
        var before = SacrificesCount;
        DropWhatIsGone();
        Items = HeldItems();
        InvokeRefreshEvents();
        return SacrificesCount == before;
    }

    public bool ShouldIncludeCharacter(ICharacter character)
        => TargetCharacter is not { } target ? ShouldIncludeCharacterForTarget(character) : character != target
            && ShouldIncludeCharacterForSacrifice(character, target);

    public bool ShouldHeroCellBeLocked(ICharacter character) => TargetCharacter is not null && (character.IsSacrificeLocked() || IsTraining(character));

    /// Marks a hero whom a fusion needs, before the player chooses him.
    public bool IsNeededForFusion(ICharacter character) => TargetCharacter is not null && IsWantedForFusion(character.BaseId);

    /// Over the cell of one who might become the target.
    public virtual string? GetSpecificOverlayText(ICharacter character) => null;

    /// For badges: all but the gold is at hand.
    public virtual bool IsReadyFor(ICharacter character) => false;

    protected abstract AltarBlockReason? DeadEndOf(ICharacter target);
    protected virtual bool ShouldIncludeCharacterForTarget(ICharacter character) => false;
    protected virtual bool ShouldIncludeCharacterForSacrifice(ICharacter character, ICharacter target) => false;

    /// In the order in which they are shown.
    protected virtual IEnumerable<AllHeroesItemCellViewModel> CreateItems(ICharacter target) => [];

    protected virtual void ClearOffering()
    {
        sacrificedCharacters.Clear();
        foreach (var item in Items) item.Reset();
    }

    protected virtual void DropWhatIsGone()
    {
        sacrificedCharacters.RemoveAll(hero => !IsOwned(hero) || !ShouldIncludeCharacter(hero) || ShouldHeroCellBeLocked(hero) || IsToBeAskedForGear(hero));
        if (sacrificedCharacters.Count >= Player.AllCharacters.Count) sacrificedCharacters.Clear();
        foreach (var item in Items.Where(item => item.ItemsUsed > item.ItemsAvailable)) item.SetItemsUsed(item.ItemsAvailable);
    }

    protected virtual void InvokeRefreshEvents()
    {
        unlocked.RelockAllExcept(sacrificedCharacters);
        undressing.IntersectWith(sacrificedCharacters);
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
            : IsToBeAskedForGear(hero) ? SacrificeObstacle.Artifacts
            : SacrificeObstacle.None;

    /// Those that are shown already keep their counts; if no kind has come or gone, it is the same list.
    IReadOnlyList<AllHeroesItemCellViewModel> HeldItems()
    {
        if (TargetCharacter is null) return [];
        AllHeroesItemCellViewModel[] held =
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

    static bool IsRaised(ICharacter hero) => hero.Rank > Economy.characterInitialRankPerRarity[hero.Rarity] || hero.AscensionLevel > 0
        || hero.Level > CharacterProgressionConfig.GetRankConfig(hero.Rank, hero.IsDragon).BaseLevel
        || hero.TotalAbilityUpgrades > 0 || hero.Data.SelectedTalentPerTier.Count > 0;

    bool IsToBeAskedForGear(ICharacter hero) => hero.HasArtifacts && !undressing.Contains(hero);
    bool IsTraining(ICharacter hero) => services.Training?.IsLocked(hero) == true;
    bool IsOwned(ICharacter character) => (character.IsDragon ? Player.AllDragons : Player.AllCharacters).Contains(character);
}
