/*
 * Supplies the base class with samples of the guild leaderboard and of the activities and shop
 * tabs. Prepare joins a guild and leaves a reward waiting. Open then switches the guild screen
 * that is already showing to the wanted tab, and ShowOffers scrolls on from there.
 */
using Game.Guilds;
using Game.Guilds.GuildShop;
using Game.Guilds.Hall;
using Game.Guilds.Leaderboards;
using Game.Leaderboards;
using Game.QuickGo;
using Game.Rewards;
using Game.Widgets.Lists;
using Tests.Screens;

namespace Tests.Guilds;

/// Samples of the common activities on a guild's page.
public sealed class GuildLifeSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples =>
    [
        new(GuildLeaderboardDialogScene.Name) { Then = game => game.Until(() => game.Host.Scene.Root.GetAll<LiveEventLeaderboardItemView>(includeInactive: false).Any(), "see the first guilds").Settled() },
        new(ActiveGuildScreenScene.Name) { Name = "GuildActivities", Then = game => Open(game, GuildScreenTab.Activities) },
        new(ActiveGuildScreenScene.Name) { Name = "GuildShop", Then = game => Open(game, GuildScreenTab.Shop) },
        new(ActiveGuildScreenScene.Name) { Name = "GuildShop-Offers", Then = ShowOffers },
    ];

    protected internal override void Prepare(PlayedGame game)
    {
        game.GoOnline();
        game.JoinAny();
        // Nobody buys a pack in these samples, so the waiting reward is put straight into the
        // player's data.
        game.Player.data.UncollectedGuildShopMemberRewardsData.Add(new() { type = GuildMemberRewardType.GuildPack, rewards = [new(RewardType.dailyPack, 1, 17)] });
    }

    static void ShowOffers(PlayedGame game)
    {
        const int FirstOffer = 4;
        Open(game, GuildScreenTab.Shop).Shown<SmartScroll>()!.ScrollToItem(FirstOffer);
        // Scrolling may take some frames, so the picture has to wait for its end.
        game.Settled();
    }

    static PlayedGame Open(PlayedGame game, GuildScreenTab tab)
    {
        // Needs the guild screen to be showing already, as its state is replaced in place.
        game.Shown<ActiveGuildScreenView>()!.LoadState(new ActiveGuildScreenState((int)tab));
        return game.Settled();
    }
}
