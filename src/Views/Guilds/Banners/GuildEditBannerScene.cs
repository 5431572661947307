/*
 * Lays out the banner dialog in front of a blurred backdrop and hands the controls to
 * GuildEditBannerDialog, which fills the lists and handles the clicks. The caller supplies the
 * root object and decides whether it starts hidden.
 */
using Engine;
using Engine.Building;
using Game.Art;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Widgets.Lists;

namespace Game.Guilds.Banners;

static class GuildEditBannerScene
{
    /// <summary>
    /// InnerWidth leaves (640 - 568) / 2 = 36 at each side of the lists.
    /// </summary>
    const float Width = 640, InnerWidth = 568;

    /// Creates the dialog for designing a guild banner as a part of another scene.
    public static GuildEditBannerDialog Build(SceneObject root)
    {
        root.Fill();
        var backdrop = root.BlurBehind().Touchable();
        var dialog = root.Child("Room").Fill(sides: 20, ends: 60).Child("Place").Center(Width, 960).Shrinks().Dialog("Guilds.Banner.Title", Width, height: 960);
        dialog.Paint(new Glow(0xFFF3C0, .9f)).Top(420, 420, y: 20);
        // The lists start 148 apart and are 104 high, which leaves 44 between them: 428 to 532,
        // then 576 to 680, then 724 to 828.
        return root.Add(new GuildEditBannerDialog
        {
            background = backdrop,
            guildBanner = dialog.GuildBanner(width: 216).Top(y: 76),
            shapeSelection = dialog.ScrollSelection<int>("Guilds.Banner.Shape").Top(InnerWidth, 104, y: 428),
            colorSelection = dialog.ScrollSelection<string>("Guilds.Banner.Color").Top(InnerWidth, 104, y: 576),
            symbolSelection = dialog.ScrollSelection<int>("Guilds.Banner.Symbol").Top(InnerWidth, 104, y: 724),
            saveButton = dialog.ActionButton("General.Ok", Palette.Green, textSize: 34).AsDefault().Bottom(260, 84, y: 28),
            closeButton = dialog.CloseButton(),
        });
    }
}
