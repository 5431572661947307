/*
 * Supplies the base class with sample scenes of the guild boss screens: the tab, the list for both
 * categories, the rewards and the log of attackers. Prepare first brings the player online and
 * into a guild, and the samples build on that. The two dialogs open above a list that Below has
 * filled through OpenList, and Place makes their request from the running cycle of the same
 * category.
 */
using Game.GuildBosses;
using Game.GuildBosses.Dialogs;
using Game.GuildBosses.List;
using Game.GuildBosses.Services;
using Game.GuildBosses.Tab;
using Game.Guilds.Hall;
using Game.QuickGo;
using Game.Screens.Controllers;
using Infrastructure.Clocks;
using Tests.Guilds;
using Tests.Screens;

namespace Tests.GuildBosses;

public sealed class GuildBossSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples =>
    [
        new(GuildScreensContainerScene.Name)
        {
            Name = "GuildBossTab",
            Opening = game => game.Open(() => game.Page.ShowGuildSpecificTab((int)GuildScreenTab.Bosses, UIControllerShowMode.Show, handleMainTabBar: false)),
            Then = game => game.Await<GuildBossEventListItemView>(),
        },
        new(GuildBossListScene.Name) { Opening = game => OpenList(game, GuildBossCategory.DailyGuildBoss) },
        new(GuildBossListScene.Name) { Name = "GuildBossListScene-Rider", Opening = game => OpenList(game, GuildBossCategory.WeeklyGuildBoss) },
        new(GuildBossRewardsScene.Name)
        {
            Below = game => OpenList(game, GuildBossCategory.DailyGuildBoss),
            Opening = game => game.Open(() => game.Kingdom.Get<GuildBossRewardsDialogUIController>().Show(Place(game, GuildBossCategory.DailyGuildBoss))),
        },
        new(GuildBossAttackerLogScene.Name)
        {
            Below = game =>
            {
                // Thirty hours from any moment of a Monday lead to Tuesday 06:00 at the earliest.
                // The time must pass before the list opens, so that list and log show the same
                // moment.
                if (game.Kingdom.Get<ITimeProvider>().Now.DayOfWeek == DayOfWeek.Monday) game.Pass(TimeSpan.FromHours(30));      // by then, some members have fought
                OpenList(game, GuildBossCategory.WeeklyGuildBoss);
            },
            Opening = game => game.Open(() => game.Kingdom.Get<GuildBossAttackerLogDialogUIController>().Show(Place(game, GuildBossCategory.WeeklyGuildBoss))),
            Then = game => game.Settled(),
        },
    ];

    protected internal override void Prepare(PlayedGame game)
    {
        // Joining asks the server for guilds, so the sign-in has to be complete before it.
        game.GoOnline();
        game.JoinAny();
    }

    static void OpenList(PlayedGame game, GuildBossCategory category)
    {
        // Waiting for a row ensures that whatever opens next lies above a filled list.
        game.Show(category);
        game.Await<GuildBossListItem>();
    }

    static GuildBossDialogRequest Place(PlayedGame game, GuildBossCategory category)
    {
        // Needs a current cycle with an id for this category; the dialogs get both from here.
        var cycle = game.Kingdom.Get<IGuildBossDataManager>().GetCurrentCycleData(category)!;
        return new(category, cycle.id!, cycle.bossType, GuildBossDifficulty.Easy, 1_000_000, null);
    }
}
