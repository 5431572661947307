using Game.Screens.Controllers;

namespace Game.Guilds;

/// Shows the leaderboard of guilds. This service is only available while the kingdom is loaded.
public interface IGuildLeaderboardDialogUIController : IUIController<VoidPayload>;
