using Game.QuickGo;
using Infrastructure.Signals;
using static Game.Arena.IRuzOriUIController;

namespace Game.Arena;

/// From anywhere, also from where the kingdom's screens aren't known.
sealed class ArenaScreenOpener(IProjectContextSignalBus signals) : IRuzOriUIController
{
    public void ShowWithTarget(TabType? tab) => signals.TryFire(new ShowRuzOriSignal(tab));
}
