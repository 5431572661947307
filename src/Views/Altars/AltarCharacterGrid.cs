using Engine;
using Engine.Building;
using Game.Characters;
using Game.Heroes.Card;
using Game.Heroes.Lists;
using Game.Players;
using Game.Stages;
using Game.Tutorials;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Altars;

/// The list of characters below an altar, where the player upgrades a character by sacrificing others. Shows the characters that can be upgraded; when one is
/// selected, those that can be sacrificed for him.
public sealed class AltarCharacterGrid : Component, IAllHeroesDataProvider, AllHeroesAltarCell.IAltar
{
    [Inject] readonly AltarConfirmationDialogs confirmations = null!;
    [Inject] readonly CharacterCardOpener cards = null!;
    [Inject] readonly ITutorialService tutorial = null!;
    [Inject] readonly ILocalPlayerProvider players = null!;

    BaseAltarViewModel? altar;
    (object? Items, int Scrolls, int Heroes) listed;

    /// Raised when the player clicks a character in the altar's list.
    public event Action? Chosen;

    public required AllHeroesVisuals allHeroesVisuals { get; init; }
    public required float top { get; init; }

    /// The height below the list of heroes and items that is reserved for the altar's action button while a character to upgrade is selected.
    public required float end { get; init; }

    public IReadOnlyList<ICharacter> SelectedCharacters => altar?.SacrificedCharacters ?? [];
    public string SortingMethod
        => (tutorial.IsTutorialPlaying ? HeroSortOption.Power : RankAltar is null && Target is not { IsDragon: true } ? HeroSortOption.Rank
            : HeroSortOption.Rarity).Key;
    public bool IsDefaultAscending => tutorial.IsTutorialPlaying || Target is not null;
    public bool? IsRankFilterInteractable => RankAltar is null;
    public int RankFilterPredefinedValue => RankAltar?.SacrificeRankRequired ?? 0;
    public int NonHeroCellCount => listed.Scrolls + (altar?.Items.Count ?? 0);

    ICharacter? Target => altar?.TargetCharacter;
    RankUpAltarViewModel? RankAltar => Target is null ? null : altar as RankUpAltarViewModel;
    AbilitiesAltarViewModel? AbilitiesAltar => altar as AbilitiesAltarViewModel;
    (object?, int, int) Stock => (altar?.Items, AbilitiesAltar?.RelevantScrollsCount ?? 0, players.LocalPlayer?.AllCharacters.Count ?? 0);

    /// Shows the list of characters for an altar, with the filters of the request.
    public void Init(BaseAltarViewModel shown, AltarOpenSignal request)
    {
        altar = shown;
        ListenUntilNext(() => shown.OnTargetChanged += ResetList, () => shown.OnTargetChanged -= ResetList);
        ResetList();
        var filter = allHeroesVisuals.Filter;
        filter.IsSortingByRarity = request.shouldSortByRarity;
        filter.CharacterClassFilter = request.characterClass;
        if (request.filterByCharacterRole is { } role) filter.RoleOrCategoryFilter = new CharacterRoleOrCategory(role);
        allHeroesVisuals.Ready();                                 // the filter only raises events once the list has been shown
    }

    public void Leave() => altar = null;

    public void Refresh(bool isShown)
    {
        if (!allHeroesVisuals.Object.SetActiveState(isShown)) return;
        if (listed == Stock)
        {
            allHeroesVisuals.RefreshVisibleCells();
            allHeroesVisuals.RefreshData();
            return;
        }
        listed = Stock;
        allHeroesVisuals.Ready();
    }

    public bool ShouldIncludeCharacter(ICharacter character) => altar?.ShouldIncludeCharacter(character) == true;
    public bool ShouldHeroCellBeLocked(ICharacter character) => altar?.ShouldHeroCellBeLocked(character) == true;
    public bool IsWantedElsewhere(ICharacter character) => altar?.IsNeededForFusion(character) == true;
    public string? GetSpecificOverlayText(ICharacter character) => Target is null ? altar?.GetSpecificOverlayText(character) : null;
    public bool ShouldShowNotificationOnHero(ICharacter character) => Target is null && altar?.IsReadyFor(character) == true;

    public AllHeroesCell.CellState GetCellState(IAllHeroesCell cell)
        => (cell is AllHeroesSkillScrollCell scroll ? AbilitiesAltar?.IsScrollSelected(scroll.Index) == true : SelectedCharacters.Contains(cell.Character))
            ? AllHeroesCell.CellState.Selected
            : AllHeroesCell.CellState.Default;

    /// Creates a cell of the list at an altar: a hero, or an item that the altar uses. Items come before the heroes. Only skill scrolls come after them,
    /// unless the list starts with the weakest heroes.
    public IAllHeroesCell CreateCellForIndex(int cellIndex, AllHeroesRow row,
        IReadOnlyList<ICharacter> allHeroesCharacters, string sortingMethod, bool filterIsAscending)
    {
        var areHeroesFirst = AbilitiesAltar is not null && !(filterIsAscending && sortingMethod == HeroSortOption.Power.Key);
        var (hero, item) = areHeroesFirst ? (cellIndex, cellIndex - allHeroesCharacters.Count) : (cellIndex - NonHeroCellCount, cellIndex);
        if (hero >= 0 && hero < allHeroesCharacters.Count)
        {
            var cell = row.AddCell<AllHeroesAltarCell>();
            cell.Init(allHeroesCharacters[hero], this);
            return cell;
        }
        if (AbilitiesAltar is { } abilities)
        {
            var scroll = row.AddCell<AllHeroesSkillScrollCell>();
            scroll.Init(Target is { IsDragon: true }, abilities.GetRarityForScrollIndex(item) ?? abilities.RarityForSkillScrolls, item);
            return scroll;
        }
        var itemCell = row.AddCell<AltarItemCell>();
        itemCell.Init(altar!.Items[item]);
        return itemCell;
    }

    public void RegisterToExtraCellEvents(int cellIndex, IAllHeroesCell cell)
    {
        if (cell is not AltarItemCell itemCell) return;
        itemCell.OnDisabledCellPressed += () =>
            confirmations.Refuse(this, altar!.IsSacrificeAllowed ? "Altars.UsedAll".Translate() : altar.SacrificeNotAllowedMessage);
        itemCell.PreUseHook += (item, use) =>
        {
            if (item.IsMega) confirmations.AskAboutMega(altar!, item);
            else use();
        };
    }

    protected override void OnCreate()
    {
        allHeroesVisuals.onInfoPressed += (hero, all) => cards.Show(hero, all, CardViewMode.ViewOnly);
        allHeroesVisuals.onCellPressed += cell =>
        {
            if (altar is null) return;
            Chosen?.Invoke();
            if (cell.Character is { } hero) confirmations.SelectHero(altar, hero, this);
            else if (cell is AllHeroesSkillScrollCell scroll && AbilitiesAltar?.OnScrollPressed(scroll.Index) == false)
                confirmations.Refuse(this, altar.SacrificeNotAllowedMessage);
        };
    }

    void ResetList()
    {
        if (altar is null) return;
        listed = Stock;
        allHeroesVisuals.FullHeight(allHeroesVisuals.Object.Size.X, top, bottom: Target is null ? 28 : end);
        allHeroesVisuals.InitWithDataProvider(this);
        if (Target is { IsDragon: true } dragon) allHeroesVisuals.Filter.AddLockedFilter(BattleRule.CreateClassRequirement(dragon.ClassId));
        allHeroesVisuals.Ready();
    }
}
