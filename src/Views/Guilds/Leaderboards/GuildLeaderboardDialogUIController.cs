/*
 * Opens the guild leaderboard scene by its name, with no payload, through the shared controller
 * base.
 */
using Game.Screens.Controllers;

namespace Game.Guilds.Leaderboards;

public sealed class GuildLeaderboardDialogUIController(UIControllerInjectedDependencies deps)
    : UIController<GuildLeaderboardScreenView, VoidPayload>(deps, GuildLeaderboardDialogScene.Name), IGuildLeaderboardDialogUIController;
