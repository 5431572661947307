using Engine;
using Game.Characters;

namespace Game.Heroes.Lists;

/// The base class for the cells of hero lists. Raises the events for clicks.
public abstract class AllHeroesCellBase : Component, IAllHeroesCell
{
    public event Action<IAllHeroesCell>? OnCellPressed;
    public event Action<IAllHeroesCell>? OnCellInfoPressed;

    public virtual AllHeroesCellType CellType => AllHeroesCellType.Default;
    public virtual ICharacter? Character => null;

    public virtual void SetState(AllHeroesCell.CellState state) { }
    public virtual void ClearAllCallbacks() => OnCellPressed = OnCellInfoPressed = null;

    protected virtual void CellPressed() => OnCellPressed?.Invoke(this);
    protected void InfoPressed() => OnCellInfoPressed?.Invoke(this);
}
