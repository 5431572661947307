/*
 * Binds the manager of visited play modes in a project installer, and the provider of the list's
 * entries in a kingdom installer.
 */
using Game.Installers;
using Infrastructure.Wiring;

namespace Game.PlayModes;

sealed class PlayModesInstaller : ProjectInstaller
{
    public override void Install(Container services) => services.Bind<IPlayModesManager, PlayModesManager>();
}

sealed class PlayModesListInstaller : KingdomInstaller
{
    public override void Install(Container services) => services.Bind<PlayModesListItemViewModelProvider>();
}
