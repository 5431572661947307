/*
 * Registers SavedDataProvider, so that the container can hand it to other services.
 */
using Infrastructure.Wiring;

namespace Game.Saves;

sealed class SavedDataInstaller : ProjectInstaller
{
    public override void Install(Container services) => services.BindAll<SavedDataProvider>();
}
