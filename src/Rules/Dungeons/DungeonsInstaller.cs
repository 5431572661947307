using Game.Saves;
using Infrastructure.Wiring;

namespace Game.Dungeons;

sealed class DungeonsInstaller : ProjectInstaller
{
    public override void Install(Container services) => services.Bind<IResetsDailyData, SeasonalBossAllowance>();
}
