/*
 * Builds the whole battle HUD in code and returns the BattleUI that holds its parts. BattleHud
 * creates the edge shades, then the upper and lower controls, and at last the components that need
 * these objects. Order matters throughout, since later siblings are drawn over earlier ones and
 * some parts are passed to others, such as the picker to the ability info and the hint to the
 * party overview. The smaller methods each build one part and return its component or object.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Layout;
using Game.Battles.Hud.Abilities;
using Game.Battles.Hud.Info;
using Game.Battles.Hud.Pause;
using Game.Battles.Hud.Progress;
using Game.Battles.Surfaces;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.MultiBattles;
using Game.Screens;
using Game.Tutorials;
using Game.Widgets.Toggles;

namespace Game.Battles.Hud;

public static class BattleHudElements
{
    /// <summary>
    /// Shared by the upper plate, the lower panel and the row of buttons above it, so that their
    /// edges line up.
    /// </summary>
    internal const float PanelWidth = 688;

    extension(ISceneElement parent)
    {
        /// Creates the HUD, which fills the screen and receives the clicks on the board behind it.
        public BattleUI BattleHud(ISceneElement board)
        {
            // The edge shades hang directly on the HUD and are created before the controls, so
            // they lie behind them.
            var hud = parent.Child("Hud").Fill().OnCanvas(SortingLayer.UI);
            var fade = hud.Paint(new HudEdgeShade(IsAbove: true)).DockTop(180).FromEdgeToEdge();
            var lowerShade = hud.Paint(new HudEdgeShade(IsAbove: false)).DockBottom(415).FromEdgeToEdge();
            var controls = hud.Child("Controls").Fill();
            var upper = controls.Child("Upper").Fill();
            // The first child of the upper part, so that the stage name and the buttons are drawn
            // over it. It starts hidden and is handed to BattleHudLayout.
            var plate = upper.Paint(new BattlePanelBackground()).BlockTouches().Top(PanelWidth, 122, y: 10).Hidden();
            // Has no height of its own, so its children are placed from the lower edge of the
            // screen.
            var lower = controls.Child("Lower").Bottom(720, 0);

            // The counters and the pause button share this container, so that BattleUI can address
            // them as one.
            var flow = upper.Child("BattleFlowButtons").Fill();
            var counters = flow.Child("Counters").Add(new Row { Spacing = 16, FitsContent = true }).Top(0, 40, y: 72);
            counters.Paint(new ChipBackground()).Fill(sides: -16, ends: -3).Free();          // keeps the text readable on every background
            counters.WavesCounter();
            counters.BlitzCounter();
            var right = lower.Child("RightButtons").Bottom(PanelWidth, 60, y: BattleHudLayout.ButtonsFoot);
            // Needed again below, where the pause screen receives it.
            var speed = right.SpeedButton().Right(76, 60, x: -162);
            var boss = upper.Paint(new ChipBackground()).Top(276, 44, y: 116).Hidden();
            var score = boss.Row(spacing: 26).Center(254, 40);
            score.Counter("battle", width: 50, out var bossTurns);
            // The animated label sits on the counter's object and drives the label that Counter
            // hands out.
            var bossDamage = score.Counter("attack", width: 100, out var damage).Add(new AnimatedValueLabel { label = damage });

            // Touches on the panel are blocked, so that a tap between its buttons doesn't reach
            // the board behind it.
            var panel = lower.Paint(new BattlePanelBackground()).BlockTouches().Bottom(PanelWidth, BattleHudLayout.PanelHeight, y: 17);
            var character = panel.CharacterInfoPanel();
            var dragon = panel.DragonInfoPanel();
            var tile = panel.TileInfoPanel();
            var bottom = panel.BottomContainer();
            // Six buttons of 120 with five gaps of 15 need 6 * 120 + 5 * 15 = 795, more than the
            // panel's width of 688, so the row relies on being scaled down. A seventh ability
            // wouldn't be shown.
            var picker = bottom.abilityActiveContainer.AbilityPlace().AbilityPanel(slots: 6);
            // Needs the finished picker. The width leaves a margin of 20 on both sides: 688 - 2 *
            // 20 = 648.
            var abilityPanel = bottom.abilityActiveContainer.AbilityInfoPanel(picker).TopLeft(648, BattleHudLayout.AbilityInfoHeight, x: 20, y: 145);
            // Created before the party overview, which receives it. BattleUI gets the same object.
            var hint = bottom.abilityInactiveContainer.Hint();
            var party = panel.PartyOverview(hint);
            party.Object.Index = 0;                                   // drawn below the selected ability
            // A child of the lower part and not of the panel, created after it, so that the banner
            // passes over the panel.
            var announcement = lower.Announcement();
            // One listener for the back button, shared by the pause screen and the keyboard
            // handler.
            var listener = hud.Add(new BackButtonListener());
            // The initialiser also creates objects, in the order of its lines. The timer thus
            // comes after the waves and blitz counters in their row, and the pause screen, as a
            // later child of the HUD than the controls, covers them. Moving lines here can change
            // what is drawn on top.
            var battleUI = hud.Add(new BattleUI
            {
                inputListener = board.Object.Add(new BattleUserInputListener()),
                place = controls.Add(new BattleHudLayout
                {
                    Upper = upper,
                    UpperPlate = plate.Object,
                    Lower = lower,
                    Panel = panel.Object,
                    Buttons = right,
                    AbilityInfo = abilityPanel.Object,
                    TurnBanner = announcement.Object,
                    UpperShade = fade.Object,
                    LowerShade = lowerShade.Object,
                }),
                battleFlowButtonsContainer = flow,
                battleFlowRightButtonsContainer = right,
                stageName = upper.Text("", TextStyles.Title(39)).AutoSize(22).Top(396, 50, y: 20),
                timeElapsedTimer = counters.BattleTimer(),
                pauseBattleButton = flow.IconButton("pause", Palette.Slate, iconSize: 48).TopLeft(83, 83, x: 20, y: 23),
                classDiagramPanel = upper.Paint(new ClassAdvantageDiagram()).TopRight(100, 97, x: -20, y: 19).Clickable(),
                skipTutorialButton = upper.ActionButton("General.Skip", Palette.Slate, textSize: 24).TopRight(130, 64, x: -14, y: 30).Hidden(),
                stopMultiBattleButton = right.MultiBattleStop().Right(190, 90, x: -248, y: 15).stopButton,
                autoBattleButton = right.AutoBattleButton().Right(150, 60, x: -2),
                bossUiOverlay = boss.Object,
                bossTurnsCounter = bossTurns,
                bossDamageCounter = bossDamage,
                portalBattleProgressBar = upper.PortalBar().Top(520, 20, y: 168).Hidden(),
                partyOverview = party,
                BattleCharacterInfoPanel = character,
                battleDragonInfoPanel = dragon,
                battleTileInfoPanel = tile,
                battleBottomContainer = bottom,
                abilitySelectionPanel = picker,
                abilityInfoPanel = abilityPanel,
                hint = hint,
                turnLabel = panel.Text("Battle.Announcement.PlayerTurn", TextStyles.Title(39) with { Color = Palette.Lilac })
                    .AutoSize(24).Top(640, 120, y: 196),
                battleAnnouncement = announcement,
                pauseDialogContainer = hud.PauseScreen(speed, listener),
            });
            // Added last, because it needs the finished BattleUI.
            hud.Add(new BattleKeyboardHandler { Hud = battleUI, Listener = listener });
            return battleUI;
        }

        BattleSpeedScale SpeedButton()
        {
            var button = parent.ActionButton("", Palette.Slate, textSize: 28);
            return button.Object.Add(new BattleSpeedScale { button = button, allowedBattleSpeeds = [1, 2, 3] });
        }

        // Returns two empty containers for the caller to fill: one for the abilities and one for
        // the hint. BattleBottomContainer shows one of them at a time and starts with the hint
        // whenever it is enabled.
        BattleBottomContainer BottomContainer()
        {
            var bottom = parent.Child("Bottom").Fill().Hidden();
            // Ends at 564 + 105 = 669, which leaves 19 to the right edge of the panel.
            var skip = bottom.ActionButton("Battle.EndTurn", Palette.Blue, textSize: 28).BottomLeft(105, 120, x: 564, y: 21);
            return bottom.Add(new BattleBottomContainer
            {
                abilityActiveContainer = bottom.Child("Abilities").Fill(),
                abilityInactiveContainer = bottom.Child("Idle").Fill(),
                SkipButton = skip,
                skipHand = skip.PointingHand(HandPositions.BottomLeft).Hidden().Object,
            });
        }

        // Uses the same place as the abilities, so that the hint appears where they would be. The
        // returned object is the whole place and not just the text.
        SceneObject Hint()
        {
            var hint = parent.AbilityPlace();
            hint.Text("Battle.TapHero", TextStyles.Title(37)).Wrapped().AutoSize(24).Center(490, 110);
            return hint;
        }

        /// The banner that announces whose turn it is. Covers the lower edge of the panel that describes characters, so that the board stays visible.
        internal BattleAnnouncement Announcement()
        {
            // Starts hidden until ShowWithMessage activates it. The text is a child of the band,
            // so the vertical scaling in BattleAnnouncement opens and closes both together.
            var band = parent.Paint(new TurnBannerBackground(Palette.Blue)).Bottom(1200, 112, y: 50).Hidden();
            // The text slides up to 720 to each side, farther than half the band's width of 600,
            // so the band needs a viewport to bound it.
            band.Object.Add(new Viewport());
            return band.Object.Add(new BattleAnnouncement { backgroundImage = band, text = band.Text("", TextStyles.Title(62)).AutoSize(36).Center(660, 100) });
        }
    }
}
