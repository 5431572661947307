/*
 * Builds the popup with the level rewards: a blurred backdrop, a dialog with a scrolling list, and
 * two buttons that close it.
 */
using Engine;
using Engine.Building;
using Game.Art;
using Game.DailyCalendar;
using Game.Kit;
using Game.Widgets.Lists;

namespace Game.Completion.LevelPrizes;

public static class PlayerLevelRewardsScene
{
    /// <summary>
    /// The scene builder is registered under this name and the controller opens it by the same
    /// constant.
    /// </summary>
    public const string Name = "PlayerLevelRewardsScene";

    [SceneBuilder(Name)]
    public static PlayerLevelRewardsListView Build(SceneObject root)
    {
        var backdrop = root.BlurBehind();
        var dialog = root.Dialog("Completion.LevelPrizes", width: 640, height: 960);
        // The row template must carry a DailyCalendarRow, since the view's FillItem gets that
        // component from each row.
        var list = dialog.SunkField().Top(580, 730, y: 84)
            .SmartScroll(spacing: 10, new TemplateInstantiator<Component>(CalendarRowBuilder.CalendarRow)).Fill(sides: 8, ends: 4);
        (list.TopPadding, list.bottomPadding) = (10, 10);
        return root.Add(new PlayerLevelRewardsListView
        {
            background = backdrop.Touchable(),
            closeButtons = [dialog.CloseButton(), dialog.ActionButton("General.Close", Palette.Blue, textSize: 32).Bottom(260, 84, y: 40)],
            smartScroll = list,
        });
    }
}
