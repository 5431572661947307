/*
 * Registers the result screen's controller, the battle statistics screen, the level reward list
 * and two additions to the result screen.
 */
using Game.Completion.Counts;
using Game.Completion.LevelPrizes;
using Game.Completion.Results;
using Game.Completion.Summary;
using Game.Screens.Controllers;
using Infrastructure.Wiring;

namespace Game.Completion;

sealed class CompletionScreensInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        // Created at once and not on first use, because it has to be listening before the first
        // signal asks for the screen.
        services.BindAll<CompletionUIController>().NonLazy();
        services.BindScreen<BattleStatsView, BattleStatsViewModel>(BattleStatsScene.Name);
        services.BindAll<PlayerLevelRewardsListUIController>();
        services.Bind<IResultScreenAddition, GuideButton>();
        services.Bind<IResultScreenAddition, GlobalXpBonusIndicatorView>();
    }
}
