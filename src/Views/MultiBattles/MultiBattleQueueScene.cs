using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Heroes.Lists;
using Game.Kit;

namespace Game.MultiBattles;

public static class MultiBattleQueueScene
{
    public const string Name = "MultiBattleQueueScene";

    [Scene(Name)]
    public static MultiBattleQueueSelectionView Build(SceneObject root)
    {
        root.Fill();
        var back = root.Page("MultiBattle.Queue");
        var grid = root.HeroGrid().Tall(690, top: 110, bottom: 130);
        var foot = root.DarkPanel().Solid().Bottom(685, 112, y: 14);
        return root.Add(new MultiBattleQueueSelectionView
        {
            backButton = back,
            allHeroesVisuals = grid,
            counterText = foot.Text("", Letters.Bright(28)).Aligned(Align.Start).AutoSize(20).Left(270, 60, x: 28),
            clearButton = foot.ActionButton("MultiBattle.ClearQueue", Palette.Slate, textSize: 25).Right(170, 72, x: -204),
            doneButton = foot.ActionButton("Done", Palette.Green, textSize: 27).Right(170, 72, x: -22),
        });
    }
}
