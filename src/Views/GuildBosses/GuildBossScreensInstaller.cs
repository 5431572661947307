/*
 * Registers the guild boss classes in three installers with different reach. The kingdom installer
 * binds the list, the dialogs and the entries in other screens, the battle installer binds the
 * damage listener for the battle scene, and the project installer binds what the result screen
 * needs.
 */
using Game.Battles.Flow;
using Game.Completion.Results;
using Game.GetMore;
using Game.GuildBosses.Dialogs;
using Game.GuildBosses.List;
using Game.GuildBosses.Services;
using Game.GuildBosses.Tab;
using Game.Guilds;
using Game.Installers;
using Game.Screens.Controllers;
using Game.Shell;
using Infrastructure.Wiring;

namespace Game.GuildBosses;

sealed class GuildBossScreensInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindScreen<GuildBossListView, GuildBossCategory>(GuildBossListScene.Name);
        services.BindAll<GuildBossRewardsDialogUIController>();
        services.BindAll<GuildBossAttackerLogDialogUIController>();
        services.BindAll<GuildBossPlayModesListItemViewModel>();
        services.Bind<IGetMoreSource, GuildBossGetMoreSource>();
        services.Bind<GuildBossChestOpener>();
        // The list view and its rows both inject this and must get the same instance: the view
        // calls Init with the category, and the rows then read the category and boss from it.
        services.Bind<GuildBossListViewModel>();
        services.Bind<IGuildTabPage, GuildBossTab>();
        services.Bind<IGuildBossResultUploadDialogs, GuildBossResultUploadDialogs>();
    }
}

sealed class GuildBossBattleInstaller() : SceneInstaller(IGameSceneManager.BATTLE_SCENE)
{
    public override void Install(Container services) => services.Bind<IBattleListener, GuildBossDamageListener>();
}

/// Installs the services for guild boss battles. They are available in the whole game, since their buttons are needed before the kingdom is loaded after a
/// battle.
sealed class GuildBossBattlesInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<GuildBossResultActions>();
        services.Bind<IResultScreenAddition, GuildBossResultDecorator>();
    }
}
