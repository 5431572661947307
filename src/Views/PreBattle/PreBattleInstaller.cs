/*
 * Registers PartySelectionUIController with the container, so that it can be resolved from there.
 */
using Game.Installers;
using Infrastructure.Wiring;

namespace Game.PreBattle;

sealed class PreBattleInstaller : KingdomInstaller
{
    public override void Install(Container services) => services.BindAll<PartySelectionUIController>();
}
