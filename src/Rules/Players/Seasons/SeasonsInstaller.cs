/*
 * Registers the season calendar, the manager of the current season and the finalizer that converts
 * leftover eggs.
 */
using Infrastructure.Wiring;

namespace Game.Players.Seasons;

sealed class SeasonsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<ISeasonConfigManager, SeasonConfigManager>();
        services.BindAll<SeasonManager>();
        services.BindAll<SeasonFinalizer>();
    }
}
