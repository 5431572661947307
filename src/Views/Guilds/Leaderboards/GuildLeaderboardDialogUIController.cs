using Game.Screens.Controllers;

namespace Game.Guilds.Leaderboards;

public sealed class GuildLeaderboardDialogUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<GuildLeaderboardScreenView, VoidPayload>(deps), IGuildLeaderboardDialogUIController
{
    public override string SceneName => GuildLeaderboardDialogScene.Name;
}
