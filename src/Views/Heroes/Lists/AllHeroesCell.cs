using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Characters;
using Game.Heroes.Displays;
using Game.Kit;
using Game.Kit.Surfaces;

namespace Game.Heroes.Lists;

/// A hero or a dragon in a grid. It shows another one whenever its row is used again.
public sealed class AllHeroesCell : Component, IAllHeroesCell
{
    public enum CellState { Default, Selected, Locked }

    public event Action<IAllHeroesCell>? OnCellPressed;
    public event Action<IAllHeroesCell>? OnCellInfoPressed;

    public required HeroCell Cell { get; init; }
    public required Label SortLabel { get; init; }
    public required SceneObject InfoButton { get; init; }
    public required CharacterUpgradeNotification Badge { get; init; }

    public AllHeroesCellType CellType => AllHeroesCellType.Default;
    public ICharacter? Character { get; private set; }
    public Func<ICharacter, string>? SelectedSortDisplayFunc { set => SortLabel.Text = value?.Invoke(Character!) ?? ""; }

    public static AllHeroesCell Create(IPlaced row, float width)
    {
        var cell = row.HeroCell("", level: 0, stars: 0, width);
        var info = cell.Icon("info", 40).BottomRight(40, 40, x: 6, y: width * .24f);
        var view = cell.Object.Add(new AllHeroesCell
        {
            Cell = cell,
            SortLabel = cell.Text("", Letters.Bright(21)).Below(width, 28, gap: 4),
            InfoButton = info.Object,
            Badge = cell.UpgradeBadge(),
        });
        cell.Button.Clicked += () => view.OnCellPressed?.Invoke(view);
        info.Clickable().Clicked += () => view.OnCellInfoPressed?.Invoke(view);
        return view;
    }

    /// Where a touch chooses the character, a small button tells about it.
    public void Init(ICharacter character, bool isAssignMode = false)
    {
        Character = character;
        InfoButton.SetActive(isAssignMode);
        Badge.Init(character.Player, character);
        Cell.Show(Likeness(character, isAway: false), Likeness(character, isAway: true), character.Level);
    }

    public void SetState(CellState state) => (Cell.IsChosen, Cell.IsLocked) = (state == CellState.Selected, state == CellState.Locked);
    public void ClearAllCallbacks() => OnCellPressed = OnCellInfoPressed = null;

    static Still Likeness(ICharacter character, bool isAway) => Art.Cast.Heroes.ContainsKey(character.CharClass)
        ? new HeroPicture(character.CharClass, character.Rank, isAway)
        : new DragonPicture(character.CharClass, character.Rarity, isAway);
}
