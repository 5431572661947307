/*
 * Builds the dialog with the guild leaderboards: a blurred backdrop, two tabs and the board,
 * handed to the view that controls them.
 */
using Engine;
using Engine.Building;
using Game.Kit;
using Game.Leaderboards;

namespace Game.Guilds.Leaderboards;

public static class GuildLeaderboardDialogScene
{
    public const string Name = "GuildLeaderboardDialogScene";
    const float Width = 672, Height = 1060;

    [SceneBuilder(Name)]
    public static GuildLeaderboardScreenView Build(SceneObject root)
    {
        var backdrop = root.BlurBehind().Touchable();
        var dialog = root.Child("Room").Fill(sides: 0, ends: 10).Child("Place")
            .Center(Width, Height + 84).Shrinks().Dialog("Guilds.Leaderboard.Title", Width, Height);
        // The field is 632 by 870. It starts 11 below the tabs, which end at 84 + 61 = 145, and
        // ends at 1026 of 1060.
        var board = dialog.SunkField().Top(Width - 40, Height - 190, y: 156);
        var parts = board.Leaderboard("attack");
        parts.smartScroll.TopPadding = 8;
        // The view casts a tab's index to GuildLeaderboardType, so the tabs must keep the order of
        // its values.
        return root.Add(new GuildLeaderboardScreenView
        {
            background = backdrop,
            closeButton = dialog.CloseButton(),
            tabsBar = dialog.Tabs(width: 220, "Guilds.Leaderboard.Tab.Power", "Guilds.Leaderboard.Tab.Activity").Top(449, 61, y: 84),
            boardView = board.Object.Add(new GuildLeaderboardBoardView { parts = parts }),
        });
    }
}
