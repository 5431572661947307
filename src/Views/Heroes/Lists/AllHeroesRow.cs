using Engine;
using Engine.Building;

namespace Game.Heroes.Lists;

/// A row of a list with cells of different types. Removed cells are kept for reuse.
public sealed class AllHeroesRow : Component
{
    public const int CELLS_PER_ROW = 5, BIG_CELLS_PER_ROW = 4;
    const float Gap = 11, Top = 12;
    readonly List<IAllHeroesCell> cells = [], spare = [];
    int cellsPerRow;

    public static TemplateInstantiator<Component> Template { get; } = new(static root => root.DockTop(0).Add(new AllHeroesRow()));

    public IReadOnlyList<IAllHeroesCell> Cells => cells;
    float CellWidth => MathF.Floor(Object.Size.X / cellsPerRow - Gap);

    /// Clears this row of the hero list and sets its number of cells.
    public void Init(int newCellsPerRow)
    {
        Clear();
        if (cellsPerRow == newCellsPerRow) return;
        cellsPerRow = newCellsPerRow;
        Object.Clear();
        spare.Clear();
    }

    public void Clear()
    {
        foreach (var cell in cells)
        {
            cell.Object.SetActive(false);
            spare.Add(cell);
        }
        cells.Clear();
    }

    /// Adds a cell to this row of the hero list, to the right of the previous ones.
    public T AddCell<T>() where T : Component, IAllHeroesCell<T>
    {
        var cell = TakeSpare<T>() ?? Make<T>();
        var step = Object.Size.X / cellsPerRow;
        cell.TopLeft(x: MathF.Round(cells.Count * step + (step - CellWidth) / 2), y: Top).Object.SetActive(true);
        cell.Object.Index = cells.Count;
        cells.Add(cell);
        return cell;
    }

    /// Creates a cell outside of the scene, so that it is complete when its components are initialized.
    T Make<T>() where T : Component, IAllHeroesCell<T>
    {
        var cell = T.Create(new SceneObject("Apart"), CellWidth);
        Object.Add(cell.Object);
        return cell;
    }

    T? TakeSpare<T>() where T : Component
    {
        for (var i = 0; i < spare.Count; i++)
            if (spare[i] is T { IsAlive: true } cell && cell.GetType() == typeof(T))
            {
                spare.RemoveAt(i);
                return cell;
            }
        return null;
    }
}
