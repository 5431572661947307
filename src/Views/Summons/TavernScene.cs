/*
 * Builds the whole object tree of the summon screen and returns it wired into one TavernManager.
 * The window is split in two: a room above, which holds the landscape, the shopkeeper, the hero
 * strip and the dragon's nest, and a dark panel of PanelHeight at the bottom with the summon
 * buttons and token counter. Texts that depend on the summon are created empty here, to be filled
 * through the manager's members. StandInRoom is shared with other summon screens and relies on the
 * same split.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Game.Art;
using Game.Avatars.Slots;
using Game.Bars;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Screens.Tooltips;
using Game.Summons.Reveal;
using Game.Tutorials.Tags;
using Game.Widgets.Timers;

namespace Game.Summons;

/// Creates the screen of one type of character summon: the characters in the tavern or a dragon's nest, and the summon buttons.
public static class TavernScene
{
    /// <summary>
    /// Also the name under which TavernUIController asks for this screen, so both sides must use
    /// this constant.
    /// </summary>
    public const string Name = "TavernScene";

    const float PanelHeight = 304, LandHeight = 1600, CounterTop = 649;

    [SceneBuilder(Name)]
    public static TavernManager Build(SceneObject root)
    {
        root.Paint(new PageBackground()).BlockTouches().FillWindow();
        // The room leaves 14 units below and above the panel: it is made 304 + 28 = 332 lower and
        // shifted up by half of that, 152 + 14 = 166, so its top edge stays at the top of the
        // window.
        var container = root.Child("Room").Fill().Move(y: PanelHeight / 2 + 14);
        container.SizeDelta = new(0, -PanelHeight - 28);
        var place = container.Landscape("tavern").FromEdgeToEdge().StandInRoom(hasLowHorizon: true);
        // The viewport is 200 high and starts at 649 - 200 = 449, so its lower edge lies exactly
        // on CounterTop. Change the height and the offset together.
        var shopkeeper = place.Viewport().Top(300, 200, y: CounterTop - 200);
        shopkeeper.Actor("tilda", height: 220).Move(y: -70);
        container.TopShade();
        var strip = TavernHeroStrip.Build(container).DockBottom(612).FromEdgeToEdge().Move(y: -12);

        var nest = container.Child("Nest").Bottom(600, 1290, y: 60).Shrinks();
        var dragon = nest.Child("Dragon").Add(new TouchArea()).Bottom(420, 330, y: 170);
        // An anchor without a size: the egg view built into it later is scaled to 62% around this
        // point.
        var egg = nest.Child("Eggs").Bottom(0, 0);
        egg.Scale = new(.62f);
        var news = container.Row(spacing: 12).Top(690, 48, y: 222);

        var panel = root.DarkPanel().BlockTouches().Bottom(688, PanelHeight, y: 14);
        // The two buttons and the gap fill the row exactly: 278 + 14 + 358 = 650.
        var buttons = panel.Row(spacing: 14).Bottom(650, 124, y: 24);
        var single = buttons.ActionButton("Summon.Summon", Palette.Blue, textSize: 34).Center(278, 124);
        var many = buttons.ActionButton("", Palette.Yellow, textSize: 36).Center(358, 124);
        (single.Object.Name, many.Object.Name) = ("SummonOne", "SummonMany");
        var counter = panel.Chip("horn", "", out var counterIcon, out var counterText).TopLeft(x: 24, y: -30);
        var odds = container.HelpButton();
        odds.Object.Name = "Odds";

        // The initializer runs from top to bottom and many of its values create elements on the
        // spot. For the news row this means that the tag, the timer and the info button are added
        // in the order of their lines, so moving these lines changes the row.
        return root.Add(new TavernManager
        {
            backButton = root.BackButton().Tagged("leave-summon"),
            topPanel = root.CurrencyPanel(right: []),
            background = place,
            barkeeper = shopkeeper.Object,
            title = container.Child("Title").DockTop(0),
            description = container.Text("", TextStyles.Bright(24)).AutoSize(16).Top(660, 34, y: 184),
            eventTag = news.Tag("", Palette.Red),
            topTimer = news.Countdown(),
            topTimerRow = news.Object,
            topTimerInfoButton = news.IconButton("info", Palette.Blue, iconSize: 26).Center(48, 48).WithHoverTooltip(),
            heroes = strip,
            dragonNest = nest,
            nestedEgg = HatchingEggView.Build(egg),
            featuredDragon = dragon.Child("Feet").Bottom(0, 0).Add(new LoadCharacterAvatar()),
            featuredDragonButton = dragon.Touchable().WithClickSound(),
            statsButton = odds,
            panel = panel,
            milestones = SummonSegmentedProgressBarView.Build(panel, width: 636).Top(y: 22),
            guaranteeText = panel.Text("", TextStyles.Pale(23)).Rich().Wrapped().AutoSize(15),
            singleSummonButton = single.Tagged("call-one"),
            multiSummonButton = many,
            multiSummonSaleNotification = many.Tag("", Palette.Red).TopRight(x: 8, y: -9).Object,
            tokensCounter = counter.Object,
            tokensCounterIcon = counterIcon,
            tokensCounterText = counterText,
        });
    }

    /// Places the landscape of a summon screen. The picture is made for the highest possible screen; on lower screens it is cut off at the top if its horizon
    /// is low, otherwise at the bottom.
    internal static SpriteGraphic StandInRoom(this SpriteGraphic land, bool hasLowHorizon)
        => hasLowHorizon ? land.DockBottom(LandHeight).Move(y: -PanelHeight - 28) : land.DockTop(LandHeight);
}
