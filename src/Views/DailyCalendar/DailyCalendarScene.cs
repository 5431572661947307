/*
 * Lays out the calendar dialog and hands its parts to DailyCalendarView, which fills them when it
 * is enabled. The banner is at the top, the picker at the bottom, and the list of days gets the
 * height between them.
 */
using Engine;
using Engine.Building;
using Engine.Layout;
using Game.Kit;
using Game.Widgets.Lists;

namespace Game.DailyCalendar;

/// The calendar screen: the hero at its end, its days, and a list of all calendars.
public static class DailyCalendarScene
{
    public const string Name = "DailyCalendarScene";
    const float Inner = 616, Height = 1070, PickerHeight = 156;

    [SceneBuilder(Name)]
    public static DailyCalendarView Build(SceneObject root)
    {
        var backdrop = root.BlurBehind().Touchable();
        var dialog = root.Frame().BlockTouches().Center(664, Height).Pops();
        var banner = DailyCalendarHeroBannerView.Build(dialog).Top(DailyCalendarHeroBannerView.Width, DailyCalendarHeroBannerView.Height, y: 16);
        // The insets are 330 + 28 = 358 and 156 + 36 = 192, which leaves 520 of the 1070 for the
        // days.
        var field = dialog.SunkField().FullHeight(Inner, top: DailyCalendarHeroBannerView.Height + 28, bottom: PickerHeight + 36);
        return root.Add(new DailyCalendarView
        {
            background = backdrop,
            heroBannerView = banner,
            list = field.SmartScroll(spacing: 12, [new(CalendarRowBuilder.CalendarRow)]).Fill(inset: 12),
            picker = dialog.Viewport().Bottom(Inner, PickerHeight, y: 26).Child("Calendars").Add(new Row { Spacing = 12, FitsContent = true })
                .ScrollsSideways(),
            pickerButton = new(CalendarPickerButtonView.Build),
            closeButton = dialog.CloseButton(),
        });
    }
}
