using Engine;
using Game.Characters;

namespace Game.Heroes.Lists;

/// A cell in a list of heroes: a hero, an item for upgrading heroes, such as a skill scroll, or the button for getting more heroes.
public interface IAllHeroesCell : ISceneElement
{
    event Action<IAllHeroesCell>? OnCellPressed;
    event Action<IAllHeroesCell>? OnCellInfoPressed;

    AllHeroesCellType CellType { get; }
    ICharacter? Character { get; }

    void SetState(AllHeroesCell.CellState state);
    void ClearAllCallbacks();
}

/// A type of cell in the lists of heroes, dragons and items, for example on the altars' screen. The rows of these lists create their cells by this interface.
public interface IAllHeroesCell<out TSelf> : IAllHeroesCell
{
    static abstract TSelf Create(ISceneElement parent, float width);
}
