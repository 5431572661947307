/*
 * Builds the dialog for a single inbox message and returns its view with the widgets filled in.
 * The message text scrolls inside a sheet, with an optional rewards panel and the claim button
 * below. The view gets the layout as its Arrange function, to be called with the text's height and
 * whether there are gifts.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Typography;
using Game.Kit;
using Game.Rewards;
using Game.Widgets.Links;

namespace Game.Inbox;

public static class InboxDetailedMessageScene
{
    public const string Name = "InboxDetailedMessageScene";
    const float Inner = 550, Head = 160, Foot = 150, GiftsHeight = 140, Highest = 760, Lowest = 440;

    [SceneBuilder(Name)]
    public static InboxDetailedMessageView Build(SceneObject root)
    {
        var backdrop = root.BlurBehind();
        var dialog = root.Frame().BlockTouches().Center(627, Highest).Pops();
        WaxSealPicture.Build(dialog);
        var sheet = dialog.Viewport();
        var page = sheet.Column(spacing: 0, ends: 6).Scrolls();
        var content = page.Text("", TextStyles.Body(28)).Wrapped().Aligned(Align.Start, Align.Start).Top(Inner, 40);
        var gifts = dialog.SunkField().Bottom(Inner + 16, GiftsHeight, y: Foot);

        return root.Add(new InboxDetailedMessageView
        {
            background = backdrop.Touchable(),
            title = dialog.Text("", TextStyles.Strong(36)).Wrapped().AutoSize(20).Top(Inner, 92, y: 62),
            content = content,
            page = page.Object.Get<Scroll>()!,
            links = content.Touchable(new RichTextLinkClickHandler()),
            rewardsPanel = gifts.RewardsPanel(cellSize: 100, isSideways: true).Fill(sides: 8, ends: 2),
            claimButton = dialog.ActionButton("", Palette.Green).AsDefault().Bottom(327, 100, y: 34),
            closeButton = dialog.CloseButton(),
            Arrange = (words, hasGifts) =>
            {
                gifts.Object.SetActive(hasGifts);
                // With gifts the sheet must end above their panel: 150 + 140 + 12 = 302 instead of
                // 150.
                var bottom = hasGifts ? Foot + GiftsHeight + 12 : Foot;
                // A text 200 high gives 160 + 200 + 24 + 150 = 534, or 686 with gifts. At 300 with
                // gifts the sum of 786 is cut to 760, and the page scrolls.
                dialog.Object.SizeDelta = dialog.Object.SizeDelta with { Y = Math.Clamp(Head + words + 24 + bottom, Lowest, Highest) };
                sheet.FullHeight(Inner + 10, top: Head, bottom: bottom);
            },
        });
    }
}
