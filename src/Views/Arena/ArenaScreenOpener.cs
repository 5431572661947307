using Game.QuickGo;
using Infrastructure.Signals;
using static Game.Arena.IRuzOriUIController;

namespace Game.Arena;

/// Opens the arena by a signal, so that it also works outside the kingdom's scene.
sealed class ArenaScreenOpener(IProjectContextSignalBus signals) : IRuzOriUIController
{
    public void ShowWithTarget(TabType? tab) => signals.TryFire(new ShowMainArenaSignal(tab));
}
