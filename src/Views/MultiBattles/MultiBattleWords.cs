/*
 * Builds the controls for a series of battles as extension methods on a place in the layout: a
 * footer panel with text, a time bar and a stop button, and a lone stop button for use inside a
 * battle. Both start hidden, and the caller gets back the view that holds them.
 */
using Engine;
using Engine.Building;
using Game.Kit;

namespace Game.MultiBattles;

public static class MultiBattleWords
{
    extension(IPlaced at)
    {
        /// 685 by 130, and hidden until it begins.
        public MultiBattleFooterView MultiBattleFooter()
        {
            var panel = at.DarkPanel().Solid().Center(685, 130).Hidden();
            return panel.Object.Add(new MultiBattleFooterView
            {
                topText = panel.Text("", Letters.Bright(28)).AutoSize(20).TopLeft(420, 44, x: 28, y: 18),
                timerSlider = panel.ProgressBar(BarColor.Time, 1).BottomLeft(420, 30, x: 28, y: 28),
                stopButton = panel.ActionButton("General.Stop", Palette.Red, textSize: 30).Right(190, 84, x: -24),
            });
        }

        /// In a battle of a series.
        public BattleSceneMultiBattleFooter MultiBattleStop()
        {
            // The view sits on the button's own object and refers to that same button, so the
            // caller needs no other handle to show it.
            var button = at.CappedButton("", "Battle.Menu.Stop", Palette.Red, textSize: 23).Hidden();
            return button.Object.Add(new BattleSceneMultiBattleFooter { stopButton = button });
        }
    }
}
