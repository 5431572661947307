using Game.Campaign;
using Game.Characters;
using Game.Dragons;
using Game.Heroes.Card;
using Game.Heroes.Lists;
using static Game.Heroes.Lists.IAllHeroesDataProvider;

namespace Game.Heroes.Army;

/// Provides the content of the list of heroes and dragons: the player's heroes or, if IsSelectingDragons is set, all existing dragons.
public sealed class HeroesScreenViewModel(IUnlockConditionsManager unlocks, IDragonsNotificationHelper dragons) : IAllHeroesDataProvider
{
    public event Action? OnResortRequired;

    public bool IsSelectingDragons
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            OnResortRequired?.Invoke();
        }
    }

    /// What the player should do on a hero's card, if anything. The tutorial hand points at this hero, who is listed first.
    public HeroCardTutorialTarget? Task { get; set; }

    public bool AreDragonsLocked => !unlocks.IsUnlocked(UnlockItemType.Dragons);
    public bool ShouldShowDragonsLockScreen => IsSelectingDragons && AreDragonsLocked;
    public string DragonLockedText => unlocks.LockedFeatureTooltipText(UnlockItemType.Dragons) ?? "";
    public bool HasDragonsTabNotification => !AreDragonsLocked && dragons.CanPurchaseAnyDragon();

    public CharacterType CharacterPoolType => IsSelectingDragons ? CharacterType.Dragon : CharacterType.Hero;
    public CharacterWorldStatus DefaultFilterStatus => CharacterWorldStatus.Reserves;
    public bool ShouldShowAllPossibleCharacters => true;
    public IReadOnlyList<ICharacter> SelectedCharacters => Task is { } task ? [task.Hero] : [];

    public AllHeroesCell.CellState GetCellState(IAllHeroesCell cell) => AllHeroesCell.CellState.Default;

    public IAllHeroesCell CreateCellForIndex(int cellIndex, AllHeroesRow row,
        IReadOnlyList<ICharacter> allHeroesCharacters, string sortingMethod, bool filterIsAscending)
    {
        if (IsSelectingDragons)
        {
            var dragon = row.AddCell<AllHeroesDragonArmyCell>();
            dragon.Init(allHeroesCharacters[cellIndex]);
            return dragon;
        }
        var hero = row.AddCell<AllHeroesCell>();
        hero.Init(allHeroesCharacters[cellIndex]);
        hero.ShowUpgrades();
        hero.ShowHand(hero.Character == Task?.Hero);
        return hero;
    }
}
