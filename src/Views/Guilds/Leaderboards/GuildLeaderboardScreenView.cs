/*
 * Switches the board between the leaderboards as tabs are chosen, and starts with Power whenever
 * the screen starts. Show skips the type that is already shown.
 */
using Game.Kit;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;

namespace Game.Guilds.Leaderboards;

/// The leaderboards of the strongest and of the most active guilds.
public sealed class GuildLeaderboardScreenView : ModalPopup, IUIControllerViewVoidPayload
{
    GuildLeaderboardType? shownType;

    public required Tabs tabsBar { get; init; }
    public required GuildLeaderboardBoardView boardView { get; init; }

    protected override void OnCreate() => tabsBar.Changed += index => Show((GuildLeaderboardType)index);

    protected override void OnScreenStart()
    {
        // Without this, Show would skip Power when it was the last type shown, and old results
        // would stay.
        shownType = null;
        tabsBar.Chosen = (int)GuildLeaderboardType.Power;
        Show(GuildLeaderboardType.Power);
    }

    void Show(GuildLeaderboardType type)
    {
        if (shownType == type) return;
        shownType = type;
        boardView.Refresh(type);
    }
}
