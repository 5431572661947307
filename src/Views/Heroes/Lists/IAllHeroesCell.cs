using Engine;
using Game.Characters;

namespace Game.Heroes.Lists;

/// A cell in a list of heroes: a hero, or an item to use.
public interface IAllHeroesCell : ISceneElement
{
    event Action<IAllHeroesCell>? OnCellPressed;
    event Action<IAllHeroesCell>? OnCellInfoPressed;

    AllHeroesCellType CellType { get; }
    ICharacter? Character { get; }

    void SetState(AllHeroesCell.CellState state);
    void ClearAllCallbacks();
}

/// A type of cell that AllHeroesRow can create.
public interface IAllHeroesCell<out TSelf> : IAllHeroesCell
{
    static abstract TSelf Create(ISceneElement at, float width);
}
