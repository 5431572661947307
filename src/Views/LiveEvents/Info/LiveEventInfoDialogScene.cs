/*
 * Builds the objects of the event screen and hands them to its view. The scenery, fade and
 * darkness make up the background, followed by the header and the sheet with a page for each kind
 * of content. Pages start hidden, and the view decides later which one is visible and fills it.
 * Sizes of the background layers and the sheet are provisional, since the view's LayOut sets them
 * for the window.
 */
using Engine;
using Engine.Building;
using Game.Bars;
using Game.Currencies;
using Game.Guides;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.LiveEvents.Boards;
using Game.LiveEvents.Deck;
using Game.LiveEvents.Panel;
using Game.LiveEvents.Prizes;
using Game.Passes;
using Game.Rewards.Probabilities;
using Game.Screens.Tooltips;

namespace Game.LiveEvents.Info;

public static class LiveEventInfoDialogScene
{
    public const string Name = "LiveEventInfoDialogScene";
    /// <summary>
    /// Space for the guild bar above the milestones. The grid is inset by half of it, 38, at both
    /// ends and moved down by 38, which leaves 76 free at the top and 0 at the bottom. The view
    /// adds the same value to the height it needs.
    /// </summary>
    internal const float GuildBarHeight = 76;

    [SceneBuilder(Name)]
    public static LiveEventInfoDialogView Build(SceneObject root)
    {
        var scenery = root.Child("Scenery").Fill();
        var (fade, darkness) = (root.Paint(new ListBottomFade(Palette.Plum)).FromEdgeToEdge(),
            root.Paint(new DarkBackdropPicture()).BlockTouches().FromEdgeToEdge());
        var header = root.Child("Head").Fill();
        // The page is what LayOut places in the window; the sheet inside it can be made shorter
        // when a tab has little content.
        var page = root.Child("Sheet");
        var sheet = page.Frame().BlockTouches().Fill();
        // Kept in variables because the view needs both the page, to switch it on and off, and the
        // content built inside it.
        var (odds, guidePage) = (Page("Odds"), Page("Guide"));
        var guild = Page("Guild");
        var guildBar = guild.ListRow(72).DockTop(72);
        return root.Add(new LiveEventInfoDialogView
        {
            closeButton = root.BackButton(),
            scenery = scenery,
            fade = fade,
            darkness = darkness,
            header = header,
            page = page,
            sheet = sheet,
            rewardsGrid = LiveEventRewardsGridView.Build(Page("Rewards")),
            rules = EventRulesView.Build(Page("Rules")),
            board = LiveEventLeaderboardView.Build(Page("Leaderboard")),
            guide = GuidePresenterView.Build(guidePage, width: 620),
            guidePage = guidePage,
            cards = DeckBoardView.Build(Page("Cards")),
            odds = odds,
            oddsCell = ChanceStatsCellBuilder.ChanceStatsCell(odds.Viewport().Fill(sides: 0, ends: 8).Column(spacing: 0, ends: 10).Scrolls().Child("Odds")),
            guild = guild,
            guildMilestones = LiveEventRewardsGridView.Build(guild.Child("Milestones").Fill(sides: 0, ends: GuildBarHeight / 2).Move(y: -GuildBarHeight / 2)),
            guildPoints = guildBar.Text("", TextStyles.Strong(26)).AutoSize(16).Left(270, 46, x: 22, y: 2),
            contribution = guildBar.Text("", TextStyles.Strong(26)).AutoSize(16).Right(270, 46, x: -76, y: 2),
            contributionButton = guildBar.IconButton("info", Palette.Blue, iconSize: 34).Right(54, 52, x: -14, y: 2).WithHoverTooltip(),
            offlineWarning = OfflineWarningView.Build(Page("Offline")),
            currencyPanel = root.CurrencyPanel(right: [TopPanelCurrency.Diamond]),
        });

        SceneObject Page(string name) => sheet.Child(name).Fill(sides: 22, ends: 24).Hidden();
    }
}
