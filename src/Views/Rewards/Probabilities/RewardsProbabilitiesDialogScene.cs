/*
 * Lays out the probabilities dialog with a heading, a hint and a scrolling column. The view
 * creates its cells in that column with ChanceStatsCellBuilder.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Game.Kit;

namespace Game.Rewards.Probabilities;

public static class RewardsProbabilitiesDialogScene
{
    public const string Name = "RewardsProbabilitiesDialogScene";

    [SceneBuilder(Name)]
    public static RewardProbabilitiesView Build(SceneObject root)
    {
        var backdrop = root.BlurBehind();
        var dialog = root.Dialog("Completion.Chances", width: 660, height: 900, out var title);
        dialog.Text("Completion.Chances.Hint", TextStyles.Quiet(22)).AutoSize(16).Top(580, 36, y: 74);
        // The width of 590 matches the Width of the cells in ChanceStatsCellBuilder, so change
        // both together.
        var list = dialog.Viewport().FullHeight(590, top: 116, bottom: 30).Column(spacing: 12).Scrolls();
        return root.Add(new RewardProbabilitiesView(new(new(ChanceStatsCellBuilder.ChanceStatsCell), list.Object, poolSize: 3))
        {
            background = backdrop.Touchable(),
            closeButton = dialog.CloseButton(),
            title = title,
            scroll = list.Object.Get<Scroll>()!,
        });
    }
}
