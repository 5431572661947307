/*
 * Builds the dialog of a single talent and returns its TalentInfoPopup, with texts left empty
 * because UpdatePayload sets them for each talent. The description sits in a sunken field, and the
 * mixer and action buttons share a row at the bottom. The popup's status text is positioned by
 * numbers that depend on this row's height and offset.
 */
using Engine;
using Engine.Building;
using Game.Art;
using Game.Bars;
using Game.Kit;
using Game.Widgets.Badges;
using Game.Widgets.Links;
using Game.Widgets.Presses;

namespace Game.Talents;

public static class TalentInfoScene
{
    public const string Name = "TalentInfoScene";

    [SceneBuilder(Name)]
    public static TalentInfoPopup Build(SceneObject root)
    {
        root.CurrencyPanel(right: []);
        var backdrop = root.BlurBehind();
        var dialog = root.Dialog("", width: 627, height: 740, out var title);
        var description = dialog.SunkField().Top(548, 196, y: 364).Text("", TextStyles.Body(25)).Rich().Wrapped().AutoSize(15).Fill(sides: 18, ends: 12);
        // The links component needs both the label and a touchable object on it, so that taps on
        // linked words in the description are noticed.
        description.Object.Add(new ClickableRichTextLinks { targetText = description, clickableObject = description.Touchable(new ClickableObject()) });
        // Mixer, gap and action button fill the row: 130 + 14 + 404 = 548. Its upper edge at 136
        // is what the popup's offset of 138 for the status text is based on.
        var buttons = dialog.Row(spacing: 14).Bottom(548, 100, y: 36);
        var mixer = buttons.ActionButton("", Palette.Blue).Center(130, 100);
        mixer.Object.Name = "Mixer";

        // The three mixer icons go from small to large, and the popup turns their index into the
        // item type.
        return root.Add(new TalentInfoPopup
        {
            background = backdrop.Touchable(),
            title = title,
            subTitle = dialog.Text("", TextStyles.Quiet(25)).Top(400, 36, y: 76),
            talentSlot = TalentTreeSlotView.Build(dialog, TalentTreeSlotView.TalentTreeSlotViewMode.Popup, size: 150).Top(y: 128),
            talentName = dialog.Text("", TextStyles.Strong(36)).AutoSize(20).Top(548, 52, y: 302),
            talentDescription = description,
            statusText = dialog.Text("", TextStyles.Strong(25)).AutoSize(15).Bottom(548, 38),
            previousButton = dialog.PageArrow(isNext: false).TopLeft(x: 44, y: 164),
            nextButton = dialog.PageArrow(isNext: true).TopRight(x: -44, y: 164),
            mixerButton = mixer,
            mixerItemImages = [mixer.Content.Icon("star", 36).Move(x: -38),
                mixer.Content.Icon("star", 44).Move(x: -8), mixer.Content.Icon("star", 54).Move(x: 30)],
            mixerBadge = mixer.Badges(),
            actionButton = buttons.ActionButton("", Palette.Green).Center(404, 100),
            closeButton = dialog.CloseButton(),
        });
    }
}
