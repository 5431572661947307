/*
 * Lays out the popup for summon odds and hands its widgets to a new SummonStatsDialog. The texts
 * and the event row start out empty in one scrolling column, and the dialog fills, shows or hides
 * them for each page.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Typography;
using Game.Kit;
using Game.Rewards.Probabilities;

namespace Game.Summons.Odds;

public static class SummonStatsScene
{
    public const string Name = "SummonStatsScene";

    const float Width = 590;

    [SceneBuilder(Name)]
    public static SummonStatsDialog Build(SceneObject root)
    {
        var backdrop = root.BlurBehind();
        var frame = root.Frame().BlockTouches().Center(660, 880, y: -40).Pops();
        frame.Ribbon("SummonInfo.Title", textSize: 47, out var title).Top(540, 115, y: -158);
        var list = frame.Viewport().FullHeight(Width, top: 28, bottom: 28).Column(spacing: 12).Scrolls();
        // The text is 560 wide in a column of 590, which leaves 15 free on either side.
        var text = list.Text("", TextStyles.Body(26)).Rich().Wrapped().Aligned(Align.Start, Align.Start).Center(Width - 30, 0);
        var events = ChanceStatsEventCell.Build(list);
        var note = list.Text("", TextStyles.Quiet(21)).Wrapped().Aligned(Align.Start).Center(Width - 30, 0);
        var header = list.Text("", TextStyles.Strong(30)).Center(Width, 44);
        // The cells go into the same list as the texts, so their order among them matters. A page
        // creates two cells at most, which the pool size matches.
        return root.Add(new SummonStatsDialog(new(new(ChanceStatsCellBuilder.ChanceStatsCell), list.Object, poolSize: 2))
        {
            background = backdrop.Touchable(),
            closeButton = frame.CloseButton(),
            frame = frame,
            title = title,
            scrollRect = list.Object.Get<Scroll>()!,
            textComponent = text,
            eventCell = events,
            roundingDisclaimerText = note,
            detailedSectionHeaderText = header,
        });
    }
}
