using Game.Screens.Controllers;

namespace Game.Guilds;

/// Whoever binds it with the kingdom gives the guild's screens their trophy.
public interface IGuildLeaderboardDialogUIController : IUIController<VoidPayload>;
