using Engine;
using Engine.Building;
using Game.Characters;
using Game.Heroes.Displays;
using Game.Kit;
using Game.Screens.Tooltips;
using Game.Tutorials;
using Game.Widgets.Badges;

namespace Game.Heroes.Lists;

/// A hero or a dragon in a list. A click selects it, a long press opens its details. Reused for other characters.
public class AllHeroesCell : AllHeroesCellBase, IAllHeroesCell<AllHeroesCell>
{
    public enum CellState { Default = 0, Selected = 1, Locked = 2, OfNoUse = 3, Advised = 4 }

    CellState state;
    AllHeroesCellInfoOverlay? overlay;
    CharacterUpgradeNotification? upgradeBadge;
    TutorialHandObject? hand;

    public required HeroCell Cell { get; init; }
    public override ICharacter? Character => Cell.Character;

    /// Returns a text that replaces the selection and lock marks, for example the value by which the list is sorted. Null for none.
    public Func<ICharacter, AllHeroesCellInfoOverlay.Info>? SelectedSortDisplayFunc
    {
        get;
        set
        {
            field = value;
            ReloadData();
        }
    }

    /// The notification badges of the character's cell, placed below the number that shows the character's level.
    protected PanelNotificationController Badges => field ??= this.Badges().Move(y: Cell.Object.Size.X * -.37f);
    protected virtual AllHeroesCellInfoOverlay.Info? Info => Character is { } character ? SelectedSortDisplayFunc?.Invoke(character) : null;

    public static AllHeroesCell Create(ISceneElement parent, float width) => Create(parent, width, cell => new AllHeroesCell { Cell = cell });

    public void Init(ICharacter character, bool shouldShowClass = true, bool shouldShowStats = true, bool shouldShowCharacterLevel = true)
    {
        (Cell.ShowsClass, Cell.ShowsStars, Cell.ShowsLevel) = (shouldShowClass, shouldShowStats, shouldShowStats && shouldShowCharacterLevel);
        Cell.Show(character);
        ReloadData();
    }

    public void Init(int displayLevel, int rank, int ascend, ObjectRarity rarity) => Cell.Show(displayLevel, rank, ascend, rarity);

    /// Shows an arrow if the hero's rank can be increased, until the player has opened his details.
    public void ShowUpgrades() => (upgradeBadge ??= this.UpgradeBadge()).Init(Character?.Player, Character);

    public void ShowHand(bool isOn)
    {
        if (isOn) hand ??= this.PointingHand();
        hand?.Object.SetActive(isOn);
    }

    public void SetupNewNotification(bool isOn) => Badges.SetNewNotification("", isOn);
    public void SetupExclamationNotification(bool isOn) => Badges.SetExclamationNotification(isOn);

    public override void SetState(CellState state)
    {
        if (CellState.OfNoUse == state || CellState.OfNoUse == this.state) Cell.IsAway = state == CellState.OfNoUse;
        if (CellState.Advised == state || CellState.Advised == this.state) SetupExclamationNotification(state == CellState.Advised);
        this.state = state;
        ReloadData();
    }

    public virtual void ReloadData()
    {
        var info = Info;
        (Cell.IsChosen, Cell.IsLocked) = (info is null && state == CellState.Selected, info is null && state == CellState.Locked);
        if (info is not null) overlay ??= AllHeroesCellInfoOverlay.Create(this);
        overlay?.UpdateInfo(info);
    }

    protected static T Create<T>(ISceneElement parent, float width, Func<HeroCell, T> make) where T : AllHeroesCell
    {
        var cell = parent.HeroCell(character: null, width).Named();
        var view = cell.Object.Add(make(cell));
        cell.Button.Clicked += view.CellPressed;
        cell.Button.LongPressed += view.InfoPressed;
        return view;
    }
}
