/*
 * Registers BattleUIController with the container through BindAll when Install is run.
 */
using Game.Installers;
using Infrastructure.Wiring;

namespace Game.Battles;

sealed class BattlesInstaller : KingdomInstaller
{
    public override void Install(Container services) => services.BindAll<BattleUIController>();
}
