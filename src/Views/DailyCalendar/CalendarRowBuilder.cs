/*
 * Assembles the scene objects behind the calendar's rows and tiles. CalendarRow gives its row
 * CalendarTile as a template, which the row runs only when SetItemsCount asks for more tiles than
 * it has. CalendarTile hangs the visible parts under one inset child, while the item itself sits
 * on the root.
 */
using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Art;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Tutorials;

namespace Game.DailyCalendar;

public static class CalendarRowBuilder
{
    public const float TileHeight = 132;

    /// Creates a row of calendar days that is as wide as its list.
    public static DailyCalendarRow CalendarRow(SceneObject root) => root.DockTop(TileHeight).Add(new DailyCalendarRow { itemTemplate = new(CalendarTile) });

    /// Creates the tile of a calendar day, which fills its parent.
    public static DailyCalendarItem CalendarTile(SceneObject root)
    {
        var ground = root.Child("Tile").Add(new SpriteGraphic()).Fill(sides: 5, ends: 4);                // room for the highlight of the first row
        var tile = root.Add(new DailyCalendarItem
        {
            background = ground,
            fxSunRays = ground.Paint(new Glow(0xFFFFFF, .9f)).Center(120, 120, y: -10),
            icon = ground.Child("Icon").Add(new SpriteGraphic()).Center(76, 76, y: -14),
            stars = ground.Child("Stars").Add(new SpriteGraphic()).Bottom(110, 22, y: 8),
            amountText = ground.Text("", TextStyles.Bright(23)).Aligned(Align.End, Align.End).Fill(inset: 8),
            collected = AddStampAnimator(ground.Paint(new CellOverlay(TickSize: 110)).Fill().Object),
            dayText = ground.Text("", TextStyles.Bright(23)).AutoSize(16).DockTop(40),
            outline = ground.ChosenRing().Object,
            notification = ground.GiftBadge().Move(y: -8).Object,
            button = ground.Clickable(),
        });
        // The hand belongs to the outline, which DailyCalendarItem.State activates only for the
        // current day.
        tile.outline.PointingHand(HandPositions.BottomLeft);
        return tile;
    }

    /// <summary>
    /// The mark shrinks from 1.8 times its size to 0.94 after 0.14 seconds and settles at 1 after
    /// 0.2. DailyCalendarItem.Stamp plays the state by the name "Stamp", so both must change
    /// together.
    /// </summary>
    static Animator AddStampAnimator(SceneObject backdrop) => backdrop.Add(new Animator { IsUnscaled = true })
        .State("Rest", new Clip(.01f))
        .State("Stamp", new Clip(.2f).Track(size => backdrop.Scale = new(size), (0, 1.8f), (.14f, .94f), (.2f, 1)));
}
