/*
 * Supplies the base class with samples of the guild screens, from the list and the profile to the
 * requests and the page for founding. Prepare makes the player a member before any of them opens.
 * Screens that a plain scene name can't open as wanted get there through Found, ShowFirstGuild or
 * the guild page itself. Where rows or an answer come from the server, Then waits for them.
 */
using Game.Guilds;
using Game.Guilds.Banners;
using Game.Guilds.Editing;
using Game.Guilds.Hall;
using Game.Guilds.List;
using Game.Guilds.Members;
using Game.Guilds.Profile;
using Game.Guilds.Requests;
using Game.QuickGo;
using Game.Screens.Controllers;
using Tests.Screens;

namespace Tests.Guilds;

public sealed class GuildSceneTests : SceneTests
{
    /// <summary>
    /// The three samples of the founding page share Found and differ only in what is tapped
    /// afterwards.
    /// </summary>
    public override IEnumerable<Sample> Samples =>
    [
        new(GuildScreensContainerScene.Name) { Opening = game => game.Open(() => game.Page.ShowGuildSpecificTab((int)GuildScreenTab.Info, UIControllerShowMode.Show, handleMainTabBar: false)), Then = AwaitNames },
        new(ActiveGuildScreenScene.Name),
        new(GuildListScreenScene.Name) { Then = game => game.Await<GuildListItem>() },
        new(GuildLockedScreenScene.Name),
        new(GuildArenaPlayerNotReadyScreenScene.Name),
        new(GuildProfileScene.Name) { Opening = ShowFirstGuild, Then = AwaitNames },
        new(GuildJoinRequestsDialogScene.Name) { Then = game => game.Until(() => game.Shown<GuildJoinRequestsDialogView>()!.emptyStateContainer.ActiveSelf, "see the answer") },
        new(GuildCreateEditScene.Name) { Opening = Found },
        new(GuildCreateEditScene.Name) { Name = "GuildCreateEditScene-Banner", Opening = Found, Then = game => game.Tap("IconButton").Settled() },
        new(GuildCreateEditScene.Name) { Name = "GuildCreateEditScene-Region", Opening = Found, Then = game => game.Tap(game.Shown<GuildInfoForm>()!.regionButton.Text).Settled() },
    ];

    /// Joins a guild with simulated members.
    protected internal override void Prepare(PlayedGame game)
    {
        // The list of guilds to join comes from the server, so signing in goes first.
        game.GoOnline();
        game.JoinAny();
    }

    static void AwaitNames(PlayedGame game) => game.Await<GuildMemberListItem>();

    /// <summary>
    /// Starts from the form's own default values, whose banner needs the sprites provider.
    /// </summary>
    static void Found(PlayedGame game) =>
        game.Open(() => game.Kingdom.Get<IGuildCreateEditUIController>().Show(new(), state: GuildInfoForm.GetDefaultValuesForCreate(game.Kingdom.Get<IGuildSpritesProvider>())));

    /// <summary>
    /// Takes the second guild of the answer, so the server has to return at least two. It is shown
    /// as a guild to look at, not as an invitation.
    /// </summary>
    static void ShowFirstGuild(PlayedGame game) => game.Open(async () =>
    {
        var guilds = await game.Kingdom.Get<IGuildBackendServices>().GetGuildsForUser();
        game.Kingdom.Get<IGuildProfileUIController>().Show(new(guilds.Value[1], IsInvite: false));
    });
}
