/*
 * Assembles the counters and the bar that show how a battle advances. The wave, blitz and timer
 * displays share Counter, which makes a row of icon and label and returns the label, so that each
 * can pass it to its own component. PortalBar is built separately, and creates its turn marks
 * through TurnNode.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Layout;
using Engine.Typography;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Stages;
using Game.Widgets.Timers;

namespace Game.Battles.Hud.Progress;

/// Creates the displays of a battle's progress above the board.
public static class BattleProgressElements
{
    extension(ISceneElement parent)
    {
        public BattleWavesCounterView WavesCounter()
        {
            // Width 0 is enough here, because BattleWavesCounterView fits the label to its text at
            // each refresh.
            var counter = parent.Counter("skull", width: 0, out var label);
            return counter.Add(new BattleWavesCounterView { waveCounterValueText = label });
        }

        public BlitzVictoryCounterView BlitzCounter()
        {
            var counter = parent.Counter("haste", width: 34, out var label);
            var button = counter.Child("Blitz").Add(new TouchArea()).Center(80, 60).Free().Touchable().WithClickSound();
            // Children[0] is the icon, since Counter adds it before the label and the touch area
            // comes later. Adding anything ahead of it in Counter would break this lookup.
            var view = counter.Add(new BlitzVictoryCounterView { mainButton = button, counterText = label, image = counter.Children[0].Get<SpriteGraphic>()! });
            // Needs the finished view as its constructor argument, so it is added second.
            counter.Add(new BlitzTurnsLeftPresenter(view));
            return view;
        }

        public TextTimerVisuals BattleTimer()
            => parent.Counter("clock", width: 82, out var label).Add(new TextTimerVisuals { displayText = label, digitalClockFormat = true });

        /// An icon with a number beside it.
        public SceneObject Counter(string icon, float width, out Label label)
        {
            var row = parent.Child("Counter").Add(new Row { Spacing = 6, FitsContent = true }).Center(0, 40);
            row.Icon(icon, 33);
            label = row.Text("", TextStyles.Bright(24)).Aligned(Align.Start).Center(width, 36);
            return row.Object;
        }

        public PortalBattleProgressBarView PortalBar()
        {
            // Starts empty; PortalBattleProgressBarView sets the filled part when it is enabled.
            var bar = parent.ProgressBar(BarColor.Magic, part: 0);
            bar.Icon("portal", 48).Left(x: -34);
            return bar.Object.Add(new PortalBattleProgressBarView
            {
                slider = bar,
                TurnNodeManager = new(new(TurnNode), bar.Child("Nodes").Fill(), poolSize: 10)
            });
        }
    }

    /// <summary>
    /// The disc fills its node, so it follows the size that Init sets: 42 with a number, 16
    /// without. Init also replaces the slate colour and the empty text, and decides whether the
    /// tick shows.
    /// </summary>
    static PortalTurnNodeView TurnNode(SceneObject node) => node.Add(new PortalTurnNodeView
    {
        disc = node.Paint(new MedalDisc(Palette.Slate)).Fill(),
        turnNumberText = node.Text("", TextStyles.Bright(22)).Center(42, 32),
        clearedOverlay = node.Icon("tick", 36).Object,
    });
}
