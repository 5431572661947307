/*
 * Assembles the screen for creating or editing a guild. Build places the input controls, gathers
 * them in a GuildInfoForm and wraps that in GuildCreateEdit, which gets the buttons and the title.
 * The dialogs for the region and the banner are built into hidden children of the same root.
 * Stepper makes the rows with two arrows; their clicks are connected later by the form.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Typography;
using Game.Art;
using Game.Guilds.Banners;
using Game.Guilds.Regions;
using Game.Kit;
using Game.Screens.Tooltips;

namespace Game.Guilds.Editing;

public static class GuildCreateEditScene
{
    /// <summary>
    /// The scene builder is registered under this name and the controller opens the screen by it,
    /// so both must use the constant.
    /// </summary>
    public const string Name = "GuildCreateEditScene";
    /// <summary>
    /// InnerWidth leaves (672 - 612) / 2 = 30 at each side, which matches the offset of -30 used
    /// for the controls at the right.
    /// </summary>
    const float Width = 672, Height = 1030, InnerWidth = 612;

    [SceneBuilder(Name)]
    public static GuildCreateEdit Build(SceneObject root)
    {
        root.BlurBehind();
        var dialog = root.Child("Room").Fill(sides: 10, ends: 40).Child("Place").Center(Width, Height + 60).Shrinks()
            .Dialog("", Width, Height, out var title);
        // The banner ends at 34 + 172 = 206. The fields beside it start at 672 - 30 - 408 = 234,
        // in line with the flag.
        var banner = dialog.GuildBanner(width: 172).TopLeft(x: 34, y: 92);
        var editBanner = banner.IconButton("edit", Palette.Blue, iconSize: 40).BottomRight(66, 66, x: 8, y: -4);
        var country = dialog.ActionButton("", Palette.Blue, textSize: 24).TopRight(286, 66, x: -30, y: 264);
        var flag = dialog.GuildFlag(84).TopLeft(x: 234, y: 264);
        // The stepper rows start 102 apart and are 90 high, so 12 remain between them.
        var form = new GuildInfoForm
        {
            banner = banner,
            nameInput = dialog.WritingField("Guilds.NameHint").TopRight(408, 72, x: -30, y: 92),
            tagInput = dialog.WritingField("Guilds.TagHint").TopRight(408, 72, x: -30, y: 176),
            regionButton = country,
            guildFlag = flag,
            descriptionInput = dialog.WritingArea("Guilds.DescriptionHint").Top(InnerWidth, 176, y: 354),
            type = Stepper(dialog, "Guilds.TooltipTypeTile", y: 548),
            power = Stepper(dialog, "Guilds.TooltipPowerTitle", y: 650),
            autoKickOut = Stepper(dialog, "Guilds.TooltipAutoKickOutTitle", y: 752),
            chooseRegionDialog = ChooseRegionScene.Build(root.Child("ChooseRegion").Hidden()),
        };

        // The create and edit buttons share one place at the bottom. That works because LoadState
        // activates just one of them.
        return root.Add(new GuildCreateEdit
        {
            titleText = title,
            guildInfoForm = dialog.Object.Add(form),
            editBannerButton = editBanner,
            editBannerDialog = GuildEditBannerScene.Build(root.Child("EditBanner").Hidden()),
            createGuildButton = dialog.ActionButton("Guilds.CreateGuild", Palette.Green, textSize: 34, icon: "diamond",
                price: $"{PlayerGuildService.FoundingPrice}")
                .Bottom(440, 92, y: 30),
            editGuildButton = dialog.ActionButton("Guilds.Save", Palette.Green, textSize: 34).AsDefault().Bottom(440, 92, y: 30),
            closeButton = dialog.CloseButton(),
        });
    }

    static GuildInfoForm.Stepper Stepper(ISceneElement parent, string name, float y)
    {
        var row = parent.ListRow(height: 90).Top(InnerWidth, 90, y: y);
        // The touch area spans the icon and the caption, so both belong to the button that
        // explains the setting.
        var info = row.Child("Info").Add(new TouchArea()).Left(230, 74, x: 14);
        info.Icon("info", 32).Left(x: 4).Tint = Palette.Blue;
        info.Text(name, TextStyles.Strong(25)).Aligned(Align.Start).AutoSize(17).Left(184, 70, x: 44);
        // Measured from the right edge, the right arrow covers 14 to 76, the value 79 to 275 and
        // the left arrow 278 to 340. A wider value would run into the arrows.
        var left = row.IconButton("arrow", Palette.Blue, iconSize: 30).Right(62, 66, x: -278, y: 2);
        var right = row.IconButton("arrow", Palette.Blue, iconSize: 30).Right(62, 66, x: -14, y: 2);
        (left.Object.Name, right.Object.Name) = ("Previous", "Next");
        // Both arrows use the same icon, so one has to be flipped to point the other way.
        right.Icon.Mirrored();
        return new(left, row.Text("", TextStyles.Strong(25)).AutoSize(16).Right(196, 70, x: -79), right, info.Clickable().WithHoverTooltip());
    }
}
