using Engine;
using Engine.Building;

namespace Game.Heroes.Lists;

/// One row of a grid. It keeps its cells for the characters that it will show next.
public sealed class AllHeroesRow : Component
{
    const float Gap = 12, Top = 10, BigShape = 1.6f, Shape = 1.14f;
    readonly List<AllHeroesCell> heroCells = [];
    readonly List<IAllHeroesCell> cells = [];
    (bool IsBig, int Count) layout;

    public static TemplateRef<Component> Template { get; } = new(static root => root.Head(0).Add(new AllHeroesRow()));

    public IReadOnlyList<IAllHeroesCell> Cells => cells;
    float CellWidth => Object.Size.X / layout.Count - Gap;

    public void Init(bool isBigCells, int cellsPerRow)
    {
        Clear();
        if (layout == (isBigCells, cellsPerRow)) return;
        layout = (isBigCells, cellsPerRow);
        Object.Clear();
        heroCells.Clear();
    }

    /// Cells of other kinds belong to whoever made them, and are only hidden.
    public void Clear()
    {
        foreach (var cell in cells) cell.Object.SetActive(false);
        cells.Clear();
    }

    /// One that isn't in the row yet.
    public AllHeroesCell TakeHeroCell()
    {
        if (heroCells.Find(cell => !cells.Contains(cell)) is { } free) return free;
        heroCells.Add(AllHeroesCell.Create(this, CellWidth));
        return heroCells[^1];
    }

    /// At the right of those before it.
    public void Add(IAllHeroesCell cell)
    {
        if (cell.Object.Parent != Object) Object.Add(cell.Object);
        cell.TopLeft(CellWidth, CellWidth * (layout.IsBig ? BigShape : Shape), x: Gap / 2 + cells.Count * (CellWidth + Gap), y: Top).Object.SetActive(true);
        cells.Add(cell);
    }
}
