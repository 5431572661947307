/*
 * Builds the page on which the player fills the hero queue: a title, a back button, a grid of
 * heroes, and a footer with the counter and two buttons. Build only places the parts and hands
 * them to a MultiBattleQueueSelectionView, which gives them their behaviour. The installer binds
 * that screen under the same Name.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Heroes.Lists;
using Game.Kit;
using Game.Kit.Surfaces;

namespace Game.MultiBattles;

public static class MultiBattleQueueScene
{
    public const string Name = "MultiBattleQueueScene";

    [SceneBuilder(Name)]
    public static MultiBattleQueueSelectionView Build(SceneObject root)
    {
        var parts = root.PageBesideHost(new("hall") { Zoom = 1.5f }, "brom");
        var page = parts.Lower;
        page.Paint(new PageBackground()).BlockTouches().FillWindow();
        var grid = page.HeroGrid();
        // The grid gets its place only in this handler, when the layout reports whether it is
        // wide. The bottom margin of 130 clears the footer, whose upper edge is at 14 + 112 = 126.
        parts.Changed += isWide => grid.FullHeight(690, top: isWide ? 22 : 110, bottom: 130);
        root.PageTitle("MultiBattle.Queue");
        var back = root.BackButton();
        var footer = page.DarkPanel().BlockTouches().Bottom(685, 112, y: 14);
        return root.Add(new MultiBattleQueueSelectionView
        {
            backButton = back,
            allHeroesVisuals = grid,
            counterText = footer.Text("", TextStyles.Bright(28)).Aligned(Align.Start).AutoSize(20).Left(270, 60, x: 28),
            clearButton = footer.ActionButton("MultiBattle.ClearQueue", Palette.Slate, textSize: 25).Right(170, 72, x: -204),
            doneButton = footer.ActionButton("Done", Palette.Green, textSize: 27).Right(170, 72, x: -22),
        });
    }
}
