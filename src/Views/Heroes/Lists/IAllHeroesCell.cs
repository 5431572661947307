using Engine;
using Game.Characters;

namespace Game.Heroes.Lists;

/// What stands in a grid of heroes: one of them, or something to be used on them.
public interface IAllHeroesCell : ISceneElement
{
    event Action<IAllHeroesCell>? OnCellPressed;
    event Action<IAllHeroesCell>? OnCellInfoPressed;

    AllHeroesCellType CellType { get; }
    ICharacter? Character { get; }

    void SetState(AllHeroesCell.CellState state);
    void ClearAllCallbacks();
}

/// A kind of cell that a row can make. The row knows no kind by its name.
public interface IAllHeroesCell<out TSelf> : IAllHeroesCell
{
    static abstract TSelf Create(ISceneElement at, float width);
}
