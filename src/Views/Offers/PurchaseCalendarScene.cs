/*
 * Builds the objects of the calendar dialog and hands them to PurchaseCalendarScreenView, which
 * fills them with the days of a pack.
 */
using Engine;
using Engine.Building;
using Game.DailyCalendar;
using Game.Kit;
using Game.Widgets.Lists;

namespace Game.Offers;

public static class PurchaseCalendarScene
{
    public const string Name = "RewardPacksCalendarScreenScene";

    [SceneBuilder(Name)]
    public static PurchaseCalendarScreenView Build(SceneObject root)
    {
        // Created before the dialog so that it lies behind it.
        var backdrop = root.BlurBehind().Touchable();
        var dialog = root.Frame().BlockTouches().Center(640, 900).Pops();
        var field = dialog.SunkField().FullHeight(580, top: 82, bottom: 160);
        // The list's two templates must keep their order: the view selects them by index, 0 for a
        // row of tiles and 1 for a row per day.
        return root.Add(new PurchaseCalendarScreenView
        {
            background = backdrop,
            titlePlace = dialog.Child("Title").Top(544, 115, y: -48),
            list = field.SmartScroll(spacing: 12, new(CalendarRowBuilder.CalendarRow), new(RewardsPackTierRowView.Build)).Fill(inset: 12),
            actionButton = dialog.ActionButton("General.Close", Palette.Slate).Bottom(380, 100, y: 36),
            closeButton = dialog.CloseButton(),
        });
    }
}
