using Engine;
using Game.Characters;

namespace Game.Heroes.Lists;

public enum AllHeroesCellType { Default = 0, GetMoreHeroes = 1, HeroSoul = 2, Xp = 3, SkillScroll = 4, DragonFood = 5 }

/// What stands in a grid of heroes: one of them, or something to be used on them.
public interface IAllHeroesCell : IPlaced
{
    event Action<IAllHeroesCell>? OnCellPressed;
    event Action<IAllHeroesCell>? OnCellInfoPressed;

    AllHeroesCellType CellType { get; }
    ICharacter? Character { get; }

    /// What it tells of its character for the order in which the grid stands.
    Func<ICharacter, string>? SelectedSortDisplayFunc { set; }

    void SetState(AllHeroesCell.CellState state);
    void ClearAllCallbacks();
}
