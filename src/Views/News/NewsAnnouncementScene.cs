/*
 * Builds the objects of the news dialog and hands them to NewsAnnouncementDialogView, which later
 * fills in texts, pictures and heights. The landscape, icon and ribbon have fixed places at the
 * top, and a column below them holds the parts whose number and height vary. Rewards and Area
 * create the sunken fields of that column. The view uses some of the constants here to recompute
 * sizes and positions, so a change to them affects both classes.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Art;
using Game.Kit;
using Game.Rewards;
using Game.Screens.Dialogs;
using Game.Sounds;
using Game.Widgets.Backgrounds;
using Game.Widgets.Timers;

namespace Game.News;

/// Creates the news dialog: a landscape with an icon and a title, then the rewards or characters.
public static class NewsAnnouncementScene
{
    public const string Name = "NewsAnnouncementScene";
    /// <summary>
    /// The column starts this far below the top, and the view adds the same value to the column's
    /// height to size the dialog.
    /// </summary>
    public const float HeaderHeight = 330;

    /// <summary>
    /// The 28 leaves 14 below the row of cells and 14 above it. TitleHeight comes on top only if
    /// there is a title.
    /// </summary>
    public const float PeopleHeight = CellSize * ListCellElements.HeroShape + 28, TitleHeight = 38;

    const float Width = 640, Inner = 570, SceneryHeight = 270, CellSize = 92;
    /// <summary>
    /// Five cells of 92 with four gaps of 14 take 516 of the row's 550; a sixth would need 622.
    /// </summary>
    const int MaxRewards = 5, MaxCharacters = 5;

    /// The position of a new character in the news dialog: the height of his feet, and the distance from the centre at which he stands on one side and the
    /// icon is on the other.
    internal const float FeetHeight = 34, BesideTheMiddle = 118;
    /// <summary>
    /// HeightOf gives 214 to figures up to a height of 125 and less to taller ones: for a height of
    /// 250 it returns 214 × 0.5 = 107.
    /// </summary>
    const float NewcomerHeight = 214, DefaultHeight = 125;

    /// The height of a new character in the news dialog. Dragons and large characters are scaled down to be completely visible.
    internal static float HeightOf(string name) => NewcomerHeight * Math.Min(1, DefaultHeight / Cast.Figure(name).Height);

    [SceneBuilder(Name)]
    public static NewsAnnouncementDialogView Build(SceneObject root)
    {
        var backdrop = root.BlurBehind();
        // The height of 900 is only a start, since the view sets it anew on each refresh.
        var dialog = root.Frame().BlockTouches().Center(Width, 900).Pops();
        var scenery = dialog.Viewport().Top(Width - 32, SceneryHeight, y: 16);
        var background = scenery.Child("Scenery").Fill().Add(new PanelBackgroundsLoader { configName = "news" });
        var newcomer = scenery.Child("Newcomer").Fill();
        scenery.TopShade();
        var icon = dialog.Icon("star", 190).Top(y: 34).Bobs(height: 8, seconds: 3);
        dialog.Ribbon("", textSize: 44, out var title).Top(Width * .94f, 112, y: 216);

        var page = dialog.Column(spacing: 16, ends: 0).Top(Inner, 0, y: HeaderHeight);
        page.Padding = new(Bottom: 34);
        var description = page.Text("", TextStyles.Body(28)).Wrapped().Center(Inner, 80);
        var timer = page.TextTimer("General.EndsIn");
        var rank = Rewards(page, "News.RankRewards", "trophy");
        var personal = Rewards(page, "News.PersonalRewards", "gift");
        var (people, peopleTitle) = Area(page, "", PeopleHeight + TitleHeight);
        var cells = people.Row(spacing: 14).Bottom(Inner - 20, CellSize * ListCellElements.HeroShape, y: 14).Pops();
        var schedule = page.Text("", TextStyles.Quiet(21)).Wrapped().AutoSize(16).Center(Inner, 54);
        ActionButton cta = page.ActionButton("General.Go", Palette.Yellow, textSize: 44).AsDefault().Center(380, 112);
        root.Add(new ModalPopupSFX { onOpenClip = Effects.Reveal });

        // The hero cells are created empty and in full number here, because the view only fills,
        // shows or hides them.
        return root.Add(new NewsAnnouncementDialogView
        {
            background = backdrop.Touchable(),
            dialog = dialog.Object,
            topBackground = background,
            iconImage = icon,
            cornerIcon = icon.Icon("attack", 96).Move(x: 72, y: -52),
            newcomerPlace = newcomer,
            titleText = title,
            timer = timer.TextTimerVisuals,
            page = page.Object,
            descriptionText = description,
            scheduleText = schedule,
            rankRewards = rank,
            personalRewards = personal,
            charactersArea = people,
            charactersTitle = peopleTitle,
            characterCells = [.. Enumerable.Range(0, MaxCharacters).Select(_ => cells.HeroCell(null, CellSize))],
            ctaButton = cta,
            closeButton = dialog.CloseButton(),
        });
    }

    /// <summary>
    /// The 62 leaves 14 below the cells and 48 above them, where the heading ends at 9 + 36 = 45.
    /// </summary>
    static NewsAnnouncementDialogView.RewardRow Rewards(ISceneElement page, string title, string sign)
    {
        var (area, label) = Area(page, title, CellSize + 62);
        var icon = area.Icon(sign, 38).TopLeft(x: 14, y: 8);
        var cells = area.Row(spacing: 14).Bottom(Inner - 20, CellSize, y: 14).Pops();
        return new(area, label, icon, [.. Enumerable.Range(0, MaxRewards).Select(_ => cells.EmptyRewardCell(CellSize))]);
    }

    /// <summary>
    /// The heading is 460 wide in a field of 586, so 63 remain at each side; the icon that Rewards
    /// adds ends at 14 + 38 = 52 and stays clear of it.
    /// </summary>
    static (SceneObject Area, Label Title) Area(ISceneElement page, string title, float height)
    {
        var field = page.SunkField().Center(Inner + 16, height);
        return (field.Object, field.Text(title, TextStyles.Strong(25)).AutoSize(17).Top(Inner - 110, 36, y: 9));
    }
}
