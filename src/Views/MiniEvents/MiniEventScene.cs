/*
 * Builds the fixed object tree of the mini event screen and hands its parts to
 * MiniEventScreenView. Places such as the scenery, host, title, timer and tabs are left empty
 * here, and the view fills them when it shows an event. The boss and album pages start hidden, as
 * the view's Open method activates the page of the chosen tab.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Art;
using Game.Bars;
using Game.Currencies;
using Game.Dungeons.Levels;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Missions.List;
using Game.Offers.Panels;
using Game.Passes;
using Game.Stickers;
using Game.Widgets.Lists;

namespace Game.MiniEvents;

public static class MiniEventScene
{
    /// <summary>
    /// The key under which the builder is registered through the SceneBuilder attribute.
    /// </summary>
    public const string Name = "MiniEventScene";

    /// The height of the upper part of a mini event's screen, if the screen is high.
    internal const float HeaderHeight = 400;

    /// The height of the dark strip below the tabs of a mini event's screen.
    internal const float LedgeHeight = 28;

    const float PrizeHeight = 155, PrizeTop = 42, BossTextsHeight = 142, WideWidth = 1400;

    [SceneBuilder(Name)]
    public static MiniEventScreenView Build(SceneObject root)
    {
        var scenery = root.Child("Scenery").Fill();
        root.LeftShade().DockTop(HeaderHeight).FromEdgeToEdge();
        root.TopShade();
        var header = root.Child("Head").ResponsiveWidth(720, wide: WideWidth);
        var host = header.Child("Host").TopRight(720, HeaderHeight);
        var title = header.Child("TitlePlace").TopLeft(430, 88, x: 28, y: 96);
        var description = header.Text("", TextStyles.Bright(24)).Wrapped().Aligned(Align.Start, Align.Start).AutoSize(16).TopLeft(390, 92, x: 32, y: 190);
        var timerPlace = header.Child("TimerPlace").TopLeft(430, 44, x: 28, y: 290);

        // A starting position only: ShowEvent sets the top again, to a value from 350 to 400 that
        // depends on the screen's height and the number of tabs.
        var lower = root.Child("Lower").FullHeight(720, top: HeaderHeight);
        lower.Paint(new DarkBackdropPicture()).BlockTouches().FullHeight(0).FromEdgeToEdge();
        lower.Paint(new PlainBackground(RgbColor.Ink)).DockTop(LedgeHeight).FromEdgeToEdge();
        lower.Paint(new PlainBackground(Palette.Parchment)).DockTop(17, y: 5).FromEdgeToEdge();
        var tabs = lower.Child("Tongues").ResponsiveWidth(720, wide: WideWidth);
        var quests = lower.Child("Quests").Fill();
        // The order of the templates is a contract with the view: index 0 is a quest row, index 1
        // an offer panel. If they were swapped, FillItem would look for a component that the item
        // lacks. The list starts at 42 + 155 + 10 = 207, below the prize.
        var list = quests.SmartScroll(spacing: 14, new(MissionsListItem.Build), new(GenericShopOfferPanelView.Build))
            .ResponsiveWidth(700, top: PrizeTop + PrizeHeight + 10, wide: WideWidth);
        (list.TopPadding, list.bottomPadding) = (16, 60);
        var prize = quests.Child("PrizePlace").ResponsiveWidth(700, wide: WideWidth).Child("Prize").DockTop(PrizeHeight, left: 14, right: 14, y: PrizeTop);
        var boss = lower.Child("Boss").Fill().Hidden();
        // The album hangs on the root, not on the lower part, so it needs the absolute top 400 +
        // 28 = 428. That matches the end of the strip when there are several tabs, since ShowEvent
        // then keeps the head at 400.
        var album = root.Child("Album").Fill().Hidden();
        return root.Add(new MiniEventScreenView
        {
            closeButton = root.BackButton(),
            topPanel = root.CurrencyPanel(right: [TopPanelCurrency.Diamond]),
            scenery = scenery,
            hostPlace = host,
            titlePlace = title,
            description = description,
            timerPlace = timerPlace,
            lower = lower,
            tabsPlace = tabs,
            seasonScheduleButton = header.ActionButton("ArenaScreen.Schedule", Palette.Blue, textSize: 24).Hidden(),
            questsTabParentObject = quests,
            completeAllMissionsListItem = CompleteAllMissionsListItem.Build(prize),
            smartScroll = list,
            seasonalBossParentObject = boss,
            seasonalBossDescription = boss.Text("", TextStyles.Bright(24)).Wrapped().AutoSize(16).Top(650, 62, y: 40),
            seasonalBossRequirementDescription = boss.Text("", TextStyles.Bright(21)).Wrapped().AutoSize(14).Top(650, 36, y: 104),
            seasonalBossView = RovuvodeScrollableLevelsListView.Build(boss, top: BossTextsHeight),
            stickerAlbumView = StickerAlbumViewBuilder.Build(album, top: HeaderHeight + LedgeHeight),
        });
    }
}
