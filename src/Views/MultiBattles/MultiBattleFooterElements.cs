using Engine;
using Engine.Building;
using Game.Kit;

namespace Game.MultiBattles;

public static class MultiBattleFooterElements
{
    extension(ISceneElement parent)
    {
        /// Creates the button that stops a series of automatically repeated battles.
        public BattleSceneMultiBattleFooter MultiBattleStop()
        {
            var button = parent.CappedButton("", "Battle.Menu.Stop", Palette.Red, textSize: 23).Hidden();
            return button.Object.Add(new BattleSceneMultiBattleFooter { stopButton = button });
        }
    }
}
