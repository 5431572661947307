/*
 * Shows the panel for collecting guild coins as one of four states. Refresh derives the state from
 * the shop's counts and hands it to Show, which sets the text, button, badge, info button and
 * countdown together. Clicks go straight to the shop, and the panel changes only when Refresh runs
 * again, called by the page or by the end of the countdown.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Guilds.Banners;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Players;
using Game.Rewards;
using Game.Screens.Tooltips;
using Game.Widgets.Badges;
using Game.Widgets.Timers;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Guilds.GuildShop;

/// The coins from packs that guild members have bought. Shows what can be collected today and tomorrow.
public sealed class GuildShopClaimCoinsView : Component
{
    public enum ViewState
    {
        NothingToCollect = 0,
        ClaimPacks = 1,
        CollectCoins = 2,
        AlreadyCollected = 3,
    }

    [Inject] readonly IGuildShopManager shop = null!;
    [Inject] readonly ILocalPlayerProvider players = null!;
    [Inject] readonly IInfoTooltipManager tooltips = null!;
    /// <summary>
    /// The state last shown, kept so that the tooltip speaks of the same day as the subtitle.
    /// </summary>
    ViewState currentState;

    public required GuildBanner guildBanner { get; init; }
    public required Label subtitle { get; init; }
    public required TextTimerVisuals countdown { get; init; }
    public required ActionButton claimButton { get; init; }
    public required PanelNotificationController claimBadge { get; init; }
    public required ActionButton infoButton { get; init; }

    public static GuildShopClaimCoinsView Build(ISceneElement parent)
    {
        var panel = parent.Paint(new DarkPanel()).Fill();
        panel.Text("Guilds.Shop.CoinsStorage", TextStyles.Title(32)).Aligned(Align.Start).AutoSize(15).TopLeft(232, 44, x: 130, y: 14);
        // Starts without a caption, since Show sets one for each state.
        var button = panel.ActionButton("", Palette.Green, textSize: 29).Right(190, 80, x: -20);
        return panel.Object.Add(new GuildShopClaimCoinsView
        {
            guildBanner = panel.GuildBanner(72).Left(x: 34, y: 2),
            subtitle = panel.Text("", TextStyles.Bright(22)).Rich().Wrapped().Aligned(Align.Start).AutoSize(14).BottomLeft(290, 70, x: 130, y: 12),
            countdown = panel.Countdown().Right(x: -28),
            claimButton = button,
            claimBadge = button.Badges(),
            infoButton = panel.IconButton("info", Palette.Blue, iconSize: 26).TopLeft(44, 44, x: 372, y: 9),
        });
    }

    public void Refresh()
    {
        guildBanner.DisplayBanner(players.LocalPlayer?.data.guildItemData?.banner);
        var (packs, coins) = shop.CountOfUnclaimedGuildMemberRewards;
        // The order of the checks is the priority. With 2 unclaimed packs and 50 coins to collect
        // the state is ClaimPacks; CollectCoins is reached only when packs and coins add up to 0.
        Show(!shop.HasGuildCoinRewardsOrPacks ? ViewState.NothingToCollect
            : packs + coins > 0 ? ViewState.ClaimPacks
            : shop.CountOfGuildCoinsToCollect > 0 ? ViewState.CollectCoins : ViewState.AlreadyCollected, packs, coins);
    }

    /// <summary>
    /// Called through the shop's OnAnimateClaimCoins, to which GuildShopScreenView subscribes it
    /// while the page is on.
    /// </summary>
    public void AnimateClaimCoins(PlayerReward coinsReward) => QuickRewardCell.LoadQuickReward(coinsReward, claimButton);

    protected override void OnCreate()
    {
        // One handler serves both captions of the button, so the shop itself has to tell claiming
        // packs from collecting coins.
        claimButton.Clicked += shop.HandleClaim;
        infoButton.Clicked += ShowInfoTooltip;
    }

    void Show(ViewState state, int packs, int coins)
    {
        currentState = state;
        // For ClaimPacks the text depends on which count is zero: (2, 0) gives the one for
        // messages, (0, 3) the one for coin rewards and (2, 3) the combined one. Refresh chooses
        // ClaimPacks only for a sum above 0, so (0, 0) doesn't get here.
        var text = state switch
        {
            ViewState.ClaimPacks => (packs, coins) switch
            {
                ( >= 1, 0) => "Guilds.Shop.CoinsStorageUnclaimedMessages",
                (0, _) => "Guilds.Shop.CoinsStorageUnclaimedCoinRewards",
                _ => "Guilds.Shop.CoinsStorageUnclaimedPacksAndRewards",
            },
            ViewState.CollectCoins => "Guilds.Shop.CountOfCoinsToCollect",
            ViewState.AlreadyCollected => "Guilds.Shop.CountOfCoinsToCollectTomorrow",
            _ => "Guilds.Shop.EarnCoinsFromPacks",
        };
        // All values are passed whichever text was chosen. The count is today's coins only in
        // CollectCoins, otherwise tomorrow's.
        subtitle.RichText = text.Translate(("unclaimedMessagesCount", packs), ("unclaimedCoinsCount", coins),
            ("count", state == ViewState.CollectCoins ? shop.CountOfGuildCoinsToCollect : shop.CountOfGuildCoinsToCollectTomorrow));

        var canClaim = state is ViewState.ClaimPacks or ViewState.CollectCoins;
        claimButton.Object.SetActive(canClaim);
        claimButton.Text = (state == ViewState.ClaimPacks ? "General.ClaimAll" : "General.Collect").Translate();
        claimBadge.ShowRewardNotification(canClaim);
        infoButton.Object.SetActive(state is ViewState.CollectCoins or ViewState.AlreadyCollected);
        // The countdown is needed only while waiting for the next day. When it finishes, Refresh
        // chooses the state anew from the shop's current values.
        if (countdown.Object.SetActiveState(state == ViewState.AlreadyCollected))
            countdown.SetRefreshMethod(() => shop.SecondsToNextRefresh, isStrict: true, onTimerFinished: Refresh);
    }

    void ShowInfoTooltip()
    {
        var isForTomorrow = currentState == ViewState.AlreadyCollected;
        // No tooltip appears if the shop can't build a description for the day in question.
        if (shop.TryBuildGuildCoinsTooltipDescription(isForTomorrow, out var description)) tooltips.ShowTooltipUsingPayload(new(infoButton.Object, new()
        {
            Title = (isForTomorrow ? "Guilds.Shop.CanCollectTomorrow" : "Guilds.Shop.YouWillCollect").Translate(),
            Description = description,
        }));
    }
}
