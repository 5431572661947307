using Game.Screens.Controllers;

namespace Game.Guilds;

/// The guild leaderboard. Bound in the kingdom.
public interface IGuildLeaderboardDialogUIController : IUIController<VoidPayload>;
