using Engine;
using Engine.Building;
using Engine.Input;
using Game.Art;
using Game.Bars;
using Game.Kit;
using Game.Kit.Surfaces;

namespace Game.GetMore;

public static class GetMoreGenericViewScene
{
    public const string Name = "GetMoreGenericViewScene";

    const float Head = 318, Foot = 34, Ends = 12;
    const int FewestRows = 2;                                     // the message for an empty list needs as much room as two rows
    const float MaxRows = 5.4f;

    /// The height of the dialog that lists where to get an item, for this number of rows. It is limited, so that longer lists scroll.
    internal static float HeightFor(int rows)
        => Head + Foot + 2 * Ends + Math.Clamp(rows, FewestRows, MaxRows) * (QuickGo.QuickGoMenuOptionView.Height + QuickGo.QuickGoMenuScene.Spacing);

    [SceneBuilder(Name)]
    public static GetMoreGenericView Build(SceneObject root)
    {
        root.CurrencyPanel(right: []);
        var backdrop = root.BlurBehind().Touchable();
        var dialog = root.Frame().BlockTouches().Center(640, HeightFor(int.MaxValue), y: -10).Pops();
        var well = dialog.Child("Thing").Top(560, 170, y: 62);
        well.Paint(new Glow(0xFFFBE0, .9f)).Center(300, 260);
        var field = dialog.SunkField().FullHeight(592, top: Head, bottom: Foot);
        var list = field.Viewport().Fill(sides: 8, ends: 6).Column(QuickGo.QuickGoMenuScene.Spacing, ends: 6).Scrolls();
        return root.Add(new GetMoreGenericView
        {
            background = backdrop,
            dialog = dialog.Object,
            titlePlace = dialog.Child("Title").Top(560, 115, y: -48),
            closeButton = dialog.CloseButton(),
            mainImage = well.Icon("gold", 160).Bobs(height: 5, seconds: 1.8f),
            description = dialog.Text("", TextStyles.Body(26)).Wrapped().AutoSize(18).Top(560, 74, y: 236),
            rows = list.Object,
            contentScroll = list.Object.Get<Scroll>()!,
            emptyText = field.EmptyState("sleep", "GetMore.EmptyText").Hidden(),
        });
    }
}
