/*
 * Binds the services of the completion screen. Title and button factories are bound per game mode,
 * and CompletionScreenPayloadCreator picks the first in its lists that supports the battle's
 * stage.
 */
using Game.Completion.Actions;
using Game.Completion.Titles;
using Infrastructure.Wiring;

namespace Game.Completion;

sealed class CompletionInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<ICompletionScreenPayloadCreator, CompletionScreenPayloadCreator>();
        services.Bind<ISimpleRewardsHandler, SimpleRewardsHandler>();
        services.Bind<PlayerLevelRewardsListViewModel>();
        services.Bind<IResultTitleFactory, CampaignResultTitles>();
        services.Bind<IResultTitleFactory, TowerAttackResultTitles>();
        services.Bind<IResultButtonsFactory, TowerAttackResultActions>();
    }
}
