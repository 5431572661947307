/*
 * Binds the services for starting, paying and completing battles. Most are requested through an
 * interface; GameRulesDependencyContainer and BattlePaymentService are bound as themselves, so
 * users such as BattleStarter ask for the class.
 */
using Game.Battles.Costs;
using Game.Battles.Results;
using Game.Players.Energy;
using Infrastructure.Wiring;

namespace Game.Battles.Starts;

sealed class BattleStartsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<IBattleInfoCreator, BattleInfoCreator>();
        services.Bind<IBattleStarter, BattleStarter>();
        services.Bind<IBattlePreferencesProvider, BattlePreferencesProvider>();
        services.Bind<IBattleCurrencyCostProvider, BattleCurrencyCostProvider>();
        services.Bind<IGetMoreEnergyHelper, GetMoreEnergyHelper>();
        services.Bind<GameRulesDependencyContainer>();
        services.Bind<BattlePaymentService>();
        services.Bind<IBattleCompletedHandler, BattleCompletedHandler>();
    }
}
